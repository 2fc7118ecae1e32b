/*
 * Pairs each event id with a land and the things that stand in it, and has drawLandscape turn each
 * pair into a small picture. drawEvents walks the table, splits a scene into its land and its
 * props, and returns the pictures under names such as event-NewMember.
 */
import type { Picture } from './canvas';
import { drawLandscape, type LandName, type View } from './landscapes';

/**
 * The land comes first and any number of props follow, flat in the same tuple. The props take
 * their type from View, so a scene that drawLandscape could not accept fails to compile.
 */
type Scene = readonly [land: LandName, ...props: NonNullable<View['props']>];

const middle = 0.5;

/** The events of a shared world, by id: where they happen, and what is seen there. */
const events: Readonly<Record<string, Scene>> = {
  FirstEnderDragonDefeated: ['void', ['dragon', middle, 2]],
  DefeatEnderdragon: ['void', ['dragon', 0.4, 2], ['item-sword', 0.8]],
  FirstWitherDefeated: ['nether', ['threeHeads', middle, 1]],
  DefeatWither: ['nether', ['threeHeads', 0.4, 1], ['item-sword', 0.8]],
  '250HostileMobs': ['night', ['sprout', 0.3], ['sprout', 0.7]],
  AllMobNameEasterEggs: ['plains', ['nameTag', 0.3, 6], ['sprout', 0.65]],
  CookEverything: ['plains', ['campfire', 0.3], ['steak', 0.7, 3]],
  DiamondEverything: ['cave', ['diamond', 0.2, 2], ['diamond', middle, 7], ['diamond', 0.8, 2]],
  FirstAbandonedMineshaftFound: ['cave', ['minecart', middle]],
  FirstAncientCityFound: ['cave', ['statue', middle]],
  FirstBadlandsFound: ['badlands', ['cactus', 0.3]],
  FirstConduit: ['ocean', ['conduit', middle, 2]],
  FirstDiamondFound: ['cave', ['diamond', 0.35, 4], ['item-pickaxe', 0.7, 1]],
  FirstEnchantment: ['cave', ['book', middle]],
  FirstEndPortal: ['cave', ['endPortal', middle]],
  FirstFullyExploredMap: ['forest', ['map', middle, 3]],
  FirstMushroomFieldFound: ['mushrooms', ['giantMushroom', middle]],
  FirstNetherFortressFound: ['nether', ['fort', middle]],
  FirstCraftedNetherite: ['nether', ['item-netherite', middle, 3]],
  FirstNetherPortalLit: ['plains', ['netherPortal', middle]],
  FirstPeakMountainFound: ['snow', ['peak', middle]],
  FirstPillagerOutpostFound: ['plains', ['outpost', middle]],
  FirstPoweredBeacon: ['plains', ['beacon', middle]],
  FirstWoodlandMansionFound: ['forest', ['house', 0.35], ['house', 0.65]],
  NamedMob: ['plains', ['sprout', 0.35], ['nameTag', 0.7, 8]],
  NamedMobDies: ['night', ['gravestone', 0.35], ['nameTag', 0.7, 8]],
  NewMember: ['plains', ['balloons', 0.25], ['adult', 0.6]],
  PillagerCaptainDefeated: ['plains', ['banner', 0.3], ['item-sword', 0.65, 2]],
  VelkorCreated: ['plains', ['fort', middle], ['star', 0.8, 10]],
  SlotSwitch: ['plains', ['swap', middle, 5]],
};

/**
 * The seed is the entry's place in the table: 0 for FirstEnderDragonDefeated, 29 for SlotSwitch.
 * Adding an event in the middle changes the seed of those after it, while adding one at the end
 * leaves the others as they are.
 */
export const drawEvents = (): Record<string, Picture> =>
  Object.fromEntries(
    Object.entries(events).map(([id, [land, ...props]], seed) => [
      `event-${id}`,
      drawLandscape(land, { width: 64, height: 36, seed, level: 0.22, hasPlants: false, props }),
    ]),
  );
