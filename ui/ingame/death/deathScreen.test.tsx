/*
 * Plays through death, respawn and leaving on the full gameplay page, with a fake clock and a
 * simulated world. A test usually calls die(), moves the clock to a chosen millisecond and
 * compares the visible texts from seen(). The mocks for respawning and leaving merely count calls:
 * they don't revive the player, so a test has to do that itself with live(true). Changes to the
 * world and to the route history stand in for what the game would do.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { InputMethod } from '#runtime/catalogue/deviceEnums';
import { pressGamepad, showPage, spoken, switchDevice, world } from '../../../host/testing/showScreen';
import { gameplay } from '../../../host/ui/world/gameplay';
import { WORLD_PATH } from '../../../host/ui/world/worldView';
import { GameplayApp } from '../gameplayApp';

const respawn = vi.fn();
const leaveGame = vi.fn();

beforeEach(() => {
  // Comes before the page is shown, so that timers the page starts are fake from the beginning.
  vi.useFakeTimers();
  showPage(<GameplayApp />, {
    ...gameplay(world).values,
    'zodired.gameplay.playerRespawn': { isAlive: true, respawn },
    'zodired.gameplay.leaveGame': { leaveGame, leaveGameThenJoinFriendsWorld() {} },
  });
  // Replaces the entry instead of adding one, so the history begins with the world; the game menu
  // test compares the whole list.
  history().replace(WORLD_PATH);
});
afterEach(() => {
  vi.useRealTimers();
  // The two mocks are shared by all tests, and calls left over from one would spoil the counts of
  // the next.
  vi.clearAllMocks();
});

const history = () => world.read('core.router').history;
const live = (isAlive: boolean) =>
  world.change('zodired.gameplay.playerRespawn', (player) => {
    player.isAlive = isAlive;
  });

function die({ isHardcoreMode = false, immediateRespawn = false } = {}) {
  // Rules and message are set before the player dies, so the page finds them in place at the
  // moment of death. The route follows last.
  world.change('zodired.gameplay.activeLevelHardcoreMode', (level) => {
    level.isHardcoreMode = isHardcoreMode;
  });
  world.change('zodired.gameplay.immediateRespawn', (rule) => {
    rule.immediateRespawn = immediateRespawn;
  });
  world.change('zodired.gameplay.playerDeathInfo', (death) => {
    death.deathInfo = '§cRobin§r fell';
  });
  live(false);
  history().push('/gameplay/death');
}

/** What the player sees once everything that fades has faded. */
function seen(): string {
  // The fake clock moves timers but not the browser's animations, so these are taken to their end
  // by hand. An animation that repeats forever would make finish() throw.
  for (const animation of document.getAnimations()) animation.finish();
  // With this option an element also counts as hidden when it or something around it has an
  // opacity of 0.
  const isSeen = (element: Element | null) => element?.checkVisibility({ opacityProperty: true });
  const screen = document.querySelector('[data-testid=wrapper]') as Element;
  const texts = document.createTreeWalker(screen, NodeFilter.SHOW_TEXT);
  // Empty if the overlay itself can't be seen; otherwise "overlay:" followed by the visible texts
  // in document order, as in "overlay: You died! Robin fell".
  let text = isSeen(screen) ? 'overlay:' : '';
  while (texts.nextNode())
    if (isSeen(texts.currentNode.parentElement)) text += ` ${texts.currentNode.textContent?.trim()}`;
  return text;
}

const click = (label: string) => {
  switchDevice(InputMethod.MOUSE);
  const buttons = [...document.querySelectorAll<HTMLElement>('.button')];
  // Takes the first button with exactly this text and does nothing if there is none. click() also
  // reaches a button that can't be seen yet, which the first test relies on.
  buttons.find((element) => element.textContent === label)?.click();
};

