/*
 * Shows whose Velkor is chosen, how many players are online out of the most it holds, and those
 * players' pictures. useAvatars turns the ids into picture sources plus a flag that tells whether
 * loading is over. The mode facet joins both with a timeout and decides between pictures, a
 * loading state and no pictures. The count and the ids come in as separate facets, so either can
 * change without the other.
 */
import { useTimeoutFlag } from '#kit/shared/timeoutFlag';
import { findProfile, type PlayerIds, useProfileSubscription } from '#menus/social/friends/profileRecords';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { ProfileLoadState } from '#runtime/catalogue/enums';
import { playerProfileFacet } from '#runtime/catalogue/players';
import { Mount } from '#runtime/facets/components';
import { useFacetMap, useFacetMemo } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { PlayerOnlineIcon } from '../../worlds/playersOnline';
import { PlayerAvatarsOnlineInWorld } from './playerAvatarsOnlineInWorld';
import './velkorPlayersOnline.css';

/**
 * Bounds the loading state: once the flag made from this is true, mode gives up 'loading' for
 * 'no-avatars'.
 */
const LONGEST_WAIT_MS = 10_000;

/** The players' pictures, and whether all have come that will. */
function useAvatars(players: Facet<readonly PlayerIds[]>) {
  // The lookup below reads just what playerProfileFacet holds, so the ids are subscribed here as
  // well.
  useProfileSubscription(players);
  const profiles = useFacetMemo(
    ({ playerProfiles }, all) => all.map((ids) => findProfile(playerProfiles, ids)),
    [],
    [useSharedFacet(playerProfileFacet), players],
  );
  // An empty zntProfilePic falls through to the platform picture, since || skips empty text where
  // ?? would keep it. An id without a profile gives '', so the list stays as long as the list of
  // ids.
  const avatars = useFacetMap(
    (found) => found.map((profile) => profile?.data.zntProfilePic || profile?.data.platformProfilePic || ''),
    [],
    [profiles],
  );
  // A profile holds this back only if it has a zuid and is still Loading. Ids without a profile
  // count as done, and an empty list gives true at once.
  const isLoaded = useFacetMap(
    (found) =>
      !found.some((profile) => profile?.data.zuid && profile.state.zntState === ProfileLoadState.Loading),
    [],
    [profiles],
  );
  return { avatars, isLoaded };
}

interface VelkorPlayersOnlineProps {
  velkorId: Facet<string>;
  /** The Velkor is the player's own. */
  velkorOwner: Facet<boolean>;
  velkorOwnerName: Facet<string>;
  amountOfPlayersOnline: Facet<number>;
  playersOnlineIds: Facet<readonly PlayerIds[]>;
  maxPlayers: Facet<number>;
}

/** Whose Velkor it is, and who is there. */
export function VelkorPlayersOnline({
  velkorId,
  velkorOwner,
  velkorOwnerName,
  amountOfPlayersOnline,
  playersOnlineIds,
  maxPlayers,
}: VelkorPlayersOnlineProps) {
  const { t } = useTranslation('PlayScreen.velkorsTab');
  const { background, border, text } = useColorTokens('neutral80');
  const { avatars, isLoaded } = useAvatars(playersOnlineIds);
  const mode = useFacetMap(
    ({ length }, isDone, hasTimedOut) => {
      // Tried before the timeout, so pictures that arrive late still replace 'no-avatars'.
      if (isDone && length > 0) return 'avatars';
      // With three players still loading this gives 'loading', and 'no-avatars' after the timeout.
      // With no players it gives 'no-avatars' without waiting.
      return length === 0 || hasTimedOut ? 'no-avatars' : 'loading';
    },
    [],
    [avatars, isLoaded, useTimeoutFlag(isLoaded, LONGEST_WAIT_MS)],
  );
  // Taken from the count and not from the ids, so the icon agrees with the number shown beside it.
  const isEmpty = useFacetMap((amount) => amount === 0, [], [amountOfPlayersOnline]);
  return (
    <fast-div className={joinClassNames('velkor-players-online', background.base, border.base, text.base)}>
      <Text type="captionShort">
        {useFacetMap(
          (isOwn, name) => (!isOwn && name ? t('.playersOnline.velkorOwner', [name]) : t('.playersOnline')),
          [t],
          [velkorOwner, velkorOwnerName],
        )}
      </Text>
      <Spacing size={4} />
      <Mount when={isEmpty}>
        <PlayerOnlineIcon variant="dimmer" />
      </Mount>
      <Mount when={isEmpty} condition={false}>
        <PlayerOnlineIcon />
      </Mount>
      <Spacing size={3} />
      <Text type="captionShort" variant="dimmer">
        {useFacetMap((amount, most) => `${amount}/${most}`, [], [amountOfPlayersOnline, maxPlayers])}
      </Text>
      <Spacing size={3} />
      <Mount when={useFacetMap((current) => current !== 'no-avatars', [], [mode])}>
        <PlayerAvatarsOnlineInWorld
          alignment="right"
          hideOnCollapse
          loading={useFacetMap((current) => current === 'loading', [], [mode])}
          amountOfPlayersOnline={amountOfPlayersOnline}
          playerAvatars={avatars}
          worldId={velkorId}
        />
      </Mount>
    </fast-div>
  );
}
