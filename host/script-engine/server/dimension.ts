/*
 * Keeps the blocks, block data, block containers and weather of one dimension, and spawns and
 * finds entities, which are listed on the world. Blocks are stored sparsely by coordinate key, and
 * a place without an entry is worked out from the box of the loaded structure. A change through
 * place tells the world's rules, whereas load stores blocks silently and spawns the structure's
 * entities at the end.
 */
import { containerSizeOf } from '../data/blockTypes';
import type { Structure } from '../structures/structure';
import { Block } from './block';
import { BlockPermutation } from './blockPermutation';
import { Container } from './container';
import { LEVEL_SIDES } from './directions';
import { Entity } from './entity';
import { type EntityInitializationCause, WeatherType } from './enums';
import { bare, blockId, entityId, namespaced } from './identifiers';
import { ItemStack } from './itemStack';
import { add, distance, floor, standingPoint, subtract, type Vector3 } from './vector';
import type { World } from './world';

interface EntityQueryOptions {
  type?: string;
  excludeTypes?: string[];
  location?: Vector3;
  maxDistance?: number;
}

const AIR = BlockPermutation.resolve('air');

/** What lies around a structure, as high as its floor. */
const GROUND = BlockPermutation.resolve('grass_block');
/**
 * Highest level of the ground, counted upwards from the structure's origin.
 */
const GROUND_TOP = 1;

/**
 * Coordinates go in as they are, so 1, 2, 3 gives "1,2,3" while 1.5 would make a key of its own.
 * Callers must pass whole block positions to find what is stored.
 */
export const keyOf = ({ x, y, z }: Vector3): string => `${x},${y},${z}`;

export class Dimension {
  readonly id: string;
  readonly world: World;
  private readonly permutations = new Map<string, BlockPermutation>();
  /** Where the blocks of each type lie. */
  private readonly places = new Map<string, Map<string, Vector3>>();
  private readonly data = new Map<string, Record<string, unknown>>();
  /**
   * Filled when a container is first asked for, not when its block is placed.
   */
  private readonly containers = new Map<string, Container>();
  private structureBox: { readonly origin: Vector3; readonly size: Vector3 } | undefined;
  private weather: WeatherType = WeatherType.Clear;

  constructor(world: World, id: string) {
    this.world = world;
    this.id = id;
  }

  /**
   * Gives a Block for stored and unstored places alike; the undefined in the type does not occur
   * here.
   */
  getBlock(location: Vector3): Block | undefined {
    return new Block(this, floor(location));
  }

  permutationAt(location: Vector3): BlockPermutation {
    return this.permutations.get(keyOf(location)) ?? this.surroundingsAt(location);
  }

  private surroundingsAt(location: Vector3): BlockPermutation {
    if (!this.structureBox) return AIR;
    const { x, y, z } = subtract(location, this.structureBox.origin);
    const { size } = this.structureBox;
    // The structure's height plays no part. With a size of 3 by 3, offset (1, 0, 1) is air, (3, 1,
    // 0) is grass, (3, 2, 0) is air again, and (1, -1, 1) below the floor is grass.
    const isInside = x >= 0 && z >= 0 && x < size.x && z < size.z && y >= 0;
    return isInside || y > GROUND_TOP ? AIR : GROUND;
  }

  private store(location: Vector3, permutation: BlockPermutation): void {
    const key = keyOf(location);
    const { id } = permutation.type;
    // The old type is read from permutations, so this has to come before the entry is overwritten.
    // Otherwise the place would stay listed under its former type as well.
    this.places.get(this.permutations.get(key)?.type.id ?? '')?.delete(key);
    this.permutations.set(key, permutation);
    const places = this.places.get(id) ?? new Map<string, Vector3>();
    // The location object is kept without copying, so callers must not change it afterwards.
    this.places.set(id, places.set(key, location));
  }

  /** All blocks of the type, but for the ground around the structure. */
  blocksOf(blockType: string): Block[] {
    // An unknown type throws in blockId, while a known one with no stored blocks gives an empty
    // list. The list is a new array, so blocks may be placed while looping over it.
    const places = this.places.get(blockId(blockType));
    return places ? [...places.values()].map((place) => new Block(this, place)) : [];
  }

  /** The blocks whose type, without its namespace, is wanted. */
  blocksLike(kinds: RegExp): Block[] {
    // The expression must not carry the g or y flag, since test would then start each id from
    // where the last match ended.
    return [...this.places.keys()].filter((id) => kinds.test(bare(id))).flatMap((id) => this.blocksOf(id));
  }

  dataAt(location: Vector3): Record<string, unknown> {
    const key = keyOf(location);
    // A missing record is created and stored on the first read, so what callers write into the
    // result lasts.
    const found = this.data.get(key) ?? {};
    this.data.set(key, found);
    return found;
  }

  place(location: Vector3, permutation: BlockPermutation): void {
    const key = keyOf(location);
    const before = this.permutationAt(location);
    this.store(location, permutation);
    // A new state of the same type, such as a turned chest, keeps its data and items. Another type
    // drops both, which also makes containers handed out earlier invalid.
    if (before.type.id !== permutation.type.id) {
      this.data.delete(key);
      this.containers.delete(key);
    }
    // Rules run last, so they find the new block in the world and get the old permutation as an
    // argument.
    this.world.rules.each('blockChanged', new Block(this, location), before);
  }

