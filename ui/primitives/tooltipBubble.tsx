/*
 * Draws a tooltip's text, cut with an ellipsis, in a panel followed by a shadow, and supplies a
 * provider that sets this look for the tooltips defined through it. The definition passes in the
 * text and a ref, which goes on the outermost element.
 */
import type { PropsWithChildren } from 'react';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useRemToPxFacet } from '#runtime/services/scale/guiScale';
import { type TooltipComponentProps, TooltipDefinition } from '#runtime/services/tooltips/tooltips';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { EllipsisText } from './ellipsisText';
import { Text } from './text';
import './tooltipBubble.css';

/** The ordinary look of tooltips. */
export function TooltipBubble({ innerRef, text }: TooltipComponentProps) {
  // A fixed role, so the bubble does not take on the role of its surroundings.
  const { background } = useColorTokens('neutral100');
  return (
    <fast-div ref={innerRef} className="tooltip-bubble">
      <fast-div className={joinClassNames('tooltip-bubble-panel', background.base)}>
        <Text type="body">
          <EllipsisText>{text}</EllipsisText>
        </Text>
      </fast-div>
      <fast-div className="tooltip-bubble-shadow" />
    </fast-div>
  );
}

/**
 * The margin is 1.6 rem, handed over as a facet of pixels.
 */
const BubbleProvider = ({ children }: PropsWithChildren) => (
  <TooltipDefinition margin={useRemToPxFacet(1.6)} TooltipComponent={TooltipBubble}>
    {children}
  </TooltipDefinition>
);
TooltipBubble.Provider = BubbleProvider;
