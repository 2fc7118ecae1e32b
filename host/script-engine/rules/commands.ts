/*
 * Runs a small set of game commands that arrive already split into a name and arguments. The name
 * picks a handler from a table, which reads places and items out of the words and tells whether it
 * succeeded. The rule turns that into 1 or 0, while a name without a handler gives undefined.
 */
import type { Entity } from '../server/entity';
import { WeatherType } from '../server/enums';
import { itemId } from '../server/identifiers';
import { ItemStack } from '../server/itemStack';
import type { Vector3 } from '../server/vector';
import type { Command, Rule } from './rule';
import { MOUNT_ARMOR_SLOT } from './wearing';

/** Three words, each a number or, after `~`, a distance from who runs the command. */
function placeOf(words: readonly string[], source: Entity | undefined): Vector3 {
  const from = source?.location ?? { x: 0, y: 0, z: 0 };
  // A bare `~` or a missing word gives the start itself; from a start of 10, `~-3` gives 7.
  const read = (word = '~', start: number) =>
    word.startsWith('~') ? start + Number(word.slice(1)) : Number(word);
  return { x: read(words[0], from.x), y: read(words[1], from.y), z: read(words[2], from.z) };
}

/** The only filter known is for the armour of a mount. */
function passes(entity: Entity, filter: string): boolean {
  if (filter === '') return true;
  const [, item] = /^\[hasitem=\[\{location=slot\.armor,item=([\w:]+)\}\]\]$/.exec(filter) ?? [];
  return item !== undefined && entity.armor[MOUNT_ARMOR_SLOT]?.typeId === itemId(item);
}

const COMMANDS: Readonly<Record<string, (command: Command) => boolean>> = {
  give({ args: [who, item = '', amount = '1'], source }) {
    const container = who === '@s' ? source?.container : undefined;
    // What addItem returns is the part that found no room, so a gift that fits only partly counts
    // as failed, though nothing is taken back here.
    return container !== undefined && container.addItem(new ItemStack(item, Number(amount))) === undefined;
  },

  // The gap in the argument list skips the word that stands before the slot number.
  replaceitem({ args: [kind, x = '', y = '', z = '', , slot, item = '', amount = '1'], dimension, source }) {
    const block = kind === 'block' ? dimension.getBlock(placeOf([x, y, z], source)) : undefined;
    const container = block?.container;
    container?.setItem(Number(slot), new ItemStack(item, Number(amount)));
    return container !== undefined;
  },

  setblock({ args: [x = '', y = '', z = '', type = ''], dimension, source }) {
    dimension.getBlock(placeOf([x, y, z], source))?.setType(type);
    return true;
  },

  summon({ args: [type = '', ...place], dimension, source }) {
    dimension.spawnEntity(type, placeOf(place, source));
    return true;
  },

  // The words are joined without spaces because the pattern for the filter allows none.
  testfor: ({ args: [who, ...filter], source }) =>
    who === '@s' && source !== undefined && passes(source, filter.join('')),

  weather({ args: [name], dimension }) {
    // Only the enum's side is lowered, so the word itself must come in small letters.
    const weather = Object.values(WeatherType).find((type) => type.toLowerCase() === name);
    if (weather) dimension.setWeather(weather);
    return weather !== undefined;
  },
};

/** Game commands. */
export const commands: Rule = {
  command(command) {
    const run = COMMANDS[command.name];
    return run && Number(run(command));
  },
};
