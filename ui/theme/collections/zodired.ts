import { normalizeTokenCollection } from '../tokens/normalizeTokenCollection';
import type { RoleColors } from '../tokens/vocabulary';

const click = 'random.click';

const dataVisualization = (background: string): RoleColors => ({
  text: { regular: { default: '#1e1e1f' } },
  background: { default: background },
});

/** Exported for the collections that repeat a role with one value changed. */
export const neutral = {
  text: {
    regular: { default: '#ffffff', disabled: '#58585a' },
    dimmest: { default: '#b1b2b5' },
    dimmer: { default: '#d0d1d4', disabled: '#d0d1d4' },
  },
  icon: {
    regular: { default: '#ffffff', disabled: '#58585a' },
    dimmest: { default: '#b1b2b5' },
    dimmer: { default: '#d0d1d4' },
  },
  border: { regular: { default: '#1e1e1f', disabled: '#58585a' } },
  caret: { regular: { default: '#6cc349' } },
  background: {
    default: '#48494a',
    selected: '#313233',
    hovered: '#58585a',
    pressed: '#313233',
    disabled: '#b1b2b5',
  },
  shadow: { default: '#313233', disabled: '#8c8d90' },
  outline: { default: '#ffffff' },
  overlay: { default: 'rgba(0, 0, 0, 0.7)' },
  dropShadow: { default: 'rgba(0, 0, 0, 0.25)' },
  specular: { default: { top: 'rgba(255, 255, 255, 0.2)', bottom: 'rgba(255, 255, 255, 0.1)' } },
  bevel: { default: { top: 'rgba(255, 255, 255, 0.1)', bottom: 'rgba(0, 0, 0, 0.3)' } },
  highlight: { default: 'transparent', hovered: 'rgba(0, 0, 0, 0.1)' },
} satisfies RoleColors;

export const neutral50 = {
  icon: { regular: { default: '#8c8d90' } },
  border: { regular: { default: '#1e1e1f', disabled: '#8c8d90' } },
  background: { default: '#8c8d90', hovered: '#b1b2b5', pressed: '#58585a' },
  overlay: { default: 'rgba(0, 0, 0, 0.5)' },
} satisfies RoleColors;

export const neutral80 = {
  text: {
    regular: { default: '#ffffff' },
    dimmest: { default: '#b1b2b5' },
    dimmer: { default: '#d0d1d4' },
  },
  caret: { regular: { default: '#6cc349' } },
  background: { default: '#313233', selected: '#48494a', hovered: '#48494a', pressed: '#242425' },
  shadow: { default: '#242425' },
  overlay: { default: 'rgba(0, 0, 0, 0.4)' },
  bevel: {
    default: { top: 'rgba(255, 255, 255, 0.1)', bottom: 'rgba(0, 0, 0, 0.4)' },
    selected: { top: 'rgba(0, 0, 0, 0.4)', bottom: 'rgba(255, 255, 255, 0.1)' },
    hovered: { top: 'rgba(255, 255, 255, 0.1)', bottom: 'rgba(0, 0, 0, 0.4)' },
    pressed: { top: 'rgba(0, 0, 0, 0.8)', bottom: 'rgba(255, 255, 255, 0.1)' },
  },
} satisfies RoleColors;

