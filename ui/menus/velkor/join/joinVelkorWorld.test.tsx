/*
 * Tests joining a Velkor from the press of a button to the error dialogs, in a real browser page
 * with a simulated game behind it. A small screen joins through useJoinVelkorWorld and shows
 * VelkorJoinErrorModals beside it. The simulated joiner only records calls and changes its task
 * state, and each test ends the join itself with endJoin. What happened is read from one shared
 * log, whose order matters, and from the dialog in the document.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { Button } from '#controls/button/button';
import { Platform } from '#runtime/catalogue/deviceEnums';
import { JoinVelkorSource, TaskState } from '#runtime/catalogue/enums';
import { JoinVelkorResult } from '#runtime/catalogue/networkWorlds';
import { UnwrapFacet } from '#runtime/facets/components';
import { useFacetWrap } from '#runtime/facets/hooks';
import { createFacet } from '#runtime/facets/values';
import { pressGamepad, report, showScreen, world } from '../../../../host/testing/showScreen';
import { options } from '../../../../host/ui/world/options';
import { players } from '../../../../host/ui/world/players';
import { servers } from '../../../../host/ui/world/servers';
import { services } from '../../../../host/ui/world/services';
import { texts } from '../../../../host/ui/world/texts';
import { velkorStories } from '../../../../host/ui/world/velkorStories';
import { useJoinVelkorWorld } from './joinVelkorWorld';
import { lastVelkorJoin } from './lastVelkorJoin';
import { VelkorJoinErrorModals } from './velkorJoinErrorModals';

const worldId = createFacet({ initialValue: '71' });
/**
 * Collects telemetry, joins and clears in one list, so that tests can check their order against
 * each other.
 */
const log: string[] = [];

function JoinScreen({ id }: { id: string }) {
  const join = useJoinVelkorWorld({
    worldId: useFacetWrap(id),
    screen: 'Test',
    button: 'Play',
    telemetryLocation: JoinVelkorSource.PlayScreen,
    velkorConnectionFlow: JoinVelkorSource.PlayScreen,
  });
  return (
    <>
      <Button onClick={join}>Play</Button>
      <VelkorJoinErrorModals />
    </>
  );
}

/**
 * Plays the game's part by setting state and result in one change, so no reader sees a new state
 * with an old result. Without a second argument the result is Ok.
 */
const endJoin = (joinVelkorTaskState: TaskState, joinVelkorResult = JoinVelkorResult.Ok) =>
  world.change('zodired.networkWorldJoiner', (joiner) =>
    Object.assign(joiner, { joinVelkorTaskState, joinVelkorResult }),
  );

beforeEach(() => {
  // The log and the id live outside the tests, so what one test leaves must be undone before the
  // next.
  log.length = 0;
  worldId.set('71');
  const telemetry = (event: string) => void log.push(event);
  // The key mounts a fresh JoinScreen for each id, as when the player moves to another Velkor's
  // page.
  showScreen(<UnwrapFacet data={worldId}>{(id) => <JoinScreen key={id} id={id} />}</UnwrapFacet>, {
    ...services(world, { ...report, telemetry }),
    ...options(report),
    ...players(world, report),
    ...servers(world),
    ...velkorStories(world),
  });
  // Must come after showScreen, which sets up the world whose joiner is altered here.
  world.change('zodired.networkWorldJoiner', (joiner) => {
    joiner.joinVelkorWorld = (id, source) => {
      // The option is read at the moment of the join, so the log shows whether the permission was
      // in place before the game was asked.
      const isOverData = world.read('zodired.options').useMobileDataOnce;
      log.push(`join ${id} from ${JoinVelkorSource[source]}${isOverData ? ' over mobile data' : ''}`);
      // The join stays running until a test ends it, which leaves time for a second press or a
      // change of screen.
      endJoin(TaskState.RUNNING);
    };
    joiner.clearJoinVelkorTaskState = () => {
      log.push('clear');
      endJoin(TaskState.IDLE);
    };
  });
});

test('joins once, however often the player presses, and clears a join that is done', async () => {
  const play = page.getByText('Play');
  await userEvent.click(play);
  await userEvent.click(play);
  endJoin(TaskState.DONE);
  const pressed = 'TestScreen_PlayButton_ZirvoUI pressed';
  // Both presses are reported but only one join follows, because the first is still running at the
  // second press. The clear comes last, after the task is done.
  await vi.waitFor(() => expect(log).toEqual([pressed, 'join 71 from PlayScreen', pressed, 'clear']));
});

const { FAILED } = TaskState;

const noSkin = 'JoinVelkorsServerError.invalidMultiplayerSkin';
const tooMany = 'JoinVelkorsServerError.memberOfTooManyVelkors';
const unknown = 'JoinVelkorsServerError.unknown';

