// before the button's own, which must win
import '../pressable/pressableBox.css';
import './button.css';

/** Raises a `Pressable` as far as a button, and sinks it like one. */
export const buttonElevation = {
  classNameElevated: 'button-elevated',
  classNameElevatedAndPressed: 'button-sunken',
} as const;
