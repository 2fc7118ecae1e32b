/*
 * Puts the pictures of a group's first four players into one tile of four cells. The cells share
 * one facet of addresses, and each picks its own by index, so the order of the addresses decides
 * who is shown and where. Further addresses are ignored.
 */
import placeholder from '#assets/no-player-profile.png';
import { Image } from '#primitives/image';
import { With } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import './avatarMosaic.css';

interface CellProps {
  playerAvatars: Facet<readonly string[]>;
  index: number;
}

/**
 * Only an empty address turns into the placeholder. For ['a.png', ''] cell 0 shows a.png and cell
 * 1 the placeholder, while cells 2 and 3 hand undefined to With.
 */
function Cell({ playerAvatars, index }: CellProps) {
  // Applies to the whole cell, placeholder included.
  const isPixelArt = useFeatureFlag('zodired.usePersonaProfileImages');
  return (
    <fast-div className="avatar-mosaic-cell">
      <With
        data={useFacetMap(({ [index]: src }) => (src === '' ? placeholder : src), [index], [playerAvatars])}
      >
        {(src) => (
          <Image
            src={src}
            className="avatar-mosaic-picture"
            imageRendering={isPixelArt ? 'pixelated' : undefined}
          />
        )}
      </With>
    </fast-div>
  );
}

interface AvatarMosaicProps {
  playerAvatars: Facet<readonly string[]>;
  /**
   * Changes nothing but a class name; the sizes come from the stylesheet.
   */
  variant: 'small' | 'large';
}

/** The picture of a group: those of its first four players. */
export const AvatarMosaic = ({ playerAvatars, variant }: AvatarMosaicProps) => (
  <fast-div
    className={joinClassNames(
      'avatar-mosaic',
      `avatar-mosaic-${variant}`,
      useColorTokens('neutral100').background.base,
    )}
  >
    {[0, 1, 2, 3].map((index) => (
      <Cell key={index} playerAvatars={playerAvatars} index={index} />
    ))}
  </fast-div>
);
