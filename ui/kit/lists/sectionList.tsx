/*
 * Renders a list in sections, each with a header, its items and an optional message for when it is
 * empty. `SectionList` first gives every section its place among the shown ones, then maps each to
 * a `SectionListSection`, which draws itself or nothing. Data stays in facets down to the single
 * item, so titles, roles and items can change without the whole list rendering again. The mounting
 * is spread out by the `DeferredMountProvider`, and the scroll view shows its spinner meanwhile.
 */
import { type ComponentType, Fragment, type PropsWithChildren, type ReactNode, type RefObject } from 'react';
import type { ScrollViewProps } from '#primitives/scrollView';
import { Map } from '#runtime/facets/components';
import { DeferredMountProvider } from '#runtime/facets/deferredMount';
import { type FacetOr, useFacetMap, useFacetMemo, useFacetUnwrap, useFacetWrap } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { useTranslation } from '#runtime/services/translation';
import type { RoleName } from '#theme/tokens/vocabulary';
import { EmptyStateMessage } from '../messages/emptyStateMessage';
import { ItemBlocks } from './itemBlocks';
import { EmptyMessage, ListRows, ListScrollView } from './listScrollView';
import type { ListSection } from './listSection';

interface SectionListItem<T> {
  itemFacet: Facet<T>;
  /** In its section. */
  index: number;
  /** Among the shown sections; a header of the list counts as one. */
  sectionIndex: number;
  /**
   * The number of items in the item's own section, not in the whole list.
   */
  listLengthFacet: Facet<number>;
}

interface SectionParts<T> {
  renderSectionHeader: (title: Facet<string>, role: Facet<RoleName>) => ReactNode;
  renderItem: (item: SectionListItem<T>) => ReactNode;
  itemSeparator?: ReactNode;
  sectionSeparator?: ReactNode;
}

export interface SectionListProps<T>
  extends SectionParts<T>,
    Pick<
      ScrollViewProps,
      | 'loading'
      | 'gamepadAlias'
      | 'delegateFocusFromMemory'
      | 'delegateFocusByAlias'
      | 'focusGridIndex'
      | 'renderTracker'
      | 'padSpinnerVertically'
      | 'spinnerBackgroundColor'
      | 'showSpinnerBorder'
    > {
  data: FacetOr<readonly ListSection<T>[]>;
  header?: ReactNode;
  /**
   * Wraps the sections only; the header and footer of the list stay outside.
   */
  footer?: ReactNode;
  /** Stands around all sections. */
  sectionsWrapper?: ComponentType<PropsWithChildren>;
  /**
   * Becomes the `innerRef` of the scroll view, which uses a ref of its own where none is given.
   */
  scrollRef?: RefObject<HTMLElement | null>;
}

export const SectionListScrollView = ListScrollView;

interface PlacedSection<T> extends ListSection<T> {
  /** Among the sections that are shown; -1 for another one. */
  index: number;
  numberOfSections: number;
}

/**
 * Keeps the length and order of the input and only marks what is shown. With A holding items, B
 * empty and C empty but with a message, the indices are 0, -1 and 1, and `numberOfSections` is 2
 * for all three.
 */
function placeSections<T>(sections: readonly ListSection<T>[]): PlacedSection<T>[] {
  const shown = sections.filter(
    ({ data, emptyStateMessage }) => Boolean(emptyStateMessage) || data.length > 0,
  );
  // `indexOf` compares by identity, so `shown` has to hold the same objects as `sections`; the
  // copies are made only here.
  return sections.map((section) => ({
    ...section,
    index: shown.indexOf(section),
    numberOfSections: shown.length,
  }));
}

