import type { EngineBinding } from '../../ui/runtime/bridge/engineBinding';
import type { CommandTable } from '../../ui/runtime/bridge/hostCommands';

/** Loads a built page, as it is, into a frame that already holds the game's two globals. */
export async function showPage(
  frame: HTMLIFrameElement,
  name: string,
  globals: { engine: EngineBinding; __commands__: CommandTable },
): Promise<Document> {
  const folder = new URL('../kwui/', location.href);
  const markup = await (await fetch(new URL(`${name}.html`, folder))).text();
  // an empty document of its own for every page; writing into it keeps its globals
  frame.src = 'about:blank';
  await new Promise((resolve) => frame.addEventListener('load', resolve, { once: true }));
  const view = frame.contentWindow as Window;
  Object.assign(view, globals);
  view.document.open();
  view.document.write(markup.replace('<head>', `<head><base href="${folder.href}">`));
  view.document.close();
  return view.document;
}
