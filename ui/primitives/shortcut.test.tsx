/*
 * Drives one mounted shortcut through a facet of options, and checks which gamepad presses reach
 * it and which legend records the focus tree reports. It is one long scenario: the steps share the
 * facet, the log of legends and the log of presses, so their order matters.
 */
import { expect, test } from 'vitest';
import { useInputLegends } from '#focus/contexts';
import type { InputLegends } from '#focus/engine/tree';
import { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { Mount } from '#runtime/facets/components';
import { useFacetEffect } from '#runtime/facets/hooks';
import { createFacet, NO_VALUE } from '#runtime/facets/values';
import { type ButtonName, pressGamepad, showScreen } from '../../host/testing/showScreen';
import { InteractivePrimitive } from './interactivePrimitive';
import { Shortcut, type ShortcutOptions } from './shortcut';

test('a shortcut follows its options, and its legend never blinks', () => {
  const options = createFacet<ShortcutOptions>({ initialValue: NO_VALUE });
  const isThere = createFacet({ initialValue: true });
  const legends: InputLegends[] = [];
  const presses: string[] = [];
  const Legends = () => {
    // `void` drops the number that `push` returns, since what an effect returns is taken as its
    // cleanup.
    useFacetEffect((current) => void legends.push(current), [], [useInputLegends()]);
    return null;
  };
  showScreen(
    <>
      <Legends />
      <InteractivePrimitive>focused</InteractivePrimitive>
      <Mount when={isThere}>
        <Shortcut options={options} onClick={() => presses.push(JSON.stringify(options.get()))} />
      </Mount>
    </>,
  );
  const press = (...buttons: ButtonName[]) => {
    // Emptied first, so that the result counts this call's presses alone.
    presses.length = 0;
    pressGamepad(...buttons);
    return presses.length;
  };
  expect(press('B', 'Y')).toBe(0);
  options.set({ button: GamepadButton.B, inputLegend: 'Back' });
  expect([press('B'), press('Y'), legends.at(-1)]).toEqual([1, 0, { A: undefined, B: 'Back' }]);
  const count = legends.length;
  // A new object with equal content: the shallow check in `Shortcut` must stop it before the
  // shortcut is removed and put again, which would log more legends.
  options.set({ button: GamepadButton.B, inputLegend: 'Back' });
  expect(legends).toHaveLength(count);
  options.set({ button: GamepadButton.Y });
  expect([press('B'), press('Y'), legends.at(-1)]).toEqual([0, 1, { A: undefined, Y: undefined }]);
  options.set({ button: GamepadButton.Y, disabled: true });
  expect(press('B', 'Y')).toBe(0);
  // Enabled again before the unmount, so that the silence below comes from the unmount and not
  // from `disabled`.
  options.set({ button: GamepadButton.Y });
  isThere.set(false);
  expect([press('B', 'Y'), legends.at(-1)]).toEqual([0, { A: undefined }]);
});
