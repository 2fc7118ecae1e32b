/*
 * Defines the items once, each with its picture's address. Slots compare items by identity, so
 * stacks combine only when they use the same object from here.
 */
import type { Item } from './slots';

/**
 * Loaded eagerly, so the addresses are there when the items are built. The keys are the paths as
 * written here, and the lookup in `item` must spell them alike.
 */
const pictures = import.meta.glob<string>('../../../../ui/assets/item-*.png', {
  eager: true,
  import: 'default',
});

/** The page has a folder of its own, so it gets whole addresses. */
const item = (picture: string, name: string, others: Omit<Item, 'name' | 'image'> = {}): Item => ({
  name,
  image: new URL(pictures[`../../../../ui/assets/item-${picture}.png`] ?? '', location.href).href,
  ...others,
});

/**
 * Declared ahead of the table, because logs and raw iron name them as their product.
 */
const coal = item('coal', 'Coal', { isFuel: true });
const ironIngot = item('iron-ingot', 'Iron Ingot');

export const items = {
  coal,
  ironIngot,
  stone: item('stone', 'Stone'),
  grass: item('grass-block', 'Grass Block'),
  chest: item('chest', 'Chest'),
  planks: item('planks', 'Planks', { isFuel: true }),
  log: item('log', 'Log', { smelted: coal, isFuel: true }),
  rawIron: item('raw-iron', 'Raw Iron', { smelted: ironIngot }),
  apple: item('apple', 'Apple'),
  bread: item('bread', 'Bread'),
  pickaxe: item('pickaxe', 'Pickaxe'),
  /** Renamed on an anvil. */
  sword: item('sword', '§bFrostbite'),
  torch: item('torch', 'Torch'),
  emerald: item('emerald', 'Emerald'),
  potion: item('potion', 'Potion of Swiftness'),
  bucket: item('bucket', 'Bucket'),
  goldIngot: item('gold-ingot', 'Gold Ingot'),
};
