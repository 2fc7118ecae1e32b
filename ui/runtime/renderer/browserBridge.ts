// The game's own runtime has a few features that an ordinary browser lacks. They are bridged here, so that
// the pages run in both.

const pixelKeys = {
  leftPX: 'left',
  topPX: 'top',
  rightPX: 'right',
  bottomPX: 'bottom',
  widthPX: 'width',
  heightPX: 'height',
  maxWidthPX: 'maxWidth',
} as const;

/** The numeric pixel keys spare the game's runtime the parsing of a text. */
export type PixelKey = keyof typeof pixelKeys;

export function writeStyle(style: CSSStyleDeclaration, key: string, value: unknown): void {
  const record = style as unknown as Record<string, unknown>;
  if (!(key in pixelKeys) || key in style) record[key] = value ?? '';
  else record[pixelKeys[key as PixelKey]] = typeof value === 'number' ? `${value}px` : '';
}

/** A browser reads the plain name only, the game's runtime the prefixed one. */
export function writeLink(element: Element, value: string | null): void {
  for (const name of ['xlink:href', 'href'])
    if (value === null) element.removeAttribute(name);
    else element.setAttribute(name, value);
}

/** The largest length that the property takes; the game's runtime knows no smaller limit than a double. */
export const UNLIMITED_LENGTH = 2 ** 31 - 1;
