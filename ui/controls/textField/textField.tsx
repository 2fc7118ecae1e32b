import { FormField, type FormFieldProps } from '../formField/formField';
import { BaseTextField } from './baseTextField';
import { type LabelledFieldProps, useLabelledField, ValidationResult } from './labelledField';
import { TextFieldWithButton } from './textFieldWithButton';

export interface TextFieldProps extends LabelledFieldProps, Pick<FormFieldProps, 'transparent'> {}

/**
 * A field to type in, with its name and its description. What holds what:
 *
 *     TextField, TextField.WithButton   label, description and narration (labelledField.ts)
 *       BaseTextField                   the field alone
 *         EditableTextField             the face that takes the focus
 *           FieldInput                  the element that is typed into, led by textEditing.ts
 *           ClearButton
 *         DisabledTextField             in its place while the field is disabled
 *           FieldGround                 in both: placeholder and shade
 */
export function TextField(props: TextFieldProps) {
  const { label, description = '', disabled, focusGridIndex, transparent } = props;
  const { disabledNarrationText, field } = useLabelledField(props, description, '');
  return (
    <FormField
      label={label}
      description={description}
      disabled={disabled}
      focusGridIndex={focusGridIndex}
      transparent={transparent}
      disabledNarrationText={disabledNarrationText}
    >
      <BaseTextField {...props} {...field} />
    </FormField>
  );
}
TextField.WithButton = TextFieldWithButton;
TextField.ValidationResult = ValidationResult;
