/*
 * Connects components to a paint tracker through React context. A provider builds the tracker
 * around a callback that receives the paint events; below it, blockers register unfinished parts
 * and markers report paints. Both follow two signals, whether their route is on screen and whether
 * rendering has completed, and both render nothing and work through effects.
 */
import {
  createContext,
  type PropsWithChildren,
  type ReactNode,
  useContext,
  useEffect,
  useMemo,
  useState,
} from 'react';
import { triggerEngineEvent } from '../../bridge/engineBinding';
import { nextFrame } from '../../facets/frames';
import { type FacetOr, useFacetEffect, useFacetWrap } from '../../facets/hooks';
import { useIsOnScreen } from '../routing';
import {
  createPaintTracker,
  type PaintBlockerKind,
  type PaintTelemetryEvent,
  type PaintTracker,
} from './paintTracker';

/**
 * With no provider above, blocks and reports go nowhere and nothing throws.
 */
export const PaintTrackerContext = createContext<PaintTracker>({
  block() {},
  unblock() {},
  contentfulPaint() {},
  meaningfulPaint() {},
});

export const usePaintTracker = () => useContext(PaintTrackerContext);

interface PaintTrackerProviderProps {
  triggerEvent: (event: PaintTelemetryEvent) => void;
  children?: ReactNode;
}

export function PaintTrackerProvider({ triggerEvent, children }: PaintTrackerProviderProps) {
  // A new `triggerEvent` makes a new tracker without the old one's blocks and waiting reports, so
  // the function passed in has to be stable.
  const tracker = useMemo(() => createPaintTracker(triggerEvent), [triggerEvent]);
  return <PaintTrackerContext value={tracker}>{children}</PaintTrackerContext>;
}

export function PaintTelemetryProvider({ children }: PropsWithChildren) {
  return <PaintTrackerProvider triggerEvent={triggerEngineEvent}>{children}</PaintTrackerProvider>;
}

/**
 * Shared by the blockers of all trackers, so no two of them use the same id.
 */
let nextBlockerId = 0;

interface PaintMarkProps {
  type: PaintBlockerKind;
  renderingCompleted: FacetOr<boolean>;
}

/** Holds back the paint reports of its kind while its route is shown and still rendering. */
export function PaintBlocker({ type, renderingCompleted }: PaintMarkProps) {
  const { block, unblock } = usePaintTracker();
  // Kept in state, so that `unblock` removes the same id that `block` added in an earlier render.
  const [id] = useState(() => nextBlockerId++);
  useFacetEffect(
    (isOnScreen, isCompleted) => {
      if (isOnScreen && !isCompleted) block(id, type);
      else unblock(id, type);
    },
    [block, unblock, id, type],
    [useIsOnScreen(), useFacetWrap(renderingCompleted)],
  );
  // not after each run: a blocker that goes on must not let a waiting report through in between
  useEffect(() => () => unblock(id, type), [unblock, id, type]);
  return null;
}

/** Reports a paint whenever its route is shown and has finished rendering. */
export function PaintMarker({ type, renderingCompleted }: PaintMarkProps) {
  const { contentfulPaint, meaningfulPaint } = usePaintTracker();
  // What `nextFrame` returns is handed back as the effect's cleanup.
  useFacetEffect(
    (isOnScreen, isCompleted) =>
      isOnScreen && isCompleted
        ? nextFrame(type === 'contentful' ? contentfulPaint : meaningfulPaint)
        : undefined,
    [type, contentfulPaint, meaningfulPaint],
    [useIsOnScreen(), useFacetWrap(renderingCompleted)],
  );
  return null;
}
