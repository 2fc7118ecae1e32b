/*
 * Surrounds the panels with an element that drops the held items when the mouse is let go on it,
 * and that scrolls the screen. One ref ties this together: the mouse listener is attached to it,
 * and both nested landmarks take it as their container. The held item decides whether a release
 * does anything, the UI profile which way each landmark scrolls.
 */
import { type PropsWithChildren, useLayoutEffect, useRef } from 'react';
import { Landmark } from '#focus/engine/landmark';
import { ScrollAxis } from '#focus/enums';
import { hasSlipped } from '#primitives/meantClicks';
import { MouseButton } from '#runtime/catalogue/deviceEnums';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { getContainerCommand } from '../containerCommands';
import { UIProfile } from '../containerIds';
import { cursorSlot, useHeldItem, useUIProfile } from '../containerQueries';
import './dropOutArea.css';

const byStick = { shouldScrollWithAnalog: true };

/** The space around the panels: what the player lets go of there falls to the ground. */
export function DropOutArea({ children }: PropsWithChildren) {
  const ref = useRef<HTMLElement>(null);
  const dropAll = getContainerCommand('dropAllItems');
  const dropOne = getContainerCommand('dropOneItem');
  const drop = useFacetCallback(
    ({ amount }) =>
      (event: MouseEvent) => {
        const { target, currentTarget, button } = event;
        // Releases over the panels are heard here as well, but there the target is a child and not
        // the area, so nothing falls.
        if (amount === 0 || target !== currentTarget || hasSlipped(event)) return;
        if (button === MouseButton.Left) dropAll(...cursorSlot);
        else if (button === MouseButton.Right) dropOne(...cursorSlot);
      },
    [dropAll, dropOne],
    [useHeldItem()],
  );
  useLayoutEffect(() => {
    // Removal needs the same function and the same capture flag as adding. Without it a changed
    // `drop` would leave the old listener in place, and one release would drop twice.
    const area = ref.current;
    area?.addEventListener('mouseup', drop, true);
    return () => area?.removeEventListener('mouseup', drop, true);
  }, [drop]);
  // In the Pocket profile the panels form a row: the inner landmark scrolls horizontally and the
  // outer one vertically. In other profiles the two are swapped.
  const isPocket = useFacetMap(({ uiProfile }) => uiProfile === UIProfile.Pocket, [], [useUIProfile()]);
  const { HORIZONTAL, VERTICAL } = ScrollAxis;
  // a landmark scrolls one way, and the stick the inner one: that in which the panels follow each other
  return (
    <Landmark
      containerRef={ref}
      focusControlDisabled
      scrollAxis={useFacetMap((isRow) => (isRow ? VERTICAL : HORIZONTAL), [], [isPocket])}
    >
      <Landmark
        containerRef={ref}
        delegateFocusFromMemory
        isGrid
        gridCellSizeAuto
        scrollAxis={useFacetMap((isRow) => (isRow ? HORIZONTAL : VERTICAL), [], [isPocket])}
        scrollOptions={byStick}
      >
        <fast-div
          ref={ref}
          className={useFacetMap(
            (isRow) => (isRow ? 'drop-out-area drop-out-area-pocket' : 'drop-out-area'),
            [],
            [isPocket],
          )}
        >
          {children}
        </fast-div>
      </Landmark>
    </Landmark>
  );
}
