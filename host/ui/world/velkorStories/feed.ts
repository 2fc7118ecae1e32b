import { PostStatus } from '#runtime/catalogue/enums';
import type { StoryComment, StoryPost } from '#runtime/catalogue/velkorStories';
import { stateOf } from '../stateOf';
import type { State, World } from '../world';
import { createComments, createStories } from './samples';

export const PAGE_LENGTH = 10;

type Post = State<StoryPost>;
type Comment = State<StoryComment>;
type ItemStatus = 'toggleLikeStatus' | 'deleteStatus' | 'reportToClubOwnerStatus' | 'reportToZellStatus';

/** All that was written on a Velkor. A page that is loaded again still knows what was read and liked. */
export function createFeed(world: World, endOfPost: () => PostStatus | undefined) {
  const ofStories = stateOf(world, 'zodired.velkorsStories.stories');
  const ofComments = stateOf(world, 'zodired.velkorsStories.comments');
  const samples = createStories();
  const ofBought = new Map<string, Post[]>();
  let stories = samples;
  const comments = createComments(samples) as Comment[];
  let range: readonly [start: number, end: number] = [0, PAGE_LENGTH];

  const page = () => stories.slice(...range);
  const countUnread = () => stories.filter(({ hasViewed }) => !hasViewed).length;
  const refresh = () => {
    ofStories.set({ stories: page(), totalStories: stories.length, unreadStoryCount: countUnread() });
    ofComments.set({ comments: [...comments] });
  };
  const find = (id: string): Post | Comment | undefined =>
    stories.find((story) => story.id === id) ?? comments.find((comment) => comment.id === id);
  const change = (id: string, members: Partial<StoryPost & StoryComment>) => {
    Object.assign(find(id) ?? {}, members);
    refresh();
  };

  return {
    get stories() {
      return stories;
    },
    comments,
    page,
    countUnread,
    refresh,
    change,
    /** The samples are on every Velkor but those that the player has bought here, on which nothing is written yet. */
    open(velkorId: string, isBought: boolean) {
      if (isBought && !ofBought.has(velkorId)) ofBought.set(velkorId, []);
      const opened = ofBought.get(velkorId) ?? samples;
      if (opened === stories) return;
      stories = opened;
      refresh();
    },
    write(story: Post) {
      if (world.read('zodired.velkorsStories.stories').totalStories === 0) stories.length = 0;
      stories.unshift(story);
      refresh();
    },
    show(...newRange: [start: number, end: number]) {
      range = newRange;
      // a feed that was emptied from beside the page stays empty
      if (world.read('zodired.velkorsStories.stories').totalStories !== 0) refresh();
    },
    /** Work on one post or comment, which shows how far it has come. */
    workOn:
      (status: ItemStatus, succeed: (id: string) => void = () => {}) =>
      (id: string) => {
        change(id, { [status]: PostStatus.InProgress });
        world.later(1, () => {
          const failure = endOfPost();
          if (failure === undefined) succeed(id);
          change(id, { [status]: failure ?? PostStatus.Success });
        });
      },
    clear: (status: ItemStatus) => (id: string) => change(id, { [status]: PostStatus.Idle }),
    like(id: string) {
      const item = find(id);
      if (!item) return;
      item.hasLiked = !item.hasLiked;
      item.totalLikes += item.hasLiked ? 1 : -1;
    },
    remove(id: string) {
      for (const list of [stories, comments] as { id: string }[][]) {
        const index = list.findIndex((item) => item.id === id);
        if (index >= 0) list.splice(index, 1);
      }
    },
  };
}
