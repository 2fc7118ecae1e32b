import type { Screenshot } from '#runtime/catalogue/progress';

/** What others see of a player's screenshots, in the order of the slots. */
export interface Showcase {
  featured: Screenshot | undefined;
  others: readonly Screenshot[];
}

/** The slots fill with the oldest change first, so that a new screenshot moves none of those before it. */
export function arrangeShowcase(screenshots: readonly Screenshot[]): Showcase {
  const inOrder = [...screenshots].sort((a, b) => a.lastModifiedTime - b.lastModifiedTime);
  return {
    featured: inOrder.find(({ featured }) => featured),
    others: inOrder.filter(({ featured }) => !featured),
  };
}

export const listShowcase = ({ featured, others }: Showcase): readonly Screenshot[] =>
  featured ? [featured, ...others] : others;
