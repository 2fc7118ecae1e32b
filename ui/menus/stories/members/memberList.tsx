import type { ReactNode } from 'react';
import noMembers from '../../../assets/no-members.png';
import { ItemBlocks } from '../../../kit/lists/itemBlocks';
import { EmptyMessage, ListRows, ListScrollView } from '../../../kit/lists/listScrollView';
import { SectionTitleTag } from '../../../kit/lists/sectionTitleTag';
import { EmptyStateMessage } from '../../../kit/messages/emptyStateMessage';
import { placeInList } from '../../../kit/shared/placeInList';
import { Spacing } from '../../../primitives/spacing';
import { FetchStatus } from '../../../runtime/catalogue/enums';
import { type StoryPlayer, velkorsStoriesPlayersFacet } from '../../../runtime/catalogue/velkorStories';
import { Mount, With } from '../../../runtime/facets/components';
import { useFacetMap } from '../../../runtime/facets/hooks';
import { useSharedFacet } from '../../../runtime/facets/sharedFacets';
import type { Facet } from '../../../runtime/facets/values';
import { NarrationGroup } from '../../../runtime/services/narration/narration';
import { joinNarration } from '../../../runtime/services/narration/narrationReading';
import { useTranslation } from '../../../runtime/services/translation';
import { useEmptyStateImageClass } from '../../shared/emptyStateImage';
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

interface MemberSectionProps {
  /** Key of its title. */
  title: string;
  /** Of those that are shown. */
  sections: Facet<number>;
  isLast?: boolean;
  children: ReactNode;
}

function MemberSection({ title, sections, isLast = false, children }: MemberSectionProps) {
  const { t } = useTranslation('VelkorsStories.members');
  return (
    <NarrationGroup
      text={useFacetMap(
        (count) =>
          joinNarration([
            t(title),
            t('.section'),
            t('.enumeration', placeInList(isLast ? count - 1 : 0, count)),
          ]),
        [t, title, isLast],
        [sections],
      )}
    >
      <SectionTitleTag role="primary" label={t(title)} />
      {children}
    </NarrationGroup>
  );
}

/** The owner and the other members, each a way to their profile. */
export function MemberList({ view }: { view: Facet<MemberView> }) {
  const { t } = useTranslation('VelkorsStories.members');
  const owner = useFacetMap((shown) => shown.owner, [], [view]);
  const members = useFacetMap((shown) => shown.members, [], [view]);
  const count = useFacetMap(({ length }) => length, [], [members]);
  const sections = useFacetMap(
    (shownOwner, { length }) => Number(shownOwner !== undefined) + Number(length > 0),
    [],
    [owner, members],
  );
  return (
    <ListScrollView delegateFocusFromMemory loading={useIsFetchingMembers(members)}>
      <ListRows data={view}>
        <With data={owner}>
          {(shown) => (
            <MemberSection title=".velkorOwner" sections={sections}>
              <VelkorPlayerListItem velkorPlayer={shown} index={0} />
              <Spacing size={2} />
            </MemberSection>
          )}
        </With>
        <Mount when={useFacetMap((length) => length > 0, [], [count])}>
          <MemberSection title=".velkorMembers" sections={sections} isLast>
            <ItemBlocks array={members}>
              {(member, index) => (
                <VelkorPlayerListItem velkorPlayer={member} index={index + 1} totalPlayers={count} />
              )}
            </ItemBlocks>
          </MemberSection>
        </Mount>
        <EmptyMessage listLength={sections}>
          <EmptyStateMessage
            title={t('.noMembersFound')}
            imgSrc={noMembers}
            imgClass={useEmptyStateImageClass()}
          />
        </EmptyMessage>
      </ListRows>
    </ListScrollView>
  );
}
