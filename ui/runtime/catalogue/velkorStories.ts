import { sharedFacet } from '../facets/sharedFacets';
import type { FetchStatus, PostStatus } from './enums';

/** What stories and comments have in common; times are display texts. */
interface StoryFeedItem {
  readonly id: string;
  readonly authorZuid: string;
  readonly timePosted: string;
  readonly timePostedNarration: string;
  readonly totalLikes: number;
  readonly hasLiked: boolean;
  readonly toggleLikeStatus: PostStatus;
  readonly deleteStatus: PostStatus;
  readonly reportToClubOwnerStatus: PostStatus;
  readonly reportToZellStatus: PostStatus;
}

export interface StoryPost extends StoryFeedItem {
  /** The text; the id of the event when the post is one. */
  readonly body: string;
  readonly image?: string | null;
  readonly imageStatus: FetchStatus;
  readonly totalComments: number;
  readonly commentsStatus: FetchStatus;
  hasViewed: boolean;
  readonly setViewedStatus: PostStatus;
  readonly isEvent: boolean;
  /** The details of the event have arrived. */
  readonly isEventLoaded: boolean;
  readonly eventPlayerZuids: readonly string[];
  readonly eventHasCoordinates: boolean;
  readonly eventXCoordinate: number;
  readonly eventYCoordinate: number;
  readonly eventZCoordinate: number;
  readonly eventMetadata: string;
}

export interface StoryComment extends StoryFeedItem {
  /** The post that the comment belongs to. */
  readonly parentId: string;
  readonly body: string;
}

export enum FetchResult {
  SUCCESS = 0,
  INTERNAL_ERROR = 1,
  FETCH_FAILED = 2,
}

export enum UploadResult {
  SUCCESS = 0,
  INPUT_INVALID = 1,
  INTERNAL_ERROR = 2,
  UPLOAD_FAILED = 3,
}

export enum VelkorRole {
  NONMEMBER = -1,
  VISITOR = 0,
  MEMBER = 1,
  OPERATOR = 2,
  OWNER = 3,
}

export interface StoryPlayer {
  readonly zuid: string;
  readonly callsign: string;
  readonly gamerIcon: string;
  readonly isOnline: boolean;
  /** Playing in the Velkor now. */
  readonly isInVelkor: boolean;
  /** Seconds since 1970; 0 for never. */
  readonly lastSeenTime: number;
  readonly role: VelkorRole;
  readonly hasOptedIn: boolean;
  readonly fetchProfileStatus: FetchStatus;
}

export interface VelkorsStoriesVelkorDataData {
  readonly name: string;
  /** The signed-in player. */
  readonly userZuid: string;
  readonly ownerZuid: string;
  readonly isFetchingVelkorWorld: boolean;
  readonly isVelkorWorldValid: boolean;
  readonly isHardcore: boolean;
}
export const velkorsStoriesVelkorDataFacet = sharedFacet<VelkorsStoriesVelkorDataData>(
  'zodired.velkorsStories.velkorData',
);

export interface VelkorsStoriesStoriesData {
  /** The loaded part of the feed. */
  readonly stories: readonly StoryPost[];
  readonly storiesStatus: FetchStatus;
  readonly storiesFirstPageReady: boolean;
  readonly totalStories?: number | null;
  readonly pageLength: number;
  readonly unreadStoryCount: number;
  readonly mostRecentStoriesViewed: boolean;
  readonly eventsStatus: FetchStatus;
  readonly postStoryStatus: PostStatus;
}
export const velkorsStoriesStoriesFacet = sharedFacet<VelkorsStoriesStoriesData>(
  'zodired.velkorsStories.stories',
);

export interface VelkorsStoriesCommentsData {
  readonly comments: readonly StoryComment[];
  readonly postCommentStatus: PostStatus;
}
export const velkorsStoriesCommentsFacet = sharedFacet<VelkorsStoriesCommentsData>(
  'zodired.velkorsStories.comments',
);

export interface VelkorsStoriesPlayersData {
  readonly players: readonly StoryPlayer[];
  readonly fetchMembersStatus: FetchStatus;
  readonly fetchOnlineMembersStatus: FetchStatus;
}
export const velkorsStoriesPlayersFacet = sharedFacet<VelkorsStoriesPlayersData>(
  'zodired.velkorsStories.players',
);

/** Login and logout in seconds since 1970. */
export interface PlaySession {
  readonly userZuid: string;
  readonly login: number;
  readonly logout: number;
}

