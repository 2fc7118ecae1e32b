/*
 * Looks up the invitation named in the route, shows its Velkor and owner, and lets the player
 * join. InviteFetch waits until no other lookup or join is running, asks the game and then raises
 * isAsked. Before that the shared record may tell of another code, so result, error and loading
 * state all derive from an answer that stays undefined until the flag is up. Joining opens a
 * spinner, and a failure reported by the game opens a dialog.
 */
import { useEffect } from 'react';
import { Button } from '#controls/button/button';
import { useSetFocusWhenPossible } from '#focus/contexts';
import { ProgressSpinnerModal } from '#kit/messages/progressSpinnerModal';
import { ShowWhile } from '#kit/messages/showWhile';
import { isSet } from '#kit/shared/isSet';
import { TransientScreenLayout } from '#menus/shared/transientScreen/transientScreenLayout';
import { useOwnerProfile } from '#menus/social/friends/profileRecords';
import { ScrollView } from '#primitives/scrollView';
import { decodePathValue } from '#router/routePatterns';
import { ProfileLoadState, TaskState } from '#runtime/catalogue/enums';
import type { PlayerProfile } from '#runtime/catalogue/players';
import {
  FetchVelkorError,
  type VelkorsMembershipData,
  velkorsMembershipFacet,
} from '#runtime/catalogue/velkors';
import {
  type FacetSetter,
  useEffectUntilDone,
  useFacetEffect,
  useFacetMap,
  useFacetState,
  useFacetWrap,
} from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NO_VALUE } from '#runtime/facets/values';
import { useIsNarrationEnabled } from '#runtime/services/narration/narration';
import { useRouteParamsValue, useWhileShown } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { useFetchVelkorInvite } from './fetchVelkorInvite';
import { useJoinVelkorByCode, useJoinVelkorProgress } from './joinVelkorByCode';
import { JoinVelkorByCodeErrorModal } from './joinVelkorByCodeErrorModal';
import { VelkorInviteDetails } from './velkorInviteDetails';
import './joinVelkorsServerTransientRoute.css';

const screen = 'JoinVelkorsServerTransient';
/**
 * Given to the Join button and to setFocus alike; the focus finds the button only while both use
 * the same alias.
 */
const joinAlias = 'join-velkors-server-transient-join';
const { RUNNING, FAILED } = TaskState;

/** The game may also give up without a reason. */
const whyNotFound = (data: VelkorsMembershipData): VelkorsMembershipData['fetchVelkorError'] =>
  data.fetchVelkorError ??
  (data.fetchVelkorProgress === RUNNING || data.fetchVelkorResult
    ? undefined
    : FetchVelkorError.VelkorsAPIUnavailable);

/** The invitation is good all the same. */
const hasFailedToLoad = (owner: PlayerProfile | undefined): boolean =>
  owner?.state.zntState === ProfileLoadState.Error && owner.state.platformState !== ProfileLoadState.Loading;

/**
 * Mounted only for a code that isn't empty. The code is also the key, so another code mounts a new
 * instance, which asks once for itself.
 */
interface InviteFetchProps {
  code: string;
  /**
   * Set to true once the lookup has been started; from then on the parent takes the record as the
   * answer to its own code.
   */
  setIsAsked: FacetSetter<boolean>;
}

/** Looks up one invitation, once. Until then the game's record may tell of another one. */
function InviteFetch({ code, setIsAsked }: InviteFetchProps) {
  // Gets no onSuccess, since the parent reads the outcome from the record.
  const { fetch, progress } = useFetchVelkorInvite(code, { analyticsId: screen });
  // The flag lives in the parent and may still be true from the code before. This has to come
  // before the effect that asks, for run after it, it would take back the true set there.
  useEffect(() => setIsAsked(false), [setIsAsked]);
  useEffectUntilDone(
    (...states) => {
      // There is one record for all lookups, so this one waits its turn. With a lookup DONE and a
      // join RUNNING it returns false and is tried again on the next change; with DONE and IDLE it
      // asks, and true ends it.
      if (states.includes(RUNNING)) return false;
      fetch();
      // Raised only after fetch has been called; any earlier, the previous invitation's result
      // would pass for this one's.
      setIsAsked(true);
      return true;
    },
    [fetch, setIsAsked],
    [progress, useJoinVelkorProgress()],
  );
  return null;
}

