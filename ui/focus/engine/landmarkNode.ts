import { type Facet, NO_VALUE } from '../../runtime/facets/values';
import { FocusOrigin } from '../../runtime/services/devices/focusOrigin';
import {
  DelegationEventType,
  DelegationOrigin,
  DelegationReason,
  FocusNodeType,
  type ScrollAxis,
} from '../enums';
import { delegateFromLandmark, rememberFocus, resolveFocusTarget } from './delegation';
import type { DelegationEvent } from './delegationEvents';
import {
  type DelegationResult,
  type FocusRootApi,
  type GridOptions,
  isDelegatingLandmark,
  type LandmarkNode,
  type LandmarkScrollOptions,
  type SetFocus,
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

type Callbacks = Required<
  Pick<LandmarkNode, 'getDelegatedFocus' | 'onFocusableOfDynastyFocused' | 'onDynastyUpdated'>
>;

/** How a landmark answers the focus tree, and the events that ask it to hand focus out. */
export function createDelegation(
  api: FocusRootApi,
  id: number,
  setFocus: SetFocus,
  currentEvent: Facet<DelegationEvent | undefined>,
) {
  const delegate = (
    { event, alias }: DelegationEvent,
    delegationOrigin: DelegationOrigin,
  ): DelegationResult | undefined =>
    delegateFromLandmark(api, id, {
      delegationOrigin,
      fromMemory: event === undefined || event === DelegationEventType.MEMORY,
      alias: event === undefined || event === DelegationEventType.ALIAS ? (alias ?? true) : undefined,
    });

  const handleEvent = (event: DelegationEvent | undefined) => {
    if (!event?.date || !isDelegatingLandmark(api.getElement(id))) return;
    let answer = delegate(event, DelegationOrigin.UserInput);
    // what the event is for may be drawn a moment later
    if (answer?.reason === DelegationReason.DefaultDelegation)
      answer = delegate(event, DelegationOrigin.Mutation);
    if (answer) setFocus(resolveFocusTarget(api, answer.id), false, FocusOrigin.LandmarkController);
  };

  const callbacks: Callbacks = {
    getDelegatedFocus: (options) =>
      delegateFromLandmark(api, id, { ...options, fromMemory: true, alias: true }),
    onFocusableOfDynastyFocused: (idOrAlias, origin, reason) =>
      rememberFocus(api, id, idOrAlias, origin, reason),
    // Focus that was sent here before the content came moves on into it.
    onDynastyUpdated: ({ origin }) => {
      const event = currentEvent.get();
      if (origin === FocusOrigin.LandmarkController && event !== NO_VALUE) handleEvent(event);
    },
  };
  return { callbacks, handleEvent };
}

export function createLandmarkNode(
  api: FocusRootApi,
  id: number,
  ref: Element | null,
  settings: LandmarkSettings,
  callbacks: Callbacks,
  isBindingDisabled: boolean,
): LandmarkNode {
  const { disabled, hidden, focusControlDisabled, isGrid, scrollOptions, ...rest } = settings;
  const { shouldBindFocus, delegateFocusFromMemory, ...others } = rest;
  const last = api.getElement(id);
  const memory = isDelegatingLandmark(last) ? last.delegationMemoryStack : undefined;
  return {
    ...others,
    ...scrollOptions,
    ...callbacks,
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
