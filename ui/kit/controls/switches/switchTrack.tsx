/*
 * Draws both halves of the track and places the thumb by one of four classes, for sliding or
 * resting and on or off. When the value changes, the ref set by the pressed control decides
 * between a slide and a jump. The end of the thumb's animation puts it to rest, reports to the
 * owner and clears the ref for the next change.
 */
import { type RefObject, useLayoutEffect, useRef } from 'react';
import { Image } from '#primitives/image';
import { batch } from '#runtime/facets/batch';
import { type FacetOr, useFacetLayoutEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useLatestCallback } from '#runtime/facets/latestCallback';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { Thumb } from '../parts/thumb';
import './switchTrack.css';

export interface SwitchColors {
  onRole?: RoleName;
  offRole?: RoleName;
  thumbRole?: RoleName;
  /** Stands on the thumb. */
  imgSrc?: string;
}

interface SwitchTrackProps extends SwitchColors {
  isOn: Facet<boolean>;
  disabled: FacetOr<boolean>;
  /** Set before a change that is to slide, and cleared when the thumb has arrived. */
  shouldSlideRef: RefObject<boolean>;
  onSlideEnd: () => void;
}

/** The two halves of a switch and the thumb that covers one of them. */
export function SwitchTrack({
  isOn,
  disabled,
  shouldSlideRef,
  onSlideEnd,
  onRole = 'primary',
  offRole = 'neutral50',
  thumbRole = 'secondary',
  imgSrc,
}: SwitchTrackProps) {
  const colors = useColorTokens();
  const thumbRef = useRef<HTMLElement>(null);
  const [isSliding, setIsSliding] = useFacetState(false);
  // A change that no press announced finds the ref false, and the thumb goes straight to its
  // resting class. After a press from off, it gets `switch-thumb-sliding-on` first and
  // `switch-thumb-resting-on` at the end.
  useFacetLayoutEffect(() => setIsSliding(shouldSlideRef.current), [setIsSliding, shouldSlideRef], [isOn]);

  // Clearing the ref is what keeps a later change from elsewhere still and silent.
  const endSlide = useLatestCallback(() => {
    setIsSliding(false);
    onSlideEnd();
    shouldSlideRef.current = false;
  });
  // `animationend` bubbles, so an animation on something inside the thumb would end the slide as
  // well. `batch` groups the facet updates made by `endSlide`.
  useLayoutEffect(() => {
    const thumb = thumbRef.current;
    const listener = () => batch(endSlide);
    thumb?.addEventListener('animationend', listener);
    return () => thumb?.removeEventListener('animationend', listener);
  }, [endSlide]);

  // `name` is the side and `role` the colour: `half('primary', 'on')` adds `switch-track-on` and
  // the interactive background and border of `primary`.
  const half = (role: RoleName, name: string) =>
    joinClassNames(
      'switch-track-half',
      `switch-track-${name}`,
      colors[role].background.interactive,
      colors[role].border.interactive,
    );
  return (
    <fast-div className="switch-track">
      <fast-div className={half(onRole, 'on')} />
      <fast-div className={half(offRole, 'off')} />
      <Thumb
        ref={thumbRef}
        role={thumbRole}
        disabled={disabled}
        className={useFacetMap(
          (on, slides) => `switch-thumb switch-thumb-${slides ? 'sliding' : 'resting'}-${on ? 'on' : 'off'}`,
          [],
          [isOn, isSliding],
        )}
      >
        {imgSrc && <Image src={imgSrc} className="switch-thumb-image" imageRendering="pixelated" />}
      </Thumb>
    </fast-div>
  );
}
