/*
 * Draws an author's avatar, taking the picture from gamerIcon and the badge from isOnline, both
 * handed on as facets.
 */
import { Avatar, type AvatarProps } from '../../../kit/icons/avatar';
import type { StoryPlayer } from '../../../runtime/catalogue/velkorStories';
import { useFacetMap } from '../../../runtime/facets/hooks';
import type { Facet } from '../../../runtime/facets/values';

interface AuthorPictureProps {
  author: Facet<StoryPlayer>;
  /**
   * A plain value, unlike the author, and 'large' unless the caller chooses otherwise.
   */
  size?: AvatarProps['variant'];
}

/** Stands beside what a member writes. */
export const AuthorPicture = ({ author, size = 'large' }: AuthorPictureProps) => (
  <Avatar
    variant={size}
    src={useFacetMap(({ gamerIcon }) => gamerIcon, [], [author])}
    statusBadge={useFacetMap(({ isOnline }) => (isOnline ? 'online' : 'offline'), [], [author])}
  />
);
