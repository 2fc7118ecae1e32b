import { FocusOrigin } from '#runtime/services/devices/focusOrigin';
import {
  DelegationEventType,
  DelegationOrigin,
  DelegationReason,
  FocusNodeType,
  type ScrollAxis,
} from '../enums';
import { preferNamed, preferRemembered } from './delegation';
import type { DelegationEvent } from './delegationEvents';
import { isDelegatingLandmark } from './nodeKinds';
import type {
  FocusNode,
  FocusRootApi,
  GridOptions,
  LandmarkNode,
  LandmarkScrollOptions,
  Preference,
  SetFocus,
} from './tree';

export interface LandmarkSettings extends GridOptions {
  disabled?: boolean;
  hidden?: boolean;
  /** True: it only groups, and neither takes focus nor hands it on. */
  focusControlDisabled?: boolean;
  alias?: string;
  scrollAxis?: ScrollAxis;
  scrollOptions?: LandmarkScrollOptions;
  /** True: focus may not leave it. */
  shouldBindFocus?: boolean;
  /** True: focus comes back to the node that had it last. */
  delegateFocusFromMemory?: boolean;
  /** The node to prefer. */
  delegateFocusByAlias?: string;
  /** Names what the landmark shows now: each key has a memory of its own. */
  landmarkKey?: string;
  isGrid?: boolean;
}

/** Until a setting has its value, the landmark only holds the place of what is in it. */
export const WAITING: LandmarkSettings = { disabled: true, hidden: true, focusControlDisabled: true };

const PREFERENCES: Record<
  DelegationEventType,
  (landmark: LandmarkNode, alias: string | undefined) => Preference[]
> = {
  [DelegationEventType.FIRST_CHILD]: () => [],
  [DelegationEventType.MEMORY]: preferRemembered,
  [DelegationEventType.ALIAS]: ({ delegateFocusByAlias }, alias) =>
    preferNamed(alias ?? delegateFocusByAlias),
};

/** Hands out the focus of a landmark as an event asks for it. */
export function handleDelegationEvent(
  api: FocusRootApi,
  id: number,
  setFocus: SetFocus,
  { date, event, alias }: DelegationEvent,
): void {
  const landmark = api.getElement(id);
  if (!date || !isDelegatingLandmark(landmark)) return;
  const preferences = event === undefined ? undefined : PREFERENCES[event](landmark, alias);
  const ask = (delegationOrigin: DelegationOrigin) =>
    api.getDelegatedFocus(id, { delegationOrigin, preferences });
  const answer = ask(DelegationOrigin.UserInput);
  // what the event is for may be drawn a moment later
  const target =
    answer?.reason === DelegationReason.DefaultDelegation ? ask(DelegationOrigin.Mutation) : answer;
  if (target) setFocus(target.id, false, FocusOrigin.LandmarkController);
}

export function createLandmarkNode(
  id: number,
  ref: Element | null,
  settings: LandmarkSettings,
  isBindingDisabled: boolean,
  last?: FocusNode,
): LandmarkNode {
  const { disabled, hidden, focusControlDisabled, isGrid, scrollOptions, ...rest } = settings;
  const { shouldBindFocus, delegateFocusFromMemory, ...others } = rest;
  const memory = last?.type === FocusNodeType.LANDMARK ? last.delegationMemoryStack : undefined;
  return {
    ...others,
    ...scrollOptions,
    type: FocusNodeType.LANDMARK,
    id,
    ref,
    disabled: disabled === true,
    hidden: hidden === true,
    focusControlDisabled: focusControlDisabled === true,
    isGrid: isGrid === true,
    shouldBindFocus: shouldBindFocus && !isBindingDisabled ? true : undefined,
    delegationMemoryStack: delegateFocusFromMemory ? (memory ?? new Map()) : undefined,
  };
}
