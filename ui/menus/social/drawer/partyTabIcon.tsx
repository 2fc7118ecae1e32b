/*
 * Gives the party tab its icon: a mosaic of up to four members' pictures, or the general party
 * icon when there are none. Both follow the shared party facet, so the icon changes as members
 * come and go.
 */
import { AvatarMosaic } from '#kit/icons/avatarMosaic';
import { Icons } from '#kit/icons/icons';
import { type CurrentPartyData, currentPartyFacet } from '#runtime/catalogue/players';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { stableSort } from '#runtime/lists';

const MOST_PICTURES = 4;

/** The pictures of the members, that of the leader first. */
function picturesOf({ isInParty, members, leaderZuid }: CurrentPartyData): readonly string[] {
  // Outside a party the members are ignored, even if the list still holds some.
  if (!isInParty) return [];
  // The leader counts 1 and others 0, so the sort moves only the leader and leaves the rest in
  // order. With members A, B, C, D, E and leader E, the result is E, A, B, C: cutting after the
  // sort is what keeps E.
  const leads = ({ zuid }: (typeof members)[number]) => Number(zuid === leaderZuid);
  return stableSort(members, (a, b) => leads(b) - leads(a))
    .slice(0, MOST_PICTURES)
    .map(({ gamerIcon }) => gamerIcon);
}

/** Who is in the party, as far as there is one. */
export function PartyTabIcon() {
  const pictures = useFacetMap(picturesOf, [], [useSharedFacet(currentPartyFacet)]);
  const hasMembers = useFacetMap(({ length }) => length > 0, [], [pictures]);
  return (
    <>
      <Mount when={hasMembers}>
        <AvatarMosaic variant="small" playerAvatars={pictures} />
      </Mount>
      <Mount when={hasMembers} condition={false}>
        <Icons.Party width={20} height={20} />
      </Mount>
    </>
  );
}
