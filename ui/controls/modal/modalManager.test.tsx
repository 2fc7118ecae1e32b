/*
 * Tests the stack of dialogs with tiny components whose text tells which entry is on top.
 * `mountManager` renders a manager into one shared box and hands out its actions; the tests call
 * these, or a kind made by `createModal`, and read the text of the box. Each test leaves `unmount`
 * pointing at its own tree, which is taken down afterwards.
 */
import { useContext } from 'react';
import { afterEach, expect, test } from 'vitest';
import { Mount } from '#runtime/facets/components';
import { useFacetUnwrap } from '#runtime/facets/hooks';
import { createFacet } from '#runtime/facets/values';
import { render } from '#runtime/renderer/render';
import { SemanticTokensContext } from '#theme/tokens/tokenAccess';
import { buildTokenClassNames } from '#theme/tokens/tokenClassNames';
import { createModal, type ModalActions, ModalContext, ModalManager, useHideModal } from './modalManager';

interface Question {
  text: string;
  onAnswer?: () => void;
}
/**
 * The two kinds differ in their first word, so the text tells both the component and the payload.
 */
const Ask = ({ text }: Question) => <fast-div>ask {text}</fast-div>;
const Tell = ({ text }: Question) => <fast-div>tell {text}</fast-div>;

const box = document.createElement('div');
/**
 * Does nothing until something is mounted, so the cleanup also works after a test that failed
 * early.
 */
let unmount = () => {};
afterEach(() => unmount());

/**
 * The actions are caught while `Screen` renders inside the manager, so they are those of the
 * stack, not the wrapper that a dialog gets.
 */
function mountManager(screen: React.ReactNode = null): ModalActions {
  let actions: ModalActions | undefined;
  function Screen() {
    actions = useContext(ModalContext);
    return screen;
  }
  unmount = render(
    <ModalManager>
      <Screen />
    </ModalManager>,
    box,
  );
  return actions as ModalActions;
}

test('shows the top dialog and returns to the ones below, payloads and all', () => {
  const { showModal, updateModal, hideModal } = mountManager();
  const first = { text: '1' };
  const second = { text: '2' };
  showModal(Ask, first);
  showModal(Tell, second);
  expect(box.textContent).toBe('tell 2');

  // An equal record isn't the same one: entries are compared by identity, so this removes nothing.
  hideModal(Ask, { text: '1' });
  // A covered entry can be changed too; `one` shows once Tell is gone.
  updateModal(Ask, first, { text: 'one' });
  expect(box.textContent).toBe('tell 2');
  hideModal(Tell, second);
  expect(box.textContent).toBe('ask one');
  hideModal();
  // The stack is empty by now, and hiding again does no harm.
  hideModal();
  expect(box.textContent).toBe('');
});

test('of two equal entries the lower one is changed first', () => {
  const { showModal, updateModal, hideModal } = mountManager();
  const payload = { text: 'same' };
  showModal(Ask, payload);
  showModal(Ask, payload);
  // The search runs from the bottom, so of two entries with the same record the covered one is
  // changed.
  updateModal(Ask, payload, { text: 'lower' });
  expect(box.textContent).toBe('ask same');
  hideModal();
  expect(box.textContent).toBe('ask lower');
});

test('a mounted kind keeps its dialog open and up to date, and takes it away', () => {
  const kind = createModal(Ask);
  const text = createFacet({ initialValue: 'a' });
  const renders: Question[] = [];
  // Notes each render, to show that a new text leads to exactly one.
  const Counted = createModal((question: Question) => {
    renders.push(question);
    return <Ask {...question} />;
  });
  let visibility: ReturnType<typeof kind.useModal> | undefined;
  function Screen() {
    visibility = kind.useModal();
    const current = useFacetUnwrap(text) as string;
    return (
      <Mount when={visibility.isVisible}>
        <Counted.Component text={current} />
      </Mount>
    );
  }
  mountManager(<Screen />);
  expect(box.textContent).toBe('');
  visibility?.show();
  // The mounted component hands each new text to its existing entry, which replaces the payload
  // instead of stacking a second dialog.
  text.set('b');
  text.set('c');
  expect(box.textContent).toBe('ask c');
  expect(renders.map((question) => question.text)).toEqual(['a', 'b', 'c']);
  visibility?.hide();
  expect(box.textContent).toBe('');
});

test('a dialog has the colours of the screen that opens it', () => {
  const kind = createModal(() => <fast-div>{useContext(SemanticTokensContext).id}</fast-div>);
  const tokens = { id: 'velkors', tokens: buildTokenClassNames() };
  // The tokens are provided inside the manager's children, while dialogs are drawn beside these.
  // The dialog sees `velkors` only because the entry carries the tokens along.
  mountManager(
    <SemanticTokensContext value={tokens}>
      <kind.Component />
    </SemanticTokensContext>,
  );
  expect(box.textContent).toBe('velkors');
});

test('a dialog shown by one screen can be closed by another; outside a manager nothing happens', () => {
  const kind = createModal(Ask);
  let show: ((question: Question) => void) | undefined;
  let hide: (() => void) | undefined;
  function Screen() {
    show = kind.useShowModal();
    hide = useHideModal();
    return null;
  }
  mountManager(<Screen />);
  show?.({ text: 'now' });
  expect(box.textContent).toBe('ask now');
  // Called outside any dialog, so it closes the top one, whoever opened it.
  hide?.();
  expect(box.textContent).toBe('');

  unmount();
  // Without a manager the context falls back to actions that do nothing.
  unmount = render(<Screen />, box);
  show?.({ text: 'nowhere' });
  hide?.();
  expect(box.textContent).toBe('');
});
