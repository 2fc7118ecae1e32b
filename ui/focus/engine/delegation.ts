import { FocusOrigin } from '../../runtime/services/devices/focusOrigin';
import { DelegationOrigin, DelegationReason, FocusNodeType } from '../enums';
import {
  aliasOf,
  closestDelegator,
  type DelegatingLandmark,
  type DelegationOptions,
  type DelegationResult,
  enabledBindingLandmarkBelow,
  FOCUSABLE_ID_ATTRIBUTE,
  type FocusNode,
  type FocusRootApi,
  type FocusTree,
  type IdOrAlias,
  isAncestorOf,
  isDelegatingLandmark,
  isEnabledInTree,
  isOff,
  isWithinReach,
  LANDMARK_ID_ATTRIBUTE,
  type LandmarkNode,
  ROOT_ID,
  type RootNode,
  resolveId,
} from './tree';

const defaultLandmarkKey = 'NO_LANDMARK_KEY';
const FOCUS_ELEMENTS = `[${FOCUSABLE_ID_ATTRIBUTE}], [${LANDMARK_ID_ATTRIBUTE}]`;

function readId(element: Element, attribute: string): number | undefined {
  const value = element.getAttribute(attribute);
  return value === null ? undefined : Number.parseInt(value, 10);
}

export const focusableIdOf = (element: Element) => readId(element, FOCUSABLE_ID_ATTRIBUTE);
const landmarkIdOf = (element: Element) => readId(element, LANDMARK_ID_ATTRIBUTE);

/**
 * The elements of all focus nodes inside a container, in document order. Mostly the first one is wanted, and a list
 * that is being filled asks for it at each row: the others are looked up only on demand.
 */
const focusElementsIn = (container: Element): Iterable<Element> => ({
  *[Symbol.iterator]() {
    const first = container.querySelector(FOCUS_ELEMENTS);
    if (!first) return;
    yield first;
    for (const element of container.querySelectorAll(FOCUS_ELEMENTS)) if (element !== first) yield element;
  },
});

const narrowTo = (
  elements: Iterable<Element>,
  containerId: number,
  isInside: (ancestorId: number, id: number) => boolean,
): Iterable<Element> => ({
  *[Symbol.iterator]() {
    for (const element of elements) {
      const id = focusableIdOf(element) ?? landmarkIdOf(element);
      if (id === containerId || (id !== undefined && isInside(containerId, id))) yield element;
    }
  },
});

/** Focus is held by alias wherever there is one. */
export function resolveFocusTarget(api: FocusRootApi, idOrAlias: IdOrAlias): IdOrAlias {
  const alias = typeof idOrAlias === 'number' ? aliasOf(api.getElement(idOrAlias)) : undefined;
  // on another screen or in a dialog the alias may mean another node
  return alias && api.getElement(alias)?.id === idOrAlias ? alias : idOrAlias;
}

interface DelegationRule extends DelegationOptions {
  readonly fromMemory: boolean;
  /** The alias to prefer; true for the landmark's own. */
  readonly alias: string | true | undefined;
}

/** Names the node inside a landmark that should take the focus sent to it; at last the landmark itself. */
export function delegateFromLandmark(
  api: FocusRootApi,
  id: number,
  { fromMemory, alias, cachedDescendantElements, delegationOrigin }: DelegationRule,
): DelegationResult | undefined {
  const own = api.getElement(id);
  const landmark = own?.type === FocusNodeType.LANDMARK ? own : undefined;
  if (landmark?.focusControlDisabled) {
    console.warn('Asked a FocusControlDisabled Landmark to delegate, abort mission. (find out why)');
    return undefined;
  }
  const dynasty = api.getDynasty(id);

  const ask = (node: DelegatingLandmark, elements = cachedDescendantElements) =>
    node.getDelegatedFocus({
      cachedDescendantElements: elements && narrowTo(elements, node.id, api.isAncestorOf),
      delegationOrigin,
    });
  // A player passes by what isn't drawn and by empty landmarks; a changing tree may rest there until that changes.
  const isOpen = (node: FocusNode): boolean =>
    api.isFocusable(node.id) &&
    (delegationOrigin === DelegationOrigin.Mutation ||
      (isDelegatingLandmark(node) ? api.containerHasEnabledItems(node.id) : isWithinReach(node)));
  const isOwn = (node: FocusNode | undefined): node is FocusNode =>
    node !== undefined && dynasty?.has(node.id) === true && isOpen(node);
  const choose = (node: FocusNode, reason: DelegationReason) =>
    isDelegatingLandmark(node) ? ask(node) : { id: resolveFocusTarget(api, node.id), reason };

  const binding = api.getEnabledBindingLandmarkDescendant(id);
  const bound = binding && ask(binding);
  if (bound) return bound;

  if (landmark && fromMemory) {
    const remembered = memoryOf(landmark)
      .map((entry) => api.getElement(entry))
      .find(isOwn);
    const answer = remembered && choose(remembered, DelegationReason.MemoryDelegation);
    if (answer) return answer;
  }

  const preferredAlias = alias === true ? landmark?.delegateFocusByAlias : alias;
  if (landmark && preferredAlias !== undefined) {
    const preferred = api.getElement(preferredAlias);
    // It may lie deeper: a list has a landmark of its own.
    const isInside = preferred && api.isAncestorOf(id, preferred.id) && isOpen(preferred);
    const answer = isInside && choose(preferred, DelegationReason.AliasDelegation);
    if (answer) return answer;
  }

  const elements = cachedDescendantElements ?? (landmark?.ref ? focusElementsIn(landmark.ref) : []);
  for (const element of elements) {
    const landmarkId = landmarkIdOf(element);
    const node = api.getElement(landmarkId ?? focusableIdOf(element) ?? -1);
    if (!isOwn(node)) continue;
    if (landmarkId === undefined)
      return { id: resolveFocusTarget(api, node.id), reason: DelegationReason.FirstFoundDelegation };
    if (!isDelegatingLandmark(node)) continue;
    const answer = ask(node, elements);
    if (answer) return answer;
  }

  return landmark && !isOff(landmark)
    ? { id: resolveFocusTarget(api, id), reason: DelegationReason.DefaultDelegation }
    : undefined;
}

