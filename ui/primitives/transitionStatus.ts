export type TransitionStatus = 'unmounted' | 'exited' | 'entering' | 'entered' | 'exiting';

export interface TransitionRules {
  /** Animates in content that is visible from the start. */
  appear: boolean;
  alwaysMounted: boolean;
  /** Drops the content once it is hidden. */
  unmount: boolean;
}

/** The status as soon as `visible` has a new value: new content must be in the document before it moves. */
export function statusAtOnce(
  status: TransitionStatus | undefined,
  visible: boolean,
  { appear, alwaysMounted, unmount }: TransitionRules,
): TransitionStatus {
  if (status === undefined) {
    if (visible) return appear ? 'exited' : 'entered';
    return alwaysMounted ? 'exited' : 'unmounted';
  }
  if (visible) return status === 'unmounted' ? 'exited' : status;
  return status === 'exited' && unmount ? 'unmounted' : status;
}

/** The status one tick later. */
export function statusOfNextTick(status: TransitionStatus, visible: boolean): TransitionStatus {
  if (visible) return status === 'entered' ? status : 'entering';
  return status === 'exited' || status === 'unmounted' ? status : 'exiting';
}

/** The status after the animation of this one, if it has one. */
export function statusAfterAnimation(
  status: TransitionStatus,
  { unmount }: TransitionRules,
): TransitionStatus | undefined {
  if (status === 'entering') return 'entered';
  if (status === 'exiting') return unmount ? 'unmounted' : 'exited';
  return undefined;
}
