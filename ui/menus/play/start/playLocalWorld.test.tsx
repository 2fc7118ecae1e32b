/*
 * Plays worlds through the hook in a mounted screen and watches the engine's reports to see which
 * world is entered. Four buttons stand for worlds that meet different obstacles, and the tests
 * answer the questions that come up. The report log and the mock are shared by the tests and
 * emptied before each one; the engine's pace and its endings are changed where a test needs a
 * late, failed or paused task.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { Button } from '#controls/button/button';
import { TaskState } from '#runtime/catalogue/enums';
import { localWorldListFacet } from '#runtime/catalogue/localWorlds';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { holdAnswers } from '../../../../host/testing/engine';
import { showRoute } from '../../../../host/testing/showRoute';
import { pressGamepad, report, world } from '../../../../host/testing/showScreen';
import { usePlayLocalWorld } from './playLocalWorld';

/**
 * Collects the text of each report, in order, through the spy set up below.
 */
const log: string[] = [];
const onPlay = vi.fn();

/**
 * Looks the world up at the time of the press, so the hook gets the current entry of the list, or
 * undefined when no world has that id.
 */
function PlayButtons() {
  const play = usePlayLocalWorld(onPlay);
  const playById = useFacetCallback(
    (list) => (id: string) => play(list.localWorlds.find((each) => each.id === id)),
    [play],
    [useSharedFacet(localWorldListFacet)],
  );
  return ['w1', 'w4', 'w5', 'w6'].map((id) => (
    <Button key={id} onClick={() => playById(id)}>
      {`Play ${id}`}
    </Button>
  ));
}

beforeEach(() => {
  // Emptied in place, because the spy and the helpers hold on to this same array.
  log.length = 0;
  onPlay.mockClear();
  // Set before the screen is shown, so that no report slips past the log.
  vi.spyOn(report, 'did').mockImplementation((text) => void log.push(text));
  showRoute('/play', PlayButtons, '/play');
});

const play = (id: string) => userEvent.click(page.getByText(`Play ${id}`));
const answer = (text: string) => userEvent.click(page.getByText(text));
/**
 * Compares the whole log, so a second start or a start of another world fails as well.
 */
const entered = (id: string) => vi.waitFor(() => expect(log).toEqual([`enters the world ${id}`]));
const copies = () =>
  world.read('zodired.localWorldList').localWorlds.filter(({ name }) => name.startsWith('Copy')).length;

test('a world starts, and leaves no result behind', async () => {
  await play('w1');
  await entered('w1');
  await vi.waitFor(() => expect(world.read('zodired.worldStartup').startLocalWorldResult).toBe(null));
  expect(world.read('zodired.notificationOptions').doNotShowOldWorldsWarning).toBe(true);
});

test('a second press changes nothing while a world is on its way', async () => {
  // The elements are looked up first and clicked without waiting in between. An awaited click
  // would give the first start time to move on before the second press.
  const buttons = ['Play w1', 'Play w5'].map((text) => page.getByText(text).element() as HTMLElement);
  for (const button of buttons) button.click();
  await entered('w1');
  expect(onPlay.mock.calls).toEqual([['w1']]);
});

test.each([
  ['copied first', [], 1],
  ['only played when the player unticks the copy', ['Keep a copy'], 0],
])('a world that this version changes is %s', async (_, ticks, expected) => {
  await play('w4');
  // With no ticks the box keeps its default, and the test expects one copy; one click on it turns
  // the copy off.
  for (const tick of ticks) await answer(tick);
  // Exact, because the labels of the four buttons contain the word Play too.
  await userEvent.click(page.getByText('Play', { exact: true }));
  await entered('w4');
  expect(copies()).toBe(expected);
});

test('a world is copied once, however late the game tells that it does', async () => {
  await play('w4');
  // Set after the question has opened, so only the commands that follow the answer are counted.
  const commands = vi.spyOn(world, 'onCommand');
  const answerLate = holdAnswers();
  await userEvent.click(page.getByText('Play', { exact: true }));
  // Pressed while the engine's answer is held back: the game hasn't yet told that it is copying,
  // and still no second question may appear.
  await play('w4');
  expect(page.getByText('Keep a copy').query()).toBeNull();
  answerLate();
  await entered('w4');
  expect(commands.mock.calls.filter(([, command]) => command === 'run')).toHaveLength(1);
});

test('the player can turn back before old experiments, and come again', async () => {
  await play('w5');
  // Nothing is focused by the test beforehand, so the press lands on the dialog's own first
  // choice, which must not start the world.
  pressGamepad('A');
  await play('w5');
  expect(log).toEqual([]);
  await answer('Play anyway');
  await entered('w5');
});

test('a world in the cloud starts once it is here, and not when it does not come', async () => {
  // Makes the first fetch fail; the second press is expected to succeed.
  world.endings.choose('Fetching a world from the cloud', 'FAILED');
  const syncState = () => world.read('zodired.worldCloudSyncFacet').syncWorldTaskState;
  await play('w6');
  // The failure has to be there before the next press, since a press during a running attempt
  // changes nothing.
  await vi.waitFor(() => expect(syncState()).toBe(TaskState.FAILED));
  await play('w6');
  await entered('w6');
  expect(syncState()).toBe(TaskState.IDLE);
});

test('a world that comes from the cloud while another screen is shown doesn’t start afterwards', async () => {
  // Keeps the fetch from ending by itself, so the test can finish it by hand once the other screen
  // is shown.
  world.stepMs = Number.POSITIVE_INFINITY;
  await play('w6');
  const { history } = world.read('core.router');
  history.push('/elsewhere');
  world.change('zodired.worldCloudSyncFacet', (sync) => {
    sync.syncWorldTaskState = TaskState.DONE;
  });
  // The reset to idle shows that the task has noticed the end of the fetch, so a wrong start would
  // have had its chance.
  await vi.waitFor(() =>
    expect(world.read('zodired.worldCloudSyncFacet').syncWorldTaskState).toBe(TaskState.IDLE),
  );
  world.stepMs = 10;
  history.goBack();
  // Starting another world proves two things: w6 isn't in the log, and the abandoned attempt
  // doesn't block the next one.
  await play('w1');
  await entered('w1');
});
