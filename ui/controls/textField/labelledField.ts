import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { useLatestCallback } from '#runtime/facets/latestCallback';
import { useTranslation } from '#runtime/services/translation';
import type { FormFieldProps } from '../formField/formField';
import type { EditableTextFieldProps } from './editableTextField';
import { describeDisabledField, describeField } from './fieldNarration';
import type { SetFieldText } from './textEditing';
import { useValidationAnimation } from './validationAnimation';

export enum ValidationResult {
  VALID,
  INVALID,
}

export interface LabelledFieldProps
  extends Pick<
      EditableTextFieldProps,
      | 'value'
      | 'placeholder'
      | 'onChange'
      | 'onKeyDown'
      | 'disabled'
      | 'label'
      | 'rows'
      | 'maxLength'
      | 'isNumber'
      | 'gamepadAlias'
      | 'data-testid'
    >,
    Pick<FormFieldProps, 'description' | 'focusGridIndex'> {
  /**
   * Called when the player stops typing here. May put a better text into the field; an invalid one shakes it.
   */
  // biome-ignore lint/suspicious/noConfusingVoidType: a field that accepts everything has nothing to answer
  onBlur?: (text: string, setText: SetFieldText) => ValidationResult | void;
  /** Read in the place of all that the field says by itself. */
  narrationOverride?: FacetOr<string>;
  disabledNarrationOverride?: FacetOr<string>;
  /** Read last, such as why the field is disabled. */
  disabledNarrationSuffix?: FacetOr<string>;
}

/** What a field between its name and its description says, and how it answers a text that it can't take. */
export function useLabelledField(
  {
    label,
    value,
    placeholder,
    onBlur,
    narrationOverride = '',
    disabledNarrationOverride = '',
    disabledNarrationSuffix = '',
  }: LabelledFieldProps,
  description: FacetOr<string>,
  hint: FacetOr<string>,
) {
  const { t } = useTranslation('TextField');
  const texts = useFacetMap(
    (name, text, emptyText, details) => ({
      label: name,
      value: text,
      placeholder: emptyText,
      description: details,
    }),
    [],
    [useFacetWrap(label), useFacetWrap(value), useFacetWrap(placeholder), useFacetWrap(description)],
  );
  const narrationText = useFacetMap(
    (override, parts, last) => override || describeField(parts, last, t),
    [t],
    [useFacetWrap(narrationOverride), texts, useFacetWrap(hint)],
  );
  const disabledNarrationText = useFacetMap(
    (override, parts, reason) => override || describeDisabledField(parts, reason, t),
    [t],
    [useFacetWrap(disabledNarrationOverride), texts, useFacetWrap(disabledNarrationSuffix)],
  );
  const [shake, className] = useValidationAnimation();
  const validate = useLatestCallback((text: string, setText: SetFieldText) => {
    if (onBlur?.(text, setText) === ValidationResult.INVALID) shake();
  });
  return { disabledNarrationText, field: { narrationText, className, onBlur: validate } };
}
