/*
 * Decides which panel the tab shows, and which event telemetry gets for it. Both functions are
 * pure: they derive their answer from the connection, the fetched settings and the state of the
 * last choice. The state from timelineTabState is meant to be handed to viewEventOf together with
 * the same settings.
 */
import { FetchStatus, PostStatus } from '#runtime/catalogue/enums';
import {
  StoriesOptIn,
  type VelkorsStoriesSessionsData,
  type VelkorsStoriesSettingsData,
} from '#runtime/catalogue/velkorStories';
import type { VelkorsStoriesOptInTelemetryEvent } from '../optInTelemetry';
import { hasFetchFailed } from '../statuses';

export type TimelineTabState =
  | 'no-internet-message'
  | 'fetch-status-error-message'
  | 'settings-loading'
  | 'timeline-off-message'
  | 'velkors-opt-in-message'
  | 'no-message';

/** No choice is on its way to the service, or has been refused. */
const isSettled = (status: PostStatus) => status === PostStatus.Idle || status === PostStatus.Success;

export function timelineTabState(
  isOnline: boolean,
  { currentFetchState, velkorTimelineStatus, playerOptIn, currentPostState }: VelkorsStoriesSettingsData,
  { fetchSessionStatus }: VelkorsStoriesSessionsData,
): TimelineTabState {
  // The order of these checks is the priority: without a connection the player is told so, even if
  // a fetch has failed too.
  if (!isOnline) return 'no-internet-message';
  if (hasFetchFailed(currentFetchState) || hasFetchFailed(fetchSessionStatus))
    return 'fetch-status-error-message';
  if (currentFetchState === FetchStatus.InProgress) return 'settings-loading';
  if (!velkorTimelineStatus) return 'timeline-off-message';
  // until then, the tab shows what the player has asked for
  const isOptedIn = playerOptIn === StoriesOptIn.OptedIn;
  // Equal means that the timeline is shown: opted in and settled, or not opted in with a choice
  // pending. Opted in with a choice pending gives true === false, so the invitation stands there
  // already.
  return isOptedIn === isSettled(currentPostState) ? 'no-message' : 'velkors-opt-in-message';
}

/** What telemetry is told when the player sees the tab. */
export function viewEventOf(
  state: TimelineTabState,
  { playerOptIn, currentPostState }: VelkorsStoriesSettingsData,
): VelkorsStoriesOptInTelemetryEvent | undefined {
  if (!isSettled(currentPostState)) return undefined;
  switch (state) {
    case 'timeline-off-message':
      // A player who has made no choice yet counts as opted out here.
      return playerOptIn === StoriesOptIn.OptedIn
        ? 'ViewedTimeline_OptedIn_TimelineDisabled'
        : 'ViewedTimeline_OptedOut_TimelineDisabled';
    case 'velkors-opt-in-message':
      return 'ViewedTimeline_OptInMessage';
    case 'no-message':
      return 'ViewedTimeline_TimelineContent';
    default:
      return undefined;
  }
}
