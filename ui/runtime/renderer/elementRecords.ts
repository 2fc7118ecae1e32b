import { currentValue } from '../facets/currentValue';
import { type Facet, isFacet, NO_VALUE, type Unsubscribe } from '../facets/values';
import { writeStyle } from './browserBridge';
import { createHostElement, type HostElement } from './elementTags';
import { eventNames, removeProperty, toText, type Writer, writerOf, writeTextNode } from './propertyBindings';

export type Properties = Readonly<Record<string, unknown>>;
type Bindings = Record<string, Unsubscribe | undefined>;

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

type Style = Properties | undefined;

const listenerOf = (value: unknown) => value as EventListener;
const markupOf = (value: unknown) => (value as { __html: string } | undefined)?.__html ?? '';

/**
 * Makes an element with everything that is known of it. It observes nothing yet: a render that throws
 * drops its elements without a word, and their observations would never end.
 */
export function createElementContainer(type: string, properties: Properties): ElementContainer {
  if (type === 'fast-text') {
    const text = currentValue(properties.text);
    return createContainer(document.createTextNode(text === NO_VALUE ? '' : toText(text)));
  }
  const element = createHostElement(type);
  for (const name in properties) if (name !== 'value') writeInitial(element, name, properties[name]);
  // Last, since the type decides what a value may be.
  writeInitial(element, 'value', properties.value);
  return createContainer(element);
}

function writeInitial(element: HostElement, name: string, property: unknown): void {
  if (property === undefined) return;
  const write = writerOf(name);
  if (write) {
    const value = currentValue(property);
    if (value !== NO_VALUE) write(element, value);
  } else if (name === 'style') {
    for (const [key, part] of Object.entries(property as Properties)) {
      const value = currentValue(part);
      if (value !== undefined && value !== NO_VALUE) writeStyle(element.style, key, value);
    }
  } else if (eventNames[name]) element.addEventListener(eventNames[name], listenerOf(property));
  else if (name === 'dangerouslySetInnerHTML') element.innerHTML = markupOf(property);
}

export function hasFacets(properties: Properties): boolean {
  for (const name in properties) if (isFacet(properties[name])) return true;
  return properties.style !== undefined && Object.values(properties.style as Properties).some(isFacet);
}

/** Starts to observe the facets among the properties of a mounted element. */
export function observeProperties(record: ElementContainer, type: string, properties: Properties): void {
  if (type === 'fast-text') {
    bindText(record, properties.text);
    return;
  }
  for (const name in properties) {
    const value = properties[name];
    const write = isFacet(value) && writerOf(name);
    if (write) bindProperty(record, name, write, value);
  }
  const style = properties.style as Style;
  for (const key in style) if (isFacet(style[key])) bindStyle(record, key, style[key]);
}

function bindText(record: ElementContainer, text: unknown): void {
  const node = record.element as Text;
  if (isFacet(text)) {
    record.bindings ??= {};
    record.bindings.text = text.observe((value) => writeTextNode(node, value));
  } else writeTextNode(node, text);
}

function bindProperty(record: ElementContainer, name: string, write: Writer, facet: Facet<unknown>): void {
  const element = record.element as HostElement;
  record.bindings ??= {};
  record.bindings[name] = facet.observe((value) => write(element, value));
}

function bindStyle(record: ElementContainer, key: string, facet: Facet<unknown>): void {
  const { style } = record.element as HostElement;
  record.styleUnsubscribers ??= {};
  record.styleUnsubscribers[key] = facet.observe((value) => writeStyle(style, key, value));
}

function endBinding(bindings: Bindings | null, name: string): void {
  if (!bindings?.[name]) return;
  bindings[name]();
  bindings[name] = undefined;
}

/** Starts what takes the place of a binding before that ends: the game goes on sending what both read. */
function replaceBinding(bindings: Bindings | null, name: string, start: () => void): void {
  const end = bindings?.[name];
  if (bindings) bindings[name] = undefined;
  try {
    start();
  } finally {
    end?.();
  }
}

export function updateElementContainer(
  record: ElementContainer,
  type: string,
  before: Properties,
  after: Properties,
): void {
  // React updates each new element that is to observe something, too
  if (before === after) return;
  if (type === 'fast-text') {
    if (before.text !== after.text)
      replaceBinding(record.bindings, 'text', () => bindText(record, after.text));
    return;
  }
  if (before.style !== after.style) updateStyle(record, before.style as Style, after.style as Style);
  for (const name in before) if (!(name in after)) updateProperty(record, name, before[name], undefined);
  for (const name in after) if (name !== 'value') updateProperty(record, name, before[name], after[name]);
  if ('value' in after) updateProperty(record, 'value', before.value, after.value);
}

function updateProperty(record: ElementContainer, name: string, before: unknown, after: unknown): void {
  if (before === after) return;
  const element = record.element as HostElement;
  const write = writerOf(name);
  const eventName = eventNames[name];
  if (write)
    replaceBinding(record.bindings, name, () => {
      if (after === undefined) removeProperty(element, name);
      else if (isFacet(after)) bindProperty(record, name, write, after);
      else write(element, after);
    });
  else if (eventName) {
    if (before) element.removeEventListener(eventName, listenerOf(before));
    if (after) element.addEventListener(eventName, listenerOf(after));
  } else if (name === 'dangerouslySetInnerHTML') element.innerHTML = markupOf(after);
}

/** A key that the new style lacks keeps its last value on the element. */
function updateStyle(record: ElementContainer, before: Style = {}, after: Style = {}): void {
  for (const key in before) if (!(key in after)) endBinding(record.styleUnsubscribers, key);
  for (const key in after) {
    const value = after[key];
    if (value === before[key]) continue;
    replaceBinding(record.styleUnsubscribers, key, () => {
      if (isFacet(value)) bindStyle(record, key, value);
      else if (value !== undefined) writeStyle((record.element as HostElement).style, key, value);
    });
  }
}

export function addChild(parent: ElementContainer, child: ElementContainer | TextContainer): void {
  if (!isElementContainer(child)) return;
  parent.children ??= new Set();
  parent.children.add(child);
}

/** Ends every binding of the child and of all below it: React reports only the topmost removed element. */
export function cleanupElementContainer(parent: ElementContainer, child: ElementContainer): void {
  parent.children?.delete(child);
  endAllBindings(child);
}

function endAllBindings(record: ElementContainer): void {
  for (const key in record.styleUnsubscribers) endBinding(record.styleUnsubscribers, key);
  for (const child of record.children ?? []) endAllBindings(child);
  record.children = null;
  for (const name in record.bindings) endBinding(record.bindings, name);
}
