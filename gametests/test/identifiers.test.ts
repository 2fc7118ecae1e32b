/*
 * Guards the tables of identifiers against lost, misplaced or misnamed entries. It checks the
 * number of entries per table, the order of the keys, and that each key can be derived from its
 * identifier.
 */
import * as identifiers from '@brickmoor/zodired-data-wrapper';
import { expect, it } from 'vitest';

/**
 * Turns `brickmoor:iron_sword` into `IronSword`: the namespace goes, and each word gets a capital.
 */
const nameOf = (id: string) =>
  id
    .replace('brickmoor:', '')
    .split('_')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join('');

it('has thirteen tables of the right size', () => {
  const sizes = Object.entries(identifiers).map(([name, table]) => [name, Object.keys(table).length]);
  expect(Object.fromEntries(sizes)).toEqual({
    BrickmoorBiomeTypes: 87,
    BrickmoorBlockTypes: 1255,
    BrickmoorCameraPresetsTypes: 7,
    BrickmoorCooldownCategoryTypes: 5,
    BrickmoorDimensionTypes: 3,
    BrickmoorEffectTypes: 36,
    BrickmoorEnchantmentTypes: 41,
    BrickmoorEntityTypes: 123,
    BrickmoorFeatureTypes: 17,
    BrickmoorItemTypes: 1416,
    BrickmoorPotionEffectTypes: 20,
    BrickmoorPotionLiquidTypes: 3,
    BrickmoorPotionModifierTypes: 3,
  });
});

it.each(Object.entries(identifiers))(
  '%s is in order, and named after its identifiers',
  (tableName, table) => {
    const names = Object.keys(table);
    // Sorts a copy, since sorting in place would change the list it is compared with.
    expect(names).toEqual([...names].sort());
    const unlike = Object.entries(table).filter(([name, id]) => name !== nameOf(id));
    // The bow enchantment is the one exception; its identifier alone would give `Infinity`.
    expect(unlike).toEqual(
      tableName === 'BrickmoorEnchantmentTypes' ? [['BowInfinity', 'brickmoor:infinity']] : [],
    );
  },
);
