/*
 * Plays the service behind the stories of a Velkor: it returns the starting values of the facets,
 * and the actions that change them. Actions write through the `stateOf` handles or through `feed`,
 * whose stories and comments the posting code here changes directly. Fetches and posts ask
 * `endOfFetch` or `endOfPost` how they end, where undefined stands for success. Two variables live
 * beside the facets: the id that `init` sets and `joinVelkorFromInvite` needs, and the former
 * values of settings that are changed but not yet posted.
 */
import { FetchStatus, JoinVelkorSource, PostStatus } from '#runtime/catalogue/enums';
import type { FacetValues } from '#runtime/catalogue/facetValues';
import {
  MemberFilter,
  MemberSort,
  StoriesOptIn,
  type VelkorsStoriesSettingsData,
} from '#runtime/catalogue/velkorStories';
import type { VelkorListEntry } from '#runtime/catalogue/velkors';
import { self } from './people';
import { stateOf } from './stateOf';
import { createFeed, PAGE_LENGTH } from './velkorStories/feed';
import { createSessions, members, newComment, newPost } from './velkorStories/samples';
import { ownVelkor, sampleVelkors } from './velkors/samples';
import type { World } from './world';

const { Idle, InProgress, Success, Uploading } = PostStatus;
/**
 * The failures that a fetch can end with, by name. Success is not among them: callers fill it in
 * when no failure is given.
 */
const fetchFailures = {
  FetchFailed: FetchStatus.FetchFailed,
  InternalError: FetchStatus.InternalError,
  RateLimit: FetchStatus.RateLimit,
};
const postFailures = {
  PostingFailed: PostStatus.PostingFailed,
  UploadFailed: PostStatus.UploadFailed,
  InputInvalid: PostStatus.InputInvalid,
  RateLimit: PostStatus.RateLimit,
};

/**
 * Takes the keys that end in "Status", so `velkorEventsStatus` fits, while `playerOptIn` and
 * `currentFetchState` don't.
 */
type StoriesSwitch = Extract<keyof VelkorsStoriesSettingsData, `${string}Status`>;

