import { Vector3Utils } from '@brickmoor/math';
import { registerAsync, Tags, type Test } from '@brickmoor/server-gametest';
import {
  CRAFTING_RECIPES_BVT,
  CRAFTING_RECIPES_RC,
  CRAFTING_RECIPES_TOOLS,
  type RecipeRecord,
} from './craftingRecipes';
import { GameTestExtensions } from './GameTestExtensions';
import { registerTests } from './registerTests';

const CRAFTER = 'generic:crafter';

const crafterPlace = { x: 2, y: 2, z: 1 };
const powerPlace = { x: 3, y: 2, z: 1 };
const chestPlace = { x: 1, y: 2, z: 1 };

/** Each craft relies on the one before having used up what lay in the crafter. */
export function generateCrafterTest(recipes: readonly RecipeRecord[]): (test: Test) => Promise<void> {
  return async (test) => {
    const location = Vector3Utils.toString(test.worldBlockLocation(crafterPlace), { delimiter: ' ' });
    const dimension = test.getDimension();
    const { container: chest } = GameTestExtensions.getBlockComponentOrAssert(
      test,
      test.getBlock(chestPlace),
      'inventory',
    );
    GameTestExtensions.assertDefinedTypeGuard(
      test,
      chest,
      'Inventory container on output chest should be defined',
    );
    for (const { recipe, output_item, amount } of recipes) {
      chest.clearAll();
      recipe.flat().forEach((item, slot) => {
        if (item !== '') dimension.runCommand(`replaceitem block ${location} slot.container ${slot} ${item}`);
      });
      await test.idle(1);
      test.pulseRedstone(powerPlace, 2);
      await test.idle(8);
      const output = chest.getItem(0);
      GameTestExtensions.assertDefinedTypeGuard(test, output, 'Some output item was expected to be produced');
      test.assert(
        output.typeId === `brickmoor:${output_item}`,
        `Expected ${output_item} to be crafted but got ${output.typeId}`,
      );
      test.assert(
        output.amount === amount,
        `Expected ${amount} ${output_item} items to be crafted but got ${output.amount}`,
      );
      await test.idle(1);
    }
    test.succeed();
  };
}

const tables = [
  { recipes: CRAFTING_RECIPES_BVT, tags: ['zq_bvt'] },
  { recipes: CRAFTING_RECIPES_RC, tags: ['zq_vg_rc'] },
  { recipes: CRAFTING_RECIPES_TOOLS, tags: ['zq_vg_rc', 'zq_bvt'] },
];

for (const { recipes, tags } of tables) {
  const tests = Object.entries(recipes).map(
    ([name, records]) => [name, CRAFTER, 20 * records.length, generateCrafterTest(records)] as const,
  );
  registerTests(registerAsync, 'zq_crafter', [...tags, Tags.suiteDefault], tests);
}
