import { FetchStatus, PostStatus } from '#runtime/catalogue/enums';

const failedFetches: readonly FetchStatus[] = [
  FetchStatus.InternalError,
  FetchStatus.FetchFailed,
  FetchStatus.RateLimit,
];
const failedPosts: readonly PostStatus[] = [
  PostStatus.InputInvalid,
  PostStatus.InternalError,
  PostStatus.UploadFailed,
  PostStatus.PostingFailed,
];

export const hasFetchFailed = (status: FetchStatus): boolean => failedFetches.includes(status);

/** Too many requests aren't a failure: they have a dialog of their own. */
export const hasPostFailed = (status: PostStatus): boolean => failedPosts.includes(status);

export const isRateLimited = (status: PostStatus): boolean => status === PostStatus.RateLimit;

/** The game is still at it. */
export const isPosting = (status: PostStatus): boolean =>
  status === PostStatus.InProgress || status === PostStatus.Uploading;

/** The same, or it has done it and what follows is still to come. */
export const isAboutToEnd = (status: PostStatus): boolean =>
  isPosting(status) || status === PostStatus.Success;
