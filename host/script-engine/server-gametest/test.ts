import type { Block } from '../server/block';
import type { BlockPermutation } from '../server/blockPermutation';
import type { Dimension } from '../server/dimension';
import type { Entity } from '../server/entity';
import { Direction, GameMode } from '../server/enums';
import { blockId, itemId, namespaced } from '../server/identifiers';
import type { ItemStack } from '../server/itemStack';
import { add, floor, isInBlock, standingPoint, subtract, type Vector3 } from '../server/vector';
import type { World } from '../server/world';
import { GameTestSequence } from './gameTestSequence';
import { SimulatedPlayer } from './simulatedPlayer';

export interface TestResult {
  readonly result: 'success' | 'failure' | 'timeout';
  readonly message: string;
}

/** Returns true when it is done. */
type Condition = () => boolean;

const textOf = (error: unknown): string => (error instanceof Error ? error.message : String(error));

const placeText = ({ x, y, z }: Vector3): string => `(${x}, ${y}, ${z})`;

/** What a test's body is given. All places are test locations, unless a name says world. */
export class Test {
  private readonly world: World;
  private readonly startTick: number;
  private readonly sequences: GameTestSequence[] = [];
  private readonly delayed: { readonly tick: number; readonly action: () => void }[] = [];
  private readonly finishActions: (() => void)[] = [];
  private conditions: Condition[] = [];
  private result: TestResult | undefined;
  private lastFailedCheck = '';

  constructor(world: World) {
    this.world = world;
    this.startTick = world.tick;
  }

  // Ends

  succeed(): void {
    this.end({ result: 'success', message: '' });
  }

  /** Ends the test; unlike a failed assertion it returns. */
  fail(message: string): void {
    this.end({ result: 'failure', message });
  }

  succeedWhen(check: () => void): void {
    this.conditions.push(() => {
      const hasPassed = this.attempt(check);
      if (hasPassed) this.succeed();
      return hasPassed;
    });
  }

  succeedIf(check: () => void): void {
    this.succeedWhen(check);
  }

  succeedWhenEntityPresent(entityType: string, location: Vector3, isPresent = true): void {
    this.succeedWhen(() => this.assertEntityPresent(entityType, location, 0, isPresent));
  }

  /** The check is tried every tick until the test ends. */
  failIf(check: () => void): void {
    this.conditions.push(() => {
      try {
        check();
      } catch {
        return false;
      }
      this.fail('What should fail the test has come about');
      return true;
    });
  }

  private end(result: TestResult): void {
    this.result ??= result;
  }

  // Time

  startSequence(): GameTestSequence {
    const sequence = new GameTestSequence(
      this.world.tick,
      () => this.succeed(),
      (message) => this.fail(message),
    );
    this.sequences.push(sequence);
    return sequence;
  }

  idle(ticks: number): Promise<void> {
    return this.world.waitTicks(ticks);
  }

  until(check: () => void): Promise<void> {
    return new Promise((resolve) => {
      this.conditions.push(() => {
        const hasPassed = this.attempt(check);
        if (hasPassed) resolve();
        return hasPassed;
      });
    });
  }

  runAfterDelay(ticks: number, action: () => void): void {
    this.delayed.push({ tick: this.world.tick + ticks, action });
  }

  runAtTickTime(tick: number, action: () => void): void {
    this.delayed.push({ tick: this.startTick + tick, action });
  }

  runOnFinish(action: () => void): void {
    if (this.result) throw new Error('The test has ended; it takes no more finish actions');
    this.finishActions.push(action);
  }

  print(text: string): void {
    console.log(text);
  }

  // Places

  getDimension(): Dimension {
    return this.world.dimension;
  }

  getTestDirection(): Direction {
    return Direction.South;
  }

  worldBlockLocation(location: Vector3): Vector3 {
    return add(this.world.origin, floor(location));
  }

  relativeBlockLocation(worldLocation: Vector3): Vector3 {
    return floor(this.relativeLocation(worldLocation));
  }

  relativeLocation(worldLocation: Vector3): Vector3 {
    return subtract(worldLocation, this.world.origin);
  }

  getBlock(location: Vector3): Block {
    const block = this.world.dimension.getBlock(this.worldBlockLocation(location));
    if (!block) throw new Error(`The block at ${placeText(location)} is not loaded`);
    return block;
  }

