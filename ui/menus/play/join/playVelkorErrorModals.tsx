/*
 * Shows one of two dialogs when joining a Velkor's world fails: one for an unsuitable skin, which
 * offers the way to change it, and one for the remaining errors. Both watch the join result in the
 * joiner's facet.
 */
import { ShowInState } from '#kit/messages/showWhile';
import { isSet } from '#kit/shared/isSet';
import { JoinVelkorErrorModal } from '#menus/shared/dialogs/joinVelkorErrorModal';
import { InvalidMultiplayerSkinModal } from '#menus/shared/dialogs/velkorJoinRequirementModals';
import { joinedVelkorId } from '#menus/velkor/join/joinedVelkor';
import { JoinVelkorResult, networkWorldJoinerFacet } from '#runtime/catalogue/networkWorlds';
import { UnwrapFacet } from '#runtime/facets/components';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';

/**
 * The skin result is listed among noErrors because it has its own dialog below; without that, both
 * dialogs would stand at once.
 */
const { Ok, TimelineRequired, InvalidCrossPlatformMultiplayerSkin } = JoinVelkorResult;

// the last one opens a screen of its own
const noErrors: readonly unknown[] = [Ok, InvalidCrossPlatformMultiplayerSkin, TimelineRequired];

/** Why the player has not come into a Velkor's world; stands in each screen that leads there. */
export function PlayVelkorErrorModals() {
  const { push } = useRouterApi();
  // Handed to the skin dialog as its onClose; the general error dialog is given just the world's
  // id.
  const clearJoin = useFacetCallback(
    (joiner) => () => joiner.clearJoinVelkorTaskState(),
    [],
    [useSharedFacet(networkWorldJoinerFacet)],
  );
  // The id is unwrapped because the error dialog is given a plain value, not a facet.
  return (
    <>
      <ShowInState
        of={networkWorldJoinerFacet}
        is={({ joinVelkorResult }) => isSet(joinVelkorResult) && !noErrors.includes(joinVelkorResult)}
      >
        <UnwrapFacet data={joinedVelkorId}>
          {(id) => <JoinVelkorErrorModal.Component worldId={id} />}
        </UnwrapFacet>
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
