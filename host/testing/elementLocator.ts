import { type Locator, locators, page } from 'vitest/browser';

declare module 'vitest/browser' {
  interface LocatorSelectors {
    getByMark(mark: number): Locator;
  }
}

locators.extend({ getByMark: (mark) => `[data-mark="${mark}"]` });

let marks = 0;

page.extend({
  /** The runner's own takes what is unique about the element now, and finds two once more of the screen has come. */
  elementLocator(element) {
    marks += 1;
    element.setAttribute('data-mark', String(marks));
    return page.getByMark(marks);
  },
});
