/*
 * Shows a panel that explains why the list of Velkors couldn't be had. VelkorsErrorState reads the
 * error from the shared list facet and unwraps it, and panelOf maps it to a panel. A compatibility
 * error needs a second look at the developer options before its panel is known. Whatever has no
 * panel of its own ends in the generic error.
 */
import type { ReactNode } from 'react';
import externalLink from '#assets/external-link.png';
import preproductionArt from '#assets/preproduction-access-art-velkors.png';
import missingArt from '#assets/Velkors-Missing.png';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { ArtMessage } from '#kit/messages/artMessage';
import { useOpenHelp } from '#kit/shared/openHelp';
import { VelkorsServiceErrorPanel } from '#menus/shared/velkorsServiceErrorPanel';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { HelpLink } from '#runtime/catalogue/enums';
import { developerOptionsFacet } from '#runtime/catalogue/gameOptions';
import { VelkorCompatibility, VelkorsListError, velkorsListFacet } from '#runtime/catalogue/velkors';
import { UnwrapFacet } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { createStaticFacet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';
import { PlayScreenGenericError } from '../../online/playScreenGenericError';
import { VelkorsBannedMessage } from './velkorsBannedMessage';

/**
 * Common start of the translation scopes here; each panel appends its own name.
 */
const ERRORS = 'PlayScreen.velkorsTab.velkorsTabErrorStates';

function VelkorsRateLimitErrorPanel() {
  const { t } = useTranslation(`${ERRORS}.velkorsRateLimitError`);
  return <ArtMessage title={t('.title')} text={t('.text')} imgSrc={missingArt} />;
}

/**
 * Its only button opens the preproduction guide through the help link, with an icon that marks it
 * as external.
 */
function VelkorsPreprodErrorPanel() {
  const { t } = useTranslation(`${ERRORS}.velkorsPreprodError`);
  return (
    <ArtMessage
      title={t('.title')}
      text={t('.text')}
      imgSrc={preproductionArt}
      buttons={[
        {
          text: t('.button.text'),
          inputLegend: t('.button.inputLegend'),
          imgSrc: externalLink,
          onClick: useOpenHelp(HelpLink.PreproductionVelkorsGuide),
        },
      ]}
    />
  );
}

/** Those who test the service itself need an invitation to it. */
function CompatibilityErrorPanel() {
  // Both parts are needed: a user who isn't allowed outside preproduction gets the generic error,
  // and so does any other incompatibility within it.
  const lacksInvitation = useFacetMap(
    ({ compatibility }, { isVelkorsPreproductionEnvironment }) =>
      compatibility === VelkorCompatibility.UserNotAllowed && isVelkorsPreproductionEnvironment,
    [],
    [useSharedFacet(velkorsListFacet), useSharedFacet(developerOptionsFacet)],
  );
  // The two outcomes are separate components, so the help hook of the invitation panel runs only
  // when that panel is shown.
  return (
    <UnwrapFacet data={lacksInvitation}>
      {(lacks): ReactNode =>
        lacks ? <VelkorsPreprodErrorPanel /> : <PlayScreenGenericError context="velkors" />
      }
    </UnwrapFacet>
  );
}

/**
 * The error value says nothing of when a ban ends, so both ban cases pass this text instead. Made
 * once for the module, it stays the same facet across renders.
 */
const unknownEnd = createStaticFacet('');

/**
 * Runs as a plain function on the unwrapped error, so hooks belong in the panels it returns and
 * not in its branches.
 */
function panelOf(error: VelkorsListError) {
  switch (error) {
    case VelkorsListError.ServiceError:
      return <VelkorsServiceErrorPanel />;
    case VelkorsListError.RateLimit:
      return <VelkorsRateLimitErrorPanel />;
    case VelkorsListError.Compatibility:
      return <CompatibilityErrorPanel />;
    case VelkorsListError.VelkorsBan:
      return <VelkorsBannedMessage expiration={unknownEnd} isTempBan={false} />;
    // Differs from the ban only in isTempBan, which alone is enough for the suspension wording, as
    // no end is known.
    case VelkorsListError.VelkorsSuspension:
      return <VelkorsBannedMessage expiration={unknownEnd} isTempBan />;
    // Takes None as well, so this screen shows the generic error even when the list reports no
    // error.
    default:
      return <PlayScreenGenericError context="velkors" />;
  }
}

/** Says why there is no list of Velkors. */
export function VelkorsErrorState() {
  // A missing error becomes None, which gives panelOf a definite value to switch on.
  const error = useFacetMap(
    (list) => list.error ?? VelkorsListError.None,
    [],
    [useSharedFacet(velkorsListFacet)],
  );
  return (
    <ScrollView floating flexShrinkWrapper>
      <Spacing size={2} />
      <UnwrapFacet data={error}>{panelOf}</UnwrapFacet>
      <InputLegend.Space />
    </ScrollView>
  );
}
