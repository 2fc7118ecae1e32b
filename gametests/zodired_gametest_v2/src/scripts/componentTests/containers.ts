import { type Container, type Entity, ItemStack, EntityComponentTypes as Types } from '@brickmoor/server';
import type { Test } from '@brickmoor/server-gametest';
import { BrickmoorItemTypes } from '@brickmoor/zodired-data-wrapper';
import { GameTestExtensions } from '../GameTestExtensions';
import { assertValues } from './values';

const RIGHT = { x: 1, y: 3, z: 1 };
const LEFT = { x: 2, y: 3, z: 1 };

const spawnCart = (test: Test, place: typeof RIGHT): Entity => test.spawn('chest_minecart', place);

const inventoryOf = (test: Test, cart: Entity) =>
  GameTestExtensions.getEntityComponentOrAssert(test, cart, Types.Inventory);

function requireContainer(container: Container | undefined): Container {
  GameTestExtensions.assertDefined(container, 'Expected container');
  return container;
}

export function inventory(test: Test): void {
  const [rightCart, leftCart] = [spawnCart(test, RIGHT), spawnCart(test, LEFT)];
  const [rightInventory, leftInventory] = [inventoryOf(test, rightCart), inventoryOf(test, leftCart)];
  assertValues(
    test,
    rightInventory,
    ['additionalSlotsPerStrength', 0],
    ['canBeSiphonedFrom', true],
    ['containerType', 'minecart_chest'],
    ['inventorySize', 27],
    ['private', false],
    ['restrictToOwner', false],
  );
  const containers = {
    right: requireContainer(rightInventory.container),
    left: requireContainer(leftInventory.container),
  };
  const { right, left } = containers;
  const assertHolds = (side: keyof typeof containers, slot: number, name: string) =>
    test.assert(
      containers[side].getItem(slot)?.typeId === `brickmoor:${name}`,
      `Expected ${name} in ${side} container slot index ${slot}`,
    );

  right.setItem(0, new ItemStack(BrickmoorItemTypes.Apple, 10));
  assertHolds('right', 0, 'apple');
  right.setItem(1, new ItemStack(BrickmoorItemTypes.Emerald, 10));
  assertHolds('right', 1, 'emerald');
  assertValues(test, right, ['size', 27], ['emptySlotsCount', 25]);
  const apples = right.getItem(0);
  test.assert(apples?.typeId === BrickmoorItemTypes.Apple, 'Expected apple');
  test.assert(apples?.amount === 10, 'Expected 10 apples');

  left.setItem(0, new ItemStack(BrickmoorItemTypes.Cake, 10));
  right.moveItem(0, 4, left);
  right.swapItems(1, 0, left);
  assertHolds('left', 4, 'apple');
  assertHolds('left', 0, 'emerald');
  assertHolds('right', 1, 'cake');
  test.succeed();
}

/** A moved stack takes the place of the one in its way. */
export function inventoryMove(test: Test): void {
  const container = requireContainer(inventoryOf(test, spawnCart(test, RIGHT)).container);
  container.addItem(new ItemStack(BrickmoorItemTypes.Emerald, 10));
  container.setItem(1, new ItemStack(BrickmoorItemTypes.Emerald, 60));
  container.moveItem(0, 1, container);
  test.assert(container.getItem(0) === undefined, 'Expected empty slot 0');
  test.assert(container.getItem(1)?.amount === 10, 'Expected 10 emeralds in slot 1');
  test.succeed();
}

export async function inventoryIsValid(test: Test): Promise<void> {
  const cart = spawnCart(test, RIGHT);
  const component = inventoryOf(test, cart);
  test.assert(component !== undefined, 'Expected inventory component');
  test.assert(component.isValid, 'Expected inventory component to be valid');
  const container = requireContainer(component.container);
  test.assert(container.isValid, 'Expected inventory container to be valid');
  cart.kill();
  await test.idle(1);
  test.assert(component !== undefined, 'Expected inventory component');
  test.assert(container !== undefined, 'Expected container');
  test.assert(
    !component.isValid,
    'Expected inventory component to no longer be valid (after entity is removed)',
  );
  test.assert(
    !container.isValid,
    'Expected inventory container to no longer be valid (after entity is removed)',
  );
  test.succeed();
}

export function item(test: Test): void {
  const entity = test.spawnItem(new ItemStack(BrickmoorItemTypes.Shield, 5), { x: 1.5, y: 2.5, z: 1.5 });
  const { itemStack } = GameTestExtensions.getEntityComponentOrAssert(test, entity, Types.Item);
  GameTestExtensions.assertDefined(itemStack, 'Expected item stack to be defined');
  assertValues(
    test,
    itemStack,
    ['typeId', BrickmoorItemTypes.Shield, 'Unexpected item id'],
    ['amount', 5, 'Unexpected item amount'],
  );
  test.assert(itemStack.getComponents().length > 0, 'Expected the item to have some item components');
  test.succeed();
}
