/*
 * Describes how in-game containers, panels and tooltips look, as a nested theme whose `$modes`
 * entries hold the values that change with the kind of container. Small helpers build the looks,
 * so that a base entry and its modes share the same keys; an override counts only if its path
 * matches the base path.
 */
import type { Shorthand } from './nineSlice';
import { backgroundTexture, textureBorder } from './textures';

/**
 * Used by the base panel, which has no image, and by the ender chest, which adds one. `top` is
 * half of `height`, negated.
 */
const visualEffects = {
  backgroundSize: '35.8rem 6rem',
  backgroundRepeat: 'repeat',
  height: '6rem',
  top: '-3rem',
};

/**
 * Replaces text colour, shadow and border together. At two tenths of a rem for a texture pixel,
 * the slice [5, 5, 8, 6] gives borders of 1rem, 1rem, 1.6rem and 1.2rem.
 */
const panelLook = (texture: string, slice: Shorthand, textShadowColor: string) => ({
  textColor: '#ffffff',
  textShadow: `0.2rem 0.2rem ${textShadowColor}`,
  ...textureBorder(texture, slice),
});

/**
 * Sets only the image and its size; repeat, height and top are left to the base panel's
 * decoration.
 */
const latch = (name: string) => ({
  backgroundImage: backgroundTexture(name),
  backgroundSize: '1.2rem 2.2rem',
});

/**
 * The `default` wrapper makes a mode's keys equal the base ones, such as
 * `containerItem.default.borderImageSource`.
 */
const slotLook = (texture: string) => ({ default: textureBorder(texture, [1]) });

/** The looks of the in-game containers, panels and tooltips. */
export const gameplayTheme = {
  containerItem: {
    marginTop: '0rem',
    marginRight: '0rem',
    marginBottom: '0rem',
    marginLeft: '0rem',
    width: '3.8rem',
    height: '3.8rem',
    ...slotLook('item_slot_default'),
    highlight: textureBorder('hover', [1]),
    amountDefault: { color: '#ffffff', textShadow: '0.2rem 0.2rem 0rem rgba(0,0,0,0.4)' },
    cursor: { filter: 'drop-shadow(0.4rem 0.4rem rgba(0,0,0,0.25))' },
    dropOutArea: { backgroundColor: 'rgba(0,0,0,0.4)' },
    $modes: {
      dark: slotLook('item_slot_dark'),
      chest: slotLook('item_slot_chest'),
      enderChest: slotLook('item_slot_ender_chest'),
      shulkerBox: slotLook('item_slot_shulker_box'),
      barrel: slotLook('item_slot_barrels'),
    },
  },
  gamepadFocusIndicator: textureBorder('cursor_gamepad_brackets', [6]),
  panel: {
    paddingTop: '1.6rem',
    paddingRight: '1.6rem',
    paddingBottom: '2rem',
    paddingLeft: '1.6rem',
    stackingOffset: '-0.6rem',
    spacingSize: '1.2rem',
    textColor: '#6b7278',
    textShadow: 'none',
    ...textureBorder('container_default', [4, 4, 5, 4]),
    decoration: {
      backgroundImage: 'none',
      backgroundSize: 'cover',
      backgroundRepeat: 'no-repeat',
      height: '2.2rem',
      top: '-0.6rem',
    },
    visualEffects: { backgroundImage: 'none', ...visualEffects },
    $modes: {
      dark: panelLook('container_default_dark', [4, 4, 5, 4], '#5d666f'),
      chest: {
        ...panelLook('container_chest_default', [5, 5, 8, 6], '#875E2A'),
        decoration: latch('latch'),
      },
      enderChest: {
        ...panelLook('container_chest_ender', [5, 5, 8, 6], '#394C4F'),
        decoration: latch('latch_ender'),
        visualEffects: { backgroundImage: 'url("assets/particles.gif")', ...visualEffects },
      },
      shulkerBox: panelLook('container_shulker_box', [5, 5, 8, 6], '#534460'),
      barrel: panelLook('container_barrel', [8, 7, 8, 7], '#6E4E37'),
    },
  },
  tooltip: { textColor: '#ffffff', ...textureBorder('tooltip', [2]) },
};
