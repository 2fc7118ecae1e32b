/*
 * Picks what the tab shows from the state of the Velkors list and the selected id: an error, the
 * product page, the side menu with details, or a loading placeholder. The placeholder also moves
 * the route on to a default Velkor, after which the selected id is set and the side menu with
 * details takes its place. Loading is passed down as a facet, so a Velkor named by the path can
 * show its layout before the list has arrived.
 */
import { type ReactNode, useRef } from 'react';
import { Landmark } from '#focus/engine/landmark';
import { Grid } from '#kit/layout/grid';
import { FirstMatch } from '#kit/shared/firstMatch';
import { useLoadSubscriptions } from '#menus/velkor/shop/loadSubscriptions';
import { PurchaseVelkorOnRetailBanner } from '#menus/velkor/shop/productPage/purchaseVelkorOnRetailBanner';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { path } from '#router/routePatterns';
import { VelkorsListState } from '#runtime/catalogue/enums';
import { isAnyBetaSelector } from '#runtime/catalogue/selectors';
import { unpairedVelkorsListFacet, velkorsListFacet } from '#runtime/catalogue/velkors';
import { UnwrapFacet } from '#runtime/facets/components';
import { useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useIsRouteActive, useRouterApi } from '#runtime/services/routing';
import { ClaimPreviewOrBetaVelkorBanner } from './details/claimPreviewOrBetaVelkorBanner';
import { VelkorTabContent, type VelkorTabContentProps } from './details/velkorTabContent';
import { VelkorsErrorState } from './errors/velkorsErrorState';
import { useSelectedVelkorId } from './selectedVelkor';
import { DeferredVelkorsSideMenu } from './sideMenu/velkorsSideMenu';
import { VelkorFocusAlias } from './velkorFocusAlias';
import { useDefaultVelkorId } from './velkorOrder';
import { VelkorsProductPage } from './velkorsProductPage';

const { VELKORS_INFORMATION, VELKORS_PLAY_BUTTON } = VelkorFocusAlias;

/** Chooses a Velkor for a path that names none. */
function VelkorsDefaultRedirect() {
  const { replace } = useRouterApi();
  // Runs on a change of either facet, so the redirect happens whichever comes last: the default id
  // or the route becoming active.
  useFacetEffect(
    (velkorId, isShown) => {
      // The route check keeps a mounted but inactive tab from navigating away from another screen.
      // Replacing instead of pushing matters for going back: a history entry without an id would
      // redirect forward again.
      if (isShown) replace(path`/play/velkors/${velkorId}`);
    },
    [replace],
    [useDefaultVelkorId(), useIsRouteActive()],
  );
  return (
    <>
      <Spacing size={2} />
      <ScrollView loading />
      <Spacing size={2} />
    </>
  );
}

/**
 * The two landmarks form a chain for focus. The outer one delegates to the alias of the inner one,
 * which in turn delegates to the play button. Changing VELKORS_INFORMATION in one place only would
 * break that chain.
 */
function Velkors(content: VelkorTabContentProps) {
  // Each ref goes both to a Landmark and to the grid element inside it, so that the landmark's
  // container is the element that really holds its content.
  const rowRef = useRef<HTMLElement>(null);
  const detailsRef = useRef<HTMLElement>(null);
  return (
    <Landmark containerRef={rowRef} delegateFocusByAlias={VELKORS_INFORMATION} delegateFocusFromMemory>
      <Grid.Row innerRef={rowRef} fullHeight>
        <Grid.Column wideSize={4} narrowSize={3}>
          <DeferredVelkorsSideMenu loading={content.loading} />
        </Grid.Column>
        <Landmark
          containerRef={detailsRef}
          alias={VELKORS_INFORMATION}
          delegateFocusByAlias={VELKORS_PLAY_BUTTON}
          // back from the stories of a Velkor to their button, but to no other button of the next Velkor
          delegateFocusFromMemory
          landmarkKey={useSelectedVelkorId()}
        >
          <Grid.Column innerRef={detailsRef} wideSize={8} narrowSize={5}>
            <VelkorTabContent {...content} />
          </Grid.Column>
        </Landmark>
      </Grid.Row>
    </Landmark>
  );
}

/** For players of test builds, who can't buy a Velkor here. */
function BetaBanner() {
  // Gives 'none' outside test builds. In a test build, one unpaired Velkor is enough for 'claim',
  // while an empty or still undefined list gives 'retail'.
  const kind = useFacetMap(
    (isBeta, { velkors }) => (isBeta ? ((velkors ?? []).length > 0 ? 'claim' : 'retail') : 'none'),
    [],
    [useSharedFacet(isAnyBetaSelector), useSharedFacet(unpairedVelkorsListFacet)],
  );
  // For 'none' the child function returns false, which React renders as nothing, so the spacing
  // disappears along with the banner.
  return (
    <UnwrapFacet data={kind}>
      {(current): ReactNode =>
        current !== 'none' && (
          <>
            <Spacing size={2} />
            {current === 'claim' ? <ClaimPreviewOrBetaVelkorBanner /> : <PurchaseVelkorOnRetailBanner />}
          </>
        )
      }
    </UnwrapFacet>
  );
}

interface VelkorsTabBodyProps extends Pick<VelkorTabContentProps, 'onLeaveVelkor'> {
  disableHeaderButtons?: boolean;
}

/** The player's Velkors, or for those without any what a Velkor is. */
export function VelkorsTabBody({ disableHeaderButtons = false, onLeaveVelkor }: VelkorsTabBodyProps) {
  // needed as soon as the player renews one
  useLoadSubscriptions();
  const list = useSharedFacet(velkorsListFacet);
  // Unknown counts as loading, because the list may still turn out to have entries. With Unknown
  // and no velkors, the product case below stays false instead of offering a purchase to somebody
  // who may own one.
  const isLoading = useFacetMap(
    ({ state }) => state === VelkorsListState.Loading || state === VelkorsListState.Unknown,
    [],
    [list],
  );
  // The order of the cases carries meaning. An error without velkors would also pass the product
  // test, so the error comes first. An empty list comes before the selected id, so a path that
  // names a Velkor still leads to the product page when there is none to show. The hooks inside
  // the array run on each render whichever case matches, so they must not be made conditional.
  return (
    <FirstMatch
      cases={[
        [
          useFacetMap(({ state }) => state === VelkorsListState.Error, [], [list]),
          <VelkorsErrorState key="error" />,
        ],
        [
          useFacetMap((loads, { velkors }) => !loads && !velkors?.length, [], [isLoading, list]),
          <VelkorsProductPage
            key="product"
            banner={<BetaBanner />}
            disableHeaderButtons={disableHeaderButtons}
            footer={<Spacing size={2} />}
          />,
        ],
        [
          useFacetMap((id) => id !== '', [], [useSelectedVelkorId()]),
          <Velkors key="velkors" loading={isLoading} onLeaveVelkor={onLeaveVelkor} />,
        ],
      ]}
    >
      <VelkorsDefaultRedirect />
    </FirstMatch>
  );
}
