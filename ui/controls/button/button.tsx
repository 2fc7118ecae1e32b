/*
 * Puts a `ButtonLabel` into a `Pressable`: the frame takes input, sounds, elevation and narration,
 * and the label takes the text and the picture. The variant is turned into a role once and given
 * to both. The label gets the variant as well, because 'hero' and 'primary' share a role but not a
 * kind of text.
 */
import type { FacetOr } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { Pressable, type PressableProps } from '../pressable/pressable';
import { buttonElevation } from './buttonElevation';
import { ButtonLabel, type ButtonLabelProps } from './buttonLabel';
import { type ButtonVariant, roleOfVariant } from './buttonVariants';

type LabelProps = Pick<ButtonLabelProps, 'children' | 'Icon' | 'imgSrc' | 'linebreak'>;
type FrameProps = Pick<
  PressableProps,
  | 'disabled'
  | 'delayedClick'
  | 'isElevated'
  | 'horizontal'
  | 'inputLegend'
  | 'gamepadAlias'
  | 'disableScrollIntoView'
  | 'onClick'
  | 'onFocusChanged'
  | 'soundEffectPressed'
  | 'soundEffectHovered'
  | 'soundEffectFocused'
  | 'tooltip'
  | 'data-testid'
>;

export interface ButtonProps extends LabelProps, FrameProps {
  variant?: ButtonVariant;
  /** Spoken in the place of the label. */
  narrationPrefix?: FacetOr<string>;
  /** Spoken last. */
  narrationSuffix?: FacetOr<string>;
}

/**
 * One shared function, so a button without a handler passes the same one on each render.
 */
const doNothing = () => {};

/** The standard button of both pages. */
export function Button({
  children,
  Icon,
  imgSrc,
  linebreak,
  variant = 'secondary',
  narrationPrefix = children ?? '',
  narrationSuffix = '',
  isElevated = true,
  onClick = doNothing,
  ...frame
}: ButtonProps) {
  // `t` is a dependency of the narration below, so the spoken kind of control changes with the
  // language.
  const { t } = useTranslation('Button');
  // `frame` is spread first in the `Pressable`, so the attributes after it win. `disabled` stays
  // in `frame` and is read from there for the label.
  const role = roleOfVariant[variant];
  return (
    <Pressable
      {...frame}
      {...buttonElevation}
      variant={role}
      isElevated={isElevated}
      onClick={onClick}
      narrationText={useMapped(
        (prefix, suffix) => joinWithPauses([prefix, t('.button'), suffix]),
        [t],
        [narrationPrefix, narrationSuffix],
      )}
      containerClassName="button"
    >
      <ButtonLabel
        buttonVariant={variant}
        role={role}
        Icon={Icon}
        imgSrc={imgSrc}
        linebreak={linebreak}
        disabled={frame.disabled}
      >
        {children}
      </ButtonLabel>
    </Pressable>
  );
}