test('shows overlay, message and buttons in turn, then asks for life until the player lives', () => {
  // Each wait is added to those before it: the checks fall at 0, 499, 500, 999 and 1000 ms, one
  // just before and one right at each change.
  const steps = [
    [0, 'overlay:'],
    [499, 'overlay:'],
    [1, 'overlay: You died! Robin fell'],
    [499, 'overlay: You died! Robin fell'],
    [1, 'overlay: You died! Robin fell Respawn Game menu'],
  ] as const;
  die();
  expect(seen()).toBe('');
  for (const [wait, expected] of steps) {
    // Pressed ahead of every step, the last time at 999 ms, when the button is still hidden. None
    // of these clicks may ask for a respawn.
    click('Respawn');
    vi.advanceTimersByTime(wait);
    expect(seen()).toBe(expected);
  }
  expect(respawn).not.toHaveBeenCalled();

  // A double click must count as one request.
  click('Respawn');
  click('Respawn');
  expect(seen()).toBe('overlay:');
  vi.advanceTimersByTime(500);
  expect(seen()).toBe('overlay: Respawning...');
  expect(respawn).toHaveBeenCalledTimes(1);
  vi.advanceTimersByTime(1000);
  expect(respawn).toHaveBeenCalledTimes(2);
  // This makes 500 + 1000 + 2999 = 4499 ms since the click. Four calls fit repeats at 1500, 2500
  // and 3500 ms after the first one; the next would be due a millisecond later.
  vi.advanceTimersByTime(2999);
  expect(respawn).toHaveBeenCalledTimes(4);

  // Once the player lives, the requests have to stop, and five more seconds bring none.
  live(true);
  vi.advanceTimersByTime(5000);
  expect(respawn).toHaveBeenCalledTimes(4);
  expect(seen()).toBe('');
});

test('begins anew for who dies again before the screen has gone', () => {
  die();
  // One millisecond past the 1000 at which the buttons appear.
  vi.advanceTimersByTime(1001);
  click('Respawn');
  live(true);
  vi.advanceTimersByTime(300);
  // Sets the flag alone, without die() and its new route, so the screen that is still there has to
  // start over by itself.
  live(false);
  vi.advanceTimersByTime(1001);
  expect(seen()).toBe('overlay: You died! Robin fell Respawn Game menu');
});

test('respawns without a question where the world wants it so', () => {
  die({ immediateRespawn: true });
  // Asked for at once, before the clock has moved; the text follows after 500 ms.
  expect(respawn).toHaveBeenCalledTimes(1);
  vi.advanceTimersByTime(499);
  expect(seen()).toBe('');
  vi.advanceTimersByTime(1);
  expect(seen()).toBe('overlay: Respawning...');
  vi.advanceTimersByTime(1000);
  expect(respawn).toHaveBeenCalledTimes(2);
});

// The numbers are the expected calls of leaveGame and of respawn: one button leaves, the other
// respawns, and neither does both.
test.each([
  ['Leave world', 1, 0],
  ['Spectate world', 0, 1],
])('in a world with one life: %s', (label, leaves, respawns) => {
  die({ isHardcoreMode: true });
  vi.advanceTimersByTime(1001);
  expect(seen()).toBe('overlay: Game over! Robin fell Leave world Spectate world');
  click(label);
  vi.advanceTimersByTime(500);
  expect(seen()).toBe('overlay: Saving world...');
  expect(leaveGame).toHaveBeenCalledTimes(leaves);
  expect(respawn).toHaveBeenCalledTimes(respawns);
});

test.each<[string, () => unknown]>([
  ['the gamepad', () => pressGamepad('START')],
  ['its button', () => click('Game menu')],
  [
    "the mouse's back button",
    () => document.body.dispatchEvent(new MouseEvent('mousedown', { button: 3, bubbles: true })),
  ],
])('waits behind the game menu, opened by %s, and comes back complete', (_way, openMenu) => {
  die();
  vi.advanceTimersByTime(999);
  // Tried at 999 ms and again at 1000 ms, just before and just as the buttons appear. Two attempts
  // must still leave a single menu entry in the history.
  openMenu();
  vi.advanceTimersByTime(1);
  openMenu();
  vi.advanceTimersByTime(10);
  expect(history().list.map(({ pathname }) => pathname)).toEqual([
    WORLD_PATH,
    '/gameplay/death',
    '/gameplay/menu',
  ]);
  expect(seen()).toBe('overlay:');
  history().goBack();
  // Moves no time, but runs timers that are already due.
  vi.advanceTimersByTime(0);
  expect(seen()).toContain('overlay: You died! Robin fell Respawn Game menu');
  click('Respawn');
  expect(respawn).toHaveBeenCalledTimes(1);
});

