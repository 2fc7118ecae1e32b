/*
 * Numbers the input modes and translates the real ones into input methods.
 */
import { InputMethod } from '#runtime/catalogue/deviceEnums';

/** The game's older numbering of input methods. */
export enum InputMode {
  Undefined = 0,
  Mouse = 1,
  Touch = 2,
  GamePad = 3,
  MotionController = 4,
  Count = 5,
}

/**
 * Undefined and Count have no entry, so looking them up gives undefined.
 */
export const inputMethodByMode: { readonly [mode in InputMode]?: InputMethod } = {
  [InputMode.Mouse]: InputMethod.MOUSE,
  [InputMode.Touch]: InputMethod.TOUCH,
  [InputMode.GamePad]: InputMethod.GAMEPAD,
  [InputMode.MotionController]: InputMethod.MOTION,
};
