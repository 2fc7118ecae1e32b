/*
 * Checks which dialogs `WorldOperationModals` and `JoinNews` open for what the game reports, and
 * how they go away again. Small helpers write results and task states into the simulated game's
 * facets, and others read the text of the open dialog. The tables cover reports that need an
 * answer and reports that must stay silent. The last test mixes questions with running tasks in
 * all orders on a single screen, so every round has to leave that screen without a dialog.
 */
import { expect, test, vi } from 'vitest';
import { OperationState, TaskState } from '#runtime/catalogue/enums';
import type { FacetName, FacetValues } from '#runtime/catalogue/facetValues';
import { BackupResult, ImportWorldResult, StartWorldResult } from '#runtime/catalogue/localWorlds';
import { JoinServerResult } from '#runtime/catalogue/networkWorlds';
import { PackDownloadError } from '#runtime/catalogue/templatesAndPacks';
import { createStaticFacet } from '#runtime/facets/values';
import { showRoute } from '../../../../host/testing/showRoute';
import { pressGamepad, world } from '../../../../host/testing/showScreen';
import { textOf } from '../../../../host/ui/world/texts';
import { JoinNews } from '../join/joinNews';
import { playedWorldId } from '../start/playedWorld';
import { SelectedWorldContext } from '../worlds/selectedWorld';
import { WorldOperationModals } from './worldOperationModals';

/**
 * The selection is fixed to 'w7', and its setter does nothing, so giving up a start leaves the
 * selected world as it was.
 */
const selected = { getSelectedWorldId: () => createStaticFacet('w7'), setSelectedWorldId() {} };
const Worlds = () => (
  <SelectedWorldContext value={selected}>
    <WorldOperationModals />
  </SelectedWorldContext>
);
function show() {
  // Matches the selected world, so a failed start counts as one that was begun here; a test below
  // changes it to 'w2' to get silence.
  playedWorldId.set('w7');
  showRoute('/play/:tab', Worlds, '/play/all', <JoinNews />);
}

/**
 * Gives an empty string when no dialog is open, which is what `isGone` waits for.
 */
const dialog = () => document.querySelector('.modal')?.textContent ?? '';
const says = (key: string) => vi.waitFor(() => expect(dialog()).toContain(textOf(`kwui.${key}`)));
const isGone = () => vi.waitFor(() => expect(dialog()).toBe(''));

/**
 * Writes into the existing record, so members that a test does not name keep their values.
 */
const tell = <N extends FacetName>(name: N, members: Partial<FacetValues[N]>) =>
  world.change(name, (record) => Object.assign(record as object, members));
const start = (startLocalWorldResult: StartWorldResult) =>
  tell('zodired.worldStartup', { startLocalWorldResult });
const join = (joinFriendServerResult: JoinServerResult) =>
  tell('zodired.networkWorldJoiner', { joinFriendServerResult });
/**
 * The outcome of a copy lies one level deeper than that of a start, inside the backup task, and
 * its `result` is replaced as a whole.
 */
const copy = (backupResult: BackupResult) =>
  world.change('zodired.worldStartup', ({ backupThenStartLocalWorld }) =>
    Object.assign(backupThenStartLocalWorld, { result: { backupResult } }),
  );
const importWorld = (members: { state?: OperationState; progress?: number; result?: ImportWorldResult }) =>
  world.change('zodired.worldTransfer', (transfer) => Object.assign(transfer.importWorld, members));
const sync = (syncWorldTaskState: TaskState) => tell('zodired.worldCloudSyncFacet', { syncWorldTaskState });

// Each row holds the text key that must appear, which also names the test, and the report that
// should bring it up.
test.each([
  ['PlayScreen.unexpectedLaunchErrorModal.title', () => start(StartWorldResult.WorldNotInLevelList)],
  [
    'PlayScreen.unexpectedLaunchErrorModal.missmatchingGameVersion',
    () => start(StartWorldResult.WorldSavedInNewerVersion),
  ],
  ['PlayScreen.missingDependenciesModal.title', () => start(StartWorldResult.MissingDependencies)],
  ['PlayScreen.cloudSyncWorldConnectionError.title', () => sync(TaskState.FAILED)],
  ['PlayScreen.insufficientDiskSpaceModal.title', () => copy(BackupResult.InsufficientDiskSpace)],
  ['PlayScreen.unknownErrorModal.title', () => copy(BackupResult.IncorrectWorldId)],
  [
    'PlayScreen.importWorldErrorModal.unknownError.title',
    () => importWorld({ result: ImportWorldResult.FailureZipError }),
  ],
  [
    'FriendsDrawer.joinFriendServerErrorModal.UnknownError.title',
    () => join(JoinServerResult.InvalidUserError),
  ],
  [
    'FriendsDrawer.joinFriendServerErrorModal.blockedByVersion.title',
    () => join(JoinServerResult.BlockedByVersionError),
  ],
  [
    'CreateNewWorld.resourcePacks.downloadNoInternetTitle',
    () => tell('zodired.worldPackages', { packDownloadError: PackDownloadError.NoInternet }),
  ],
  [
    'CreateNewWorld.resourcePacks.errorUnknownTitle',
    () => tell('zodired.worldPackages', { packDownloadError: PackDownloadError.HasPendingOrActiveImports }),
  ],
])('%s stands until the player has answered', async (text, report) => {
  show();
  report();
  await says(text);
  // The dialog about a friend's world hides its close button and is answered with A on its one
  // button; the others are dismissed with B.
  pressGamepad(text.includes('joinFriend') ? 'A' : 'B');
  await isGone();
});

