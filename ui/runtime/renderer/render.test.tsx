/*
 * Renders small trees into a fresh box and compares the document right after each change. Nothing
 * is awaited, because `render` and the end of an outermost batch both flush React at once. Facets
 * that count their observers show when bindings begin and end. `show` keeps the latest unmount
 * function for `afterEach`, so no tree goes on observing into the next test.
 */
import { Component, type ReactNode, useLayoutEffect, useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { batch } from '../facets/batch';
import { useFacetMap, useFacetUnwrap } from '../facets/hooks';
import { createFacet, type Facet, NO_VALUE } from '../facets/values';
import { createPortal, render } from './render';

let box: HTMLElement;
/**
 * A second `show` within one test overwrites this, so the first tree has to be unmounted before
 * it.
 */
let unmount = () => {};
const show = (element: ReactNode) => {
  unmount = render(element, box);
};
beforeEach(() => {
  box = document.body.appendChild(document.createElement('div'));
});
afterEach(() => {
  unmount();
  box.remove();
});

/**
 * A facet without a source of its own: its value changes only through `set`.
 */
const holding = <T,>(initialValue: T | typeof NO_VALUE) => createFacet<T>({ initialValue });

/** Counts its observers. */
function counted<T>(value: T): Facet<T> & { observers: number; starts: number } {
  const facet = holding(value);
  return {
    observers: 0,
    starts: 0,
    get: facet.get.bind(facet),
    observe(listener) {
      this.observers += 1;
      this.starts += 1;
      const stop = facet.observe(listener);
      return () => {
        // Nothing guards against a second call, so a binding that ended twice would push the count
        // below the expected one.
        this.observers -= 1;
        stop();
      };
    },
  };
}

// `name` is both bound to the class and unwrapped by the component, while `text` and `left` are
// only bound; only `name` can cause a render.
test('bound values reach the document without a render, and one batch commits once', () => {
  const name = holding('a');
  const text = holding<string | undefined>('x');
  const left = holding(3);
  const renders = vi.fn();
  function Label() {
    renders();
    return (
      <fast-div className={name} style={{ leftPX: left, position: 'absolute' }}>
        <fast-text text={text} />
        {useFacetUnwrap(name) as string}
      </fast-div>
    );
  }
  show(<Label />);
  expect(box.innerHTML).toBe('<div class="a" style="left: 3px; position: absolute;">xa</div>');
  text.set(undefined);
  left.set(4);
  expect(renders).toHaveBeenCalledTimes(1);
  // Two sets in one batch give a single further render, with "c"; together with the first that
  // makes two.
  batch(() => {
    name.set('b');
    name.set('c');
  });
  expect(box.innerHTML).toBe('<div class="c" style="left: 4px; position: absolute;">c</div>');
  expect(renders).toHaveBeenCalledTimes(2);
});

test('a later render rebinds only what changed', () => {
  const kept = counted('kept');
  const old = counted('old');
  const next = counted('next');
  const width = counted('5px');
  let update: (step: number) => void = () => {};
  function Steps() {
    const [step, set] = useState(0);
    update = (value) => {
      // React is flushed when the outermost batch ends. A bare `set` would commit in a later
      // microtask, after the expectations.
      batch(() => set(value));
    };
    return step < 2 ? (
      <fast-div id={kept} className={step === 0 ? old : next} style={step === 0 ? { width } : {}} />
    ) : (
      <fast-div id={kept} />
    );
  }
  show(<Steps />);
  update(1);
  // The width stays although its key is gone from the style: the binding ends, but the last value
  // is left on the element.
  expect(box.innerHTML).toBe('<div id="kept" class="next" style="width: 5px;"></div>');
  // `kept` began only once, since the same facet came back in the second render and was skipped.
  expect([kept.starts, old.observers, next.observers, width.observers]).toEqual([1, 0, 1, 0]);
  update(2);
  expect(box.firstElementChild?.className).toBe('');
  expect(next.observers).toBe(0);
});

test('a value that is mapped anew is not asked for again', () => {
  const release = vi.fn();
  const width = createFacet<number>({
    initialValue: NO_VALUE,
    // `release` would run if `width` were ever left without an observer.
    startSubscription: (update) => {
      update(5);
      return release;
    },
  });
  const unit = holding('px');
  function Box() {
    const current = useFacetUnwrap(unit) as string;
    const length = useFacetMap((value) => `${value}${current}`, [current], [width]);
    return (
      <fast-div id={length} style={{ width: length }}>
        <fast-text text={length} />
      </fast-div>
    );
  }
  show(<Box />);
  // The new unit makes a new mapped facet for all three bindings. Each starts on it before leaving
  // the old one, so `width` stays observed throughout and 5 becomes "5em".
  unit.set('em');
  expect(box.innerHTML).toBe('<div id="5em" style="width: 5em;">5em</div>');
  expect(release).not.toHaveBeenCalled();
});

test('unmounting ends every observation at any depth once; a render that throws leaves none behind', () => {
  const facet = counted('x');
  const portal = document.createElement('div');
  show(
    <div>
      <p>
        <fast-div className={facet} style={{ color: facet }}>
          <fast-text text={facet} />
        </fast-div>
      </p>
      {createPortal(<fast-text text={facet} />, portal)}
    </div>,
  );
  // Four observations: the class, the colour, the text within, and the text in the portal.
  expect([facet.observers, portal.textContent]).toEqual([4, 'x']);
  unmount();
  expect([facet.observers, portal.textContent, box.textContent]).toEqual([0, '', '']);

  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const Broken = () => {
    throw new Error('broken');
  };
  // The text comes before the component that throws, so its element is already made when the
  // render fails. `starts` staying at 4 proves that making it observed nothing.
  show([<fast-text key="a" text={facet} />, <Broken key="b" />]);
  expect([facet.observers, facet.starts]).toEqual([0, 4]);
  expect(error).toHaveBeenCalled();
  error.mockRestore();
});

test('a boundary replaces what throws and the rest lives on', () => {
  // React reports caught errors to the console too; this keeps the output quiet.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  class Boundary extends Component<{ children: ReactNode }, { failed: boolean }> {
    override state = { failed: false };
    static getDerivedStateFromError = () => ({ failed: true });
    override render = () => (this.state.failed ? 'sorry' : this.props.children);
  }
  const broken = holding(false);
  function Fragile() {
    if (useFacetUnwrap(broken) === true) throw new Error('broken');
    return 'fine';
  }
  show(
    <Boundary>
      <Fragile />
    </Boundary>,
  );
  expect(box.textContent).toBe('fine');
  // The component throws while `set` flushes React, and the boundary's text stands there as soon
  // as `set` returns.
  broken.set(true);
  expect(box.textContent).toBe('sorry');
  vi.restoreAllMocks();
});

