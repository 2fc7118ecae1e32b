/*
 * Test bodies for the inventory and item components, run on chest minecarts and a dropped item.
 * Small helpers spawn a cart, fetch its inventory component and insist on its container, each
 * failing the test early if something is missing. The bodies then read properties, move stacks
 * between slots and carts, or kill the cart to see whether handles taken earlier turn invalid.
 * Slot numbers and amounts build on the steps before them, so the order within a body matters.
 */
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

/**
 * Turns the optional container into a definite one: assertDefined narrows the type, so callers
 * need no further check for undefined.
 */
function requireContainer(container: Container | undefined): Container {
  GameTestExtensions.assertDefined(container, 'Expected container');
  return container;
}

export function inventoryComponent(test: Test): void {
  const [rightCart, leftCart] = [spawnCart(test, RIGHT), spawnCart(test, LEFT)];
  const [rightInventory, leftInventory] = [inventoryOf(test, rightCart), inventoryOf(test, leftCart)];
  assertValues(
    test,
    rightInventory,
    ['additionalSlotsPerStrength', 0, 'Unexpected additionalSlotsPerStrength'],
    ['canBeSiphonedFrom', true, 'Unexpected canBeSiphonedFrom'],
    ['containerType', 'minecart_chest', 'Unexpected containerType'],
    ['inventorySize', 27, 'Unexpected inventorySize'],
    ['private', false, 'Unexpected private'],
    ['restrictToOwner', false, 'Unexpected restrictToOwner'],
  );
  const right = requireContainer(rightInventory.container);
  const left = requireContainer(leftInventory.container);
  // An empty slot yields undefined, which equals no item type, so it fails with the given message
  // and not with a type error.
  const assertHolds = (container: Container, slot: number, itemType: string, message: string) =>
    test.assert(container.getItem(slot)?.typeId === itemType, message);

  right.setItem(0, new ItemStack(BrickmoorItemTypes.Apple, 10));
  assertHolds(right, 0, BrickmoorItemTypes.Apple, 'Expected apple in right container slot index 0');
  right.setItem(1, new ItemStack(BrickmoorItemTypes.Emerald, 10));
  assertHolds(right, 1, BrickmoorItemTypes.Emerald, 'Expected emerald in right container slot index 1');
  // Apples and emeralds take up two of the 27 slots, which leaves 25 empty. Putting another stack
  // in before this point would change the count.
  assertValues(
    test,
    right,
    ['size', 27, 'Unexpected size'],
    ['emptySlotsCount', 25, 'Unexpected emptySlotsCount'],
  );
  const apples = right.getItem(0);
  test.assert(apples?.typeId === BrickmoorItemTypes.Apple, 'Expected apple');
  test.assert(apples?.amount === 10, 'Expected 10 apples');

  left.setItem(0, new ItemStack(BrickmoorItemTypes.Cake, 10));
  // Before this, right holds apples in slot 0 and emeralds in slot 1, and left holds cake in slot
  // 0. The move takes the apples to slot 4 of left, which is empty.
  right.moveItem(0, 4, left);
  // Trades slot 1 of right for slot 0 of left: the emeralds go over and the cake comes back in one
  // step. The three checks below cover the apples, the emeralds and the cake.
  right.swapItems(1, 0, left);
  assertHolds(left, 4, BrickmoorItemTypes.Apple, 'Expected apple in left container slot index 4');
  assertHolds(left, 0, BrickmoorItemTypes.Emerald, 'Expected emerald in left container slot index 0');
  assertHolds(right, 1, BrickmoorItemTypes.Cake, 'Expected cake in right container slot index 1');
  test.succeed();
}

/** A moved stack takes the place of the one in its way. */
export function inventoryComponentMove(test: Test): void {
  const container = requireContainer(inventoryOf(test, spawnCart(test, RIGHT)).container);
  // The cart is new and empty, so addItem puts the stack in slot 0, the slot that the move below
  // starts from.
  container.addItem(new ItemStack(BrickmoorItemTypes.Emerald, 10));
  container.setItem(1, new ItemStack(BrickmoorItemTypes.Emerald, 60));
  // Source and target are the same container and hold the same item, which is where merging might
  // be expected. Merging 10 into 60 would leave 64 in slot 1 and 6 in slot 0; the checks ask for
  // 10 and an empty slot, so the 60 are overwritten.
  container.moveItem(0, 1, container);
  test.assert(container.getItem(0) === undefined, 'Expected empty slot 0');
  test.assert(container.getItem(1)?.amount === 10, 'Expected 10 emeralds in slot 1');
  test.succeed();
}

export async function inventoryComponentIsValid(test: Test): Promise<void> {
  const cart = spawnCart(test, RIGHT);
  const component = inventoryOf(test, cart);
  test.assert(component !== undefined, 'Expected inventory component');
  test.assert(component.isValid, 'Expected inventory component to be valid');
  // Both handles are taken and found valid while the cart lives. Only then does their later
  // invalidity say something about the kill.
  const container = requireContainer(component.container);
  test.assert(container.isValid, 'Expected inventory container to be valid');
  cart.kill();
  // Lets a tick pass so that the cart is gone before the handles are read again.
  await test.idle(1);
  // The variables still refer to their objects after the cart's death; what must change is isValid
  // on each of them.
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

export function itemComponent(test: Test): void {
  // The halves put the item in the middle of its block. The stack is then read back from the
  // spawned entity's item component, not from the stack created here.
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
