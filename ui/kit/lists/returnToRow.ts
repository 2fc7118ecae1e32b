import { type RefObject, useContext, useEffect, useRef } from 'react';
import { FocusedIdContext, FocusRootContext, useSetFocus } from '#focus/contexts';
import { findItemAround, findNodeIds } from '#focus/engine/focusElements';
import { elementOf } from '#focus/engine/nodeKinds';
import type { FocusRootApi, IdOrAlias } from '#focus/engine/tree';
import { FocusNodeType } from '#focus/enums';
import { everyFrame } from '#runtime/facets/frames';
import {
  type FacetOr,
  useEffectUntilDone,
  useFacetEffect,
  useFacetMap,
  useFacetWrap,
} from '#runtime/facets/hooks';
import { useLatestCallback } from '#runtime/facets/latestCallback';
import type { Facet } from '#runtime/facets/values';
import { FocusOrigin, useFocusOrigin } from '#runtime/services/devices/focusOrigin';
import { RouterHistoryContext } from '#runtime/services/routing';

/** Where a control lies in the content of its list. */
interface Place {
  x: number;
  y: number;
}

/** A list on a screen of the history. */
interface ListName {
  depth: number;
  key: string;
}

/** The focus comes some frames after the list, and so does each row of a long one. */
const MOST_FRAMES = 10;

/** What was focused or pressed last in each list, by the depth of its screen in the history. */
const lastPlaces: Map<string, Place>[] = [];

function placeIn(list: Element, control: Element): Place {
  const from = list.getBoundingClientRect();
  const { left, top } = control.getBoundingClientRect();
  return { x: left - from.left + list.scrollLeft, y: top - from.top + list.scrollTop };
}

function findNearest({ getElement }: FocusRootApi, list: Element, ids: readonly number[], { x, y }: Place) {
  let nearest = { id: -1, distance: Number.POSITIVE_INFINITY };
  for (const id of ids) {
    const node = getElement(id);
    if (node?.type !== FocusNodeType.ITEM || !node.ref) continue;
    const place = placeIn(list, node.ref);
    const distance = Math.hypot(place.x - x, place.y - y);
    if (distance < nearest.distance) nearest = { id, distance };
  }
  return nearest;
}

/** Lets a list that is built anew when the player comes back to its screen begin at the row that was left. */
export function useReturnToRow(
  listRef: RefObject<HTMLElement | null>,
  gamepadAlias: FacetOr<string | undefined>,
  isLoading: Facet<boolean>,
): void {
  const focusRoot = useContext(FocusRootContext).current;
  const focusedId = useContext(FocusedIdContext);
  const setFocus = useSetFocus();
  const origin = useFocusOrigin();
  const history = useContext(RouterHistoryContext);
  const name = useFacetMap(
    ({ list }, alias): ListName => ({
      depth: list.length,
      key: [list.at(-1)?.pathname, list.at(-1)?.search, alias].join(' '),
    }),
    [],
    [history, useFacetWrap(gamepadAlias)],
  );

  const goTo = useLatestCallback((place: Place) => {
    let frame = 0;
    let size = 0;
    const stop = everyFrame(() => {
      const list = listRef.current;
      const ids = list ? [...findNodeIds(list)] : [];
      // rows are empty at first, and each waits for its turn to be filled
      const newSize = list?.getElementsByTagName('*').length ?? 0;
      frame = newSize > size ? 0 : frame + 1;
      size = newSize;
      const isLast = frame === MOST_FRAMES;
      // the focus may still be on its way, or the player elsewhere
      if (list?.contains(elementOf(focusRoot.getElement(focusedId.get() as IdOrAlias)))) {
        // the player has gone on
        if (origin.get() === FocusOrigin.FocusInput) return stop();
        list.scrollTop = place.y - list.clientHeight / 2;
        const { id, distance } = findNearest(focusRoot, list, ids, place);
        if (distance <= 1 || (isLast && id >= 0)) {
          setFocus(id);
          return stop();
        }
      }
      if (isLast) stop();
    });
  });
  useEffectUntilDone(
    (loads, { action }, { depth, key }) => {
      // a new screen takes the place of those that were here before
      if (action !== 'POP') lastPlaces.length = Math.min(lastPlaces.length, depth);
      const place = lastPlaces[depth]?.get(key);
      if (place && !loads) goTo(place);
      return !place || !loads;
    },
    [goTo],
    [isLoading, history, name],
  );

  const remember = useLatestCallback((control: Element | null, { depth, key }: ListName) => {
    const list = listRef.current;
    if (!list || !control || control === list || !list.contains(control)) return;
    lastPlaces[depth] ??= new Map();
    lastPlaces[depth].set(key, placeIn(list, control));
  });

  const lastKey = useRef('');
  useFacetEffect(
    (id, lastOrigin, { depth, key }) => {
      // when the screen changes, the focus is still where it was
      const isOtherScreen = key !== lastKey.current;
      lastKey.current = key;
      if (isOtherScreen || lastOrigin === FocusOrigin.FocusTreeMutation) return;
      remember(elementOf(focusRoot.getElement(id)), { depth, key });
    },
    [focusRoot, remember],
    [focusedId, origin, name],
  );
  useEffect(() => {
    // a finger presses without taking the focus
    const rememberPressed = ({ target }: Event) =>
      remember(findItemAround(target as Element), name.get() as ListName);
    const list = listRef.current;
    list?.addEventListener('click', rememberPressed, true);
    return () => list?.removeEventListener('click', rememberPressed, true);
  }, [listRef, name, remember]);
}
