/*
 * Mounts small pages of boxes and areas in a browser and checks which box has the focus after
 * something changes. The conditions live in facets: setting one mounts, disables, hides or renames
 * a part of the page, and focusedBox is read right after it, so the focus has to settle without a
 * wait. setFocus gives a test its starting point, and pressGamepad moves on from there by
 * direction. Areas with shouldBindFocus play the dialogs, and the delegate settings decide which
 * box an area hands its focus to.
 */
import { useRef } from 'react';
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { ErrorBoundaryCatcher } from '#router/errorBoundary';
import { Map, Mount } from '#runtime/facets/components';
import { createFacet } from '#runtime/facets/values';
import { Area, Box, focusedBox, showFocusPage } from '../../../host/testing/focusPage';
import { pressGamepad } from '../../../host/testing/showScreen';
import { DelegationEventType } from '../enums';
import { FocusGroup } from '../focusGroup';
import { type DelegationEvent, DelegationEventProvider } from './delegationEvents';
import { Landmark } from './landmark';

/**
 * The comma after T is needed in a TSX file, where a plain <T> would be read as an element.
 */
const facet = <T,>(initialValue: T) => createFacet<T>({ initialValue });
/**
 * Boxes stand 30 px apart from the top of their area, so a box placed by hand after two of them
 * goes at 60.
 */
const boxes = (...names: string[]) =>
  names.map((name, index) => <Box key={name} name={name} at={[0, index * 30, 50, 20]} />);

test('focus comes back to the box that had it last, and past one that is disabled by then', () => {
  const isOff = facet(false);
  const { setFocus } = showFocusPage(
    <>
      <Box name="outside" at={[0, 0, 50, 200]} />
      <Area at={[100, 0, 50, 200]} delegateFocusFromMemory>
        {boxes('a', 'b')}
        <Box name="c" at={[0, 60, 50, 20]} disabled={isOff} />
      </Area>
    </>,
  );
  // The area remembers b and then c before the focus leaves it.
  for (const name of ['b', 'c', 'outside']) setFocus(name);
  pressGamepad('RIGHT');
  expect(focusedBox()).toBe('c');
  setFocus('outside');
  // With c disabled the memory has to reach back one more visit. Landing on a, the first box,
  // would mean that only the latest visit was kept.
  isOff.set(true);
  pressGamepad('RIGHT');
  expect(focusedBox()).toBe('b');
});

test('what a landmark shows under another key has a memory of its own', () => {
  const key = facet('first page');
  const { setFocus } = showFocusPage(
    <Area at={[0, 0, 50, 200]} delegateFocusFromMemory landmarkKey={key}>
      {boxes('a', 'b', 'c')}
    </Area>,
  );
  setFocus('c');
  // No setFocus follows the change of key: the landmark itself moves the focus, and under a key
  // without visits it goes to the first box.
  key.set('second page');
  expect(focusedBox()).toBe('a');
  setFocus('b');
  // The visit to b belongs to the second key, so the first one still answers with c.
  key.set('first page');
  expect(focusedBox()).toBe('c');
});

test('when the focused box or its container goes, the landmark around it finds another', () => {
  const [hasBox, hasList, isGroupOff] = [facet(true), facet(true), facet(false)];
  const { setFocus } = showFocusPage(
    <>
      <Area at={[0, 0, 50, 200]}>
        <Box name="a" at={[0, 0, 50, 20]} />
        <Mount when={hasBox}>
          <Box name="b" at={[0, 30, 50, 20]} />
        </Mount>
      </Area>
      <Area at={[100, 0, 50, 200]}>
        <Mount when={hasList}>
          <Area at={[0, 0, 50, 100]}>{boxes('c', 'd')}</Area>
        </Mount>
        <FocusGroup disabled={isGroupOff}>
          <Box name="e" at={[0, 100, 50, 20]} />
        </FocusGroup>
        <Box name="f" at={[0, 130, 50, 20]} />
      </Area>
    </>,
  );
  setFocus('b');
  hasBox.set(false);
  expect(focusedBox()).toBe('a');
  setFocus('d');
  // The focused box goes together with the inner area that held it, so the outer area has to find
  // the next box, which is e.
  hasList.set(false);
  expect(focusedBox()).toBe('e');
  // Disabling the group around a focused box drives the focus out, unlike disabling the box
  // itself, which keeps it.
  isGroupOff.set(true);
  expect(focusedBox()).toBe('f');
});

