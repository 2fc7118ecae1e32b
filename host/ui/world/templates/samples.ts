/*
 * Makes up sample world templates: two lists of offered ones, and 21 that the player owns. Their
 * ratings, kinds and states are computed from the position in the list, so they vary and yet stay
 * the same on each load. The lists are built once with the module, while `importedTemplate` makes
 * a new entry on every call and adds it to no list. `findTemplate` searches what is owned before
 * what is offered.
 */
import {
  type OwnedWorldTemplate,
  StoreCatalogCategory,
  type StoreWorldTemplate,
} from '#runtime/catalogue/templatesAndPacks';
import { pictureOf } from '../pictures';

const creators = ['Lantern Works', 'Nine Planks', 'Copper Kettle'];

/**
 * At index 3 the rating is 4.2 from 411 votes (3 * 137), and the kind is an add-on; index 4 has no
 * rating at all. An update is offered at 1 and 7, which are also installed, as a remainder of 1 by
 * 6 implies a remainder of 1 by 3.
 */
const offer = (id: string, name: string, index: number): StoreWorldTemplate => ({
  id,
  packId: id,
  name,
  creator: creators[index % creators.length] ?? '',
  thumbnailPath: pictureOf(index),
  ratingData:
    index % 5 === 4
      ? { averageRating: null, totalRatingsCount: null }
      : { averageRating: (index % 5) + 1.2, totalRatingsCount: index * 137 },
  storeCatalogCategory: index % 4 === 3 ? StoreCatalogCategory.Addon : StoreCatalogCategory.WorldTemplate,
  isInstalled: index % 3 === 1,
  isUpdateAvailable: index % 6 === 1,
});

const offers = (prefix: string, names: string) =>
  names.split(', ').map((name, index) => offer(`${prefix}${index + 1}`, name, index));

/**
 * The first string must end in a comma and a space, or "Cloud Harbour" and "Hall of Mirrors"
 * become one name.
 */
export const subscriptionTemplates = offers(
  't',
  'Clockwork Garden, Lighthouse Keeper, Tower of Bells, Airship Yard, The Last Train, Cloud Harbour, ' +
    'Hall of Mirrors, Beaver Dam, Winter Market, Temple of Tides, Mole Town, Observatory',
);
export const featuredTemplates = offers(
  'f',
  'Sky Gardens, Tides and Ruins, Dragon Nursery, Canal City, Desert Rally, Ghost Ship, Mushroom Hotel',
);

/** More than two pages: bought, imported, not installed and locked ones. */
export const ownedTemplates: readonly OwnedWorldTemplate[] = Array.from({ length: 21 }, (_, index) => {
  // Not premium are indexes 9 and 19, which therefore get no marketplace id and can't be rated.
  const isPremium = index % 10 !== 9;
  const isInstalled = index % 7 !== 3;
  return {
    thumbnailPath: index % 7 === 6 ? '' : pictureOf(index + 3),
    canBeRated: isPremium && isInstalled,
    ownedWorldTemplateData: {
      name: `${['Castle', 'Island', 'Village', 'Maze', 'Station'][index % 5]} ${Math.floor(index / 5) + 1}`,
      creator: isPremium ? (creators[index % creators.length] ?? '') : 'MossyAnvil',
      localId: `o${index + 1}`,
      marketplaceId: isPremium ? `m${index + 1}` : '',
      isInstalled,
      isPremium,
      isLocked: index === 5,
    },
  };
});

const IMPORTED_NAME = 'My template';

/** One that the player takes from a file. */
export const importedTemplate = (): OwnedWorldTemplate => ({
  thumbnailPath: '',
  canBeRated: false,
  ownedWorldTemplateData: {
    name: IMPORTED_NAME,
    creator: 'MossyAnvil',
    localId: `o${Date.now()}`,
    marketplaceId: '',
    isInstalled: true,
    isPremium: false,
    isLocked: false,
  },
});

/** What a new world takes from a template, by the id of its pack. */
export function findTemplate(id: string): { name: string; isLocked: boolean } {
  const owned = ownedTemplates.find(({ ownedWorldTemplateData: { localId } }) => localId === id);
  if (owned) return owned.ownedWorldTemplateData;
  const offered = [...subscriptionTemplates, ...featuredTemplates].find(({ packId }) => packId === id);
  // An offered template counts as locked. An id found nowhere, such as that of a template just
  // imported, gets the imported name and is unlocked.
  return { name: offered?.name ?? IMPORTED_NAME, isLocked: offered !== undefined };
}
