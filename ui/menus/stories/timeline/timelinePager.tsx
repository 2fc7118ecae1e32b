/*
 * Draws the bar that turns the pages of the timeline, with a button beside it that opens the
 * options. It keeps no state: the current page comes in as a facet, and a turn goes out through
 * onChange, so the caller has to update that facet for the bar to follow. The narrow form differs
 * by a class name alone.
 */
import timelineOptions from '#assets/timeline-options.png';
import { Pagination } from '#kit/controls/pagination/pagination';
import { IconButton } from '#kit/icons/iconButton';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useTranslation } from '#runtime/services/translation';
import { timelineOptionsAlias } from './choiceFocus';
import './timelinePager.css';

interface TimelinePagerProps {
  /** Called with the new page. */
  onChange(page: number): void;
  /** Asks for what else can be done here. */
  onInformation(): void;
  totalPages: number;
  /**
   * Counted from 1 in this timeline, with today on the page whose number equals totalPages.
   */
  currentPage: Facet<number>;
  isNarrow: boolean;
}

/** Turns to earlier and later days. */
export function TimelinePager({
  onChange,
  onInformation,
  totalPages,
  currentPage,
  isNarrow,
}: TimelinePagerProps) {
  const { t } = useTranslation('VelkorsStories.Timeline');
  // A second scope, for the legend of the button comes from the texts of modals and its narration
  // from those of the timeline.
  const { t: tModal } = useTranslation('Modal');
  return (
    <fast-div className={joinClassNames('timeline-pager', isNarrow && 'timeline-pager-narrow')}>
      <Pagination
        totalPages={totalPages}
        currentPage={currentPage}
        counterStyle="hide-counter"
        middleSpacingsSize={2}
        onChange={onChange}
      />
      <Spacing size={2} />
      <IconButton
        isElevated
        inputLegend={tModal('.select')}
        narrationText={t('.OptionsModal.narrationHint')}
        gamepadAlias={timelineOptionsAlias}
        data-testid="timeline-options-button"
        onClick={onInformation}
      >
        <Image src={timelineOptions} width="2rem" imageRendering="pixelated" />
      </IconButton>
    </fast-div>
  );
}
