import { createContext, type PropsWithChildren } from 'react';
import { useFacetMap, useFacetState } from '../../runtime/facets/hooks';
import './dragOverlay.css';

/** Told whether a row is being dragged. */
export const DragOverlayContext = createContext((_isDragging: boolean) => {});

/** Keeps the pointer off the page while a row inside it is being dragged. */
export function DragOverlayProvider({ children }: PropsWithChildren) {
  const [isDragging, setIsDragging] = useFacetState(false);
  const display = useFacetMap((isShown) => (isShown ? '' : 'none'), [], [isDragging]);
  return (
    <DragOverlayContext value={setIsDragging}>
      {children}
      <fast-div className="drag-overlay" style={{ display }} />
    </DragOverlayContext>
  );
}
