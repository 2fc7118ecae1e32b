/*
 * Offers the page two things on `window`: the names of the parts and `measureMounting`. That
 * function starts the app with an empty screen, lets things settle and mounts one part by setting
 * `shown`, which `Screen` reads. Its result includes the markup that came out, and passing this
 * back as `written` times the same elements made by hand. Each call needs a freshly loaded page,
 * since `startPage` adds another shell and `shown` keeps its last value.
 */
import type { ReactNode } from 'react';
import { AppShell } from '#app/appShell';
import { Button } from '#controls/button/button';
import { TextField } from '#controls/textField/textField';
import { DropdownField } from '#kit/controls/dropdowns/dropdown';
import { Slider } from '#kit/controls/sliders/slider';
import { Switch } from '#kit/controls/switches/switch';
import { Toggles } from '#kit/controls/toggles/toggles';
import { DeferredList } from '#kit/lists/deferredList';
import { ListItem } from '#kit/lists/listItem';
import { ScrollView } from '#primitives/scrollView';
import { Text } from '#primitives/text';
import { Route } from '#router/route';
import { UnwrapFacet } from '#runtime/facets/components';
import { nextFrame } from '#runtime/facets/frames';
import { createFacet, type Facet } from '#runtime/facets/values';
import { render } from '#runtime/renderer/render';
import { zodiredTokenCollection } from '#theme/collections/zodired';
import { engine } from './engine';
import '#pages/page.css';
import type { FacetValues } from '#runtime/catalogue/facetValues';
import { services } from '../ui/world/services';
import { World } from '../ui/world/world';

/**
 * The position is the value, so `holding(1)` selects Easy.
 */
const options = ['Peaceful', 'Easy', 'Normal', 'Hard'].map((label, value) => ({ label, value }));
/**
 * Each call makes a new facet, and `onChange` ignores what it is told, so a control keeps its
 * initial value. The comma in `<T,>` keeps the type parameter from being read as a JSX tag.
 */
const holding = <T,>(initialValue: T) => ({ value: createFacet({ initialValue }), onChange() {} });

const controls = {
  button: () => <Button>Play</Button>,
  switch: () => <Switch title="Cheats" description="No achievements" {...holding(false)} />,
  toggles: () => <Toggles title="Difficulty" options={options} {...holding(1)} />,
  slider: () => <Slider title="View distance" range={[2, 10]} step={2} {...holding(6)} />,
  dropdown: () => <DropdownField label="Difficulty" options={options} {...holding(1)} />,
  'text field': () => <TextField label="Name" {...holding('')} />,
};

/**
 * Four groups of the six controls make the 24 that the name of the part promises.
 */
const SettingsTab = () => (
  <ScrollView>
    {[1, 2, 3, 4].map((group) =>
      Object.entries(controls).map(([name, make]) => <fast-div key={`${name} ${group}`}>{make()}</fast-div>),
    )}
  </ScrollView>
);

const worlds = Array.from({ length: 500 }, (_, index) => `World ${index}`);

const WorldRow = ({ name }: { name: Facet<string> }) => (
  <ListItem>
    <ListItem.Action narrationText={name}>
      <ListItem.Main>
        <Text type="body">{name}</Text>
      </ListItem.Main>
    </ListItem.Action>
    <ListItem.AdditionalAction narrationText="Edit">
      <Text type="body">Edit</Text>
    </ListItem.AdditionalAction>
  </ListItem>
);

/** What is mounted in a page that has stood for a while, each the first of its kind there. */
const parts: Readonly<Record<string, () => ReactNode>> = {
  ...controls,
  'settings tab, 24 controls': () => <SettingsTab />,
  'list, 500 rows with actions': () => (
    <DeferredList data={worlds} renderItem={({ itemFacet }) => <WorldRow name={itemFacet} />} />
  ),
};

/**
 * Null leaves the part's box empty, and so does a name that `parts` doesn't have.
 */
const shown = createFacet<string | null>({ initialValue: null });
const Screen = () => (
  <>
    <Text type="header2">Measurements</Text>
    <fast-div id="part" style={{ height: '600px' }}>
      <UnwrapFacet data={shown}>{(name) => name && parts[name]?.()}</UnwrapFacet>
    </fast-div>
  </>
);

const silent = { spoken() {}, played() {}, telemetry() {}, did() {} };

/** A page with an empty screen, in a game that answers at once. */
function startPage(): HTMLElement {
  document.head.insertAdjacentHTML('beforeend', '<link rel="stylesheet" href="data:text/css,page.css">');
  const world = new World(engine);
  world.start(services(world, silent) as FacetValues);
  render(
    <AppShell defaultRoute="/screen" semanticCollection={zodiredTokenCollection}>
      <Route route="/screen" component={Screen} />
    </AppShell>,
    document.body.appendChild(document.createElement('div')),
  );
  // Looked up straight after `render`, so this counts on the screen being in the document by the
  // time that call returns.
  return document.querySelector('#part') as HTMLElement;
}

/** An element as it would be written by hand: its name, attributes and content. */
type Written = string | [name: string, attributes: [string, string][], content: Written[]];

/**
 * Works down the tree: a div of class a holding the text Hi becomes ['div', [['class', 'a']],
 * ['Hi']]. Only attributes and content are kept; listeners and properties set from code are not.
 */
const writeDown = (node: Node): Written =>
  node instanceof Element
    ? [
        node.localName,
        [...node.attributes].map(({ name, value }) => [name, value]),
        [...node.childNodes].map(writeDown),
      ]
    : (node.textContent ?? '');

/**
 * The reverse of `writeDown`. Children are attached to an element that is itself still outside the
 * document, so the page changes only when the caller appends the finished tree.
 */
function makeByHand(written: Written): Node {
  if (typeof written === 'string') return document.createTextNode(written);
  const [name, attributes, content] = written;
  const element = document.createElement(name);
  for (const attribute of attributes) element.setAttribute(...attribute);
  for (const part of content) element.appendChild(makeByHand(part));
  return element;
}

/**
 * `nextFrame` serves as the promise's executor, so `resolve` is the callback it gets.
 */
const frame = () => new Promise(nextFrame);
const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

/** Until the player can use it: a list is hidden while it fills. */
async function mountPart(box: HTMLElement, name: string): Promise<void> {
  // The class is looked for right after the change, so a list must be in the document by then to
  // be waited for. Parts without the class go on without a single frame.
  shown.set(name);
  while (box.querySelector('.scroll-view-content-hidden')) await frame();
}

/** Mounts a part, or what was written down of it, in a page that has just started. */
async function measureMounting(name: string, written?: Written[]) {
  const box = startPage();
  // what the start of the page has put off
  await wait(300);
  // The 0 makes the longest task 0 when none was reported; `Math.max` of nothing would be
  // -Infinity.
  const tasks: number[] = [0];
  const observer = new PerformanceObserver((list) => {
    tasks.push(...list.getEntries().map((task) => task.duration));
  });
  observer.observe({ entryTypes: ['longtask'] });
  const start = performance.now();
  // With `written` given, `name` plays no part in what is mounted.
  if (written) box.append(...written.map(makeByHand));
  else await mountPart(box, name);
  // Reading the rectangle forces style and layout now, so both ways of mounting pay for them
  // within the measured time.
  box.getBoundingClientRect();
  const duration = performance.now() - start;
  await wait(50);
  // The wait before this gives the observer time to receive its entries, which arrive only after
  // the task they describe.
  return { duration, longestTask: Math.max(...tasks), written: [...box.childNodes].map(writeDown) };
}

Object.assign(window, { parts: Object.keys(parts), measureMounting });
