/*
 * Turns a pager by one page, from a button or from a gamepad trigger. Both get their action and
 * their disabled state from `usePageTurn`, and the table of directions gives them their texts,
 * test ids and triggers. A turn reads the current facets, calls `onChange` and then narrates the
 * new page and what lies beyond it. The current page belongs to the caller, who has to update it
 * in `onChange`.
 */
import { Shortcut } from '#primitives/shortcut';
import { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { useFacetMap } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { useNarrateCurrentContext, useNarrateText } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { PaginationStepButton } from './paginationStepButton';

/**
 * `as const` keeps the differences as -1 and 1, which `hasNeighbour` requires, and the keys as
 * literal strings for the translation.
 */
const directions = {
  previous: {
    difference: -1,
    trigger: GamepadButton.LEFT_TRIGGER,
    testId: 'pagination-button-left',
    legend: '.previousPageInputLegend',
    page: '.previousPage',
    noPage: '.previousPageDisabled',
  },
  next: {
    difference: 1,
    trigger: GamepadButton.RIGHT_TRIGGER,
    testId: 'pagination-button-right',
    legend: '.nextPageInputLegend',
    page: '.nextPage',
    noPage: '.nextPageDisabled',
  },
} as const;

interface PageStepProps {
  direction: keyof typeof directions;
  totalPages: Facet<number>;
  currentPage: Facet<number>;
  /** Called with the new page. */
  onChange: (page: number) => void;
  narrateTotalOnChange?: boolean;
  narrateContextOnChange?: boolean;
}

/**
 * Pages count from 1 to `total`, both included. Of 4 pages, page 1 has no previous neighbour and
 * page 4 has no next one.
 */
const hasNeighbour = (page: number, total: number, difference: -1 | 1) =>
  difference < 0 ? page > 1 : page < total;

/** Turns to the neighbouring page, if there is one, and tells where that leads. */
function usePageTurn({
  direction,
  totalPages,
  currentPage,
  onChange,
  narrateTotalOnChange,
  narrateContextOnChange,
}: PageStepProps) {
  const { t } = useTranslation('Pagination');
  const { difference, page, noPage } = directions[direction];
  // Two texts follow each other within one turn, so they are asked for as not interruptible.
  const { narrateText } = useNarrateText({ interruptible: false });
  const { narrateCurrentContext } = useNarrateCurrentContext();
  const turn = () => {
    const current = currentPage.get();
    const total = totalPages.get();
    // The same rule as for `disabled` is checked again on the values at the moment of the press,
    // so a turn can't leave the range. It also does nothing until both facets have a value.
    if (current === NO_VALUE || total === NO_VALUE || !hasNeighbour(current, total, difference)) return;
    const target = current + difference;
    // The texts below are made from `target` and not from the facet, so they are right whether or
    // not the caller has already set the new page.
    onChange(target);
    narrateText(
      narrateTotalOnChange ? t('.nowOnPageOf', [`${target}`, `${total}`]) : t('.nowOnPage', [`${target}`]),
    );
    // Stands between the two texts, so the surroundings are asked for after the new page is named
    // and before the hint about the next step.
    if (narrateContextOnChange) narrateCurrentContext(undefined, false);
    // Looks one page beyond the target, in the same direction. Going on from page 2 of 4, the
    // target is 3 and the text names page 4; going on from 3, it tells that there is no further
    // page.
    narrateText(hasNeighbour(target, total, difference) ? t(page, [`${target + difference}`]) : t(noPage));
  };
  const disabled = useFacetMap(
    (current, total) => !hasNeighbour(current, total, difference),
    [difference],
    [currentPage, totalPages],
  );
  return { turn, disabled };
}

interface PageStepButtonProps extends PageStepProps {
  narrationSuffix: string;
}

/**
 * The narration names the page that a press would lead to: on page 2 the previous button names
 * page 1 and the next button page 3. The suffix follows it.
 */
export function PageStep({ narrationSuffix, ...step }: PageStepButtonProps) {
  const { t } = useTranslation('Pagination');
  const { direction, currentPage } = step;
  const { difference, testId, legend, page, noPage } = directions[direction];
  const { turn, disabled } = usePageTurn(step);
  return (
    <PaginationStepButton
      direction={direction}
      disabled={disabled}
      disabledNarration={t(noPage)}
      inputLegend={t(legend)}
      narrationText={useFacetMap(
        (current) => joinNarration([t(page, [`${current + difference}`]), narrationSuffix]),
        [t, page, difference, narrationSuffix],
        [currentPage],
      )}
      data-testid={testId}
      onClick={turn}
    />
  );
}

/**
 * Draws no button of its own, but binds the trigger to the same turn. The shortcut's options are a
 * facet, so its disabled state follows the page and the total.
 */
function PageTrigger(step: PageStepProps) {
  const { t } = useTranslation('Pagination');
  const { trigger: button, legend } = directions[step.direction];
  const { turn, disabled } = usePageTurn(step);
  const inputLegend = t(legend);
  return (
    <Shortcut
      options={useFacetMap(
        (isDisabled) => ({ button, inputLegend, disabled: isDisabled }),
        [button, inputLegend],
        [disabled],
      )}
      onClick={turn}
    />
  );
}

/** By themselves for a pager in a landmark of its own, since they work only where the focus is around them. */
export const PageTriggers = (step: Omit<PageStepProps, 'direction'>) => (
  <>
    <PageTrigger {...step} direction="previous" />
    <PageTrigger {...step} direction="next" />
  </>
);
