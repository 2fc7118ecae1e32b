/*
 * Provides an invisible control that stands in for real ones in a scroll view and keeps itself
 * over the part in view. On mount it looks up the enclosing scroller and from then on copies the
 * scroll offset into its own position.
 */
import { useEffect, useRef } from 'react';
import { writeStyle } from '#runtime/renderer/browserBridge';
import type { LateText } from '#runtime/services/narration/narrationReading';
import { ChildFocusableMountedProvider } from './childFocusables';
import { InteractivePrimitive, type InteractivePrimitiveProps } from './interactivePrimitive';
import './emptyFocusable.css';

/**
 * As the click handler it makes a press do nothing; as the provider's listener it keeps this
 * control out of the count of focusable children around it.
 */
const doNothing = () => {};

export interface EmptyFocusableProps
  extends Pick<InteractivePrimitiveProps, 'onFocusChanged' | 'gamepadAlias'> {
  narrationText?: InteractivePrimitiveProps['narrationText'] | LateText;
}

/** Lies unseen over a scroll view without controls, so that it can be focused, scrolled and read aloud. */
export function EmptyFocusable({ narrationText = false, ...props }: EmptyFocusableProps) {
  const ref = useRef<HTMLElement>(null);
  useEffect(() => {
    const element = ref.current;
    const view = element?.closest('.scroll-view-scroller');
    // Outside a scroll view there is nothing to follow, and no listener is added.
    if (!element || !view) return undefined;
    // scrolled away, it would not be where navigation looks for it
    const follow = () => {
      writeStyle(element.style, 'topPX', Math.floor(view.scrollTop));
      writeStyle(element.style, 'leftPX', Math.floor(view.scrollLeft));
    };
    // Sets the position once at the start, since the view may already be scrolled and no event
    // would tell of it.
    follow();
    view.addEventListener('scroll', follow);
    return () => view.removeEventListener('scroll', follow);
  }, []);
  return (
    <ChildFocusableMountedProvider onChildFocusableMounted={doNothing}>
      <InteractivePrimitive
        {...props}
        innerRef={ref}
        data-testid="empty-focusable"
        className="empty-focusable"
        onClick={doNothing}
        inputLegend={false}
        {...(typeof narrationText === 'function' ? { getNarrationText: narrationText } : { narrationText })}
      />
    </ChildFocusableMountedProvider>
  );
}
