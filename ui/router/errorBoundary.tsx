import { Component, type ComponentType, type ReactNode, useCallback, useEffect, useState } from 'react';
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

function ErrorDismissHost({
  errorComponent: ErrorComponent,
  dismissTimeout = 40_000,
  onDismiss,
}: DismissHostProps) {
  const router = useSharedFacet(routerFacet);
  const dismiss = useCallback(() => {
    // asked for first: the page must come back even if the game can't go back
    nextFrame(onDismiss);
    // the game's own history: the page's guarded one is gone with the page
    const data = router.get();
    if (data !== NO_VALUE) data.history.goBack();
  }, [router, onDismiss]);

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const startCountdown = () => {
      clearTimeout(timer);
      if (dismissTimeout !== Number.POSITIVE_INFINITY) timer = setTimeout(dismiss, dismissTimeout);
    };
    startCountdown();
    const stop = router.observe(startCountdown);
    return () => {
      stop();
      clearTimeout(timer);
    };
  }, [router, dismiss, dismissTimeout]);

  // an error component that throws leaves the countdown running
  return (
    <ErrorBoundaryCatcher onError={doNothing}>
      <ErrorComponent onDismiss={dismiss} />
    </ErrorBoundaryCatcher>
  );
}
