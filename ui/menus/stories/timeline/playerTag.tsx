/*
 * Draws a pressable tag with an avatar, an online badge and a callsign that is cut short when it
 * is too long. The icon, callsign and status are facets passed down to the elements, and the
 * callsign feeds the narration as well. What a press does is left to onClick.
 */
import { Pressable } from '#controls/pressable/pressable';
import { Avatar } from '#kit/icons/avatar';
import { Text } from '#primitives/text';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import './playerTag.css';

interface PlayerTagProps {
  gamerIcon: Facet<string>;
  callsign: Facet<string>;
  onlineStatus: Facet<'online' | 'offline'>;
  onClick(): void;
}

/** Says whose lane it is, and opens their profile. */
export function PlayerTag({ gamerIcon, callsign, onlineStatus, onClick }: PlayerTagProps) {
  // Keys such as '.hint' are looked up in this scope.
  const { t } = useTranslation('PlayerTag');
  return (
    <Pressable
      variant="neutral"
      reflection="bevel"
      containerClassName="player-tag"
      inputLegend={t('.viewProfile')}
      narrationText={useFacetMap((name) => joinNarration([name, t('.role'), t('.hint')]), [t], [callsign])}
      onClick={onClick}
    >
      <fast-div className="player-tag-content">
        <Avatar variant="medium" src={gamerIcon} statusBadge={onlineStatus} />
        <Text type="captionShort" align="left" overflowEllipsis className="player-tag-name">
          {callsign}
        </Text>
      </fast-div>
    </Pressable>
  );
}
