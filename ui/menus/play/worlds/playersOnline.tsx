/*
 * Shows a small icon and a count for the players in a world, with a different icon once the world
 * is full. Amount and capacity stay facets throughout, so the icon and the text follow changes
 * through mapped facets.
 */
import icon from '#assets/player-online-icon.png';
import dimmerIcon from '#assets/player-online-icon-dimmer.png';
import fullIcon from '#assets/player-online-icon-full.png';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import type { ClassName } from '#runtime/renderer/classNames';
import './playersOnline.css';

/**
 * The keys are also the allowed values of the variant prop, so a new picture here becomes a new
 * variant.
 */
const icons = { regular: icon, dimmer: dimmerIcon, full: fullIcon };

interface PlayerOnlineIconProps {
  /** "full" for a world without room for one more. */
  variant?: keyof typeof icons;
  className?: ClassName;
}

export const PlayerOnlineIcon = ({ variant = 'regular', className }: PlayerOnlineIconProps) => (
  <Image src={icons[variant]} width="1.2rem" imageRendering="pixelated" className={className} />
);

interface PlayersOnlineCountProps {
  amountOfPlayersOnline: Facet<number>;
  /** 0 for no limit. */
  capacity: Facet<number>;
}

/** How many are in a world, of how many it takes; nothing for an empty one. */
export function PlayersOnlineCount({ amountOfPlayersOnline, capacity }: PlayersOnlineCountProps) {
  // A capacity of 0 means no limit, so it must not count as full: 8 of 8 is full, 8 with capacity
  // 0 isn't.
  const isFull = useFacetMap(
    (amount, most) => most > 0 && amount >= most,
    [],
    [amountOfPlayersOnline, capacity],
  );
  // The two icon mounts test the same facet for opposite values, so they exclude each other. With
  // 3 players the text is "3/8" for a capacity of 8 and "3" for 0.
  return (
    <Mount when={useFacetMap((amount) => amount > 0, [], [amountOfPlayersOnline])}>
      <fast-div className="players-online">
        <Mount when={isFull}>
          <PlayerOnlineIcon variant="full" />
        </Mount>
        <Mount when={isFull} condition={false}>
          <PlayerOnlineIcon />
        </Mount>
        <Spacing size={1} />
        <Text type="captionShort">
          {useFacetMap(
            (amount, most) => (most > 0 ? `${amount}/${most}` : String(amount)),
            [],
            [amountOfPlayersOnline, capacity],
          )}
        </Text>
      </fast-div>
    </Mount>
  );
}
