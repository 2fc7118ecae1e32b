/*
 * Works out everything a card displays or narrates from a template record and its place in the
 * list. It uses no hooks and no facets, so the card can call it inside a facet map. Missing data
 * becomes an empty string or false, which spares the layouts any checks of their own.
 */
import defaultThumbnail from '#assets/thumbnail-default.png';
import { isSet } from '#kit/shared/isSet';
import { placeInList } from '#kit/shared/placeInList';
import type { StoreWorldTemplate } from '#runtime/catalogue/templatesAndPacks';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import type { ScopedTranslate } from '#runtime/services/translation';

/** What a card can tell of a template. */
export interface TemplateCardRecord
  extends Pick<StoreWorldTemplate, 'id' | 'name' | 'creator' | 'thumbnailPath' | 'isInstalled'> {
  /** Only subscribers can use it. */
  isLocked?: boolean;
  /** Of the store's players. */
  ratingData?: StoreWorldTemplate['ratingData'];
  /** For a template that the player owns: it doesn't have to be bought any more. */
  owned?: { isImported: boolean; canBeRated: boolean };
}

/** All that a card shows and says. */
export function templateCardTexts(
  t: ScopedTranslate,
  { name, creator, thumbnailPath, isInstalled, isLocked = false, ratingData, owned }: TemplateCardRecord,
  index: number,
  listLength: number,
) {
  const { averageRating, totalRatingsCount } = ratingData ?? {};
  const createdBy = t('.creator', [creator]);
  // An average of 4.56 reads "4.6". Without one the empty string also keeps the rating out of the
  // narration below.
  const rating = isSet(averageRating) ? averageRating.toFixed(1) : '';
  const isImported = owned?.isImported ?? false;
  const canBeRated = owned?.canBeRated ?? false;
  // `||` replaces an empty thumbnail path too, which `??` would let through. Only an owned
  // template counts as one to download; any other that isn't installed has to be bought first. The
  // narration leaves out the place while the list is empty, and the rating for owned templates,
  // matching what the layouts show.
  return {
    name,
    createdBy,
    thumbnail: thumbnailPath || defaultThumbnail,
    rating,
    voteCount: isSet(totalRatingsCount) ? `(${totalRatingsCount})` : '',
    isLocked,
    isImported,
    canBeRated,
    isOwned: owned !== undefined,
    isToDownload: owned !== undefined && !isInstalled,
    narration: joinNarration([
      t('.componentRole'),
      name,
      createdBy,
      listLength > 0 && t('.enumeration', placeInList(index, listLength)),
      !owned && rating && t('.rating', [rating]),
      isLocked && t('.locked'),
      isImported && t('.imported'),
    ]),
    actionNarration: joinNarration([
      t(isInstalled ? '.installed' : '.notInstalled'),
      t('.button'),
      canBeRated && t('.enumeration', placeInList(0, 2)),
    ]),
  };
}

/**
 * Derived from the function, so a text added there reaches the layouts without a second
 * declaration.
 */
export type TemplateCardTexts = ReturnType<typeof templateCardTexts>;
