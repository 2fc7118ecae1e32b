import type { PropsWithChildren } from 'react';
import { useRemToPxFacet } from '../runtime/services/guiScale';
import { type TooltipComponentProps, TooltipDefinition } from '../runtime/services/tooltips';
import './gameplayTooltip.css';

/** The look of tooltips over the world. */
export const GameplayTooltip = ({ text, innerRef }: TooltipComponentProps) => (
  <fast-div ref={innerRef} className="gameplay-tooltip">
    <fast-text text={text} />
  </fast-div>
);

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
GameplayTooltip.Provider = GameplayTooltipProvider;
