/*
 * Puts the benchmarks on `window`, where `comparisons` maps a label to a function that yields a
 * `Comparison` or a promise of one. The timed ones prepare their facets first, then hand `compare`
 * two closures that do the same work, once through facets and once on plain DOM nodes. Changing
 * labels or classes reuses the same elements throughout, whereas `mountRows` adds new ones on each
 * run and so passes a clean-up as well. `memoryOfBindings` stands apart: it compares the heap
 * before and after instead of timing.
 */
import { batch } from '#runtime/facets/batch';
import { defaultEqualityCheck } from '#runtime/facets/equality';
import { mapFacetsLightweight } from '#runtime/facets/mapping';
import { createFacet, type Facet, type WritableFacet } from '#runtime/facets/values';
import { render } from '#runtime/renderer/render';
import { type Comparison, compare } from './compare';
import { mountDeferredRows } from './deferredRows';
import { compareDirectionalMoves } from './directionalMove';
import { measurePages } from './pageStart';

const LABELS = 10_000;
const numbers = Array.from({ length: LABELS }, (_, index) => index);

const addBox = () => document.body.appendChild(document.createElement('div'));
/**
 * Asking for `offsetHeight` makes the browser lay out the page at once instead of at the next
 * frame.
 */
const readLayout = (box: HTMLElement) => box.offsetHeight;

function boundLabels(facets: readonly Facet<string>[]) {
  const box = addBox();
  render(
    facets.map((facet, index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
      <div key={index}>
        <fast-text text={facet} />
      </div>
    )),
    box,
  );
  return box;
}

/**
 * Keeps the text nodes themselves, so the change by hand is a bare write to `data` with no lookup
 * in the timed part.
 */
function plainLabels() {
  const box = addBox();
  const nodes = numbers.map((index) => {
    const node = document.createTextNode(String(index));
    box.appendChild(document.createElement('div')).appendChild(node);
    return node;
  });
  return { box, nodes };
}

const newFacets = (): WritableFacet<string>[] =>
  numbers.map((index) => createFacet({ initialValue: String(index) }));

type Change = (facets: readonly WritableFacet<string>[], text: string) => void;

const changeInOneBatch: Change = (facets, text) =>
  batch(() => {
    for (const facet of facets) facet.set(text);
  });

const changeOneByOne: Change = (facets, text) => {
  for (const facet of facets) facet.set(text);
};

/**
 * `finish` runs inside the timed work. With `readLayout` the layout that follows from the new
 * texts is counted too; by default only the change is.
 */
function changeLabels(change: Change, finish: (box: HTMLElement) => void = () => {}): Promise<Comparison> {
  const facets = newFacets();
  const ours = boundLabels(facets);
  const { box, nodes } = plainLabels();
  // a text that was never laid out is cheaper to change
  readLayout(ours);
  // Both sides count with the same variable, and `compare` may run each many times in a row. Every
  // run thus sets a text not used before, so none can be skipped as unchanged.
  let round = 0;
  return compare(
    () => {
      round += 1;
      change(facets, `label ${round}`);
      finish(ours);
    },
    () => {
      round += 1;
      for (const node of nodes) node.data = `label ${round}`;
      finish(box);
    },
  );
}

/**
 * Each value selects the 1,000 elements whose index ends in the same digit. Going from 3 to 4
 * changes 2,000 names, as 1,000 lose `selected` and 1,000 gain it, and leaves 8,000 as they were.
 */
function oneValueInManyClasses(): Promise<Comparison> {
  const selected = createFacet({ initialValue: 0 });
  const ours = addBox();
  const classes = numbers.map((index) =>
    mapFacetsLightweight(
      [selected],
      (value) => (value % 10 === index % 10 ? 'selected' : 'plain'),
      defaultEqualityCheck,
    ),
  );
  render(
    // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
    classes.map((name, index) => <fast-div key={index} className={name} />),
    ours,
  );
  const hand = addBox();
  const elements = numbers.map(() => hand.appendChild(document.createElement('div')));
  let value = 0;
  return compare(
    () => {
      value += 1;
      selected.set(value);
    },
    () => {
      value += 1;
      // Writes the name of every element, including those that keep the one they had.
      elements.forEach((element, index) => {
        element.className = value % 10 === index % 10 ? 'selected' : 'plain';
      });
    },
  );
}

interface RowFacets {
  name: Facet<string>;
  look: Facet<string>;
  count: Facet<string>;
  icon: Facet<string>;
}

/**
 * Twelve elements, not counting the texts: the row, three for the picture, four for the texts and
 * four for the buttons. `ROW_MARKUP` describes the same tree, so a change here belongs there too.
 */