/** A list in titled sections that mounts all its rows, a few in each frame. */
export function SectionList<T>({
  data,
  renderSectionHeader,
  renderItem,
  header,
  footer,
  itemSeparator,
  sectionSeparator,
  sectionsWrapper: SectionsWrapper = Fragment,
  scrollRef,
  delegateFocusFromMemory = true,
  ...scrollView
}: SectionListProps<T>) {
  // also those that aren't shown: the others keep their rows, and the focus there, when one comes or goes
  const sections = useFacetMemo(placeSections<T>, [], [useFacetWrap(data)]);
  // The provider must stand around the scroll view, because the latter asks whether rows are still
  // being deferred in order to show its spinner. `header` and `footer` lie outside `ListRows` and
  // so appear even while mounting is paused. `Map` is the facet component here, not the built-in
  // collection.
  return (
    <DeferredMountProvider>
      <SectionListScrollView
        {...scrollView}
        delegateFocusFromMemory={delegateFocusFromMemory}
        innerRef={scrollRef}
      >
        {header && (
          <>
            {header}
            {itemSeparator}
          </>
        )}
        <ListRows data={sections}>
          <SectionsWrapper>
            <Map array={sections}>
              {(section) => (
                <SectionListSection
                  section={section}
                  hasHeader={Boolean(header)}
                  renderSectionHeader={renderSectionHeader}
                  renderItem={renderItem}
                  itemSeparator={itemSeparator}
                  sectionSeparator={sectionSeparator}
                />
              )}
            </Map>
          </SectionsWrapper>
        </ListRows>
        {footer}
      </SectionListScrollView>
    </DeferredMountProvider>
  );
}

interface SectionListSectionProps<T> extends SectionParts<T> {
  section: Facet<PlacedSection<T>>;
  hasHeader: boolean;
}

function SectionListSection<T>({
  section,
  hasHeader,
  renderSectionHeader,
  renderItem,
  itemSeparator,
  sectionSeparator,
}: SectionListSectionProps<T>) {
  const { t } = useTranslation('SectionList');
  // Speaks the position counted from 1 among the shown sections, without counting a header of the
  // list. The title stands in only for a `narrationTitle` that is `undefined`, not for an empty
  // one.
  const narration = useFacetMap(
    ({ title, narrationTitle = title, narrationSuffix = '', index: place, numberOfSections }) => {
      const position = t('.groupNarration', [narrationTitle, `${place + 1}`, `${numberOfSections}`]);
      return `${position} . ${narrationSuffix}`;
    },
    [t],
    [section],
  );
  const title = useFacetMap((current) => current.title, [], [section]);
  const role = useFacetMap((current) => current.role, [], [section]);
  const items = useFacetMap(({ data }) => data, [], [section]);
  const listLengthFacet = useFacetMap(({ length }) => length, [], [items]);
  const message = useFacetMap(({ emptyStateMessage = '' }) => emptyStateMessage, [], [section]);
  // Unwrapped, unlike the other values, because it decides what is rendered: whether there is a
  // section at all and whether a separator comes before it.
  const index = useFacetUnwrap(useFacetMap((current) => current.index, [], [section]));
  // Has to come after all the hooks, since a section may change between shown and not shown while
  // it stays mounted.
  if (index === NO_VALUE || index < 0) return null;
  // With a header of the list, the first shown section gets 1 instead of 0.
  const sectionIndex = hasHeader ? index + 1 : index;
  // The section separator depends on the place among the shown sections, so the first of these has
  // none even if hidden ones come before it. The empty message needs no check for its text: an
  // empty section without one has the index -1 and never gets here. The item separator also
  // follows the section header, which is why the first item adds none of its own.
  return (
    <NarrationGroup text={narration}>
      {index > 0 && sectionSeparator}
      {renderSectionHeader(title, role)}
      {itemSeparator}
      <EmptyMessage listLength={listLengthFacet}>
        <EmptyStateMessage text={message} />
      </EmptyMessage>
      <ItemBlocks array={items}>
        {(itemFacet, itemIndex) => (
          <>
            {itemIndex > 0 && itemSeparator}
            {renderItem({ itemFacet, index: itemIndex, sectionIndex, listLengthFacet })}
          </>
        )}
      </ItemBlocks>
    </NarrationGroup>
  );
}
