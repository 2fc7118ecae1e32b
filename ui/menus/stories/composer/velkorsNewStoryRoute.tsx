/*
 * Builds the screen on which a story is written: the player's own picture beside the form, within
 * the colours and the frame of the Velkor screens. Composer reads the post status once and gives
 * it to both StoryPosting, which handles the outcome, and StoryForm, which sends. Whether the
 * device is online decides if the picture and the form or a message are shown, while StoryPosting
 * stays in place either way.
 */
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { TabContent } from '#kit/controls/tabs/tabPanel';
import { Grid } from '#kit/layout/grid';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { FetchStatus } from '#runtime/catalogue/enums';
import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import {
  velkorsStoriesActionsFacet,
  velkorsStoriesPlayersFacet,
  velkorsStoriesVelkorDataFacet,
} from '#runtime/catalogue/velkorStories';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { useOncePerVisit } from '#runtime/services/visit';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { MemberPicture } from '../members/memberPicture';
import { useStoryAuthor } from '../posts/storyAuthor';
import { VelkorsStoriesNoInternetMessage } from '../serviceMessages';
import { storiesScreen } from '../storiesScreen';
import { StoryForm } from './storyForm';
import { StoryPosting, usePostStoryStatus } from './storyPosting';
import './velkorsNewStoryRoute.css';

/** Of the player's picture and of the form. */
const columns = {
  narrow: [{ narrowSize: 1 }, { narrowSize: 7 }],
  tablet: [{ wideSize: 2 }, { wideSize: 8 }],
  desktop: [{ wideSize: 3 }, { wideSize: 6 }],
} as const;

/** Where a member writes a story for the feed of a Velkor. */
const NewStory = () => (
  <SemanticTokenCollectionProvider collection={velkorTokenCollection}>
    <ZodiredScreenLayout
      title={useTranslation('VelkorsNewStoryRoute').t('.addStory')}
      gamepadAlias="velkors-new-story-route"
    >
      <Composer />
    </ZodiredScreenLayout>
  </SemanticTokenCollectionProvider>
);

/**
 * new-story is also the tab in the entry route's path that leads to this screen.
 */
export const VelkorsNewStoryRoute = storiesScreen(NewStory, { entryTab: () => 'new-story' });

function Composer() {
  // The name of the breakpoint is the key, so columns needs an entry for each name it can give;
  // desktop yields 3 for the picture and 6 for the form.
  const [pictureSize, formSize] = columns[useBreakpoint(70, 100)];
  const { border } = useColorTokens('neutral80');
  const isOnline = useFacetMap((device) => device.isOnline, [], [useSharedFacet(deviceInformationFacet)]);
  // Called here rather than in the two components that use it, as each call keeps its own state
  // and its own idea of what belongs to this visit.
  const status = usePostStoryStatus();
  useOncePerVisit(
    (_visit, { fetchMembersStatus }, actions) => {
      // A fetch that is running or has ended, even badly, is not started again.
      if (fetchMembersStatus === FetchStatus.Idle) actions.fetchMembers();
      return true;
    },
    [],
    [useSharedFacet(velkorsStoriesPlayersFacet), useSharedFacet(velkorsStoriesActionsFacet)],
  );
  // The form sits in TabContent and not in Mount, unlike the message and the picture; after a
  // short loss of the connection the focus is to be back in the text.
  return (
    <Grid>
      <StoryPosting status={status} />
      <Spacing size={2} />
      <Grid.Row fullHeight>
        <Grid.Column {...pictureSize}>
          <Mount when={isOnline}>
            <OwnPicture />
          </Mount>
        </Grid.Column>
        <Grid.Column {...formSize}>
          <Mount when={isOnline} condition={false}>
            <VelkorsStoriesNoInternetMessage />
          </Mount>
          <TabContent isCurrent={isOnline}>
            <ScrollView floating delegateFocusFromMemory>
              <fast-div className={joinClassNames('new-story-form', border.base)}>
                <StoryForm status={status} />
              </fast-div>
              <InputLegend.Space />
            </ScrollView>
          </TabContent>
        </Grid.Column>
      </Grid.Row>
    </Grid>
  );
}

function OwnPicture() {
  // useStoryAuthor takes a story's author, so the player's own id is handed over as if they had
  // written one.
  const player = useStoryAuthor(
    useFacetMap(
      ({ userZuid }) => ({ authorZuid: userZuid }),
      [],
      [useSharedFacet(velkorsStoriesVelkorDataFacet)],
    ),
  );
  return (
    <fast-div className="new-story-author">
      <MemberPicture member={player} size={useBreakpoint() === 'narrow' ? 'medium' : 'large'} />
    </fast-div>
  );
}
