import { UNLIMITED_LENGTH, writeLink } from './browserBridge';
import type { HostElement } from './elementTags';

export type Writer = (element: HostElement, value: unknown) => void;

export const toText = (value: unknown): string =>
  value === null || value === undefined ? '' : String(value);

function writeAttribute(element: Element, name: string, value: unknown): void {
  if (value === null || value === undefined || value === false) element.removeAttribute(name);
  else element.setAttribute(name, value === true ? '' : String(value));
}

const attributeWriter =
  (name: string): Writer =>
  (element, value) =>
    writeAttribute(element, name, value);

const sameNameAttributes =
  'loop href target disabled type d fill height stroke x width y cx cy r rx ry x1 x2 y1 y2 points offset ' +
  'data-droppable data-narrate data-narrate-as data-narrate-before data-narrate-after data-testid data-x-ray ' +
  'cohinline rows viewBox';

/** How each bindable property reaches the document, whether it is plain or a facet's. */
const writers = new Map<string, Writer>(
  Object.entries({
    ...Object.fromEntries(sameNameAttributes.split(' ').map((name) => [name, attributeWriter(name)])),
    autoPlay: attributeWriter('autoplay'),
    strokeWidth: attributeWriter('stroke-width'),
    fillOpacity: attributeWriter('fill-opacity'),
    strokeOpacity: attributeWriter('stroke-opacity'),
    strokeLinecap: attributeWriter('stroke-linecap'),
    strokeLinejoin: attributeWriter('stroke-linejoin'),
    stopColor: attributeWriter('stop-color'),
    stopOpacity: attributeWriter('stop-opacity'),
    fontFamily: attributeWriter('font-family'),
    fontSize: attributeWriter('font-size'),
    xLinkHref: (element, value) => writeLink(element, typeof value === 'string' ? value : null),
    className: (element, value) => element.setAttribute('class', toText(value)),
    id: (element, value) => {
      element.id = toText(value);
    },
    src: (element, value) => {
      (element as HTMLImageElement).src = toText(value);
    },
    maxLength: (element, value) => {
      (element as HTMLInputElement).maxLength = Math.min(Number(value ?? UNLIMITED_LENGTH), UNLIMITED_LENGTH);
    },
    value: (element, value) => {
      const field = element as HTMLInputElement;
      // A half-typed number would otherwise empty the field.
      if (field.type === 'number' && Number.isNaN(Number.parseFloat(String(value)))) return;
      field.value = toText(value);
      writeAttribute(field, 'value', value);
    },
  }),
);

/** Nothing for a property that cannot be bound. */
export const writerOf = (property: string): Writer | undefined => writers.get(property);

/** For a property that a later render drops: a field keeps what was typed into it. */
export function removeProperty(element: HostElement, property: string): void {
  if (property === 'value' || property === 'src' || property === 'maxLength')
    element.removeAttribute(property);
  else writers.get(property)?.(element, undefined);
}

export function writeTextNode(node: Text, value: unknown): void {
  // The node stays and only its data changes: a new node would cost a layout of its own.
  node.data = toText(value);
}

export const eventNames: Readonly<Record<string, string>> = Object.fromEntries(
  (
    'onClick onFocus onBlur onMouseDown onMouseMove onMouseUp onMouseEnter onMouseLeave onTouchStart onTouchMove ' +
    'onTouchEnd onKeyPress onKeyDown onKeyUp'
  )
    .split(' ')
    .map((property) => [property, property.slice(2).toLowerCase()]),
);
