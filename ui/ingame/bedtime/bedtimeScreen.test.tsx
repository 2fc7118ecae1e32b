/*
 * Plays through the bed screen inside the whole gameplay app, with fake timers standing in for the
 * time it takes to appear. Each test enters the bed by pushing its route onto the history, then
 * clicks the real buttons and looks at the wakeUp mock, the history or the text on the page. The
 * mock is shared, so its calls are cleared after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { InputMethod } from '#runtime/catalogue/deviceEnums';
import { ChatAvailability } from '#runtime/catalogue/inGame';
import { showPage, switchDevice, world } from '../../../host/testing/showScreen';
import { gameplay } from '../../../host/ui/world/gameplay';
import { WORLD_PATH } from '../../../host/ui/world/worldView';
import { GameplayApp } from '../gameplayApp';

const wakeUp = vi.fn();
const history = () => world.read('core.router').history;

beforeEach(() => {
  vi.useFakeTimers();
  const { values } = gameplay(world);
  showPage(<GameplayApp />, {
    ...values,
    'zodired.gameplay.bedtime': { ...values['zodired.gameplay.bedtime'], wakeUp },
  });
  // Every test starts outside the bed, so that pushing the bed's route is what makes it appear.
  history().replace(WORLD_PATH);
});
afterEach(() => {
  vi.useRealTimers();
  vi.clearAllMocks();
});

const buttons = () => [...document.querySelectorAll<HTMLElement>('.bedtime .button')];
/**
 * Button 0 leaves the bed and button 1 opens the chat. A missing button is passed over silently,
 * so its absence has to be checked by the text.
 */
const click = (index: number) => {
  switchDevice(InputMethod.MOUSE);
  buttons()[index]?.click();
};

test('nobody leaves the bed before the screen has appeared, which it does once', () => {
  history().push('/gameplay/bedtime');
  // One millisecond short of the 1500 that the buttons wait, both clicks must be lost.
  vi.advanceTimersByTime(1499);
  click(0);
  click(1);
  expect(wakeUp).not.toHaveBeenCalled();
  vi.advanceTimersByTime(1);
  click(1);
  expect(history().list.at(-1)?.pathname).toBe('/gameplay/chat');
  history().goBack();
  // Coming back needs just the timer of 0 ms that shows the screen, as the wait of 1500 ms is not
  // repeated.
  vi.advanceTimersByTime(0);
  click(0);
  expect(wakeUp).toHaveBeenCalledTimes(1);
});

test('without animations the buttons act at once', () => {
  world.change('core.animation', (animation) => {
    animation.screenAnimationEnabled = false;
  });
  history().push('/gameplay/bedtime');
  click(0);
  expect(wakeUp).toHaveBeenCalledTimes(1);
});

test('offers the chat to those who are not alone, and says what it can do', () => {
  history().push('/gameplay/bedtime');
  const text = () => document.querySelector('.bedtime')?.textContent;
  const message = '2 more players must go to bed to skip the night';
  expect(text()).toBe(`${message}Leave bedOpen chat`);
  const chat = (availability: ChatAvailability) =>
    world.change('zodired.gameplay.bedtime', (bedtime) => {
      bedtime.chatAvailability = availability;
    });
  chat(ChatAvailability.ChattingDisabled);
  expect(text()).toBe(`${message}Leave bedOpen chatYou can read the chat, but not write in it`);
  chat(ChatAvailability.ChatScreenDisabled);
  // Once the wait is over, the disabled button is the one reason left for the click to do nothing.
  vi.advanceTimersByTime(1500);
  click(1);
  expect(history().list.at(-1)?.pathname).toBe('/gameplay/bedtime');
  world.change('zodired.gameplay.bedtime', (bedtime) => {
    bedtime.remotePlayersCount = 0;
  });
  expect(text()).toBe(`${message}Leave bed`);
});