test('when many visited boxes go at once, none of them gets the focus on the way', () => {
  const [hasOld, onFocusChanged] = [facet(true), vi.fn()];
  const { setFocus } = showFocusPage(
    <Area at={[0, 0, 50, 200]} delegateFocusFromMemory>
      <Mount when={hasOld}>
        {['a', 'b', 'c', 'd'].map((name, index) => (
          <Box key={name} name={name} at={[0, index * 30, 50, 20]} onFocusChanged={onFocusChanged} />
        ))}
      </Mount>
      {boxes('new')}
    </Area>,
  );
  // Each box is visited, so all four are in the memory. Were they taken out one by one, each could
  // hand the focus to the next remembered one.
  for (const name of ['d', 'c', 'b', 'a']) setFocus(name);
  // Forgets the calls made by the visits, so that only those during the removal are counted.
  onFocusChanged.mockClear();
  hasOld.set(false);
  expect([focusedBox(), onFocusChanged.mock.calls]).toEqual(['new', []]);
});

test('a focused box keeps the focus when it is disabled and when it changes its alias', () => {
  const [isOff, alias] = [facet(false), facet('b')];
  const { api, setFocus } = showFocusPage(
    <Area at={[0, 0, 50, 200]}>
      {boxes('a')}
      <Box name="box" at={[0, 30, 50, 20]} alias={alias} disabled={isOff} />
    </Area>,
  );
  // The box is reached by its alias, while focusedBox reports its name, so the checks below hold
  // whatever the alias is.
  setFocus('b');
  isOff.set(true);
  expect(focusedBox()).toBe('box');
  isOff.set(false);
  alias.set('c');
  expect(focusedBox()).toBe('box');
  // The new alias finds the box and the old one is given up, so no stale entry leads to it.
  expect([api.isFocusable('c'), api.getElement('b')]).toEqual([true, undefined]);
});

test('a box that is disabled for a while, and then says why, keeps the focus that a dialog gave back', () => {
  const [hasDialog, isWorking] = [facet(false), facet(false)];
  const { setFocus } = showFocusPage(
    <>
      <Area at={[0, 0, 50, 200]} delegateFocusByAlias="play" delegateFocusFromMemory>
        {boxes('play')}
        <Box name="upload" at={[0, 30, 50, 20]} disabled={isWorking}>
          <Mount when={isWorking}>
            <Box name="why not" at={[0, 0, 50, 20]} />
          </Mount>
        </Box>
      </Area>
      <Mount when={hasDialog}>
        <Area at={[100, 0, 50, 200]} shouldBindFocus>
          {boxes('failed')}
        </Area>
      </Mount>
    </>,
  );
  setFocus('upload');
  // The dialog opens and closes again, which takes the focus from upload and gives it back.
  for (const isOn of [true, false]) hasDialog.set(isOn);
  // While the work runs, upload is disabled and gains a usable box inside. Neither that box nor
  // the preferred play may take the focus, and upload still has it once the work is done.
  for (const isOn of [true, false]) {
    isWorking.set(isOn);
    expect(focusedBox()).toBe('upload');
  }
});

test('a preferred box takes the focus from the one that had to stand in for it', () => {
  const [isShown, hasPreferred] = [facet(false), facet(false)];
  showFocusPage(
    <Mount when={isShown}>
      <Area at={[0, 0, 50, 200]} delegateFocusByAlias="b">
        {boxes('a')}
        <Mount when={hasPreferred}>
          <Box name="b" at={[0, 60, 50, 20]} />
        </Mount>
      </Area>
    </Mount>,
  );
  // The area appears without its preferred box, so a gets the focus for want of b.
  isShown.set(true);
  expect(focusedBox()).toBe('a');
  hasPreferred.set(true);
  expect(focusedBox()).toBe('b');
});

test('a preferred box inside a list of its own is found, and keeps the focus while the list fills', () => {
  // The list starts disabled, so even a row with the right alias can't be entered before loading
  // ends.
  const [isShown, isLoading] = [facet(false), facet(true)];
  const rows = facet(['a']);
  showFocusPage(
    <Mount when={isShown}>
      <Area at={[0, 0, 50, 300]} delegateFocusByAlias="c">
        <Box name="title" at={[0, 0, 50, 10]} />
        <Area at={[0, 20, 50, 280]}>
          <Area at={[0, 0, 50, 280]} delegateFocusFromMemory disabled={isLoading}>
            <Map array={rows}>
              {(row, index) => <Box name={`row ${index}`} alias={row} at={[0, index * 30, 50, 20]} />}
            </Map>
          </Area>
        </Area>
      </Area>
    </Mount>,
  );
  isShown.set(true);
  expect(focusedBox()).toBe('title');
  // The row with alias c exists from here on, but its list is still disabled and title keeps the
  // focus.
  rows.set(['a', 'b', 'c']);
  expect(focusedBox()).toBe('title');
  // The preferred alias is set on the outermost area, while the row lies two areas deeper; the
  // search has to go through both.
  isLoading.set(false);
  expect(focusedBox()).toBe('row 2');
  // Another row changes the content of the list without touching the focused row.
  rows.set(['a', 'b', 'c', 'd']);
  expect(focusedBox()).toBe('row 2');

  // at once, and late
  isShown.set(false);
  isShown.set(true);
  expect(focusedBox()).toBe('row 2');
  isShown.set(false);
  // Shown again without a row c, the area falls back to title, and moves on when c arrives later.
  rows.set(['a']);
  isShown.set(true);
  expect(focusedBox()).toBe('title');
  rows.set(['a', 'b', 'c']);
  expect(focusedBox()).toBe('row 2');
});

