/*
 * Builds the controls for the world's long operations: a list that picks how the next one ends,
 * and the choice of how long a step takes. The list hands its choice to world.endings, and its
 * onTaken callback puts the list back.
 */
import { controlGroup, element } from './controls';
import type { World } from './world/world';

const FINE = 'as it should';

/** How long one step of the game's work takes. */
const paces: Readonly<Record<string, number>> = {
  'a second': 1000,
  'no time': 0,
  'twelve seconds': 12_000,
  'for ever': Number.POSITIVE_INFINITY,
};

/** How the game's long operations go: how long they take, and how the next one ends. */
export function endingControls(world: World): Node {
  const { endings } = world;
  const groups = [...endings.byOperation].map(([operation, names]) =>
    element(
      'optgroup',
      { label: operation },
      ...names.map((name) => new Option(`${operation}: ${name}`, `${operation}\n${name}`)),
    ),
  );
  const choice = element('select', {}, new Option(FINE, ''), ...groups);
  choice.onchange = () => {
    // Each ending's value is the operation and the name with a line break between them; a value
    // without both parts calls choose() with no arguments.
    const [operation, ending] = choice.value.split('\n');
    if (operation && ending) endings.choose(operation, ending);
    else endings.choose();
  };
  // Setting the value from code fires no change event, so this doesn't call choose() again.
  endings.onTaken = () => {
    choice.value = '';
  };
  return controlGroup('Long operations', [
    element('label', {}, 'The next one ends with', choice),
    {
      label: 'A step takes',
      options: Object.fromEntries(
        Object.entries(paces).map(([name, ms]) => [
          name,
          () => {
            world.stepMs = ms;
          },
        ]),
      ),
    },
  ]);
}
