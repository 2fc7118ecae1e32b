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

/** Who clicks twice means one control, and not what stands in its place when a dialog or a screen comes or goes. */
export function isMeant(
  { detail: clicksInARow, timeStamp, currentTarget }: MouseEvent,
  control: EventTarget | null = currentTarget,
): boolean {
  // a runtime may send events without a time
  const isTooEarly = timeStamp > 0 && timeStamp < lastDialogAt && timeStamp > lastDialogAt - LATEST_CLICK_MS;
  if (isTooEarly || (clicksInARow > 1 && control !== lastClicked)) return false;
  lastClicked = control;
  return true;
}
