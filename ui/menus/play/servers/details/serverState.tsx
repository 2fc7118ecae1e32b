/*
 * Draws the state of a server: an icon and label for its ping, and the number of players with a
 * tag when it is full. `ServerPing` and `ServerCapacity` take facets and can serve any server,
 * while `ServerState` feeds both from the one whose details are shown. `pingStatusKey` and
 * `usePingLabel` read the same table of keys but differ in what they say for a status outside it.
 */
import pingAnimation from '#assets/pingAnimation.png';
import { Tag } from '#kit/controls/tags/tag';
import { PingIcons } from '#kit/icons/pingIcons';
import { SpriteAnimation } from '#kit/icons/spriteAnimation';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { PingStatus } from '#runtime/catalogue/networkWorlds';
import { Mount, UnwrapFacet } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { PlayerOnlineIcon } from '../../worlds/playersOnline';
import { useServerDetails } from '../serverDetails';
import './serverState.css';

/**
 * Partial on purpose: a status without an entry yields undefined, and each reader adds its own
 * fallback with `??`.
 */
const pingKeys: { readonly [S in PingStatus]?: string } = {
  [PingStatus.Low]: 'lowPing',
  [PingStatus.Medium]: 'mediumPing',
  [PingStatus.High]: 'highPing',
};

/**
 * For the spoken description, where a status outside the table is called unavailable; the visible
 * label says `loadingPing` for the same status.
 */
export const pingStatusKey = (status: PingStatus): string => pingKeys[status] ?? 'unavailablePing';

/**
 * Takes a plain status, which `UnwrapFacet` supplies in `ServerPing`, since the choice is between
 * components. A status that is not low, medium or high gets the running animation, matching the
 * loading label.
 */
function PingIcon({ status }: { status: PingStatus }) {
  if (status === PingStatus.Low) return <PingIcons.Low />;
  if (status === PingStatus.Medium) return <PingIcons.Medium />;
  if (status === PingStatus.High) return <PingIcons.High />;
  return (
    <SpriteAnimation
      src={pingAnimation}
      frames={6}
      duration={700}
      width={11.2}
      height={2}
      imageRendering="pixelated"
    />
  );
}

function usePingLabel(pingStatus: Facet<PingStatus>): Facet<string> {
  const { t } = useTranslation('PlayScreen.ServerPing');
  return useFacetMap((status) => t(`.${pingKeys[status] ?? 'loadingPing'}`), [t], [pingStatus]);
}

/** How fast the way to a server is. */
export const ServerPing = ({ pingStatus }: { pingStatus: Facet<PingStatus> }) => (
  <fast-div className="server-state-part">
    <UnwrapFacet data={pingStatus}>{(status) => <PingIcon status={status} />}</UnwrapFacet>
    <Spacing size={1} />
    <Text type="body" variant="dimmer">
      {usePingLabel(pingStatus)}
    </Text>
  </fast-div>
);
// Hangs the hook on the component, so that a caller can narrate the very label that is shown.
ServerPing.useLabel = usePingLabel;

interface ServerCapacityProps {
  playerCount: Facet<number>;
  maximumCapacity: Facet<number>;
}

/** How many play on a server, and whether it is full. */
export function ServerCapacity({ playerCount, maximumCapacity }: ServerCapacityProps) {
  const { t } = useTranslation('PlayScreen.serverCapacity');
  // Without the check for 0, a server with no players and a capacity of 0 would be tagged as full.
  // With 20 of 20 the tag shows, with 19 of 20 it does not.
  const isFull = useFacetMap(
    (count, most) => count !== 0 && count === most,
    [],
    [playerCount, maximumCapacity],
  );
  return (
    <fast-div className="server-state-part">
      <PlayerOnlineIcon />
      <Spacing size={1} />
      <Text type="body" variant="dimmer">
        {useFacetMap(String, [], [playerCount])}
      </Text>
      <Mount when={isFull}>
        <Spacing size={2} />
        <Tag role="destructiveTint" align="center">
          {t('.fullLabel')}
        </Tag>
      </Mount>
    </fast-div>
  );
}

/** Both, of the server whose details are shown. */
export function ServerState() {
  // Both parts get facets mapped from this one, so a new ping does not need a new player count,
  // nor the other way round.
  const details = useServerDetails();
  return (
    <fast-div className="server-state">
      <ServerPing pingStatus={useFacetMap(({ pingStatus }) => pingStatus, [], [details])} />
      <Spacing size={useBreakpoint() === 'narrow' ? 1 : 6} />
      <ServerCapacity
        playerCount={useFacetMap(({ playerCount }) => playerCount, [], [details])}
        maximumCapacity={useFacetMap(({ capacity }) => capacity, [], [details])}
      />
    </fast-div>
  );
}
