import { ShowInState } from '#kit/messages/showWhile';
import { isSet } from '#kit/shared/isSet';
import { JoinVelkorErrorModal } from '#menus/shared/dialogs/joinVelkorErrorModal';
import { InvalidMultiplayerSkinModal } from '#menus/shared/dialogs/velkorJoinRequirementModals';
import { TaskState } from '#runtime/catalogue/enums';
import {
  JoinVelkorResult,
  type NetworkWorldJoinerData,
  networkWorldJoinerFacet,
} from '#runtime/catalogue/networkWorlds';
import { UnwrapFacet } from '#runtime/facets/components';
import { useFacetCallback, useFacetEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { useRouterApi } from '#runtime/services/routing';

const { Ok, TimelineRequired, InvalidCrossPlatformMultiplayerSkin } = JoinVelkorResult;

// the last one opens a screen of its own
const noErrors: readonly unknown[] = [Ok, InvalidCrossPlatformMultiplayerSkin, TimelineRequired];

const hasFailed = ({ joinVelkorResult }: NetworkWorldJoinerData): boolean =>
  isSet(joinVelkorResult) && !noErrors.includes(joinVelkorResult);

/** The Velkor that was shown as the last join began: by the time it fails, the player may have chosen another. */
function useJoinedId(shownId: Facet<string>): Facet<string> {
  const [joinedId, setJoinedId] = useFacetState<string>(NO_VALUE);
  useFacetEffect(
    (id, isJoining) => setJoinedId((joined) => (isJoining && joined !== NO_VALUE ? joined : id)),
    [setJoinedId],
    [
      shownId,
      useFacetMap(
        (joiner) => joiner.joinVelkorTaskState === TaskState.RUNNING || hasFailed(joiner),
        [],
        [useSharedFacet(networkWorldJoinerFacet)],
      ),
    ],
  );
  return joinedId;
}

/** Why the player has not come into a Velkor's world; stands in each screen that leads there. */
export function PlayVelkorErrorModals({ worldId }: { worldId: Facet<string> }) {
  const { push } = useRouterApi();
  const joinedId = useJoinedId(worldId);
  const clearJoin = useFacetCallback(
    (joiner) => () => joiner.clearJoinVelkorTaskState(),
    [],
    [useSharedFacet(networkWorldJoinerFacet)],
  );
  return (
    <>
      <ShowInState of={networkWorldJoinerFacet} is={hasFailed}>
        <UnwrapFacet data={joinedId}>{(id) => <JoinVelkorErrorModal.Component worldId={id} />}</UnwrapFacet>
      </ShowInState>
      <ShowInState
        of={networkWorldJoinerFacet}
        is={({ joinVelkorResult }) => joinVelkorResult === InvalidCrossPlatformMultiplayerSkin}
      >
        <InvalidMultiplayerSkinModal.Component onChangeSkin={() => push('/persona')} onClose={clearJoin} />
      </ShowInState>
    </>
  );
}