test('offers the game menu as a button to those who leave the gamepad', () => {
  switchDevice(InputMethod.GAMEPAD);
  die();
  vi.advanceTimersByTime(1001);
  // With the gamepad "Game menu" is shown once. After the switch to the mouse and back it is shown
  // twice, because the button that the mouse brought stays.
  expect(seen()).toBe('overlay: You died! Robin fell Respawn Respawn Game menu');
  const placeOfRespawn = () => document.querySelector('.button')?.getBoundingClientRect().top;
  const place = placeOfRespawn();
  switchDevice(InputMethod.MOUSE);
  // under the finger or mouse that has just pressed it
  expect(placeOfRespawn()).toBe(place);
  switchDevice(InputMethod.GAMEPAD);
  expect(seen()).toBe('overlay: You died! Robin fell Respawn Game menu Respawn Game menu');
});

test('tells once how the player died, without the codes for its colours', () => {
  world.change('core.screenReader', (reader) => {
    reader.isUITextToSpeechEnabled = true;
  });
  switchDevice(InputMethod.GAMEPAD);
  die();
  // Three seconds after death, after the press and after the return to life give a repeated
  // announcement time to turn up in `spoken`, which must hold one entry at the end.
  vi.advanceTimersByTime(3000);
  // the button goes, and comes back with the living player
  pressGamepad('A');
  vi.advanceTimersByTime(3000);
  live(true);
  vi.advanceTimersByTime(3000);
  expect(spoken).toEqual([expect.stringMatching(/^You died \. Robin fell \. Respawn/)]);
});

test('the screen fades from where it stands when the player lives again', () => {
  die({ immediateRespawn: true });
  vi.advanceTimersByTime(500);
  const screen = document.querySelector('[data-testid=wrapper]') as Element;
  const look = () => [getComputedStyle(screen).opacity, getComputedStyle(screen).backgroundSize];
  // Stops the fade at 300 ms, so the screen stands halfway when the player comes back.
  for (const animation of screen.getAnimations()) {
    animation.pause();
    animation.currentTime = 300;
  }
  const before = look();
  // Makes sure that the fade really is unfinished; with full opacity the comparison below would
  // prove little.
  expect(Number(before[0])).toBeLessThan(1);
  live(true);
  expect(look()).toEqual(before);
});

test('a long message leaves the buttons in the window', () => {
  die();
  world.change('zodired.gameplay.playerDeathInfo', (death) => {
    // 400 times nine characters, so about 3600, far more than fits beside the buttons.
    death.deathInfo = `Robin fell from ${'Llanfair '.repeat(400)}`;
  });
  vi.advanceTimersByTime(1001);
  const boxes = [...document.querySelectorAll('.button')].map((button) => button.getBoundingClientRect());
  expect(boxes.at(-1)?.bottom).toBeLessThan(innerHeight);
  // The buttons must also keep to the lower half, so they can't make room by moving up over the
  // message.
  expect(boxes[0]?.top).toBeGreaterThan(innerHeight / 2);
});

test('a living player does not leave the world by a button that fades', () => {
  die({ isHardcoreMode: true });
  vi.advanceTimersByTime(1001);
  live(true);
  // Pressed right after the return to life, before the clock moves on, when the button is still in
  // the document.
  pressGamepad('A');
  vi.advanceTimersByTime(500);
  expect(leaveGame).not.toHaveBeenCalled();
});

test('nobody leaves the world by a click on a button that has faded', () => {
  die({ isHardcoreMode: true });
  vi.advanceTimersByTime(1001);
  const leave = document.querySelector('.button') as HTMLElement;
  const { x, y } = leave.getBoundingClientRect();
  // Asks the browser what a pointer would hit nine pixels inside the button's corner. Calling
  // click() on the element would get through regardless of what lies there.
  const target = () => document.elementFromPoint(x + 9, y + 9);
  // Proves that the point is on the button while the player is dead, so that the last check can't
  // succeed by missing it.
  expect(leave.contains(target())).toBe(true);
  live(true);
  // No time has passed since the player came back: the screen must let the pointer through at once
  // and not after its fade.
  expect(document.querySelector('[data-testid=wrapper]')?.contains(target())).toBe(false);
});
