/*
 * Holds the vocabulary that the focus engine and its components share: kinds of nodes, reasons and
 * origins of delegation, directions and axes. Two lookup tables at the end translate device
 * buttons into these terms.
 */
import { GamepadButton, MouseButton } from '#runtime/catalogue/deviceEnums';

export enum FocusNodeType {
  ITEM = 0,
  FOCUS_GROUP = 1,
  LANDMARK = 2,
  ROOT = 3,
}

/** How a landmark chose the node that it hands focus to. */
export enum DelegationReason {
  DefaultDelegation = 0,
  FirstFoundDelegation = 1,
  AliasDelegation = 2,
  MemoryDelegation = 3,
  FocusableAliasMutation = 4,
  /** To another control of the same item in a list, since the player's own is gone. */
  ItemDelegation = 5,
}

export enum DelegationEventType {
  FIRST_CHILD = 0,
  MEMORY = 1,
  ALIAS = 2,
}

export enum DelegationOrigin {
  Unknown = -1,
  Mutation = 1,
  UserInput = 2,
}

/**
 * `UP` is 0 and therefore falsy, so test a direction against undefined and not for truth.
 */
export enum NavigationDirection {
  UP = 0,
  RIGHT = 1,
  DOWN = 2,
  LEFT = 3,
}

export enum NavigationAxis {
  HORIZONTAL = 0,
  VERTICAL = 1,
}

export enum ScrollAxis {
  HORIZONTAL = 0,
  VERTICAL = 1,
}

export enum TabDirection {
  NEXT = -1,
  PREVIOUS = 1,
}

/**
 * The direction buttons and the left stick lead to the same four directions. For other buttons the
 * lookup gives undefined, which means that the press is no move.
 */
export const directionByButton: { readonly [button in GamepadButton]?: NavigationDirection } = {
  [GamepadButton.UP]: NavigationDirection.UP,
  [GamepadButton.LEFT_ANALOG_UP]: NavigationDirection.UP,
  [GamepadButton.DOWN]: NavigationDirection.DOWN,
  [GamepadButton.LEFT_ANALOG_DOWN]: NavigationDirection.DOWN,
  [GamepadButton.LEFT]: NavigationDirection.LEFT,
  [GamepadButton.LEFT_ANALOG_LEFT]: NavigationDirection.LEFT,
  [GamepadButton.RIGHT]: NavigationDirection.RIGHT,
  [GamepadButton.LEFT_ANALOG_RIGHT]: NavigationDirection.RIGHT,
};

/**
 * Mouse buttons that aren't listed give undefined.
 */
export const buttonByMouseButton: { readonly [button in MouseButton]?: GamepadButton } = {
  [MouseButton.Back]: GamepadButton.B,
};
