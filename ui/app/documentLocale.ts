const latin = 'Noto Sans';
const arabic = 'Noto Sans AR';
const japanese = 'Noto Sans JP';
const korean = 'Noto Sans KR';
const simplifiedChinese = 'Noto Sans SC';
const traditionalChinese = 'Noto Sans TC';

const fontOrders: readonly (readonly [locale: RegExp, fonts: readonly string[]])[] = [
  [/^ja/, [japanese, traditionalChinese, simplifiedChinese, korean, latin]],
  [/^zh_TW$/, [traditionalChinese, simplifiedChinese, japanese, korean, latin]],
  [/^zh_CN$/, [simplifiedChinese, traditionalChinese, japanese, korean, latin]],
  [/^ko/, [korean, traditionalChinese, simplifiedChinese, japanese, latin]],
  [/^ar_/, [arabic, latin, korean, traditionalChinese, simplifiedChinese, japanese]],
  [/(?:)/, [latin, simplifiedChinese, traditionalChinese, japanese, korean, arabic]],
];
const lastFonts = ['Noto Sans Mongolian', 'Noto Sans Syriac', 'Noto Sans TamilSupplement'];

/** Font families in the order that suits the locale: one character may look different in each of them. */
export function localeFonts(locale: string): string {
  // the game writes both "zh-TW" and "zh_TW"
  const code = locale.replace('-', '_');
  const fonts = fontOrders.find(([pattern]) => pattern.test(code))?.[1] ?? [];
  return [...fonts, ...lastFonts].join(',');
}

export const applyLocaleFonts = (locale: string): void =>
  document.body.style.setProperty('--localeSpecificNotoSansFonts', localeFonts(locale));

/** "page.css" and "page.rtl.css" are one sheet, written left to right and mirrored. */
const sheetForDirection = (address: string, isRtl: boolean): string =>
  `${address.slice(0, -'.css'.length).replace('.rtl', '')}${isRtl ? '.rtl' : ''}.css`;

/** Turns the page's direction: only its first sheet has a mirrored twin in use. */
export function applyTextDirection(isRtl: boolean): void {
  const link = document.querySelector('link[rel="stylesheet"]');
  if (!link) {
    console.error('No stylesheet link tag found, RTL is not applied');
    return;
  }
  const address = link.getAttribute('href');
  if (address === null) {
    console.error('Something wrong with style attribute, RTL is not applied');
    return;
  }
  if (isRtl) document.documentElement.setAttribute('dir', 'rtl');
  else document.documentElement.removeAttribute('dir');
  const newAddress = sheetForDirection(address, isRtl);
  // writing the same address would load the sheet again and leave the page bare meanwhile
  if (newAddress !== address) link.setAttribute('href', newAddress);
}
