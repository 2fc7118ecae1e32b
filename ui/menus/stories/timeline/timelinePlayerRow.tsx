/*
 * Joins one player's tag and lane into a row of the timeline. All that is shown of the player is
 * mapped out of the single facet playerData, while the remaining lane props pass through
 * untouched. A click on the tag opens the profile of that player.
 */
import { profilePathByZuid } from '#menus/social/friends/profilePaths';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useRouterApi } from '#runtime/services/routing';
import type { TimelinePlayerRowData } from './lanes';
import { PlayerTag } from './playerTag';
import { TimelineLane, type TimelineLaneProps } from './timelineLane';
import { TimelineRow } from './timelineRow';

/**
 * The two omitted props are derived from playerData below, so a caller can't pass blocks or
 * narration that belong to someone else.
 */
interface TimelinePlayerRowProps extends Omit<TimelineLaneProps, 'blocks' | 'narrationText'> {
  playerData: Facet<TimelinePlayerRowData>;
}

/** A member, and when they have played. */
export function TimelinePlayerRow({ playerData, ...lane }: TimelinePlayerRowProps) {
  const { push } = useRouterApi();
  // Depends on the facet, so that the click leads to the player whom the row shows now, also after
  // playerData has changed.
  const openProfile = useFacetCallback(
    ({ gamerZuid }) =>
      () =>
        push(profilePathByZuid(gamerZuid)),
    [push],
    [playerData],
  );
  return (
    <TimelineRow
      member={
        <PlayerTag
          gamerIcon={useFacetMap(({ gamerIcon }) => gamerIcon, [], [playerData])}
          callsign={useFacetMap(({ callsign }) => callsign, [], [playerData])}
          onlineStatus={useFacetMap(
            ({ gamerOnline }) => (gamerOnline ? 'online' : 'offline'),
            [],
            [playerData],
          )}
          onClick={openProfile}
        />
      }
    >
      <TimelineLane
        {...lane}
        blocks={useFacetMap(({ blocks }) => blocks, [], [playerData])}
        narrationText={useFacetMap(({ narrationText }) => narrationText, [], [playerData])}
      />
    </TimelineRow>
  );
}
