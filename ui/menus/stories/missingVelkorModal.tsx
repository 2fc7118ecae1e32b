/*
 * Shows an error dialog as soon as the Velkor data is neither valid nor being fetched, and closing
 * it goes back through the router. During a fetch nothing is shown, so data still on its way isn't
 * taken for a missing Velkor.
 */
import { ShowInState } from '#kit/messages/showWhile';
import { VelkorSomethingWentWrongModal } from '#menus/shared/dialogs/velkorServiceModals';
import { velkorsStoriesVelkorDataFacet } from '#runtime/catalogue/velkorStories';
import { useRouterApi } from '#runtime/services/routing';

/** Leads back from a Velkor that the game can't find. */
export function MissingVelkorModal() {
  const { goBack } = useRouterApi();
  return (
    <ShowInState
      of={velkorsStoriesVelkorDataFacet}
      is={({ isVelkorWorldValid, isFetchingVelkorWorld }) => !isVelkorWorldValid && !isFetchingVelkorWorld}
    >
      <VelkorSomethingWentWrongModal.Component onClickClose={goBack} />
    </ShowInState>
  );
}
