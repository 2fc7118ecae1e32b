/*
 * Sorts the nodes of the focus tree by what they may do with focus; the predicates build on one
 * another, so a change to `isDelegatingLandmark` also shifts what binds, delegates, can be
 * navigated or has an alias.
 */
import { FocusNodeType } from '../enums';
import type { FocusNode, ItemNode, LandmarkNode, RootNode } from './tree';

export const isDelegatingLandmark = (node: FocusNode | undefined): node is LandmarkNode =>
  node?.type === FocusNodeType.LANDMARK && !node.focusControlDisabled;

export const isBindingLandmark = (node: FocusNode | undefined): node is LandmarkNode =>
  isDelegatingLandmark(node) && node.shouldBindFocus === true;

/**
 * Unlike its neighbours this ignores `focusControlDisabled`: a landmark that only groups can still
 * be a grid.
 */
export const isGridLandmark = (node: FocusNode | undefined): node is LandmarkNode =>
  node?.type === FocusNodeType.LANDMARK && node.isGrid;

export type Delegator = LandmarkNode | RootNode;
export const isDelegator = (node: FocusNode | undefined): node is Delegator =>
  node?.type === FocusNodeType.ROOT || isDelegatingLandmark(node);

export const isNavigable = (node: FocusNode | undefined): node is ItemNode | Delegator =>
  node?.type === FocusNodeType.ITEM || isDelegator(node);

export const elementOf = (node: FocusNode | undefined): Element | null =>
  node === undefined || node.type === FocusNodeType.FOCUS_GROUP ? null : node.ref;

/**
 * An empty alias counts as none, and so does the alias of a landmark with `focusControlDisabled`.
 */
export const aliasOf = (node: FocusNode | undefined): string | undefined =>
  isNavigable(node) && node.type !== FocusNodeType.ROOT ? node.alias || undefined : undefined;

/** By itself: containers around it may still be off. */
export const isEnabled = (node: FocusNode): boolean =>
  !node.disabled &&
  !node.hidden &&
  (node.type === FocusNodeType.ROOT || !isNavigable(node) || node.ref !== null);
