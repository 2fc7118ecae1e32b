/**
 * Supplies starting block states for blocks placed without any, by testing the bare block name
 * against an ordered list of patterns. The result may be an object shared from the table, so it
 * has to stay read-only.
 */
export type BlockStates = Readonly<Record<string, boolean | number | string>>;

/** The states that blocks have when they are placed without any; the first match counts. */
const DEFAULT_STATES: readonly (readonly [RegExp, BlockStates])[] = [
  [/trapdoor$/, { direction: 0, open_bit: false, upside_down_bit: false }],
  [/fence_gate$/, { direction: 0, in_wall_bit: false, open_bit: false }],
  [/_button$/, { button_pressed_bit: false, facing_direction: 0 }],
  [/^lever$/, { lever_direction: 'up_east_west', open_bit: false }],
  [/torch$/, { torch_facing_direction: 'top' }],
  [/^pointed_dripstone$/, { dripstone_thickness: 'tip', hanging: false }],
  [/^crafter$/, { crafting: false, orientation: 'north_up', triggered_bit: false }],
  [/_stairs$/, { upside_down_bit: false, weirdo_direction: 0 }],
];

/**
 * Patterns match name endings: `oak_stairs` gets the stairs entry, while `stone` matches none and
 * gets an empty object.
 */
export const defaultStates = (name: string): BlockStates =>
  DEFAULT_STATES.find(([names]) => names.test(name))?.[1] ?? {};
