/*
 * Exchanges addresses that a browser can't load for ones that it can, in two places: style
 * elements added to the page's head, and the src of its images. Both go through toLoadable, which
 * leaves a texture's address alone if packTextures has no such path.
 */
import { renderSVG } from 'uqr';
import { packTextures } from './world/resourcePack';

const drawCode = (text: string, colors: string): string => {
  const query = new URLSearchParams(colors);
  const code = renderSVG(text, {
    blackColor: query.get('foregroundColor') ?? undefined,
    whiteColor: query.get('backgroundColor') ?? undefined,
  });
  return `data:image/svg+xml,${encodeURIComponent(code)}`;
};

const toLoadable = (text: string): string =>
  text
    .replace(
      /pack:\/\/([\w/-]+)\.png\?filtering=point/g,
      (address, path: string) => packTextures[path] ?? address,
    )
    .replace(/^qr:\/\/([^?]*)\??(.*)$/, (_address, code: string, colors: string) => drawCode(code, colors));

/** Lets the page show the textures of resource packs, and codes to scan: only the game can load their addresses. */
export function resolvePackAddresses(page: Document): void {
  // The frame has classes of its own: its style elements are not instances of this window's
  // HTMLStyleElement, and its images don't use this window's prototype.
  const view = page.defaultView as Window & typeof globalThis;
  const resolveStyles = (records: MutationRecord[]) => {
    for (const node of records.flatMap(({ addedNodes }) => [...addedNodes])) {
      const text = node.textContent ?? '';
      if (node instanceof view.HTMLStyleElement && text.includes('pack://'))
        node.textContent = toLoadable(text);
    }
  };
  // Watches only the head's direct children, so new text inside a style doesn't set it off again.
  new view.MutationObserver(resolveStyles).observe(page.head, { childList: true });

  const { prototype } = view.HTMLImageElement;
  const source = Object.getOwnPropertyDescriptor(prototype, 'src');
  Object.defineProperty(prototype, 'src', {
    ...source,
    set(address: string) {
      source?.set?.call(this, toLoadable(String(address)));
    },
  });
}
