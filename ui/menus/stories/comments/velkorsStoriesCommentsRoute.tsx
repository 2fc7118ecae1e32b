/*
 * Puts together the screen with the comments on one story. The id in the route picks the story and
 * filters the shared comments; useComments also asks the service for them once per visit and gives
 * out the callbacks for deleting and retrying. Results are not returned by those calls but arrive
 * through the facets. Comments lays out post, input and list, with one set of dialogs for all
 * entries: an entry opens the menu, and the deletion comes back through remove.
 */
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Grid } from '#kit/layout/grid';
import { DeferredList } from '#kit/lists/deferredList';
import { Banner } from '#kit/messages/banner/banner';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { useIsPrimaryUser } from '#menus/shared/velkorRights';
import { Spacing } from '#primitives/spacing';
import { decodePathValue } from '#router/routePatterns';
import { FetchStatus } from '#runtime/catalogue/enums';
import {
  type StoryComment,
  velkorsStoriesActionsFacet,
  velkorsStoriesCommentsFacet,
  velkorsStoriesStoriesFacet,
} from '#runtime/catalogue/velkorStories';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouteParams } from '#runtime/services/routing';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { useOncePerVisit } from '#runtime/services/visit';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { StoryPostOptions, useStoryOptionDialogs } from '../postOptions/storyPostOptions';
import { ServiceContent } from '../serviceMessages';
import { hasFetchFailed } from '../statuses';
import { storiesScreen } from '../storiesScreen';
import { CommentedPost } from './commentedPost';
import { CommentInput, commentInputAlias } from './commentInput';
import { StoryCommentEntry } from './storyCommentEntry';

function useComments() {
  // The id is encoded in the path, so it is decoded before it is compared with story ids or sent
  // to the service. A missing one becomes an empty string.
  const postId = useFacetMap(({ id }) => decodePathValue(id ?? ''), [], [useRouteParams()]);
  const post = useFacetMap(
    ({ stories }, id) => stories.find((story) => story.id === id),
    [],
    [useSharedFacet(velkorsStoriesStoriesFacet), postId],
  );
  // A story that is not in the loaded feed has no status, which counts as not loading here and as
  // not failed further down.
  const isLoading = useFacetMap((story) => story?.commentsStatus === FetchStatus.InProgress, [], [post]);
  const actions = useSharedFacet(velkorsStoriesActionsFacet);
  // The return value tells whether this visit has had its fetch: false leaves it open for another
  // try, true settles it. Going on from s1 to s2 counts as a new visit and fetches once more.
  useOncePerVisit(
    (_visit, isBusy, id, service) => {
      // A fetch that is already running for this story is not doubled.
      if (isBusy) return false;
      service.fetchStoryComments(id);
      return true;
    },
    [],
    [isLoading, postId, actions],
  );
  // The shared facet may hold comments on several stories, hence the filter by parentId. remove
  // takes both ids from the comment it is handed, so it does not depend on positions in the list.
  // retry calls the service directly and is not bound to once per visit.
  return {
    postId,
    post,
    isLoading,
    comments: useFacetMap(
      ({ comments }, id) => comments.filter(({ parentId }) => parentId === id),
      [],
      [useSharedFacet(velkorsStoriesCommentsFacet), postId],
    ),
    remove: useFacetCallback(
      (service) =>
        ({ id, parentId }: StoryComment) =>
          service.delete(id, parentId),
      [],
      [actions],
    ),
    retry: useFacetCallback((service, id) => () => service.fetchStoryComments(id), [], [actions, postId]),
  };
}

/** What the members of a Velkor say about one of its stories. */
export const VelkorsStoriesCommentsRoute = storiesScreen(() => {
  // Focus is delegated to the landmark of the input, so the screen begins at the text field, also
  // when the player comes from a comment on another story.
  const { t } = useTranslation('VelkorsStories.CommentsScreen');
  return (
    <SemanticTokenCollectionProvider collection={velkorTokenCollection}>
      <ZodiredScreenLayout
        title={t('.header')}
        screenAnalyticsId="StoriesComments"
        gamepadAlias="velkors-stories-comments-route"
        delegateByAlias={commentInputAlias}
      >
        <Comments />
      </ZodiredScreenLayout>
    </SemanticTokenCollectionProvider>
  );
});

/**
 * As a component of its own it runs its hooks inside the token provider and the layout, not around
 * them.
 */
function Comments() {
  const { t } = useTranslation('VelkorsStories');
  const { postId, post, isLoading, comments, remove, retry } = useComments();
  // The dialogs follow the live list and belong to the screen, so they outlast the entry that
  // opened them.
  const dialogs = useStoryOptionDialogs(comments);
  const isPrimaryUser = useIsPrimaryUser();
  // ServiceContent covers the failed fetch and offers the retry. On narrow screens the column with
  // the post is not rendered at all. The two Mounts ask the same facet for opposite values, so a
  // primary user gets the input and others the banner. An empty list takes no focus, which fits
  // the entries' rule that focus then goes to the field.
  return (
    <Grid>
      <Spacing size={2} />
      <ServiceContent
        hasFailed={useFacetMap(
          (story) => story !== undefined && hasFetchFailed(story.commentsStatus),
          [],
          [post],
        )}
        pageName={t('.CommentsScreen.header')}
        onClick={retry}
      >
        <Grid.Row fullHeight>
          {useBreakpoint() !== 'narrow' && (
            <Grid.Column wideSize={4} narrowSize={0}>
              <CommentedPost post={post} />
            </Grid.Column>
          )}
          <Grid.Column wideSize={8} narrowSize={8}>
            <Spacing size={2} />
            <Mount when={isPrimaryUser}>
              <CommentInput postId={postId} />
            </Mount>
            <Mount when={isPrimaryUser} condition={false}>
              <Banner role="informative">
                <Banner.Text>{t('.feed.guestAccountNotificationBanner')}</Banner.Text>
              </Banner>
            </Mount>
            <Spacing size={2} />
            <DeferredList
              data={comments}
              loading={isLoading}
              itemSeparator={<Spacing size={2} />}
              delegateFocusFromMemory
              focusableWhenEmpty={false}
              renderItem={({ itemFacet, index }) => (
                <StoryCommentEntry
                  storyComment={itemFacet}
                  index={index}
                  comments={comments}
                  openOptions={dialogs.openMenu}
                />
              )}
            />
            <StoryPostOptions isComment dialogs={dialogs} onDelete={remove} />
          </Grid.Column>
        </Grid.Row>
      </ServiceContent>
      <InputLegend.Space addSafeZone={false} />
    </Grid>
  );
}
