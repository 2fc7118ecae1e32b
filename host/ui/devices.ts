import { InputMethod, MouseButton } from '#runtime/catalogue/deviceEnums';
import type { GameEngine } from './gameEngine';
import type { World } from './world/world';

/** Turns the browser's devices into the events that the game would send to the page in the frame. */
export function connectDevices(page: Document, engine: GameEngine, world: World): void {
  const use = (method: InputMethod) => {
    if (world.read('core.input').currentInputType === method) return;
    // a game tells of the device before it passes on what the device did
    const { answersLater } = engine;
    engine.answersLater = false;
    world.change('core.input', (input) => {
      input.currentInputType = method;
    });
    engine.answersLater = answersLater;
  };
  // caught before the page sees the event: it ignores clicks while another device counts as the last one;
  // by pointer, since a tap also makes the events of a mouse
  const followPointer = ({ pointerType }: PointerEvent) =>
    use(pointerType === 'touch' ? InputMethod.TOUCH : InputMethod.MOUSE);
  page.addEventListener('pointermove', followPointer, true);
  page.addEventListener('pointerdown', followPointer, true);
  page.addEventListener('keydown', () => use(InputMethod.KEYBOARD), true);

  // a right click belongs to the page, and so does the mouse's back button
  page.addEventListener('contextmenu', (event) => event.preventDefault());
  page.addEventListener('mouseup', (event) => {
    if (event.button === MouseButton.Back) event.preventDefault();
  });
  connectTyping(page, engine);
  pollGamepad(page.defaultView ?? window, engine, () => use(InputMethod.GAMEPAD));
}

/** The page learns of typing only from the game's keyboard events. */
function connectTyping(page: Document, engine: GameEngine): void {
  let before = '';
  const fieldOf = (event: Event) => {
    const { target } = event;
    return target && 'value' in target ? (target as HTMLInputElement) : undefined;
  };
  // not from the last change on: the page writes into its fields, too
  page.addEventListener('beforeinput', (event) => {
    before = fieldOf(event)?.value ?? '';
  });
  page.addEventListener('input', (event) => {
    const field = fieldOf(event);
    if (field) engine.send('core:keyboard:changed', describeChange(before, field.value));
  });
  const keys: Readonly<Record<string, string>> = {
    Enter: 'core:keyboard:submitted',
    Escape: 'core:keyboard:dismissed',
    Tab: 'core:keyboard:tabbed',
  };
  page.addEventListener('keydown', (event) => {
    const name = keys[event.key];
    const field = fieldOf(event);
    const isNewLine = event.key === 'Enter' && field?.tagName === 'TEXTAREA';
    // a browser would go on to its next element, or to a list that scrolls, which then gets all keys
    if (field && event.key === 'Tab') event.preventDefault();
    // once the key is through: a page whose field has let go would take it for a press of its own
    if (name && field && !isNewLine) setTimeout(() => engine.send(name));
  });
}

export function describeChange(before: string, after: string) {
  let index = 0;
  while (index < before.length && before[index] === after[index]) index += 1;
  let end = 0;
  while (end < Math.min(before.length, after.length) - index && before.at(-1 - end) === after.at(-1 - end))
    end += 1;
  return {
    addedChars: after.slice(index, after.length - end),
    removedChars: before.slice(index, before.length - end),
    invalidChars: '',
    index,
  };
}

const DEAD_ZONE = 0.15;

function pollGamepad(view: Window, engine: GameEngine, onUse: () => void): void {
  let pressed: boolean[] = [];
  let isMoved = false;
  const poll = () => {
    const pad = [...view.navigator.getGamepads()].find((candidate) => candidate !== null);
    if (pad) {
      const now = pad.buttons.map((button) => button.pressed);
      now.forEach((isDown, index) => {
        if (!isDown || pressed[index]) return;
        onUse();
        engine.send('engine:gamepad:onPress', index);
      });
      pressed = now;
      const axes = pad.axes.slice(0, 4).map((axis) => (Math.abs(axis) > DEAD_ZONE ? axis : 0));
      const wasMoved = isMoved;
      isMoved = axes.some((axis) => axis !== 0);
      if (isMoved) onUse();
      // once more at rest, which ends what the movement began
      if (isMoved || wasMoved) engine.send('engine:gamepad:onJoystickMovement', ...axes);
    }
    if (!view.closed) view.requestAnimationFrame(poll);
  };
  poll();
}
