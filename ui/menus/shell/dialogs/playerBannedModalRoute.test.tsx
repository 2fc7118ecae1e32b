/*
 * Renders the dialog for various queries and compares its texts as keys, so the wording of a
 * language plays no part. showBan sets up the page and the echoing locale; texts then reads what
 * the dialog shows, in document order.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { AppShell } from '#app/appShell';
import { Route } from '#router/route';
import { zodiredTokenCollection } from '#theme/collections/zodired';
import { pressGamepad, showPage, world } from '../../../../host/testing/showScreen';
import { PlayerBannedModalRoute } from './playerBannedModalRoute';

const pages = { openBannedInfoPage: vi.fn(), openZellLiveBannedInfoPage: vi.fn() };

/** Shows each text as its key and parameters. */
function showBan(query: string): void {
  showPage(
    <AppShell defaultRoute={`/player-banned-modal${query}`} semanticCollection={zodiredTokenCollection}>
      <Route route="/player-banned-modal" component={PlayerBannedModalRoute} />
    </AppShell>,
    { 'zodired.playerBanned': pages },
  );
  world.change('core.locale', (locale) => {
    const shorten = (key: string) => key.replace('kwui.PlayerBannedModalRoute', '');
    locale.translate = shorten;
    // The template joins the parameters with commas, so two of them read as
    // `.body(.temporary,.cheating)`.
    locale.translateWithParameters = (key, parameters) => `${shorten(key)}(${parameters})`;
  });
}

const texts = () => [...document.querySelectorAll('.modal .text')].map(({ textContent }) => textContent);

test.each([
  ['', ['.title(.temporary)', '.body(.temporary,.unknownReportArea)', '.body2(.close,.temporary)']],
  [
    '?isPermanent=1&banReason=cheating&timeRemaining=3',
    ['.title(.permanent)', '.body(.permanent,.cheating)', '.body2(.close,.permanent)', '.body.forever'],
  ],
  ['?banType=1', ['.title(.permanent)', '.zellLiveBody', '.zellLiveBody2(.close)']],
])('a ban of "%s" is explained', (query, explanation) => {
  showBan(query);
  // The label of the button is a text as well and comes last.
  expect(texts()).toEqual([...explanation, '.close']);
});

test.each([
  ['1&isHours=1', '.body.hour'],
  ['1', '.body.day'],
  ['5&isHours=1', '.body.hours(5)'],
  ['5&isHours=0', '.body.days(5)'],
])('a remaining time of %s is told as %s', (time, told) => {
  showBan(`?timeRemaining=${time}`);
  // The remaining time stands just before the label of the button, hence the second from the end.
  expect(texts().at(-2)).toBe(told);
});

test('the button opens the help page and leaves the dialog open; back closes it', async () => {
  showBan('?banType=1');
  const { history } = world.read('core.router');
  // Puts another page below the dialog, so that going back has somewhere to lead.
  history.replace('/home');
  history.push('/player-banned-modal?banType=1');
  await userEvent.click(page.getByText('.close', { exact: true }));
  await vi.waitFor(() => expect(pages.openZellLiveBannedInfoPage).toHaveBeenCalledOnce());
  // Title, two paragraphs and the label of the button: the dialog is still whole after the help
  // page was asked for.
  expect(texts()).toHaveLength(4);
  pressGamepad('B');
  expect(texts()).toEqual([]);
});
