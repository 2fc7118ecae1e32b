import { ValidationResult } from '#controls/textField/labelledField';
import type { TextFieldProps } from '#controls/textField/textField';
import { useNarrateText } from '#runtime/services/narration/narration';

interface NumberLimits {
  max: number;
  /** Put in the place of a text that isn't a whole number. */
  fallback: number;
  /** Read when a text has to give way. */
  notANumberText: string;
  tooLargeText: string;
}

/** The `onBlur` of a field for a whole number, which may hold anything while the player types. */
export function useCorrectedNumber({
  max,
  fallback,
  notANumberText,
  tooLargeText,
}: NumberLimits): NonNullable<TextFieldProps['onBlur']> {
  const { narrateText } = useNarrateText({ interruptible: false });
  return (text, setText) => {
    const isNumber = /^[0-9]+$/.test(text);
    if (isNumber && Number(text) <= max) return ValidationResult.VALID;
    narrateText(isNumber ? tooLargeText : notANumberText);
    setText(String(isNumber ? max : fallback));
    return ValidationResult.INVALID;
  };
}
