import { normalizeTokenCollection } from '../tokens/normalizeTokenCollection';
import { neutral, neutral50, neutral80 } from './zodired';

const sunken = { top: 'rgba(5, 0, 41, 0.4)', bottom: 'rgba(208, 131, 255, 0.5)' };

/** The look of the hosted servers' screens. */
export const velkorTokenCollection = normalizeTokenCollection({
  id: 'velkors',
  sound: { secondary: { press: 'random.click' } },
  color: {
    neutral: { ...neutral, overlay: { default: 'rgba(5, 0, 41, 0.7)' } },
    neutral50: { ...neutral50, overlay: { default: 'rgba(5, 0, 41, 0.5)' } },
    neutral80: { ...neutral80, overlay: { default: 'rgba(5, 0, 41, 0.8)' } },
    primary: {
      text: { regular: { default: '#ffffff', disabled: '#58585a' } },
      icon: { regular: { default: '#ffffff', disabled: '#58585a' } },
      border: { regular: { default: '#1e1e1f', disabled: '#58585a' } },
      caret: { regular: { default: '#000000' } },
      background: { default: '#7345E5', hovered: '#5D2CC6', pressed: '#4A1CAC', disabled: '#b1b2b5' },
      shadow: { default: '#4A1CAC', disabled: '#8c8d90' },
      outline: { default: '#ffffff' },
      overlay: { default: 'rgba(5, 0, 41, 0.5)' },
      specular: {
        default: { top: 'rgba(208, 131, 255, 0.5)', bottom: 'rgba(182, 81, 245, 0.4)' },
        hovered: { top: 'rgba(208, 131, 255, 0.7)', bottom: 'rgba(182, 81, 245, 0.6)' },
      },
      bevel: {
        default: { top: 'rgba(255, 255, 255, 0.1)', bottom: 'rgba(0, 0, 0, 0.3)' },
        selected: sunken,
        hovered: sunken,
        pressed: sunken,
      },
    },
    primaryTint: {
      text: { regular: { default: '#1e1e1f' } },
      border: { regular: { default: '#1e1e1f' } },
      background: { default: '#AC90F3' },
    },
    informative: {
      text: { regular: { default: '#ffffff' } },
      border: { regular: { default: '#1e1e1f', disabled: '#8c8d90' } },
      background: { default: '#050029' },
    },
    PDPCore: {
      text: {
        regular: { default: '#ffffff', disabled: '#777682' },
        dimmest: { default: '#5D5974' },
        dimmer: { default: '#FB95E2' },
        stronger: { default: '#AC90F3' },
      },
      specular: { default: { top: 'rgba(172, 144, 243, 0.5)', bottom: 'rgba(172, 144, 243, 0.5)' } },
    },
    PDPPlus: {
      text: {
        regular: { default: '#ffffff', disabled: '#777682' },
        dimmest: { default: '#5D5974' },
        dimmer: { default: '#FB95E2' },
        stronger: { default: '#E833C2' },
      },
      specular: { default: { top: 'rgba(244, 96, 210, 0.5)', bottom: 'rgba(244, 96, 210, 0.5)' } },
    },
  },
});
