import { cdp } from 'vitest/browser';

interface DebuggingSession {
  send(method: string, parameters: object): Promise<unknown>;
}

async function dispatch(type: string, touchPoints: object[] = []) {
  await (cdp() as unknown as DebuggingSession).send('Input.dispatchTouchEvent', { type, touchPoints });
}

/** A finger on the screen: the browser makes all events of it, a mouse's included. */
export const finger = {
  /** Puts the finger on the middle of the element. */
  async down(element: Element): Promise<void> {
    const { x, y, width, height } = element.getBoundingClientRect();
    await dispatch('touchStart', [{ x: x + width / 2, y: y + height / 2 }]);
  },
  async moveTo(x: number, y: number): Promise<void> {
    await dispatch('touchMove', [{ x, y }]);
  },
  async up(): Promise<void> {
    await dispatch('touchEnd');
  },
};
