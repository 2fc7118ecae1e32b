/*
 * Checks the rules behind the template screen as plain functions, without drawing anything: what a
 * card says, where an offer leads, which failures are reported, how search and order work, and how
 * a store address is written. Most cases are rows of a table that change a common template in one
 * or two fields, so a row shows just what matters to it.
 */
import { expect, test } from 'vitest';
import {
  type OwnedWorldTemplate,
  StoreCatalogCategory,
  type StoreWorldTemplate,
  TemplateDownloadFailure,
  TemplateImportFailure,
} from '#runtime/catalogue/templatesAndPacks';
import { storePagePath } from '../store/storePagePath';
import { type TemplateCardRecord, templateCardTexts } from './cards/templateCardTexts';
import { subscriptionTemplatePath } from './offered/templatePath';
import { hasFailed, templateOperationErrorKind } from './operations/templateOperationErrorKind';
import { findTemplates, OwnedTemplateFilter, OwnedTemplateSort } from './owned/ownedTemplates';

/**
 * Installed by default, so rows about a missing template have to say so. It is spread into card
 * records, store offers and owned templates alike.
 */
const template = { id: 'maze', name: 'Maze', creator: 'Ada', thumbnailPath: 'maze.png', isInstalled: true };
const owned = { isImported: false, canBeRated: false };
/**
 * Stands in for the translation and returns the key with its parameters, so the expected texts
 * don't depend on a language. The key '.enumeration' with '1' and '5' gives '.enumeration 1 5'.
 */
const t = (key: string, params?: readonly string[] | null) => [key, ...(params ?? [])].join(' ');

// An average of 0 is a rating and is read as 0.0, while null leaves the rating out. A card that
// can be rated has a second button, so its action narration gains '.enumeration 1 2'.
test.each<[Partial<TemplateCardRecord>, string, string]>([
  [
    { ratingData: { averageRating: 0, totalRatingsCount: 0 }, isLocked: true },
    '.componentRole . Maze . .creator Ada . .enumeration 1 5 . .rating 0.0 . .locked',
    '.installed . .button',
  ],
  [
    { ratingData: { averageRating: null }, isInstalled: false },
    '.componentRole . Maze . .creator Ada . .enumeration 1 5',
    '.notInstalled . .button',
  ],
  [
    { owned: { ...owned, isImported: true } },
    '.componentRole . Maze . .creator Ada . .enumeration 1 5 . .imported',
    '.installed . .button',
  ],
  [
    { owned: { ...owned, canBeRated: true } },
    '.componentRole . Maze . .creator Ada . .enumeration 1 5',
    '.installed . .button . .enumeration 1 2',
  ],
])('a card with %o says what it is and what can be done', (changes, narration, actionNarration) => {
  // The index counts from 0 and the narration from 1, so index 0 of 5 becomes '1 5'.
  expect(templateCardTexts(t, { ...template, ...changes }, 0, 5)).toMatchObject({
    narration,
    actionNarration,
  });
});

// Without a subscription the path leads to the store; with one it leads to a new world, and
// undefined means that there is no path to follow. A waiting update and the add-on category make a
// difference only when packs can be added.
test.each<[Partial<StoreWorldTemplate>, isSubscriber: boolean, canAddPacks: boolean, string | undefined]>([
  [{}, false, true, '/marketplace?productId=s%261'],
  [{}, true, false, '/create-new-world/general/p1'],
  [{ isInstalled: false }, true, false, undefined],
  [{ isUpdateAvailable: true }, true, false, '/create-new-world/general/p1'],
  [{ isUpdateAvailable: true }, true, true, undefined],
  [{ storeCatalogCategory: StoreCatalogCategory.Addon }, true, false, '/create-new-world/general/p1'],
  [
    { storeCatalogCategory: StoreCatalogCategory.Addon },
    true,
    true,
    '/create-new-world/resource-packs/active?packid=p1',
  ],
])(
  'a template %o, subscribed: %s, with packs: %s, leads to its place',
  (changes, isSubscriber, ...others) => {
    const [canAddPacks, expected] = others;
    // The two ids keep the paths apart: the store path uses the offer's own id and escapes it, so
    // 's&1' becomes 's%261', while the paths to a new world use the pack id 'p1'.
    const offer: StoreWorldTemplate = {
      ...template,
      id: 's&1',
      packId: 'p1',
      ratingData: {},
      storeCatalogCategory: StoreCatalogCategory.WorldTemplate,
      isUpdateAvailable: false,
      ...changes,
    };
    expect(subscriptionTemplatePath(offer, isSubscriber, canAddPacks)).toBe(expected);
  },
);

