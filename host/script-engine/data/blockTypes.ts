/** Slots of the blocks that hold items, by bare name. */
const CONTAINER_SIZES: Readonly<Record<string, number>> = {
  barrel: 27,
  blast_furnace: 3,
  brewing_stand: 5,
  chest: 27,
  chiseled_bookshelf: 6,
  crafter: 9,
  dispenser: 9,
  dropper: 9,
  furnace: 3,
  hopper: 5,
  jukebox: 1,
  lectern: 1,
  smoker: 3,
  trapped_chest: 27,
};

export const containerSizeOf = (name: string): number =>
  name.endsWith('shulker_box') ? 27 : (CONTAINER_SIZES[name] ?? 0);

const LIQUIDS = new Set(['water', 'flowing_water', 'lava', 'flowing_lava', 'bubble_column']);

/** Blocks that things fall and walk through. */
const OPEN =
  /^(air|fire|soul_fire|portal|end_portal|trip_wire|tripwire_hook|redstone_wire|vine|.*rail|.*torch|.*_button|lever|.*sign|.*banner|.*sapling|.*carpet|.*pressure_plate|wheat|carrots|potatoes|beetroot|.*_stem|.*tulip|.*coral_fan|seagrass|kelp|cobweb|frame|glow_frame|snow_layer|(tall|short)_grass|fern)$/;

const SOLID_STEM = /^(crimson|warped|mushroom)_stem$/;

export const isLiquid = (name: string): boolean => LIQUIDS.has(name);

/** The lower and upper end of what stops a body in the block, or nothing. */
export function solidSpanOf(
  name: string,
  states: Readonly<Record<string, unknown>>,
): readonly [bottom: number, top: number] | undefined {
  if (isLiquid(name) || (OPEN.test(name) && !SOLID_STEM.test(name))) return undefined;
  if (name.endsWith('_slab') && !name.includes('double')) {
    return states['brickmoor:vertical_half'] === 'top' ? [0.5, 1] : [0, 0.5];
  }
  if (/comparator|repeater/.test(name)) return [0, 0.125];
  if (name.endsWith('trapdoor')) {
    if (states.open_bit === true) return undefined;
    return states.upside_down_bit === true ? [0.8125, 1] : [0, 0.1875];
  }
  return [0, 1];
}

/** Blocks that stop a body but let no redstone power in. */
const INSULATORS =
  /(glass|glass_pane|leaves|slab|stairs|fence|fence_gate|wall|door|bed|chest|shulker_box|hopper|anvil|cauldron|composter|lectern|cake|brewing_stand|end_portal_frame|comparator|repeater|observer|piston|redstone_block)$/;

export const isConductor = (name: string): boolean => !INSULATORS.test(name);
