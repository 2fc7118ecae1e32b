/*
 * Plays an animation by setting a class name and clearing it when the duration is over. The class
 * name is the only state: while it isn't empty, the animation counts as running.
 */
import { useTimedSequence } from '#primitives/timedSequence';
import { useFacetState } from '#runtime/facets/hooks';
import { useLatestCallback } from '#runtime/facets/latestCallback';
import type { Facet } from '#runtime/facets/values';
import './validationAnimation.css';

export enum ValidationAnimation {
  HORIZONTAL_SHAKE,
}

const animations: Readonly<Record<ValidationAnimation, { className: string; duration: number }>> = {
  [ValidationAnimation.HORIZONTAL_SHAKE]: { className: 'validation-shake', duration: 200 },
};

/** The function that plays the animation, and the class that plays it on the element that wears it. */
export function useValidationAnimation(
  animation = ValidationAnimation.HORIZONTAL_SHAKE,
): readonly [start: () => void, className: Facet<string>] {
  const [className, setClassName] = useFacetState('');
  const runSequence = useTimedSequence();
  const start = useLatestCallback(() => {
    // A start during the animation is ignored, so it neither restarts nor lasts longer.
    if (className.get() !== '') return;
    const { className: name, duration } = animations[animation];
    setClassName(name);
    runSequence([duration, () => setClassName('')]);
  });
  return [start, className];
}