test('of several open dialogs the last has the focus, and gives it back to the one before', () => {
  const [hasSecond, hasThird, isThirdHidden] = [facet(false), facet(false), facet(false)];
  const { setFocus } = showFocusPage(
    <>
      <Area at={[100, 0, 50, 200]} shouldBindFocus>
        {boxes('first')}
      </Area>
      <Mount when={hasSecond}>
        <Area at={[200, 0, 50, 200]} shouldBindFocus delegateFocusFromMemory>
          {boxes('second', 'second too')}
        </Area>
      </Mount>
      <Mount when={hasThird}>
        <Area at={[300, 0, 50, 200]} shouldBindFocus hidden={isThirdHidden}>
          {boxes('third')}
        </Area>
      </Mount>
    </>,
  );
  hasSecond.set(true);
  // The second button is chosen so that a return to the dialog can be told from a fresh start,
  // which would land on the first.
  setFocus('second too');
  hasThird.set(true);
  expect(focusedBox()).toBe('third');
  // A hidden dialog gives up the focus although it is still mounted, and takes it again when it is
  // shown.
  isThirdHidden.set(true);
  expect(focusedBox()).toBe('second too');
  isThirdHidden.set(false);
  expect(focusedBox()).toBe('third');
  // Closing the third dialog has the same result as hiding it: the second one gets the focus back
  // on the remembered button.
  hasThird.set(false);
  expect(focusedBox()).toBe('second too');
  hasSecond.set(false);
  expect(focusedBox()).toBe('first');
});

test('what changes under or around an open dialog or list leaves the focus where it is', () => {
  const [hasDialog, isListOpen] = [facet(false), facet(false)];
  const aliases = {
    drawer: facet('drawer'),
    dialog: facet('dialog'),
    field: facet('field'),
    list: facet('list'),
  };
  const { setFocus } = showFocusPage(
    <>
      <Area at={[0, 0, 50, 200]} shouldBindFocus alias={aliases.drawer}>
        {boxes('drawer button')}
      </Area>
      <Mount when={hasDialog}>
        <Area at={[100, 0, 50, 200]} shouldBindFocus alias={aliases.dialog}>
          {boxes('dialog button')}
          <Area at={[0, 50, 50, 150]} alias={aliases.field}>
            <Mount when={isListOpen}>
              <Area at={[0, 0, 50, 150]} shouldBindFocus alias={aliases.list}>
                {boxes('option 1', 'option 2', 'option 3')}
              </Area>
            </Mount>
          </Area>
        </Area>
      </Mount>
    </>,
  );
  // A new alias makes each landmark put its node again, including the drawer below the dialog.
  // That must not count as opening it anew, or the drawer would take the focus.
  const changeAll = () => {
    for (const alias of Object.values(aliases)) alias.set(`${alias.get().toString()} too`);
    return focusedBox();
  };
  hasDialog.set(true);
  expect(changeAll()).toBe('dialog button');
  isListOpen.set(true);
  expect(focusedBox()).toBe('option 1');
  // The last option is chosen because a restart of the list would show as a jump to option 1.
  setFocus('option 3');
  expect(changeAll()).toBe('option 3');
});

test('a dialog that its screen kept open takes the focus when the screen is shown again, but not from another', () => {
  // The group starts disabled, so the dialog is mounted from the beginning but can't hold the
  // focus yet.
  const [isOff, hasOther] = [facet(true), facet(false)];
  showFocusPage(
    <>
      {boxes('page')}
      <FocusGroup disabled={isOff}>
        <Area at={[100, 0, 50, 200]} shouldBindFocus>
          {boxes('kept')}
        </Area>
      </FocusGroup>
      <Mount when={hasOther}>
        <Area at={[200, 0, 50, 200]} shouldBindFocus>
          {boxes('other')}
        </Area>
      </Mount>
    </>,
  );
  const switchOn = () => {
    isOff.set(false);
    return focusedBox();
  };
  expect(focusedBox()).toBe('page');
  expect(switchOn()).toBe('kept');
  isOff.set(true);
  expect(focusedBox()).toBe('page');
  // The other dialog opens while the first is switched off, so switching the first on again must
  // leave the focus with the other until that one closes.
  hasOther.set(true);
  expect(switchOn()).toBe('other');
  hasOther.set(false);
  expect(focusedBox()).toBe('kept');
});

