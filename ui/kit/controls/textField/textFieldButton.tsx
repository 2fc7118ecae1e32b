/*
 * A button drawn with the ground, placeholder and shadow of a text field. It holds no text and
 * takes no typing: a press only calls the `onClick` that the caller passes through to
 * `InteractivePrimitive`. One role colours all of its parts, so that they change together.
 */
import { InnerShadow } from '#controls/textField/fieldGround';
import { Placeholder, type PlaceholderIcon } from '#controls/textField/placeholder';
import { InteractivePrimitive, type InteractivePrimitiveProps } from '#primitives/interactivePrimitive';
import { FocusOutline, focusOutlineClassName } from '#primitives/layoutPrimitives';
import type { FacetOr } from '#runtime/facets/hooks';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import './textFieldButton.css';

/**
 * Only these three props of the primitive are open to callers; its class names and legend are set
 * here.
 */
interface TextFieldButtonProps
  extends Pick<InteractivePrimitiveProps, 'narrationText' | 'onClick' | 'gamepadAlias'> {
  /**
   * Serves twice: as the placeholder in the box and as the legend of the press action.
   */
  label: FacetOr<string>;
  role?: RoleName;
  /**
   * Leaves out the inner shadow when false; the outline and the box stay.
   */
  hasShadow?: boolean;
  placeholderIcon?: PlaceholderIcon;
}

/** Looks like a field to type in, and opens the screen where the player can. */
export function TextFieldButton({
  label,
  role = 'neutral80',
  hasShadow = true,
  placeholderIcon,
  ...control
}: TextFieldButtonProps) {
  // Only the background and the interactive border are needed here, since the outline, placeholder
  // and shadow are handed the role itself.
  const { background, border } = useColorTokens(role);
  return (
    <InteractivePrimitive
      {...control}
      inputLegend={label}
      className="text-field-button"
      classNameFocused={focusOutlineClassName}
    >
      <FocusOutline role={role} withoutBorders />
      <fast-div className={joinClassNames('text-field-button-box', background.base, border.interactive)}>
        <Placeholder icon={placeholderIcon} role={role}>
          {label}
        </Placeholder>
      </fast-div>
      {hasShadow && <InnerShadow role={role} />}
    </InteractivePrimitive>
  );
}
