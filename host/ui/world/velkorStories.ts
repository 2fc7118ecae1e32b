import { FetchStatus, PostStatus } from '../../../ui/runtime/catalogue/enums';
import type { FacetValues } from '../../../ui/runtime/catalogue/facetValues';
import { MemberFilter, MemberSort, StoriesOptIn } from '../../../ui/runtime/catalogue/velkorStories';
import { self } from './people';
import { stateOf } from './stateOf';
import { ownVelkor } from './velkors/samples';
import type { World } from './world';

/** The stories of the player's own Velkor, where nobody has written yet. */
export function velkorStories(world: World) {
  const stories = stateOf(world, 'zodired.velkorsStories.stories');
  const comments = stateOf(world, 'zodired.velkorsStories.comments');
  const members = stateOf(world, 'zodired.velkorsStories.players');
  const sessions = stateOf(world, 'zodired.velkorsStories.sessions');
  const settings = stateOf(world, 'zodired.velkorsStories.settings');

  return {
    'zodired.velkorsStories.velkorData': {
      name: ownVelkor.world.velkorName,
      userZuid: self.zuid,
      ownerZuid: ownVelkor.world.ownerZuid,
      isFetchingVelkorWorld: false,
      isVelkorWorldValid: true,
      isHardcore: false,
    },
    'zodired.velkorsStories.stories': {
      stories: [],
      storiesStatus: FetchStatus.Idle,
      storiesFirstPageReady: true,
      totalStories: 0,
      pageLength: 10,
      unreadStoryCount: 0,
      mostRecentStoriesViewed: true,
      eventsStatus: FetchStatus.Idle,
      postStoryStatus: PostStatus.Idle,
    },
    'zodired.velkorsStories.comments': { comments: [], postCommentStatus: PostStatus.Idle },
    'zodired.velkorsStories.players': {
      players: [],
      fetchMembersStatus: FetchStatus.Idle,
      fetchOnlineMembersStatus: FetchStatus.Idle,
    },
    'zodired.velkorsStories.sessions': { sessions: [], fetchSessionStatus: FetchStatus.Idle },
    'zodired.velkorsStories.settings': {
      currentFetchState: FetchStatus.Idle,
      currentPostState: PostStatus.Idle,
      playerOptIn: StoriesOptIn.None,
      velkorNotificationsStatus: true,
      velkorCoordinatesStatus: false,
      velkorEventsStatus: true,
      velkorTimelineStatus: true,
      timelineRequiredStatus: false,
    },
    'zodired.velkorsStories.persistentData': {
      postInProgressBody: '',
      storyScreenshotSelectionFilePath: '',
      commentInProgressBody: '',
      currentStoryId: '',
      newPostAvailable: false,
      currentMemberFilterOption: MemberFilter.All,
      currentMemberSortOption: MemberSort.MostRecent,
      currentMemberSearchText: '',
    },
    'zodired.velkorsStories.actions': {
      init() {},
      reset() {},

      fetchStories: () => stories.run('storiesStatus'),
      loadStoriesSlice() {},
      fetchStoryImage() {},
      fetchStoryComments() {},
      fetchMembers: () => members.run('fetchMembersStatus'),
      fetchSessions: () => sessions.run('fetchSessionStatus'),
      fetchEvents: () => stories.run('eventsStatus'),
      fetchSettings: () => settings.run('currentFetchState'),

      postStory: () => stories.run('postStoryStatus'),
      postComment: () => comments.run('postCommentStatus'),
      toggleLike() {},
      setViewed() {},
      delete() {},
      reportToClubOwner() {},
      reportFeedItemToZell() {},
      reportCallsignToZell() {},

      setPlayerOptInStatusAndPostWithOptInTelemetry: (_velkorId, playerOptIn) =>
        settings.run('currentPostState', () => ({ playerOptIn })),
      setVelkorNotificationStatus: (velkorNotificationsStatus) => settings.set({ velkorNotificationsStatus }),
      setVelkorCoordinatesStatus: (velkorCoordinatesStatus) => settings.set({ velkorCoordinatesStatus }),
      setVelkorEventsStatus: (velkorEventsStatus) => settings.set({ velkorEventsStatus }),
      setVelkorTimelineStatus: (velkorTimelineStatus) => settings.set({ velkorTimelineStatus }),
      setVelkorTimelineRequirementStatus: (timelineRequiredStatus) =>
        settings.set({ timelineRequiredStatus }),
      postSettingsOnExit: () => settings.run('currentPostState'),
      joinVelkorFromInvite() {},

      clearStoryFeedStatus: () => stories.clear('storiesStatus'),
      clearFetchMembersStatus: () => members.clear('fetchMembersStatus'),
      clearFetchSessionsStatus: () => sessions.clear('fetchSessionStatus'),
      clearEventsStatus: () => stories.clear('eventsStatus'),
      clearSettingsStatus: () =>
        settings.set({ currentFetchState: FetchStatus.Idle, currentPostState: PostStatus.Idle }),
      clearPostStoryStatus: () => stories.clear('postStoryStatus'),
      clearPostCommentStatus: () => comments.clear('postCommentStatus'),
      clearToggleLikeStatus() {},
      clearDeleteStatus() {},
      clearReportToClubOwnerStatus() {},
      clearReportToZellStatus() {},
    },
  } satisfies Partial<FacetValues>;
}
