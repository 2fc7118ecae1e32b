/*
 * Lays out the product page: splash, promo cards, two hero items and the questions, between an
 * optional header and footer. Store data reaches the page in two places. The splash button takes
 * its label and spinner from it, and the questions gain an entry about cost once both prices are
 * there. The screen name passed in goes to the telemetry of the button and to the accordions, so
 * screens that share this content can be told apart.
 */
import { Fragment, type ReactNode, useContext } from 'react';
import contentPicture from '#assets/velkors-hero-content.png';
import perksPicture from '#assets/velkors-hero-perks.png';
import easyPicture from '#assets/velkors-promo-easy.png';
import freePicture from '#assets/velkors-promo-free.png';
import persistentPicture from '#assets/velkors-promo-persistent.png';
import { SectionTitleTag } from '#kit/lists/sectionTitleTag';
import { isNintendoPlatform } from '#kit/permissions/platforms';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { inGameFacet } from '#runtime/catalogue/inGame';
import { offerRepositoryFacet, velkorsPDPFacet } from '#runtime/catalogue/velkors';
import { Map } from '#runtime/facets/components';
import {
  type FacetOr,
  useFacetCallback,
  useFacetMap,
  useFacetMemo,
  useFacetUnwrap,
} from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { useRouterApi } from '#runtime/services/routing';
import { useIsNarrowWindow } from '#runtime/services/scale/breakpoints';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { StoreLoadingState, useStoreLoadingState } from '../storeLoadingState';
import { isTrialOffered } from '../trial';
import { faqEntries } from './faqEntries';
import { HeroItem } from './heroItem';
import { PromoListItem } from './promoListItem';
import { Splash, type SplashButtonProps } from './splash';
import { VelkorsPDPFAQAccordion } from './velkorsPDPFAQAccordion';

/**
 * Shared by the button's gamepad alias, its test id and the scroll view's focus target, so that
 * the focus target and the button cannot drift apart.
 */
const splashButtonAlias = 'velkors-pdp-splash-button';

/**
 * The first part of each pair is a piece of the translation key: 'free' leads to
 * .promos.free.title and .promos.free.description. The order here is the order on the page and in
 * the narrated places.
 */
const promos = [
  ['persistent', persistentPicture],
  ['free', freePicture],
  ['easy', easyPicture],
] as const;

interface VelkorsPDPContentProps {
  /** Stands first. */
  header?: ReactNode;
  /** Stands last. */
  footer?: ReactNode;
  /**
   * The button shows only when this unwraps to exactly false, so a facet that has no value yet
   * keeps it hidden.
   */
  hideUpsellButton?: FacetOr<boolean>;
  /** The screen's name in telemetry. */
  screenAnalyticsId?: string;
}

