export interface Box {
  readonly left: number;
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
}

/** Focus on a control without a size could not be seen, and no move would lead away from it. */
export const isEmpty = ({ left, top, right, bottom }: Box): boolean => left === right || top === bottom;

export const isDrawn = (element: Element): boolean => !isEmpty(element.getBoundingClientRect());
