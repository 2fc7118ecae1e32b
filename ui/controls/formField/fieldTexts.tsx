/*
 * Renders the two texts of a form field, its name and its description. Both take their class from
 * one hook that follows the disabled state, so they change together when they are given the same
 * value. The name also switches its variant, while the description has the same one in either
 * state.
 */
import { Text, type TextProps } from '#primitives/text';
import type { FacetOr } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useTokenModifiers } from '#theme/tokens/tokenAccess';
import type { IntensityVariant } from '#theme/tokens/vocabulary';

interface FieldTextProps extends Pick<TextProps, 'children' | 'role'> {
  disabled?: FacetOr<boolean | undefined>;
}

interface FieldLabelProps extends FieldTextProps {
  className?: string;
}

/**
 * The caller's class is kept in both states; the modifier is added only while disabled.
 */
function useDisabledClassName(disabled: FacetOr<boolean | undefined>, className?: string) {
  const modifiers = useTokenModifiers();
  return useMapped(
    (isDisabled) => joinClassNames(isDisabled && modifiers.disabled, className),
    [modifiers, className],
    [disabled],
  );
}

/**
 * Undefined leaves the variant unset for an enabled or unspecified field.
 */
const labelVariant = (isDisabled: boolean | undefined): IntensityVariant | undefined =>
  isDisabled ? 'dimmer' : undefined;

/** The name of a form field. */
export const FieldLabel = ({ children, disabled, role, className }: FieldLabelProps) => (
  <Text
    tag="span"
    type="body"
    role={role}
    variant={useMapped(labelVariant, [], [disabled])}
    overflowWrap="break-word"
    className={useDisabledClassName(disabled, className)}
  >
    {children}
  </Text>
);

/** What a form field is for. */
export const FieldDescription = ({ children, disabled, role }: FieldTextProps) => (
  <Text
    type="captionShort"
    role={role}
    variant="dimmer"
    overflowWrap="break-word"
    className={useDisabledClassName(disabled)}
  >
    {children}
  </Text>
);
