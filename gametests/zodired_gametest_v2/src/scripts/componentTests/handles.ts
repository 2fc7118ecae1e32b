/*
 * Checks how script handles behave while an entity lives, dies and disappears. The tests spawn a
 * mob, change its state by killing, igniting or extinguishing it, and then ask old handles whether
 * they are still valid. Death isn't instant: a killed mob stays valid for a while, so the tests
 * wait a number of ticks or poll before they expect a dead handle. The fire tests share one helper
 * that hands over a burning llama with its component, and differ in how the fire ends.
 */
import { type Entity, InvalidEntityError, EntityComponentTypes as Types } from '@brickmoor/server';
import type { Test } from '@brickmoor/server-gametest';
import { GameTestExtensions } from '../GameTestExtensions';

const PLACE = { x: 1, y: 2, z: 1 };

export function getComponentOnDeadEntity(test: Test): void {
  const horse = test.spawn('brickmoor:horse<brickmoor:ageable_grow_up>', PLACE);
  horse.kill();
  // By 40 ticks after the kill the body has to be gone, because getComponent is expected to throw
  // and not to return undefined.
  test.runAfterDelay(40, () => {
    try {
      horse.getComponent(Types.TameMount);
    } catch (error) {
      test.assert(error instanceof InvalidEntityError, 'Expected getComponent to throw invalid entity error');
      test.succeed();
      return;
    }
    // Reached when getComponent returned normally. It stands outside the try, so the catch can't
    // take this failure for the expected error.
    test.fail('Expected getComponent to throw an error');
  });
}

export async function isValidOnDeadEntity(test: Test): Promise<void> {
  const horse = test.spawn('brickmoor:horse', PLACE);
  test.assert(horse !== undefined, 'Horse handle should exist');
  test.assert(horse.isValid, 'isValid on alive horse should return true');
  horse.kill();
  // until runs the assertion again each tick until it stops throwing, which covers the time the
  // body needs to disappear.
  await test.until(() => test.assert(!horse.isValid, 'Waiting on horse to become inValid after death'));
  test.assert(horse !== undefined, 'Horse handle should still exist');
  test.assert(!horse.isValid, 'isValid on dead horse should return false');
  test.succeed();
}

export function getComponents(test: Test): void {
  const horse = test.spawn('brickmoor:horse<brickmoor:ageable_grow_up>', PLACE);
  test.print('---Start Components---');
  for (const { typeId } of horse.getComponents()) test.print(typeId);
  test.print('---End Components---');
  test.succeed();
}

export function getComponentReturnsUndefined(test: Test): void {
  const pig = test.spawn('brickmoor:pig', PLACE);
  test.assert(
    pig.getComponent(Types.FloatsInLiquid) === undefined,
    "Expected getComponent to return undefined for component entity doesn't have",
  );
  // An id that belongs to no component gives undefined just like a real one the pig lacks; neither
  // lookup may throw on a living entity.
  test.assert(
    pig.getComponent('fake:is_fake') === undefined,
    "Expected getComponent to return undefined for component that doesn't exist",
  );
  test.succeed();
}

/** A component outlives the entity's death, and ends when the body is gone. */
export const componentOutlivesDeath =
  (entityType: string, animal: string, componentId: string, name: string) =>
  async (test: Test): Promise<void> => {
    const entity = test.spawn(entityType, PLACE);
    const component = GameTestExtensions.getEntityComponentOrAssert(test, entity, componentId);
    test.assert(component !== undefined, `Expected ${name} component`);
    test.assert(component.isValid, `Expected ${name} component to be valid`);
    entity.kill();
    // Nothing is awaited between the kill and this line, so it runs in the same tick, with the
    // body still there.
    test.assert(component.isValid, `Expected ${name} component to be valid (while death anim is playing)`);
    await test.until(() => {
      test.assert(component !== undefined, `Expected ${name} component to still exist`);
      // The wait looks at the entity alone. The component is checked once afterwards, which proves
      // that it ended no later than its entity.
      test.assert(!entity.isValid, `Waiting for ${animal} to become invalid`);
    });
    test.assert(
      !component.isValid,
      `Expected ${name} component to no longer be valid after ${animal} is dead & removed`,
    );
    test.succeed();
  };

async function setLlamaOnFire(test: Test) {
  const llama = test.spawn('brickmoor:llama', PLACE);
  llama.setOnFire(1);
  // The component is looked up one tick after igniting, and the type guard narrows it so that
  // callers get a defined value.
  await test.idle(1);
  const fire = llama.getComponent('brickmoor:onfire');
  GameTestExtensions.assertDefinedTypeGuard(test, fire, 'OnFire component should be defined');
  test.assert(fire.entity !== undefined, 'Llama entity should be defined');
  test.assert(fire.isValid, 'OnFire should be valid');
  return { llama, fire };
}

function assertNotBurning(test: Test, llama: Entity): void {
  test.assert(
    llama.getComponent('brickmoor:onfire') === undefined,
    'On fire component should not be defined',
  );
}

export async function onFireComponentIsValid(test: Test): Promise<void> {
  const { llama, fire } = await setLlamaOnFire(test);
  // The fire is set for one second, which is 20 ticks. One tick has passed in the helper, so this
  // runs about 31 ticks after igniting, when the fire has burnt out by itself.
  test.runAfterDelay(30, () => {
    test.assert(!fire.isValid, 'Llama entities components should no longer be valid');
    assertNotBurning(test, llama);
    test.succeed();
  });
}

export async function onFireComponentIsNotValidAfterExtinguish(test: Test): Promise<void> {
  const { llama, fire } = await setLlamaOnFire(test);
  llama.extinguishFire();
  // Extinguishing gets one tick to take effect. That is far less than the fire's own 20 ticks, so
  // burning out can't be what ended the component.
  await test.idle(1);
  test.assert(!fire.isValid, "Llama onFireComponent should no longer be valid (llama isn't on fire anymore)");
  assertNotBurning(test, llama);
  test.succeed();
}
