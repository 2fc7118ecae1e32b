import { ShowInState } from '#kit/messages/showWhile';
import { isSet } from '#kit/shared/isSet';
import { JoinVelkorErrorModal } from '#menus/shared/dialogs/joinVelkorErrorModal';
import { InvalidMultiplayerSkinModal } from '#menus/shared/dialogs/velkorJoinRequirementModals';
import { useJoinedId } from '#menus/velkor/join/joinedVelkor';
import { JoinVelkorResult, networkWorldJoinerFacet } from '#runtime/catalogue/networkWorlds';
import { UnwrapFacet } from '#runtime/facets/components';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useRouterApi } from '#runtime/services/routing';

const { Ok, TimelineRequired, InvalidCrossPlatformMultiplayerSkin } = JoinVelkorResult;

// the last one opens a screen of its own
const noErrors: readonly unknown[] = [Ok, InvalidCrossPlatformMultiplayerSkin, TimelineRequired];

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
      <ShowInState
        of={networkWorldJoinerFacet}
        is={({ joinVelkorResult }) => isSet(joinVelkorResult) && !noErrors.includes(joinVelkorResult)}
      >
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