export interface VelkorsStoriesSessionsData {
  readonly sessions: readonly PlaySession[];
  readonly fetchSessionStatus: FetchStatus;
}
export const velkorsStoriesSessionsFacet = sharedFacet<VelkorsStoriesSessionsData>(
  'zodired.velkorsStories.sessions',
);

export enum StoriesOptIn {
  OptedIn = 0,
  OptedOut = 1,
  None = 2,
}

export interface VelkorsStoriesSettingsData {
  readonly currentFetchState: FetchStatus;
  readonly currentPostState: PostStatus;
  readonly playerOptIn: StoriesOptIn;
  readonly velkorNotificationsStatus: boolean;
  readonly velkorCoordinatesStatus: boolean;
  readonly velkorEventsStatus: boolean;
  readonly velkorTimelineStatus: boolean;
  /** Members must opt in to the timeline to play. */
  readonly timelineRequiredStatus: boolean;
}
export const velkorsStoriesSettingsFacet = sharedFacet<VelkorsStoriesSettingsData>(
  'zodired.velkorsStories.settings',
);

export enum MemberFilter {
  All = 0,
  Online = 1,
  InVelkor = 2,
}

export enum MemberSort {
  MostRecent = 0,
  AlphabeticalAscending = 1,
  AlphabeticalDescending = 2,
  LeastRecent = 3,
}

/** What the game keeps for the stories screens between visits. */
export interface VelkorsStoriesPersistentDataData {
  postInProgressBody: string;
  /** Empty when no screenshot is attached. */
  storyScreenshotSelectionFilePath: string;
  commentInProgressBody: string;
  /** The post whose comments are open. */
  currentStoryId: string;
  /** Written true after posting, so that the feed loads again. */
  newPostAvailable: boolean;
  currentMemberFilterOption: MemberFilter;
  currentMemberSortOption: MemberSort;
  currentMemberSearchText: string;
}
export const velkorsStoriesPersistentDataFacet = sharedFacet<VelkorsStoriesPersistentDataData>(
  'zodired.velkorsStories.persistentData',
);

/** Outcomes arrive as the statuses of the other records. A post has the empty text as its parent id. */
export interface VelkorsStoriesActionsData {
  init(velkorId: string): void;
  reset(): void;

  fetchStories(): void;
  /** The end is excluded. */
  loadStoriesSlice(start: number, end: number): void;
  fetchStoryImage(postId: string): void;
  fetchStoryComments(postId: string): void;
  fetchMembers(): void;
  fetchSessions(): void;
  fetchEvents(): void;
  fetchSettings(velkorId: string): void;

  /** Posts what the persistent data holds. */
  postStory(): void;
  postComment(): void;
  toggleLike(id: string, parentId: string): void;
  setViewed(id: string, parentId: string): void;
  delete(id: string, parentId: string): void;
  reportToClubOwner(id: string, parentId: string): void;
  reportFeedItemToZell(id: string, parentId: string, reason: string, message: string): void;
  reportCallsignToZell(callsign: string, id: string, parentId: string, reason: string, message: string): void;

  setPlayerOptInStatusAndPostWithOptInTelemetry(
    velkorId: string,
    optIn: StoriesOptIn,
    correlationId: string,
    telemetryAction: string,
    isOwner: boolean,
  ): void;
  setVelkorNotificationStatus(isOn: boolean): void;
  setVelkorCoordinatesStatus(isOn: boolean): void;
  setVelkorEventsStatus(isOn: boolean): void;
  setVelkorTimelineStatus(isOn: boolean): void;
  setVelkorTimelineRequirementStatus(isOn: boolean): void;
  postSettingsOnExit(velkorId: string): void;
  /** Joins the Velkor whose stories were opened from an invite. */
  joinVelkorFromInvite(): void;

  clearStoryFeedStatus(): void;
  clearFetchMembersStatus(): void;
  clearFetchSessionsStatus(): void;
  clearEventsStatus(): void;
  clearSettingsStatus(): void;
  clearPostStoryStatus(): void;
  clearPostCommentStatus(): void;
  clearToggleLikeStatus(id: string): void;
  clearDeleteStatus(id: string): void;
  clearReportToClubOwnerStatus(id: string): void;
  clearReportToZellStatus(id: string): void;
}
export const velkorsStoriesActionsFacet = sharedFacet<VelkorsStoriesActionsData>(
  'zodired.velkorsStories.actions',
);
