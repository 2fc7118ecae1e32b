/*
 * Shows the screen for reporting a story or a comment and sends the report. The type in the path
 * and the postId in the query pick the post out of the shared data, and the post found feeds the
 * title, the preview and the form. If there is none, a notice takes the place of the preview and
 * the form. The form holds the player's choices and text, and joins them with the post when the
 * player sends. Sending and cancelling both go back.
 */
import { Button } from '#controls/button/button';
import { TextField } from '#controls/textField/textField';
import { ButtonPanel } from '#kit/controls/buttonPanel/buttonPanel';
import { Grid } from '#kit/layout/grid';
import { placeInList } from '#kit/shared/placeInList';
import { NothingToReport, ReportLayout } from '#menus/profile/report/reportLayout';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { SideStoryPostContainer } from '#menus/shared/sideStoryPostContainer';
import { Spacing } from '#primitives/spacing';
import {
  velkorsStoriesActionsFacet,
  velkorsStoriesCommentsFacet,
  velkorsStoriesPlayersFacet,
  velkorsStoriesStoriesFacet,
} from '#runtime/catalogue/velkorStories';
import { Mount, UnwrapFacet, With } from '#runtime/facets/components';
import { useFacetCallback, useFacetLayoutEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouteParams, useRouterApi, useSearchParams } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { storiesScreen } from '../storiesScreen';
import {
  type ReportReason,
  type ReportSubReason,
  ReportTarget,
  reasonToSend,
  targetKeys,
} from './reportChoices';
import { findReportedPost, type ReportedPost, StoryPostType } from './reportedPost';
import { ReportReasonPanel, ReportTargetPanel } from './reportPanels';

const useReportTexts = () => useTranslation('VelkorsStories.ReportFeedItem').t;

/** What the player reports. They can still do so when it has left the feed meanwhile. */
function useReportedPost(): Facet<ReportedPost | undefined> {
  // NO_VALUE means that no lookup has run yet, undefined that one has found nothing. The route
  // shows its notice for undefined only, so it doesn't appear before the first lookup.
  const [post, setPost] = useFacetState<ReportedPost | undefined>(NO_VALUE);
  // An effect instead of a map, since the result depends on the last post as well as on the
  // current data.
  useFacetLayoutEffect(
    ({ postType }, params, ...records) => {
      // The records are passed on by position, so the list of facets below has to keep the order
      // stories, comments, players.
      const found = findReportedPost(postType, params.get('postId'), ...records);
      // A failed lookup leaves the last post in place: once s1 has been found, a feed without s1
      // still gives s1. If nothing has been found before, NO_VALUE becomes undefined, and a post
      // that turns up later still replaces that.
      setPost((last) => found ?? (last === NO_VALUE ? undefined : last));
    },
    [setPost],
    [
      useRouteParams(),
      useSearchParams(),
      useSharedFacet(velkorsStoriesStoriesFacet),
      useSharedFacet(velkorsStoriesCommentsFacet),
      useSharedFacet(velkorsStoriesPlayersFacet),
    ],
  );
  return post;
}

/** Tells those who look after the players of a story or a comment. */
export const VelkorsStoriesReportFeedItemRoute = storiesScreen(() => {
  const t = useReportTexts();
  const post = useReportedPost();
  // A missing post gets the error title; otherwise the title names the author, with separate texts
  // for a story and a comment.
  const title = useFacetMap(
    (item) => {
      if (!item) return t('.error.title');
      const key = item.type === StoryPostType.Post ? '.screenTitle.feedItem' : '.screenTitle.comment';
      return t(key, [item.authorCallsign]);
    },
    [t],
    [post],
  );
  return (
    <SemanticTokenCollectionProvider collection={velkorTokenCollection}>
      <ZodiredScreenLayout
        title={title}
        screenAnalyticsId="VelkorsStoriesReportFeedItem"
        gamepadAlias="velkors-stories-report-feed-item"
      >
        <Grid>
          <Spacing size={2} />
          <With data={post}>{(found) => <Report post={found} />}</With>
          <Mount when={useFacetMap((item) => item === undefined, [], [post])}>
            <NothingToReport t={t} />
          </Mount>
        </Grid>
      </ZodiredScreenLayout>
    </SemanticTokenCollectionProvider>
  );
});

interface ReportProps {
  /**
   * With has already sorted out undefined, so the maps below read the fields without a check.
   */
  post: Facet<ReportedPost>;
}

/**
 * Only the type is unwrapped to a plain value, and as the key it gives a new form when it changes.
 * The form picks its first target from the type when it mounts; without the key, FeedItem would
 * stay chosen for a comment, whose menu has no such option.
 */
function Report({ post }: ReportProps) {
  return (
    <ReportLayout hideTitle={useReportTexts()('.hideContent')} reported={<ReportedContent post={post} />}>
      <UnwrapFacet data={useFacetMap(({ type }) => type, [], [post])}>
        {(type) => <ReportForm key={type} type={type} post={post} />}
      </UnwrapFacet>
    </ReportLayout>
  );
}

