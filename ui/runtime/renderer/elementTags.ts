const SVG_NAMESPACE = 'http://www.w3.org/2000/svg';

// Plain and "fast-" tags make the same elements; the prefix only tells that facets are bound.
const svgNames =
  'svg circle ellipse line path rect foreignObject use polyline polygon linearGradient radialGradient stop pattern';
const svgTags = new Map([
  ...svgNames.split(' ').flatMap((name) => [[name, name] as const, [`fast-${name}`, name] as const]),
  ['fast-svg-text', 'text'],
  ['text', 'text'],
  ['symbol', 'symbol'],
  ['g', 'g'],
  ['defs', 'defs'],
]);

export type HostElement = HTMLElement | SVGElement;

/** SVG names go first: "text" is an SVG element, "fast-text" a text node that never comes here. */
export function createHostElement(type: string): HostElement {
  const svgName = svgTags.get(type);
  if (svgName !== undefined) return document.createElementNS(SVG_NAMESPACE, svgName) as SVGElement;
  return document.createElement(type.startsWith('fast-') ? type.slice(5) : type);
}