// Each row holds the result, the text for a join from elsewhere and the text for one from the
// Velkors tab. Undefined in the last place means that no dialog is expected.
test.each([
  [JoinVelkorResult.InvalidCrossPlatformMultiplayerSkin, noSkin, noSkin],
  [JoinVelkorResult.MissingPlatformMembership, 'JoinVelkorsServerError.noPlatformSubscription', unknown],
  [JoinVelkorResult.MultiplayerPrivilegeBlocked, 'multiplayerBlockedModal', unknown],
  [JoinVelkorResult.MobileDataBlockedAndNoWifi, 'MobileDataBlockedModal', unknown],
  [JoinVelkorResult.MemberOfTooManyVelkors, tooMany, tooMany],
  [JoinVelkorResult.TimelineRequired, unknown, undefined],
])(
  'result %i is explained by %s, or by %s to who comes from the Velkors tab, until they close it',
  (result, scope, fromTab) => {
    // Gives undefined when no dialog is open, which is what the TimelineRequired row compares
    // with.
    const title = () => document.querySelector('.modal .title-bar')?.textContent;
    lastVelkorJoin.set({ velkorId: '71' });
    endJoin(FAILED, result);
    // A join with no connection flow recorded counts as one from the tab. For undefined the &&
    // passes it on instead of looking up a text.
    expect(title()).toBe(fromTab && texts[`kwui.${fromTab}.title`]);
    // Only the origin changes, not the result: the open dialog has to follow lastVelkorJoin by
    // itself.
    lastVelkorJoin.set({ velkorId: '71', velkorConnectionFlow: JoinVelkorSource.EditWorld });
    expect(title()).toBe(texts[`kwui.${scope}.title`]);
    pressGamepad('B');
    // Closing goes through the joiner: the clear sets the task to idle with result Ok, and that
    // takes the dialog away.
    expect([log, document.querySelector('.modal')]).toEqual([['clear'], null]);
  },
);

test('a Velkor can be played once over mobile data from the screen of another', async () => {
  await userEvent.click(page.getByText('Play'));
  await vi.waitFor(() =>
    expect(world.read('zodired.networkWorldJoiner').joinVelkorTaskState).toBe(TaskState.RUNNING),
  );
  // The screen for 71 is unmounted while its join still runs, so the retry cannot lean on that
  // screen and must remember the Velkor.
  worldId.set('72');
  endJoin(FAILED, JoinVelkorResult.MobileDataBlockedAndNoWifi);
  await userEvent.click(page.getByTestId('play-once-with-data'));
  // The failed join is cleared before the new one starts, and the new one is for 71 although the
  // page shows 72.
  await vi.waitFor(() =>
    expect(log.slice(-2)).toEqual(['clear', 'join 71 from PlayScreen over mobile data']),
  );
  endJoin(FAILED, JoinVelkorResult.MobileDataBlockedAndNoWifi);
  // The permission held for one join, so a second failure of the same kind has to offer the button
  // again.
  expect(page.getByTestId('play-once-with-data').query()).not.toBeNull();
});

test('a join that the game has begun offers no way to the Velkor that the player was at before', async () => {
  await userEvent.click(page.getByText('Play'));
  // Makes sure that there was a remembered join, or its absence later on would prove nothing.
  await vi.waitFor(() => expect(lastVelkorJoin.get()).toBeDefined());
  endJoin(TaskState.DONE);
  await vi.waitFor(() => expect(log.at(-1)).toBe('clear'));
  endJoin(FAILED, JoinVelkorResult.MobileDataBlockedAndNoWifi);
  // With the remembered join gone there is nothing to retry, so the general error stands in place
  // of the mobile data dialog.
  expect(document.querySelector('.modal .title-bar')?.textContent).toBe(texts[`kwui.${unknown}.title`]);
});

test('a PlayStation makes its own offer, once for each join', () => {
  const showPremiumNetworkUpsellModal = vi.fn();
  const tellOfAccount = () =>
    world.change('zodired.userAccount', (account) =>
      Object.assign(account, { hasPremiumNetworkAccess: false, showPremiumNetworkUpsellModal }),
    );
  tellOfAccount();
  world.change('core.deviceInformation', (device) => {
    device.platform = Platform.PS5;
  });
  // The count grows with the rounds: one call after the first failed join, two after the second.
  for (const times of [1, 2]) {
    // a game may keep the last result until there is a new one
    endJoin(TaskState.RUNNING, JoinVelkorResult.MissingPlatformMembership);
    // The result is the same as in the running state before; only the end of the task makes it a
    // new failure.
    endJoin(FAILED, JoinVelkorResult.MissingPlatformMembership);
    // Changes the account without a new failure, which must not bring the offer up again.
    tellOfAccount();
    expect(showPremiumNetworkUpsellModal).toHaveBeenCalledTimes(times);
  }
  // The console's own offer takes the place of the dialog, and nothing was joined or cleared by
  // the page.
  expect([log, document.querySelector('.modal')]).toEqual([[], null]);
});
