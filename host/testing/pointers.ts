import { tellBrowser } from './devtools';
import { frames } from './time';

/** The browser makes a click of a tap within some frames. */
const MOST_FRAMES = 30;

const dispatch = (event: 'Touch' | 'Mouse', parameters: object) =>
  tellBrowser(`Input.dispatch${event}Event`, parameters);
const touch = (type: string, touchPoints: object[], timestamp?: number) =>
  dispatch('Touch', { type, touchPoints, timestamp });

const middleOf = (element: Element) => {
  const { x, y, width, height } = element.getBoundingClientRect();
  return { x: x + width / 2, y: y + height / 2 };
};

/** Where another finger rests. */
let resting: object[] = [];

/** A finger on the screen: the browser makes all events of it, a mouse's included. */
export const finger = {
  /** Puts another finger down first, which stays there until both are lifted: it goes up before this one. */
  async besideAnother(x: number, y: number): Promise<void> {
    resting = [{ x, y, id: 1 }];
    await touch('touchStart', resting);
  },
  /** Puts the finger on the middle of the element. */
  async down(element: Element): Promise<void> {
    await touch('touchStart', [...resting, { ...middleOf(element), id: 2 }]);
  },
  async moveTo(x: number, y: number): Promise<void> {
    await touch('touchMove', [...resting, { x, y, id: 2 }]);
  },
  async up(): Promise<void> {
    resting = [];
    await touch('touchEnd', []);
  },
  /** Taps the middle of the element, once more if the browser has made no click of it: among thousands, some get lost. */
  async tap(element: Element, count = 1): Promise<void> {
    const points = [{ ...middleOf(element), id: 2 }];
    let isClicked = false;
    const noteClick = () => {
      isClicked = true;
    };
    window.addEventListener('click', noteClick, true);
    for (let attempt = 0; attempt < 2 && !isClicked; attempt += 1) {
      // the browser tells a double tap by the times, which a busy machine would draw out
      const start = Date.now() / 1000;
      for (let tap = 0; tap < count; tap += 1) {
        await touch('touchStart', points, start + 0.1 * tap);
        await touch('touchEnd', [], start + 0.1 * tap + 0.05);
      }
      for (let frame = 0; frame < MOST_FRAMES && !isClicked; frame += 1) await frames();
    }
    window.removeEventListener('click', noteClick, true);
  },
  /** The device takes the finger away from the page. */
  async cancel(): Promise<void> {
    resting = [];
    await touch('touchCancel', []);
  },
};

let mousePlace = {};

/** The left button of a mouse. */
export const mouse = {
  async down(element: Element): Promise<void> {
    mousePlace = { ...middleOf(element), button: 'left', clickCount: 1 };
    await dispatch('Mouse', { type: 'mousePressed', ...mousePlace });
  },
  async up(): Promise<void> {
    await dispatch('Mouse', { type: 'mouseReleased', ...mousePlace });
  },
};

/** To where no element is: what comes next under a mouse at rest would be hovered. */
export const moveMouseAway = () => dispatch('Mouse', { type: 'mouseMoved', x: -1, y: -1 });
