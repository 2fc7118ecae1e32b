/*
 * Puts its children in a box whose height and overflow come from `useCollapsibleHeight`, and
 * disables the focus group around them while the facet is false. The box needs two elements: the
 * outer one takes the animated height, the inner one keeps the full height of the content.
 */
import type { ReactNode } from 'react';
import { FocusGroup } from '#focus/focusGroup';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useCollapsibleHeight } from './collapsibleHeight';
import './collapsibleContent.css';

interface CollapsibleContentProps {
  expandedFacet: Facet<boolean>;
  testId?: string;
  children?: ReactNode;
}

/** Content that opens and closes under its header, out of reach for the focus while closed. */
export function CollapsibleContent({ expandedFacet, testId, children }: CollapsibleContentProps) {
  // `contentRef` belongs on the inner element, as the hook reads its `scrollHeight` for the height
  // to open to.
  const { style, contentRef } = useCollapsibleHeight(expandedFacet);
  return (
    <FocusGroup disabled={useFacetMap((isExpanded) => !isExpanded, [], [expandedFacet])}>
      <fast-div
        className={useFacetMap(
          (isExpanded) => joinClassNames('collapsible-content', isExpanded && 'collapsible-content-expanded'),
          [],
          [expandedFacet],
        )}
        style={style}
        data-testid={testId}
      >
        <fast-div ref={contentRef}>{children}</fast-div>
      </fast-div>
    </FocusGroup>
  );
}
