/*
 * Draws one button of a pagination row. The total and the current page arrive as facets, and one
 * memo turns them, with the button's place, into a slot of label, target page, selection and
 * total. Look, narration, sounds and press all read that slot, so they can't disagree. A press
 * only reports the target through onChange; the row moves on when the owner updates currentPage.
 */
import { InteractivePrimitive } from '#primitives/interactivePrimitive';
import { FocusOutline, focusOutlineClassName, LightingEffect } from '#primitives/layoutPrimitives';
import { Text } from '#primitives/text';
import { Mount } from '#runtime/facets/components';
import { useFacetMap, useFacetMemo } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens, useSoundTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { useUnless } from '../../shared/unless';
import { skippedPages, slotLabel, slotTarget } from './pageSlots';
import './paginationIndex.css';

export interface PaginationIndexProps {
  /** The button's place, from 0. */
  index: number;
  totalPages: Facet<number>;
  currentPage: Facet<number>;
  maxIndices: number;
  /** Called with the page that the button leads to. */
  onChange: (page: number) => void;
  role?: RoleName;
}

/** Leads to one page, or past those that have no button of their own. */
export function PaginationIndex({
  index,
  totalPages,
  currentPage,
  maxIndices,
  onChange,
  role = 'neutral',
}: PaginationIndexProps) {
  const { t } = useTranslation('Pagination');
  const { background, icon } = useColorTokens(role);
  const sounds = useSoundTokens(role);
  // Label and target come from the same `slots` object, so they belong to the same pair of total
  // and current page. The selection compares text with text: label "3" is selected while
  // currentPage is 3.
  const slot = useFacetMemo(
    (total, current) => {
      const slots = { totalPages: total, currentPage: current, maxIndices };
      const label = slotLabel(index, slots);
      return { label, target: slotTarget(index, slots), isSelected: label === `${current}`, total };
    },
    [index, maxIndices],
    [totalPages, currentPage],
  );
  const isSelected = useFacetMap((current) => current.isSelected, [], [slot]);
  return (
    <InteractivePrimitive
      className={useFacetMap(
        (selected) => joinClassNames('pagination-index', selected ? background.base : background.interactive),
        [background],
        [isSelected],
      )}
      classNameFocused={focusOutlineClassName}
      inputLegend={t('.currentPage', [`${index + 1}`])}
      narrationText={useFacetMap(
        ({ label, target, isSelected: selected, total }) => {
          // A button for skipped pages has no number to read, so its target is named instead. A
          // gap at index 1 is read as the one before the current page; a gap at any other index is
          // read as the one after it, and the total is added.
          if (label === skippedPages)
            return index === 1
              ? t('.skipPrevious', [`${target}`])
              : t('.skipNext', [`${target}`, `${total}`]);
          return t('.index', [label, `${total}`, t(selected ? '.selected' : '.unselected')]);
        },
        [t, index],
        [slot],
      )}
      soundEffectPressed={useUnless(isSelected, sounds.press)}
      soundEffectHovered={useUnless(isSelected, sounds.hover)}
      soundEffectFocused={useUnless(isSelected, sounds.focus)}
      data-testid={`pagination-index-${index}`}
      onClick={() => {
        // The slot may still be NO_VALUE, and then a press does nothing. A press on the selected
        // page is dropped too, so onChange is never called for the page already shown.
        const current = slot.get();
        if (current !== NO_VALUE && !current.isSelected) onChange(current.target);
      }}
    >
      <FocusOutline role={role} inset />
      <LightingEffect effect="bevel" role={role} disabled={isSelected} />
      <Text type="body" role={role}>
        {useFacetMap(({ label }) => label, [], [slot])}
      </Text>
      <Mount when={isSelected}>
        <fast-div className={joinClassNames('pagination-index-mark', icon.base)} />
      </Mount>
    </InteractivePrimitive>
  );
}
