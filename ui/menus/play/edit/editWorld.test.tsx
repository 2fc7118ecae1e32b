import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { hear, pressGamepad, world } from '../../../../host/testing/showScreen';
import { EditWorldRoute } from './editWorldRoute';

const editor = () => world.read('zodired.worldEditor');
const names = () => world.read('zodired.localWorldList').localWorlds.map(({ name }) => name);

/** Opens a world, and gives it another name if it is to have changes. */
async function open(id: string, newName?: string) {
  showRoute('/edit-world/:id/:tab/:worldTemplateId?', EditWorldRoute, `/edit-world/${id}/general`);
  await hear(/Play . Button/);
  if (newName)
    world.change('zodired.worldEditor', ({ worldData }) => {
      worldData.general.worldName = newName;
    });
}

test.each([
  ['an unchanged world', undefined, [], '/before', 'Harbour Town'],
  ['saved changes', 'Port', ['Save'], '/before', 'Port'],
  ['lost changes', 'Port', ["Don't save"], '/before', 'Harbour Town'],
])('the player leaves %s behind', async (_, newName, answers, path, name) => {
  await open('w1', newName);
  pressGamepad('B');
  for (const answer of answers) await userEvent.click(page.getByText(answer, { exact: true }));
  await vi.waitFor(() => expect(currentPath()).toBe(path));
  await vi.waitFor(() => expect(editor().currentWorldId).toBe('uninitialized'));
  expect(names()).toContain(name);
});
