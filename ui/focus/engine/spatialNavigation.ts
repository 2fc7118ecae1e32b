import { FocusNodeType, NavigationAxis, NavigationDirection, ScrollAxis } from '../enums';
import { ancestors, bindingAround, isAncestorOf, scrollersAround } from './ancestors';
import { type Box, isDrawn, isEmpty } from './boxes';
import { enterLandmark } from './delegation';
import type { GridCell } from './focusGrid';
import { gridNavigate } from './gridNavigation';
import { elementOf, isDelegatingLandmark, isEnabled, isNavigable } from './nodeKinds';
import { hasContent, isEnabledInTree, openBindingLandmark } from './reach';
import { type FocusNode, type FocusTree, ROOT_ID } from './tree';

export type NavigateToDirection = (
  tree: FocusTree,
  focusedId: number,
  gridCell: GridCell | undefined,
  direction: NavigationDirection,
) => readonly [target: number, gridCell?: GridCell];

/** 75 degrees: what lies further to the side is not in that direction. */
const CONE = (5 * Math.PI) / 12;
/** Added to a candidate beside the way of travel, and to one level with the focused box. */
const BESIDE_PENALTY = 10_000;
const LEVEL_PENALTY = 7_500;
/** Candidates in the same scroll container come before all others when it scrolls along the move. */
const SAME_SCROLLER_WEIGHT = 0.000001;

const logit = (p: number) => Math.log(p / (1 - p));

const axisOf = (direction: NavigationDirection) =>
  direction === NavigationDirection.UP || direction === NavigationDirection.DOWN
    ? NavigationAxis.VERTICAL
    : NavigationAxis.HORIZONTAL;

/** The share of one extent that another covers. */
function overlap(from: number, to: number, otherFrom: number, otherTo: number): number {
  const outside = Math.max(otherFrom - from, 0) + Math.max(to - otherTo, 0);
  return Math.max(to - from - outside, 0) / (to - from);
}

/** A box turned so that every move goes toward greater `start` and `end`. */
interface Turned {
  start: number;
  end: number;
  crossStart: number;
  crossEnd: number;
}

function turn({ left, top, right, bottom }: Box, direction: NavigationDirection): Turned {
  switch (direction) {
    case NavigationDirection.UP:
      return { start: -bottom, end: -top, crossStart: left, crossEnd: right };
    case NavigationDirection.DOWN:
      return { start: top, end: bottom, crossStart: left, crossEnd: right };
    case NavigationDirection.LEFT:
      return { start: -right, end: -left, crossStart: top, crossEnd: bottom };
    case NavigationDirection.RIGHT:
      return { start: left, end: right, crossStart: top, crossEnd: bottom };
  }
}

const middle = (from: number, to: number) => (from + to) / 2;

/**
 * How badly a candidate suits a move, lower being better; undefined when it does not lie in that direction.
 * `anchor` is the cross centre of the box where the run of moves along this axis began.
 */
function score(focused: Turned, candidate: Turned, anchor: number, limit = Infinity): number | undefined {
  const ahead = middle(candidate.start, candidate.end) - middle(focused.start, focused.end);
  const gap = candidate.start - focused.end;
  const distance = gap < 0 && ahead > 0 ? 0 : gap;
  // The rest only adds to the distance.
  if (distance < 0 || Math.max(distance, 1) >= limit) return undefined;

  const candidateCross = middle(candidate.crossStart, candidate.crossEnd);
  const aside = Math.abs(middle(focused.crossStart, focused.crossEnd) - candidateCross);
  const slope = Math.abs((anchor - candidateCross) / (distance || 1));
  const shared = overlap(focused.crossStart, focused.crossEnd, candidate.crossStart, candidate.crossEnd);
  const unshared = 1 - shared;
  const level = overlap(focused.start, focused.end, candidate.start, candidate.end);

  const narrowing = CONE * level ** 3;
  const reach = candidate.end - focused.end;
  const isFarAside = reach < 0 || Math.atan(aside / Math.abs(reach || 1)) >= CONE;
  if (
    (Math.atan(slope) + narrowing) * unshared >= CONE &&
    (Math.atan(aside / Math.abs(ahead)) + narrowing >= CONE || (isFarAside && shared === 0))
  )
    return undefined;

  return (
    Math.max(distance, 1) +
    slope * unshared +
    Math.min(logit(unshared / 2 + 0.5), BESIDE_PENALTY) +
    Math.min(logit(level / 2 + 0.5), LEVEL_PENALTY)
  );
}

