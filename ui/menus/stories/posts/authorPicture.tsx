import { Avatar } from '../../../kit/icons/avatar';
import type { StoryPlayer } from '../../../runtime/catalogue/velkorStories';
import { useFacetMap } from '../../../runtime/facets/hooks';
import type { Facet } from '../../../runtime/facets/values';

/** Stands beside what a member writes. */
export const AuthorPicture = ({ author }: { author: Facet<StoryPlayer> }) => (
  <Avatar
    variant="large"
    src={useFacetMap(({ gamerIcon }) => gamerIcon, [], [author])}
    statusBadge={useFacetMap(({ isOnline }) => (isOnline ? 'online' : 'offline'), [], [author])}
  />
);
