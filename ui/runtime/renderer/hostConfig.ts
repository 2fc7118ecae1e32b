/*
 * Carries out React's commits on the document while keeping the element records in step with it.
 * During a render, instances are only built and joined together; `hasFacets` then decides whether
 * `commitMount` follows, and that is where observing begins. Later commits compare the old and new
 * properties through `commitUpdate`, and a removal ends the bindings of the removed subtree. The
 * placement hooks share three helpers, so a record and its node enter or leave their parent
 * together.
 */
import { createContext } from 'react';
import type { HostConfig } from 'react-reconciler';
import { DiscreteEventPriority, NoEventPriority } from 'react-reconciler/constants';
import {
  addChild,
  cleanupElementContainer,
  createElementContainer,
  type ElementContainer,
  hasFacets,
  isElementContainer,
  observeProperties,
  type Properties,
  type TextContainer,
  updateElementContainer,
} from './elementRecords';
import { writeTextNode } from './propertyBindings';

type Child = ElementContainer | TextContainer;
/**
 * Container and instance are the same record type, which lets `append`, `insert` and `remove`
 * serve roots, portals and ordinary elements alike.
 */
type Config = HostConfig<
  string,
  Properties,
  ElementContainer,
  ElementContainer,
  TextContainer,
  never,
  never,
  never,
  never,
  Node,
  object,
  never,
  ReturnType<typeof setTimeout>,
  -1,
  null,
  null,
  null,
  never,
  never,
  never
>;

/**
 * One shared object: React compares host contexts by identity, so a new object for each call would
 * count as a change at each level.
 */
const noContext = {};
const doNothing = () => {};
const never = () => false;
/**
 * React stores and reads this through the two priority hooks below; `resolveUpdatePriority` does
 * not consult it.
 */
let currentPriority: number = NoEventPriority;

/**
 * Also called to move a child that is already in place: the set ignores the second entry and the
 * DOM moves the node, so its bindings run on.
 */
function append(parent: ElementContainer, child: Child): void {
  addChild(parent, child);
  parent.element.appendChild(child.element);
}

/**
 * The sibling matters to the DOM alone. The set of children keeps no such order, since it only
 * serves to find bindings when they end.
 */
function insert(parent: ElementContainer, child: Child, before: Child): void {
  addChild(parent, child);
  parent.element.insertBefore(child.element, before.element);
}

/**
 * A plain text has no bindings and was never put into the parent's set, so only its node has to
 * go.
 */
function remove(parent: ElementContainer, child: Child): void {
  if (isElementContainer(child)) cleanupElementContainer(parent, child);
  parent.element.removeChild(child.element);
}

/** Everything that React asks of a renderer, over our element records. */
export const setupHostConfig = (): Config => ({
  rendererPackageName: 'brickmoor-interface',
  rendererVersion: '1.0.0',
  extraDevToolsConfig: null,
  isPrimaryRenderer: true,
  warnsIfNotActing: false,
  supportsMutation: true,
  supportsPersistence: false,
  supportsHydration: false,

  // The context carries no SVG flag, because `createHostElement` takes the namespace from the tag
  // name alone.
  getRootHostContext: () => noContext,
  getChildHostContext: () => noContext,
  shouldSetTextContent: never,
  createTextInstance: (text) => ({ element: document.createTextNode(text) }),
  createInstance: createElementContainer,
  appendInitialChild: append,
  // True asks for `commitMount`, where the facets are observed.
  finalizeInitialChildren: (_record, _type, properties) => hasFacets(properties),
  // Refs therefore receive the DOM node, not the record.
  getPublicInstance: (record) => record.element,

  prepareForCommit: () => null,
  resetAfterCommit: doNothing,
  preparePortalMount: doNothing,
  commitMount: observeProperties,
  commitUpdate: updateElementContainer,
  commitTextUpdate: (record, _before, text) => writeTextNode(record.element, text),
  appendChild: append,
  appendChildToContainer: append,
  insertBefore: insert,
  insertInContainerBefore: insert,
  removeChild: remove,
  removeChildFromContainer: remove,
  // React calls this before a root gets its first content, so nodes already standing there vanish.
  // No binding ends here; that is the work of `remove`.
  clearContainer: (root) => {
    root.element.textContent = '';
  },
  resetTextContent: (record) => {
    record.element.textContent = '';
  },
  detachDeletedInstance: doNothing,

  // The record of a "fast-text" holds a text node, which has no `style`; the optional chaining
  // passes over it.
  hideInstance: ({ element }) => (element as HTMLElement).style?.setProperty('display', 'none', 'important'),
  unhideInstance: ({ element }) => void (element as HTMLElement).style?.removeProperty('display'),
  // The node stays in its place, and React hands the text back when it is to be shown again.
  hideTextInstance: (record) => writeTextNode(record.element, ''),
  unhideTextInstance: (record, text) => writeTextNode(record.element, text),

  // Always the highest, whatever React holds for current: a state set in an effect would otherwise wait for
  // a later task, and the document would lag behind the facets.
  resolveUpdatePriority: () => DiscreteEventPriority,
  getCurrentUpdatePriority: () => currentPriority,
  setCurrentUpdatePriority: (priority) => {
    currentPriority = priority;
  },
  scheduleTimeout: (callback, delay) => setTimeout(callback, delay),
  cancelTimeout: (timer) => clearTimeout(timer),
  noTimeout: -1,
  supportsMicrotasks: true,
  scheduleMicrotask: queueMicrotask,

  // React reads the rest without using it here: there are no forms, transitions or suspended commits.
  NotPendingTransition: null,
  HostTransitionContext: createContext<null>(null) as never,
  resetFormInstance: doNothing,
  requestPostPaintCallback: doNothing,
  shouldAttemptEagerTransition: never,
  trackSchedulerEvent: doNothing,
  resolveEventType: () => null,
  resolveEventTimeStamp: () => -1.1,
  // Prints nothing itself: it returns the console method with its arguments bound, for React to
  // call later.
  bindToConsole: (method, args) =>
    (console[method as 'error'] as (...values: unknown[]) => void).bind(console, ...(args as unknown[])),
  maySuspendCommit: never,
  maySuspendCommitOnUpdate: never,
  maySuspendCommitInSyncRender: never,
  suspendOnActiveViewTransition: doNothing,
  getSuspendedCommitReason: () => null,
  // True means that the instance is ready, so React does not wait for it.
  preloadInstance: () => true,
  startSuspendingCommit: () => null,
  suspendInstance: doNothing,
  waitForCommitToBeReady: () => null,
  getInstanceFromNode: () => null,
  beforeActiveInstanceBlur: doNothing,
  afterActiveInstanceBlur: doNothing,
  prepareScopeUpdate: doNothing,
  getInstanceFromScope: () => null,
});
