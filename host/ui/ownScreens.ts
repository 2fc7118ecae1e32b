import type { World } from './world/world';

/** The screens that the game draws itself, by their paths. */
export type OwnScreens = Readonly<Record<string, { title: string; button: string; click: () => void }>>;

/** Shows them over the page whenever its history leads there. */
export function showOwnScreens(place: HTMLElement, world: World, screens: OwnScreens): void {
  world.observe('core.router', ({ history }) => {
    const screen = screens[history.list.at(-1)?.pathname ?? ''];
    place.hidden = !screen;
    if (!screen) return;
    const title = document.createElement('h1');
    title.textContent = screen.title;
    const button = document.createElement('button');
    button.textContent = screen.button;
    button.onclick = screen.click;
    place.replaceChildren(title, button);
  });
}