test('a dialog whose buttons are still disabled keeps the focus from the page behind', async () => {
  const [isOpen, isOff] = [facet(false), facet(true)];
  const { api, setFocus } = showFocusPage(
    <>
      {boxes('above', 'below')}
      <Mount when={isOpen}>
        <Area at={[0, 20, 50, 10]} shouldBindFocus alias="dialog">
          <Box name="answer" at={[0, 0, 50, 10]} disabled={isOff} />
        </Area>
      </Mount>
    </>,
  );
  setFocus('above');
  isOpen.set(true);
  pressGamepad('DOWN');
  // With no usable button the landmark of the dialog holds the focus itself, so DOWN from there
  // must not reach the box below.
  expect(api.isFocused(api.getElement('dialog')?.id ?? 0)).toBe(true);
  await userEvent.keyboard('{Tab}');
  // Tab must not bring the focus to a box of the page either; undefined means that no box has it.
  expect(focusedBox()).toBeUndefined();
  // The focus that the dialog was holding moves on to its button as soon as that can take it.
  isOff.set(false);
  expect(focusedBox()).toBe('answer');
});

test('a screen asks the landmark below it, and no deeper one, to hand out focus', () => {
  // The first event names no type, so it asks for nothing.
  const event = facet<DelegationEvent | undefined>({ date: 0 });
  const [hasContent, hasMore] = [facet(true), facet(false)];
  const { setFocus } = showFocusPage(
    <>
      {boxes('start')}
      <DelegationEventProvider delegationEvent={event}>
        <Area at={[100, 0, 50, 200]} delegateFocusFromMemory>
          <Mount when={hasMore}>{boxes('new')}</Mount>
          <Mount when={hasContent}>
            {boxes('a', 'c')}
            <Area at={[0, 60, 50, 100]}>{boxes('b')}</Area>
          </Mount>
        </Area>
      </DelegationEventProvider>
    </>,
  );
  // The focus goes back to start before each question, so whatever box is reported afterwards is
  // the answer to the event.
  const ask = (type?: DelegationEventType, alias?: string) => {
    setFocus('start');
    event.set({ date: Date.now(), event: type, alias });
    return focusedBox();
  };
  // Each landmark passes an empty event to what is inside it. Were the inner area to hear this one
  // too, it could draw the focus to b.
  expect(ask(DelegationEventType.FIRST_CHILD)).toBe('a');
  expect(ask(DelegationEventType.ALIAS, 'c')).toBe('c');
  setFocus('b');
  // The memory of the outer landmark includes b, although that box lies in the inner area.
  expect(ask(DelegationEventType.MEMORY)).toBe('b');

  // asked before its content is there, the landmark holds the focus until it comes
  hasContent.set(false);
  // The focus has left start but found no box to go to, so focusedBox gives undefined.
  expect(ask(DelegationEventType.FIRST_CHILD)).toBeUndefined();
  hasMore.set(true);
  expect(focusedBox()).toBe('new');
});

test('a landmark may stand inside its own container', () => {
  function Panel() {
    const ref = useRef<HTMLDivElement>(null);
    // React sets the ref of an outer element only after the layout effects of its children have
    // run. The landmark therefore finds no element at first and has to pick it up later in the
    // same mount.
    return (
      <fast-div ref={ref} style={{ position: 'absolute', left: '100px', width: '50px', height: '200px' }}>
        <Landmark containerRef={ref} delegateFocusFromMemory>
          {boxes('a', 'b')}
        </Landmark>
      </fast-div>
    );
  }
  const { setFocus } = showFocusPage(
    <>
      <Box name="outside" at={[0, 0, 50, 200]} />
      <Panel />
    </>,
  );
  for (const name of ['b', 'outside']) setFocus(name);
  pressGamepad('RIGHT');
  expect(focusedBox()).toBe('b');
});

test('nothing is left of a landmark whose content throws', async () => {
  // Keeps the error that is thrown on purpose out of the test output.
  vi.spyOn(console, 'error').mockReturnValue();
  const Broken = () => {
    throw new Error('broken');
  };
  const { api } = showFocusPage(
    <ErrorBoundaryCatcher onError={() => {}}>
      <Area at={[0, 0, 50, 200]} alias="list">
        <Broken />
      </Area>
    </ErrorBoundaryCatcher>,
  );
  // Content that throws while rendering is never committed, so the landmark can't count on the
  // cleanup of an effect to take its node out. One microtask passes before the check, which leaves
  // room for a removal that is put off until then.
  await Promise.resolve();
  expect(api.getElement('list')).toBeUndefined();
});
