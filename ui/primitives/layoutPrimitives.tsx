import type { ReactNode } from 'react';
import { type FacetOr, useFacetUnwrap } from '#runtime/facets/hooks';
import { useMappedSettings } from '#runtime/facets/mappedSettings';
import { isFacet } from '#runtime/facets/values';
import { type ClassName, joinClassNames, useJoinedClassNames } from '#runtime/renderer/classNames';
import { useDisplayUnless } from '#runtime/renderer/display';
import { useColorTokens, useTokenVariants } from '#theme/tokens/tokenAccess';
import type { ModifierTokens } from '#theme/tokens/tokenClassNames';
import type { RoleName } from '#theme/tokens/vocabulary';
import './layoutPrimitives.css';

interface UnlessProps {
  disabled: FacetOr<boolean | undefined>;
  children: ReactNode;
}

const Unless = ({ disabled, children }: UnlessProps) => useFacetUnwrap(disabled) !== true && children;

/** Most are never disabled, and need nothing that follows it. */
const unless = (disabled: FacetOr<boolean | undefined>, children: ReactNode) =>
  isFacet(disabled) ? <Unless disabled={disabled}>{children}</Unless> : !disabled && children;

interface OutlineLayerProps {
  interactive?: boolean;
  role?: RoleName;
  className?: ClassName;
  /** For elements without a border of their own. */
  withoutBorders?: boolean;
  /** On the element's edges instead of around them. */
  inset?: boolean;
  /** The given class draws the frame. */
  hasTexture?: boolean;
}

/** A frame around the element that it stands in. */
export function OutlineLayer({
  interactive = true,
  role = 'inherit',
  className,
  withoutBorders,
  inset,
  hasTexture = false,
}: OutlineLayerProps) {
  const { outline } = useColorTokens(role);
  const ownClassName = joinClassNames(
    'outline-layer',
    withoutBorders && 'outline-layer-without-borders',
    inset && 'outline-layer-inset',
    hasTexture ? 'outline-layer-textured' : interactive ? outline.interactive : outline.base,
  );
  return <fast-div className={useJoinedClassNames(ownClassName, className)} />;
}

/** Makes the focus outlines inside an element visible: for a control's `classNameFocused`. */
export const focusOutlineClassName = 'focus-outline-visible';

interface FocusOutlineProps extends OutlineLayerProps {
  disabled?: FacetOr<boolean | undefined>;
}

/** An outline that shows only while a control around it is focused by keyboard or gamepad. */
export function FocusOutline({ disabled, className, ...layer }: FocusOutlineProps) {
  const joinedClassName = useJoinedClassNames('focus-outline', className);
  return unless(disabled, <OutlineLayer {...layer} className={joinedClassName} />);
}

interface Edges {
  /** Half as wide. */
  thin?: boolean;
  top?: boolean;
  bottom?: boolean;
  left?: boolean;
  right?: boolean;
  className?: ClassName;
  hide?: FacetOr<boolean>;
}

interface LightingEffectEdgesProps extends Edges {
  /** The classes that colour the edges. */
  semanticStyles: FacetOr<string>;
}

/** The lit and the shaded edges of the element that it stands in. */
export function LightingEffectEdges({
  thin,
  top = true,
  bottom = true,
  left = true,
  right = true,
  className,
  hide = false,
  semanticStyles,
}: LightingEffectEdgesProps) {
  const style = { display: useDisplayUnless(hide) };
  const edge = joinClassNames('lighting-effect-edge', thin && 'lighting-effect-thin');
  const topLeft = joinClassNames(edge, top && 'lighting-effect-top', left && 'lighting-effect-left');
  const bottomRight = joinClassNames(
    edge,
    bottom && 'lighting-effect-bottom',
    right && 'lighting-effect-right',
  );
  return (
    <>
      <fast-div className={useJoinedClassNames(topLeft, semanticStyles, className)} style={style} />
      <fast-div className={useJoinedClassNames(bottomRight, semanticStyles, className)} style={style} />
    </>
  );
}

export interface LightingEffectProps extends Edges {
  effect?: 'specular' | 'bevel';
  /** Lit from below, as if it were pressed in. */
  reversed?: FacetOr<boolean | undefined>;
  role?: RoleName;
  interactive?: FacetOr<boolean>;
  disabled?: FacetOr<boolean | undefined>;
  children?: ReactNode;
}

interface EffectSettings {
  interactive: boolean;
  reversed: boolean | undefined;
  tokens: ModifierTokens;
  variants: ReturnType<typeof useTokenVariants>;
}

const composeEffect = ({ interactive, reversed, tokens, variants }: EffectSettings) =>
  joinClassNames(interactive ? tokens.interactive : tokens.base, reversed && variants.reversed);

/** Gives panels and buttons their raised look. */
export function LightingEffect({
  effect = 'specular',
  reversed,
  role = 'inherit',
  interactive = true,
  disabled,
  children,
  ...edges
}: LightingEffectProps) {
  const semanticStyles = useMappedSettings(
    { interactive, reversed, tokens: useColorTokens(role)[effect], variants: useTokenVariants() },
    composeEffect,
  );
  return (
    <>
      {unless(disabled, <LightingEffectEdges {...edges} semanticStyles={semanticStyles} />)}
      {children}
    </>
  );
}