  setBlockType(blockType: string, location: Vector3): void {
    this.getBlock(location).setType(blockType);
  }

  setBlockPermutation(permutation: BlockPermutation, location: Vector3): void {
    this.getBlock(location).setPermutation(permutation);
  }

  pressButton(location: Vector3): void {
    const block = this.getBlock(location);
    if (!block.kind.endsWith('_button')) throw new Error(`There is no button at ${placeText(location)}`);
    block.setState('button_pressed_bit', true);
    this.world.rules.each('buttonPressed', block);
  }

  pullLever(location: Vector3): void {
    const block = this.getBlock(location);
    if (block.kind !== 'lever') throw new Error(`There is no lever at ${placeText(location)}`);
    block.setState('open_bit', block.permutation.getState('open_bit') !== true);
    this.world.rules.each('leverPulled', block);
  }

  pulseRedstone(location: Vector3, ticks: number): void {
    this.world.pulse(this.worldBlockLocation(location), ticks);
  }

  // Spawning

  spawn(entityType: string, location: Vector3): Entity {
    return this.spawnAtLocation(entityType, standingPoint(floor(location)));
  }

  spawnAtLocation(entityType: string, location: Vector3): Entity {
    return this.world.dimension.spawnEntity(entityType, add(this.world.origin, location));
  }

  spawnWithoutBehaviors(entityType: string, location: Vector3): Entity {
    return this.spawnWithoutBehaviorsAtLocation(entityType, standingPoint(floor(location)));
  }

  spawnWithoutBehaviorsAtLocation(entityType: string, location: Vector3): Entity {
    const entity = this.spawnAtLocation(entityType, location);
    entity.hasBehaviors = false;
    return entity;
  }

  spawnItem(itemStack: ItemStack, location: Vector3): Entity {
    return this.world.dimension.spawnItem(itemStack, add(this.world.origin, location));
  }

  spawnSimulatedPlayer(
    location: Vector3,
    name = 'Simulated Player',
    gameMode: GameMode = GameMode.Survival,
  ): SimulatedPlayer {
    const { dimension, origin } = this.world;
    return dimension.addEntity(new SimulatedPlayer(dimension, origin, location, name, gameMode));
  }

  killAllEntities(): void {
    for (const entity of this.entitiesInArea()) entity.remove();
  }

  // Assertions

  assert(condition: boolean, message: string): void {
    if (!condition) throw new Error(message);
  }

  assertBlockPresent(blockType: string, location: Vector3, isPresent = true): void {
    const { typeId } = this.getBlock(location);
    this.assert(
      (typeId === blockId(blockType)) === isPresent,
      `Expected ${isPresent ? '' : 'no '}${blockType} at ${placeText(location)}, found ${typeId}`,
    );
  }

  assertBlockState(location: Vector3, check: (block: Block) => boolean): void {
    const block = this.getBlock(location);
    this.assert(
      check(block),
      `Unexpected state of ${block.typeId} at ${placeText(location)}: ` +
        JSON.stringify(block.permutation.getAllStates()),
    );
  }

  assertIsWaterlogged(location: Vector3, isWaterlogged = true): void {
    this.assert(
      this.getBlock(location).isWaterlogged === isWaterlogged,
      `Expected the block at ${placeText(location)} ${isWaterlogged ? '' : 'not '}to be waterlogged`,
    );
  }

  assertRedstonePower(location: Vector3, power: number): void {
    const found = this.getBlock(location).getRedstonePower();
    this.assert(found === power, `Expected power ${power} at ${placeText(location)}, found ${found}`);
  }

  private entitiesAt(entityType: string, location: Vector3, searchDistance: number): Entity[] {
    return this.world.dimension
      .getEntities({ type: entityType })
      .filter((entity) => isInBlock(this.relativeLocation(entity.location), location, searchDistance));
  }

  private entitiesInArea(): Entity[] {
    const { origin, size, dimension } = this.world;
    return dimension.getEntities().filter(({ location }) => {
      const { x, y, z } = subtract(location, origin);
      return x >= 0 && y >= 0 && z >= 0 && x < size.x && y < size.y && z < size.z;
    });
  }

