import { createContext, type PropsWithChildren } from 'react';
import { useFacetState } from '#runtime/facets/hooks';
import { useDisplayIf } from '#runtime/renderer/display';
import './dragOverlay.css';
import { IsDraggingContext } from './isDragging';

/** Told whether a row is being dragged. */
export const DragOverlayContext = createContext((_isDragging: boolean) => {});

/** Keeps the pointer off the page while a row inside it is being dragged. */
export function DragOverlayProvider({ children }: PropsWithChildren) {
  const [isDragging, setIsDragging] = useFacetState(false);
  return (
    <DragOverlayContext value={setIsDragging}>
      <IsDraggingContext value={isDragging}>{children}</IsDraggingContext>
      <fast-div className="drag-overlay" style={{ display: useDisplayIf(isDragging) }} />
    </DragOverlayContext>
  );
}
