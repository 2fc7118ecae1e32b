/*
 * Builds the lists of controls through which a person changes the simulated device and settings
 * while the page runs. Each option or switch holds a function that does nothing until it is
 * picked, then edits one or more facets through `world.change`. The small factories at the top of
 * `serviceControls` bind the values of an option, so the tables below them read as plain data.
 * `featureControls` does the same for two lists of flags, whose switches start from what the world
 * holds when the controls are built.
 */
import { Platform } from '#runtime/catalogue/deviceEnums';
import { SplitScreenDirection } from '#runtime/catalogue/runtimeServices';
import { featureFlagNames, velkorFeatureFlagNames } from '#runtime/services/features/featureFlagNames';
import type { Control } from './controls';
import type { World } from './world/world';

/** A browser's pixels on a phone, where the size of the page's texts depends on it. */
const HANDHELD_DENSITY = 6.4;

/** A control for each thing of the player's device and settings that a page must follow. */
export function serviceControls(world: World): Control[] {
  // One share serves both axes: `safeArea(0.9)` returns a function that sets x and y to 0.9.
  const safeArea = (share: number) => () =>
    world.change('core.safeZone', (zone) => {
      zone.safeAreaX = share;
      zone.safeAreaY = share;
    });
  // Positions count from 0, and the player at 0 is the primary user. So 'two, right', with
  // `split(2, 1, VERTICAL)`, shows the page as a second player who is not primary.
  const split = (players: number, position: number, direction: SplitScreenDirection) => () =>
    world.change('core.splitScreen', (screen) => {
      screen.numActivePlayers = players;
      screen.splitScreenPosition = position;
      screen.isPrimaryUser = position === 0;
      screen.splitScreenDirection = direction;
    });
  // Options that give no density get 4, so going from a phone back to a desktop also resets the
  // density.
  const platform =
    (kind: Platform, pixelsPerMillimeter = 4) =>
    () =>
      world.change('core.deviceInformation', (device) => {
        device.platform = kind;
        device.pixelsPerMillimeter = pixelsPerMillimeter;
      });
  const locale = (name: string) => () =>
    world.change('core.locale', (state) => {
      state.locale = name;
    });
  // Both facets are written on each choice. Picking 'normal' after the accessible size thus clears
  // the accessibility flag, although both use the modifier 0.
  const scale =
    (modifier: number, isAccessible = false) =>
    () => {
      world.change('core.deviceInformation', (device) => {
        device.guiScaleModifier = modifier;
      });
      world.change('core.customScaling', (scaling) => {
        scaling.guiAccessibilityScaling = isAccessible;
      });
    };
  return [
    {
      label: 'Device',
      options: {
        Desktop: platform(Platform.DOV32),
        'Zell console': platform(Platform.ZELL),
        PS4: platform(Platform.PS4),
        PS5: platform(Platform.PS5),
        'NX handheld': platform(Platform.NX_HANDHELD, HANDHELD_DENSITY),
        Phone: platform(Platform.GOOGLE, HANDHELD_DENSITY),
      },
    },
    {
      label: 'Language',
      options: {
        English: locale('en-US'),
        'Arabic (right to left)': locale('ar-SA'),
        Japanese: locale('ja-JP'),
        'Chinese (Taiwan)': locale('zh-TW'),
      },
    },
    {
      label: 'Scale',
      options: {
        normal: scale(0),
        smaller: scale(-1),
        smallest: scale(-2),
        'larger, to read it better': scale(0, true),
      },
    },
    { label: 'Safe zone', options: { 'whole screen': safeArea(1), '90 %': safeArea(0.9) } },
    {
      label: 'Players',
      options: {
        one: split(1, 0, SplitScreenDirection.HORIZONTAL),
        'two, upper': split(2, 0, SplitScreenDirection.HORIZONTAL),
        'two, right': split(2, 1, SplitScreenDirection.VERTICAL),
      },
    },
    {
      label: 'Read aloud',
      toggle: (on) =>
        world.change('core.screenReader', (reader) => {
          reader.isUITextToSpeechEnabled = on;
        }),
    },
    {
      label: 'Animations',
      on: true,
      toggle: (on) =>
        world.change('core.animation', (animation) => {
          animation.screenAnimationEnabled = on;
        }),
    },
    {
      label: 'Swap A and B',
      toggle: (on) =>
        world.change('core.input', (input) => {
          input.swapABButtons = on;
        }),
    },
    { label: 'Back', click: () => world.read('core.router').history.goBack() },
  ];
}

/** A switch for each feature that the interface asks for. */
export function featureControls(world: World): Control[] {
  // The facet name goes with its own list of flags, since reading and writing must hit the same
  // facet. The label loses its prefix, but the flag itself is stored whole.
  const switches = (name: 'core.featureFlags' | 'zodired.velkorsFeatureFlags', flags: readonly string[]) =>
    flags.map((flag) => ({
      label: flag.replace('zodired.', ''),
      on: world.read(name).flags.includes(flag),
      toggle: (on: boolean) =>
        world.change(name, (state) => {
          // A new array replaces the old one in place of a push or splice. With ['a', 'b'],
          // switching 'a' off leaves ['b'], and switching it on again gives ['b', 'a'], so the
          // order isn't kept.
          state.flags = on ? [...state.flags, flag] : state.flags.filter((each) => each !== flag);
        }),
    }));
  return [
    ...switches('core.featureFlags', featureFlagNames),
    ...switches('zodired.velkorsFeatureFlags', velkorFeatureFlagNames),
  ];
}
