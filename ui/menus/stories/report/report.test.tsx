/*
 * Checks reporting from the key that a choice turns into up to the call the screen makes. The
 * screen tests open the route through `show`, which puts mock functions in place of the two
 * reporting actions and hands them back. They then work the controls as a player would and compare
 * the arguments of the call, or what is narrated or left in the text field.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { find, hear, world } from '../../../../host/testing/showScreen';
import { frames } from '../../../../host/testing/time';
import { ReportReason, ReportSubReason, reasonToSend } from './reportChoices';
import { VelkorsStoriesReportFeedItemRoute } from './velkorsStoriesReportFeedItemRoute';

const { Violence, SomethingElse } = ReportReason;

// The third row has a detail left over under Violence, which must not replace the reason. The
// fourth gives '' because Something else counts as a choice only together with its detail.
test.each([
  [undefined, undefined, ''],
  [Violence, undefined, 'violenceorgore'],
  [Violence, ReportSubReason.Fraud, 'violenceorgore'],
  [SomethingElse, undefined, ''],
  [SomethingElse, ReportSubReason.ChildAbuse, 'csam'],
])('reason %s, in detail %s: "%s"', (reason, subReason, sent) => {
  expect(reasonToSend(reason, subReason)).toBe(sent);
});

const show = (what: string) => {
  showRoute(
    '/velkors-stories-report-feed-item/:postType/:velkorId?',
    VelkorsStoriesReportFeedItemRoute,
    `/velkors-stories-report-feed-item/${what}`,
  );
  const reports = { reportCallsignToZell: vi.fn(), reportFeedItemToZell: vi.fn() };
  world.change('zodired.velkorsStories.actions', (actions) => Object.assign(actions, reports));
  return reports;
};

test('a story is reported with all that the player has chosen', async () => {
  const { reportFeedItemToZell } = show('story/71?postId=s1');
  await userEvent.click(page.getByTestId('reason-dropdown-button'));
  await userEvent.click(page.getByText('Something else'));
  await userEvent.click(page.getByTestId('something-else-dropdown-button'));
  await userEvent.click(page.getByText('Fraud'));
  find('textarea').focus();
  await userEvent.keyboard('Look');
  await userEvent.click(page.getByText('Report', { exact: true }));
  // The second argument is '' because a story has no parent, and the reason sent is the detail
  // 'fraud' instead of 'somethingElse'.
  expect(reportFeedItemToZell).toHaveBeenCalledExactlyOnceWith('s1', '', 'fraud', 'Look');
  expect(currentPath()).toBe('/before');
});

test('what the player reports stays, though others have posted or deleted something meanwhile', async () => {
  const { reportFeedItemToZell } = show('story/71?postId=s1');
  await userEvent.click(page.getByTestId('reason-dropdown-button'));
  await userEvent.click(page.getByText('Violence'));
  world.change('zodired.velkorsStories.stories', (feed) => {
    // This counts on s1 being the first in the feed: only then does the slice take away the very
    // story that is being reported.
    feed.stories = feed.stories.slice(1);
  });
  // Lets the changed feed reach the screen before the press; otherwise the report could go out
  // while s1 is still there.
  await frames(3);
  await userEvent.click(page.getByText('Report', { exact: true }));
  expect(reportFeedItemToZell).toHaveBeenCalledExactlyOnceWith('s1', '', 'violenceorgore', '');
});

test('the name under a comment is reported together with the comment', async () => {
  const { reportCallsignToZell } = show('comment/71?postId=s2-c0');
  await userEvent.click(page.getByTestId('target-dropdown-button'));
  await userEvent.click(page.getByText("The player's name"));
  await userEvent.click(page.getByTestId('reason-dropdown-button'));
  await userEvent.click(page.getByText('Spam or advertising'));
  await userEvent.click(page.getByText('Report', { exact: true }));
  const { comments } = world.read('zodired.velkorsStories.comments');
  // The expected name is looked up the way findReportedPost does it, from the comment to its
  // authorZuid to the player, so it follows the sample data.
  const author = comments.find(({ id }) => id === 's2-c0')?.authorZuid;
  const { players } = world.read('zodired.velkorsStories.players');
  const callsign = players.find(({ zuid }) => zuid === author)?.callsign;
  expect(reportCallsignToZell).toHaveBeenCalledExactlyOnceWith(
    callsign,
    's2-c0',
    's2',
    'spamoradvertising',
    '',
  );
});

// Three ways to find nothing: no postId at all, the id of a comment looked up among stories, and a
// type that is neither story nor comment.
test.each(['story/71', 'story/71?postId=s2-c0', 'event/71?postId=s1'])(
  '%s can not be reported',
  async (what) => {
    show(what);
    await hear(/^Nothing to report . .* . Back . Button/);
  },
);

test('a report about a second story begins anew', async () => {
  show('story/71?postId=s1');
  find('textarea').focus();
  await userEvent.keyboard('Look');
  // Both paths name a story, so the form's key, which is the type, stays the same. The empty field
  // has to come from a new start further up.
  world.read('core.router').history.push('/velkors-stories-report-feed-item/story/71?postId=s2');
  await vi.waitFor(() => expect(find<HTMLTextAreaElement>('textarea').value).toBe(''));
});
