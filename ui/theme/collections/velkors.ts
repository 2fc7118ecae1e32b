/*
 * Makes the collection with the id 'velkors' partly out of zodired's role constants. The three
 * neutral roles are spread from there with only the overlay replaced: neutral's rgba(0, 0, 0, 0.7)
 * becomes rgba(5, 0, 41, 0.7), while its text, background and the rest follow any change in
 * zodired. The other roles are written out here, so a change to zodired's primary doesn't alter
 * this one. servedStyles puts the result into the index page after zodired's, and not into the
 * gameplay page.
 */
import {
  paletteBlack,
  paletteBlackAlpha30,
  paletteGrey20,
  paletteGrey30,
  paletteGrey40,
  paletteGrey80,
  paletteLavender,
  paletteNavyAlpha50,
  palettePink,
  palettePurple,
  paletteWhite,
  paletteWhiteAlpha10,
} from '../palette';
import { normalizeTokenCollection } from '../tokens/normalizeTokenCollection';
import { neutral, neutral50, neutral80 } from './zodired';

/**
 * One bevel for primary's selected, hovered and pressed states, dark above and light below, the
 * reverse of its default. As these three share it, hovered and pressed differ by their
 * backgrounds, #5D2CC6 and palettePurple; selected has no background entry of its own here and is
 * marked by the bevel alone.
 */
const sunken = { top: 'rgba(5, 0, 41, 0.4)', bottom: 'rgba(208, 131, 255, 0.5)' };

/** The look of the hosted servers' screens. */
export const velkorTokenCollection = normalizeTokenCollection({
  id: 'velkors',
  sound: { secondary: { press: 'random.click' } },
  color: {
    neutral: { ...neutral, overlay: { default: 'rgba(5, 0, 41, 0.7)' } },
    neutral50: { ...neutral50, overlay: { default: paletteNavyAlpha50 } },
    neutral80: { ...neutral80, overlay: { default: 'rgba(5, 0, 41, 0.8)' } },
    primary: {
      text: { regular: { default: paletteWhite, disabled: paletteGrey40 } },
      icon: { regular: { default: paletteWhite, disabled: paletteGrey40 } },
      border: { regular: { default: paletteGrey80, disabled: paletteGrey40 } },
      caret: { regular: { default: paletteBlack } },
      background: { default: '#7345E5', hovered: '#5D2CC6', pressed: palettePurple, disabled: paletteGrey20 },
      shadow: { default: palettePurple, disabled: paletteGrey30 },
      outline: { default: paletteWhite },
      overlay: { default: paletteNavyAlpha50 },
      specular: {
        default: { top: 'rgba(208, 131, 255, 0.5)', bottom: 'rgba(182, 81, 245, 0.4)' },
        hovered: { top: 'rgba(208, 131, 255, 0.7)', bottom: 'rgba(182, 81, 245, 0.6)' },
      },
      bevel: {
        default: { top: paletteWhiteAlpha10, bottom: paletteBlackAlpha30 },
        selected: sunken,
        hovered: sunken,
        pressed: sunken,
      },
    },
    primaryTint: {
      text: { regular: { default: paletteGrey80 } },
      border: { regular: { default: paletteGrey80 } },
      background: { default: paletteLavender },
    },
    informative: {
      text: { regular: { default: paletteWhite } },
      border: { regular: { default: paletteGrey80, disabled: paletteGrey30 } },
      background: { default: '#050029' },
    },
    PDPCore: {
      text: {
        regular: { default: paletteWhite, disabled: '#777682' },
        dimmest: { default: '#5D5974' },
        dimmer: { default: palettePink },
        stronger: { default: paletteLavender },
      },
      specular: { default: { top: 'rgba(172, 144, 243, 0.5)', bottom: 'rgba(172, 144, 243, 0.5)' } },
    },
    PDPPlus: {
      text: {
        regular: { default: paletteWhite, disabled: '#777682' },
        dimmest: { default: '#5D5974' },
        dimmer: { default: palettePink },
        stronger: { default: '#E833C2' },
      },
      specular: { default: { top: 'rgba(244, 96, 210, 0.5)', bottom: 'rgba(244, 96, 210, 0.5)' } },
    },
  },
});
