import {
  createContext,
  type PropsWithChildren,
  type ReactNode,
  useContext,
  useEffect,
  useMemo,
  useRef,
  useState,
} from 'react';

import { createFacetContext, useFacetState } from './hooks';
import { createMountQueue, type MountQueue, type ResumeQueue } from './mountQueue';

interface DeferredMountConfig {
  forceImmediateMount: boolean;
}

interface ProviderProps {
  children?: ReactNode;
  /** Milliseconds of mounting in one frame. */
  frameTimeBudget?: number;
}

const ConfigContext = createContext<DeferredMountConfig>({ forceImmediateMount: false });
const RequestMountContext = createContext<MountQueue['request'] | undefined>(undefined);
const IsDeferringContext = createFacetContext(false as boolean);
const MountCompleteContext = createContext(() => {});
const PausedContext = createContext(false);

export function DeferredMountConfigProvider(props: { config: DeferredMountConfig; children?: ReactNode }) {
  return <ConfigContext value={props.config}>{props.children}</ConfigContext>;
}

/** Spreads the mounting of the deferred parts below it over frames. */
export function DeferredMountProvider(props: ProviderProps) {
  const { forceImmediateMount } = useContext(ConfigContext);
  return forceImmediateMount ? props.children : <InnerDeferredMountProvider {...props} />;
}

export function InnerDeferredMountProvider({ children, frameTimeBudget = 16 }: ProviderProps) {
  const [isDeferring, setIsDeferring] = useFacetState(true);
  const queue = useMemo(
    () => createMountQueue(frameTimeBudget, () => setIsDeferring(false)),
    [frameTimeBudget, setIsDeferring],
  );
  useEffect(() => queue.dispose, [queue]);
  return (
    <RequestMountContext value={queue.request}>
      <IsDeferringContext value={isDeferring}>{children}</IsDeferringContext>
    </RequestMountContext>
  );
}

/** Draws its children once the nearest provider grants it a turn. */
export function DeferredMount({ children }: PropsWithChildren) {
  const request = useContext(RequestMountContext);
  const [deferred, setDeferred] = useState(request !== undefined);
  useEffect(() => request?.((stillDeferred) => void setDeferred(stillDeferred)), [request]);
  return deferred ? null : children;
}

/** A `DeferredMount` whose turn lasts until a descendant calls the function of `useNotifyMountComplete`. */
export function DeferredMountWithCallback({ children }: PropsWithChildren) {
  const request = useContext(RequestMountContext);
  const [deferred, setDeferred] = useState(request !== undefined);
  const completed = useRef(false);
  const resumeQueue = useRef<ResumeQueue>(undefined);
  const [notifyComplete] = useState(() => () => {
    completed.current = true;
    resumeQueue.current?.();
    resumeQueue.current = undefined;
  });
  useEffect(() => {
    const withdraw = request?.((stillDeferred) => {
      setDeferred(stillDeferred);
      return (resume) => {
        if (completed.current) resume();
        else resumeQueue.current = resume;
      };
    });
    return () => {
      withdraw?.();
      // a part that leaves before it reports would hold the others for ever
      notifyComplete();
    };
  }, [request, notifyComplete]);
  return deferred ? null : <MountCompleteContext value={notifyComplete}>{children}</MountCompleteContext>;
}

export const useNotifyMountComplete = () => useContext(MountCompleteContext);

/** True until the nearest provider's queue has drained for the first time. */
export const useIsDeferring = () => useContext(IsDeferringContext);

/** Provides `paused` until it is false for the first time, false from then on. */
export function PauseMountProvider({ paused, children }: { paused: boolean; children?: ReactNode }) {
  const wasUnpaused = useRef(false);
  useEffect(() => {
    if (!paused) wasUnpaused.current = true;
  }, [paused]);
  return <PausedContext value={paused && !wasUnpaused.current}>{children}</PausedContext>;
}

export const useIsPaused = () => useContext(PausedContext);

/** For lists that choose between this and `DeferredMount`. */
export function ImmediateMount({ children }: PropsWithChildren) {
  return children;
}

/** One of several parts: the first is there at once, for it may take the focus, and the others take turns. */
export function MountInTurn({ isFirst, children }: PropsWithChildren<{ isFirst: boolean }>) {
  // for good: a part keeps its content when it becomes the first
  const [Turn] = useState(() => (isFirst ? ImmediateMount : DeferredMount));
  return <Turn>{children}</Turn>;
}
