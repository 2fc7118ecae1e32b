/** Logical buttons, plus the indices of the four stick axes (positive values point right and down). */
export enum GamepadButton {
  A = 'A',
  B = 'B',
  X = 'X',
  Y = 'Y',
  START = 'START',
  SELECT = 'SELECT',
  /** The console's home button. */
  ZELL = 'ZELL',
  RIGHT_TRIGGER = 'RT',
  LEFT_TRIGGER = 'LT',
  LEFT_BUMPER = 'LB',
  RIGHT_BUMPER = 'RB',
  L3 = 'L3',
  R3 = 'R3',
  UP = 'UP',
  DOWN = 'DOWN',
  LEFT = 'LEFT',
  RIGHT = 'RIGHT',
  NEXT = 'NEXT',
  PREV = 'PREV',
  LEFT_ANALOG_LEFT = 'L_LEFT',
  LEFT_ANALOG_RIGHT = 'L_RIGHT',
  LEFT_ANALOG_UP = 'L_UP',
  LEFT_ANALOG_DOWN = 'L_DOWN',
  RIGHT_ANALOG_LEFT = 'R_LEFT',
  RIGHT_ANALOG_RIGHT = 'R_RIGHT',
  RIGHT_ANALOG_UP = 'R_UP',
  RIGHT_ANALOG_DOWN = 'R_DOWN',
  PSEUDO_BUTTON_1 = 'PSEUDO_BUTTON_1',
  PSEUDO_BUTTON_2 = 'PSEUDO_BUTTON_2',
  PSEUDO_BUTTON_3 = 'PSEUDO_BUTTON_3',
  PSEUDO_BUTTON_4 = 'PSEUDO_BUTTON_4',
  PSEUDO_BUTTON_5 = 'PSEUDO_BUTTON_5',
  PSEUDO_BUTTON_6 = 'PSEUDO_BUTTON_6',
  PSEUDO_BUTTON_7 = 'PSEUDO_BUTTON_7',
  PSEUDO_BUTTON_8 = 'PSEUDO_BUTTON_8',
  PSEUDO_BUTTON_9 = 'PSEUDO_BUTTON_9',
  PSEUDO_BUTTON_10 = 'PSEUDO_BUTTON_10',
  LEFT_HORIZONTAL_AXIS = 0,
  LEFT_VERTICAL_AXIS = 1,
  RIGHT_HORIZONTAL_AXIS = 2,
  RIGHT_VERTICAL_AXIS = 3,
}

/** Key codes as the game's documents report them; 195 to 199 name mouse actions for glyphs, 201 to 210 pseudo keys. */
export enum KeyboardKey {
  BACKSPACE = 8,
  TAB = 9,
  ENTER = 13,
  SHIFT = 16,
  CTRL = 17,
  ALT = 18,
  CAPS_LOCK = 20,
  ESCAPE = 27,
  SPACE = 32,
  PG_UP = 33,
  PG_DOWN = 34,
  END = 35,
  HOME = 36,
  LEFT = 37,
  UP = 38,
  RIGHT = 39,
  DOWN = 40,
  INSERT = 45,
  DELETE = 46,
  KEY_0 = 48,
  KEY_1 = 49,
  KEY_2 = 50,
  KEY_3 = 51,
  KEY_4 = 52,
  KEY_5 = 53,
  KEY_6 = 54,
  KEY_7 = 55,
  KEY_8 = 56,
  KEY_9 = 57,
  SEMICOLON = 59,
  EQUALS = 61,
  KEY_A = 65,
  KEY_B = 66,
  KEY_C = 67,
  KEY_D = 68,
  KEY_E = 69,
  KEY_F = 70,
  KEY_G = 71,
  KEY_H = 72,
  KEY_I = 73,
  KEY_J = 74,
  KEY_K = 75,
  KEY_L = 76,
  KEY_M = 77,
  KEY_N = 78,
  KEY_O = 79,
  KEY_P = 80,
  KEY_Q = 81,
  KEY_R = 82,
  KEY_S = 83,
  KEY_T = 84,
  KEY_U = 85,
  KEY_V = 86,
  KEY_W = 87,
  KEY_X = 88,
  KEY_Y = 89,
  KEY_Z = 90,
  NUMPAD_0 = 96,
  NUMPAD_1 = 97,
  NUMPAD_2 = 98,
  NUMPAD_3 = 99,
  NUMPAD_4 = 100,
  NUMPAD_5 = 101,
  NUMPAD_6 = 102,
  NUMPAD_7 = 103,
  NUMPAD_8 = 104,
  NUMPAD_9 = 105,
  MINUS = 109,
  F1 = 112,
  F2 = 113,
  F3 = 114,
  F4 = 115,
  F5 = 116,
  F6 = 117,
  F7 = 118,
  F8 = 119,
  F9 = 120,
  F10 = 121,
  F11 = 122,
  F12 = 123,
  COMMA = 188,
  PERIOD = 190,
  SLASH = 191,
  GRAVE = 192,
  MOUSE_MOVEMENT = 195,
  MOUSE_BUTTON_LEFT = 196,
  MOUSE_BUTTON_MIDDLE = 197,
  MOUSE_BUTTON_RIGHT = 198,
  MOUSE_WHEEL = 199,
  PSEUDO_KEY_1 = 201,
  PSEUDO_KEY_2 = 202,
  PSEUDO_KEY_3 = 203,
  PSEUDO_KEY_4 = 204,
  PSEUDO_KEY_5 = 205,
  PSEUDO_KEY_6 = 206,
  PSEUDO_KEY_7 = 207,
  PSEUDO_KEY_8 = 208,
  PSEUDO_KEY_9 = 209,
  PSEUDO_KEY_10 = 210,
  BRACKET_OPEN = 219,
  BACKSLASH = 220,
  BRACKET_CLOSE = 221,
  APOSTROPHE = 222,
}

