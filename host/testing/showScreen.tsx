import type { ReactNode } from 'react';
import { expect, onTestFinished, vi } from 'vitest';
import { AppShell } from '#app/appShell';
import { gamepadButtonsByEngineIndex } from '#focus/inputDriver';
import { Route } from '#router/route';
import { GamepadButton, InputMethod } from '#runtime/catalogue/deviceEnums';
import type { FacetValues } from '#runtime/catalogue/facetValues';
import { render } from '#runtime/renderer/render';
import { zodiredTokenCollection } from '#theme/collections/zodired';
import { connectDevices } from '../ui/devices';
import { type Report, services } from '../ui/world/services';
import { World } from '../ui/world/world';
import { testEngine } from './engine';

// a page has a sheet that follows the direction of its texts
document.head.insertAdjacentHTML('beforeend', '<link rel="stylesheet" href="data:text/css,page.css">');

/** The stand-in game behind the screen. */
export const world = new World(testEngine);
connectDevices(document, testEngine, world);

/** What the player has heard, in order. */
export const spoken: string[] = [];
export const played: string[] = [];

/** For the parts of the stand-in game that a screen needs: `localWorlds(world, report)`. */
export const report: Report = {
  spoken: (text) => void spoken.push(text),
  played: (sound) => void played.push(sound),
  telemetry() {},
  did() {},
};

/** Waits until the last that the player has heard is this text, or matches it. */
export const hear = (text: string | RegExp): Promise<void> =>
  vi.waitFor(() =>
    expect(spoken.at(-1)).toEqual(typeof text === 'string' ? text : expect.stringMatching(text)),
  );

/** The first element that the selector names. */
export function find<E extends HTMLElement = HTMLElement>(selector: string): E {
  const element = document.querySelector<E>(selector);
  if (!element) throw new Error(`Nothing matches ${selector}`);
  return element;
}

export const focusedText = (): string | undefined =>
  document.querySelector('.focused')?.textContent ?? undefined;

export type ButtonName = keyof typeof GamepadButton;

export const switchDevice = (method: InputMethod): void =>
  world.change('core.input', (input) => {
    input.currentInputType = method;
  });

export function pressGamepad(...buttons: ButtonName[]): void {
  switchDevice(InputMethod.GAMEPAD);
  for (const button of buttons)
    testEngine.send('engine:gamepad:onPress', gamepadButtonsByEngineIndex.indexOf(GamepadButton[button]));
}

/**
 * Shows a whole page until the test ends; `values` are what the game has beside its services. What it returns loads the
 * page anew, over the same game.
 */
export function showPage(page: ReactNode, values: Partial<FacetValues> = {}): () => void {
  spoken.length = 0;
  played.length = 0;
  world.start({ ...services(world, report), ...values } as FacetValues);
  const root = document.body.appendChild(document.createElement('div'));
  let unmount = render(page, root);
  onTestFinished(() => {
    unmount();
    root.remove();
  });
  return () => {
    unmount();
    unmount = render(page, root);
  };
}

/** Shows elements as the screen of a page that is read aloud. */
export function showScreen(children: ReactNode, values?: Partial<FacetValues>): void {
  showPage(
    <AppShell defaultRoute="/screen" semanticCollection={zodiredTokenCollection}>
      <Route route="/screen" component={() => children} />
    </AppShell>,
    values,
  );
  world.change('core.screenReader', (reader) => {
    reader.isUITextToSpeechEnabled = true;
  });
}
