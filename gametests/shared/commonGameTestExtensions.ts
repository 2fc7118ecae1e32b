/*
 * Gives test bodies helpers that look things up, set up entities, translate directions and compare
 * values, ending the test with a readable message when something is off. An instance wraps one
 * test and reports through it, while the static lookups either take the test as an argument or
 * throw an error of their own. Lookups narrow away undefined, so callers can use the result
 * directly. The direction helpers read constant tables, and the turning helpers ask the test which
 * way it faces at each call.
 */
import { Vector3Utils } from '@brickmoor/math';
import {
  type Block,
  type BlockComponentReturnType,
  type Dimension,
  Direction,
  type Entity,
  type EntityComponentReturnType,
  type ItemComponentReturnType,
  ItemStack,
  type ItemType,
  ItemTypes,
  Player,
  type Vector3,
} from '@brickmoor/server';
import type { Test } from '@brickmoor/server-gametest';

/** A test area is a cube of this size as far as `isLocationInTest` is concerned. */
const TEST_SIZE = 4;

const { Down, Up, North, South, West, East } = Direction;
/**
 * These codes and FACING_CODES agree on down and up but number the sides differently: north is 4
 * here and 2 there, so the two cannot be interchanged.
 */
const MULTI_FACE_CODES = { [Down]: 0, [Up]: 1, [South]: 2, [West]: 3, [North]: 4, [East]: 5 };
const FACING_CODES = { [Down]: 0, [Up]: 1, [North]: 2, [South]: 3, [West]: 4, [East]: 5 };
/**
 * Up and down are left out on purpose of the type: looking them up gives undefined, which
 * getVineDirection turns into a failure.
 */
const VINE_CODES: Partial<Record<Direction, number>> = { [South]: 0, [West]: 1, [North]: 2, [East]: 3 };

/** How far a test is turned, in degrees. */
const TURNS: Partial<Record<Direction, number>> = { [East]: 90, [West]: 270, [North]: 180 };

/** The members that both packs' `GameTestExtensions` have. */
export class CommonGameTestExtensions {
  protected readonly test: Test;

  constructor(test: Test) {
    this.test = test;
  }

  static getBlockComponentOrAssert<T extends string>(
    _test: Test,
    block: Block,
    componentId: T,
  ): BlockComponentReturnType<T> {
    return CommonGameTestExtensions.componentOrThrow(block.getComponent(componentId), componentId);
  }

  static getEntityComponentOrAssert<T extends string>(
    _test: Test,
    entity: Entity,
    componentId: T,
  ): EntityComponentReturnType<T> {
    return CommonGameTestExtensions.componentOrThrow(entity.getComponent(componentId), componentId);
  }

  static getItemComponentOrAssert<T extends string>(
    _test: Test,
    itemStack: ItemStack,
    componentId: T,
  ): ItemComponentReturnType<T> {
    return CommonGameTestExtensions.componentOrThrow(itemStack.getComponent(componentId), componentId);
  }

  /**
   * Shared end of the three component lookups. It throws an ordinary Error naming the component,
   * and the assertion narrows the type so that the return needs no cast.
   */
  private static componentOrThrow<C>(component: C | undefined, componentId: string): C {
    CommonGameTestExtensions.assertDefined(component, `Component ${componentId} expected to be defined`);
    return component;
  }

  static getBlockOrAssert(test: Test, dimension: Dimension, position: Vector3): Block {
    const block = dimension.getBlock(position);
    CommonGameTestExtensions.assertDefinedTypeGuard(
      test,
      block,
      `Block at location ${JSON.stringify(position)} expected to be defined`,
    );
    return block;
  }

  /**
   * The bound is exclusive: a difference equal to the tolerance is not near, and NaN is near
   * nothing.
   */
  static isNear(a: number, b: number, tolerance = 0.01): boolean {
    return Math.abs(a - b) < tolerance;
  }

  /**
   * Reports through the test, unlike assertDefined, which throws by itself and needs no test. Only
   * undefined is refused; null passes.
   */
  static assertDefinedTypeGuard<T>(test: Test, value: T | undefined, message: string): asserts value is T {
    test.assert(value !== undefined, message);
  }

  /**
   * Compares the straight-line distance, not each axis, and its default tolerance is a tenth of
   * that of isNear.
   */
  static isNearVec(a: Vector3, b: Vector3, tolerance = 0.001): boolean {
    return Vector3Utils.magnitude(Vector3Utils.subtract(a, b)) < tolerance;
  }

  addEntityInBoat(entityType: string, position: Vector3): Entity {
    const boat = this.test.spawn('boat', position);
    this.test.assert(boat !== undefined, 'Failed to spawn boat');
    const rider = this.test.spawn(entityType, position);
    this.test.assert(rider !== undefined, 'Failed to spawn rider');
    const rideable = boat.getComponent('rideable');
    CommonGameTestExtensions.assertDefinedTypeGuard(this.test, rideable, 'Boat missing rideable component');
    // The call inside the assertion is what seats the rider, so it cannot be dropped as a mere
    // check.
    this.test.assert(rideable.addRider(rider), 'Failed to add rider');
    return rider;
  }

  assertBlockProperty(stateName: string, expected: boolean | number | string, position: Vector3): void {
    this.test.assertBlockState(position, (block) => {
      const state = block.permutation.getAllStates()[stateName];
      // The numeric comparison lets 3 match "3" and true match 1. Words turn into NaN, which
      // equals nothing, so they need the strict comparison. A state that the block lacks never
      // matches.
      return state !== undefined && (state === expected || Number(state) === Number(expected));
    });
  }

