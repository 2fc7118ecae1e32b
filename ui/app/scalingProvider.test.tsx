/*
 * Follows one page through a series of window sizes and game settings and checks what the scaling
 * provider makes of them. The results show in three places: the styles on the root element and
 * body, the hooks and contexts a screen reads, and the event sent to the game when a new scale is
 * applied. The steps build on each other, since facets keep their last value and the events are
 * counted from the start.
 */
import { useContext, useLayoutEffect } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { sharedFacetDriver } from '#runtime/bridge/sharedFacetDriver';
import { Platform } from '#runtime/catalogue/deviceEnums';
import { SharedFacetDriverProvider } from '#runtime/facets/sharedFacets';
import { render } from '#runtime/renderer/render';
import { DeviceInformationProvider } from '#runtime/services/devices/deviceInformation';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { AccessibleGuiScaleContext, GuiScaleContext, useRemToPx } from '#runtime/services/scale/guiScale';
import { sentByPage, testEngine } from '../../host/testing/engine';
import { ScalingProvider } from './scalingProvider';

const box = document.createElement('div');
let unmount = () => {};

/**
 * The window can't really be resized here, so its getters are replaced and the event is sent by
 * hand.
 */
function resize(width: number, height: number) {
  vi.spyOn(window, 'innerWidth', 'get').mockReturnValue(width);
  vi.spyOn(window, 'innerHeight', 'get').mockReturnValue(height);
  window.dispatchEvent(new Event('resize'));
}
afterEach(() => {
  unmount();
  vi.restoreAllMocks();
  // Sent after the spies are gone, so that listeners read the real size again.
  window.dispatchEvent(new Event('resize'));
  document.documentElement.removeAttribute('style');
});

const device = {
  platform: Platform.DOV32,
  inputMethods: [],
  guiScaleModifier: 0,
  pixelsPerMillimeter: 6.4,
};
/**
 * The root's font size comes first, then the body's properties in the order named.
 */
const written = () => {
  const { style } = document.body;
  return [
    document.documentElement.style.fontSize,
    ...['--baseFontSize', '--base2Scale', '--base2ScaleNeg', '--base1Scale', '--base1ScaleNeg'].map((name) =>
      style.getPropertyValue(name),
    ),
  ];
};
const applied = () => sentByPage('core:gui:resize-hack').length;

test('the page waits for the game, then follows its scale', () => {
  let sizeFoundByScreen = '';
  const rendered = { rem: 0, breakpoint: '' };
  let scale: unknown;
  let accessible: unknown;
  function Screen() {
    rendered.rem = useRemToPx(1);
    rendered.breakpoint = useBreakpoint();
    const scaleFacet = useContext(GuiScaleContext);
    const accessibleFacet = useContext(AccessibleGuiScaleContext);
    // A layout effect runs before the browser paints, so finding 17.5px here proves that the size
    // was written before the screen could measure anything.
    useLayoutEffect(() => {
      sizeFoundByScreen = document.documentElement.style.fontSize;
      return scaleFacet.observe((value) => {
        scale = value;
        // Read at the moment the scale reports, to show that both belong to the same change.
        accessible = accessibleFacet.get();
      });
    }, [scaleFacet, accessibleFacet]);
    return <fast-div>screen</fast-div>;
  }
  resize(1920, 1080);
  unmount = render(
    <SharedFacetDriverProvider value={sharedFacetDriver}>
      <DeviceInformationProvider>
        <ScalingProvider scalingMode="legacy">
          <Screen />
        </ScalingProvider>
      </DeviceInformationProvider>
    </SharedFacetDriverProvider>,
    box,
  );
  testEngine.setFacet('core.deviceInformation', device);
  testEngine.setFacet('core.animation', { screenAnimationEnabled: true });
  // Two of the three facets are there, and still nothing is rendered or reported.
  expect([box.textContent, applied()]).toEqual(['', 0]);

  testEngine.setFacet('core.customScaling', { fixedGuiScaleModifier: 0, scalingModeOverride: '' });
  expect([box.textContent, sizeFoundByScreen, applied()]).toEqual(['screen', '17.5px', 1]);
  expect(written()).toEqual(['17.5px', '17.5px', '4px', '-4px', '2px', '-2px']);
  // One rem is 2.5px per step of scale: 7 gives 17.5px, and the 12.5px further down is 5 steps.
  expect([scale, rendered]).toEqual([7, { rem: 17.5, breakpoint: 'tablet' }]);

  resize(1930, 1090);
  // Slightly larger, but the scale stays the same, so no second event goes out.
  expect(applied()).toBe(1);
  resize(1280, 720);
  expect([written()[0], applied(), rendered]).toEqual(['12.5px', 2, { rem: 12.5, breakpoint: 'tablet' }]);

  testEngine.setFacet('core.customScaling', { fixedGuiScaleModifier: 0, guiAccessibilityScaling: true });
  // Still 1280 by 720, yet accessibility scaling brings back scale 7.
  expect([written()[0], applied(), scale, accessible]).toEqual(['17.5px', 3, 7, true]);
  testEngine.setFacet('core.customScaling', { fixedGuiScaleModifier: -1, scalingModeOverride: 'fixed' });
  // The game's override beats the "legacy" prop.
  expect([written()[0], rendered.breakpoint]).toEqual(['7.5px', 'desktop']);
  testEngine.setFacet('core.deviceInformation', { ...device, guiScaleModifier: 1 });
  // In fixed mode the device's own modifier leaves the size alone.
  expect(written()[0]).toBe('7.5px');
});