  /** The block's items; two chests side by side hold theirs together. */
  containerAt(location: Vector3): Container | undefined {
    const { id } = this.permutationAt(location).type;
    const size = containerSizeOf(bare(id));
    if (size === 0) return undefined;
    const block = new Block(this, location);
    const besides = id.endsWith('chest') ? LEVEL_SIDES.map((side) => block.beside(side)) : [];
    const other = besides.find(({ typeId }) => typeId === id)?.location;
    if (other === undefined) return this.containerOf(location, size);
    // Both halves must lead to the same key. For chests at x 4 and 5, a call on either one ends at
    // x 4, with twice the slots of a single chest.
    const isFirst = location.x < other.x || location.z < other.z;
    return this.containerOf(isFirst ? location : other, size * 2);
  }

  private containerOf(location: Vector3, size: number): Container {
    const key = keyOf(location);
    const found = this.containers.get(key);
    // With an unchanged size, callers share one container. When a chest gains or loses its
    // neighbour the size differs, so a new container takes over the slots that both sizes have,
    // and the old one turns invalid.
    if (found?.size === size) return found;
    const container = new Container(size, { isValid: () => this.containers.get(key) === container });
    for (let slot = 0; slot < Math.min(size, found?.size ?? 0); slot++) {
      container.setItem(slot, found?.getItem(slot));
    }
    this.containers.set(key, container);
    return container;
  }

  getEntities(query: EntityQueryOptions = {}): Entity[] {
    // Without a location the distance is not tested, so maxDistance has no effect alone. An entity
    // exactly at maxDistance is included.
    const { location, maxDistance = Number.POSITIVE_INFINITY } = query;
    const type = query.type === undefined ? undefined : namespaced(query.type);
    const excluded = query.excludeTypes?.map(namespaced) ?? [];
    return this.world.entities.filter(
      (entity) =>
        entity.isPresent &&
        (type === undefined || entity.typeId === type) &&
        !excluded.includes(entity.typeId) &&
        (location === undefined || distance(entity.location, location) <= maxDistance),
    );
  }

  /** Spawns by type id; an event in angle brackets after the id is triggered on the entity. */
  spawnEntity(identifier: string, location: Vector3, cause?: EntityInitializationCause): Entity {
    // "sheep<grown>" gives the type "sheep" and the event "grown". Without brackets nothing
    // matches, and the whole identifier is the type.
    const [, type = identifier, event] = /^([^<]+)<([^>]+)>$/.exec(identifier) ?? [];
    const entity = this.addEntity(new Entity(this, entityId(type), { ...location }));
    // Triggered before entitySpawn is raised, so the event has been handed to the rules by then.
    if (event !== undefined) entity.triggerEvent(event);
    this.world.raise('entitySpawn', { entity, cause: cause ?? (event === undefined ? 'Spawned' : 'Event') });
    if (cause === 'Loaded') this.world.raise('entityLoad', { entity });
    return entity;
  }

  spawnItem(itemStack: ItemStack, location: Vector3): Entity {
    const entity = new Entity(this, 'brickmoor:item', { ...location });
    // The stack goes in before addEntity, so rules for entityCreated already find it on the
    // entity.
    entity.addItem(itemStack.clone());
    this.addEntity(entity);
    this.world.raise('entitySpawn', { entity, cause: 'Spawned' });
    return entity;
  }

  addEntity<T extends Entity>(entity: T): T {
    this.world.entities.push(entity);
    this.world.rules.each('entityCreated', entity);
    return entity;
  }

  runCommand(command: string): { successCount: number } {
    return this.runCommandFrom(command, undefined);
  }

  runCommandFrom(text: string, source: Entity | undefined): { successCount: number } {
    const [name = '', ...args] = text.split(' ').filter((word) => word !== '');
    // A command that no rule answers counts as 0 successes.
    return { successCount: this.world.rules.first('command', { name, args, dimension: this, source }) ?? 0 };
  }

  getWeather(): WeatherType {
    return this.weather;
  }

  setWeather(weather: WeatherType): void {
    this.weather = weather;
  }

  /** Puts the structure's blocks and entities into the world. */
  load(structure: Structure, origin: Vector3): void {
    // There is one box for the dimension, so loading another structure moves the surrounding
    // ground to the new one.
    this.structureBox = { origin, size: structure.size };
    for (const { at, block, states, data, items } of structure.blocks) {
      const location = add(origin, at);
      this.store(location, BlockPermutation.resolve(block, states));
      // The copy keeps later changes to the block's data out of the structure's own top-level
      // record.
      if (data) this.data.set(keyOf(location), { ...data });
      for (const { item, amount } of items ?? []) {
        this.containerAt(location)?.addItem(new ItemStack(item, amount));
      }
    }
    // Entities come after all blocks, so whatever reacts to a spawn sees the whole structure.
    for (const { type, at } of structure.entities) this.spawnEntity(type, add(origin, standingPoint(at)));
  }
}