/** Where focus goes that a player sends to a landmark; nothing for other nodes. */
export function enterLandmark(tree: FocusTree, node: FocusNode | undefined): number | undefined {
  if (!isDelegatingLandmark(node)) return undefined;
  return resolveId(tree, node.getDelegatedFocus({ delegationOrigin: DelegationOrigin.UserInput })?.id);
}

function delegateFromRoot(tree: FocusTree): DelegationResult {
  const delegationOrigin = DelegationOrigin.Mutation;
  const bound = enabledBindingLandmarkBelow(tree, ROOT_ID)?.getDelegatedFocus({ delegationOrigin });
  if (bound) return bound;

  const elements = focusElementsIn(document.body);
  for (const element of elements) {
    const landmarkId = landmarkIdOf(element);
    const id = landmarkId ?? focusableIdOf(element);
    if (id === undefined || closestDelegator(tree, id)?.id !== ROOT_ID || !isEnabledInTree(tree, id))
      continue;
    if (landmarkId === undefined) return { id, reason: DelegationReason.FirstFoundDelegation };
    const node = tree.elements.get(id);
    const answer =
      isDelegatingLandmark(node) &&
      node.getDelegatedFocus({
        cachedDescendantElements: narrowTo(elements, id, (ancestor, below) =>
          isAncestorOf(tree, ancestor, below),
        ),
        delegationOrigin,
      });
    if (answer) return answer;
  }
  return { id: ROOT_ID, reason: DelegationReason.DefaultDelegation };
}

const keyOf = (landmark: LandmarkNode): string => landmark.landmarkKey ?? defaultLandmarkKey;

const memoryOf = (landmark: LandmarkNode): readonly IdOrAlias[] =>
  landmark.delegationMemoryStack?.get(keyOf(landmark)) ?? [];

/** Puts the newly focused node in front of a landmark's memory, unless a change of the tree placed the focus. */
export function rememberFocus(
  api: FocusRootApi,
  landmarkId: number,
  idOrAlias: IdOrAlias,
  origin: FocusOrigin,
  reason?: DelegationReason,
): void {
  if (origin === FocusOrigin.FocusTreeMutation && reason !== DelegationReason.FocusableAliasMutation) return;
  const landmark = api.getElement(landmarkId);
  if (landmark?.type !== FocusNodeType.LANDMARK) return;
  // Aliases come back with the next mount; a number that is gone never does.
  const others = memoryOf(landmark).filter(
    (entry) => entry !== idOrAlias && (typeof entry === 'string' || api.getElement(entry)),
  );
  landmark.delegationMemoryStack?.set(keyOf(landmark), [idOrAlias, ...others]);
}

/** A tree that holds only its root. */
export function createFocusTree(): FocusTree {
  const root: RootNode = {
    type: FocusNodeType.ROOT,
    id: ROOT_ID,
    disabled: false,
    hidden: false,
    ref: null,
    scrollAxis: null,
    getDelegatedFocus: () => delegateFromRoot(tree),
  };
  const tree: FocusTree = {
    elements: new Map<number, FocusNode>([[ROOT_ID, root]]),
    children: new Map(),
    parents: new Map(),
    aliases: new Map(),
    shortcuts: new Map(),
    bindingLandmarkStack: [],
    bindingLandmarkDescendants: new Map(),
    grids: new Map(),
  };
  return tree;
}
