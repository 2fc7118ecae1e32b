/** Who types makes no longer pause between two letters. */
const TYPING_PAUSE_MS = 1000;

/** Those that write, or help to. */
const WRITING_KEYS = /^(.|Backspace|Delete|Shift|CapsLock|Control|Alt|AltGraph|Dead|Process)$/u;

/**
 * Tells of each key that goes down whether the player still types for a text field that a dialog has taken them from: they
 * have yet to see it. All other keys are meant.
 */
export function createTypingWatch() {
  let typedAt = Number.NEGATIVE_INFINITY;
  return {
    isTypedOn({ key, timeStamp }: KeyboardEvent, isInField: boolean): boolean {
      const isNewLine = key === 'Enter' && document.activeElement instanceof HTMLTextAreaElement;
      const isText = isNewLine || WRITING_KEYS.test(key);
      const isLate = !isInField && timeStamp - typedAt < TYPING_PAUSE_MS && (isText || key === 'Enter');
      typedAt = isText && (isInField || isLate) ? timeStamp : Number.NEGATIVE_INFINITY;
      return isLate;
    },
    /** The player has done something else. */
    reset() {
      typedAt = Number.NEGATIVE_INFINITY;
    },
  };
}
