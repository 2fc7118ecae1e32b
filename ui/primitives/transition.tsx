import { type ReactNode, useRef } from 'react';
import { Mount } from '#runtime/facets/components';
import { useKeptCurrent } from '#runtime/facets/currentValue';
import {
  type FacetOr,
  useFacetLayoutEffect,
  useFacetMap,
  useFacetState,
  useFacetWrap,
} from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import {
  statusAfterAnimation,
  statusAtOnce,
  statusOfNextTick,
  type TransitionRules,
  type TransitionStatus,
} from './transitionStatus';

/** The status, and whether the animation plays backwards. */
export type TransitionState = readonly [status: TransitionStatus, inverse: boolean];

export interface TransitionProps {
  visible?: FacetOr<boolean>;
  /** Keeps the content mounted, also before it is first visible. */
  alwaysMounted?: boolean;
  /** Read when `visible` changes, like `unmountOnExit`. */
  inverse?: FacetOr<boolean>;
  appear?: boolean;
  unmountOnExit?: FacetOr<boolean>;
  onStatusChange?: (status: TransitionStatus) => void;
  /** Length of the animation in milliseconds; without one, the content comes and goes at once. */
  timeout?: number | undefined;
  children: (state: Facet<TransitionState>) => ReactNode;
}

/** Lets an animation end that started a little late. */
const RESERVE_MS = 100;

/** Keeps content mounted while it animates out, and tells it in which state to draw itself. */
export function Transition(props: TransitionProps) {
  const [state, setState] = useFacetState<TransitionState>(NO_VALUE);
  const unmountOnExit = useFacetWrap(props.unmountOnExit ?? false);
  const inverse = useFacetWrap(props.inverse ?? false);
  useKeptCurrent(unmountOnExit, inverse);
  const latest = useRef(props);
  latest.current = props;

  useFacetLayoutEffect(
    (visible) => {
      const { appear = false, alwaysMounted = false, timeout } = latest.current;
      const isInverse = inverse.get() === true;
      const rules: TransitionRules = {
        appear,
        alwaysMounted,
        unmount: !alwaysMounted && unmountOnExit.get() === true,
      };
      let timer: ReturnType<typeof setTimeout>;

      const currentState = () => {
        const current = state.get();
        return current === NO_VALUE ? [] : current;
      };
      const enter = (status: TransitionStatus) => {
        const [lastStatus, wasInverse] = currentState();
        if (status === lastStatus && isInverse === wasInverse) return;
        setState([status, isInverse]);
        if (status !== lastStatus) latest.current.onStatusChange?.(status);
      };

      const status = statusAtOnce(currentState()[0], visible, rules);
      const next = statusOfNextTick(status, visible);
      const last = statusAfterAnimation(next, rules) ?? next;
      if (timeout === undefined) {
        enter(last);
        return undefined;
      }
      enter(status);
      timer = setTimeout(() => {
        enter(next);
        timer = setTimeout(enter, timeout + RESERVE_MS, last);
      }, 0);
      return () => clearTimeout(timer);
    },
    [state, setState, inverse, unmountOnExit],
    [useFacetWrap(props.visible ?? false)],
  );

  const isMounted = useFacetMap(([status]) => status !== 'unmounted', [], [state]);
  return <Mount when={isMounted}>{props.children(state)}</Mount>;
}
