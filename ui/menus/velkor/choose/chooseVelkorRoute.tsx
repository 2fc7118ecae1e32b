/*
 * Lets the player settle where a world goes, on one tab with the Velkors there are and another
 * with the subscriptions that can give a new one. A click on a subscription sets `isAsked`, the
 * dialogs report back through `answer`, and `hasAgreed` then allows the handover of the finished
 * Velkor. If a world was waiting, its arrival begins; if not, the screen is left.
 */
import { TabPanel } from '#kit/controls/tabs/tabPanel';
import { usePreviewName } from '#menus/shared/previewName';
import { CreationDialogs } from '#menus/worlds/create/creationDialogs';
import { newForEachVisit } from '#router/newForEachVisit';
import { ownedUnpairedVelkorWorldsSelector, ownedVelkorWorldsSelector } from '#runtime/catalogue/selectors';
import { velkorWorldUploaderFacet } from '#runtime/catalogue/velkorWorlds';
import { createNewWorldFacet } from '#runtime/catalogue/worldCreation';
import { useFacetCallback, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouteParams, useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useArrival } from './arrival';
import { ChooseLayout } from './chooseLayout';
import { PreviewVelkorDialogs, useHandOverOfPreviewVelkor } from './previewVelkorCreation';
import { PreviewVelkorsTab } from './previewVelkorsTab';
import { VelkorSubscriptionsTab } from './velkorSubscriptionsTab';
import { useHasNewWorld, useHasStoredWorld } from './worldOnItsWay';

/**
 * These are values of the route's `tab` parameter and so part of its path. `AddVelkorButton`
 * writes the path to the subscriptions out in full, so a change here has to be made there too.
 */
const SUBSCRIPTIONS = 'velkor-subscriptions';
const PREVIEW_VELKORS = 'preview-velkors';

/** Where the player decides on which preview Velkor a world will be. */
export const ChooseVelkorRoute = newForEachVisit(() => {
  const { t } = useTranslation('ChooseVelkorRoute');
  const previewName = usePreviewName();
  const title = useFacetMap(
    ({ tab }) => {
      // Every other tab gets the title for choosing a Velkor, in the words that fit the name of
      // the preview.
      if (tab === SUBSCRIPTIONS) return t('.chooseAVelkorSubscription');
      return t(previewName === 'beta' ? '.chooseABetaVelkor' : '.chooseAPreviewVelkor');
    },
    [t, previewName],
    [useRouteParams()],
  );
  const { goBack } = useRouterApi();
  const [isAsked, setIsAsked] = useFacetState(false);
  const [hasAgreed, setHasAgreed] = useFacetState(false);
  // The flags move together: agreeing leaves `isAsked` false and `hasAgreed` true, giving up
  // leaves both false.
  const answer = (agrees: boolean) => {
    setIsAsked(false);
    setHasAgreed(agrees);
  };
  const arrival = useArrival(1);
  useHandOverOfPreviewVelkor({
    hasAgreed,
    // The agreement is withdrawn first, since it was for this one Velkor and must not count for
    // the next.
    onDone(hasWorld) {
      answer(false);
      if (hasWorld) arrival.begin();
      else goBack();
    },
  });
  return (
    <>
      <ChooseLayout
        title={title}
        narration={useFacetMap((text) => t('.screen', [text]), [t], [title])}
        arrival={arrival}
        gamepadAlias="choose-velkor-route"
        delegateByAlias="wrapper"
        backButtonHint={t('.backButtonHint')}
        onBackButton={useWayBack()}
      >
        <TabPanel tab={SUBSCRIPTIONS}>
          <VelkorSubscriptionsTab onItemClick={() => setIsAsked(true)} />
        </TabPanel>
        <TabPanel tab={PREVIEW_VELKORS}>
          <PreviewVelkorsTab />
        </TabPanel>
        <PreviewVelkorDialogs isAsked={isAsked} onAnswered={answer} />
      </ChooseLayout>
      <CreationDialogs />
    </>
  );
});

/** For a new world, from the subscriptions to the Velkors where there are both; else out of the screen. */
function useWayBack(): () => void {
  const { goBack, replace } = useRouterApi();
  return useFacetCallback(
    ({ tab }, isCreating, isUploading, velkors, subscriptions, uploader, creation) =>
      () => {
        // For example, a new world with two Velkors and one subscription goes back to the Velkors
        // tab and stays on its way. Without a Velkor that tab would have none to choose, so the
        // screen is left instead. `replace` keeps the subscriptions from staying behind as a step
        // in the history.
        if (tab === SUBSCRIPTIONS && isCreating && velkors.length > 0 && subscriptions.length > 0) {
          replace(`/velkors-choose-velkor/${PREVIEW_VELKORS}`);
          return;
        }
        // Reached only when the screen is really left; the early return above keeps the waiting
        // world as it is.
        if (isUploading) uploader.clearUploadWorldToVelkorTaskState();
        // or the next screen that asks for it would make the world after all
        if (isCreating) creation.inWorldCreation = false;
        goBack();
      },
    [goBack, replace],
    [
      useRouteParams(),
      useHasNewWorld(),
      useHasStoredWorld(),
      useSharedFacet(ownedVelkorWorldsSelector),
      useSharedFacet(ownedUnpairedVelkorWorldsSelector),
      useSharedFacet(velkorWorldUploaderFacet),
      useSharedFacet(createNewWorldFacet),
    ],
  );
}
