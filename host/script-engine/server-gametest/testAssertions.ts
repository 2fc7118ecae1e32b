/*
 * Turns questions about blocks and entities into errors with a readable message. Each assertion
 * gathers what is there and passes a comparison to `assert`, the single place that raises; those
 * about entities mostly go through `assertPresence`, which also words the opposite case. Nothing
 * is retained between calls, so an assertion can be repeated every tick as a check.
 */
import type { Block } from '../server/block';
import type { Entity } from '../server/entity';
import { blockId, itemId, namespaced } from '../server/identifiers';
import { isInBlock, type Vector3 } from '../server/vector';
import { placeText, TestArea } from './testArea';

/** What a test can assert about its structure; a failed assertion raises an error. */
export class TestAssertions extends TestArea {
  /**
   * Inside a check given to `succeedWhen` or `until`, the error only means "not yet"; raised
   * directly in the body, it fails the test.
   */
  assert(condition: boolean, message: string): void {
    if (!condition) throw new Error(message);
  }

  assertBlockPresent(blockType: string, location: Vector3, isPresent = true): void {
    const { typeId } = this.getBlock(location);
    // Comparing with `isPresent` covers both directions: for false, any other type at the place
    // passes and only the named one raises.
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
    // Compared strictly, so an undefined power matches no number and raises.
    const found = this.getBlock(location).getRedstonePower();
    this.assert(found === power, `Expected power ${power} at ${placeText(location)}, found ${found}`);
  }

  /**
   * Entity locations are turned into test locations first, so that both sides of the comparison
   * count from the same origin.
   */
  private entitiesAt(entityType: string, location: Vector3, searchDistance: number): Entity[] {
    return this.world.dimension
      .getEntities({ type: entityType })
      .filter((entity) => isInBlock(this.relativeLocation(entity.location), location, searchDistance));
  }

  private assertPresence(isFound: boolean, isPresent: boolean, what: string): void {
    this.assert(isFound === isPresent, `Expected ${isPresent ? '' : 'no '}${what}`);
  }

  assertEntityPresent(entityType: string, location: Vector3, searchDistance = 0, isPresent = true): void {
    const isFound = this.entitiesAt(entityType, location, searchDistance).length > 0;
    this.assertPresence(isFound, isPresent, `${entityType} at ${placeText(location)}`);
  }

  assertEntityPresentInArea(entityType: string, isPresent = true): void {
    // The area search returns every type, so the name is completed and compared here, whereas
    // `entitiesAt` leaves the type to `getEntities`.
    const isFound = this.entitiesInArea().some(({ typeId }) => typeId === namespaced(entityType));
    this.assertPresence(isFound, isPresent, `${entityType} in the test area`);
  }

  assertEntityInstancePresent(entity: Entity, location: Vector3, isPresent = true): void {
    // The entity's own `isPresent` is asked first, so one that is gone counts as absent even if
    // its last location lies in the block.
    const isFound = entity.isPresent && isInBlock(this.relativeLocation(entity.location), location);
    this.assertPresence(isFound, isPresent, `this ${entity.typeId} at ${placeText(location)}`);
  }

  assertEntityInstancePresentInArea(entity: Entity, isPresent = true): void {
    // Looks for this very object; another entity of the same type does not count.
    this.assertPresence(
      this.entitiesInArea().includes(entity),
      isPresent,
      `this ${entity.typeId} in the test area`,
    );
  }

  /**
   * A dropped item is an entity of type 'item', and what it holds is in its component. An entity
   * without that component or without a stack matches nothing.
   */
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
    // Counts entities and not the amounts in their stacks: one entity that holds five items adds
    // 1.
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
    // One wearer is enough. With `hasArmor` false, no entity of the type there may wear the piece,
    // and the assertion also passes if there is no such entity.
    const isFound = this.entitiesAt(entityType, location, 0).some(
      ({ armor }) => armor[armorSlot]?.typeId === itemId(armorName),
    );
    this.assertPresence(isFound, hasArmor, `${armorName} worn by ${entityType} at ${placeText(location)}`);
  }
}
