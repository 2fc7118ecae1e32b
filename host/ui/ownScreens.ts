import type { GameEngine } from './gameEngine';
import type { World } from './world/world';

interface OwnScreen {
  title: string;
  button: string;
  click: () => void;
}

/** The screens that the game draws itself, by their paths. */
export type OwnScreens = Readonly<Record<string, OwnScreen>>;

function show(place: HTMLElement, screen: OwnScreen | undefined): void {
  place.hidden = !screen;
  if (!screen) return;
  const title = document.createElement('h1');
  title.textContent = screen.title;
  const button = document.createElement('button');
  button.textContent = screen.button;
  button.onclick = screen.click;
  place.replaceChildren(title, button);
}

/** Shows them over the page whenever its history leads there. */
export const showOwnScreens = (place: HTMLElement, world: World, screens: OwnScreens): void =>
  world.observe('core.router', ({ history }) => show(place, screens[history.list.at(-1)?.pathname ?? '']));

/** The menus leave every path that they don't know to the game. */
export const showUnknownScreens = (place: HTMLElement, world: World, engine: GameEngine): void =>
  engine.hear('core:routing:not-found', () => {
    const { history } = world.read('core.router');
    show(place, {
      title: `The game's own ${history.list.at(-1)?.pathname}`,
      button: 'Back',
      click: () => history.goBack(),
    });
  });
