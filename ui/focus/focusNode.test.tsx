/*
 * Puts a focusable box around a text field and checks how it behaves on a page from showFocusPage.
 * The tests change the box's properties or its size, or focus the field within it, and then look
 * at the focused box, the callbacks and the calls on the focus API.
 */
import { useRef } from 'react';
import { expect, test, vi } from 'vitest';
import { useFacetMap } from '#runtime/facets/hooks';
import { createFacet, type Facet } from '#runtime/facets/values';
import { Area, focusedBox, showFocusPage } from '../../host/testing/focusPage';
import { frames, holdTimers } from '../../host/testing/time';
import { type FocusNodeProperties, useFocusNode } from './focusNode';

const nothing = () => {};

interface FieldProps {
  properties: Facet<FocusNodeProperties>;
  idRef?: { current: number | null };
}

/** A focusable box around a text field. */
function Field({ properties, idRef }: FieldProps) {
  const ref = useRef<HTMLDivElement>(null);
  const { isFocused } = useFocusNode(properties, nothing, ref, idRef);
  const className = useFacetMap((hasFocus) => (hasFocus ? 'focused' : ''), [], [isFocused]);
  return (
    <fast-div ref={ref} id="box" className={className}>
      <input id="field" />
    </fast-div>
  );
}

test('a node follows its properties, keeps its focus through them, and tells only of changes', () => {
  const onFocusChanged = vi.fn();
  const properties = createFacet<FocusNodeProperties>({ initialValue: { alias: 'a', onFocusChanged } });
  const idRef = { current: null as number | null };
  const { api, setFocus } = showFocusPage(<Field properties={properties} idRef={idRef} />);
  // The hook writes the id during render, so it is there once the page is shown; the 0 only serves
  // the type.
  const id = idRef.current ?? 0;
  expect(api.getElement('a')?.id).toBe(id);
  // Focusing id 1 leaves no box focused. The calls that these two moves cause are cleared, so the
  // list at the end starts with the change of properties.
  setFocus(1);
  setFocus('a');
  onFocusChanged.mockClear();

  // A new value replaces the old one whole, so the alias and the callback are passed again. The
  // node keeps its id and its focus even though it is now disabled, and the callback hears nothing
  // until the focus really leaves.
  properties.set({ alias: 'a', onFocusChanged, inputLegend: 'Type', disabled: true });
  expect(focusedBox()).toBe('box');
  expect(api.getElement(id)?.disabled).toBe(true);
  setFocus(1);
  expect(focusedBox()).toBeUndefined();
  expect(onFocusChanged.mock.calls).toEqual([[false]]);
});

test('focus follows the text field that a player clicks into', () => {
  const properties = createFacet<FocusNodeProperties>({ initialValue: {} });
  const { setFocus } = showFocusPage(<Field properties={properties} />);
  setFocus(1);
  expect(focusedBox()).toBeUndefined();
  // The field's focusin event bubbles up to the box, whose listener then asks for the focus.
  document.getElementById('field')?.focus();
  expect(focusedBox()).toBe('box');
});

test('a box in a grid is measured again once it has stopped changing its size', async () => {
  const properties = createFacet<FocusNodeProperties>({ initialValue: {} });
  const { api } = showFocusPage(
    <Area at={[0, 0, 200, 200]} isGrid gridCellWidth={50} gridCellHeight={50}>
      <Field properties={properties} />
    </Area>,
  );
  holdTimers();
  // Spying starts after the page is shown, so measuring done while it mounts isn't counted.
  const measure = vi.spyOn(api, 'updateGridNodeDimensions');
  const box = document.getElementById('box') as HTMLElement;
  // Each round sets a width, lets two frames pass and moves the timers on by 60 ms, 180 ms in all;
  // none may bring a measurement.
  for (const width of [100, 120, 140]) {
    box.style.width = `${width}px`;
    await frames(2);
    vi.advanceTimersByTime(60);
  }
  expect(measure).not.toHaveBeenCalled();
  // With fake timers vi.waitFor moves them on at each check, so the wait runs out here. Three
  // changes then make one measurement.
  await vi.waitFor(() => expect(measure).toHaveBeenCalled());
  expect(measure).toHaveBeenCalledTimes(1);
});
