/*
 * Lists the screens as buttons and narrows them by the typed text, upper and lower case being
 * distinct.
 */
import { controlGroup, element } from './controls';

/** Opens a screen by a click on its pattern; any other path can be typed. */
export function pathList(paths: ReadonlyMap<string, string>, open: (path: string) => void): Node {
  const buttons = [...paths].map(([pattern, path]) =>
    element('button', { title: path, onclick: () => open(path) }, pattern),
  );
  const search = element('input', { type: 'search', placeholder: 'Find a screen, or type its path' });
  search.oninput = () => {
    for (const button of buttons) button.hidden = !button.textContent.includes(search.value);
  };
  search.onkeydown = ({ key }) => {
    if (key !== 'Enter') return;
    // Enter opens the first button still visible. Text that starts with a slash is opened as
    // typed, even if buttons match, and so is text that matches none.
    const found = buttons.find(({ hidden }) => !hidden);
    if (found && !search.value.startsWith('/')) found.click();
    else open(search.value);
  };
  return controlGroup('Screens', [search, element('div', { className: 'paths' }, ...buttons)]);
}
