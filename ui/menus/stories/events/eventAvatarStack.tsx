/*
 * Shows a row of player pictures cut to the room there is, with a tag counting those left out. The
 * breakpoint picks the cap, stackPlayers splits the list by it, and the row and the tag each read
 * their half of the result. With seven players and the default counts, a wide window shows the
 * last five, the latest in the list first, and +2; a narrow one shows one and +6.
 */
import { Tag } from '#kit/controls/tags/tag';
import { Avatar, type AvatarProps } from '#kit/icons/avatar';
import { Spacing } from '#primitives/spacing';
import type { StoryPlayer } from '#runtime/catalogue/velkorStories';
import { Map, Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { stackPlayers } from './eventPost';
import './eventAvatarStack.css';

interface EventPlayerAvatarProps {
  playerData: Facet<StoryPlayer>;
  iconSize: AvatarProps['variant'];
}

const EventPlayerAvatar = ({ playerData, iconSize }: EventPlayerAvatarProps) => (
  <Avatar
    variant={iconSize}
    statusBadge="offline"
    src={useFacetMap(({ gamerIcon }) => gamerIcon, [], [playerData])}
  />
);

interface EventAvatarStackProps {
  players: Facet<readonly StoryPlayer[]>;
  /** How many pictures there is room for. */
  normalIconCount?: number;
  /**
   * Both counts must be at least 1, since stackPlayers takes slice(-cap) and slice(-0) is the
   * whole list.
   */
  narrowIconCount?: number;
  iconSize?: AvatarProps['variant'];
}

/** Who took part in an event. */
export function EventAvatarStack({
  players,
  normalIconCount = 5,
  narrowIconCount = 1,
  iconSize = 'medium',
}: EventAvatarStackProps) {
  const cap = useBreakpoint() === 'narrow' ? narrowIconCount : normalIconCount;
  // The cap is a plain value of this render and not a facet, so it has to be a dependency, or the
  // split would keep the old cap after a change of breakpoint.
  const stack = useFacetMap((all) => stackPlayers(all, cap), [cap], [players]);
  const numberOfOthers = useFacetMap((current) => current.numberOfOthers, [], [stack]);
  return (
    <fast-div className="event-avatar-stack">
      <Map array={useFacetMap(({ shown }) => shown, [], [stack])}>
        {(player, index) => (
          <>
            {index > 0 && <Spacing size={1} />}
            <EventPlayerAvatar playerData={player} iconSize={iconSize} />
          </>
        )}
      </Map>
      <Mount when={useFacetMap(Boolean, [], [numberOfOthers])}>
        <Spacing size={1} />
        <Tag role="neutral" align="center">
          {useFacetMap((count) => `+${count}`, [], [numberOfOthers])}
        </Tag>
      </Mount>
    </fast-div>
  );
}