export enum MouseButton {
  Left = 0,
  Middle = 1,
  Right = 2,
  Back = 3,
  Forward = 4,
}

export enum Platform {
  IOS = 0,
  GOOGLE = 1,
  AMAZON_HANDHELD = 2,
  DXA = 3,
  ZELL = 4,
  NX_HANDHELD = 5,
  PS4 = 6,
  DOV32 = 7,
  MACOS = 8,
  NX_TV = 9,
  PS5 = 10,
}

export enum ScreenType {
  TV_SCREEN_TYPE = 0,
  DESKTOP_SCREEN_TYPE = 1,
  HANDHELD_SCREEN_TYPE = 2,
  VR_SCREEN_TYPE = 3,
}

export enum HandheldType {
  PHONE = 0,
  TABLET = 1,
}

export enum InputMethod {
  GAMEPAD = 0,
  TOUCH = 1,
  MOUSE = 2,
  MOTION = 3,
  KEYBOARD = 4,
}

export enum GuiScale {
  SCALE_100_PERCENT = 4,
  SCALE_125_PERCENT = 5,
  SCALE_150_PERCENT = 6,
  SCALE_175_PERCENT = 7,
  SCALE_200_PERCENT = 8,
}

export enum GlyphFamily {
  ZELL = 0,
  PS = 1,
  STEAM = 2,
  SWITCH = 3,
  QUEST = 4,
}

export enum KeyboardGamepadMapType {
  Standard = 0,
  FullKeyboard = 1,
}

export enum RouteMode {
  Overlay = 'overlay',
  Editor = 'editor',
  PassInputToGameplay = 'pass-input-to-gameplay',
  GrabMouse = 'grab-mouse',
  GameplayGridGamepad = 'gameplay-grid-gamepad',
}

export enum RoutePrerequisite {
  ZellLive = 'zell-live',
}

export enum UiScope {
  InGame = 'in-game',
  OutOfGame = 'out-of-game',
}

export enum FocusNodeType {
  ITEM = 0,
  FOCUS_GROUP = 1,
  LANDMARK = 2,
  ROOT = 3,
}

/** Why focus moved. */
export enum FocusOrigin {
  Unknown = -1,
  Initial = 0,
  FocusInput = 1,
  PointerInput = 2,
  FocusTreeMutation = 3,
  URL = 4,
  DebugTool = 5,
  ImperativeSetFocus = 6,
  LandmarkController = 7,
}

/** How a landmark chose the node that it hands focus to. */
export enum DelegationReason {
  DefaultDelegation = 0,
  FirstFoundDelegation = 1,
  AliasDelegation = 2,
  MemoryDelegation = 3,
  FocusableAliasMutation = 4,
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

export const buttonByMouseButton: { readonly [button in MouseButton]?: GamepadButton } = {
  [MouseButton.Back]: GamepadButton.B,
};
