import { createContext, useContext } from 'react';
import type { Facet } from '#runtime/facets/values';

export const IsDraggingContext = createContext<Facet<boolean> | null>(null);

/** Whether a row is being dragged, in the list around or else anywhere on the page; null where nothing can be. */
export const useIsDragging = () => useContext(IsDraggingContext);
