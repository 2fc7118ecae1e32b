/*
 * Draws a picture as a mask over a coloured background, so that one file serves for every colour.
 * createMaskIcon() prepares the mask once, and Mask combines it with the props, which may be
 * facets, into a class name and a style. The colour comes from the role's classes unless the icon
 * is given its own.
 */
import type { ComponentType, Ref } from 'react';
import type { FacetOr } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import { useMappedSettings } from '#runtime/facets/mappedSettings';
import { type ClassName, joinClassNames } from '#runtime/renderer/classNames';
import type { Style } from '#runtime/renderer/jsx-runtime';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { type ModifierTokens, modifierClassNames } from '#theme/tokens/tokenClassNames';
import type { RoleName } from '#theme/tokens/vocabulary';
import { type IconMask, type IconRecord, prepareMask } from './iconMask';
import { isVisualRegressionTest, useStyleTagInjection } from './visualRegression';
import './maskIcon.css';

export interface MaskIconProps {
  role?: RoleName;
  /** Takes the place of the role's colour. */
  color?: FacetOr<string | undefined>;
  disabled?: FacetOr<boolean | undefined>;
  variant?: ClassName;
  className?: ClassName;
  /**
   * Spread last, so it can replace the size, the mask and the colour that the icon sets itself.
   */
  style?: Style;
  /** In units of the GUI scale. */
  width?: FacetOr<number | undefined>;
  height?: FacetOr<number | undefined>;
  /** Leaves out the margins around the picture. */
  trimCanvas?: FacetOr<boolean | undefined>;
  'data-testid'?: FacetOr<string | undefined>;
  ref?: Ref<HTMLElement>;
}

/**
 * What the class name is made of once facets have been resolved: plain values, where the props may
 * hold facets.
 */
interface Look {
  tokens: ModifierTokens;
  color: string | undefined;
  disabled: boolean | undefined;
  variant: string | undefined;
  className: string | undefined;
  maskClass: string;
}

/**
 * A colour of its own drops the role's base class, but a disabled icon still gets the disable
 * classes. The mask class appears only in builds for screenshot tests, where it picks the injected
 * rule.
 */
const composeClassName = ({ tokens, color, disabled, variant, className, maskClass }: Look) =>
  joinClassNames(
    'mask-icon',
    !color && tokens.base,
    disabled && joinClassNames(tokens.disable, modifierClassNames.disabled),
    variant,
    className,
    isVisualRegressionTest() && maskClass,
  );

interface MaskProps extends MaskIconProps {
  mask: IconMask;
}

function Mask({
  mask,
  role = 'inherit',
  color,
  disabled,
  variant,
  className,
  style,
  width,
  height,
  trimCanvas,
  ...element
}: MaskProps) {
  const { maskImage } = mask;
  if (isVisualRegressionTest()) {
    // biome-ignore lint/correctness/useHookAtTopLevel: the same for the page's life
    useStyleTagInjection(maskImage, mask.boxes);
  }
  // The empty dependency lists here and below rely on mask staying the same for the life of the
  // component, as it does when createMaskIcon() supplies it.
  const maskSize = useMapped(mask.maskSize, [], [trimCanvas]);
  const look = {
    tokens: useColorTokens(role).icon,
    color,
    disabled,
    variant,
    className,
    maskClass: useMapped(mask.maskClass, [], [trimCanvas]),
  };
  // A given width of 30 means 30 units whatever the picture's scale. Without one, the box of the
  // canvas decides or, with trimCanvas, that of the picture.
  return (
    <fast-div
      {...element}
      className={useMappedSettings(look, composeClassName)}
      style={{
        width: useMapped(mask.width, [], [width, trimCanvas]),
        height: useMapped(mask.height, [], [height, trimCanvas]),
        maskImage,
        webkitMaskImage: maskImage,
        maskSize,
        webkitMaskSize: maskSize,
        backgroundColor: color,
        ...style,
      }}
    />
  );
}

/** Makes the component of a picture that is drawn in one colour, that of its role and its state. */
export function createMaskIcon(record: IconRecord): ComponentType<MaskIconProps> {
  // Call this outside of rendering: each call makes a new component type, and React would mount
  // the icon afresh for it.
  const mask = prepareMask(record);
  return Object.assign((props: MaskIconProps) => <Mask {...props} mask={mask} />, {
    displayName: record.displayName,
  });
}
