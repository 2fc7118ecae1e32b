import { createContext, type PropsWithChildren, useContext, useEffect, useRef, useState } from 'react';
import { FocusGroup } from '#focus/focusGroup';
import { Shortcut } from '#primitives/shortcut';
import { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { Mount } from '#runtime/facets/components';
import { useFacetEffect, useFacetMemo, useFacetRef } from '#runtime/facets/hooks';
import { createStaticFacet } from '#runtime/facets/values';
import { useWindowEvent } from '#runtime/facets/windowEvent';
import { useIsPointerInputMouse } from '#runtime/services/devices/deviceContexts';
import { createDragAndDrop, type DragAndDrop } from './dragAndDrop';
import { DragOverlayContext } from './dragOverlay';
import { createRegister, type Draggable, type Droppable } from './dragRecords';
import { IsDraggingContext } from './isDragging';

const DragAndDropContext = createContext<DragAndDrop | null>(null);
export const DraggablesContext = createContext(createStaticFacet(createRegister<Draggable>()));
export const DroppablesContext = createContext(createStaticFacet(createRegister<Droppable>()));

const putBackButton = { button: GamepadButton.B };

/** The operations on the list around; null where nothing can be dragged. */
export const useDragAndDrop = () => useContext(DragAndDropContext);

/** Lets the player reorder the rows inside it. */
export function DragAndDropProvider({ children }: PropsWithChildren) {
  const [dragAndDrop] = useState(createDragAndDrop);
  const { draggables, droppables } = dragAndDrop;
  const isDragging = useFacetMemo(
    (rows) => Object.values(rows).some(({ dragging }) => dragging),
    [],
    [draggables],
  );

  const isPointerMouse = useFacetRef(useIsPointerInputMouse(), false);
  const lastPlace = useRef<string>(undefined);
  useWindowEvent('mousemove', ({ clientX, clientY }) => {
    const place = `${clientX} ${clientY}`;
    // a list that scrolls under a resting mouse makes its events, too
    if (place !== (lastPlace.current ?? place)) dragAndDrop.focusDragStop();
    lastPlace.current = place;
    // a finger makes a mouse's events, too
    if (isPointerMouse.current) dragAndDrop.pointerDragMove(clientX, clientY);
  });
  useWindowEvent('touchmove', ({ changedTouches }) => {
    const touch = dragAndDrop.findHolder(changedTouches);
    if (touch) dragAndDrop.pointerDragMove(touch.clientX, touch.clientY);
  });
  useWindowEvent('touchstart', dragAndDrop.focusDragStop);
  useWindowEvent('mouseup', dragAndDrop.drop);
  useWindowEvent('touchend', ({ touches }) => {
    if (!dragAndDrop.findHolder(touches)) dragAndDrop.drop();
  });
  // the device took the finger for a gesture of its own: nothing will end the drag any more
  useWindowEvent('touchcancel', ({ touches }) => {
    if (!dragAndDrop.findHolder(touches)) dragAndDrop.putBack();
  });

  const coverPage = useContext(DragOverlayContext);
  useFacetEffect(coverPage, [coverPage], [isDragging]);
  useEffect(() => () => coverPage(false), [coverPage]);

  return (
    <DragAndDropContext value={dragAndDrop}>
      <DraggablesContext value={draggables}>
        <DroppablesContext value={droppables}>
          <IsDraggingContext value={isDragging}>
            <FocusGroup>
              <Mount when={isDragging}>
                {/* in the place of the way back: a screen that is left with a row in hand forgets the move */}
                <Shortcut options={putBackButton} onClick={dragAndDrop.putBack} />
              </Mount>
              {children}
            </FocusGroup>
          </IsDraggingContext>
        </DroppablesContext>
      </DraggablesContext>
    </DragAndDropContext>
  );
}
