import type { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { isBindingLandmark } from './nodeKinds';
import { isEnabledInTree } from './reach';
import type { FocusShortcut, FocusState, FocusTree, InputLegends } from './tree';

/** The shortcut that a button has where a node is: its own, or the nearest above, up to a binding landmark. */
export function findShortcut(
  tree: FocusTree,
  start: number,
  button: GamepadButton,
): FocusShortcut | undefined {
  for (let id: number | undefined = start; id !== undefined; id = tree.parents.get(id)) {
    const node = tree.elements.get(id);
    if (!node) return undefined;
    const shortcut = tree.shortcuts.get(id)?.get(button);
    if (shortcut && isEnabledInTree(tree, id)) return shortcut;
    if (isBindingLandmark(node)) return undefined;
  }
  return undefined;
}

/** What the buttons do where the focus is. A nearer shortcut hides the legend of one further up, even without its own. */
export function collectLegends(tree: FocusTree, { idOrAlias, nodeId }: FocusState): InputLegends {
  const legends: { [button in GamepadButton]?: string | undefined } = {};
  const start = tree.elements.has(nodeId) ? nodeId : undefined;
  for (let id = start; id !== undefined; id = tree.parents.get(id)) {
    const node = tree.elements.get(id);
    if (!node) {
      console.error(
        `Missing element for id ${id} while constructing Input Legends after ${idOrAlias} was focused`,
      );
      break;
    }
    for (const [button, { inputLegend }] of tree.shortcuts.get(id) ?? [])
      if (!(button in legends)) legends[button] = inputLegend;
    if (isBindingLandmark(node)) break;
  }
  return legends;
}

export function areSameLegends(a: InputLegends, b: InputLegends): boolean {
  const buttons = Object.keys(a) as GamepadButton[];
  return (
    buttons.length === Object.keys(b).length &&
    buttons.every((button) => button in b && a[button] === b[button])
  );
}