test('values set in effects stand in the document before render and set return', () => {
  const value = holding(0);
  const Show = () => <span>{useFacetUnwrap(value) as number}</span>;
  function Effects() {
    // Runs inside the commit, where a flush does nothing; React does the extra render before
    // `render` returns, so the text is 11 and not 0.
    useLayoutEffect(() => value.set(11), []);
    return null;
  }
  show([<Show key="a" />, <Effects key="b" />]);
  expect(box.textContent).toBe('11');
});

test.each<[string, ReactNode, string]>([
  ['attributes', <fast-input key="x" disabled={true} type="text" />, '<input disabled="" type="text">'],
  ['false removes', <fast-a key="x" href={holding<boolean | string>(false) as Facet<string>} />, '<a></a>'],
  [
    'SVG',
    <fast-svg key="x" viewBox="0 0 1 1">
      <circle className="a" strokeWidth={2} />
    </fast-svg>,
    '<svg viewBox="0 0 1 1"><circle class="a" stroke-width="2"></circle></svg>',
  ],
  ['SVG text', <text key="x">a</text>, '<text>a</text>'],
  ['links in SVG', <use key="x" xLinkHref="#a" />, '<use xlink:href="#a" href="#a"></use>'],
  [
    'unlimited length',
    <fast-input key="x" maxLength={holding<number | undefined>(undefined)} />,
    '<input maxlength="2147483647">',
  ],
  ['absent text', <fast-text key="x" text={undefined} />, ''],
])('elements: %s', (_name, element, html) => {
  show(element);
  expect(box.innerHTML).toBe(html);
  const made = box.firstElementChild;
  // The markup reads the same in either namespace, so the namespace needs a check of its own. The
  // row with absent text has no element and does not match.
  if (/^<(svg|text|use)/.test(html)) expect(made?.namespaceURI).toBe('http://www.w3.org/2000/svg');
});

test('a number field takes only numbers, whatever the order of its properties', () => {
  const value = holding('12');
  // The value stands before the type here, yet the renderer writes it last.
  show(<fast-input value={value} type="number" />);
  const field = box.querySelector('input') as HTMLInputElement;
  // `parseFloat('abc')` is NaN and the field's type is number, so the writer returns before
  // touching either the property or the attribute.
  value.set('abc');
  expect([field.value, field.getAttribute('value')]).toEqual(['12', '12']);
});

test('handlers follow the latest render', () => {
  const clicks: number[] = [];
  function Button() {
    const [count, setCount] = useState(0);
    // `push` returns the new length: the first click records 0 and sets the count to 1, the second
    // records 1. A stale handler would record 0 again.
    return <fast-div onClick={() => batch(() => setCount(clicks.push(count)))} />;
  }
  show(<Button />);
  const element = box.firstElementChild as HTMLElement;
  element.click();
  element.click();
  expect(clicks).toEqual([0, 1]);
});

test('without a node nothing is rendered', () => {
  // The function returned for a missing node is called as well, since callers unmount without
  // checking.
  expect(() => render('x', null)()).not.toThrow();
});
