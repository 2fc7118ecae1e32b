/*
 * Translates between test locations and world locations, and builds on that what a test can do to
 * its blocks and entities. Block changes go through `getBlock`, which rounds down and raises an
 * error when the block is not loaded. Entities appear at the exact spot given, unless the method
 * first turns it into a block's standing point. Subclasses share the world and the search for
 * entities in the area.
 */
import type { Block } from '../server/block';
import type { BlockPermutation } from '../server/blockPermutation';
import type { Dimension } from '../server/dimension';
import type { Entity } from '../server/entity';
import { Direction, GameMode } from '../server/enums';
import type { ItemStack } from '../server/itemStack';
import { add, floor, isWithin, standingPoint, subtract, type Vector3 } from '../server/vector';
import type { World } from '../server/world';
import { SimulatedPlayer } from './simulatedPlayer';

export const placeText = ({ x, y, z }: Vector3): string => `(${x}, ${y}, ${z})`;

/** The structure that a test runs in: its places, blocks and entities. */
export class TestArea {
  protected readonly world: World;

  constructor(world: World) {
    this.world = world;
  }

  getDimension(): Dimension {
    return this.world.dimension;
  }

  getTestDirection(): Direction {
    return Direction.South;
  }

  worldBlockLocation(location: Vector3): Vector3 {
    // With origin (40, -60, 24), the location (1.5, 2, 3) becomes (41, -58, 27).
    return add(this.world.origin, floor(location));
  }

  relativeBlockLocation(worldLocation: Vector3): Vector3 {
    // Subtracts before rounding down, so the result is a whole test location even if the origin is
    // not whole.
    return floor(this.relativeLocation(worldLocation));
  }

  relativeLocation(worldLocation: Vector3): Vector3 {
    return subtract(worldLocation, this.world.origin);
  }

  getBlock(location: Vector3): Block {
    const block = this.world.dimension.getBlock(this.worldBlockLocation(location));
    // Names the test location as the caller wrote it, not the world location that was looked up.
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
    // The state is set before the rules are told, so a rule that reads the block finds it pressed.
    block.setState('button_pressed_bit', true);
    this.world.rules.each('buttonPressed', block);
  }

  pullLever(location: Vector3): void {
    const block = this.getBlock(location);
    if (block.kind !== 'lever') throw new Error(`There is no lever at ${placeText(location)}`);
    // Flips the lever. Anything but true, a missing state included, counts as off, so the next
    // pull sets true.
    block.setState('open_bit', block.permutation.getState('open_bit') !== true);
  }

  pulseRedstone(location: Vector3, ticks: number): void {
    this.world.pulse(this.worldBlockLocation(location), ticks);
  }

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
    // Set once the entity has been spawned, so the spawn itself runs as for any other entity.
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
    // The player gets the test location and the origin separately, since it goes on converting
    // test locations itself.
    return dimension.addEntity(new SimulatedPlayer(dimension, origin, location, name, gameMode));
  }

  protected entitiesInArea(): Entity[] {
    const { origin, size, dimension } = this.world;
    // Judges by the location point alone: an entity whose body reaches into the area from outside
    // is not counted.
    return dimension.getEntities().filter(({ location }) => isWithin(subtract(location, origin), size));
  }

  killAllEntities(): void {
    // The filter made a new array, so removing entities does not disturb the loop.
    for (const entity of this.entitiesInArea()) entity.remove();
  }
}
