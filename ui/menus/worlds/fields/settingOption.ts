import type { OptionValue } from '#kit/controls/dropdowns/dropdownOption';
import type { ScopedTranslate } from '#runtime/services/translation';

/** An option of a choice; `texts` begins the keys of its label and of its description. */
export const settingOption = <V extends OptionValue>(t: ScopedTranslate, value: V, texts: string) => ({
  value,
  label: t(`${texts}Label`),
  description: t(`${texts}Description`),
});
