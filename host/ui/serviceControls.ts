import { Platform } from '../../ui/focus/enums';
import { SplitScreenDirection } from '../../ui/runtime/catalogue/runtimeServices';
import type { Control } from './controls';
import type { World } from './world/world';

/** A control for each thing of the player's device and settings that a page must follow. */
export function serviceControls(world: World): Control[] {
  const safeArea = (share: number) => () =>
    world.change('core.safeZone', (zone) => {
      zone.safeAreaX = share;
      zone.safeAreaY = share;
    });
  const split = (players: number, position: number, direction: SplitScreenDirection) => () =>
    world.change('core.splitScreen', (screen) => {
      screen.numActivePlayers = players;
      screen.splitScreenPosition = position;
      screen.splitScreenDirection = direction;
    });
  const platform = (kind: Platform) => () =>
    world.change('core.deviceInformation', (device) => {
      device.platform = kind;
    });
  const locale = (name: string) => () =>
    world.change('core.locale', (state) => {
      state.locale = name;
    });
  const scale = (modifier: number) => () =>
    world.change('core.deviceInformation', (device) => {
      device.guiScaleModifier = modifier;
    });
  return [
    {
      label: 'Device',
      options: {
        Desktop: platform(Platform.DOV32),
        'Zell console': platform(Platform.ZELL),
        PS5: platform(Platform.PS5),
        'NX handheld': platform(Platform.NX_HANDHELD),
        Phone: platform(Platform.GOOGLE),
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
    { label: 'Scale', options: { normal: scale(0), smaller: scale(-1), smallest: scale(-2) } },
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
