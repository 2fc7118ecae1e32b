/*
 * Shows the members who have not opted in, most recent first, on a screen of its own with a back
 * button. The players are filtered and sorted into one list, which is then capped; the full list
 * decides whether the warning appears, and the capped one gives the rows, the count and the
 * loading state. Rows and loading rule come from the member list of the tab, so both screens treat
 * a member alike. There is no search here and no section for the owner.
 */
import emptyList from '#assets/empty-list.png';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Grid } from '#kit/layout/grid';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { NavigationBarLayout } from '#kit/layout/navigationBar/navigationBarLayout';
import { Overlay } from '#kit/layout/overlay';
import { EmptyMessage } from '#kit/lists/listScrollView';
import { VirtualGridList } from '#kit/lists/virtualGridList';
import { EmptyStateMessage } from '#kit/messages/emptyStateMessage';
import { useEmptyStateImageClass } from '#menus/shared/emptyStateImage';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import {
  VelkorRole,
  velkorsStoriesPlayersFacet,
  velkorsStoriesVelkorDataFacet,
} from '#runtime/catalogue/velkorStories';
import { Mount } from '#runtime/facets/components';
import { DeferredMountProvider } from '#runtime/facets/deferredMount';
import { useFacetMap, useFacetMemo } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { storiesScreen } from '../storiesScreen';
import { sortStoryPlayersByRecent } from '../storyPlayers';
import { useCappedMemberList } from './memberGroups';
import { MemberRow, useIsFetchingMembers } from './memberList';
import { MemberListWarningBanner } from './memberListWarningBanner';

/**
 * Used both as the cap and as the limit for the warning, which must stay the same number: 300
 * members fit without a warning, while 301 are cut off and bring it up.
 */
const MAXIMUM_ROWS = 300;

/** The members who don't show on the timeline when they play. */
export const VelkorsStoriesOptedOutMembersRoute = storiesScreen(() => {
  const { t } = useTranslation('VelkorsStories.OptedOutMembers');
  const { goBack } = useRouterApi();
  const title = t('.header');
  // The filter makes a new array before the sort, so the order of the shared players stays as it
  // was whatever the sort does to its input. A NONMEMBER is left out even when they have not opted
  // in.
  const optedOut = useFacetMemo(
    ({ players }) =>
      sortStoryPlayersByRecent(
        players.filter(({ hasOptedIn, role }) => !hasOptedIn && role !== VelkorRole.NONMEMBER),
      ),
    [],
    [useSharedFacet(velkorsStoriesPlayersFacet)],
  );
  // The whole maximum is passed on, without the row that viewMembers sets aside, because an owner
  // who has not opted in is listed among the others here and not in the header.
  const members = useCappedMemberList(useSharedFacet(velkorsStoriesVelkorDataFacet), optedOut, MAXIMUM_ROWS);
  // Counts the rows after the cap. At 0 the narration gives the name of the screen without naming
  // a list, and the same 0 goes to the empty message.
  const count = useFacetMap(({ length }) => length, [], [members]);
  // The warning sits in the list's header and compares the length of optedOut, not of members:
  // after the cap the length could no longer tell that some are missing.
  return (
    <SemanticTokenCollectionProvider collection={velkorTokenCollection}>
      <Overlay>
        <NavigationBarLayout
          gamepadAlias="velkors-stories-opted-out-members"
          onBackButton={goBack}
          center={<Text type="header5A">{title}</Text>}
        >
          <DeferredMountProvider>
            <Grid>
              <MiddleColumn fullHeight>
                <NarrationGroup
                  text={useFacetMap(
                    (rows) =>
                      joinNarration([
                        t('.screen', [title]),
                        rows > 0 && t('.listName'),
                        rows > 0 && t('.listRole'),
                      ]),
                    [t, title],
                    [count],
                  )}
                >
                  <VirtualGridList
                    data={members}
                    columnCount={1}
                    loading={useIsFetchingMembers(members)}
                    header={
                      <>
                        <Spacing size={2} />
                        <Mount when={useFacetMap(({ length }) => length > MAXIMUM_ROWS, [], [optedOut])}>
                          <MemberListWarningBanner forOptedOutMembers />
                          <Spacing size={2} />
                        </Mount>
                      </>
                    }
                    renderItem={(cell) => <MemberRow {...cell} />}
                    emptyMessage={
                      <EmptyMessage listLength={count}>
                        <EmptyStateMessage
                          title={t('.noOptedOutMembers')}
                          imgSrc={emptyList}
                          imgClass={useEmptyStateImageClass()}
                        />
                      </EmptyMessage>
                    }
                    footer={<InputLegend.Space extraSpace={<Spacing size={2} />} />}
                  />
                </NarrationGroup>
              </MiddleColumn>
            </Grid>
          </DeferredMountProvider>
        </NavigationBarLayout>
      </Overlay>
    </SemanticTokenCollectionProvider>
  );
});