test.each([
  ['a ban from friends’ worlds', () => join(JoinServerResult.UserBannedError)],
  [
    'an import that the player has stopped',
    () => importWorld({ result: ImportWorldResult.InterruptedByUser }),
  ],
  [
    'what another world lacks than the one that was pressed here',
    () => {
      // The start now belongs to 'w2' while the list still has 'w7' selected, so the missing
      // dependencies are not for this screen to tell.
      playedWorldId.set('w2');
      start(StartWorldResult.MissingDependencies);
    },
  ],
  ['an import without progress', () => importWorld({ state: OperationState.InProgress, progress: 0 })],
])('no dialog tells of %s', (_, report) => {
  show();
  report();
  expect(dialog()).toBe('');
});

test('a start that another one has overtaken is told neither here nor with the settings of a world', async () => {
  show();
  start(StartWorldResult.StartupAlreadyInProgress);
  // No dialog asks about this result, yet it is cleared. Waiting for null makes sure that the
  // screen has dealt with it before the check that nothing is shown.
  await vi.waitFor(() => expect(world.read('zodired.worldStartup').startLocalWorldResult).toBeNull());
  expect(dialog()).toBe('');
});

/**
 * Puts each item first in turn, followed by every order of the rest: ['a', 'b'] gives ['a', 'b']
 * and ['b', 'a']. Items are left out by index, so equal ones would both be kept. The empty list
 * has to give one empty order, or the recursion would yield nothing at all.
 */
const permutations = <T,>(items: readonly T[]): (readonly T[])[] =>
  items.length === 0
    ? [[]]
    : items.flatMap((item, at) =>
        permutations(items.filter((_, index) => index !== at)).map((others) => [item, ...others]),
      );

test('in whatever order the game reports, each answer takes away one dialog, and what only waits stays behind', async () => {
  const reports = {
    start: () => start(StartWorldResult.UnknownError),
    join: () => join(JoinServerResult.UnknownError),
    sync: () => sync(TaskState.RUNNING),
    import: () => importWorld({ state: OperationState.InProgress, progress: 0.5 }),
  };
  const titles = {
    start: 'PlayScreen.unexpectedLaunchErrorModal.title',
    join: 'FriendsDrawer.joinFriendServerErrorModal.UnknownError.title',
    sync: 'PlayScreen.cloudSyncWorldProgressModal.title',
    import: 'PlayScreen.importWorldProgressModal.title',
  };
  show();
  // Four names make 24 orders.
  for (const order of permutations(['start', 'join', 'sync', 'import'] as const)) {
    for (const name of order) reports[name]();
    // The question reported last lies on top and is answered first. For start, sync, join, import
    // that means join, then start. `filter` makes a new array, so `reverse` leaves `order` as it
    // was for its second use below.
    const questions = order.filter((name) => name === 'start' || name === 'join').reverse();
    for (const name of questions) {
      await says(titles[name]);
      pressGamepad('A');
    }
    // Progress dialogs stay behind the questions and show once those are answered, again the
    // latest first: in the same example import, then sync.
    const [first, second] = order.filter((name) => name === 'sync' || name === 'import').reverse();
    if (first) await says(titles[first]);
    // Ending the task in front must uncover the other one, which is still running.
    if (first === 'sync') sync(TaskState.IDLE);
    else importWorld({ state: OperationState.Idle, progress: 0 });
    if (second) await says(titles[second]);
    // Both tasks go back to idle whichever was ended before, so the next order starts from the
    // same state.
    sync(TaskState.IDLE);
    importWorld({ state: OperationState.Idle, progress: 0 });
    await isGone();
  }
});
