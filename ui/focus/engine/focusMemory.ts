import { FocusOrigin } from '#runtime/services/devices/focusOrigin';
import { DelegationReason } from '../enums';
import type { FocusTree, IdOrAlias, LandmarkNode } from './tree';

const defaultLandmarkKey = 'NO_LANDMARK_KEY';

const keyOf = (landmark: LandmarkNode): string => landmark.landmarkKey ?? defaultLandmarkKey;

/** What had the focus in a landmark as it is now, the last first. */
export const memoryOf = (landmark: LandmarkNode): readonly IdOrAlias[] =>
  landmark.delegationMemoryStack?.get(keyOf(landmark)) ?? [];

/** Changes of the tree after which the player is still where they went. */
const LASTING: readonly (DelegationReason | undefined)[] = [
  DelegationReason.FocusableAliasMutation,
  DelegationReason.ItemDelegation,
];

/** Puts the newly focused node in front of a landmark's memory, unless a change of the tree placed the focus. */
export function rememberFocus(
  tree: FocusTree,
  landmark: LandmarkNode,
  idOrAlias: IdOrAlias,
  origin: FocusOrigin,
  reason?: DelegationReason,
): void {
  if (origin === FocusOrigin.FocusTreeMutation && !LASTING.includes(reason)) return;
  // Aliases come back with the next mount; a number that is gone never does.
  const others = memoryOf(landmark).filter(
    (entry) => entry !== idOrAlias && (typeof entry === 'string' || tree.elements.has(entry)),
  );
  landmark.delegationMemoryStack?.set(keyOf(landmark), [idOrAlias, ...others]);
}
