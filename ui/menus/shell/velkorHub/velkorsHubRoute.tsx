/*
 * Shows the hub of the Velkor named in the path, within a navigation bar that leads back. On a
 * visit the content asks the game to fetch that Velkor, and from then on the state in the queries
 * record decides what is seen: a loading modal, an error modal or the content. The title reads the
 * same record, but takes the name from it only when its id is that of the path.
 */
import type { ReactNode } from 'react';
import { NavigationBarLayout } from '#kit/layout/navigationBar/navigationBarLayout';
import { Overlay } from '#kit/layout/overlay';
import { ShowInState } from '#kit/messages/showWhile';
import { VelkorLoadingModal } from '#menus/shared/dialogs/velkorServiceModals';
import { useRouteVelkorId, velkorIdIn } from '#menus/shared/routeVelkorId';
import { ScrollView } from '#primitives/scrollView';
import { Text } from '#primitives/text';
import {
  VelkorWorldFetchState,
  velkorsWorldContextCommandsFacet,
  velkorsWorldContextQueriesFacet,
} from '#runtime/catalogue/velkorWorlds';
import { Mount } from '#runtime/facets/components';
import { DeferredMountProvider } from '#runtime/facets/deferredMount';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useVisitEffect } from '#runtime/services/visit';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { UnknownErrorModal } from '../dialogs/unknownErrorModal';

/**
 * FETCHING_WORLD and FAILED each bring up a modal, while IDLE and WORLD_AVAILABLE both let the
 * content be mounted.
 */
const { IDLE, FETCHING_WORLD, FAILED, WORLD_AVAILABLE } = VelkorWorldFetchState;

function VelkorsHubContent({ children }: { children?: ReactNode }) {
  // The id comes from the visit, so entering the hub of another Velkor asks for that one.
  useVisitEffect(
    ({ params }, commands) => {
      const velkorId = velkorIdIn(params);
      // A path without an id sends no command, and the state stays as the game last left it.
      if (velkorId) commands.fetchVelkorsWorld(velkorId);
    },
    [],
    [useSharedFacet(velkorsWorldContextCommandsFacet)],
  );
  // IDLE counts as ready, so the content can be there before the fetch begins. It is unmounted
  // while the state is FETCHING_WORLD or FAILED and mounted afresh afterwards, which loses any
  // state kept inside it.
  const isReady = useFacetMap(
    ({ state }) => state === IDLE || state === WORLD_AVAILABLE,
    [],
    [useSharedFacet(velkorsWorldContextQueriesFacet)],
  );
  return (
    <>
      <ShowInState of={velkorsWorldContextQueriesFacet} is={({ state }) => state === FETCHING_WORLD}>
        <VelkorLoadingModal />
      </ShowInState>
      <ShowInState of={velkorsWorldContextQueriesFacet} is={({ state }) => state === FAILED}>
        <UnknownErrorModal.Component />
      </ShowInState>
      <Mount when={isReady}>{children}</Mount>
    </>
  );
}

/** The place of one Velkor. */
export function VelkorsHubRoute() {
  const { t } = useTranslation('Velkors.VelkorsHub');
  const { goBack } = useRouterApi();
  // On the way from Velkor 71 to 74 the record still holds 71 and its name. The ids differ, so the
  // header is built without a name until the record holds 74. The bar and the narration of the
  // scroll view share this facet and can't disagree.
  const title = useFacetMap(
    // the game names the Velkor of before until it has found this one
    (context, velkorId) =>
      t('.VelkorHubHeader', [(context.velkorId === velkorId && context.velkorName) || '']),
    [t],
    [useSharedFacet(velkorsWorldContextQueriesFacet), useRouteVelkorId()],
  );
  return (
    <DeferredMountProvider>
      <SemanticTokenCollectionProvider collection={velkorTokenCollection}>
        <Overlay>
          <NavigationBarLayout
            gamepadAlias="hub-route"
            onBackButton={goBack}
            center={<Text type="header5A">{title}</Text>}
          >
            <ScrollView emptyFocusableNarrationText={title}>
              <VelkorsHubContent />
            </ScrollView>
          </NavigationBarLayout>
        </Overlay>
      </SemanticTokenCollectionProvider>
    </DeferredMountProvider>
  );
}
