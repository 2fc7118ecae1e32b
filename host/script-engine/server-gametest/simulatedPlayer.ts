/*
 * Gives a test a player that it steers through method calls. Places arrive as test locations and
 * become world locations by adding the stored origin. Each action then either records an intent on
 * the player, such as a goal or the block being broken, or is handed to the world's rules, where
 * no answer counts as false. The movement methods all write the same goal, so the latest call
 * replaces the one before.
 */
import type { Block } from '../server/block';
import type { Dimension } from '../server/dimension';
import { NUMBERED_SIDES } from '../server/directions';
import type { Entity } from '../server/entity';
import type { Direction, GameMode } from '../server/enums';
import type { ItemStack } from '../server/itemStack';
import { HOTBAR_SIZE, Player } from '../server/player';
import { add, floor, standingPoint, subtract, type Vector3 } from '../server/vector';

/**
 * Measured along the facing direction between the two locations, so the width of the target does
 * not extend it.
 */
const REACH = 3.5;

const FACE_CENTRE: Vector3 = { x: 0.5, y: 0.5, z: 0.5 };

/**
 * A number with no entry in `NUMBERED_SIDES` falls back to 'Up' instead of raising an error.
 */
const faceOf = (face: Direction | number): Direction =>
  typeof face === 'number' ? (NUMBERED_SIDES[face] ?? 'Up') : face;

/** A player whom a test drives. All its places are test locations. */
export class SimulatedPlayer extends Player {
  private readonly origin: Vector3;

  constructor(dimension: Dimension, origin: Vector3, location: Vector3, name: string, gameMode: GameMode) {
    super(dimension, add(origin, standingPoint(location)), name, gameMode);
    this.origin = origin;
  }

  /**
   * Rounds down before the shift, so 2.7 picks the block at 2. A block that is not loaded raises
   * an error, which spares the callers a check.
   */
  private blockAt(location: Vector3): Block {
    const block = this.dimension.getBlock(add(this.origin, floor(location)));
    if (!block) throw new Error('The block is not loaded');
    return block;
  }

  private get items() {
    if (!this.container) throw new Error('The player has no inventory');
    return this.container;
  }

  /**
   * Takes a world location and ignores its height. A target straight towards +x gives atan2(-1,
   * 0), a rotation of -90 degrees; one towards +z gives 0. Within 0.01 the old rotation stays,
   * because so short an offset gives no useful direction.
   */
  private turnTo({ x, z }: Vector3): void {
    const to = subtract({ x, y: 0, z }, this.location);
    if (Math.hypot(to.x, to.z) > 0.01) this.bodyRotation = (Math.atan2(-to.x, to.z) * 180) / Math.PI;
  }

  /** The horizontal direction that the player looks in, of length 1. */
  private get facing(): Vector3 {
    // Reverses the formula in `turnTo`: -90 degrees gives x = 1 and z = 0. The two must keep the
    // same sign convention, or attacks would look the wrong way.
    const angle = (this.bodyRotation * Math.PI) / 180;
    return { x: -Math.sin(angle), y: 0, z: Math.cos(angle) };
  }

  /**
   * Splits each offset into a part along the facing and a part across it. With a target 2 ahead
   * and 0.2 aside, a width of 0.6 is a hit, since 0.2 is at most 0.3. Height plays no part, and
   * entities without health are passed over.
   */
  private get entityInFront(): Entity | undefined {
    const { facing } = this;
    const inReach = this.dimension.getEntities().flatMap((entity) => {
      const to = subtract(entity.location, this.location);
      const ahead = to.x * facing.x + to.z * facing.z;
      const aside = Math.abs(to.x * facing.z - to.z * facing.x);
      // The player itself lies at `ahead` 0, so the strict comparison keeps it from being its own
      // target.
      const isHit = ahead > 0 && ahead <= REACH && aside <= entity.type.width / 2;
      return isHit && entity.type.health !== undefined ? [{ entity, ahead }] : [];
    });
    return inReach.sort((a, b) => a.ahead - b.ahead)[0]?.entity;
  }

  attack(): boolean {
    const target = this.entityInFront;
    return target !== undefined && this.attackEntity(target);
  }

  /**
   * Makes no check of reach, unlike `attack`. The turn comes first, so the player already faces
   * the entity when the rule runs.
   */
  attackEntity(entity: Entity): boolean {
    this.turnTo(entity.location);
    return this.world.rules.first('attack', this, entity) ?? false;
  }

