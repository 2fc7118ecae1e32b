/*
 * Adds an optional profanity check to `TextField`. The check runs when the field is left, before
 * the caller's own `onBlur`, and a refused text opens a warning that stays mounted until it is
 * closed.
 */
import { TextField, type TextFieldProps } from '#controls/textField/textField';
import { Mount } from '#runtime/facets/components';
import { ProfanityWarningModalRoute, useProfanityCheck } from '../../messages/profanityCheck';

const { INVALID } = TextField.ValidationResult;

/**
 * The caller's `onBlur` is not called for a refused text; otherwise its result becomes the result
 * of the field.
 */
function ProfanityCheckedTextField({ onBlur, ...field }: TextFieldProps) {
  const [check, warning] = useProfanityCheck(true);
  return (
    <>
      <TextField
        {...field}
        onBlur={(text, setText) => (check(text, setText) === INVALID ? INVALID : onBlur?.(text, setText))}
      />
      <Mount when={warning.isVisible}>
        <ProfanityWarningModalRoute.Component onClose={warning.hide} />
      </Mount>
    </>
  );
}

interface FormTextFieldProps extends TextFieldProps {
  /** Takes back a text that other players must not see. */
  filterProfanity?: boolean;
}

/**
 * The two branches are different components, so switching `filterProfanity` on a mounted field
 * mounts a new one.
 */
export const FormTextField = ({ filterProfanity = false, ...field }: FormTextFieldProps) =>
  filterProfanity ? <ProfanityCheckedTextField {...field} /> : <TextField {...field} />;
