/*
 * Puts up to two buttons below the list, one back to the top and one for the next page. Which of
 * them appear follows from the lengths of the matches and of the shown part, and a press moves the
 * focus as well as the list.
 */
import { type RefObject, useRef } from 'react';
import { Button } from '#controls/button/button';
import { Landmark } from '#focus/engine/landmark';
import { placeInList } from '#kit/shared/placeInList';
import type { useDelegateFocus } from '#primitives/delegateFocus';
import { Spacing } from '#primitives/spacing';
import { Mount } from '#runtime/facets/components';
import { useFacetMap, useFacetRef } from '#runtime/facets/hooks';
import { useIsLastInputPointer } from '#runtime/services/devices/deviceContexts';
import { useTranslation } from '#runtime/services/translation';
import { type OwnedTemplateSearch, PAGE_LENGTH } from './ownedTemplateSearch';
import './ownedTemplatesFooter.css';

interface OwnedTemplatesFooterProps {
  found: OwnedTemplateSearch;
  /** The list around. */
  scrollRef: RefObject<HTMLElement | null>;
  delegateFocus: ReturnType<typeof useDelegateFocus>['delegateFocus'];
}

/** Leads on through the templates, and back to the first. */
export function OwnedTemplatesFooter({ found, scrollRef, delegateFocus }: OwnedTemplatesFooterProps) {
  const { t } = useTranslation('StartFromTemplateRoute.OwnedByMe.Footer');
  const ref = useRef<HTMLElement>(null);
  // Kept in a ref, since it matters only at the moment of a press and needn't cause a render.
  const isByPointer = useFacetRef(useIsLastInputPointer(), false);
  const hasMore = useFacetMap(
    (matches, shown) => shown.length < matches.length,
    [],
    [found.matches, found.shown],
  );
  // Exactly one full page doesn't count as long. Of 20 matches, 9 shown give only the button for
  // more, 18 give both, and all 20 only the way back.
  const isLong = useFacetMap((shown) => shown.length > PAGE_LENGTH, [], [found.shown]);
  const hasBoth = useFacetMap((more, long) => more && long, [], [hasMore, isLong]);
  // The place among two is narrated only while both buttons are there; a button that stands alone
  // gets an empty suffix.
  const placeOf = (index: number) => t('.buttonEnumeration', placeInList(index, 2));
  const [first, second] = [placeOf(0), placeOf(1)];
  const goToTop = () => {
    // the focus takes the list along, the pointer doesn't
    if (isByPointer.current && scrollRef.current) scrollRef.current.scrollTop = 0;
    delegateFocus.first();
  };
  const showMore = () => {
    found.showMore();
    // When the last page comes, hasMore turns false and the pressed button is unmounted, so the
    // focus has to be handed on instead of staying there.
    delegateFocus.memory();
  };
  return (
    <Landmark containerRef={ref}>
      <fast-div ref={ref} className="owned-templates-footer">
        <Mount when={isLong}>
          <Button
            horizontal
            inputLegend={t('.backToTop')}
            narrationSuffix={useFacetMap((both) => (both ? first : ''), [first], [hasBoth])}
            onClick={goToTop}
          >
            {t('.backToTop')}
          </Button>
        </Mount>
        <Mount when={hasBoth}>
          <Spacing size={2} />
        </Mount>
        <Mount when={hasMore}>
          <Button
            horizontal
            inputLegend={t('.loadMoreResults')}
            narrationSuffix={useFacetMap((both) => (both ? second : ''), [second], [hasBoth])}
            onClick={showMore}
          >
            {t('.loadMoreResults')}
          </Button>
        </Mount>
      </fast-div>
    </Landmark>
  );
}