  private assertPresence(isFound: boolean, isPresent: boolean, what: string): void {
    this.assert(isFound === isPresent, `Expected ${isPresent ? '' : 'no '}${what}`);
  }

  assertEntityPresent(entityType: string, location: Vector3, searchDistance = 0, isPresent = true): void {
    const isFound = this.entitiesAt(entityType, location, searchDistance).length > 0;
    this.assertPresence(isFound, isPresent, `${entityType} at ${placeText(location)}`);
  }

  assertEntityPresentInArea(entityType: string, isPresent = true): void {
    const isFound = this.entitiesInArea().some(({ typeId }) => typeId === namespaced(entityType));
    this.assertPresence(isFound, isPresent, `${entityType} in the test area`);
  }

  assertEntityInstancePresent(entity: Entity, location: Vector3, isPresent = true): void {
    const isFound = entity.isPresent && isInBlock(this.relativeLocation(entity.location), location);
    this.assertPresence(isFound, isPresent, `this ${entity.typeId} at ${placeText(location)}`);
  }

  assertEntityInstancePresentInArea(entity: Entity, isPresent = true): void {
    this.assertPresence(
      this.entitiesInArea().includes(entity),
      isPresent,
      `this ${entity.typeId} in the test area`,
    );
  }

  private itemEntitiesAt(itemType: string, location: Vector3, searchDistance: number): Entity[] {
    return this.entitiesAt('item', location, searchDistance).filter(
      (entity) => entity.getComponent('item')?.itemStack?.typeId === itemId(itemType),
    );
  }

  assertItemEntityPresent(itemType: string, location: Vector3, searchDistance = 0, isPresent = true): void {
    const isFound = this.itemEntitiesAt(itemType, location, searchDistance).length > 0;
    this.assertPresence(isFound, isPresent, `item ${itemType} at ${placeText(location)}`);
  }

  assertItemEntityCountIs(itemType: string, location: Vector3, searchDistance: number, count: number): void {
    const found = this.itemEntitiesAt(itemType, location, searchDistance).length;
    this.assert(
      found === count,
      `Expected ${count} items ${itemType} at ${placeText(location)}, found ${found}`,
    );
  }

  /** Armour slots count from the head down. */
  assertEntityHasArmor(
    entityType: string,
    armorSlot: number,
    armorName: string,
    _armorData: number,
    location: Vector3,
    hasArmor = true,
  ): void {
    const isFound = this.entitiesAt(entityType, location, 0).some(
      ({ armor }) => armor[armorSlot]?.typeId === itemId(armorName),
    );
    this.assertPresence(isFound, hasArmor, `${armorName} worn by ${entityType} at ${placeText(location)}`);
  }

  // For the runner

  get outcome(): TestResult | undefined {
    return this.result;
  }

  /** Ticks since the body began. */
  get age(): number {
    return this.world.tick - this.startTick;
  }

  readonly hasEnded = (): boolean => this.result !== undefined;

  /** An error that leaves the body, a step or a handler fails the test. */
  readonly failWith = (error: unknown): void => this.fail(textOf(error));

  timeOut(limit: number): void {
    this.end({
      result: 'timeout',
      message: this.lastFailedCheck || `The test did not end within ${limit} ticks`,
    });
  }

  private readonly attempt = (check: () => void): boolean => {
    try {
      check();
    } catch (error) {
      this.lastFailedCheck = textOf(error);
      return false;
    }
    this.lastFailedCheck = '';
    return true;
  };

  /** Delayed actions, then sequences, then conditions. */
  runScripts(): void {
    try {
      const due = this.delayed.filter(({ tick }) => tick === this.world.tick);
      for (const { action } of due) if (!this.result) action();
      for (const sequence of this.sequences) sequence.run(this.world.tick, this.hasEnded, this.attempt);
      this.conditions = this.conditions.filter((isDone) => !this.result && !isDone());
    } catch (error) {
      this.failWith(error);
    }
  }

  /** An action that raises an error ends, and the others run all the same. */
  runFinishActions(): void {
    for (const action of this.finishActions) {
      try {
        action();
      } catch (error) {
        console.error(`A finish action failed: ${textOf(error)}`);
      }
    }
  }
}
