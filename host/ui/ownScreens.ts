import { element } from './controls';
import type { GameEngine } from './gameEngine';
import { replaceWorldScreen } from './replaceWorldScreen';
import { signInScreen } from './signInScreen';
import type { World } from './world/world';

export interface OwnScreen {
  title: string;
  /** What each button does, by its label. */
  buttons: Readonly<Record<string, () => void>>;
}

/** The screens that the game draws itself, by their paths. */
export type OwnScreens = Readonly<Record<string, OwnScreen>>;

function show(place: HTMLElement, screen: OwnScreen | undefined): void {
  place.hidden = !screen;
  if (!screen) return;
  place.replaceChildren(
    element('h1', {}, screen.title),
    ...Object.entries(screen.buttons).map(([label, onclick]) => element('button', { onclick }, label)),
  );
}

/** Stands for the world that the player is in. */
export const showWorld = (place: HTMLElement, name: string): void =>
  show(place, { title: `You are in ${name}`, buttons: { Leave: () => show(place, undefined) } });

/** Shows them over the page whenever its history leads there. */
export const showOwnScreens = (place: HTMLElement, world: World, screens: OwnScreens): void =>
  world.observe('core.router', ({ history }) => show(place, screens[history.list.at(-1)?.pathname ?? '']));

/** Those of the paths below that do something. */
const knownScreens: Readonly<Record<string, (world: World, search: string) => OwnScreen>> = {
  '/sign-in': signInScreen,
  '/velkors-replace-world': replaceWorldScreen,
};

/** The menus leave every path that they don't know to the game. */
export const showUnknownScreens = (place: HTMLElement, world: World, engine: GameEngine): void =>
  engine.hear('core:routing:not-found', () => {
    const { history } = world.read('core.router');
    const { pathname = '', search = '' } = history.list.at(-1) ?? {};
    show(
      place,
      knownScreens[pathname]?.(world, search) ?? {
        title: `The game's own ${pathname}${search}`,
        buttons: { Back: () => history.goBack() },
      },
    );
  });
