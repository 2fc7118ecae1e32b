/*
 * Drives the add and edit forms against a simulated game, mostly by what the player types, presses
 * and hears, then waits for the router history and the server list to settle. The world begins
 * with one server, 'Saturday Builders' with id 1, and '/before' lies under the form in the
 * history, so a plain way out ends there.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { InputMethod } from '#runtime/catalogue/deviceEnums';
import { NetworkWorldType } from '#runtime/catalogue/networkWorlds';
import { testEngine } from '../../../../../host/testing/engine';
import { showRoute } from '../../../../../host/testing/showRoute';
import { hear, pressGamepad, switchDevice, world } from '../../../../../host/testing/showScreen';
import { holdTimers } from '../../../../../host/testing/time';
import { ExternalServerFormRoute } from './externalServerFormRoute';

const paths = () => world.read('core.router').history.list.map(({ pathname }) => pathname);
const servers = () =>
  world.read('zodired.externalServerWorldList').externalServerWorlds.map(({ name }) => name);
const press = (name: string) => userEvent.click(page.getByText(name, { exact: true }));
/**
 * Text boxes count in page order, 0 for the name and 1 for the address. The port has the role
 * 'spinbutton' and is not among them.
 */
const enter = (place: number, text: string) => userEvent.fill(page.getByRole('textbox').nth(place), text);

const add = () => showRoute('/play/servers/add', ExternalServerFormRoute, '/play/servers/add');
const edit = () =>
  showRoute('/play/servers/:id/:type/edit', ExternalServerFormRoute, '/play/servers/1/external/edit');

test.each([
  [false, ['/play/servers/2/external', '/online-play-warning/external/2']],
  [true, ['/play/servers/2/external']],
])(
  'a new server is chosen and joined, after a warning unless the player has seen it (%s)',
  async (hasSeen, shown) => {
    add();
    // A mock in place of the real join, so that the calls and their arguments can be compared.
    const join = vi.fn();
    world.change('zodired.networkWorldJoiner', (joiner) =>
      Object.assign(joiner, { joinExternalServer: join }),
    );
    world.change('zodired.notificationOptions', (options) => {
      options.doNotShowMultiplayerIpSafetyWarning = hasSeen;
    });
    await enter(0, 'Friday');
    await enter(1, 'friday.example');
    // 99999 is above 65535, so leaving the field for the button swaps in the highest port and the
    // game has a possible one to accept.
    await userEvent.fill(page.getByRole('spinbutton'), '99999');
    await press('Add and play');
    await vi.waitFor(() => expect(paths()).toEqual(shown));
    expect(servers()).toEqual(['Saturday Builders', 'Friday']);
    // The form joins by itself only when the warning is off, and passes the id as text. Otherwise
    // the warning is pushed and no join is called.
    expect(join.mock.calls).toEqual(hasSeen ? [['2']] : []);
  },
);

test('who presses twice before the game answers adds one server', async () => {
  add();
  await enter(0, 'Friday');
  await enter(1, 'friday.example');
  holdTimers();
  testEngine.answersLater = true;
  // The flag sits on an object that other tests use too, so it goes back even if this test fails.
  onTestFinished(() => {
    testEngine.answersLater = false;
  });
  switchDevice(InputMethod.MOUSE);
  const button = page.getByText('Add', { exact: true }).element() as HTMLElement;
  // Native clicks run one after the other with nothing awaited between them, which `userEvent`
  // would not allow.
  button.click();
  button.click();
  await vi.waitFor(() => expect(paths()).toEqual(['/play/servers/2/external']));
  expect(servers()).toEqual(['Saturday Builders', 'Friday']);
  // An error from a second, refused attempt would show here as a dialog.
  expect(document.querySelector('.modal')).toBeNull();
});

test('what the game refuses stays in the form, which asks before it is lost', async () => {
  add();
  // The name is left empty on purpose, which is what the game refuses.
  await enter(1, 'friday.example');
  await press('Add');
  await hear(/The server needs a name/);
  pressGamepad('A');
  await hear(/Address . Text field/);
  // The refused entry still counts as changed, so going back asks first.
  pressGamepad('B');
  await hear(/^Leave without adding\?/);
  await press('Stay here');
  expect(paths()).toContain('/play/servers/add');
  await expect.element(page.getByRole('textbox').nth(1)).toHaveValue('friday.example');
  pressGamepad('B');
  await press('Leave');
  await vi.waitFor(() => expect(paths()).toEqual(['/before']));
});

test('a server is left as it was', async () => {
  edit();
  await hear(/Saturday Builders$/);
  // The details reach the fields through `reset`, not `edit`, so nothing counts as changed and no
  // question comes up.
  pressGamepad('B');
  await vi.waitFor(() => expect(paths()).toEqual(['/before']));
});

test('what the player has entered stays while the game looks the server up again', async () => {
  edit();
  await hear(/Saturday Builders$/);
  await enter(0, 'Sunday');
  const { networkDetails } = world.read('zodired.networkWorldDetails');
  // Plays a new look-up: first a record whose empty id does not match server 1 and is passed over,
  // then the earlier values again. Neither may put the old name back over 'Sunday'.
  for (const details of [{ ...networkDetails, id: '', name: '', address: '' }, networkDetails])
    world.change('zodired.networkWorldDetails', (record) =>
      Object.assign(record, { networkDetails: details }),
    );
  pressGamepad('B', 'B');
  await press('Save changes');
  await vi.waitFor(() => expect(servers()).toEqual(['Sunday']));
});

test('changes are saved on the way out', async () => {
  edit();
  await hear(/Saturday Builders$/);
  await enter(0, 'Sunday');
  // the first ends the typing
  pressGamepad('B', 'B');
  await press('Save changes');
  await vi.waitFor(() => expect(servers()).toEqual(['Sunday']));
  expect(paths()).toEqual(['/before']);
});

test('a deleted server is gone at once', async () => {
  edit();
  await press('Delete');
  await hear(/^Delete this server\?/);
  // The way back is the first button of the dialog, so DOWN moves on to the deletion before A
  // presses it.
  pressGamepad('DOWN', 'A');
  await vi.waitFor(() => expect(servers()).toEqual([]));
  expect(paths()).toEqual(['/before']);
});

test('a form that is left for another server does not ask for its own again', async () => {
  edit();
  await hear(/Saturday Builders$/);
  world.read('core.router').history.replace('/play/servers/s1/third-party');
  const details = world.read('zodired.networkWorldDetails');
  // Spying starts after the form has loaded its own server, so the one call counted is the test's
  // own on the next line. A second would mean that the form asked for server 1 again.
  const load = vi.spyOn(details, 'loadNetworkWorldDetails');
  details.loadNetworkWorldDetails('s1', NetworkWorldType.ThirdParty);
  await vi.waitFor(() => expect(world.read('zodired.networkWorldDetails').networkDetails.id).toBe('s1'));
  expect(load).toHaveBeenCalledOnce();
});
