/*
 * Arranges the buttons of an empty state according to how many there are. Mounted buttons are
 * counted by the wrapper, which picks its class name from the count and hands the count down
 * through a context. A panel button reads it there to choose its own shape, so callers don't have
 * to say how many buttons they pass.
 */
import { type ReactNode, useContext } from 'react';
import { Button, type ButtonProps } from '#controls/button/button';
import { ChildFocusableMountedProvider, useChildFocusables } from '#primitives/childFocusables';
import { Spacing } from '#primitives/spacing';
import { createFacetContext, useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import './emptyStateButtons.css';

/** How many buttons stand side by side. */
export const NumberOfSiblings = createFacetContext(0);
export const useNumberOfSiblings = (): Facet<number> => useContext(NumberOfSiblings);

/**
 * Looked up by the count; 0, before a button has reported itself, and 3 or more have no entry and
 * fall back to `manyClassName`.
 */
const classNames: Readonly<Record<number, string>> = {
  1: 'empty-state-buttons empty-state-buttons-single',
  2: 'empty-state-buttons empty-state-buttons-pair',
};
const manyClassName = 'empty-state-buttons empty-state-buttons-many';

interface ButtonsWrapperProps {
  children?: ReactNode;
  /** The most room that the buttons take, in rem. */
  customButtonWrapperWidth?: number;
}

/** One button, or a row of them. */
export function ButtonsWrapper({ children, customButtonWrapperWidth }: ButtonsWrapperProps) {
  // Counts what has mounted rather than `children`, so a child that renders nothing doesn't count.
  const { numberOfChildFocusables, onChildFocusableMounted } = useChildFocusables();
  return (
    <ChildFocusableMountedProvider onChildFocusableMounted={onChildFocusableMounted}>
      <NumberOfSiblings value={numberOfChildFocusables}>
        <Spacing size={2} />
        <fast-div
          className={useFacetMap(
            (count) => classNames[count] ?? manyClassName,
            [],
            [numberOfChildFocusables],
          )}
          style={{
            maxWidth: customButtonWrapperWidth === undefined ? undefined : `${customButtonWrapperWidth}rem`,
          }}
        >
          {children}
        </fast-div>
      </NumberOfSiblings>
    </ChildFocusableMountedProvider>
  );
}

export interface PanelButtonProps
  extends Pick<
    ButtonProps,
    | 'children'
    | 'onClick'
    | 'inputLegend'
    | 'gamepadAlias'
    | 'variant'
    | 'imgSrc'
    | 'Icon'
    | 'narrationSuffix'
  > {
  buttonTestId?: ButtonProps['data-testid'];
}

export function PanelButton({ inputLegend, buttonTestId, ...button }: PanelButtonProps) {
  const { t } = useTranslation('EmptyStateMessage');
  // Unwrapping makes the button render again when the count changes, as the props below need plain
  // values. The count includes the button itself, and is 0 outside a wrapper.
  const siblings = useFacetUnwrap(useNumberOfSiblings()) as number;
  const isNarrow = useBreakpoint() === 'narrow';
  // Three buttons on a narrow screen are horizontal and don't break their labels; on a wider one
  // they do. One or two may break at either width.
  return (
    <Button
      {...button}
      inputLegend={inputLegend ?? t('.buttonSelectInputLegend')}
      delayedClick
      horizontal={siblings > 1}
      linebreak={siblings <= 2 || !isNarrow}
      data-testid={buttonTestId}
    />
  );
}