  /**
   * Only marks the block; nothing is broken within this call. The result is true for whatever
   * block is there.
   */
  breakBlock(location: Vector3): boolean {
    this.breaking = this.blockAt(location);
    return true;
  }

  giveItem(itemStack: ItemStack, selectSlot = false): boolean {
    // Read before the add, which may fill this very slot and move the first empty one on.
    const slot = this.items.firstEmptySlot;
    const isGiven = this.items.addItem(itemStack) === undefined;
    if (selectSlot && slot !== undefined && slot < HOTBAR_SIZE) this.selectedSlotIndex = slot;
    return isGiven;
  }

  setItem(itemStack: ItemStack, slot: number, selectSlot = false): boolean {
    this.items.setItem(slot, itemStack);
    if (selectSlot) this.selectedSlotIndex = slot;
    return true;
  }

  useItemInSlot(slot: number): boolean {
    const stack = this.items.getItem(slot);
    if (!stack) return false;
    return this.world.rules.first('useItem', { player: this, slot, stack }) ?? false;
  }

  useItemInSlotOnBlock(
    slot: number,
    location: Vector3,
    face: Direction = 'Up',
    facePoint: Vector3 = FACE_CENTRE,
  ): boolean {
    const stack = this.items.getItem(slot);
    return stack !== undefined && this.applyToBlock(slot, stack, location, face, facePoint);
  }

  /**
   * The stack need not be in the inventory; the undefined slot passed on tells the rules that it
   * came from none.
   */
  useItemOnBlock(
    itemStack: ItemStack,
    location: Vector3,
    face: Direction = 'Up',
    facePoint: Vector3 = FACE_CENTRE,
  ): boolean {
    return this.applyToBlock(undefined, itemStack, location, face, facePoint);
  }

  private applyToBlock(
    slot: number | undefined,
    stack: ItemStack,
    location: Vector3,
    face: Direction,
    facePoint: Vector3,
  ): boolean {
    const use = { player: this, slot, stack, block: this.blockAt(location), face, facePoint };
    return this.world.rules.first('useItemOnBlock', use) ?? false;
  }

  /**
   * Acts with the held item and the selected slot, and aims at the centre of the face.
   */
  interactWithBlock(location: Vector3, face: Direction | number = 'Up'): boolean {
    return (
      this.world.rules.first('interactWithBlock', {
        player: this,
        slot: this.selectedSlotIndex,
        stack: this.heldItem,
        block: this.blockAt(location),
        face: faceOf(face),
        facePoint: FACE_CENTRE,
      }) ?? false
    );
  }

  interactWithEntity(entity: Entity): boolean {
    const use = { player: this, slot: this.selectedSlotIndex, stack: this.heldItem, entity };
    return this.world.rules.first('interactWithEntity', use) ?? false;
  }

  lookAtBlock(location: Vector3): void {
    this.turnTo(standingPoint(add(this.origin, floor(location))));
  }

  /**
   * In degrees: 0 faces +z and 90 faces -x.
   */
  setBodyRotation(angle: number): void {
    this.bodyRotation = angle;
  }

  moveToBlock(location: Vector3): void {
    this.goal = { to: standingPoint(add(this.origin, floor(location))) };
  }

  /**
   * Keeps the exact spot, where `moveToBlock` rounds down to a block and takes its standing point.
   */
  moveToLocation(location: Vector3): void {
    this.goal = { to: add(this.origin, location) };
  }

  navigateToBlock(location: Vector3): void {
    this.goal = { to: standingPoint(add(this.origin, floor(location))), findsWay: true };
  }

  /** Walks on, as the player is turned: so far to the left, so far ahead. */
  moveRelative(leftRight: number, backwardForward: number): void {
    const { x, z } = this.facing;
    // At rotation 0 the facing is (0, 0, 1), so `leftRight` 1 with `backwardForward` 0 gives a
    // heading of +x, the player's left. The heading is fixed here; turning later does not bend it.
    this.goal = {
      heading: {
        x: x * backwardForward + z * leftRight,
        y: 0,
        z: z * backwardForward - x * leftRight,
      },
    };
  }

  /**
   * The wish to jump is noted even in the air; the result only tells whether the player stands on
   * the ground now.
   */
  jump(): boolean {
    this.wantsToJump = true;
    return this.isOnGround;
  }

  fly(): void {
    this.isFlying = true;
  }

  /**
   * Drops the goal as well, so a movement begun in flight does not go on afterwards.
   */
  stopFlying(): void {
    this.isFlying = false;
    this.goal = undefined;
  }

  disconnect(): void {
    this.remove();
  }
}
