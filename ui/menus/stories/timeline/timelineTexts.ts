import type { ScopedTranslate } from '#runtime/services/translation';

/** The names of months and days, and what is made of them, in the scope "Timeline". */
export const monthName = (t: ScopedTranslate, date: Date, form: 'month' | 'monthShort' = 'month'): string =>
  t(`.${form}${`${date.getMonth()}`.padStart(2, '0')}`);

export const dayName = (t: ScopedTranslate, date: Date, form: 'day' | 'dayShort' = 'day'): string =>
  t(`.${form}${date.getDay()}`);

export const monthAndYear = (t: ScopedTranslate, date: Date): string =>
  t('.monthYear', [monthName(t, date), `${date.getFullYear()}`]);
