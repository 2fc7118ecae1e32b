/**
 * Gives the edges of an element in viewport pixels, measured afresh at each call.
 */
export interface Box {
  readonly left: number;
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
}

export const boxOf = (element: Element): Box => element.getBoundingClientRect();
