/*
 * Mounts the play screen at a path in a real browser page and checks what the details column tells
 * about the chosen server. The tests steer in two ways: through the router, by replacing or
 * leaving the path, and through the shared world object, whose state they read and change as the
 * engine would. Since details arrive after the path has changed, the tests wait for a server's
 * name in the column before they press anything.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { DenyReason } from '#runtime/catalogue/enums';
import { JoinServerResult } from '#runtime/catalogue/networkWorlds';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { find, hear, world } from '../../../../host/testing/showScreen';
import { JoinNews } from '../join/joinNews';
import { PlayScreenRoute } from '../playScreen/playScreenRoute';

/**
 * Id and type are optional in the pattern, so /play/servers matches as well and leaves the choice
 * to the fallback in the tab.
 */
const show = (path: string) => showRoute('/play/:tab/:id?/:type?', PlayScreenRoute, path, <JoinNews />);
const playButton = '[data-testid="server-play-button"]';
/**
 * While the column isn't there the text is empty, so an early check is a plain mismatch that
 * waitFor tries again.
 */
const details = () => document.querySelector('.server-details-column')?.textContent ?? '';
const showsDetails = (text: string) => vi.waitFor(() => expect(details()).toContain(text));

// The last row names an added server that doesn't exist: id 99 is dropped, and the first featured
// server takes its place.
test.each([
  ['/play/servers', 'The Bazaar'],
  ['/play/servers/s2/third-party', 'Skyhook Races'],
  ['/play/servers/1/external', 'Saturday Builders'],
  ['/play/servers/99/external', 'The Bazaar'],
])('%s shows %s', async (path, name) => {
  show(path);
  await showsDetails(name);
});

test('the address of a server is nowhere in the page until the player asks for it', async () => {
  const address = 'saturday.brickmoor.example';
  show('/play/servers/1/external');
  await showsDetails('Saturday Builders');
  // The outer HTML holds attributes as well as text, so an address in a hidden label or a data
  // attribute would fail here too.
  expect(document.documentElement.outerHTML).not.toContain(address);
  await userEvent.click(page.getByTestId('show-address-button'));
  await userEvent.click(page.getByText('Show address'));
  await showsDetails(address);

  // Going to another server and back must hide the address again: consent holds for one showing,
  // not for the rest of the visit.
  world.read('core.router').history.replace('/play/servers/s1/third-party');
  await showsDetails('The Bazaar');
  world.read('core.router').history.replace('/play/servers/1/external');
  await showsDetails('Saturday Builders');
  expect(document.documentElement.outerHTML).not.toContain(address);
});

test('a question about one server has no effect on the next one that is shown', async () => {
  show('/play/servers/1/external');
  await showsDetails('Saturday Builders');
  const servers = world.read('zodired.externalServerWorldList');
  servers.addExternalServerWorld('Sunday Builders', 'sunday.brickmoor.example', 19132);
  const join = vi.fn();
  world.change('zodired.networkWorldJoiner', (joiner) => Object.assign(joiner, { joinExternalServer: join }));
  world.change('core.deviceInformation', (device) =>
    Object.assign(device, { onlyCellularAvailable: true, showCellularDataFee: true }),
  );
  const { history } = world.read('core.router');

  // The question is opened for server 1 but answered while server 2 is shown, so the answer must
  // not reveal the address of server 2.
  await userEvent.click(page.getByTestId('show-address-button'));
  history.replace('/play/servers/2/external');
  await showsDetails('Sunday Builders');
  await userEvent.click(page.getByText('Show address'));
  expect(document.documentElement.outerHTML).not.toContain('sunday.brickmoor.example');

  // The other way round: play is pressed on server 2 and the data question is answered while
  // server 1 is shown. The join must still carry '2'.
  await userEvent.click(find(playButton));
  history.replace('/play/servers/1/external');
  await showsDetails('Saturday Builders');
  await userEvent.click(page.getByTestId('play-once-with-data'));
  await vi.waitFor(() => expect(join.mock.calls).toEqual([['2']]));
});

test('a server is joined by way of a warning, and a failure can be closed', async () => {
  show('/play/servers/s1/third-party');
  await showsDetails('The Bazaar');
  await userEvent.click(find(playButton));
  await vi.waitFor(() => expect(currentPath()).toBe('/online-play-warning/third-party/s1'));

  world.read('core.router').history.goBack();
  // Writes the failure straight into the joiner's state, so the dialog is tested without a real
  // attempt to join.
  world.change('zodired.networkWorldJoiner', (joiner) => {
    joiner.joinThirdPartyServerResult = JoinServerResult.ThirdPartyBadIPError;
  });
  await hear(/^This server can’t be found . Dialog/);
  await userEvent.click(page.getByText('Close', { exact: true }));
  await vi.waitFor(() => expect(document.querySelector('.modal')).toBeNull());
  // Closing has to clear the result as well as the dialog, or the old failure would remain in the
  // state.
  expect(world.read('zodired.networkWorldJoiner').joinThirdPartyServerResult).toBeNull();
});

test('a player who may not play with others can look', async () => {
  show('/play/servers');
  // The permission changes after the screen is mounted, so this also covers a page that must
  // follow a change while it is open.
  world.change('zodired.userAccount', ({ userPermissions }) =>
    Object.assign(userPermissions.multiplayer, { denyReasons: [DenyReason.ZellLive] }),
  );
  await showsDetails('The Bazaar');
  await vi.waitFor(() => expect(find(playButton).className).toContain('disabled'));
});
