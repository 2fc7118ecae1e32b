/*
 * Tests the tab of the timeline on two levels. A table checks timelineTabState and viewEventOf as
 * plain functions. The other tests show the tab on its route and act as the player would, by click
 * or gamepad, waiting for what is narrated or visible before they go on. They change the game's
 * data through world, and so see how the tab reacts to a service that is slow or refuses.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { InputMethod } from '#runtime/catalogue/deviceEnums';
import { FetchStatus, PostStatus } from '#runtime/catalogue/enums';
import {
  StoriesOptIn,
  type VelkorsStoriesSessionsData,
  type VelkorsStoriesSettingsData,
} from '#runtime/catalogue/velkorStories';
import { showRoute } from '../../../../host/testing/showRoute';
import { hear, pressGamepad, report, spoken, switchDevice, world } from '../../../../host/testing/showScreen';
import { type TimelineTabState, timelineTabState, viewEventOf } from './timelineTabState';
import { VelkorsStoriesTimelineTab } from './velkorsStoriesTimelineTab';

const { OptedIn, OptedOut, None } = StoriesOptIn;
/**
 * What the table starts from: loaded, switched on, opted in and with no choice on its way. Each
 * case overrides what it needs.
 */
const settings = {
  currentFetchState: FetchStatus.Success,
  velkorTimelineStatus: true,
  playerOptIn: OptedIn,
  currentPostState: PostStatus.Idle,
} as VelkorsStoriesSettingsData;

interface Case {
  isOnline?: boolean;
  fetchSessionStatus?: FetchStatus;
  settings?: Partial<VelkorsStoriesSettingsData>;
}

// Several cases set two reasons at once to pin down which one wins: being offline beats a failed
// fetch, a failed fetch beats loading, and loading beats a timeline that is off. While a choice is
// being posted the panel is the opposite of the stored one, and no event is expected.
test.each<[Case, TimelineTabState, string?]>([
  [{ isOnline: false, fetchSessionStatus: FetchStatus.FetchFailed }, 'no-internet-message'],
  [
    { fetchSessionStatus: FetchStatus.RateLimit, settings: { currentFetchState: FetchStatus.InProgress } },
    'fetch-status-error-message',
  ],
  [
    { settings: { currentFetchState: FetchStatus.InProgress, velkorTimelineStatus: false } },
    'settings-loading',
  ],
  [
    { settings: { velkorTimelineStatus: false } },
    'timeline-off-message',
    'ViewedTimeline_OptedIn_TimelineDisabled',
  ],
  [
    { settings: { velkorTimelineStatus: false, playerOptIn: None } },
    'timeline-off-message',
    'ViewedTimeline_OptedOut_TimelineDisabled',
  ],
  [{ settings: { playerOptIn: OptedOut } }, 'velkors-opt-in-message', 'ViewedTimeline_OptInMessage'],
  [{ settings: { currentPostState: PostStatus.InProgress } }, 'velkors-opt-in-message'],
  [{ settings: { playerOptIn: None, currentPostState: PostStatus.InProgress } }, 'no-message'],
  [{ settings: { currentPostState: PostStatus.Success } }, 'no-message', 'ViewedTimeline_TimelineContent'],
])('with %o the tab shows "%s"', (given, state, event) => {
  const current = { ...settings, ...given.settings };
  const sessions = {
    fetchSessionStatus: given.fetchSessionStatus ?? FetchStatus.Success,
  } as VelkorsStoriesSessionsData;
  expect(timelineTabState(given.isOnline ?? true, current, sessions)).toBe(state);
  expect(viewEventOf(state, current)).toBe(event);
});

