import {
  createContext,
  type PropsWithChildren,
  type ReactNode,
  useCallback,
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

/** Marks where a part will stand: a text without letters takes no room, and no style counts it as a neighbour. */
function usePlace() {
  const ref = useRef<Text>(null);
  const isInWindow = useCallback(() => {
    const before = ref.current?.previousElementSibling ?? ref.current?.parentElement;
    const { top = 0, bottom = 0, width = 0 } = before?.getBoundingClientRect() ?? {};
    return width > 0 ? top < window.innerHeight && bottom >= 0 : undefined;
  }, []);
  return { place: <fast-text ref={ref} text="" />, isInWindow };
}

/** Draws its children once the nearest provider grants it a turn. */
export function DeferredMount({ children }: PropsWithChildren) {
  const request = useContext(RequestMountContext);
  const [deferred, setDeferred] = useState(request !== undefined);
  const { place, isInWindow } = usePlace();
  useEffect(
    () => request?.((stillDeferred) => void setDeferred(stillDeferred), isInWindow),
    [request, isInWindow],
  );
  return deferred ? place : children;
}

/** A `DeferredMount` whose turn lasts until a descendant calls the function of `useNotifyMountComplete`. */
export function DeferredMountWithCallback({ children }: PropsWithChildren) {
  const request = useContext(RequestMountContext);
  const [deferred, setDeferred] = useState(request !== undefined);
  const { place, isInWindow } = usePlace();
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
    }, isInWindow);
    return () => {
      withdraw?.();
      // a part that leaves before it reports would hold the others for ever
      notifyComplete();
    };
  }, [request, isInWindow, notifyComplete]);
  return deferred ? place : <MountCompleteContext value={notifyComplete}>{children}</MountCompleteContext>;
}

export const useNotifyMountComplete = () => useContext(MountCompleteContext);

/** True until the nearest provider has mounted all that the window shows for the first time. */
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
