/*
 * Shows the port as a number field that is checked when the focus leaves it, so half-typed text
 * reaches `onChange` as it is.
 */
import { TextField, type TextFieldProps } from '#controls/textField/textField';
import { useNarrateText } from '#runtime/services/narration/narration';
import { useTranslation } from '#runtime/services/translation';
import { correctPort } from './serverPort';

const { VALID, INVALID } = TextField.ValidationResult;

interface ServerPortFieldProps extends Pick<TextFieldProps, 'value'> {
  onChange(port: string): void;
}

/** Puts a possible port in the place of one that can't be. */
export function ServerPortField({ value, onChange }: ServerPortFieldProps) {
  const { t } = useTranslation('PlayScreen.serverTab.serverForm');
  const { narrateText } = useNarrateText({ interruptible: false });
  return (
    <TextField
      isNumber
      label={t('.serverPortLabel')}
      value={value}
      onChange={onChange}
      onBlur={(text, setText) => {
        // '70000' gives '65535' with the reason for the range: the reason is narrated with the new
        // port, the text is replaced, and INVALID is returned although the field now holds a
        // possible port.
        const correction = correctPort(text);
        if (!correction) return VALID;
        const [port, reason] = correction;
        narrateText(t(reason, [port]));
        setText(port);
        return INVALID;
      }}
    />
  );
}
