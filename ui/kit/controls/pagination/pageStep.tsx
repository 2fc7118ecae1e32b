import { Shortcut } from '../../../primitives/shortcut';
import { GamepadButton } from '../../../runtime/catalogue/deviceEnums';
import { useFacetMap } from '../../../runtime/facets/hooks';
import { type Facet, NO_VALUE } from '../../../runtime/facets/values';
import { useNarrateCurrentContext, useNarrateText } from '../../../runtime/services/narration/narration';
import { joinNarration } from '../../../runtime/services/narration/narrationReading';
import { useTranslation } from '../../../runtime/services/translation';
import { PaginationStepButton } from './paginationStepButton';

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
  narrationSuffix: string;
  narrateTotalOnChange: boolean;
  narrateContextOnChange: boolean;
  /** The gamepad's trigger on this side turns the page, too. */
  hasTrigger: boolean;
}

const hasNeighbour = (page: number, total: number, difference: -1 | 1) =>
  difference < 0 ? page > 1 : page < total;

/** Turns to the neighbouring page and tells where that leads. */
export function PageStep({
  direction,
  totalPages,
  currentPage,
  onChange,
  narrationSuffix,
  narrateTotalOnChange,
  narrateContextOnChange,
  hasTrigger,
}: PageStepProps) {
  const { t } = useTranslation('Pagination');
  const { difference, trigger, testId, legend, page, noPage } = directions[direction];
  const inputLegend = t(legend);
  const { narrateText } = useNarrateText({ interruptible: false });
  const { narrateCurrentContext } = useNarrateCurrentContext();

  const turn = () => {
    const current = currentPage.get();
    const total = totalPages.get();
    if (current === NO_VALUE || total === NO_VALUE || !hasNeighbour(current, total, difference)) return;
    const target = current + difference;
    onChange(target);
    narrateText(
      narrateTotalOnChange ? t('.nowOnPageOf', [`${target}`, `${total}`]) : t('.nowOnPage', [`${target}`]),
    );
    if (narrateContextOnChange) narrateCurrentContext(undefined, false);
    narrateText(hasNeighbour(target, total, difference) ? t(page, [`${target + difference}`]) : t(noPage));
  };

  const disabled = useFacetMap(
    (current, total) => !hasNeighbour(current, total, difference),
    [difference],
    [currentPage, totalPages],
  );
  return (
    <>
      <PaginationStepButton
        direction={direction}
        disabled={disabled}
        disabledNarration={t(noPage)}
        inputLegend={inputLegend}
        narrationText={useFacetMap(
          (current) => joinNarration([t(page, [`${current + difference}`]), narrationSuffix]),
          [t, page, difference, narrationSuffix],
          [currentPage],
        )}
        data-testid={testId}
        onClick={turn}
      />
      {hasTrigger && (
        <TriggerShortcut button={trigger} inputLegend={inputLegend} disabled={disabled} onClick={turn} />
      )}
    </>
  );
}

interface TriggerShortcutProps {
  button: GamepadButton;
  inputLegend: string;
  disabled: Facet<boolean>;
  onClick: () => void;
}

const TriggerShortcut = ({ button, inputLegend, disabled, onClick }: TriggerShortcutProps) => (
  <Shortcut
    options={useFacetMap(
      (isDisabled) => ({ button, inputLegend, disabled: isDisabled }),
      [button, inputLegend],
      [disabled],
    )}
    onClick={onClick}
  />
);
