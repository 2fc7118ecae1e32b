/*
 * Makes a pack row draggable and a drop target at once, and draws it while it is held or pushed
 * aside. Dragging and dropping are passed on to the reorder object, which decides what a move
 * does; here their state is only turned into styles. Three nested elements each carry a transform
 * of their own: the outer one lifts the held row, the middle one follows the drag, and the inner
 * one makes room for another row. One element could not do this, since a later transform would
 * replace an earlier one.
 */
import { type ReactNode, useRef } from 'react';
import { useDraggable, useDroppable } from '#kit/dragAndDrop/draggableRow';
import { ListItem } from '#kit/lists/listItem';
import { useFacetMap } from '#runtime/facets/hooks';
import { useRemToPx } from '#runtime/services/scale/guiScale';
import type { PackReorder } from '../packReorder';
import { DragHandle } from './dragHandle';
import type { PackRow } from './packList';
import './reorderableRow.css';

/** How a held row lies above the others, in rem. */
const LIFT = { x: -0.4, y: -0.8 };

interface ReorderableRowProps extends Pick<PackRow, 'packId' | 'index' | 'expansion'> {
  reorder: PackReorder;
  children?: ReactNode;
}

/** A row that the player can take to another place of its list. */
export function ReorderableRow({ packId, index, expansion, reorder, children }: ReorderableRowProps) {
  const ref = useRef<HTMLElement>(null);
  // Shared by both hooks, so that the row is the same item with the same element whether it is
  // taken or dropped upon. A fixed list disables both, and also hides the handle below.
  const row = { id: packId, index, ref, disabled: reorder.isFixed };
  const { draggable, ...handlers } = useDraggable({
    ...row,
    pointerAxisLock: 'y',
    gamepadDragXOffsetPx: useRemToPx(LIFT.x),
    gamepadDragYOffsetPx: useRemToPx(LIFT.y),
    // The row's expansion goes along with the start of the drag, so that the reorder object can
    // deal with an open description before the row is lifted.
    onDragStart: (start) => reorder.liftOnceClosed(expansion, start),
  });
  const droppable = useDroppable({ ...row, onDrop: (from, to) => reorder.drop(packId, from, to) });
  // The dragging field is false or names the kind of input, such as 'gamepad', so it is compared
  // with false to cover every kind.
  const isHeld = useFacetMap(({ dragging }) => dragging !== false, [], [draggable]);
  // A missing displacement becomes null, which must stay apart from 0. Null gives no sliding
  // class, while 0 keeps the class with an empty transform, so a row that returns to its place can
  // still slide. One of 2 gives translateY(200%), twice the row's own height.
  const displacement = useFacetMap((target) => target.displacement ?? null, [], [droppable]);
  return (
    <fast-div
      className="reorderable-row"
      style={{
        zIndex: useFacetMap(({ zIndex }) => `${zIndex}`, [], [draggable]),
        transform: useFacetMap((held) => (held ? `translate(${LIFT.x}rem, ${LIFT.y}rem)` : ''), [], [isHeld]),
      }}
    >
      <fast-div
        ref={ref}
        className={useFacetMap(
          ({ dragging }) => (dragging === 'gamepad' ? 'reorderable-row-sliding' : ''),
          [],
          [draggable],
        )}
        style={{ transform: useFacetMap(({ transform }) => transform, [], [draggable]) }}
      >
        <fast-div
          className={useFacetMap(
            (held, steps) => (held || steps === null ? '' : 'reorderable-row-sliding'),
            [],
            [isHeld, displacement],
          )}
          style={{
            transform: useFacetMap(
              (steps) => (steps ? `translateY(${steps * 100}%)` : ''),
              [],
              [displacement],
            ),
            boxShadow: useFacetMap(
              (held) => (held ? '0.72rem 1.44rem 0 rgba(0, 0, 0, 0.3)' : ''),
              [],
              [isHeld],
            ),
          }}
        >
          <ListItem role="neutral" disableDeferredMount>
            <DragHandle index={index} draggable={draggable} isHidden={reorder.isFixed} handlers={handlers} />
            {children}
          </ListItem>
        </fast-div>
      </fast-div>
    </fast-div>
  );
}