  /** Adds the stack to the first free slot; a player then selects the given slot. */
  giveItem(entity: Entity, itemType: string | ItemType, amount = 1, slot = 0): void {
    const { container } = CommonGameTestExtensions.getEntityComponentOrAssert(this.test, entity, 'inventory');
    CommonGameTestExtensions.assertDefined(container, 'Container should be defined');
    container.addItem(new ItemStack(itemType, amount));
    // The slot does not steer where the stack goes. With slots 0 and 1 taken the stack is added to
    // slot 2, and the default would select slot 0, so the caller must pass 2 to have it in hand.
    if (entity instanceof Player) entity.selectedSlotIndex = slot;
  }

  getVineDirection(direction: Direction): number {
    const code = VINE_CODES[direction];
    if (code !== undefined) return code;
    this.test.fail('Unexpected direction passed to getVineDirection');
    return -1;
  }

  getMultiFaceDirection(direction: Direction): number {
    return MULTI_FACE_CODES[direction];
  }

  getFacingDirection(direction: Direction): number {
    return FACING_CODES[direction];
  }

  /** Turns the given vector itself. */
  rotateVolume(volume: Vector3): Vector3 {
    // Only signs change. A volume with x 3 and z 5 becomes 3 and -5 facing east, -3 and 5 facing
    // west, and -3 and -5 facing north.
    const facing = this.test.getTestDirection();
    if (facing === West || facing === North) volume.x = -volume.x;
    if (facing === East || facing === North) volume.z = -volume.z;
    return volume;
  }

  rotateAngle(angle: number): number {
    const turned = angle - (TURNS[this.test.getTestDirection()] ?? 0);
    // Brings the result back above -180: an angle of 0 in a test facing west gives -270 and so 90.
    // One step is enough for angles from -180 up, as the largest turn is 270.
    return turned < -180 ? turned + 360 : turned;
  }

  /**
   * Works on block coordinates relative to the test, so 0 to 3 lie inside on each axis and 4 is
   * already outside.
   */
  isLocationInTest(worldPosition: Vector3): boolean {
    const { x, y, z } = this.test.relativeBlockLocation(worldPosition);
    return [x, y, z].every((value) => value >= 0 && value < TEST_SIZE);
  }

  validateExpectedException(error: unknown, expected?: string): void {
    // Without an expected text any exception will do; with one, it is enough that the message
    // contains it.
    if (expected === undefined) return;
    const text = errorText(error);
    if (text?.includes(expected)) return;
    this.test.fail(
      'An exception was thrown, but did not match the expected exception\n' +
        `Expected: ${expected}\n` +
        `Actual: ${text ?? 'Unknown Exception'}`,
    );
  }

  expectThrow(action: () => void, message: string, expected?: string): void {
    try {
      action();
    } catch (error) {
      this.validateExpectedException(error, expected);
      return;
    }
    // Stands after the try block, since a failure raised inside it would be caught and taken for
    // the exception that was hoped for.
    this.test.fail(message);
  }

  async expectThrowAsync(action: () => Promise<unknown>, message: string, expected?: string): Promise<void> {
    try {
      // The await has to be inside the try block, or a rejection would pass by the catch.
      await action();
    } catch (error) {
      this.validateExpectedException(error, expected);
      return;
    }
    this.test.fail(message);
  }

  /**
   * Differs from expectThrowAsync in that finishing without an exception passes too.
   */
  async expectSuccessOrThrowKnownErrorAsync(
    action: () => Promise<unknown>,
    expected?: string,
  ): Promise<void> {
    try {
      await action();
    } catch (error) {
      this.validateExpectedException(error, expected);
    }
  }

  /**
   * Compares the serialised texts, so the order of keys counts: {a, b} and {b, a} differ. Members
   * that are undefined are dropped and make no difference.
   */
  assertJsonEqual(actual: unknown, expected: unknown, message: string): void {
    const [actualText, expectedText] = [JSON.stringify(actual), JSON.stringify(expected)];
    this.test.assert(
      actualText === expectedText,
      `${message}\nExpected: ${expectedText}\nActual: ${actualText}`,
    );
  }

  /**
   * Compares exactly; isNearVec suits positions that come out of calculations.
   */
  assertVectorEqual(actual: Vector3, expected: Vector3, message: string): void {
    this.test.assert(
      Vector3Utils.equals(expected, actual),
      `${message}\nExpected: ${Vector3Utils.toString(expected)}\nActual: ${Vector3Utils.toString(actual)}`,
    );
  }

  static assertDefined<T>(value: T | undefined, message: string): asserts value is T {
    if (value === undefined) throw new Error(message);
  }

  static getItemTypeOrThrow(itemTypeId: string): ItemType {
    const itemType = ItemTypes.get(itemTypeId);
    CommonGameTestExtensions.assertDefined(itemType, `${itemTypeId} is not a valid item type`);
    return itemType;
  }

  /**
   * Takes the expected value first, the other way round from the assertions above.
   */
  assertNumberEqual(expected: number, actual: number, message: string): void {
    this.test.assert(expected === actual, `${message}\n\tExpected: ${expected}\n\tActual: ${actual}`);
  }
}

/**
 * Accepts a thrown string or any object with a message, so the error need not be an instance of
 * Error. Anything else gives undefined, which matches no expected text.
 */
function errorText(error: unknown): string | undefined {
  if (typeof error === 'string') return error;
  if (typeof error !== 'object' || error === null || !('message' in error)) return undefined;
  return String(error.message);
}
