/*
 * Defines how tooltips over the world look and how large they may be. The provider registers the
 * component with the tooltip service, which then supplies its text and outer ref.
 */
import { type PropsWithChildren, useRef } from 'react';
import { useFormattingCodes } from '#primitives/formattingCodes';
import { useFacetWrap } from '#runtime/facets/hooks';
import { useRemToPxFacet } from '#runtime/services/scale/guiScale';
import { type TooltipComponentProps, TooltipDefinition } from '#runtime/services/tooltips/tooltips';
import './gameplayTooltip.css';

/** The look of tooltips over the world. Players colour the names of their items. */
export function GameplayTooltip({ text, innerRef }: TooltipComponentProps) {
  // The formatted text is written into this element through the ref, so it has no children in the
  // markup.
  const textRef = useRef<HTMLElement>(null);
  useFormattingCodes(textRef, useFacetWrap(text));
  return (
    <fast-div ref={innerRef} className="gameplay-tooltip">
      <fast-div ref={textRef} />
    </fast-div>
  );
}

const GameplayTooltipProvider = ({ children }: PropsWithChildren) => (
  <TooltipDefinition
    margin={useRemToPxFacet(1.6)}
    offset={useRemToPxFacet(0.4)}
    maxWidth={useRemToPxFacet(19.6)}
    TooltipComponent={GameplayTooltip}
  >
    {children}
  </TooltipDefinition>
);
// Lets the page wrap its content without a separate import.
GameplayTooltip.Provider = GameplayTooltipProvider;
