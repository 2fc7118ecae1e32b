/*
 * Builds the top of the subscription tab out of two feature flags and two facets, one for the
 * subscription and one for a required sign-in. A single derived facet chooses between the
 * promotional picture and the plain tab header, so one takes the place of the other. The sign-in
 * warning and the info banner sit above the picture and come and go with it.
 */
import promotion from '#assets/trove-card-image.png';
import narrowPromotion from '#assets/trove-card-image-sm.png';
import { NotLoggedInWarningBanner } from '#kit/messages/banner/accountBanners';
import { Banner } from '#kit/messages/banner/banner';
import { NotLoggedInWarningLocation } from '#kit/messages/banner/bannerPlaces';
import { NarratedBlock } from '#kit/shared/narratedBlock';
import { OnlineContentKind, useSignInRequired } from '#menus/shared/online/signInRequired';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouterApi } from '#runtime/services/routing';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { TemplateScreenTab } from '../../create/templateScreenTab';
import { useIsSubscriber } from '../../store/subscriber';
import { TemplateTabHeader } from '../templateTabHeader';

/** Tells players what the subscription is, and those who have it what they see. */
export function TrovecardTabIntro() {
  const isUXOnly = useFeatureFlag('zodired.createFromUXOnly');
  const isLinked = useFeatureFlag('zodired.createFromUXAndLink');
  const isPromoted = isUXOnly || isLinked;
  const isSubscriber = useIsSubscriber();
  const isSignInRequired = useSignInRequired(OnlineContentKind.TEMPLATES);
  // With either flag on, subscribers get the picture too. With both off, only players without the
  // subscription see it, and a subscriber gets the plain tab header instead.
  const hasPromotion = useFacetMap((subscribes) => isPromoted || !subscribes, [isPromoted], [isSubscriber]);
  // Is false while a sign-in is required, so this banner and the sign-in warning don't stand
  // together. With one flag on, no subscription and no sign-in required it is true; a subscriber
  // doesn't get it.
  const hasInfo = useFacetMap(
    (subscribes, mustSignIn) => isPromoted && !subscribes && !mustSignIn,
    [isPromoted],
    [isSubscriber, isSignInRequired],
  );
  return (
    <>
      <Spacing size={2} />
      <Mount when={hasPromotion}>
        <Mount when={isSignInRequired}>
          <NotLoggedInWarningBanner location={NotLoggedInWarningLocation.TemplatesScreen_Trovecard} />
          <Spacing size={2} />
        </Mount>
        <Mount when={hasInfo}>
          <TrovecardInfoBanner isLinked={isLinked} />
          <Spacing size={2} />
        </Mount>
        <Promotion />
      </Mount>
      <Mount when={hasPromotion} condition={false}>
        <TemplateTabHeader tab={TemplateScreenTab.Trovecard} />
      </Mount>
      <Spacing size={2} />
    </>
  );
}

/**
 * The text appears under either flag, the link only under the one that is passed as isLinked.
 */
function TrovecardInfoBanner({ isLinked }: { isLinked: boolean }) {
  const { t } = useTranslation('TrovecardInfoBanner');
  const { push } = useRouterApi();
  return (
    <Banner role="noticeTint">
      <Banner.Text>{t('.text')}</Banner.Text>
      {isLinked && (
        <Banner.Link data-testId="learn-more-link" onClick={() => push('/csb-pdp?tab=csb')}>
          {t('.learnMoreLinkText')}
        </Banner.Link>
      )}
    </Banner>
  );
}

function Promotion() {
  const { t } = useTranslation('StartFromTemplateRoute.Trovecard');
  // The file and its aspect ratio both hang on this value and have to change together: the narrow
  // picture is laid out at 490 to 90, the other at 475 to 65.
  const isNarrow = useBreakpoint() === 'narrow';
  return (
    <NarratedBlock narrationText={joinNarration([t('.imageNarration'), t('.imageRole')])}>
      <Image
        src={isNarrow ? narrowPromotion : promotion}
        aspectRatio={isNarrow ? { width: 490, height: 90 } : { width: 475, height: 65 }}
        imageRendering="pixelated"
      />
    </NarratedBlock>
  );
}
