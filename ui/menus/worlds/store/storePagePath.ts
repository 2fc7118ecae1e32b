import type { StorePage } from '#runtime/catalogue/templatesAndPacks';

/** The store reads titles as they are written; only what would end one early is escaped. */
const titlePart = (text: string): string => text.replace(/[&#]/g, encodeURIComponent);

export const storePagePath = ({ title, pageId }: StorePage): string =>
  `/marketplace?title=${titlePart(title)}&pageId=${titlePart(pageId)}`;
