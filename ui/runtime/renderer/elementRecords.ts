import { type Facet, isFacet, NO_VALUE, type Unsubscribe } from '../facets/values';
import { writeStyle } from './browserBridge';
import { createHostElement, type HostElement } from './elementTags';
import { eventNames, isBindable, removeProperty, writeProperty, writeTextNode } from './propertyBindings';

export type Properties = Readonly<Record<string, unknown>>;
type Bindings = Map<string, Unsubscribe>;

/** What the renderer keeps for each element, and for a text whose content is bound. */
export interface ElementContainer {
  readonly element: HostElement | Text;
  /** Those below it that may hold bindings; made with the first one. */
  children: Set<ElementContainer> | null;
  /** The ends of its facet bindings, by property. */
  bindings: Bindings | null;
  styleUnsubscribers: Bindings | null;
}

/** A plain text: nothing of it can be bound. */
export interface TextContainer {
  readonly element: Text;
}

export const isElementContainer = (record: ElementContainer | TextContainer): record is ElementContainer =>
  'children' in record;

export const createContainer = (element: HostElement | Text): ElementContainer => ({
  element,
  children: null,
  bindings: null,
  styleUnsubscribers: null,
});

type StyleProperties = Readonly<Record<string, unknown>> | undefined;
type Write = (value: unknown) => void;

const listenerOf = (value: unknown) => value as EventListener;
const markupOf = (value: unknown) => (value as { __html: string } | undefined)?.__html ?? '';

/**
 * Makes an element with everything that is known of it. It observes nothing yet: a render that throws
 * drops its elements without a word, and their observations would never end.
 */
export function createElementContainer(type: string, properties: Properties): ElementContainer {
  if (type === 'fast-text') {
    const node = document.createTextNode('');
    writeKnown(properties.text, (value) => writeTextNode(node, value));
    return createContainer(node);
  }
  const element = createHostElement(type);
  for (const name in properties) {
    const value = properties[name];
    if (value === undefined || name === 'value') continue;
    if (isBindable(name)) writeKnown(value, (known) => writeProperty(element, name, known));
    else if (eventNames[name]) element.addEventListener(eventNames[name], listenerOf(value));
    else if (name === 'style') {
      for (const [key, part] of Object.entries(value as Properties))
        if (part !== undefined) writeKnown(part, (known) => writeStyle(element.style, key, known));
    } else if (name === 'dangerouslySetInnerHTML') element.innerHTML = markupOf(value);
  }
  // Last, since the type decides what a value may be.
  if (properties.value !== undefined)
    writeKnown(properties.value, (known) => writeProperty(element, 'value', known));
  return createContainer(element);
}

function writeKnown(value: unknown, write: Write): void {
  const known = isFacet(value) ? value.get() : value;
  if (known !== NO_VALUE) write(known);
}

export function hasFacets(properties: Properties): boolean {
  for (const name in properties) {
    const value = properties[name];
    if (isFacet(value)) return true;
    if (name === 'style' && value && Object.values(value).some(isFacet)) return true;
  }
  return false;
}

/** Starts to observe the facets among the properties of a mounted element. */
export function observeProperties(record: ElementContainer, type: string, properties: Properties): void {
  if (type === 'fast-text') {
    bindText(record, properties.text);
    return;
  }
  const element = record.element as HostElement;
  for (const name in properties) {
    const value = properties[name];
    if (isFacet(value) && isBindable(name)) bindProperty(record, element, name, value);
  }
  const style = properties.style as StyleProperties;
  for (const key in style) if (isFacet(style[key])) bindStyle(record, element, key, style[key]);
}

function bindText(record: ElementContainer, text: unknown): void {
  const node = record.element as Text;
  if (isFacet(text))
    addBinding(
      record,
      'text',
      text.observe((value) => writeTextNode(node, value)),
    );
  else writeTextNode(node, text);
}

function bindProperty(
  record: ElementContainer,
  element: HostElement,
  name: string,
  facet: Facet<unknown>,
): void {
  addBinding(
    record,
    name,
    facet.observe((value) => writeProperty(element, name, value)),
  );
}

function bindStyle(record: ElementContainer, element: HostElement, key: string, facet: Facet<unknown>): void {
  record.styleUnsubscribers ??= new Map();
  record.styleUnsubscribers.set(
    key,
    facet.observe((value) => writeStyle(element.style, key, value)),
  );
}

function addBinding(record: ElementContainer, name: string, stop: Unsubscribe): void {
  record.bindings ??= new Map();
  record.bindings.set(name, stop);
}

function endBinding(bindings: Bindings | null, name: string): void {
  bindings?.get(name)?.();
  bindings?.delete(name);
}

export function updateElementContainer(
  record: ElementContainer,
  type: string,
  before: Properties,
  after: Properties,
): void {
  if (type === 'fast-text') {
    if (before.text === after.text) return;
    endBinding(record.bindings, 'text');
    bindText(record, after.text);
    return;
  }
  const element = record.element as HostElement;
  if (before.style !== after.style)
    updateStyle(record, element, before.style as StyleProperties, after.style as StyleProperties);
  for (const name in before)
    if (!(name in after)) updateProperty(record, element, name, before[name], undefined);
  for (const name in after)
    if (name !== 'value') updateProperty(record, element, name, before[name], after[name]);
  if ('value' in after) updateProperty(record, element, 'value', before.value, after.value);
}

function updateProperty(
  record: ElementContainer,
  element: HostElement,
  name: string,
  before: unknown,
  after: unknown,
): void {
  if (before === after) return;
  const eventName = eventNames[name];
  if (isBindable(name)) {
    endBinding(record.bindings, name);
    if (after === undefined) removeProperty(element, name);
    else if (isFacet(after)) bindProperty(record, element, name, after);
    else writeProperty(element, name, after);
  } else if (eventName) {
    if (before) element.removeEventListener(eventName, listenerOf(before));
    if (after) element.addEventListener(eventName, listenerOf(after));
  } else if (name === 'dangerouslySetInnerHTML') element.innerHTML = markupOf(after);
}

/** A key that the new style lacks keeps its last value on the element. */
function updateStyle(
  record: ElementContainer,
  element: HostElement,
  before: StyleProperties = {},
  after: StyleProperties = {},
): void {
  for (const key in before) if (before[key] !== after[key]) endBinding(record.styleUnsubscribers, key);
  for (const key in after) {
    const value = after[key];
    if (value === before[key] || value === undefined) continue;
    if (isFacet(value)) bindStyle(record, element, key, value);
    else writeStyle(element.style, key, value);
  }
}

export function addChild(parent: ElementContainer, child: ElementContainer | TextContainer): void {
  if (!isElementContainer(child)) return;
  parent.children ??= new Set();
  parent.children.add(child);
}

/** Ends every binding of the child and of all below it: React reports only the topmost removed element. */
export function cleanupElementContainer(parent: ElementContainer | null, child: ElementContainer): void {
  parent?.children?.delete(child);
  for (const bindings of [child.styleUnsubscribers, child.bindings]) {
    for (const stop of bindings?.values() ?? []) stop();
    bindings?.clear();
  }
  for (const grandchild of child.children ?? []) cleanupElementContainer(null, grandchild);
  child.children = null;
}
