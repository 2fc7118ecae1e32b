/*
 * Draws a MemberView as a one-column virtual list. The owner and the heading of the others stand
 * in the list's header, while the other members are its data, so the indexes and length of the
 * list leave the owner out. A facet that counts the filled sections, from 0 to 2, feeds both the
 * texts read on entering a section and the empty message. The row and the loading rule are
 * exported, so that another list of members can behave in the same way.
 */
import noMembers from '#assets/no-members.png';
import { EmptyMessage } from '#kit/lists/listScrollView';
import { SectionTitleTag } from '#kit/lists/sectionTitleTag';
import { VirtualGridList } from '#kit/lists/virtualGridList';
import type { VirtualCell } from '#kit/lists/virtualRows';
import { EmptyStateMessage } from '#kit/messages/emptyStateMessage';
import { placeInList } from '#kit/shared/placeInList';
import { useEmptyStateImageClass } from '#menus/shared/emptyStateImage';
import { Spacing } from '#primitives/spacing';
import { FetchStatus } from '#runtime/catalogue/enums';
import { type StoryPlayer, velkorsStoriesPlayersFacet } from '#runtime/catalogue/velkorStories';
import { Mount, With } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import type { MemberView } from './memberView';
import { VelkorPlayerListItem } from './velkorPlayerListItem';

const { InProgress } = FetchStatus;

/** True while the game is still fetching who the members are, or one of those that are listed. */
export const useIsFetchingMembers = (listed: Facet<readonly StoryPlayer[]>): Facet<boolean> =>
  useFacetMap(
    ({ fetchMembersStatus, fetchOnlineMembersStatus }, members) =>
      fetchMembersStatus === InProgress ||
      fetchOnlineMembersStatus === InProgress ||
      members.some(({ fetchProfileStatus }) => fetchProfileStatus === InProgress),
    [],
    [useSharedFacet(velkorsStoriesPlayersFacet), listed],
  );

/** What is read of a section, by the key of its title, when the focus comes into it. */
function useSectionText(title: string, sections: Facet<number>, isLast = false) {
  const { t } = useTranslation('VelkorsStories.members');
  // The owner's section takes index 0 and the members' section takes count - 1. With both filled,
  // the members are at index 1 of 2; with no owner shown the count is 1, so they move up to index
  // 0.
  return useFacetMap(
    (count) =>
      joinNarration([t(title), t('.section'), t('.enumeration', placeInList(isLast ? count - 1 : 0, count))]),
    [t, title, isLast],
    [sections],
  );
}

/**
 * A cell's index counts from 0 but is read aloud from 1, so the first of 12 members is given place
 * 1 and total 12.
 */
type MemberRowProps = Pick<VirtualCell<StoryPlayer>, 'item' | 'index' | 'listLength'>;

/** One of many members; it shows another one when the list scrolls. */
export const MemberRow = ({ item, index, listLength }: MemberRowProps) => (
  <VelkorPlayerListItem
    velkorPlayer={item}
    index={useFacetMap((place) => place + 1, [], [index])}
    totalPlayers={listLength}
  />
);

/** The owner and the other members, each a way to their profile. */
export function MemberList({ view }: { view: Facet<MemberView> }) {
  const { t } = useTranslation('VelkorsStories.members');
  const owner = useFacetMap((shown) => shown.owner, [], [view]);
  const members = useFacetMap((shown) => shown.members, [], [view]);
  // Gives 2 for an owner with twelve others, 1 for an owner alone and 0 when a search finds
  // nobody. The empty message takes this count instead of the length of members, which is 0 even
  // while a lone owner is shown.
  const sections = useFacetMap(
    (shownOwner, { length }) => Number(shownOwner !== undefined) + Number(length > 0),
    [],
    [owner, members],
  );
  const ownerText = useSectionText('.velkorOwner', sections);
  // Goes round each row separately, since the list renders them one by one, whereas the owner's
  // text goes round heading and row together.
  const membersText = useSectionText('.velkorMembers', sections, true);
  return (
    <VirtualGridList
      data={members}
      columnCount={1}
      loading={useIsFetchingMembers(members)}
      header={
        <>
          <With data={owner}>
            {(shown) => (
              <NarrationGroup text={ownerText}>
                <SectionTitleTag role="primary" label={t('.velkorOwner')} />
                <VelkorPlayerListItem velkorPlayer={shown} index={0} />
                <Spacing size={2} />
              </NarrationGroup>
            )}
          </With>
          <Mount when={useFacetMap(({ length }) => length > 0, [], [members])}>
            <SectionTitleTag role="primary" label={t('.velkorMembers')} />
          </Mount>
        </>
      }
      renderItem={({ item, index, listLength }) => (
        <NarrationGroup text={membersText}>
          <MemberRow item={item} index={index} listLength={listLength} />
        </NarrationGroup>
      )}
      emptyMessage={
        <EmptyMessage listLength={sections}>
          <EmptyStateMessage
            title={t('.noMembersFound')}
            imgSrc={noMembers}
            imgClass={useEmptyStateImageClass()}
          />
        </EmptyMessage>
      }
    />
  );
}
