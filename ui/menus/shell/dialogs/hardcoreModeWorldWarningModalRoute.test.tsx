/*
 * Runs the route in an app shell with a real history and a recording join, once for each setting
 * of answersLater. It checks that consent leaves the warning before joining, and that the warning
 * below it in the history can still be cancelled.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { AppShell } from '#app/appShell';
import { Route } from '#router/route';
import { zodiredTokenCollection } from '#theme/collections/zodired';
import { testEngine } from '../../../../host/testing/engine';
import { report, showPage, world } from '../../../../host/testing/showScreen';
import { messages } from '../../../../host/ui/world/messages';
import { servers } from '../../../../host/ui/world/servers';
import { HardcoreModeWorldWarningModalRoute } from './hardcoreModeWorldWarningModalRoute';

test.each([false, true])(
  'goes back once and joins, also when the game answers later: %s',
  async (isLater) => {
    const joined: string[] = [];
    showPage(
      <AppShell defaultRoute="/home" semanticCollection={zodiredTokenCollection}>
        <Route route="/home" component={() => null} />
        <Route route="/warning/:velkorId?" component={HardcoreModeWorldWarningModalRoute} />
      </AppShell>,
      { ...messages(world, report.did), ...servers(world) },
    );
    const { history } = world.read('core.router');
    const paths = () => history.list.map(({ pathname }) => pathname);
    // Notes the history at the moment of the call, so the expected text proves that goBack came
    // before join.
    world.change('zodired.networkWorldJoiner', (joiner) => {
      joiner.joinVelkorWorld = (id) => void joined.push(`${id} after ${paths()}`);
    });
    history.push('/play');
    history.push('/warning/8');
    // The encoded slash must come out decoded: the join is expected for 7/1.
    history.push('/warning/7%2F1');
    testEngine.answersLater = isLater;
    await userEvent.click(page.getByText('Go on'));
    await vi.waitFor(() => expect(joined).toEqual(['7/1 after /home,/play,/warning/8']));
    // The warning for 8 is now showing, and cancelling it must remove exactly one entry.
    await userEvent.click(page.getByText('Go back'));
    await vi.waitFor(() => expect(paths()).toEqual(['/home', '/play']));
    testEngine.answersLater = false;
  },
);
