/**
 * Holds back paint events while parts of the page are unfinished. A report sets a pending flag for
 * its kind, and reports and unblocks alike then try to send: a contentful event needs the
 * contentful set empty, a meaningful one needs both sets empty. Sending clears the flag, so
 * several reports during one block yield one event.
 */
export enum PaintTelemetryEvent {
  FIRST_CONTENTFUL_PAINT = 'core:telemetry:firstContentfulPaint',
  FIRST_MEANINGFUL_PAINT = 'core:telemetry:firstMeaningfulPaint',
}

export type PaintBlockerKind = 'contentful' | 'meaningful';

export interface PaintTracker {
  /** Declares a part of the page unfinished. */
  block(id: number, kind: PaintBlockerKind): void;
  unblock(id: number, kind: PaintBlockerKind): void;
  /** Reports a paint; it is passed on once nothing blocks it. */
  contentfulPaint(): void;
  meaningfulPaint(): void;
}

export function createPaintTracker(triggerEvent: (event: PaintTelemetryEvent) => void): PaintTracker {
  // As these are sets, blocking twice with one id takes a single unblock.
  const blockers = { contentful: new Set<number>(), meaningful: new Set<number>() };
  const pending = { contentful: false, meaningful: false };

  const tryMeaningful = () => {
    if (!pending.meaningful || blockers.contentful.size > 0 || blockers.meaningful.size > 0) return;
    // Cleared before the callback, so that a callback which enters the tracker again does not send
    // this report twice.
    pending.meaningful = false;
    triggerEvent(PaintTelemetryEvent.FIRST_MEANINGFUL_PAINT);
  };
  const tryContentful = () => {
    if (pending.contentful && blockers.contentful.size === 0) {
      pending.contentful = false;
      triggerEvent(PaintTelemetryEvent.FIRST_CONTENTFUL_PAINT);
    }
    // The last contentful blocker may have held a meaningful report too; that one goes second.
    tryMeaningful();
  };

  return {
    block: (id, kind) => void blockers[kind].add(id),
    unblock(id, kind) {
      blockers[kind].delete(id);
      if (kind === 'contentful') tryContentful();
      else tryMeaningful();
    },
    contentfulPaint() {
      pending.contentful = true;
      tryContentful();
    },
    meaningfulPaint() {
      pending.meaningful = true;
      tryMeaningful();
    },
  };
}
