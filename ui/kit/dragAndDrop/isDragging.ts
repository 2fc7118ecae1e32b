import { createContext, useContext } from 'react';
import type { Facet } from '../../runtime/facets/values';

export const IsDraggingContext = createContext<Facet<boolean> | null>(null);

/** Whether a row of the list around is being dragged; null where nothing can be. */
export const useIsDragging = () => useContext(IsDraggingContext);
