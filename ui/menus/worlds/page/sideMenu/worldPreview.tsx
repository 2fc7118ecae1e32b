/*
 * Layers the signs of a hardcore world over its picture and adds what depends on the page's mode.
 * Border and heart are mounted while the world is hardcore, and both follow the same
 * `playerHasDied` facet, so they change together when the player dies. The smoke belongs to the
 * creation of a world, the edit button to a stored one. The key of the smoke's sprite differs
 * between on and off, so React makes a new element at each switch and the animation, which plays
 * once, starts over.
 */
import smokeAnimation from '#assets/hardcore-smoke-animation.png';
import { IconButton } from '#kit/icons/iconButton';
import { Icons } from '#kit/icons/icons';
import { SpriteAnimation } from '#kit/icons/spriteAnimation';
import { Image } from '#primitives/image';
import { KeptMount, Mount, UnwrapFacet } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useScreenAnimationEnabled } from '#runtime/services/screenAnimation';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { useIsHardcore, useWorldSetting } from '../worldSettingsData';
import { useIsCreatingWorld } from '../worldSettingsMode';
import { HardcoreHeart } from './hardcoreHeart';
import { HardcoreWorldBorder } from './hardcoreWorldBorder';
import './worldPreview.css';

interface WorldPreviewProps {
  image: Facet<string>;
  /** Lets the player choose another picture for the world. */
  onEditThumbnail?: () => void;
}

/** The picture of the world, which shows whether it is a hardcore one. */
export function WorldPreview({ image, onEditThumbnail }: WorldPreviewProps) {
  // A plain boolean, as the mode stays the same for the life of the page, so it can choose
  // elements directly. `isHardcore` is a facet that can change at any time and needs a `Mount`.
  const isCreating = useIsCreatingWorld();
  const isHardcore = useIsHardcore();
  const [playerHasDied] = useWorldSetting('general', 'playerHasDied');
  const { border } = useColorTokens('neutral80');
  const className = useFacetMap(
    (isAnimated) =>
      joinClassNames('world-preview', border.base, isAnimated && isCreating && 'world-preview-animated'),
    [border, isCreating],
    [useScreenAnimationEnabled()],
  );
  // The smoke stands outside the `Mount`, which drops its content as hardcore mode goes off;
  // inside it, there would be no smoke for that switch.
  return (
    <fast-div className={className}>
      <Image src={image} aspectRatio={Image.AspectRatio['16:9']} imageRendering="pixelated" />
      {onEditThumbnail && !isCreating && <EditThumbnailButton onClick={onEditThumbnail} />}
      <Mount when={isHardcore}>
        <HardcoreWorldBorder useGreyBorder={playerHasDied} className="world-preview-thorns" />
        <HardcoreHeart animate dead={playerHasDied} className="world-preview-heart" />
      </Mount>
      {isCreating && <Smoke isHardcore={isHardcore} />}
    </fast-div>
  );
}

function EditThumbnailButton({ onClick }: { onClick: () => void }) {
  const { t } = useTranslation('EditWorld');
  const text = t('.editThumbnailButton');
  // With the flag off this draws nothing, so a screen can hand over `onEditThumbnail` without
  // asking for the flag itself.
  return useFeatureFlag('zodired.screenshotsGallery') ? (
    <fast-div className="world-preview-button">
      <IconButton
        inputLegend={text}
        narrationText={text}
        data-testid="edit-thumbnail-button"
        onClick={onClick}
      >
        <Icons.EditImage />
      </IconButton>
    </fast-div>
  ) : null;
}

/** Rises at each switch of hardcore mode, from the first time that it is on. */
const Smoke = ({ isHardcore }: { isHardcore: Facet<boolean> }) => (
  <KeptMount from={isHardcore}>
    <UnwrapFacet data={isHardcore}>
      {(isOn) => (
        <SpriteAnimation
          key={isOn ? 'hardcore-smoke-on' : 'hardcore-smoke-off'}
          src={smokeAnimation}
          frames={10}
          duration={1000}
          repeat={1}
          width={24.2}
          height={3.9}
          imageRendering="pixelated"
          className="world-preview-smoke"
        />
      )}
    </UnwrapFacet>
  </KeptMount>
);
