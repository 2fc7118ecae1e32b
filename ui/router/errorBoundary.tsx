import {
  Component,
  type ComponentType,
  type ReactNode,
  useCallback,
  useEffect,
  useRef,
  useState,
} from 'react';
import { useTimedSequence } from '#primitives/timedSequence';
import { triggerEngineEvent } from '#runtime/bridge/engineBinding';
import { routerFacet } from '#runtime/catalogue/runtimeServices';
import { FailContext } from '#runtime/facets/fail';
import { nextFrame } from '#runtime/facets/frames';
import { reportNewError } from '#runtime/facets/newErrors';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NO_VALUE } from '#runtime/facets/values';

/** Properties of the component that takes the place of a page that threw. */
export interface ErrorComponentProps {
  errorMessage?: string;
  /** Goes one step back in the history and builds the page anew. */
  onDismiss: () => void;
}

export interface ErrorBoundaryProps {
  errorComponent?: ComponentType<ErrorComponentProps>;
  /** Milliseconds until the error is left by itself; infinity for never. */
  dismissTimeout?: number;
  children?: ReactNode;
}

/** Shows the error component when something inside throws. Without one, errors pass. */
export function ErrorBoundary({ children, errorComponent, dismissTimeout }: ErrorBoundaryProps) {
  const [hasFailed, setHasFailed] = useState(false);
  const onError = useCallback(() => {
    setHasFailed(true);
    triggerEngineEvent('core:exception');
  }, []);
  const onDismiss = useCallback(() => setHasFailed(false), []);

  if (!errorComponent) return children;
  if (!hasFailed) return <ErrorBoundaryCatcher onError={onError}>{children}</ErrorBoundaryCatcher>;
  return (
    <ErrorDismissHost errorComponent={errorComponent} dismissTimeout={dismissTimeout} onDismiss={onDismiss} />
  );
}

interface CatcherProps {
  onError: (error: unknown) => void;
  children?: ReactNode;
}

/** Draws nothing once it has caught: children that are drawn again throw again, past the boundary. */
export class ErrorBoundaryCatcher extends Component<CatcherProps, { hasCaught: boolean }> {
  override state = { hasCaught: false };

  static getDerivedStateFromError() {
    return { hasCaught: true };
  }

  override componentDidCatch(error: unknown) {
    this.props.onError(error);
  }

  /** For what React doesn't catch by itself. */
  private fail = (error: unknown) => {
    reportNewError(error);
    this.setState({ hasCaught: true });
    this.props.onError(error);
  };

  override render() {
    return this.state.hasCaught ? null : <FailContext value={this.fail}>{this.props.children}</FailContext>;
  }
}

interface DismissHostProps {
  errorComponent: ComponentType<ErrorComponentProps>;
  dismissTimeout: number | undefined;
  onDismiss: () => void;
}

const doNothing = () => {};

/** How long the game has for a step back: the page must return even if there is none. */
const STEP_LIMIT_MS = 1000;

function ErrorDismissHost({
  errorComponent: ErrorComponent,
  dismissTimeout = 40_000,
  onDismiss,
}: DismissHostProps) {
  const router = useSharedFacet(routerFacet);
  const wait = useTimedSequence();
  const hasStepped = useRef(false);
  const dismiss = useCallback(() => {
    const data = router.get();
    if (data === NO_VALUE) {
      nextFrame(onDismiss);
      return;
    }
    hasStepped.current = true;
    wait([STEP_LIMIT_MS, onDismiss]);
    // the game's own history: the page's guarded one is gone with the page
    data.history.goBack();
  }, [router, wait, onDismiss]);

  useEffect(() => {
    const follow = () => {
      // built anew any earlier, the page would show the screen that has failed
      if (hasStepped.current) nextFrame(onDismiss);
      else if (dismissTimeout !== Number.POSITIVE_INFINITY) wait([dismissTimeout, dismiss]);
    };
    follow();
    return router.observe(follow);
  }, [router, wait, dismiss, dismissTimeout, onDismiss]);

  // an error component that throws leaves the countdown running
  return (
    <ErrorBoundaryCatcher onError={doNothing}>
      <ErrorComponent onDismiss={dismiss} />
    </ErrorBoundaryCatcher>
  );
}
