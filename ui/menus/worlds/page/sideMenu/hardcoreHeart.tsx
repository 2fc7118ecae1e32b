import heart from '#assets/hardcore-heart.png';
import heartAnimation from '#assets/hardcore-heart-animation.png';
import deadHeart from '#assets/hardcore-heart-dead.png';
import { SpriteAnimation } from '#kit/icons/spriteAnimation';
import { Image } from '#primitives/image';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { type ClassName, useJoinedClassNames } from '#runtime/renderer/classNames';
import './hardcoreHeart.css';

interface HardcoreHeartProps {
  animate: FacetOr<boolean>;
  /** The player has died, and the world is over. */
  dead: FacetOr<boolean>;
  className?: ClassName;
  /** Lets hearts that stand together beat apart. */
  startFrame?: number;
}

/** The mark of hardcore worlds, which beats as long as the player lives. */
export const HardcoreHeart = ({ animate, dead, className, startFrame = 0 }: HardcoreHeartProps) => (
  <fast-div className={useJoinedClassNames('hardcore-heart', className)}>
    <Image
      src={useFacetMap((isDead) => (isDead ? deadHeart : heart), [], [useFacetWrap(dead)])}
      imageRendering="pixelated"
      className="hardcore-heart-still"
    />
    <SpriteAnimation
      src={heartAnimation}
      frames={14}
      duration={2240}
      width={30}
      height={2}
      startFrame={startFrame}
      imageRendering="pixelated"
      className="hardcore-heart-beat"
      disabled={useFacetMap(
        (isAnimated, isDead) => !isAnimated || isDead,
        [],
        [useFacetWrap(animate), useFacetWrap(dead)],
      )}
    />
  </fast-div>
);
