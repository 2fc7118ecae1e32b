/*
 * Supplies translated texts, date formats and the reading direction through React context. A
 * selector wraps the game's locale record in functions that can be handed on alone, the provider
 * turns them into the context's value, and the hooks return functions that put prefix and scope
 * before a key. A new record gives new functions, so the memos along the way are made again and
 * the readers render with the new texts. Without a provider, keys stand in for their texts.
 */
import { createContext, type PropsWithChildren, useContext, useMemo } from 'react';
import { type LocaleData, localeFacet } from '../catalogue/runtimeServices';
import { askGame } from '../facets/gameFacet';
import { useFacetUnwrap } from '../facets/hooks';
import { sharedSelector, useSharedFacet } from '../facets/sharedFacets';
import { NO_VALUE } from '../facets/values';

/**
 * Null or undefined means that there is no text; an empty string is a text.
 */
export type Translate = (key: string, params?: readonly string[] | null) => string | null | undefined;

/** Gives the text of a key that starts with a dot, inside the scope it was made for. */
export type ScopedTranslate = (key: string, params?: readonly string[] | null) => string;

interface TranslationSource {
  translationPrefix: string;
  translate: Translate;
  formatDate(date: number): string;
  getHowLongAgoAsString(date: number): string;
  locale: string;
}

interface Translation extends TranslationSource {
  isRtl: boolean;
}

const PAGE_PREFIX = 'kwui';

export const TranslationContext = createContext<Translation>({
  translationPrefix: PAGE_PREFIX,
  translate: (key) => key,
  formatDate: String,
  getHowLongAgoAsString: String,
  locale: 'en-US',
  isRtl: false,
});

/**
 * Bare language codes in lower case; 'ar_SA' is looked up as 'ar'.
 */
const RTL_LANGUAGES = new Set('ar arc ckb dv fa he iw ji ks nqo ps sd syr ug ur yi'.split(' '));

/** Takes codes in both forms, "ar-SA" and "ar_SA". */
const isRtlLocale = (locale: string): boolean =>
  RTL_LANGUAGES.has((locale.split(/[-_]/)[0] ?? '').toLowerCase());

/** The game's methods are called detached from their record. */
function bindLocale(data: LocaleData): LocaleData {
  // no error boundary stands above the texts: a wrong record fails here, and they stay as they were
  if (typeof data.locale !== 'string') throw new TypeError('no locale code');
  return {
    // Reads and writes go through to the record, so the wrapper holds no locale of its own.
    get locale() {
      return data.locale;
    },
    set locale(locale) {
      data.locale = locale;
    },
    translate: (key) => data.translate(key),
    translateWithParameters: (key, params) => data.translateWithParameters(key, params),
    formatDate: (date) => data.formatDate(date),
    getHowLongAgoAsString: (date) => data.getHowLongAgoAsString(date),
  };
}

export const localeSelector = sharedSelector(bindLocale, [localeFacet]);

export function TranslationProvider({ children }: PropsWithChildren) {
  const data = useFacetUnwrap(useSharedFacet(localeSelector));
  // Hooks must run in the same order on every render, so this one stands before the early return
  // and has to deal with NO_VALUE itself.
  const translate = useMemo<Translate>(
    () => (key, params) => {
      if (data === NO_VALUE) return key;
      return askGame('core.locale', () =>
        params == null ? data.translate(key) : data.translateWithParameters(key, params),
      );
    },
    [data],
  );
  // Holds back the children until a locale is there, so that they do not show bare keys first.
  if (data === NO_VALUE) return null;
  return (
    <TranslationContextProvider
      translationPrefix={PAGE_PREFIX}
      translate={translate}
      formatDate={data.formatDate}
      getHowLongAgoAsString={data.getHowLongAgoAsString}
      locale={data.locale}
    >
      {children}
    </TranslationContextProvider>
  );
}

/**
 * Works from its props alone, so a subtree can be given another prefix or source of texts.
 */
export function TranslationContextProvider({
  translationPrefix,
  translate,
  formatDate,
  getHowLongAgoAsString,
  locale,
  children,
}: PropsWithChildren<TranslationSource>) {
  // Keeps the value the same object while its parts are unchanged; a new one would render all
  // consumers again.
  const translation = useMemo(
    () => ({
      translationPrefix,
      translate,
      formatDate,
      getHowLongAgoAsString,
      locale,
      isRtl: isRtlLocale(locale),
    }),
    [translationPrefix, translate, formatDate, getHowLongAgoAsString, locale],
  );
  return <TranslationContext value={translation}>{children}</TranslationContext>;
}

const scopedTranslate =
  (translate: Translate, prefix: string, scope: string): ScopedTranslate =>
  (key, params) => {
    // Prefix 'kwui', scope 'Bed' and key '.title' give 'kwui.Bed.title'. An empty prefix gives
    // 'Bed.title', with no dot in front.
    const fullKey = `${prefix === '' ? '' : `${prefix}.`}${scope}${key}`;
    // With `||` an empty translation would show as its key; `??` replaces just null and undefined.
    return translate(fullKey, params) ?? fullKey;
  };

export function useTranslation(scope: string) {
  const { translationPrefix, translate, formatDate, getHowLongAgoAsString } = useContext(TranslationContext);
  // Keeps `t` and `f` the same between renders, so they can stand in the dependency lists of
  // effects.
  return useMemo(
    () => ({
      t: scopedTranslate(translate, translationPrefix, scope),
      f: { formatDate, getHowLongAgoAsString },
    }),
    [translate, translationPrefix, scope, formatDate, getHowLongAgoAsString],
  );
}

/**
 * Here `f` is `formatDate` itself, not a record of two functions as in `useTranslation`.
 */
export function useTranslationWithPrefix(scope: string, prefix?: string) {
  const { translate, formatDate, translationPrefix } = useContext(TranslationContext);
  // An empty string passes through and means no prefix; an omitted one takes the context's.
  const usedPrefix = prefix ?? translationPrefix;
  return useMemo(
    () => ({ t: scopedTranslate(translate, usedPrefix, scope), f: formatDate }),
    [translate, usedPrefix, scope, formatDate],
  );
}