test('a player leaves the timeline, sees what it was good for, and comes back', async () => {
  // Spied on before the tab is shown, or else the first view would be missed.
  const telemetry = vi.spyOn(report, 'telemetry');
  showRoute('/timeline/:velkorId', VelkorsStoriesTimelineTab, '/timeline/71');
  await userEvent.click(page.getByTestId('timeline-options-button'));
  await userEvent.click(page.getByText('Leave the timeline'));
  // Exact, since "Leave" is also a part of "Leave the timeline".
  await userEvent.click(page.getByText('Leave', { exact: true }));
  switchDevice(InputMethod.GAMEPAD);
  // Hearing the button shows that the focus has moved to it, so the "A" below presses it without
  // any further steps.
  await hear(/See when the others play . .* Show it . Button/);
  expect(world.read('zodired.velkorsStories.settings').playerOptIn).toBe(OptedOut);
  pressGamepad('A');
  await hear(/^Options of the timeline . Button/);
  // Three settled views, three events: the moments in which a choice is under way add none.
  expect(telemetry.mock.calls.flat().filter((event) => event.startsWith('stories'))).toEqual([
    'stories ViewedTimeline_TimelineContent',
    'stories ViewedTimeline_OptInMessage',
    'stories ViewedTimeline_TimelineContent',
  ]);
});

test('a refused choice is told, and the tab shows again what holds', async () => {
  showRoute('/timeline/:velkorId', VelkorsStoriesTimelineTab, '/timeline/71');
  // Without a choice by the player the tab shows the invitation, which has the button that is
  // clicked below.
  world.change('zodired.velkorsStories.settings', (data) => Object.assign(data, { playerOptIn: None }));
  world.endings.choose('Writing a story, a comment or a setting', 'PostingFailed');
  await userEvent.click(page.getByText('Show it'));
  await hear(/^We can't reach the Velkors/);
  // Closes the dialog of the failure. The invitation has to return with the focus on its button,
  // ready for another try.
  pressGamepad('A');
  await hear(/Show it . Button/);
});

test('the player stays at the days that they have turned to while the game loads the settings again', async () => {
  showRoute('/timeline/:velkorId', VelkorsStoriesTimelineTab, '/timeline/71');
  // The second header row holds the days, the first one the months. It is read anew at each call,
  // so it shows what is drawn at that moment.
  const days = () => document.querySelectorAll('.timeline-header-row')[1]?.textContent;
  await hear(/Pages/);
  const lastDays = days();
  pressGamepad('A');
  await vi.waitFor(() => expect(days()).not.toBe(lastDays));
  const chosenDays = days();
  const setState = (currentFetchState: FetchStatus) =>
    world.change('zodired.velkorsStories.settings', (data) => Object.assign(data, { currentFetchState }));
  const spinner = page.getByTestId('timeline-fetching-spinner');
  // Loading puts the spinner in place of the timeline. If the timeline were unmounted meanwhile,
  // its page would start at the last one again and the comparison at the end would fail.
  setState(FetchStatus.InProgress);
  await expect.element(spinner).toBeVisible();
  setState(FetchStatus.Success);
  await expect.element(spinner).not.toBeInTheDocument();
  expect(days()).toBe(chosenDays);
});

test('while the days are read aloud, the way up from one leads to its date', async () => {
  showRoute('/timeline/:velkorId', VelkorsStoriesTimelineTab, '/timeline/71');
  // Waits for the narration after each press, so that the next press starts from where the focus
  // has arrived.
  const go = async (direction: 'UP' | 'DOWN' | 'LEFT', text: RegExp) => {
    pressGamepad(direction);
    await hear(text);
  };
  await hear(/Pages/);
  await go('DOWN', /Month and year$/);
  await go('DOWN', /Day of the week/);
  // The position at the end of the narration, such as 7 in "7 of 7". If nothing matches, this is
  // NaN and the last step fails.
  const day = Number(/(\d) of \d$/.exec(spoken.at(-1) ?? '')?.[1]);
  await go('DOWN', /^Timeline . .*MossyAnvil/);
  await go('DOWN', /^Timeline . .*Quillfeather/);
  // The same player one day earlier. Going up twice then has to end at the date of that day, not
  // at the one the way down began from.
  await go('LEFT', /^Timeline . .*Quillfeather/);
  await go('UP', /^Timeline . .*MossyAnvil/);
  await go('UP', new RegExp(`Day of the week . ${day - 1} of`));
});
