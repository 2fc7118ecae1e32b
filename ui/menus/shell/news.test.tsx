/*
 * Tests where and how often the shell tells the player that a join or a download has failed. Each
 * row of the table writes a failed result straight into the world's facets while the inbox is
 * open, so no real join has to run. The last test drives a join to the timeline demand and then
 * goes back.
 */
import { expect, test, vi } from 'vitest';
import { TaskState } from '#runtime/catalogue/enums';
import type { FacetName, FacetValues } from '#runtime/catalogue/facetValues';
import {
  JoinServerResult,
  JoinVelkorResult,
  type NetworkWorldJoinerData,
} from '#runtime/catalogue/networkWorlds';
import { VelkorBackupsState } from '#runtime/catalogue/velkorWorlds';
import { showMenus } from '../../../host/testing/showMenus';
import { hear, pressGamepad, world } from '../../../host/testing/showScreen';
import { frames } from '../../../host/testing/time';

const tell = <N extends FacetName>(name: N, members: Partial<FacetValues[N]>) =>
  world.change(name, (record) => Object.assign(record as object, members));
/**
 * Gives back a function, so the result is written when the test calls it and not when the table is
 * built.
 */
const failJoin = (result: Partial<NetworkWorldJoinerData>) => () =>
  tell('zodired.networkWorldJoiner', result);
const dialog = () => document.querySelector('.modal');

test.each([
  [
    'joining a Velkor',
    failJoin({ joinVelkorResult: JoinVelkorResult.CannotConnectToVelkor }),
    /^We can't reach the Velkor/,
  ],
  [
    'joining a friend',
    failJoin({ joinFriendServerResult: JoinServerResult.UnknownError }),
    /^We couldn't join your friend/,
  ],
  [
    'joining a featured server',
    failJoin({ joinThirdPartyServerResult: JoinServerResult.UnknownError }),
    /^You didn’t get in/,
  ],
  [
    'joining an added server',
    failJoin({ joinExternalServerResult: JoinServerResult.UnknownError }),
    /^You didn’t get in/,
  ],
  [
    'downloading the world of a Velkor',
    () => tell('zodired.velkorBackupsQueries', { velkorBackupsState: VelkorBackupsState.DownloadError }),
    /^The world was not downloaded/,
  ],
])('that %s has failed is told wherever the player is, and only there', async (_, fail, told) => {
  showMenus('/inbox/invites');
  await hear(/^Invitations/);
  fail();
  await hear(told);
  pressGamepad('A');
  await vi.waitFor(() => expect(dialog()).toBeNull());
  // A second screen shows that the closed dialog doesn't return when the route changes.
  world.read('core.router').history.push('/play/all');
  await hear(/^Play/);
  expect(dialog()).toBeNull();
});

test('who backs out of the timeline demand hears no more of the join that has led there', async () => {
  showMenus('/edit-velkor-world/71/general?joinVelkor');
  world.stepMs = 10;
  world.endings.choose('Joining a Velkor', 'TimelineRequired');
  const { history } = world.read('core.router');
  await vi.waitFor(() => expect(history.list.at(-1)?.pathname).toBe('/timeline-opt-in-required/71'));
  // The join must have come to rest before the way back is taken; otherwise the check could pass
  // while the task is still running.
  await vi.waitFor(() =>
    expect(world.read('zodired.networkWorldJoiner').joinVelkorTaskState).toBe(TaskState.IDLE),
  );
  history.goBack();
  // An absent dialog can't be waited for, so five frames give it time to appear.
  await frames(5);
  expect(dialog()).toBeNull();
});
