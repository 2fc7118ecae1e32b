import { type RefObject, useRef } from 'react';
import { nextFrame } from '#runtime/facets/frames';
import { type FacetOr, useFacetEffect, useFacetState, useFacetWrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';

/** As good as none. */
const collapsedHeight = '0.0001px';
const OPENING_MS = 225;

interface CollapsibleHeight {
  /** For the box that opens and closes. */
  style: { height: Facet<string>; overflow: Facet<string> };
  /** For the element in it that has the full height. */
  contentRef: RefObject<HTMLElement | null>;
}

/** Opens and closes a box around content of any height; the box animates its height by its own style. */
export function useCollapsibleHeight(expanded: FacetOr<boolean>): CollapsibleHeight {
  const contentRef = useRef<HTMLElement>(null);
  const [height, setHeight] = useFacetState(collapsedHeight);
  const [overflow, setOverflow] = useFacetState('hidden');
  useFacetEffect(
    (isExpanded) => {
      const content = contentRef.current;
      if (!content) return undefined;
      setHeight(`${content.scrollHeight}px`);
      if (isExpanded) {
        const timer = setTimeout(() => {
          setHeight('auto');
          setOverflow('visible');
        }, OPENING_MS);
        return () => clearTimeout(timer);
      }
      return nextFrame(() => {
        // measured, or the browser never sees the height in pixels that the animation starts from
        content.getBoundingClientRect();
        setHeight(collapsedHeight);
        setOverflow('hidden');
      });
    },
    [setHeight, setOverflow],
    [useFacetWrap(expanded)],
  );
  return { style: { height, overflow }, contentRef };
}
