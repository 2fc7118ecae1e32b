/*
 * Writes happenings into a list element and keeps it short: a text equal to the newest line raises
 * a count on that line, and beyond 300 lines the oldest goes.
 */
import type { SentEvent } from './gameEngine';

const LONGEST = 300;

/** A list of what happened, the latest first. */
export class EventLog {
  constructor(private readonly list: HTMLElement) {}

  add(kind: 'page' | 'game' | 'said', text: string): void {
    const last = this.list.firstElementChild as HTMLElement | null;
    if (last?.textContent === text) {
      // A line without a count stands for one, so its first repeat writes 2.
      last.dataset.times = String(Number(last.dataset.times ?? 1) + 1);
      return;
    }
    const line = document.createElement('li');
    line.className = kind;
    line.textContent = text;
    this.list.prepend(line);
    if (this.list.childElementCount > LONGEST) this.list.lastElementChild?.remove();
  }

  /** Names only: values hold invite codes, ids and handles. */
  addEvent({ from, name, args: [first] }: SentEvent): void {
    // The first argument of a facet event is the facet's name, not a value, so it may be shown.
    if (from === 'game') this.add(from, `← ${name}`);
    else this.add(from, `→ ${name}${name.startsWith('facet:') ? ` ${first}` : ''}`);
  }
}
