/*
 * Turns the selected Velkor's list entry into details, shares them through VelkorDetailsContext,
 * and lays out the page from them. The owner's profile name is looked up from the entry first,
 * because useVelkorDetails takes both. With an entry the page shows notices, header, information
 * card and description, plus the owner's buttons if the player owns it; without one it shows an
 * error. The banner for claiming a Velkor and the spinner for leaving one depend on shared facets
 * instead, so they appear whether or not an entry exists.
 */
import { useContext } from 'react';
import { FieldDescription, FieldLabel } from '#controls/formField/fieldTexts';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { Banner } from '#kit/messages/banner/banner';
import { ProgressSpinnerModal } from '#kit/messages/progressSpinnerModal';
import { ShowInState } from '#kit/messages/showWhile';
import { useJoinedNarration } from '#kit/shared/joinedNarration';
import { useOwnerProfile } from '#menus/social/friends/profileRecords';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { TaskState } from '#runtime/catalogue/enums';
import { isAnyBetaSelector } from '#runtime/catalogue/selectors';
import {
  unpairedVelkorsListFacet,
  type VelkorListEntry,
  velkorsMembershipFacet,
} from '#runtime/catalogue/velkors';
import { Mount } from '#runtime/facets/components';
import { useIsPaused } from '#runtime/facets/deferredMount';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import type { RoleName } from '#theme/tokens/vocabulary';
import { PlayScreenGenericError } from '../../online/playScreenGenericError';
import { useSelectedVelkor } from '../selectedVelkor';
import { ClaimPreviewOrBetaVelkorBanner } from './claimPreviewOrBetaVelkorBanner';
import { useVelkorDetails, type VelkorDetails, VelkorDetailsContext } from './velkorDetails';
import { VelkorHeader } from './velkorHeader';
import { VelkorInformationCard } from './velkorInformationCard';
import { VelkorOwnerActions } from './velkorOwnerActions';
import { useVelkorTags } from './velkorTags';

/** What the player should know before anything else, and when. */
const notices = [
  ['.bannerExpired', 'destructiveTint', ({ expired }) => expired],
  ['.bannerClosed', 'destructiveTint', ({ closed, expired }) => closed && !expired],
  ['.bannerFull', 'noticeTint', ({ full }) => full],
] as const satisfies (readonly [string, RoleName, (details: VelkorDetails) => boolean])[];

/**
 * Each notice decides for itself, so several can show at once: a Velkor that is expired, closed
 * and full gets the expired and the full banner, while the closed one gives way to the expired
 * one.
 */
function StateBanner({ notice: [key, role, applies] }: { notice: (typeof notices)[number] }) {
  const { t } = useTranslation('PlayScreen.velkorsTab');
  return (
    <Mount when={useFacetMap(applies, [applies], [useContext(VelkorDetailsContext)])}>
      <Banner role={role}>
        <Banner.Text>{t(key)}</Banner.Text>
      </Banner>
    </Mount>
  );
}

/**
 * A missing description and an empty one differ: null or undefined becomes "-" and keeps the
 * panel, whereas an empty text removes it.
 */
function Description({ entry }: { entry: Facet<VelkorListEntry | undefined> }) {
  const { t } = useTranslation('PlayScreen.velkorsTab');
  // The same facet feeds the visible text, the narration and the check below, so they can't
  // disagree.
  const text = useFacetMap((current) => current?.world.description ?? '-', [], [entry]);
  return (
    <Mount when={useFacetMap((description) => description !== '', [], [text])}>
      <SurfacePanel
        role="neutral80"
        border
        focusable
        narrationText={useJoinedNarration(t('.velkorsDescription'), text)}
      >
        <FieldLabel>{t('.velkorsDescription')}</FieldLabel>
        <FieldDescription>{text}</FieldDescription>
      </SurfacePanel>
    </Mount>
  );
}

export interface VelkorTabContentProps {
  /**
   * Joined with the paused state below; either one puts the scroll view into loading.
   */
  loading: Facet<boolean>;
  /**
   * Receives the full details of the Velkor, not just its id.
   */
  onLeaveVelkor(velkor: VelkorDetails): void;
}

/** The chosen Velkor, and what the player can do with it. */
export function VelkorTabContent({ loading, onLeaveVelkor }: VelkorTabContentProps) {
  const { t } = useTranslation('PlayScreen.velkorsTab');
  const isPaused = useIsPaused();
  const entry = useSelectedVelkor();
  // Drives two opposite mounts below, so the page shows either the Velkor or the error, not both.
  const exists = useFacetMap((current) => current !== undefined, [], [entry]);
  // The owner's id is undefined while no Velkor is selected, and the lookup has to cope with that
  // since hooks run on every render.
  const { profileName } = useOwnerProfile({
    ownerId: useFacetMap((current) => current?.world.ownerZuid, [], [entry]),
  });
  // Provided as a facet rather than a plain value: readers of the context subscribe to it with the
  // facet hooks, and a change of Velkor reaches them without a new context value.
  const details = useVelkorDetails(entry, profileName);
  // The information card takes a handler without arguments, so the current details are bound in
  // here before they go to the caller.
  const leave = useFacetCallback((velkor) => () => onLeaveVelkor(velkor), [onLeaveVelkor], [details]);
  // Both conditions must hold: a beta build and at least one unpaired Velkor. A list that isn't
  // there counts as empty, which keeps the banner away.
  const canClaim = useFacetMap(
    (isBeta, { velkors }) => isBeta && (velkors ?? []).length > 0,
    [],
    [useSharedFacet(isAnyBetaSelector), useSharedFacet(unpairedVelkorsListFacet)],
  );
  // The leave spinner stands outside the scroll view, so neither its loading state nor the
  // presence of an entry affects it. It follows the shared membership progress, and so shows for
  // any leave that is running, not only one begun on this page.
  return (
    <VelkorDetailsContext value={details}>
      <ScrollView
        floating={useBreakpoint() !== 'desktop'}
        loading={useFacetMap((loads) => loads || isPaused, [isPaused], [loading])}
        delegateFocusFromMemory
      >
        <Spacing size={2} />
        <Mount when={canClaim}>
          <ClaimPreviewOrBetaVelkorBanner />
          <Spacing size={2} />
        </Mount>
        <Mount when={exists}>
          {notices.map((notice) => (
            <StateBanner key={notice[0]} notice={notice} />
          ))}
          <VelkorHeader entry={entry} />
          <VelkorInformationCard tags={useVelkorTags(entry)} onLeaveVelkor={leave} />
          <Mount when={useFacetMap(({ isVelkorOwner }) => isVelkorOwner, [], [details])}>
            <VelkorOwnerActions />
          </Mount>
          <Description entry={entry} />
        </Mount>
        <Mount when={exists} condition={false}>
          <PlayScreenGenericError context="velkorDetails" />
        </Mount>
        <InputLegend.Space extraSpace={<Spacing size={2} />} />
      </ScrollView>
      <ShowInState
        of={velkorsMembershipFacet}
        is={({ leaveVelkorProgress }) => leaveVelkorProgress === TaskState.RUNNING}
      >
        <ProgressSpinnerModal.Component title={t('.leaveVelkorProgressMessage')} />
      </ShowInState>
    </VelkorDetailsContext>
  );
}
