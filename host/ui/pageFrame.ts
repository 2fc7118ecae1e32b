import type { EngineBinding } from '#runtime/bridge/engineBinding';
import type { CommandTable } from '#runtime/bridge/hostCommands';
import { SplitScreenDirection } from '#runtime/catalogue/runtimeServices';
import type { Control } from './controls';
import type { World } from './world/world';

/** Loads a built page, as it is, into an empty frame that already holds the game's two globals. */
export async function showPage(
  frame: HTMLIFrameElement,
  name: string,
  globals: { engine: EngineBinding; __commands__: CommandTable },
  markupAtEnd = '',
): Promise<Document> {
  const folder = new URL('../kwui/', location.href);
  const markup = await (await fetch(new URL(`${name}.html`, folder))).text();
  // writing into the frame's document, unlike loading another one, keeps its globals
  const view = Object.assign(frame.contentWindow as Window, globals);
  view.document.open();
  view.document.write(
    markup
      .replace('<head>', `<head><base href="${folder.href}">`)
      .replace('</body>', `${markupAtEnd}</body>`),
  );
  view.document.close();
  return view.document;
}

/** How much of the window the game gets. */
export function screenControl(game: HTMLElement): Control {
  const size =
    (flex: string, width = '', height = '') =>
    () =>
      Object.assign(game.style, { flex, width, height });
  return {
    label: 'Screen',
    options: {
      'whole window': size(''),
      'phone, upright': size('none', '390px', '844px'),
      'phone, across': size('none', '844px', '390px'),
    },
  };
}

/** Two players have a page each, in their half of the screen. */
export const followSplitScreen = (frame: HTMLIFrameElement, world: World): void =>
  world.observe('core.splitScreen', (screen) => {
    const size = screen.numActivePlayers > 1 ? '50%' : '';
    const start = screen.splitScreenPosition > 0 ? '50%' : '';
    const isSideBySide = screen.splitScreenDirection === SplitScreenDirection.VERTICAL;
    Object.assign(
      frame.style,
      isSideBySide
        ? { width: size, left: start, height: '', top: '' }
        : { height: size, top: start, width: '', left: '' },
    );
  });

/** Keys are for the page, also after a click beside it. */
export function keepKeysInPage(page: Document): void {
  const focus = () => page.defaultView?.focus();
  focus();
  document.addEventListener('change', focus);
  document.addEventListener('click', ({ target }) => {
    if (target instanceof HTMLButtonElement) focus();
  });
}
