import { createFacet, type Facet } from '../../facets/values';

export interface WindowSize {
  width: number;
  height: number;
}

const measure = (): WindowSize => ({ width: window.innerWidth, height: window.innerHeight });

const size = createFacet({ initialValue: measure() });
// for the page's life: the value must be right while nobody observes it, too
window.addEventListener('resize', () => size.set(measure()));

/** Inner size of the window in pixels. */
export const windowSize: Facet<WindowSize> = size;