/** Tells what a Velkor is, and leads to the plans. */
export function VelkorsPDPContent({
  header,
  footer,
  hideUpsellButton = false,
  screenAnalyticsId = 'VelkorsPDP',
}: VelkorsPDPContentProps) {
  const { t } = useTranslation('VelkorsPDPScreen');
  // In a narrow window the hero items get undefined for their image, which their default turns
  // into no picture at all. The limit of 70 is the one Splash uses for its own picture.
  const hasPictures = !useIsNarrowWindow(70);
  // Called even when the button is to be hidden, since hooks must run on every render; the result
  // is then simply not passed on.
  const upsellButton = useUpsellButton(screenAnalyticsId);
  // Recomputed when the offers change. Without both prices there are five questions; once both are
  // known the cost entry comes in as the third, making six and moving the later ones down.
  const questions = useFacetMemo(
    (offers) => faqEntries(t, offers),
    [t],
    [useSharedFacet(offerRepositoryFacet)],
  );
  // Kept as a facet so that the accordions' total follows the list when the cost entry appears.
  const questionCount = useFacetMap(({ length }) => length, [], [questions]);
  return (
    <ScrollView gamepadAlias="velkors-pdp-scrollview" delegateFocusByAlias={splashButtonAlias}>
      {header}
      <Splash
        title={t('.splash.title')}
        text={t('.splash.text')}
        buttonProps={useFacetUnwrap(hideUpsellButton) === false ? upsellButton : undefined}
      />
      <Spacing size={5} />
      <SectionTitleTag role="primary" label={t('.promos.header')} />
      <NarrationGroup text={t('.promos.header')}>
        {promos.map(([name, image], index) => (
          <Fragment key={name}>
            {index > 0 && <Spacing size={2} />}
            <PromoListItem
              title={t(`.promos.${name}.title`)}
              text={t(`.promos.${name}.description`)}
              image={image}
              index={index}
              maxIndex={promos.length}
            />
          </Fragment>
        ))}
      </NarrationGroup>
      <Spacing size={5} />
      <HeroItem
        header={t('.hero.content.header')}
        title={t('.hero.content.title')}
        listText={[1, 2, 3, 4, 5].map((line) => t(`.hero.content.text${line}`))}
        image={hasPictures ? contentPicture : undefined}
      />
      <Spacing size={5} />
      <HeroItem
        header={t('.hero.perks.header')}
        title={t('.hero.perks.title')}
        text={t('.hero.perks.text')}
        image={hasPictures ? perksPicture : undefined}
      />
      <Spacing size={5} />
      <SectionTitleTag role="primary" label={t('.FAQ.header')} />
      <NarrationGroup text={t('.FAQ.header')}>
        <Map array={questions}>
          {(question, index) => (
            <VelkorsPDPFAQAccordion
              data={question}
              index={index}
              length={questionCount}
              screenAnalyticsId={screenAnalyticsId}
            />
          )}
        </Map>
      </NarrationGroup>
      {footer}
    </ScrollView>
  );
}

/** Tells what the store has for this player, once it has had its time to answer. */
function useUpsellButton(screen: string): SplashButtonProps {
  const { t } = useTranslation('VelkorsPDPScreen');
  const { push } = useRouterApi();
  const recordButton = useButtonPressedTelemetry();
  const isLoading = useFacetMap((state) => state === StoreLoadingState.ACTIVE, [], [useStoreLoadingState()]);
  // The loading check comes first, so a player who can get the trial does not see the buy label
  // before the store has had its time. After that the trial outranks the platform: with a trial on
  // offer the label is .splash.tryFree on Nintendo too, and without one it is .splash.subscribeNow
  // there and .splash.buyNow elsewhere.
  const text = useFacetMap(
    (loads, offers, pdp, platform) => {
      if (loads) return '';
      if (isTrialOffered(offers, pdp)) return t('.splash.tryFree');
      return t(isNintendoPlatform(platform) ? '.splash.subscribeNow' : '.splash.buyNow');
    },
    [t],
    [
      isLoading,
      useSharedFacet(offerRepositoryFacet),
      useSharedFacet(velkorsPDPFacet),
      useContext(PlatformContext),
    ],
  );
  // The outer function receives the facet's value and returns the actual click handler. Whether
  // the player is in a game thus decides the route at the time of the press, without rendering the
  // page again. The press is recorded before the navigation starts.
  const onClick = useFacetCallback(
    ({ isInGame }) =>
      () => {
        recordButton({ button: 'Upsell', screen });
        push(isInGame ? '/velkors-plan-picker-in-game' : '/velkors-plan-picker');
      },
    [recordButton, push, screen],
    [useSharedFacet(inGameFacet)],
  );
  // Matches the props of Splash's button, so the page can hand the object over as it is. isLoading
  // goes along as a facet and is unwrapped inside the button, which keeps that render away from
  // the rest of the page.
  return {
    text,
    isLoading,
    onClick,
    tokenCollection: 'velkors',
    gamepadAlias: splashButtonAlias,
    'data-testid': splashButtonAlias,
  };
}
