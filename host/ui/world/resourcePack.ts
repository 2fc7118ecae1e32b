/*
 * Offers a switch in the host that puts a fixed set of button overrides into the resource pack
 * record, or empties it. The overrides name their textures by path, and `packTextures` maps the
 * same paths to the bundled images. A path changed in one place must therefore change in the other
 * too.
 */
import defaultButton from '#assets/velkors_pressable_elevated_default.png';
import hoveredButton from '#assets/velkors_pressable_elevated_hovered.png';
import pressedButton from '#assets/velkors_pressable_pressed.png';
import type { ResourcePackOverride } from '#runtime/catalogue/deviceActions';
import type { Control } from '../controls';
import { stateOf } from './stateOf';
import type { World } from './world';

/** The textures of the only pack, by their paths in it. */
export const packTextures: Readonly<Record<string, string>> = {
  'textures/ui/button': defaultButton,
  'textures/ui/button_hover': hoveredButton,
  'textures/ui/button_pressed': pressedButton,
};

/**
 * One override for one state of the button. The values are text even where they look like lists,
 * such as '[16, 16]'.
 */
const button = (control: string, path: string, sliceSize: string): ResourcePackOverride => ({
  identifier: 'common_buttons.light_text_button',
  control,
  propertyData: [{ name: '$text_color', value: '[1, 0.9, 0.6]' }],
  textureData: [
    { identifier: '$new_ui_button_texture', path, sliceSize, uvSize: '[16, 16]', uvScale: '[1, 1]' },
  ],
});

const definitions = [
  button('default', 'textures/ui/button', '[2, 2, 2, 4]'),
  button('hover', 'textures/ui/button_hover', '[2, 2, 2, 4]'),
  button('pressed', 'textures/ui/button_pressed', '2'),
];

/** A pack that gives the buttons over the world another look. */
export function resourcePackControl(world: World): Control {
  const overrides = stateOf(world, 'zodired.resourcePackOverrides');
  return {
    label: 'Resource pack',
    // Off stores an empty list rather than removing the member, and the time is renewed both ways.
    toggle: (on) => overrides.set({ lastUpdated: Date.now(), definitions: on ? definitions : [] }),
  };
}
