import { useFacetUnwrap } from '#runtime/facets/hooks';
import { DisabledTextField } from './disabledTextField';
import { EditableTextField, type EditableTextFieldProps } from './editableTextField';

/** A field to type in, without a name or a description. */
export function BaseTextField({ disabled = false, ...props }: EditableTextFieldProps) {
  return useFacetUnwrap(disabled) === false ? (
    <EditableTextField {...props} disabled={disabled} />
  ) : (
    <DisabledTextField {...props} />
  );
}
