/*
 * Renders small templates and compares the text that ends up in the document. The first tests go
 * through the real tag directory and path bindings, with the test engine answering the queries;
 * the one about unknown and failing tags brings its own directory instead. Console output is
 * mocked where a test provokes it, and in part is itself what is checked.
 */
import type { ReactNode } from 'react';
import { expect, test, vi } from 'vitest';
import { testEngine } from '../../../../host/testing/engine';
import { find, showScreen } from '../../../../host/testing/showScreen';
import { ContainerTemplate } from './containerTemplate';
import type { TemplateNode } from './templateNodes';
import { TemplateRenderer } from './templateRenderer';

const show = (node: TemplateNode) => showScreen(<ContainerTemplate node={node} />);
const textOf = (selector: string) =>
  [...document.querySelectorAll(selector)].map((element) => element.textContent);

const items = '$.brickmoor.container.items';

test.each([
  [`${items}.hotbarContainer.length`, '28'],
  [`${items}.trade2Ingredient1Container.length`, '47'],
  [`${items}.attic.length`, '-1'],
  ['$.brickmoor.container.name', 'Box'],
  ['$.brickmoor.container.furnace.litProgress', '0.5'],
  ['$.brickmoor.container.furnace.burnProgress', '1'],
  ['$.brickmoor.container.furnace', ''],
])('%s shows %j', (path, text) => {
  // Answers with the container's number as its size, so the text reveals which number the name led
  // to. "attic" is no known container and shows -1.
  testEngine.setQuery('zodiredGameplayContainerSizeQuery', (container: number) => ({ size: container }));
  testEngine.setQuery('zodiredGameplayContainerNameQuery', () => ({ name: 'Box' }));
  testEngine.setQuery('zodired.gameplay.furnace', () => ({ litProgress: 0.5, burnProgress: 1 }));
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  show({ tag: 'Panel.Text', attribs: { text: { $path: path } } });
  expect(textOf('.panel-text')).toEqual([text]);
  // Compares the whole list of calls: a path that is found must log nothing, and an unknown one
  // exactly once.
  expect(log.mock.calls).toEqual(text === '' ? [['query not found', path]] : []);
  log.mockRestore();
});

test('a list has a slot for each place, however many there are', () => {
  let size = 2;
  // The query reads this variable when it is asked, so a new size takes effect with the next
  // updateQueries().
  testEngine.setQuery('zodiredGameplayContainerSizeQuery', () => ({ size }));
  // Container and slot can both be read from the amount: the barrel has number 58, so its second
  // slot shows 58 * 100 + 1 = 5801.
  testEngine.setQuery('zodiredGameplayContainerItemQuery', (container: number, slot: number) => ({
    amount: container * 100 + slot,
  }));
  // The references build on each other: the outer context is absolute, the list adds
  // "items.barrelContainer", and "$" in the slot then means one element, such as
  // "…barrelContainer[1]".
  show({
    tag: 'Context',
    attribs: { data: { $path: '$.brickmoor.container' } },
    children: [
      {
        tag: 'Context.List',
        attribs: { data: { $relativePath: '$.items.barrelContainer' } },
        children: [{ tag: 'ContainerItem', attribs: { item: { $relativePath: '$' } } }],
      },
    ],
  });
  expect(textOf('.slot-view')).toEqual(['5800', '5801']);
  size = 3;
  testEngine.updateQueries();
  expect(textOf('.slot-view')).toEqual(['5800', '5801', '5802']);
  size = 0;
  testEngine.updateQueries();
  expect(textOf('.slot-view')).toEqual([]);
});

test('draws what it knows of a template', () => {
  // React reports errors on the console even when a boundary catches them.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const Broken = () => {
    throw new Error('broken');
  };
  const Both = ({ title, children }: { title: ReactNode; children: ReactNode }) => (
    <>
      {title}
      {children}
    </>
  );
  // A text of 0 is still a text, but null isn't, so the second node falls back on its children. An
  // unknown tag takes its children with it. Where a node has both, text wins over tag. A template
  // in an attribute is rendered before it is passed on, and an empty node draws nothing. The cast
  // is needed because the types don't allow that last one.
  const node = {
    children: [
      { text: 0 },
      { text: null, children: [{ text: ' a' }, { tag: 'Unknown', children: [{ text: ' lost' }] }] },
      { tag: 'Both', text: ' text first' },
      {
        tag: 'Both',
        attribs: { title: { text: ' title' } },
        children: [{ text: ' child' }, { tag: 'Broken' }],
      },
      {},
    ],
  } as TemplateNode;
  showScreen(
    <fast-div className="drawn">
      <TemplateRenderer node={node} componentDirectory={{ Broken, Both }} />
    </fast-div>,
  );
  // "Broken" vanishes alone: " child", its neighbour under the same parent, is still drawn.
  expect(textOf('.drawn')).toEqual(['0 a text first title child']);
  vi.restoreAllMocks();
});

test.each([
  [`${items}.inventoryContainer[3].defaultAction`, [expect.stringContaining('JSONPath')]],
  ['$.brickmoor.door.openCommand', ['attempted to call command not found', '$.brickmoor.door.openCommand']],
])('the command %s only tells of itself', (path, message) => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  show({ tag: 'Panel.CloseButton', attribs: { onClick: { $path: path } } });
  find('.panel-close-button').click();
  // Looks at the last call, since an unknown path has already logged once while rendering, before
  // the click.
  expect(log).toHaveBeenLastCalledWith(...message);
  log.mockRestore();
});
