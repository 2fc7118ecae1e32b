import type {
  VelkorsStoriesCommentsData,
  VelkorsStoriesPlayersData,
  VelkorsStoriesStoriesData,
} from '#runtime/catalogue/velkorStories';

/** What can be reported, as paths name it. */
export enum StoryPostType {
  Post = 'story',
  Comment = 'comment',
}

export interface ReportedPost {
  type: StoryPostType;
  postId: string;
  /** The story that a comment belongs to; empty for a story. */
  parentPostId: string;
  authorCallsign: string;
  timePosted: string;
  /** Empty for none. */
  image: string;
  body: string;
}

/** The story or comment with this id, as long as it and its author are there. */
export function findReportedPost(
  type: string | undefined,
  postId: string | null,
  { stories }: VelkorsStoriesStoriesData,
  { comments }: VelkorsStoriesCommentsData,
  { players }: VelkorsStoriesPlayersData,
): ReportedPost | undefined {
  const post = type === StoryPostType.Post ? stories.find(({ id }) => id === postId) : undefined;
  const comment = type === StoryPostType.Comment ? comments.find(({ id }) => id === postId) : undefined;
  const item = post ?? comment;
  const author = players.find(({ zuid }) => zuid === item?.authorZuid);
  if (!item || !author) return undefined;
  return {
    type: post ? StoryPostType.Post : StoryPostType.Comment,
    postId: item.id,
    parentPostId: comment?.parentId ?? '',
    authorCallsign: author.callsign,
    timePosted: item.timePosted,
    image: post?.image ?? '',
    body: item.body,
  };
}