const Row = ({ name, look, count, icon }: RowFacets) => (
  <fast-div className={look}>
    <div className="picture">
      <div className="frame">
        <fast-div className={icon} />
      </div>
    </div>
    <div className="texts">
      <div className="title">
        <fast-text text={name} />
      </div>
      <div className="line">
        <span>
          <fast-text text={count} />
        </span>
      </div>
    </div>
    <div className="buttons">
      <div className="button" />
      <div className="button" />
      <div className="button" />
    </div>
  </fast-div>
);

/**
 * Each entry is a class name and the index of its parent in `made`, where 0 is the row itself and
 * the first entry becomes 1. `icon` thus goes into 2, the frame, and `count` into 6, the line. A
 * parent has to come before its children.
 */
const ROW_MARKUP: readonly [string, number][] = [
  ['picture', 0],
  ['frame', 1],
  ['icon', 2],
  ['texts', 0],
  ['title', 4],
  ['line', 4],
  ['count', 6],
  ['buttons', 0],
  ['button', 8],
  ['button', 8],
  ['button', 8],
];

function mountRows(): Promise<Comparison> {
  // Made once, outside the timed work, so creating facets is not part of the cost of mounting.
  const rows = numbers.slice(0, 1000).map((index) => ({
    name: createFacet({ initialValue: `row ${index}` }),
    look: createFacet({ initialValue: 'row' }),
    count: createFacet({ initialValue: String(index) }),
    icon: createFacet({ initialValue: 'icon' }),
  }));
  const byHand = (box: HTMLElement) => {
    for (const { name, count } of rows) {
      const made: HTMLElement[] = [document.createElement('div')];
      (made[0] as HTMLElement).className = 'row';
      for (const [className, parent] of ROW_MARKUP) {
        const element = document.createElement(className === 'count' ? 'span' : 'div');
        element.className = className;
        (made[parent] as HTMLElement).appendChild(element);
        made.push(element);
      }
      // Indices 5 and 7 are the title and the count; they shift if entries are added to
      // `ROW_MARKUP` before them.
      (made[5] as HTMLElement).appendChild(document.createTextNode(name.get() as string));
      (made[7] as HTMLElement).appendChild(document.createTextNode(count.get() as string));
      box.appendChild(made[0] as HTMLElement);
    }
  };
  // A list, because the work may run several times before `compare` calls the clean-up, and each
  // run leaves a box of its own.
  const ends: (() => void)[] = [];
  return compare(
    () => {
      const box = addBox();
      const unmount = render(
        // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
        rows.map((row, index) => <Row key={index} {...row} />),
        box,
      );
      ends.push(unmount, () => box.remove());
    },
    () => {
      const box = addBox();
      byHand(box);
      ends.push(() => box.remove());
    },
    () => {
      // `splice(0)` empties the list while handing over its contents, so each end runs once. They
      // keep their order: a tree is unmounted before its box is removed.
      for (const end of ends.splice(0)) end();
    },
  );
}

/**
 * Collects garbage first, so that only what is still referenced counts. Both `gc` and
 * `performance.memory` are non-standard: the browser must offer the second and be started so that
 * it exposes the first.
 */
const usedBytes = () => {
  (window as unknown as { gc(): void }).gc();
  return (performance as unknown as { memory: { usedJSHeapSize: number } }).memory.usedJSHeapSize;
};

/** The same elements with plain texts stand for what the element itself costs. */
function memoryOfBindings(): Comparison {
  const measure = (makeLabels: () => unknown) => {
    const before = usedBytes();
    // Held until after the second reading, and used once more in the return, so that the labels
    // cannot be collected before they are counted. Growth of 5,000,000 bytes would give 500 for
    // each label.
    const kept = makeLabels();
    const bytes = (usedBytes() - before) / LABELS;
    return kept ? bytes : 0;
  };
  const hand = measure(() =>
    render(
      // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
      numbers.map((value, index) => <div key={index}>{String(value)}</div>),
      addBox(),
    ),
  );
  // The facets are created inside the measurement, so `ours` includes them along with their
  // bindings.
  const ours = measure(() => boundLabels(newFacets()));
  return { ours, hand };
}

Object.assign(window, {
  mountDeferredRows,
  measurePages,
  comparisons: {
    'memory of a bound and of a plain label (bytes)': memoryOfBindings,
    'one value in 10,000 class names': oneValueInManyClasses,
    'mounting 1,000 rows of 12 elements': mountRows,
    '10,000 labels in one batch': () => changeLabels(changeInOneBatch),
    '10,000 labels in one batch, with layout': () => changeLabels(changeInOneBatch, readLayout),
    'labels one by one': () => changeLabels(changeOneByOne),
    'one directional move among 1,000 boxes': compareDirectionalMoves,
  },
});