/**
 * Splits the post into one facet for each part that the container shows. The image is '' for a
 * comment, because findReportedPost takes it from stories only.
 */
const ReportedContent = ({ post }: ReportProps) => (
  <SideStoryPostContainer
    sender={useFacetMap(({ authorCallsign }) => authorCallsign, [], [post])}
    timestamp={useFacetMap(({ timePosted }) => timePosted, [], [post])}
    content={useFacetMap(({ body }) => body, [], [post])}
    image={useFacetMap(({ image }) => image, [], [post])}
  />
);

/**
 * Keeps the state of both panels and the text field in one place, since a report needs all of it
 * at once and the texts change with the target.
 */
function ReportForm({ type, post }: ReportProps & { type: StoryPostType }) {
  const t = useReportTexts();
  const { goBack } = useRouterApi();
  // A target is chosen from the start, so only the reason can hold up a report.
  const [target, setTarget] = useFacetState<ReportTarget>(
    type === StoryPostType.Post ? ReportTarget.FeedItem : ReportTarget.Comment,
  );
  const [reason, setReason] = useFacetState<ReportReason | undefined>(undefined);
  const [subReason, setSubReason] = useFacetState<ReportSubReason | undefined>(undefined);
  const [comment, setComment] = useFacetState('');

  // The key is '' without a reason, and also for SomethingElse without a detail. Choosing
  // SomethingElse therefore leaves the report button disabled, and choosing Fraud after it gives
  // 'fraud' and enables the button.
  const reasonKey = useFacetMap(reasonToSend, [], [reason, subReason]);
  const isIncomplete = useFacetMap((key) => key === '', [], [reasonKey]);
  // The outer function receives the values of the facets in the order of the last list, the inner
  // one handles the press. A facet added to the list needs its parameter at the same position.
  const send = useFacetCallback(
    (actions, { authorCallsign, postId, parentPostId }, chosenTarget, key, message) =>
      () => {
        // A name is reported with the post it stands under, so its action takes the callsign ahead
        // of both ids. Stories and comments share the other action, where parentPostId tells them
        // apart: 's2' for the comment s2-c0, '' for the story s1.
        if (chosenTarget === ReportTarget.Callsign)
          actions.reportCallsignToZell(authorCallsign, postId, parentPostId, key, message);
        else actions.reportFeedItemToZell(postId, parentPostId, key, message);
        // Leaves the screen at once; the outcome of the report isn't awaited.
        goBack();
      },
    [goBack],
    [useSharedFacet(velkorsStoriesActionsFacet), post, target, reasonKey, comment],
  );
  // The descriptions of the target and of the text field are looked up by targetKeys, so a further
  // target needs a text in both places. The two buttons are narrated as the indexes 0 and 1 of 2,
  // counts that have to change along with the number of buttons.
  return (
    <>
      <ReportTargetPanel
        type={type}
        callsign={useFacetMap(({ authorCallsign }) => authorCallsign, [], [post])}
        targetDescription={useFacetMap(
          (chosen) => t(`.targetPanel.description.${targetKeys[chosen]}`),
          [t],
          [target],
        )}
        value={target}
        onChange={setTarget}
      />
      <ReportReasonPanel
        reason={{ value: reason, onChange: setReason }}
        subReason={{ value: subReason, onChange: setSubReason }}
      />
      <TextField
        label={t('.commentPanel.title')}
        description={useFacetMap(
          (chosen) =>
            `${t(`.commentPanel.description.${targetKeys[chosen]}`)} ${t('.commentPanel.description.addComment')}`,
          [t],
          [target],
        )}
        placeholder={t('.commentPanel.placeholder')}
        value={comment}
        maxLength={350}
        rows={6}
        onChange={setComment}
      />
      <ButtonPanel
        title={t('.reportPanel.title')}
        description={t('.reportPanel.description')}
        stackedButtons
        buttons={
          <>
            <Button
              variant="destructive"
              inputLegend={t('.buttonLegend')}
              disabled={isIncomplete}
              narrationSuffix={useFacetMap(
                (isOff) =>
                  joinNarration([
                    t('.enumeration', placeInList(0, 2)),
                    isOff && t('.reportPanel.report.disabledHint'),
                  ]),
                [t],
                [isIncomplete],
              )}
              onClick={send}
            >
              {t('.reportPanel.report')}
            </Button>
            <ButtonPanel.ButtonSpacing />
            <Button
              inputLegend={t('.buttonLegend')}
              narrationSuffix={t('.enumeration', placeInList(1, 2))}
              onClick={goBack}
            >
              {t('.reportPanel.cancel')}
            </Button>
          </>
        }
      />
    </>
  );
}
