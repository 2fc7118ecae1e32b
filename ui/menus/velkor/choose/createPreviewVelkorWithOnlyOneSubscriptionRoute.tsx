import { ShowInState, ShowWhile } from '../../../kit/messages/showWhile';
import { TaskState, VelkorsListState } from '../../../runtime/catalogue/enums';
import { ownedUnpairedVelkorWorldsSelector } from '../../../runtime/catalogue/selectors';
import { unpairedVelkorsListFacet } from '../../../runtime/catalogue/velkors';
import {
  type CreatePreviewVelkorData,
  createPreviewVelkorFacet,
  PreviewVelkorCreationResult,
} from '../../../runtime/catalogue/velkorWorlds';
import {
  useEffectUntilDone,
  useFacetCallback,
  useFacetMap,
  useFacetState,
} from '../../../runtime/facets/hooks';
import { useSharedFacet } from '../../../runtime/facets/sharedFacets';
import { useRouterApi } from '../../../runtime/services/routing';
import { CreatePreviewVelkorModal } from '../../shared/dialogs/velkorPreviewModals';
import {
  CannotContactVelkorsModal,
  CreatingVelkorModal,
  FetchingSubscriptionInformationModal,
  VelkorLoadingModal,
} from '../../shared/dialogs/velkorServiceModals';

const isRunningWith =
  (result: PreviewVelkorCreationResult) =>
  (creation: CreatePreviewVelkorData): boolean =>
    creation.createPreviewVelkorFromSubscriptionTaskState === TaskState.RUNNING &&
    creation.createPreviewVelkorFromSubscriptionResult === result;
const isCreating = isRunningWith(PreviewVelkorCreationResult.CreatingPreviewVelkor);
const isRetrieving = isRunningWith(PreviewVelkorCreationResult.RetrievingCreatedPreviewVelkor);
const hasFailed = (creation: CreatePreviewVelkorData): boolean =>
  creation.createPreviewVelkorFromSubscriptionTaskState === TaskState.FAILED;

/** Makes a preview Velkor from the player's first subscription, and asks whether to activate it. */
export function CreatePreviewVelkorWithOnlyOneSubscriptionRoute() {
  const { goBack } = useRouterApi();
  const preview = useSharedFacet(createPreviewVelkorFacet);
  const unpairedVelkors = useSharedFacet(unpairedVelkorsListFacet);
  const [isAsked, setIsAsked] = useFacetState(false);
  useEffectUntilDone(
    ({ state }, [subscription], creation) => {
      if (state === VelkorsListState.Loading || !subscription) return false;
      setIsAsked(true);
      creation.createPreviewVelkorFromSubscriptionId(`${subscription.id}`);
      return true;
    },
    [setIsAsked],
    [unpairedVelkors, useSharedFacet(ownedUnpairedVelkorWorldsSelector), preview],
  );
  const activate = useFacetCallback(
    (creation) => () => {
      setIsAsked(false);
      creation.activateNewPreviewVelkor(false);
    },
    [setIsAsked],
    [preview],
  );
  const giveUp = useFacetCallback(
    (creation) => () => {
      setIsAsked(false);
      creation.reset();
      goBack();
    },
    [setIsAsked, goBack],
    [preview],
  );
  const isLoading = useFacetMap(
    ({ createPreviewVelkorFromSubscriptionTaskState: task }, { state }) =>
      task !== TaskState.RUNNING && state === VelkorsListState.Loading,
    [],
    [preview, unpairedVelkors],
  );
  return (
    <>
      <ShowWhile is={isLoading}>
        <FetchingSubscriptionInformationModal onClickClose={goBack} />
      </ShowWhile>
      <ShowWhile is={useFacetMap((asks, loads) => asks && !loads, [], [isAsked, isLoading])}>
        <CreatePreviewVelkorModal.Component onConfirm={activate} onClose={giveUp} />
      </ShowWhile>
      <ShowInState of={createPreviewVelkorFacet} is={isCreating}>
        <CreatingVelkorModal onClickClose={goBack} />
      </ShowInState>
      <ShowInState of={createPreviewVelkorFacet} is={isRetrieving}>
        <VelkorLoadingModal onClickClose={goBack} />
      </ShowInState>
      <ShowInState of={createPreviewVelkorFacet} is={hasFailed}>
        <CannotContactVelkorsModal.Component onClickClose={giveUp} />
      </ShowInState>
    </>
  );
}
