/*
 * Shows a text on one line, with a variant that finds out whether the text is cut. That variant
 * renders the text twice: once in the visible box and once in a copy used for measuring. A change
 * in the size of either one schedules a comparison of their widths, and the result drives both the
 * tooltip and whether the text can be focused.
 */
import { type RefObject, useEffect, useRef } from 'react';
import { nextFrame } from '#runtime/facets/frames';
import { type FacetOr, useFacetMap, useFacetState, useFacetWrap } from '#runtime/facets/hooks';
import { useLatestCallback } from '#runtime/facets/latestCallback';
import { type ClassName, useJoinedClassNames } from '#runtime/renderer/classNames';
import { useObserveElementRect } from '#runtime/services/scale/elementSize';
import { InteractivePrimitive } from './interactivePrimitive';
import './ellipsisText.css';

interface EllipsisTextProps {
  children: FacetOr<string>;
  innerRef?: RefObject<HTMLElement | null>;
  className?: ClassName;
}

/** One line, cut with an ellipsis where it does not fit. */
export function EllipsisText({ children, innerRef, className }: EllipsisTextProps) {
  return (
    <fast-div ref={innerRef} className={useJoinedClassNames('ellipsis-text', className)}>
      <fast-text text={children} />
    </fast-div>
  );
}

/** Offers the whole text as a tooltip, and to the focus, while a part of it is cut. */
function EllipsisTextWithTooltip({ children, innerRef, className }: EllipsisTextProps) {
  const ownRef = useRef<HTMLElement>(null);
  // A ref from the caller replaces the own one, so measuring and the caller look at the same
  // element.
  const visibleRef = innerRef ?? ownRef;
  const wholeRef = useRef<HTMLElement>(null);
  const [isCut, setIsCut] = useFacetState(false);

  const cancelMeasuring = useRef(() => {});
  // A new request cancels the one still waiting, so when box and text change together the widths
  // are compared once, in the next frame.
  const measure = useLatestCallback(() => {
    cancelMeasuring.current();
    cancelMeasuring.current = nextFrame(() => {
      // A missing element counts as 0 wide. A whole width of 240 in a visible 100 is cut; equal
      // widths are not.
      const [visible = 0, whole = 0] = [visibleRef, wholeRef].map(
        (ref) => ref.current?.getBoundingClientRect().width,
      );
      setIsCut(whole > visible);
    });
  });
  useObserveElementRect(visibleRef, measure);
  // its size changes with the text
  useObserveElementRect(wholeRef, measure);
  // Without this a frame still waiting at unmount would set the state of a component that is gone.
  useEffect(() => () => cancelMeasuring.current(), []);

  return (
    <>
      <InteractivePrimitive
        innerRef={visibleRef}
        className={useJoinedClassNames('ellipsis-text', className)}
        inputLegend={false}
        narrationText={children}
        disabled={useFacetMap((cut) => !cut, [], [isCut])}
        tooltip={useFacetMap((text, cut) => (cut ? text : undefined), [], [useFacetWrap(children), isCut])}
      >
        <fast-text text={children} />
      </InteractivePrimitive>
      <EllipsisText innerRef={wholeRef} className={useJoinedClassNames('ellipsis-text-measure', className)}>
        {children}
      </EllipsisText>
    </>
  );
}
EllipsisText.WithTooltip = EllipsisTextWithTooltip;
