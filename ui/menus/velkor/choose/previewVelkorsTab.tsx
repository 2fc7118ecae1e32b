/*
 * Offers the player's own Velkors as places for the world on its way, with a button below that
 * leads to the subscriptions. What a click does depends on the world: a stored one goes on to the
 * choice of a slot, while for a new one the Velkor is passed to the world creation without leaving
 * this screen.
 */
import { Button } from '#controls/button/button';
import type { DeferredListItem } from '#kit/lists/deferredList';
import { usePreviewName } from '#menus/shared/previewName';
import { path } from '#router/routePatterns';
import { ownedVelkorWorldsSelector } from '#runtime/catalogue/selectors';
import { unpairedVelkorsListFacet, type VelkorWorld, velkorsListFacet } from '#runtime/catalogue/velkors';
import { createNewWorldFacet } from '#runtime/catalogue/worldCreation';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { ChooseVelkorListItem } from './chooseVelkorListItem';
import { VelkorChoiceList } from './velkorChoiceList';
import { useHasNewWorld, useHasStoredWorld } from './worldOnItsWay';

/** The Velkors that a world can go to, and the way to one more. */
export const PreviewVelkorsTab = () => (
  <VelkorChoiceList
    velkors={useSharedFacet(ownedVelkorWorldsSelector)}
    renderItem={(item) => <PreviewVelkor {...item} />}
    emptyTitle={`.emptyState.noVelkorsErrorTitle.${usePreviewName()}`}
    onTryAgain={useFacetCallback(
      (list) => () => list.forceFetchVelkorsList(),
      [],
      [useSharedFacet(velkorsListFacet)],
    )}
    footer={<AddVelkorButton />}
  />
);

function PreviewVelkor({ itemFacet, index, listLengthFacet }: DeferredListItem<VelkorWorld>) {
  const { push } = useRouterApi();
  const choose = useFacetCallback(
    ({ id }, isUploading, isCreating, creation) =>
      () => {
        // A stored world comes first if both are on their way. `isCreatingWorld` keeps a second
        // click from choosing again while the world is being made, and with no world at all a
        // click does nothing.
        if (isUploading) push(path`/velkors-choose-slot/${id}`);
        else if (isCreating && !creation.isCreatingWorld) creation.selectVelkorToCreateOn(`${id}`);
      },
    [push],
    [itemFacet, useHasStoredWorld(), useHasNewWorld(), useSharedFacet(createNewWorldFacet)],
  );
  return (
    <ChooseVelkorListItem
      velkor={itemFacet}
      index={index}
      maxIndex={listLengthFacet}
      asSubscription={false}
      onItemClick={choose}
    />
  );
}

function AddVelkorButton() {
  const { t } = useTranslation('ChooseVelkorRoute');
  const { replace } = useRouterApi();
  // A list without `velkors` counts as empty, so the button stays away until there is a
  // subscription to show.
  const hasSubscription = useFacetMap(
    ({ velkors }) => (velkors ?? []).length > 0,
    [],
    [useSharedFacet(unpairedVelkorsListFacet)],
  );
  // The tabs replace each other in the history, so `goBack` does not lead from one to the other.
  return (
    <Mount when={hasSubscription}>
      <Button
        inputLegend={t('.select')}
        onClick={() => replace('/velkors-choose-velkor/velkor-subscriptions')}
      >
        {t(usePreviewName() === 'beta' ? '.addNewBetaVelkor' : '.addNewPreviewVelkor')}
      </Button>
    </Mount>
  );
}
