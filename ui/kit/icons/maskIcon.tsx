import type { ComponentType, Ref } from 'react';
import type { FacetOr } from '../../runtime/facets/hooks';
import { useMappedSettings } from '../../runtime/facets/mappedSettings';
import { type ClassName, joinClassNames } from '../../runtime/renderer/classNames';
import type { Style } from '../../runtime/renderer/jsx-runtime';
import { cssUrl } from '../../theme/tokens/cssUrl';
import { useColorTokens } from '../../theme/tokens/tokenAccess';
import { type ModifierTokens, modifierClassNames } from '../../theme/tokens/tokenClassNames';
import type { RoleName } from '../../theme/tokens/vocabulary';
import { isVisualRegressionTest, useStyleTagInjection } from './visualRegression';
import './maskIcon.css';

export interface IconRecord {
  displayName: string;
  src: string;
  /** Of the picture, in its pixels. */
  width: number;
  height: number;
  /** Picture pixels in one unit of the GUI scale. */
  scale?: number;
  /** The square, in picture pixels, that icons of all shapes line up on. */
  canvasWidth?: number;
  canvasHeight?: number;
}

export interface MaskIconProps {
  role?: RoleName | undefined;
  /** Takes the place of the role's colour. */
  color?: FacetOr<string | undefined>;
  disabled?: FacetOr<boolean | undefined>;
  variant?: ClassName;
  className?: ClassName;
  style?: Style | undefined;
  /** In units of the GUI scale. */
  width?: FacetOr<number | undefined>;
  height?: FacetOr<number | undefined>;
  /** Leaves out the margins around the picture. */
  trimCanvas?: FacetOr<boolean | undefined>;
  'data-testid'?: FacetOr<string | undefined>;
  ref?: Ref<HTMLElement> | undefined;
}

/** One way to draw the picture, as style values. */
interface Box {
  width: string;
  height: string;
  maskSize: string;
  /** Of the rule that holds the mask in builds for screenshot tests. */
  maskClass: string;
}

const toLength = (units: number) =>
  isVisualRegressionTest ? `${units / 10}rem` : `calc(${units} * var(--base1Scale))`;

/** By the size of the picture alone, and on its canvas. */
function boxesOf(record: IconRecord): { picture: Box; canvas?: Box } {
  const { displayName, width, height, scale = 1, canvasWidth, canvasHeight } = record;
  const picture = {
    width: toLength(width / scale),
    height: toLength(height / scale),
    maskSize: '100% 100%',
    maskClass: `${displayName}_default`,
  };
  if (!canvasWidth || !canvasHeight) return { picture };
  const percent = (length: number, canvas: number) => `${Math.trunc((100 * length) / canvas)}%`;
  const canvas = {
    width: toLength(canvasWidth / scale),
    height: toLength(canvasHeight / scale),
    maskSize: `${percent(width, canvasWidth)} ${percent(height, canvasHeight)}`,
    maskClass: `${displayName}_canvas`,
  };
  return { picture, canvas };
}

interface Look {
  tokens: ModifierTokens;
  color: string | undefined;
  disabled: boolean | undefined;
  variant: string | undefined;
  className: string | undefined;
  maskClass: string;
}

const composeClassName = ({ tokens, color, disabled, variant, className, maskClass }: Look) =>
  joinClassNames(
    'mask-icon',
    !color && tokens.base,
    disabled && joinClassNames(tokens.disable, modifierClassNames.disabled),
    variant,
    className,
    isVisualRegressionTest && maskClass,
  );

interface Measures {
  given: number | undefined;
  trimCanvas: boolean | undefined;
}

/** What all icons of one picture share. */
function prepareMask(record: IconRecord) {
  const { picture, canvas = picture } = boxesOf(record);
  const measure =
    (name: keyof Box) =>
    ({ given, trimCanvas }: Measures) =>
      given === undefined ? (trimCanvas ? picture : canvas)[name] : toLength(given);
  return {
    maskImage: cssUrl(record.src),
    boxes: [picture, canvas],
    width: measure('width'),
    height: measure('height'),
    maskSize: measure('maskSize'),
    maskClass: measure('maskClass'),
  };
}

interface MaskProps extends MaskIconProps {
  mask: ReturnType<typeof prepareMask>;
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
  if (isVisualRegressionTest) {
    // biome-ignore lint/correctness/useHookAtTopLevel: the same for the page's life
    useStyleTagInjection(maskImage, mask.boxes);
  }
  const maskSize = useMappedSettings({ given: undefined, trimCanvas }, mask.maskSize);
  const look = {
    tokens: useColorTokens(role).icon,
    color,
    disabled,
    variant,
    className,
    maskClass: useMappedSettings({ given: undefined, trimCanvas }, mask.maskClass),
  };
  return (
    <fast-div
      {...element}
      className={useMappedSettings(look, composeClassName)}
      style={{
        width: useMappedSettings({ given: width, trimCanvas }, mask.width),
        height: useMappedSettings({ given: height, trimCanvas }, mask.height),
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
  const mask = prepareMask(record);
  return Object.assign((props: MaskIconProps) => <Mask {...props} mask={mask} />, {
    displayName: record.displayName,
  });
}