/** What the members of a Velkor write, and when they play. */
export function velkorStories(world: World) {
  const stories = stateOf(world, 'zodired.velkorsStories.stories');
  const comments = stateOf(world, 'zodired.velkorsStories.comments');
  const players = stateOf(world, 'zodired.velkorsStories.players');
  const sessions = stateOf(world, 'zodired.velkorsStories.sessions');
  const settings = stateOf(world, 'zodired.velkorsStories.settings');
  const velkor = stateOf(world, 'zodired.velkorsStories.velkorData');
  // Shared by the fetches of stories, events, members, sessions, comments and settings. They call
  // it in their callbacks, so the outcome is asked for when a fetch ends and not when it starts.
  const endOfFetch = world.endings.declare('Loading stories, members or sessions', fetchFailures);
  const endOfPost = world.endings.declare('Writing a story, a comment or a setting', postFailures);

  const feed = createFeed(world, endOfPost);
  let openVelkorId = '';
  /** What the service still has of the settings that the player has changed. */
  let saved: Partial<Record<StoriesSwitch, boolean>> = {};
  const changeSetting = (key: StoriesSwitch) => (isOn: boolean) => {
    // Keeps just the value from before the first change. If a switch goes from on to off and on
    // again, the later changes find a value here and leave it. A stored false stays too, as `??=`
    // replaces just null and undefined. It has to run before `set`, or the new value would be kept
    // as the old one.
    saved[key] ??= world.read('zodired.velkorsStories.settings')[key];
    settings.set({ [key]: isOn });
  };
  const fetchSettings = () =>
    settings.run('currentFetchState', () => {
      // A failed fetch leaves `saved` alone, so a later one can still bring the former values
      // back.
      const failure = endOfFetch();
      if (failure !== undefined) return { currentFetchState: failure };
      // Hands back the former values of the switches, which undoes changes that were never posted,
      // and then forgets them. Without changes this is an empty object, and no switch moves.
      const loaded = saved;
      saved = {};
      return loaded;
    });
  // Members, sessions and settings start as already fetched, and the first page of stories is
  // ready although its status is idle, so a page has something to show before any action runs.
  // `satisfies` checks the facets against their types, and the parameters of the actions take
  // their types from there.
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
      stories: feed.page(),
      storiesStatus: FetchStatus.Idle,
      storiesFirstPageReady: true,
      totalStories: feed.stories.length,
      pageLength: PAGE_LENGTH,
      unreadStoryCount: feed.countUnread(),
      mostRecentStoriesViewed: false,
      eventsStatus: FetchStatus.Idle,
      postStoryStatus: Idle,
    },
    'zodired.velkorsStories.comments': { comments: [...feed.comments], postCommentStatus: Idle },
    'zodired.velkorsStories.players': {
      players: members,
      fetchMembersStatus: FetchStatus.Success,
      fetchOnlineMembersStatus: FetchStatus.Success,
    },
    'zodired.velkorsStories.sessions': {
      sessions: createSessions(),
      fetchSessionStatus: FetchStatus.Success,
    },
    'zodired.velkorsStories.settings': {
      currentFetchState: FetchStatus.Success,
      currentPostState: Idle,
      playerOptIn: StoriesOptIn.OptedIn,
      velkorNotificationsStatus: true,
      velkorCoordinatesStatus: true,
      velkorEventsStatus: true,
      velkorTimelineStatus: true,
      timelineRequiredStatus: false,
    },
    'zodired.velkorsStories.persistentData': {
      postInProgressBody: '',
      storyScreenshotSelectionFilePath: '',
      commentInProgressBody: '',
      // also for who opens its comments without the feed
      currentStoryId: 's1',
      newPostAvailable: false,
      currentMemberFilterOption: MemberFilter.All,
      currentMemberSortOption: MemberSort.MostRecent,
      currentMemberSearchText: '',
    },
    'zodired.velkorsStories.actions': {
      init(id) {
        openVelkorId = id;
        // The id comes in as a string, so that of the entry is turned into one before they are
        // compared.
        const isOpened = ({ world: { id: each } }: VelkorListEntry) => String(each) === id;
        const sample = sampleVelkors.find(isOpened);
        // Samples win over the list of the player's Velkors, which may not be there yet.
        const found = (sample ?? world.read('zodired.velkorsListFacet').velkors?.find(isOpened))?.world;
        // The second argument is true just for a Velkor that is in the list but not among the
        // samples. It is false for a sample, and also for an id found nowhere.
        feed.open(id, !sample && found !== undefined);
        // An unknown id borrows these three values from the player's own Velkor, while
        // `isVelkorWorldValid` below turns false.
        const { velkorName, ownerZuid, isHardcore } = found ?? ownVelkor.world;
        // Also drops changes to the settings that were left unposted on an earlier visit.
        fetchSettings();
        velkor.work({ isFetchingVelkorWorld: true }, () => ({
          isFetchingVelkorWorld: false,
          isVelkorWorldValid: found !== undefined,
          name: velkorName,
          ownerZuid,
          isHardcore,
        }));
      },
      // Takes back statuses, not data: stories, members and switches stay as they are, and so does
      // `saved`. The first page counts as ready again once `fetchStories` ends, even if that
      // fails.
      reset() {
        stories.set({
          storiesStatus: FetchStatus.Idle,
          storiesFirstPageReady: false,
          eventsStatus: FetchStatus.Idle,
          postStoryStatus: Idle,
        });
        comments.set({ postCommentStatus: Idle });
        players.set({ fetchMembersStatus: FetchStatus.Idle, fetchOnlineMembersStatus: FetchStatus.Idle });
        sessions.set({ fetchSessionStatus: FetchStatus.Idle });
        settings.set({ currentFetchState: FetchStatus.Idle, currentPostState: Idle });
      },

      fetchStories: () =>
        stories.run('storiesStatus', () => ({
          storiesStatus: endOfFetch() ?? FetchStatus.Success,
          storiesFirstPageReady: true,
        })),
      loadStoriesSlice: feed.show,
      fetchStoryImage: (id) => feed.change(id, { imageStatus: FetchStatus.Success }),
      // The status sits on the single story and not on the comments facet, so one story can be
      // loading while another is done.
      fetchStoryComments(id) {
        feed.change(id, { commentsStatus: FetchStatus.InProgress });
        world.later(1, () => feed.change(id, { commentsStatus: endOfFetch() ?? FetchStatus.Success }));
      },
      fetchMembers: () =>
        players.run('fetchMembersStatus', () => ({
          fetchMembersStatus: endOfFetch() ?? FetchStatus.Success,
        })),
      fetchSessions: () =>
        sessions.run('fetchSessionStatus', () => ({
          fetchSessionStatus: endOfFetch() ?? FetchStatus.Success,
        })),
      fetchEvents: () =>
        stories.run('eventsStatus', () => ({ eventsStatus: endOfFetch() ?? FetchStatus.Success })),
      fetchSettings,

      // both take what is unsent now: the player may write and open something else meanwhile
      postStory() {
        const { postInProgressBody, storyScreenshotSelectionFilePath } = world.read(
          'zodired.velkorsStories.persistentData',
        );
        stories.run('postStoryStatus', () => {
          // Decided before anything is written: after a failure the feed has no new story, and the
          // player's draft is not touched here.
          const failure = endOfPost();
          if (failure !== undefined) return { postStoryStatus: failure };
          feed.write(
            newPost(`s${Date.now()}`, self.zuid, postInProgressBody, storyScreenshotSelectionFilePath),
          );
          // Scheduled, so that this callback first returns `Uploading`; the step to `Success`
          // follows as work of its own.
          world.later(0, () =>
            stories.work({ postStoryStatus: Uploading }, () => ({ postStoryStatus: Success })),
          );
          return { postStoryStatus: Uploading };
        });
      },
      postComment() {
        const { currentStoryId, commentInProgressBody } = world.read('zodired.velkorsStories.persistentData');
        comments.run('postCommentStatus', () => {
          const failure = endOfPost();
          if (failure !== undefined) return { postCommentStatus: failure };
          // The story may have been deleted since the comment was sent. Its count is then skipped,
          // but the comment is still stored and the post succeeds.
          const story = feed.stories.find(({ id }) => id === currentStoryId);
          if (story) story.totalComments += 1;
          feed.comments.push(newComment(`c${Date.now()}`, currentStoryId, self.zuid, commentInProgressBody));
          // The count and the list were changed in place, and the facet started with a copy of the
          // comments, so the feed has to be refreshed for them to show.
          world.later(0, feed.refresh);
          return { postCommentStatus: Success };
        });
      },
      toggleLike: feed.workOn('toggleLikeStatus', feed.like),
      // only its status: the mark of a new story stays while the page is open
      setViewed: (id) => feed.change(id, { setViewedStatus: Success }),
      delete: feed.workOn('deleteStatus', feed.remove),
      reportToClubOwner: feed.workOn('reportToClubOwnerStatus'),
      reportFeedItemToZell: feed.workOn('reportToZellStatus'),
      // Goes by the story's id and uses the same status as `reportFeedItemToZell`, so clearing
      // that status covers both.
      reportCallsignToZell: (_callsign, id) => feed.workOn('reportToZellStatus')(id),

      setPlayerOptInStatusAndPostWithOptInTelemetry: (_velkorId, playerOptIn) =>
        settings.run('currentPostState', () => {
          // The new choice is returned just on success; after a failure the player's former choice
          // stays.
          const failure = endOfPost();
          return failure === undefined
            ? { playerOptIn, currentPostState: Success }
            : { currentPostState: failure };
        }),
      setVelkorNotificationStatus: changeSetting('velkorNotificationsStatus'),
      setVelkorCoordinatesStatus: changeSetting('velkorCoordinatesStatus'),
      setVelkorEventsStatus: changeSetting('velkorEventsStatus'),
      setVelkorTimelineStatus: changeSetting('velkorTimelineStatus'),
      setVelkorTimelineRequirementStatus: changeSetting('timelineRequiredStatus'),
      postSettingsOnExit() {
        settings.set({ currentPostState: InProgress });
        // goes on also if the page clears the status meanwhile
        world.later(1, () => {
          const failure = endOfPost();
          // Once posted, the switches as they stand are what a later fetch must keep, so the
          // former values go. After a failure they remain, and the next successful fetch puts them
          // back.
          if (failure === undefined) saved = {};
          settings.set({ currentPostState: failure ?? Success });
        });
      },
      // Joins the Velkor last given to `init`, so that must have run before.
      joinVelkorFromInvite: () =>
        world.read('zodired.networkWorldJoiner').joinVelkorWorld(openVelkorId, JoinVelkorSource.InviteLink),

      clearStoryFeedStatus: () => stories.clear('storiesStatus'),
      clearFetchMembersStatus: () => players.clear('fetchMembersStatus'),
      clearFetchSessionsStatus: () => sessions.clear('fetchSessionStatus'),
      clearEventsStatus: () => stories.clear('eventsStatus'),
      // Clears both statuses at once, but not `saved`: changes that were not posted can still be
      // undone by a fetch.
      clearSettingsStatus: () =>
        settings.set({ currentFetchState: FetchStatus.Idle, currentPostState: Idle }),
      clearPostStoryStatus: () => stories.clear('postStoryStatus'),
      clearPostCommentStatus: () => comments.clear('postCommentStatus'),
      clearToggleLikeStatus: feed.clear('toggleLikeStatus'),
      clearDeleteStatus: feed.clear('deleteStatus'),
      clearReportToClubOwnerStatus: feed.clear('reportToClubOwnerStatus'),
      clearReportToZellStatus: feed.clear('reportToZellStatus'),
    },
  } satisfies Partial<FacetValues>;
}
