/*
 * Finds and moves packs among the six lists a world has. Moving works in place on the arrays it is
 * given, so callers have to pass state they may change, as they do from inside a change of the
 * world. Keeping the packs of a stored world takes a deep copy instead, which later moves cannot
 * touch.
 */
import type { Pack, WorldPacks } from '#runtime/catalogue/templatesAndPacks';
import type { State, World } from '../world';

type Packs = State<WorldPacks>;

/**
 * Hands out the arrays themselves, not copies, since the functions below splice them. The order
 * decides which list is found first if an id is in more than one.
 */
const lists = (packs: Packs): State<Pack>[][] => [
  packs.activeTexturePacks,
  packs.availableTexturePacks,
  packs.activeBehaviorPacks,
  packs.availableBehaviorPacks,
  packs.velkorsTexturePacks,
  packs.globalTexturePacks,
];

/**
 * The cast merely lifts the read-only types; `flat` builds a new array and nothing is written.
 */
export const findPack = (packs: WorldPacks, id: string): Pack | undefined =>
  lists(packs as Packs)
    .flat()
    .find((pack) => pack.id === id);

/** Moves a pack to the top of the packs in use, or back to those that could be. */
export function usePack(packs: Packs, id: string, isUsed: boolean): void {
  // The kind of a pack follows from where it is now. Whatever is in neither behavior list counts
  // as a texture pack, including those of the velkors and global lists.
  const isBehavior = [...packs.activeBehaviorPacks, ...packs.availableBehaviorPacks].some(
    (pack) => pack.id === id,
  );
  const [active, available] = isBehavior
    ? [packs.activeBehaviorPacks, packs.availableBehaviorPacks]
    : [packs.activeTexturePacks, packs.availableTexturePacks];
  const from = lists(packs).find((list) => list.some((pack) => pack.id === id));
  // An unknown id changes nothing, and a pack already in use keeps its place instead of jumping to
  // the top.
  if (!from || (isUsed && from === active)) return;
  (isUsed ? active : available).unshift(
    ...from.splice(
      from.findIndex((pack) => pack.id === id),
      1,
    ),
  );
}

/** Moves a pack within the list that holds the other one. */
export function movePack(packs: Packs, idInList: string, from: number, to: number): void {
  // `idInList` merely selects the list; what moves is whatever stands at `from`.
  const list = lists(packs).find((each) => each.some((pack) => pack.id === idInList));
  // The inner splice runs first, so `to` counts in the list without the moved pack. With a, b, c,
  // moving 0 to 2 leaves b, c and then inserts a at the end: b, c, a.
  list?.splice(to, 0, ...list.splice(from, 1));
}

/** Remembers the packs of a stored world. */
export function keepPacks(world: World, id: string, packs: WorldPacks | undefined): void {
  // Without packs, whatever was kept for the world before stays as it is.
  if (!packs) return;
  // Picks the fields by name so that others, such as the id of the world, are not kept; a new
  // field of `WorldPacks` must be added here to be remembered.
  const { activeTexturePacks, availableTexturePacks, activeBehaviorPacks, availableBehaviorPacks } = packs;
  const { velkorsTexturePacks, globalTexturePacks, velkorsPlusSupported } = packs;
  world.savedPacks.set(
    id,
    structuredClone({
      activeTexturePacks,
      availableTexturePacks,
      activeBehaviorPacks,
      availableBehaviorPacks,
      velkorsTexturePacks,
      globalTexturePacks,
      velkorsPlusSupported,
    }),
  );
}