/** Shows to which Velkor an invitation leads, and joins it. */
export function JoinVelkorsServerTransientRoute() {
  const { t } = useTranslation('JoinVelkorsServerTransient');
  // Undoes the encoding of the path, so 50%25%20off%3F is looked up as "50% off?". Without a code
  // the empty text keeps InviteFetch from being mounted.
  const code = decodePathValue(useRouteParamsValue().code ?? '');
  const [isAsked, setIsAsked] = useFacetState(false);
  // the form below clears the record as soon as it is shown, while this screen still slides out
  const membership = useWhileShown(useSharedFacet(velkorsMembershipFacet));
  const answer = useFacetMap((data, isOwn) => (isOwn ? data : undefined), [], [membership, isAsked]);
  const result = useFacetMap((data) => data?.fetchVelkorResult, [], [answer]);
  // Gives a silent end a reason: FAILED with neither error nor result becomes
  // VelkorsAPIUnavailable. An error of 0 is kept, since ?? passes over only null and undefined.
  const error = useFacetMap((data) => data && whyNotFound(data), [], [answer]);
  // The owner's id comes from the result, so the profile can be looked up only after the
  // invitation has been found.
  const owner = useOwnerProfile({ ownerId: useFacetMap((velkor) => velkor?.ownerZuid, [], [result]) });
  const isLoading = useFacetMap(
    (data, isOwnerKnown, profile) => {
      // Not having asked yet counts as loading, too. Afterwards the owner must be loaded, or have
      // failed to load, before Join is enabled.
      if (!data || data.fetchVelkorProgress === RUNNING) return true;
      // the game may look the owner up again while the player decides
      return isOwnerKnown || hasFailedToLoad(profile) ? false : NO_VALUE;
    },
    [],
    [answer, owner.isLoaded, owner.ownerDetails],
  );
  // nothing could take the focus while the invitation was looked up; read aloud, it has the focus itself
  const setFocus = useSetFocusWhenPossible();
  const isNarrationEnabled = useIsNarrationEnabled();
  useFacetEffect(
    (isFound) => {
      // Join is disabled while the invitation loads, so the focus is moved only when that is over.
      // Without a result it stays where it is.
      if (isFound && !isNarrationEnabled) setFocus(joinAlias);
    },
    [setFocus, isNarrationEnabled],
    [useFacetMap((loads, velkor) => !loads && Boolean(velkor), [], [isLoading, result])],
  );
  // Still RUNNING when the game reports DONE but the list of Velkors is loading, which keeps the
  // spinner up until the list is there.
  const joinProgress = useJoinVelkorProgress();
  // the game may tell of the join late, and who goes back by then hears nothing of it
  const [hasPressed, setHasPressed] = useFacetState(false);
  // Either one opens the spinner and disables Join, which keeps a second press from starting
  // another join.
  const isJoining = useFacetMap(
    (state, pressed) => state === RUNNING || pressed,
    [],
    [joinProgress, hasPressed],
  );
  // Passed as a facet, so that the task can compare the code shown at the end with the one it has
  // joined by, and stays put if they differ.
  const join = useJoinVelkorByCode(useFacetWrap(code));
  return (
    <SemanticTokenCollectionProvider collection={velkorTokenCollection}>
      {code && <InviteFetch key={code} code={code} setIsAsked={setIsAsked} />}
      <TransientScreenLayout.Root
        title={useFacetMap(
          (velkor) => (velkor ? t('.title', [velkor.velkorName]) : t('.genericTitle')),
          [t],
          [result],
        )}
        gamepadAlias="join-velkors-server-transient-route"
        screenAnalyticsId={screen}
        disableBackButton={false}
        centerContentVertically={false}
      >
        <ScrollView floating>
          <VelkorInviteDetails
            result={result}
            isLoading={isLoading}
            error={error}
            ownerName={owner.profileName}
            ownerPicture={owner.avatarSource}
          />
        </ScrollView>
        <TransientScreenLayout.Footer align="center">
          <fast-div className="join-velkors-button">
            <Button
              variant="primary"
              disabled={useFacetMap(
                (loads, joins, reason) => loads || joins || isSet(reason),
                [],
                [isLoading, isJoining, error],
              )}
              gamepadAlias={joinAlias}
              inputLegend={t('.joinButtonLabel')}
              onClick={() => {
                setHasPressed(true);
                // Lowers the flag whether the join resolves or rejects; otherwise the spinner
                // would stay open and Join disabled.
                join().finally(() => setHasPressed(false));
              }}
            >
              {t('.joinButtonLabel')}
            </Button>
          </fast-div>
        </TransientScreenLayout.Footer>
      </TransientScreenLayout.Root>
      <ShowWhile is={isJoining}>
        <ProgressSpinnerModal.Component title={t('.joinVelkorModal')} />
      </ShowWhile>
      <ShowWhile
        is={useFacetMap(
          (state, { joinVelkorError }) => state === FAILED && isSet(joinVelkorError),
          [],
          [joinProgress, membership],
        )}
      >
        <JoinVelkorByCodeErrorModal.Component />
      </ShowWhile>
    </SemanticTokenCollectionProvider>
  );
}
