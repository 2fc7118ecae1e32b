/*
 * Puts the plan picker on screen and decides, from one state facet, between a message that fills
 * the page and the two plan cards. States with an entry in the message table replace the cards.
 * The others keep the cards, some with a banner above them. The same facet goes on to the cards,
 * which use it for their spinner and for disabling their buttons, so banner and buttons agree.
 */
import type { ReactNode } from 'react';
import genericErrorPicture from '#assets/generic-error.png';
import storeErrorPicture from '#assets/store-error.png';
import missingVelkorPicture from '#assets/Velkors-Missing.png';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Grid } from '#kit/layout/grid';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { AccountStateBanner } from '#kit/messages/banner/accountStateBanner';
import { Banner } from '#kit/messages/banner/banner';
import { AccountStateBannerLocation } from '#kit/messages/banner/bannerPlaces';
import { EmptyStateMessage } from '#kit/messages/emptyStateMessage';
import {
  MultiplayerPermissionMessage,
  PlatformMultiplayerDisabledMessage,
} from '#kit/messages/multiplayerMessages';
import { useEmptyStateImageClass } from '#menus/shared/emptyStateImage';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import {
  offerRepositoryFacet,
  SubscriptionsState,
  velkorsPDPFacet,
  velkorsSubscriptionsDataFacet,
} from '#runtime/catalogue/velkors';
import { UnwrapFacet } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { NarrationGroup, useIsNarrationEnabled } from '#runtime/services/narration/narration';
import { useTranslation } from '#runtime/services/translation';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { useLoadSubscriptions } from '../loadSubscriptions';
import { isTrialOffered } from '../trial';
import { PlanOffer } from './planOffer';
import { type PlanPickerState, usePlanPickerState } from './planPickerState';
import { corePlan, plusPlan } from './plans';

/** Lets the player choose between the plans. */
export function VelkorsPlanPickerRoute() {
  const { t } = useTranslation('VelkorsPlanPickerScreen');
  const state = usePlanPickerState();
  useLoadSubscriptions();
  const messages = useMessages();
  // Focus is sent to the Plus plan: to a text block of its feature list when narration is on, so
  // that the features can be read out before the purchase, and otherwise straight to its buy
  // button.
  return (
    <SemanticTokenCollectionProvider collection={velkorTokenCollection}>
      <ZodiredScreenLayout
        title={t('.title')}
        screenAnalyticsId="VelkorsPlanPicker"
        gamepadAlias="velkors-plan-picker"
        delegateByAlias="plan-picker-scrollview"
      >
        <ScrollView
          gamepadAlias="plan-picker-scrollview"
          delegateFocusFromMemory
          delegateFocusByAlias={
            useIsNarrationEnabled() ? 'plan-picker-feature-list-text-block-plus' : plusPlan.buyButtonAlias
          }
        >
          <Grid nonFullScreen>
            <Spacing size={3} />
            <UnwrapFacet data={state}>
              {(current) => {
                // A state without an entry gives undefined and falls through to the cards. That
                // holds for show-default and show-spinner, for the account banner, and for the two
                // states in which just one plan is blocked. A new state therefore shows the cards
                // until it gets a message here.
                const message = messages[current];
                return message ? <MiddleColumn>{message}</MiddleColumn> : <PlanOffers state={state} />;
              }}
            </UnwrapFacet>
          </Grid>
        </ScrollView>
      </ZodiredScreenLayout>
    </SemanticTokenCollectionProvider>
  );
}

/** What the screen says in the states that leave nothing to choose. */
function useMessages(): { readonly [S in PlanPickerState]?: ReactNode } {
  const { t } = useTranslation('VelkorsPlanPickerScreen');
  const imgClass = useEmptyStateImageClass();
  // Builds both translation keys from one stem: 'error' gives .error.title and .error.body. It is
  // a plain function, so the image class is read by the hook above and shared by its calls.
  const emptyState = (key: string, imgSrc: string) => (
    <>
      <EmptyStateMessage
        title={t(`.${key}.title`)}
        text={t(`.${key}.body`)}
        imgSrc={imgSrc}
        imgClass={imgClass}
      />
      <InputLegend.Space />
    </>
  );
  // The elements are created on each render, but the route mounts just the one that matches the
  // current state. The result is partial on purpose: a missing key is the sign to show the cards.
  return {
    'parental-online-safety': (
      <MultiplayerPermissionMessage variant="parental" inputLegendExtraSpace={<InputLegend.Space />} />
    ),
    'velkors-service-failure': emptyState('emptyStates.serviceFailure', genericErrorPicture),
    'platform-multiplayer-disabled': <PlatformMultiplayerDisabledMessage />,
    'show-prices-not-loaded': emptyState('error', storeErrorPicture),
    'show-max-velkors-subscriptions': emptyState('emptyStates.maxedOutSubscriptions', missingVelkorPicture),
  };
}

/**
 * Serves the states that have no full-page message. It takes the facet rather than the current
 * value because each card derives its own loading and disabled facets from it.
 */
function PlanOffers({ state }: { state: Facet<PlanPickerState> }) {
  const { t } = useTranslation('VelkorsPlanPickerScreen');
  // The trial belongs to Plus, so it also needs loaded subscriptions and room for another Plus
  // Velkor. With canBuyPlusVelkor false the result is false whatever isTrialOffered says, and the
  // blocked Plus button keeps its normal label.
  const hasFreeTrial = useFacetMap(
    (offers, pdp, { state: loading, canBuyPlusVelkor }) =>
      loading === SubscriptionsState.DONE && canBuyPlusVelkor && isTrialOffered(offers, pdp),
    [],
    [
      useSharedFacet(offerRepositoryFacet),
      useSharedFacet(velkorsPDPFacet),
      useSharedFacet(velkorsSubscriptionsDataFacet),
    ],
  );
  const limitBanner = (key: string) => (
    <Banner role="noticeTint">
      <Banner.Text>{t(`.banners.${key}`)}</Banner.Text>
    </Banner>
  );
  // Banners for states in which the cards stay visible. With cannot-buy-core-velkors the player
  // sees the Core limit banner and a disabled Core button, while Plus can still be bought. The
  // account banner goes with both buttons disabled, since BuyButton checks for that state too.
  const banners: { readonly [S in PlanPickerState]?: ReactNode } = {
    'show-account-state-banner': <AccountStateBanner tab={AccountStateBannerLocation.VelkorsPlanPicker} />,
    'cannot-buy-core-velkors': limitBanner('coreSubscriptionsLimit'),
    'cannot-buy-plus-velkors': limitBanner('plusSubscriptionsLimit'),
  };
  // A state without a banner renders neither the column nor its spacing, so the cards move up. The
  // empty first column takes one unit in wide layouts and none in narrow ones, where the cards
  // also shrink from five units to four.
  return (
    <NarrationGroup text={t('.titleNarrationHint')}>
      <UnwrapFacet data={state}>
        {(current) =>
          banners[current] && (
            <MiddleColumn>
              {banners[current]}
              <Spacing size={3} />
            </MiddleColumn>
          )
        }
      </UnwrapFacet>
      <Grid.Row>
        <Grid.Column wideSize={1} narrowSize={0} />
        {[corePlan, plusPlan].map((plan) => (
          <Grid.Column key={plan.name} wideSize={5} narrowSize={4}>
            <PlanOffer plan={plan} state={state} hasFreeTrial={hasFreeTrial} />
          </Grid.Column>
        ))}
      </Grid.Row>
    </NarrationGroup>
  );
}