/** The left-most item, the top-most among equals: where a player starts when nothing is focused. */
function findFirstItem(tree: FocusTree, focusedId: number): number | undefined {
  const binding = bindingAround(tree, focusedId) ?? openBindingLandmark(tree);
  let first: { id: number; x: number; y: number } | undefined;
  for (const node of tree.elements.values()) {
    if (node.type !== FocusNodeType.ITEM || !node.ref || !isEnabledInTree(tree, node.id)) continue;
    if (binding && !isAncestorOf(tree, binding.id, node.id)) continue;
    const box = node.ref.getBoundingClientRect();
    if (isEmpty(box)) continue;
    const x = middle(box.left, box.right);
    const y = middle(box.top, box.bottom);
    if (!first || x < first.x || (x === first.x && y < first.y)) first = { id: node.id, x, y };
  }
  return first?.id;
}

/**
 * Weighs what lies below each container for a move from the focused node: 0 where focus may not go directly.
 * Asked once for each container, since all that it holds share the answer.
 */
function createContainerWeights(tree: FocusTree, focusedId: number, axis: NavigationAxis) {
  const around = new Set<number>();
  for (const node of ancestors(tree, focusedId)) around.add(node.id);
  const bindingId = bindingAround(tree, focusedId)?.id;
  const [scroller] = scrollersAround(tree, focusedId);
  const scrollsAlong =
    scroller?.scrollAxis ===
    (axis === NavigationAxis.HORIZONTAL ? ScrollAxis.HORIZONTAL : ScrollAxis.VERTICAL);

  const weigh = (id: number): number => {
    let isInBinding = bindingId === undefined;
    let weight = 1;
    for (const node of ancestors(tree, id)) {
      // What lies in other landmarks is reached through them.
      if (!isEnabled(node) || (isDelegatingLandmark(node) && !around.has(node.id))) return 0;
      if (node.id === bindingId) isInBinding = true;
      if (scrollsAlong && node === scroller) weight = SAME_SCROLLER_WEIGHT;
    }
    return isInBinding ? weight : 0;
  };

  const known = new Map<number | undefined, number>();
  const weightOf = (id: number): number => {
    const parentId = tree.parents.get(id);
    let weight = known.get(parentId);
    if (weight === undefined) {
      weight = weigh(id);
      known.set(parentId, weight);
    }
    return weight;
  };
  return { around, weightOf };
}

function findNearest(tree: FocusTree, focused: FocusNode, box: Box, direction: NavigationDirection): number {
  const axis = axisOf(direction);
  if (!tree.lastDirectionChange || axisOf(tree.lastDirectionChange[0]) !== axis)
    tree.lastDirectionChange = [direction, focused.id];
  const anchorElement = elementOf(tree.elements.get(tree.lastDirectionChange[1]));
  const anchorBox = turn(anchorElement ? anchorElement.getBoundingClientRect() : box, direction);
  const anchor = middle(anchorBox.crossStart, anchorBox.crossEnd);
  const from = turn(box, direction);
  const { around, weightOf } = createContainerWeights(tree, focused.id, axis);

  let best = focused.id;
  let bestScore = Infinity;
  for (const node of tree.elements.values()) {
    if (node.id === focused.id || !isNavigable(node) || !isEnabled(node) || !node.ref) continue;
    if (node.type === FocusNodeType.LANDMARK && (!isDelegatingLandmark(node) || around.has(node.id)))
      continue;
    const weight = weightOf(node.id);
    if (weight === 0) continue;
    const candidate = node.ref.getBoundingClientRect();
    if (node.type === FocusNodeType.ITEM && isEmpty(candidate)) continue;
    const own = score(from, turn(candidate, direction), anchor, bestScore / weight);
    if (own === undefined || !(own * weight < bestScore)) continue;
    if (node.type === FocusNodeType.LANDMARK && !hasContent(tree, node.id)) continue;
    best = node.id;
    bestScore = own * weight;
  }
  return best;
}

/** Where a direction press leads: within grids cell by cell, else to the box that lies best in that direction. */
export const navigateToDirection: NavigateToDirection = (tree, focusedId, gridCell, direction) => {
  const focused = tree.elements.get(focusedId);
  if (!isNavigable(focused)) return [findFirstItem(tree, ROOT_ID) ?? ROOT_ID];
  if (!focused.ref || !isDrawn(focused.ref)) return [findFirstItem(tree, focused.id) ?? focused.id];

  const gridTarget = gridNavigate(tree, focused.id, gridCell, direction);
  if (gridTarget) return gridTarget;

  const best = findNearest(tree, focused, focused.ref.getBoundingClientRect(), direction);
  return [enterLandmark(tree, tree.elements.get(best)) ?? best];
};
