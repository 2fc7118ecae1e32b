/*
 * Supplies the sample packs, the special answers to activating some of them, and sets of lists in
 * different amounts. The ids tie these together: an answer takes effect when a pack with its id is
 * activated, so renaming a pack here means renaming its answer too. The lists for a usual player
 * are built by a function, because the code that moves packs changes arrays in place.
 */
import { type Pack, PackErrorCode, type WorldPacks } from '#runtime/catalogue/templatesAndPacks';
import { pictureOf } from '../pictures';
import type { State } from '../world';

/**
 * `others` comes last and can replace any default; unless it does, the content id equals the id.
 */
export const pack = (id: string, name: string, description: string, others: Partial<Pack> = {}): Pack => ({
  id,
  contentId: id,
  name,
  creator: 'Lantern Works',
  description,
  size: '2.4 MB',
  image: '',
  isMarketplaceItem: false,
  isPlatformLocked: false,
  hasSettings: false,
  error: null,
  deactivated: false,
  ...others,
});

/** What the game asks or refuses when a pack is switched on; other packs just are. */
export const answersOfActivation: Readonly<Record<string, PackErrorCode>> = {
  tides: PackErrorCode.NeedToDownloadPack,
  lanterns: PackErrorCode.NeedToDownloadPack,
  reefs: PackErrorCode.PackDependencyWarning,
  future: PackErrorCode.VersionTooHigh,
  gulls: PackErrorCode.PackDataWarning,
  trains: PackErrorCode.PackDataWarning,
  bees: PackErrorCode.PackDataWarning,
};

/**
 * Gives new arrays and packs on each call, so the new world and a stored world never share any. An
 * id appears in one list only, which the search by id depends on. The two active lists are in
 * order of priority, as activated packs are put at the front.
 */
export const newWorldPacks = (): State<WorldPacks> => ({
  activeTexturePacks: [
    pack('paper', 'Paper Cuts', 'The world as it would look cut out of paper', { image: pictureOf(1) }),
    pack('chalk', 'Chalk Drawings', 'As a child would draw it'),
    pack('plain', 'Plain and Simple', 'Fewer details, more pictures a second', { size: '0.8 MB' }),
  ],
  availableTexturePacks: [
    pack('tides', 'Tides and Currents', 'Water that moves with the moon', {
      image: pictureOf(2),
      size: '48 MB',
      isMarketplaceItem: true,
    }),
    pack('reefs', 'Reefs', 'Needs Tides and Currents', { image: pictureOf(3), hasSettings: true }),
    pack('console', 'Made for Another Console', 'Only there', { isPlatformLocked: true }),
    pack('future', 'From Tomorrow', 'Made for a newer version of the game', {
      error: PackErrorCode.VersionTooHigh,
    }),
  ],
  activeBehaviorPacks: [pack('carts', 'Better Carts', 'They steer', { creator: 'MossyAnvil' })],
  availableBehaviorPacks: [
    pack('gulls', 'Harbour Gulls', 'They steal your bread', { image: pictureOf(4) }),
    pack('trains', 'Night Trains', 'They leave without you', { hasSettings: true }),
    pack('bees', 'Busy Bees', 'And they know it'),
  ],
  velkorsTexturePacks: [
    pack('lanterns', 'Paper Lanterns HD', 'A warm light for every house', {
      image: pictureOf(5),
      isMarketplaceItem: true,
    }),
    pack('glass', 'Stained Glass', 'Every window tells a story', { isMarketplaceItem: true }),
  ],
  globalTexturePacks: [
    pack('large-letters', 'Large Letters', 'Signs that can be read from afar'),
    pack('quiet', 'Quiet Nights', 'Softer sounds after dark'),
  ],
  velkorsPlusSupported: true,
});

/**
 * The name becomes part of the id, so each list needs a name of its own to keep ids apart. Every
 * fifth pack has settings, starting with the first: numbers 1, 6, 11 and so on, 40 of the 200.
 */
const packsNamed = (name: string): Pack[] =>
  Array.from({ length: 200 }, (_, index) =>
    pack(`${name}-${index + 1}`, `${name} ${index + 1}`, 'One of very many', {
      image: pictureOf(index),
      hasSettings: index % 5 === 0,
    }),
  );

/**
 * Names all six lists, since a partial value says nothing about a list it leaves out. The large
 * amounts below do leave out the velkors and global lists, and fill the other four with 800 packs
 * in total.
 */
const none = {
  activeTexturePacks: [],
  availableTexturePacks: [],
  activeBehaviorPacks: [],
  availableBehaviorPacks: [],
  velkorsTexturePacks: [],
  globalTexturePacks: [],
};

/** Lists for players who have another number of packs. */
export const packAmounts: Readonly<Record<string, () => Partial<State<WorldPacks>>>> = {
  some: newWorldPacks,
  none: () => none,
  'hundreds of': () => ({
    activeTexturePacks: packsNamed('Used texture'),
    availableTexturePacks: packsNamed('Texture'),
    activeBehaviorPacks: packsNamed('Used add-on'),
    availableBehaviorPacks: packsNamed('Add-on'),
  }),
};
