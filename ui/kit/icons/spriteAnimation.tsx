import { Mount } from '#runtime/facets/components';
import type { FacetOr } from '#runtime/facets/hooks';
import { type ClassName, useJoinedClassNames } from '#runtime/renderer/classNames';
import { cssUrl } from '#theme/tokens/cssUrl';
import './spriteAnimation.css';

interface SpriteProps {
  /** Pictures side by side: one for each frame, and one that stays when the animation has ended. */
  src: string;
  frames: number;
  /** Of one pass, in milliseconds. */
  duration: number;
  /** Of the whole sheet, in rem. */
  width: number;
  height: number;
  repeat?: number | 'infinite';
  startFrame?: number;
  imageRendering?: 'auto' | 'pixelated';
  className?: ClassName;
}

const Sprite = ({
  src,
  frames,
  duration,
  width,
  height,
  repeat = 'infinite',
  startFrame = 0,
  imageRendering,
  className,
}: SpriteProps) => (
  <fast-div
    className={useJoinedClassNames('sprite-animation', className)}
    style={{
      width: `${width / (frames + 1)}rem`,
      height: `${height}rem`,
      backgroundImage: cssUrl(src),
      backgroundSize: `${width}rem ${height}rem`,
      imageRendering,
      animationDuration: `${duration}ms`,
      animationDelay: `${(-startFrame / frames) * duration}ms`,
      animationTimingFunction: `steps(${frames})`,
      animationIterationCount: repeat,
    }}
  />
);

interface SpriteAnimationProps extends SpriteProps {
  /** Shows nothing, and plays from the start when it ends. */
  disabled?: FacetOr<boolean>;
}

/** Plays a sheet of pictures. */
export const SpriteAnimation = ({ disabled = false, ...sprite }: SpriteAnimationProps) => (
  <Mount when={disabled} condition={false}>
    <Sprite {...sprite} />
  </Mount>
);
