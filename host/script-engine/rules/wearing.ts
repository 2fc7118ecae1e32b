/*
 * Puts armour on players and on tamed horses. A player's new piece changes places with the one
 * worn before, while a horse that already wears armour keeps it and the use is refused.
 */
import { bare } from '../server/identifiers';
import { consume } from './itemActions';
import type { Rule } from './rule';

/** From the head down, as the slots of worn armour go. */
const PIECES = ['helmet', 'chestplate', 'leggings', 'boots'];

/**
 * The pieces of a player take the slots 0 to 3, so this one comes right after them.
 */
export const MOUNT_ARMOR_SLOT = 4;

/** Armour that is put on players and horses. */
export const wearing: Rule = {
  useItem(use) {
    const { player, slot, stack } = use;
    const armorSlot = PIECES.findIndex((piece) => stack?.typeId.endsWith(`_${piece}`));
    if (armorSlot < 0 || slot === undefined) return undefined;
    const worn = player.armor[armorSlot];
    player.armor[armorSlot] = stack;
    // The slot gets the old piece, or undefined if none was worn, so the new one does not stay in
    // both places.
    player.container?.setItem(slot, worn);
    return true;
  },

  interactWithEntity(use) {
    const { entity, stack } = use;
    if (entity.kind !== 'horse' || !stack || !bare(stack.typeId).endsWith('_horse_armor')) return undefined;
    if (!entity.getComponent('tamemount')?.isTamed || entity.armor[MOUNT_ARMOR_SLOT]) return false;
    entity.armor[MOUNT_ARMOR_SLOT] = stack;
    consume(use);
    return true;
  },
};
