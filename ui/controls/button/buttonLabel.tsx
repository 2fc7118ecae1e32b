/*
 * Lays out the inside of a button: a picture, a gap and a text, each left out when there is
 * nothing for it. An `Icon` wins over an `imgSrc` when both are given. The kind of text follows
 * from the button's variant, unless the theme gives this role a text colour of its own.
 */
import type { ComponentType } from 'react';
import { EllipsisText } from '#primitives/ellipsisText';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import type { FacetOr } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useComponentTokens } from '#theme/tokens/tokenAccess';
import type { IntensityVariant, RoleName } from '#theme/tokens/vocabulary';
import { type ButtonVariant, textTypeOfVariant } from './buttonVariants';
import './buttonLabel.css';

/** A picture that takes the colour of its role. */
type LabelIcon = ComponentType<{ role?: RoleName; disabled?: FacetOr<boolean> | undefined }>;

export interface ButtonLabelProps {
  children?: FacetOr<string>;
  /** Picks the kind of text. */
  buttonVariant?: ButtonVariant;
  typeVariant?: IntensityVariant;
  Icon?: LabelIcon;
  imgSrc?: FacetOr<string>;
  /** Wraps a long text, which is else cut with an ellipsis. */
  linebreak?: boolean;
  /** Shown in the place of the label. */
  disabledTextOverride?: FacetOr<string>;
  /**
   * Handed to the icon and the text alike, and also selects the component tokens that are looked
   * up.
   */
  role?: RoleName;
  hasShadow?: boolean;
  disabled?: FacetOr<boolean>;
}

/**
 * A component of its own, so that its hook runs only where an image is drawn; a hook can't be
 * called conditionally inside `ButtonLabel`.
 */
const LabelImage = ({ src, disabled }: { src: FacetOr<string>; disabled: FacetOr<boolean> }) => (
  <Image
    src={src}
    imageRendering="pixelated"
    className={useMapped(
      (isDisabled) => `button-label-image${isDisabled ? ' button-label-image-disabled' : ''}`,
      [],
      [disabled],
    )}
  />
);

/** The icon and the text of a button. */
export function ButtonLabel({
  children,
  buttonVariant = 'secondary',
  typeVariant,
  Icon,
  imgSrc,
  linebreak = false,
  disabledTextOverride,
  role = 'inherit',
  hasShadow,
  disabled = false,
}: ButtonLabelProps) {
  // A class name when the theme sets a text colour for buttons of this role, else empty.
  const ownColor = useComponentTokens('button', role).text.interactive;
  // Only a missing override falls back to the children. An override of '' is kept and draws no
  // text. A facet counts as a label even while it holds '', since the checks below look at the
  // facet and not at its value.
  const label = disabledTextOverride ?? children;
  // A hero label with a colour of its own takes the 'secondaryButton' type, so it is set smaller
  // than a plain hero label.
  const isHero = buttonVariant === 'hero';
  return (
    <fast-div className="button-label">
      {(Icon || imgSrc) && (
        <fast-div className="button-label-icon">
          {Icon ? (
            <Icon role={role} disabled={disabled} />
          ) : (
            <LabelImage src={imgSrc ?? ''} disabled={disabled} />
          )}
        </fast-div>
      )}
      {(Icon || imgSrc) && label && <Spacing size={2} />}
      {label && (
        <Text
          type={isHero && ownColor ? 'secondaryButton' : textTypeOfVariant[buttonVariant]}
          role={role}
          variant={typeVariant}
          shadow={hasShadow}
          align={linebreak ? 'center' : undefined}
          interactive
          className={joinClassNames('button-label-text', linebreak && 'button-label-wrapped', ownColor)}
        >
          {linebreak ? label : <EllipsisText>{label}</EllipsisText>}
        </Text>
      )}
    </fast-div>
  );
}