/** The standard look of both pages. */
export const zodiredTokenCollection = normalizeTokenCollection({
  id: 'zodired',
  sound: {
    neutral: {
      reject: 'note.bass',
      press: click,
      click,
      contract: click,
      expand: click,
      toggle: click,
      lift: click,
    },
    primary: { press: click },
  },
  color: {
    neutral,
    neutral20: {
      text: { regular: { default: '#1e1e1f' }, dimmest: { default: '#d0d1d4' } },
      icon: { regular: { default: '#ffffff' } },
      background: { default: '#e6e8eb', hovered: '#f4f6f9', pressed: '#d0d1d4' },
      shadow: { default: '#b1b2b5' },
      outline: { default: '#000000' },
      specular: { default: { top: '#ffffff', bottom: 'rgba(255, 255, 255, 0.2)' } },
      bevel: { default: { top: 'rgba(255, 255, 255, 0.1)', bottom: 'rgba(0, 0, 0, 0.3)' } },
    },
    neutral50,
    neutral60: {
      text: { regular: { default: '#ffffff', disabled: '#b1b2b5' } },
      icon: { regular: { default: '#ffffff', disabled: '#b1b2b5' } },
      border: { regular: { default: '#1e1e1f', disabled: '#8c8d90' }, dimmest: { default: '#8c8d90' } },
      background: { default: '#58585a', hovered: '#48494a', pressed: '#313233', disabled: '#48494a' },
    },
    neutral80,
    neutral100: {
      text: {
        regular: { default: '#ffffff' },
        dimmest: { default: '#b1b2b5' },
        dimmer: { default: '#d0d1d4' },
      },
      background: { default: '#1e1e1f' },
    },
    primary: {
      text: { regular: { default: '#ffffff' } },
      icon: { regular: { default: '#ffffff', disabled: '#58585a' } },
      border: { regular: { default: '#1e1e1f' } },
      background: { default: '#3c8527', hovered: '#2a641c', pressed: '#1d4d13' },
      shadow: { default: '#1d4d13' },
      specular: {
        default: { top: 'rgba(255, 255, 255, 0.2)', bottom: 'rgba(255, 255, 255, 0.1)' },
        hovered: { top: 'rgba(255, 255, 255, 0.4)', bottom: 'rgba(255, 255, 255, 0.3)' },
      },
    },
    primaryTint: {
      text: { regular: { default: '#1e1e1f' } },
      border: { regular: { default: '#1e1e1f' } },
      background: { default: '#6cc349' },
    },
    secondary: {
      text: { regular: { default: '#1e1e1f' } },
      icon: { regular: { default: '#1e1e1f', disabled: '#58585a' } },
      border: { regular: { default: '#1e1e1f' } },
      background: { default: '#d0d1d4', hovered: '#b1b2b5', pressed: '#b1b2b5' },
      shadow: { default: '#58585a' },
      specular: {
        default: { top: 'rgba(255, 255, 255, 0.6)', bottom: 'rgba(255, 255, 255, 0.4)' },
        hovered: { top: 'rgba(255, 255, 255, 0.8)', bottom: 'rgba(255, 255, 255, 0.6)' },
      },
    },
    success: {
      text: { regular: { default: '#ffffff' } },
      background: { default: '#3c8527' },
    },
    successTint: {
      text: { regular: { default: '#1e1e1f' } },
      border: { regular: { default: '#1e1e1f' } },
      background: { default: '#a0e081' },
    },
    destructive: {
      text: { regular: { default: '#ffffff' } },
      icon: { regular: { default: '#ffffff' } },
      background: { default: '#ca3636', hovered: '#c02d2d', pressed: '#ad1d1d' },
      shadow: { default: '#ad1d1d' },
      specular: {
        default: { top: 'rgba(255, 255, 255, 0.2)', bottom: 'rgba(255, 255, 255, 0.1)' },
        hovered: { top: 'rgba(255, 255, 255, 0.5)', bottom: 'rgba(255, 255, 255, 0.4)' },
      },
    },
    destructiveTint: {
      text: { regular: { default: '#1e1e1f' } },
      border: { regular: { default: '#1e1e1f' } },
      background: { default: '#ff8080' },
    },
    informative: {
      text: { regular: { default: '#ffffff' } },
      border: { regular: { default: '#1e1e1f' } },
      background: { default: '#2e6be5' },
    },
    informativeTint: {
      text: { regular: { default: '#1e1e1f' } },
      border: { regular: { default: '#1e1e1f' } },
      background: { default: '#8cb3ff' },
    },
    notice: { background: { default: '#d3791f' } },
    noticeTint: {
      text: { regular: { default: '#1e1e1f' } },
      icon: { regular: { default: '#1e1e1f' } },
      border: { regular: { default: '#1e1e1f' } },
      background: { default: '#ffe866' },
      outline: { default: '#1e1e1f' },
    },
    dataViz01: dataVisualization('#42CCCC'),
    dataViz02: dataVisualization('#9471E0'),
    dataViz03: dataVisualization('#ffb366'),
    dataViz04: dataVisualization('#89DEF9'),
    dataViz05: dataVisualization('#a0e081'),
    dataViz06: dataVisualization('#F064B8'),
    dataViz07: dataVisualization('#ffe866'),
    dataVizLine: dataVisualization('#d0d1d4'),
    paper: {
      text: { regular: { default: '#000000', disabled: '#48494a' }, dimmer: { default: '#58585a' } },
      icon: { regular: { default: '#000000', disabled: '#48494a' } },
      border: { regular: { default: '#1e1e1f', disabled: '#8c8d90' } },
      caret: { regular: { default: '#000000' } },
      background: { default: '#ffffff' },
      outline: { default: '#1e1e1f' },
      specular: { default: { top: 'rgba(255, 255, 255, 0.2)', bottom: 'rgba(255, 255, 255, 0.1)' } },
      bevel: { default: { top: 'rgba(255, 255, 255, 0.1)', bottom: 'rgba(0, 0, 0, 0.3)' } },
      highlight: { default: 'transparent', hovered: 'rgba(0, 0, 0, 0.1)' },
    },
    neutralAlpha60: {
      border: {}, // no border at all, not even neutral's
      background: {
        default: 'rgba(0, 0, 0, 0.6)',
        selected: '#48494a',
        hovered: '#48494a',
        pressed: '#242425',
      },
      bevel: {
        default: { top: 'rgba(0, 0, 0, 0.4)', bottom: 'rgba(255, 255, 255, 0.1)' },
        selected: { top: 'rgba(0, 0, 0, 0.4)', bottom: 'rgba(255, 255, 255, 0.1)' },
        hovered: { top: 'rgba(0, 0, 0, 0.4)', bottom: 'rgba(255, 255, 255, 0.1)' },
        pressed: { top: 'rgba(0, 0, 0, 0.8)', bottom: 'rgba(255, 255, 255, 0.1)' },
      },
    },
  },
});
