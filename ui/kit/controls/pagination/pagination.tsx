/*
 * Draws a pager: a step button on each side and, between them, page buttons, a counter or nothing.
 * `Pagination` turns plain numbers into facets and decides whether anything is mounted, then
 * `Pager` lays out the row and gives the same step props to the buttons and the optional triggers.
 * A press goes up through `onChange`, and the new page comes back through `currentPage`, which the
 * caller owns.
 */
import { useContext } from 'react';
import { Spacing, type SpacingSize } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { Mount } from '#runtime/facets/components';
import { type FacetOr, useFacetMap, useFacetUnwrap, useFacetWrap } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { InputMethodContext } from '#runtime/services/devices/deviceContexts';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { PageStep, PageTriggers } from './pageStep';
import { PaginationIndex, type PaginationIndexProps } from './paginationIndex';
import './pagination.css';

/**
 * The two styles that draw a counter share the prefix 'index-counter', which `Pager` tests for.
 * Another style with that prefix would draw the counter too.
 */
type CounterStyle = 'indices-list' | 'index-counter' | 'index-counter-no-border' | 'hide-counter';

export interface PaginationProps {
  /** Called with the chosen page. */
  onChange: (page: number) => void;
  totalPages?: FacetOr<number>;
  /** From 1. */
  currentPage?: FacetOr<number>;
  /**
   * Colours the page buttons and the counter; the step buttons don't receive it.
   */
  role?: RoleName;
  counterStyle?: CounterStyle;
  /** Fills the width, with a step button at each end. */
  unlockMaxWidth?: boolean;
  prevNarrationSuffix?: string;
  nextNarrationSuffix?: string;
  /** Reads the number of pages with each new page. */
  narrateTotalOnChange?: boolean;
  /** Reads what is around the focus again with each new page. */
  narrateContextOnChange?: boolean;
  /** Lets the gamepad's triggers turn the pages. */
  triggerShortcuts?: boolean;
  /**
   * Used on both sides of the middle part. Both spacings stay when the counter is hidden, so they
   * then lie next to each other between the step buttons.
   */
  middleSpacingsSize?: SpacingSize;
  /** The most page buttons. */
  maxIndices?: number;
}

/** Turns the pages of a list; takes no room while there is only one. */
export function Pagination({ totalPages = 1, currentPage = 1, ...pager }: PaginationProps) {
  const { counterStyle } = pager;
  const total = useFacetWrap(totalPages);
  // One page normally mounts nothing, but 'hide-counter' keeps the row. On page 1 of 1 both step
  // buttons are then shown disabled.
  const isShown = useFacetMap(
    (count) => count > 1 || counterStyle === 'hide-counter',
    [counterStyle],
    [total],
  );
  return (
    <Mount when={isShown}>
      <Pager {...pager} totalPages={total} currentPage={useFacetWrap(currentPage)} />
    </Mount>
  );
}

/**
 * Both numbers are facets from here on, so the parts below can follow them without wrapping them
 * again.
 */
interface PagerProps extends Omit<PaginationProps, 'totalPages' | 'currentPage'> {
  totalPages: Facet<number>;
  currentPage: Facet<number>;
}

function Pager({
  onChange,
  totalPages,
  currentPage,
  role = 'neutral',
  counterStyle = 'indices-list',
  unlockMaxWidth = false,
  prevNarrationSuffix = '',
  nextNarrationSuffix = '',
  narrateTotalOnChange = false,
  narrateContextOnChange = false,
  triggerShortcuts = false,
  middleSpacingsSize = 4,
  maxIndices = 7,
}: PagerProps) {
  const { t } = useTranslation('Pagination');
  const { isPointerInputAvailable } = useContext(InputMethodContext);
  // Shared by both step buttons and the triggers, so that a turn reports and narrates the same way
  // whichever of them is used.
  const step = { totalPages, currentPage, onChange, narrateTotalOnChange, narrateContextOnChange };
  return (
    <NarrationGroup
      text={useFacetMap(
        (hasPointer) =>
          joinWithPauses([t('.context'), t(hasPointer ? '.contextHintMouse' : '.contextHintGamepad')]),
        [t],
        [isPointerInputAvailable],
      )}
    >
      <fast-div className={joinClassNames('pagination', unlockMaxWidth && 'pagination-full-width')}>
        <PageStep {...step} direction="previous" narrationSuffix={prevNarrationSuffix} />
        <Spacing size={middleSpacingsSize} />
        {counterStyle === 'indices-list' && (
          <Indices
            totalPages={totalPages}
            currentPage={currentPage}
            maxIndices={maxIndices}
            onChange={onChange}
            role={role}
          />
        )}
        {counterStyle.startsWith('index-counter') && (
          <Counter
            totalPages={totalPages}
            currentPage={currentPage}
            role={role}
            isFramed={counterStyle === 'index-counter'}
          />
        )}
        <Spacing size={middleSpacingsSize} />
        <PageStep {...step} direction="next" narrationSuffix={nextNarrationSuffix} />
      </fast-div>
      {triggerShortcuts && <PageTriggers {...step} />}
    </NarrationGroup>
  );
}

/**
 * Draws at most `maxIndices` buttons and fewer when there are fewer pages: 7 for 10 pages and 3
 * for 3, with the default of 7. Each gets only its place, counted from 0, along with the shared
 * props.
 */
function Indices(props: Omit<PaginationIndexProps, 'index'> & { role: RoleName }) {
  const { border } = useColorTokens(props.role);
  const { maxIndices, totalPages } = props;
  // Unwrapped because the number of elements depends on it. The current page stays a facet and is
  // passed on to the buttons. Without a value yet, the row is empty.
  const count = useFacetUnwrap(
    useFacetMap((total) => Math.min(total, maxIndices), [maxIndices], [totalPages]),
  );
  return (
    <fast-div className={joinClassNames('pagination-indices', border.base)}>
      {Array.from({ length: count === NO_VALUE ? 0 : count }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a button belongs to its place
        <PaginationIndex key={index} {...props} index={index} />
      ))}
    </fast-div>
  );
}

/**
 * Takes the facets' types from `PagerProps`, so the counter can't be given plain numbers.
 */
interface CounterProps extends Pick<PagerProps, 'totalPages' | 'currentPage'> {
  role: RoleName;
  isFramed: boolean;
}

/**
 * Shows the current page and the total as one translated text, such as '1/3', which changes with
 * either facet. The background is there in both styles, and `isFramed` adds only the frame.
 */
function Counter({ totalPages, currentPage, role, isFramed }: CounterProps) {
  const { t } = useTranslation('Pagination');
  const { background, border } = useColorTokens(role);
  const text = useFacetMap(
    (current, total) => t('.indexCounter', [`${current}`, `${total}`]),
    [t],
    [currentPage, totalPages],
  );
  // Nothing is drawn at the narrow breakpoint, which leaves the step buttons by themselves. The
  // return stands after the other hooks, so that each render calls the same ones in the same
  // order.
  if (useBreakpoint() === 'narrow') return null;
  return (
    <fast-div
      className={joinClassNames(
        'pagination-counter',
        background.base,
        isFramed && joinClassNames('pagination-counter-framed', border.base),
      )}
    >
      <Text type="body" role={role}>
        {text}
      </Text>
    </fast-div>
  );
}
