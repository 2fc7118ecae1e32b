/*
 * Joins the game's data, the player's choices and the controls into the members tab. The outer
 * component handles a failed fetch and offers to fetch again; Members builds one view from
 * players, Velkor data and choices, and passes it to both the list and the search narration. A
 * search goes from the controls into a ref, and is read aloud when a view with the same text
 * arrives. Opening the management shows a spinner and changes the route, and the spinner ends when
 * the stories route is no longer active.
 */
import { useRef } from 'react';
import { BevelDivider } from '#kit/layout/bevelDivider';
import { Grid } from '#kit/layout/grid';
import { ProgressSpinnerModal } from '#kit/messages/progressSpinnerModal';
import { ShowWhile } from '#kit/messages/showWhile';
import { useRouteVelkorId } from '#menus/shared/routeVelkorId';
import { useIsPrimaryUser } from '#menus/shared/velkorRights';
import { Spacing } from '#primitives/spacing';
import { path } from '#router/routePatterns';
import { inGameFacet } from '#runtime/catalogue/inGame';
import {
  velkorsStoriesActionsFacet,
  velkorsStoriesPersistentDataFacet,
  velkorsStoriesPlayersFacet,
  velkorsStoriesVelkorDataFacet,
} from '#runtime/catalogue/velkorStories';
import { Mount } from '#runtime/facets/components';
import { DeferredMountProvider } from '#runtime/facets/deferredMount';
import {
  useFacetCallback,
  useFacetEffect,
  useFacetMap,
  useFacetMemo,
  useFacetState,
} from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useNarrateText } from '#runtime/services/narration/narration';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useIsVelkorOwner } from '../preparation';
import { ServiceContent } from '../serviceMessages';
import { hasFetchFailed } from '../statuses';
import { ManageMembersRow } from './manageMembersRow';
import { MemberControls } from './memberControls';
import { MemberList } from './memberList';
import { MemberListWarningBanner } from './memberListWarningBanner';
import { describeSearchResult, type MemberView, viewMembers } from './memberView';

interface VelkorsStoriesMembersTabProps {
  isStoriesRouteActive: Facet<boolean>;
  /** More are not listed. */
  maximumDisplayedMembers?: number;
}

/** Who belongs to a Velkor. */
export function VelkorsStoriesMembersTab({
  isStoriesRouteActive,
  maximumDisplayedMembers = 300,
}: VelkorsStoriesMembersTabProps) {
  const { t } = useTranslation('VelkorsStories');
  // Serves as the button of the failure message, so a player whose fetch of the members failed can
  // start it again from there.
  const fetchMembers = useFacetCallback(
    (actions) => () => actions.fetchMembers(),
    [],
    [useSharedFacet(velkorsStoriesActionsFacet)],
  );
  return (
    <DeferredMountProvider>
      <ServiceContent
        hasFailed={useFacetMap(
          ({ fetchMembersStatus }) => hasFetchFailed(fetchMembersStatus),
          [],
          [useSharedFacet(velkorsStoriesPlayersFacet)],
        )}
        pageName={t('.members')}
        onClick={fetchMembers}
      >
        <Members
          isStoriesRouteActive={isStoriesRouteActive}
          maximumDisplayedMembers={maximumDisplayedMembers}
        />
      </ServiceContent>
    </DeferredMountProvider>
  );
}

function Members({ isStoriesRouteActive, maximumDisplayedMembers }: Required<VelkorsStoriesMembersTabProps>) {
  const players = useSharedFacet(velkorsStoriesPlayersFacet);
  const choices = useSharedFacet(velkorsStoriesPersistentDataFacet);
  // The list and the narration use this same view, so the number read aloud belongs to the rows on
  // the screen. It is worked out anew when players, Velkor data or choices change.
  const view = useFacetMemo(
    (data, velkor, current) => viewMembers(data.players, velkor, current, maximumDisplayedMembers),
    [maximumDisplayedMembers],
    [players, useSharedFacet(velkorsStoriesVelkorDataFacet), choices],
  );
  const announceResult = useSearchResult(view, maximumDisplayedMembers);
  // Owning the Velkor is not enough on a split screen: the player must also be the primary user,
  // or the management is not offered.
  const isOwner = useFacetMap(
    (owns, isPrimary) => owns && isPrimary,
    [],
    [useIsVelkorOwner(), useIsPrimaryUser()],
  );
  const { openManagement, isOpening } = useMemberManagement(isStoriesRouteActive);
  const { t } = useTranslation('Velkors.LoadingModals');
  return (
    <>
      <Mount
        when={useFacetMap(
          (data) => data.players.length > maximumDisplayedMembers,
          [maximumDisplayedMembers],
          [players],
        )}
      >
        <Grid.Row>
          <Grid.Column wideSize={12} narrowSize={8}>
            <MemberListWarningBanner />
            <Spacing size={2} />
          </Grid.Column>
        </Grid.Row>
      </Mount>
      <MemberControls onSearch={announceResult} />
      <Spacing size={2} />
      <ManageMembersRow isOwner={isOwner} onManageMembers={openManagement}>
        <BevelDivider role="neutral80" />
        <MemberList view={view} />
      </ManageMembersRow>
      <ShowWhile is={isOpening}>
        <ProgressSpinnerModal.Component title={t('.loading')} />
      </ShowWhile>
    </>
  );
}

/** Reads aloud what a search has brought, once the members have changed after a call of the returned function. */
function useSearchResult(view: Facet<MemberView>, maximumRows: number): (searchText: string) => void {
  const { t } = useTranslation('VelkorsStories.members');
  const { narrateText } = useNarrateText({ interruptible: false });
  // Holds the search text whose result is still to be read, or undefined when none is. A ref fits
  // because changing it must not render anything.
  const awaitedText = useRef<string>(undefined);
  useFacetEffect(
    (current) => {
      // Views also change for other reasons, such as a member coming online or a new sort. Those
      // are passed over, since undefined equals no search text, and so is a view that still
      // belongs to an earlier search.
      if (current.searchText !== awaitedText.current) return;
      // Cleared before reading, so the result is announced once; a later change of the members
      // under the same search stays silent.
      awaitedText.current = undefined;
      narrateText(describeSearchResult(t, current, maximumRows));
    },
    [t, narrateText, maximumRows],
    [view],
  );
  return (searchText) => {
    // Has to happen before the view with this text arrives, or the effect finds nothing awaited
    // and passes over the result. A second search made in the meantime replaces the first, which
    // is then not read.
    awaitedText.current = searchText;
  };
}

/** The game shows the members to its own settings; until it does, the player waits. */
function useMemberManagement(isStoriesRouteActive: Facet<boolean>) {
  const { push } = useRouterApi();
  const [isOpening, setIsOpening] = useFacetState(false);
  // Takes the spinner away once the settings have covered this route. Without it, a player who
  // comes back would find the spinner still over the list.
  useFacetEffect(
    (isActive) => {
      if (!isActive) setIsOpening(false);
    },
    [setIsOpening],
    [isStoriesRouteActive],
  );
  const openManagement = useFacetCallback(
    ({ isInGame }, velkorId) =>
      () => {
        setIsOpening(true);
        // The settings have one route for a running game and another for the menus; for Velkor 71
        // outside a game this gives /settings/members/71.
        push(isInGame ? path`/game-settings/members/${velkorId}` : path`/settings/members/${velkorId}`);
      },
    [setIsOpening, push],
    [useSharedFacet(inGameFacet), useRouteVelkorId()],
  );
  return { openManagement, isOpening };
}
