/*
 * Turns the facet of a member into the facets that an Avatar takes, one for the icon and one for
 * the badge, so both follow when the row is given another member.
 */
import { Avatar, type AvatarProps } from '#kit/icons/avatar';
import type { StoryPlayer } from '#runtime/catalogue/velkorStories';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';

interface MemberPictureProps {
  member: Facet<StoryPlayer>;
  size?: AvatarProps['variant'];
}

/** Who a member is, and whether they are online. */
export const MemberPicture = ({ member, size = 'large' }: MemberPictureProps) => (
  <Avatar
    variant={size}
    src={useFacetMap(({ gamerIcon }) => gamerIcon, [], [member])}
    statusBadge={useFacetMap(({ isOnline }) => (isOnline ? 'online' : 'offline'), [], [member])}
  />
);
