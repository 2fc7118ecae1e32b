/*
 * Draws the picture of the Velkor and lays a strip with its online players over it. What is known
 * of the Velkor comes from the context, while the players come from the list entry. The online
 * players are picked out once, and that list serves both the strip and the number shown with it.
 */
import { useContext } from 'react';
import thumbnail from '#assets/Velkors_Default_Thumbnail_3840.png';
import { Image } from '#primitives/image';
import type { VelkorListEntry } from '#runtime/catalogue/velkors';
import { Mount } from '#runtime/facets/components';
import { useFacetMap, useFacetMemo } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { VelkorPlayersOnline } from '../playersOnline/velkorPlayersOnline';
import { VelkorDetailsContext } from './velkorDetails';
import './velkorHeader.css';

/** A picture for the Velkor, and over it who is there; grey while nobody can be. */
export function VelkorHeader({ entry }: { entry: Facet<VelkorListEntry | undefined> }) {
  const { border } = useColorTokens('neutral');
  const details = useContext(VelkorDetailsContext);
  // Both the grey picture and the absence of the strip hang on this, so the two change together.
  const isInactive = useFacetMap(({ closed, expired }) => closed || expired, [], [details]);
  // Without an entry or a player list this is empty. The owner stays in this list but is left out
  // of the number below: with the owner and one member online and another member offline, the list
  // has two players and the number is 1.
  const playersOnlineIds = useFacetMemo(
    (current) =>
      (current?.world.onlinePlayers ?? [])
        .filter(({ isOnline }) => isOnline)
        .map(({ zuid }) => ({ zuid, platformId: '' })),
    [],
    [entry],
  );
  // `condition={false}` turns `Mount` round: the strip is there while `isInactive` is false.
  return (
    <fast-div className={joinClassNames('velkor-header', border.base)}>
      <Image
        src={thumbnail}
        aspectRatio={Image.AspectRatio['10:3']}
        imageRendering="pixelated"
        isGrayscale={isInactive}
      />
      <Mount when={isInactive} condition={false}>
        <fast-div className="velkor-header-strip">
          <VelkorPlayersOnline
            velkorId={useFacetMap(({ velkorId }) => velkorId, [], [details])}
            velkorOwner={useFacetMap(({ isVelkorOwner }) => isVelkorOwner, [], [details])}
            velkorOwnerName={useFacetMap(({ velkorOwnerName }) => velkorOwnerName, [], [details])}
            maxPlayers={useFacetMap(({ maxPlayers }) => maxPlayers, [], [details])}
            playersOnlineIds={playersOnlineIds}
            amountOfPlayersOnline={useFacetMap(
              (players, current) => players.filter(({ zuid }) => zuid !== current?.world.ownerZuid).length,
              [],
              [playersOnlineIds, entry],
            )}
          />
        </fast-div>
      </Mount>
    </fast-div>
  );
}