const { MalformedZip, UnknownFileType, Cancelled } = TemplateImportFailure;
const { AlreadyDownloaded, CancelledByUser, InsufficientStorage } = TemplateDownloadFailure;

// Cancelling either task is no failure. When both have failed, the import decides the kind:
// MalformedZip wins over InsufficientStorage. UnknownFileType and AlreadyDownloaded fall back to
// GenericError.
test.each<[TemplateImportFailure | null, TemplateDownloadFailure | null, kind: string | false]>([
  [null, null, false],
  [Cancelled, null, false],
  [null, CancelledByUser, false],
  [MalformedZip, InsufficientStorage, 'MalformedZip'],
  [UnknownFileType, null, 'GenericError'],
  [null, AlreadyDownloaded, 'GenericError'],
  [null, InsufficientStorage, 'InsufficientStorage'],
])(
  'an import that ends with %s and a download with %s',
  (importingTaskResult, downloadingTaskResult, kind) => {
    const results = { importingTaskResult, downloadingTaskResult };
    // The kind is asked for only once a failure is certain; otherwise the false of the first check
    // is the result that the row expects.
    expect(hasFailed(results) && templateOperationErrorKind(results)).toBe(kind);
  },
);

const { SHOW_ALL, MARKETPLACE, DOWNLOADED, IMPORTED } = OwnedTemplateFilter;
const { NAME_AZ, NAME_ZA } = OwnedTemplateSort;

// Ä sorts with A and so comes before B, which a plain comparison of character codes would not
// give. The term ignores case, as 'HN' finds Bahnhof. Downloaded leaves out Äcker, which is
// installed but not premium. In the last row Zug would match 'z', but the filter has already
// removed it.
test.each<[OwnedTemplateFilter, OwnedTemplateSort, term: string, names: string]>([
  [SHOW_ALL, NAME_AZ, '', 'Äcker, Bahnhof, Zug'],
  [SHOW_ALL, NAME_ZA, '', 'Zug, Bahnhof, Äcker'],
  [SHOW_ALL, NAME_AZ, 'HN', 'Bahnhof'],
  [MARKETPLACE, NAME_AZ, '', 'Bahnhof, Zug'],
  [DOWNLOADED, NAME_AZ, '', 'Zug'],
  [IMPORTED, NAME_AZ, 'z', ''],
])('filter %i, sort %i and "%s" leave %s', (filter, sort, term, names) => {
  const make = (name: string, isPremium: boolean, isInstalled: boolean): OwnedWorldTemplate => ({
    thumbnailPath: '',
    canBeRated: false,
    ownedWorldTemplateData: {
      ...template,
      name,
      isPremium,
      isInstalled,
      localId: name,
      marketplaceId: name,
      isLocked: false,
    },
  });
  // The input stands in Z to A order already, so it is the A to Z rows that show the sorting at
  // work.
  const templates = [make('Zug', true, true), make('Bahnhof', true, false), make('Äcker', false, true)];
  const found = findTemplates(templates, filter, sort, term);
  // Joining the names checks choice and order in one comparison, and an empty result becomes an
  // empty text.
  expect(found.map(({ ownedWorldTemplateData }) => ownedWorldTemplateData.name).join(', ')).toBe(names);
});

// Of the signs in this title only the ampersand and the hash are escaped, since they would end the
// parameter or the query: 'Q&A #1' becomes 'Q%26A %231'. The percent sign, the plus, the spaces
// and the slash in the page id stay as they are.
test('the store gets a title whole, and otherwise as it is written', () => {
  expect(storePagePath({ title: '50% off: mines + more, Q&A #1', pageId: 'p/1' })).toBe(
    '/marketplace?title=50% off: mines + more, Q%26A %231&pageId=p/1',
  );
});
