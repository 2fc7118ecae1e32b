/** Uses that a tool or piece of armour takes before it breaks. */
const DURABILITY: Readonly<Record<string, number>> = {
  wooden: 59,
  stone: 131,
  copper: 190,
  iron: 250,
  golden: 32,
  diamond: 1561,
  netherite: 2031,
  leather: 55,
  chainmail: 165,
  turtle: 275,
};

const SINGLE_DURABILITY: Readonly<Record<string, number>> = {
  bow: 384,
  brush: 64,
  crossbow: 464,
  elytra: 432,
  fishing_rod: 384,
  flint_and_steel: 64,
  mace: 500,
  shears: 238,
  shield: 336,
  trident: 250,
};

const WEARING = /^([a-z]+)_(sword|pickaxe|axe|shovel|hoe|helmet|chestplate|leggings|boots)$/;

/** Stacks of 16; all else that does not wear out stacks to 64. */
const SIXTEEN =
  /^(egg|blue_egg|brown_egg|snowball|ender_pearl|bucket|honey_bottle|armor_stand|.*sign|.*banner)$/;
const SINGLE =
  /^(.+_bucket|music_disc_.+|.*boat|.*raft|.*minecart|saddle|cake|bed|.*shulker_box|.+_horse_armor|potion|.+_potion|totem_of_undying|.*_stew|.*_soup|enchanted_book|writable_book|.*bundle|.+_harness|goat_horn|spyglass|.+_banner_pattern)$/;

/** Item tags by the item's bare name. */
export const ITEM_TAGS: Readonly<Record<string, readonly string[]>> = {
  arrow: ['arrow'],
};

export function durabilityOf(name: string): number | undefined {
  const tier = WEARING.exec(name)?.[1];
  return SINGLE_DURABILITY[name] ?? (tier === undefined ? undefined : DURABILITY[tier]);
}

export function stackSizeOf(name: string): number {
  if (durabilityOf(name) !== undefined || SINGLE.test(name)) return 1;
  return SIXTEEN.test(name) ? 16 : 64;
}
