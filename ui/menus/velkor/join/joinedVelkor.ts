import { TaskState } from '#runtime/catalogue/enums';
import { JoinVelkorResult, networkWorldJoinerFacet } from '#runtime/catalogue/networkWorlds';
import { type FacetOr, useFacetEffect, useFacetState, useFacetWrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { type Facet, NO_VALUE } from '#runtime/facets/values';

const { MobileDataBlockedAndNoWifi, UnassignedDevVersion } = JoinVelkorResult;

/** What is told of these leads on to the Velkor. */
const leadingOn: readonly unknown[] = [MobileDataBlockedAndNoWifi, UnassignedDevVersion];

/** The Velkor that was shown as the last join began: by the time it fails, another one may be. */
export function useJoinedId(shownId: FacetOr<string>): Facet<string> {
  const [joinedId, setJoinedId] = useFacetState<string>(NO_VALUE);
  useFacetEffect(
    (id, { joinVelkorTaskState, joinVelkorResult }) => {
      const isJoining = joinVelkorTaskState === TaskState.RUNNING || leadingOn.includes(joinVelkorResult);
      setJoinedId((joined) => (isJoining && joined !== NO_VALUE ? joined : id));
    },
    [setJoinedId],
    [useFacetWrap(shownId), useSharedFacet(networkWorldJoinerFacet)],
  );
  return joinedId;
}
