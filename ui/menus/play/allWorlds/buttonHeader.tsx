/*
 * Draws a row of buttons from a facet of descriptions, with an optional layout control before
 * them. ButtonHeader takes each description apart: the text becomes the label and the default
 * legend, the narration suffix is joined to the button's place in the row, and what is left goes
 * to Button as it is.
 */
import { Fragment, type ReactNode } from 'react';
import { Button, type ButtonProps } from '#controls/button/button';
import { placeInList } from '#kit/shared/placeInList';
import { Spacing } from '#primitives/spacing';
import { UnwrapFacet } from '#runtime/facets/components';
import type { Facet } from '#runtime/facets/values';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { useIsTooNarrowForGrid } from './worldLayout';
import './buttonHeader.css';

export interface HeaderButton extends Pick<ButtonProps, 'gamepadAlias' | 'imgSrc' | 'onClick'> {
  variant?: 'primary' | 'secondary';
  /**
   * Serves as the React key as well, so two buttons of one header need different texts.
   */
  text: string;
  narrationSuffix: string;
  /** The text, if not given. */
  inputLegend?: string;
}

interface ButtonHeaderProps {
  navigationButtons: Facet<readonly HeaderButton[]>;
  /** Stands first, where there is room for a choice. */
  layoutButton?: ReactNode;
}

/** The ways to another world, above those that there are. */
export function ButtonHeader({ navigationButtons, layoutButton }: ButtonHeaderProps) {
  const { t } = useTranslation('PlayScreen.ButtonHeader.narration');
  const isNarrow = useBreakpoint() === 'narrow';
  // Put after the layout button and before each button but the first, so three buttons have two
  // gaps between them.
  const gap = <Spacing size={isNarrow ? 2 : 4} />;
  // The width hook stands first in the condition below, so it runs on each render, with or without
  // a layoutButton; React needs the same hooks each time.
  return (
    <fast-div className="button-header">
      {!useIsTooNarrowForGrid() && layoutButton && (
        <>
          {layoutButton}
          {gap}
        </>
      )}
      <UnwrapFacet data={navigationButtons}>
        {(buttons) =>
          buttons.map(({ text, inputLegend = text, narrationSuffix, ...button }, index) => (
            <Fragment key={text}>
              {index > 0 && gap}
              <Button
                linebreak
                {...button}
                horizontal
                inputLegend={inputLegend}
                narrationSuffix={joinNarration([
                  t('.buttonSiblings', placeInList(index, buttons.length)),
                  narrationSuffix,
                ])}
              >
                {text}
              </Button>
            </Fragment>
          ))
        }
      </UnwrapFacet>
    </fast-div>
  );
}
