// The element types that components may use: `jsxImportSource` of the compiler points here.
import type { ReactElement, JSX as ReactJSX, ReactNode, Ref } from 'react';
import type { FacetOr } from '../facets/hooks';
import type { PixelKey } from './browserBridge';

export { Fragment, jsx, jsxs } from 'react/jsx-runtime';

/**
 * `Bindable<number>` admits 5, a facet of numbers, a facet that at times holds undefined, and
 * plain undefined, which counts as not given.
 */
type Bindable<T> = FacetOr<T> | FacetOr<T | undefined> | undefined;
/**
 * Null and undefined remove an attribute, or become empty text where text is written. The name
 * hides the DOM's `Text` in this module, hence `globalThis.Text` further down.
 */
type Text = Bindable<string | number | null>;
/**
 * For attributes, true is written as an empty value and false removes the attribute; the word
 * "false" never appears in the document.
 */
type Switch = Bindable<boolean>;
/**
 * Handlers cannot be facets, and they receive the browser's own events instead of React's
 * synthetic ones.
 */
type Handler<E extends Event> = ((event: E) => void) | undefined;

/**
 * Keeps the names whose value is a string: `color` stays, while `length` and `setProperty` fall
 * out. The `& string` below then drops the numeric index.
 */
type CssKey = {
  [K in keyof CSSStyleDeclaration]: CSSStyleDeclaration[K] extends string ? K : never;
}[keyof CSSStyleDeclaration];
/**
 * Pixel keys take bare numbers: `leftPX: 3` reaches the element as `left: 3px`.
 */
export type Style = { readonly [K in CssKey & string]?: Text } & {
  readonly [K in PixelKey]?: Bindable<number>;
};

/**
 * `E` only types the ref.
 */
interface ElementProperties<E extends Element> {
  children?: ReactNode;
  ref?: Ref<E>;
  style?: Style;
  /** Markup as it stands: never texts of the game or of players. */
  dangerouslySetInnerHTML?: { __html: string };

  /**
   * Declaring a bindable property here is not enough: without a writer of the same name in
   * `propertyBindings`, the renderer passes over it silently.
   */
  className?: Text;
  id?: Text;
  'data-testid'?: Text;
  'data-droppable'?: Text | Switch;
  'data-narrate'?: Text | Switch;
  'data-narrate-as'?: Text;
  'data-narrate-before'?: Text;
  'data-narrate-after'?: Text;
  'data-x-ray'?: Text | Switch;
  cohinline?: Switch;

  /**
   * Listeners sit on the element itself. Since native focus and blur do not bubble, `onFocus` and
   * `onBlur` do not hear those of a child.
   */
  onClick?: Handler<MouseEvent>;
  onFocus?: Handler<FocusEvent>;
  onBlur?: Handler<FocusEvent>;
  onMouseDown?: Handler<MouseEvent>;
  onMouseMove?: Handler<MouseEvent>;
  onMouseUp?: Handler<MouseEvent>;
  onMouseEnter?: Handler<MouseEvent>;
  onMouseLeave?: Handler<MouseEvent>;
  onTouchStart?: Handler<TouchEvent>;
  onTouchMove?: Handler<TouchEvent>;
  onTouchEnd?: Handler<TouchEvent>;
  onKeyPress?: Handler<KeyboardEvent>;
  onKeyDown?: Handler<KeyboardEvent>;
  onKeyUp?: Handler<KeyboardEvent>;
}

interface LinkProperties extends ElementProperties<HTMLAnchorElement> {
  href?: Text;
  target?: Text;
}
interface MediaProperties<E extends Element> extends ElementProperties<E> {
  src?: Text;
  width?: Text;
  height?: Text;
  autoPlay?: Switch;
  loop?: Switch;
}
interface FieldProperties<E extends Element> extends ElementProperties<E> {
  value?: Text;
  type?: Text;
  disabled?: Switch;
  /**
   * A facet that holds undefined lifts the limit, and larger numbers are cut to
   * `UNLIMITED_LENGTH`.
   */
  maxLength?: Bindable<number>;
  rows?: Bindable<number>;
}
/**
 * One set for all SVG tags, so the compiler accepts `r` on a `rect` too.
 */
interface SvgProperties extends ElementProperties<SVGElement> {
  viewBox?: Text;
  d?: Text;
  fill?: Text;
  stroke?: Text;
  width?: Text;
  height?: Text;
  x?: Text;
  y?: Text;
  cx?: Text;
  cy?: Text;
  r?: Text;
  rx?: Text;
  ry?: Text;
  x1?: Text;
  x2?: Text;
  y1?: Text;
  y2?: Text;
  points?: Text;
  offset?: Text;
  xLinkHref?: Text;
  strokeWidth?: Text;
  strokeOpacity?: Text;
  strokeLinecap?: Text;
  strokeLinejoin?: Text;
  fillOpacity?: Text;
  stopColor?: Text;
  stopOpacity?: Text;
  fontFamily?: Text;
  fontSize?: Text;
}

interface HtmlElements {
  a: LinkProperties;
  div: ElementProperties<HTMLElement>;
  p: ElementProperties<HTMLElement>;
  span: ElementProperties<HTMLElement>;
  img: MediaProperties<HTMLImageElement>;
  input: FieldProperties<HTMLInputElement>;
  textarea: FieldProperties<HTMLTextAreaElement>;
}
/**
 * Must agree with the names in `elementTags`: a tag missing there would be made as an HTML element
 * and draw nothing.
 */
type SvgName =
  | 'svg'
  | 'circle'
  | 'ellipse'
  | 'line'
  | 'path'
  | 'rect'
  | 'foreignObject'
  | 'use'
  | 'polyline'
  | 'polygon'
  | 'linearGradient'
  | 'radialGradient'
  | 'stop'
  | 'pattern';

/**
 * The key mapping gives each entry of `HtmlElements` a twin, such as `fast-div` for `div`; `style`
 * and `video` have none.
 */
type Elements = HtmlElements & { [K in keyof HtmlElements as `fast-${K}`]: HtmlElements[K] } & {
  [K in SvgName | `fast-${SvgName}` | 'fast-svg-text' | 'text' | 'symbol' | 'g' | 'defs']: SvgProperties;
} & {
  /** A text node that follows a facet. */
  'fast-text': { text: Text; ref?: Ref<globalThis.Text> };
  style: ElementProperties<HTMLStyleElement>;
  video: MediaProperties<HTMLVideoElement>;
};

export declare namespace JSX {
  type Element = ReactElement;
  type ElementType = ReactJSX.ElementType;
  type ElementClass = ReactJSX.ElementClass;
  type ElementAttributesProperty = ReactJSX.ElementAttributesProperty;
  type ElementChildrenAttribute = ReactJSX.ElementChildrenAttribute;
  type LibraryManagedAttributes<C, P> = ReactJSX.LibraryManagedAttributes<C, P>;
  type IntrinsicAttributes = ReactJSX.IntrinsicAttributes;
  // A tag that is not listed fails to compile. The intersection adds `key`.
  type IntrinsicElements = { [K in keyof Elements]: Elements[K] & ReactJSX.IntrinsicAttributes };
}
