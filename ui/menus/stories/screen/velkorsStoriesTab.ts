/** As the path has them. */
export enum VelkorsStoriesTab {
  Feed = 'feed',
  Members = 'members',
  Timeline = 'timeline',
}
