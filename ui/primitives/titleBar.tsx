/*
 * Builds the bar at the head of a page or dialog, the square buttons that go in its side slots,
 * and ready-made back and close buttons. The bar is a focus landmark that takes part in focus
 * control only while something focusable is inside it. Colours and sounds come from the role's
 * tokens, and the ready-made buttons fill in translated legends and narration before passing
 * everything on to the general button.
 */
import { type ReactNode, useRef } from 'react';
import cross from '#assets/crossWhite-0f6ce1fda32c98dfb02d.png';
import { Landmark } from '#focus/engine/landmark';
import { type FacetOr, useFacetMap } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import { type ClassName, joinClassNames, useJoinedClassNames } from '#runtime/renderer/classNames';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens, useSoundTokens, useTokenModifiers } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { BackArrow } from './backArrow';
import { ChildFocusableMountedProvider, useChildFocusables } from './childFocusables';
import { Image } from './image';
import { InteractivePrimitive, type InteractivePrimitiveProps } from './interactivePrimitive';
import { FocusOutline, focusOutlineClassName, LightingEffect } from './layoutPrimitives';
import './titleBar.css';

export interface TitleBarButtonProps
  extends Pick<
    InteractivePrimitiveProps,
    | 'narrationText'
    | 'inputLegend'
    | 'disabled'
    | 'onClick'
    | 'children'
    | 'focusGridIndex'
    | 'gamepadAlias'
    | 'soundEffectPressed'
  > {
  role?: RoleName;
  className?: ClassName;
  selected?: FacetOr<boolean>;
  /**
   * Handed on as `data-testid`.
   */
  testId?: InteractivePrimitiveProps['data-testid'];
}

/** A square button at the end of a title bar. */
export function TitleBarButton({
  children,
  role = 'inherit',
  className,
  selected = false,
  soundEffectPressed,
  testId,
  ...control
}: TitleBarButtonProps) {
  const { background, text } = useColorTokens(role);
  const modifiers = useTokenModifiers();
  const sounds = useSoundTokens(role);
  // The tokens are dependencies and `selected` is the mapped input, so the class follows the
  // selection whether it is given as a plain value or as a facet.
  const ownClassName = useMapped(
    (isSelected) =>
      joinClassNames(
        'title-bar-button',
        background.interactive,
        text.interactive,
        isSelected && modifiers.selected,
      ),
    [background, text, modifiers],
    [selected],
  );
  // `control` is spread first, so the props written after it win. The caller's class is joined to
  // the button's own instead of replacing it, while a given press sound does replace the one from
  // the role's tokens.
  return (
    <InteractivePrimitive
      {...control}
      className={useJoinedClassNames(ownClassName, className)}
      classNameFocused={focusOutlineClassName}
      classNameDisabled="title-bar-button-disabled"
      soundEffectPressed={soundEffectPressed ?? sounds.press}
      data-testid={testId}
    >
      {children}
      <FocusOutline inset role={role} />
    </InteractivePrimitive>
  );
}

interface TitleBarProps {
  children?: ReactNode;
  gamepadAlias?: FacetOr<string | undefined>;
  role?: RoleName;
  /** Usually a button. */
  left?: ReactNode;
  /**
   * A side left out still gets its slot element, just an empty one.
   */
  right?: ReactNode;
}

/** The title of a page or a dialog, between two places for buttons. */
export function TitleBar({ children, gamepadAlias, role = 'inherit', left, right }: TitleBarProps) {
  // Points the landmark at the bar itself; the shadow element is inside the landmark but outside
  // this container.
  const ref = useRef<HTMLElement>(null);
  const { background, text, shadow } = useColorTokens(role);
  // The provider passes the callback down to the bar's content, and the resulting facet, negated,
  // becomes the landmark's `focusControlDisabled`. The provider therefore has to enclose both
  // slots and the children.
  const { hasChildFocusable, onChildFocusableMounted } = useChildFocusables();
  return (
    <ChildFocusableMountedProvider onChildFocusableMounted={onChildFocusableMounted}>
      <Landmark
        containerRef={ref}
        alias={gamepadAlias}
        // as the first thing of a dialog, an empty bar would hold on to the focus
        focusControlDisabled={useFacetMap((hasButton) => !hasButton, [], [hasChildFocusable])}
      >
        <fast-div ref={ref} className={joinClassNames('title-bar', background.base, text.base)}>
          <LightingEffect role={role} />
          <fast-div className="title-bar-slot">{left}</fast-div>
          {children}
          <fast-div className="title-bar-slot">{right}</fast-div>
        </fast-div>
        <fast-div className={joinClassNames('title-bar-shadow', shadow.base)} />
      </Landmark>
    </ChildFocusableMountedProvider>
  );
}

type BarButtonProps = Pick<TitleBarButtonProps, 'onClick' | 'gamepadAlias'>;

/**
 * Used by the buttons below and also exposed in `TitleBar.Buttons`, so that other code can read
 * the very texts that the buttons show and speak.
 */
const useBackTexts = () => useTranslation('TitleBar.Buttons.Back');
const useCloseTexts = () => useTranslation('TitleBar.Buttons.Close');

function BackButton({ onClick, gamepadAlias }: BarButtonProps) {
  const { t } = useBackTexts();
  return (
    <TitleBarButton
      role="neutral"
      onClick={onClick}
      gamepadAlias={gamepadAlias}
      inputLegend={t('.inputLegend')}
      narrationText={t('.narration')}
    >
      <BackArrow light />
    </TitleBarButton>
  );
}

/**
 * Beyond what the back button takes, this one can be disabled, marked for tests, and given a
 * legend and extra narration of its own.
 */
interface CloseButtonProps extends BarButtonProps, Pick<TitleBarButtonProps, 'testId' | 'disabled'> {
  narrationPrefix?: FacetOr<string | undefined>;
  narrationSuffix?: FacetOr<string | undefined>;
  inputLegend?: TitleBarButtonProps['inputLegend'];
}

function CloseButton({ narrationPrefix, narrationSuffix, inputLegend, ...control }: CloseButtonProps) {
  const { t } = useCloseTexts();
  // The translated text stays between prefix and suffix, and the whole is joined anew when `t` or
  // either of the two changes. Both may be undefined.
  const narration = useMapped(
    (prefix, suffix) => joinNarration([prefix, t('.narration'), suffix]),
    [t],
    [narrationPrefix, narrationSuffix],
  );
  // `control` holds what is left after the narration parts and the legend are taken out:
  // `onClick`, `gamepadAlias`, `testId` and `disabled`. A legend from the caller comes before the
  // translated one.
  return (
    <TitleBarButton
      {...control}
      role="neutral"
      inputLegend={inputLegend ?? t('.inputLegend')}
      narrationText={narration}
    >
      <Image src={cross} width="2rem" imageRendering="pixelated" />
    </TitleBarButton>
  );
}

// Keeps each component together with the hook that supplies its texts.
TitleBar.Buttons = {
  Back: { useLocalization: useBackTexts, Component: BackButton },
  Close: { useLocalization: useCloseTexts, Component: CloseButton },
};
