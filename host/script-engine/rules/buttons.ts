/*
 * Pressing notes on the button the tick at which it is due out, and the tick rule clears the
 * pressed state when that very tick comes.
 */
import type { Rule } from './rule';

const BUTTONS = /_button$/;

const PRESSED_TICKS = { stone: 20, wooden: 30 };

/** Buttons come out again by themselves. */
export const buttons: Rule = {
  buttonPressed(button) {
    const ticks = /stone/.test(button.kind) ? PRESSED_TICKS.stone : PRESSED_TICKS.wooden;
    button.data.comesOutAt = button.dimension.world.tick + ticks;
  },

  tick({ dimension, tick }) {
    for (const button of dimension.blocksLike(BUTTONS)) {
      if (button.data.comesOutAt === tick) button.setState('button_pressed_bit', false);
    }
  },
};
