import { findItemAround } from '#focus/engine/focusElements';
import { findTapStart } from '#runtime/services/devices/touches';

/** The control that the last click has found, enabled or not. */
let lastClicked: EventTarget | null = null;
/** By the clock of events. */
let lastDialogAt = 0;
/** No device is that slow: a click that seems older comes from a runtime that counts its time from another moment. */
const LATEST_CLICK_MS = 5000;

/**
 * To be called when a dialog opens, or is taken away from the player: on a slow device, clicks made before may only now
 * come to the page.
 */
export function ignoreEarlierClicks(): void {
  lastDialogAt = new Event('dialog').timeStamp;
}

/** Whether the page has moved under the finger: a browser gives a tap to what lies there in the end. */
export function hasSlipped(event: MouseEvent): boolean {
  const start = findTapStart(event);
  const control = start instanceof Element && findItemAround(start);
  return control ? !control.contains(event.target as Node | null) : false;
}

/** Who clicks twice means one control, and not what stands in its place when a dialog or a screen comes or goes. */
export function isMeant(event: MouseEvent, control: EventTarget | null = event.currentTarget): boolean {
  const { detail: clicksInARow, timeStamp } = event;
  // a runtime may send events without a time
  const isTooEarly = timeStamp > 0 && timeStamp < lastDialogAt && timeStamp > lastDialogAt - LATEST_CLICK_MS;
  if (isTooEarly || hasSlipped(event) || (clicksInARow > 1 && control !== lastClicked)) return false;
  lastClicked = control;
  return true;
}
