/*
 * Plays the missing-dependencies question through against the simulated game, from a refused start
 * to a fetch that succeeds or fails, and checks the progress figures apart from that. A small
 * screen puts a play button next to the dialogs, and `play` brings it as far as the question. The
 * gamepad tests go on from there and, for a failure, first choose how the next download is to end.
 * The table at the bottom calls the progress functions directly with made-up data, so it needs no
 * screen.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { Button } from '#controls/button/button';
import { TaskState } from '#runtime/catalogue/enums';
import { PackDownloadStatus, TemplateDownloadStatus } from '#runtime/catalogue/templatesAndPacks';
import { createStaticFacet } from '#runtime/facets/values';
import { showRoute } from '../../../../host/testing/showRoute';
import { hear, pressGamepad, report, spoken, world } from '../../../../host/testing/showScreen';
import { playedWorldId } from '../start/playedWorld';
import { useStartLocalWorld } from '../start/startLocalWorld';
import { fetchProgress, isFetching } from './dependencyDownload';
import { MissingDependencies } from './missingDependencies';

const worldId = createStaticFacet('w7');

function Screen() {
  const start = useStartLocalWorld();
  return (
    <>
      <Button onClick={() => start('w7')}>Play</Button>
      <MissingDependencies worldId={worldId} />
    </>
  );
}

/** Presses play for a world that lacks packs and a template. */
async function play() {
  // The spy sits on an object that the tests share, so it is taken off when the test ends;
  // otherwise the calls of one test would still count in the next.
  const did = vi.spyOn(report, 'did');
  onTestFinished(() => did.mockRestore());
  // Names the same world as the button and the dialogs of the screen, before the screen is shown.
  playedWorldId.set('w7');
  showRoute('/play', Screen, '/play');
  await hear('Play . Button .');
  pressGamepad('A');
  await hear(/Download and play . Button/);
  return did;
}

test('fetches packs and template, and starts the world then', async () => {
  const did = await play();
  pressGamepad('A');
  await vi.waitFor(() => expect(did).toHaveBeenCalledWith('enters the world w7'));
  const told = spoken.join();
  // Only the end of the verb is matched, so it doesn't matter whether the second item is heard
  // while it is downloaded or while it is installed.
  expect(told).toMatch(/ing 2 of 2/);
  // the question never came back in between
  expect(told.match(/Something is missing/g)).toHaveLength(1);
});

test('tells why the template can’t be had', async () => {
  await play();
  // Must come before the press that starts the fetch, as it settles how that download ends.
  world.endings.choose('Downloading a template', 'DownloadFailed');
  pressGamepad('A');
  await hear(/^The download has failed/);
  pressGamepad('A');
  await hear(/Download and play . Button/);
});

test('asks again when a download fails, and starts nothing', async () => {
  const did = await play();
  world.endings.choose('Downloading packs of a world', 'NoInternet');
  pressGamepad('A');
  // The question has been heard once already in `play`, so the failure is awaited first; what is
  // heard next then belongs to the time after it.
  await vi.waitFor(() =>
    expect(world.read('zodired.worldPackages').packDownloadTaskState).toBe(TaskState.FAILED),
  );
  await hear(/Download and play . Button/);
  pressGamepad('B');
  await hear('Play . Button .');
  expect(did).not.toHaveBeenCalledWith('enters the world w7');
  // Closing the question also cancels the pack download, which takes the task from FAILED back to
  // IDLE.
  expect(world.read('zodired.worldPackages').packDownloadTaskState).toBe(TaskState.IDLE);
});

const { RUNNING, IDLE } = TaskState;

test.each([
  ['nothing yet', IDLE, PackDownloadStatus.Idle, TemplateDownloadStatus.Fail, false, 0],
  ['packs on their way', RUNNING, PackDownloadStatus.Downloading, TemplateDownloadStatus.Fail, true, 0.2],
  ['packs that are installed', RUNNING, PackDownloadStatus.Importing, TemplateDownloadStatus.Fail, true, 0.7],
  ['packs that are there', IDLE, PackDownloadStatus.Completed, TemplateDownloadStatus.Fail, true, 0],
  [
    'a template that is installed',
    IDLE,
    PackDownloadStatus.Idle,
    TemplateDownloadStatus.Importing,
    false,
    0.8,
  ],
])(
  'the bar with %s',
  (_, packDownloadTaskState, packDownloadStatus, downloadingStatus, isShown, expected) => {
    // With packs at 0.4 and the template at 0.6, each item fills half the bar while it downloads
    // and the other half while it is installed: 0.4 / 2 = 0.2, 0.5 + 0.4 / 2 = 0.7 and 0.5 + 0.6 /
    // 2 = 0.8.
    const packs = { packDownloadTaskState, packDownloadStatus, packDownloadProgress: 0.4 };
    const template = { downloadingTaskState: IDLE, downloadingStatus, downloadingProgressPercent: 0.6 };
    expect([isFetching(packs, template), fetchProgress(packs, template)]).toEqual([isShown, expected]);
  },
);
