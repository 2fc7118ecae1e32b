/*
 * Builds the collection with the id 'zodired': for each role its colours, first by what is
 * coloured (text, border, background), then by state (default, hovered, pressed), and the sounds
 * of two roles by event. Three neutral roles are constants of their own because the velkors
 * collection spreads them, so a change to one of them reaches both looks. The finished object
 * passes through normalizeTokenCollection once, when the module loads, and servedStyles makes
 * style text of the result for both pages. An empty object isn't the same as a missing key: by the
 * note at neutralAlpha60, its empty border keeps out neutral's.
 */
import {
  paletteBlack,
  paletteBlackAlpha10,
  paletteBlackAlpha25,
  paletteBlackAlpha30,
  paletteBlackAlpha40,
  paletteBlackAlpha80,
  paletteGreen10,
  paletteGreen20,
  paletteGreen30,
  paletteGreen40,
  paletteGrey10,
  paletteGrey20,
  paletteGrey30,
  paletteGrey40,
  paletteGrey50,
  paletteGrey60,
  paletteGrey70,
  paletteGrey80,
  paletteRed,
  paletteWhite,
  paletteWhiteAlpha10,
  paletteWhiteAlpha20,
  paletteWhiteAlpha40,
  paletteWhiteAlpha60,
  paletteYellow,
} from '../palette';
import { normalizeTokenCollection } from '../tokens/normalizeTokenCollection';
import type { RoleColors } from '../tokens/vocabulary';

/**
 * The one sound name behind primary's press and all of neutral's events except reject, so a change
 * here alters them together. In neutral's sounds it also stands as a shorthand property: the
 * constant's name is the event's key there, and whoever renames the constant must write that key
 * out, or the click event loses its sound. The velkors collection spells the same sound out for
 * secondary's press and doesn't follow a change here.
 */
const click = 'random.click';

/**
 * Makes a role of which only the background varies: dataVisualization('#42CCCC') gives dataViz01
 * that default background and paletteGrey80 as its text colour. The text colour is the same for
 * each call, so a new background has to be one on which paletteGrey80 can be read. There are no
 * entries for hovered, pressed or disabled, nor for icon or border; a role that needs them has to
 * be written out like the others. Each call returns a new object, so these roles share nothing
 * that could be changed by accident.
 */
const dataVisualization = (background: string): RoleColors => ({
  text: { regular: { default: paletteGrey80 } },
  background: { default: background },
});

/** Exported for the collections that repeat a role with one value changed. */
export const neutral = {
  text: {
    regular: { default: paletteWhite, disabled: paletteGrey40 },
    dimmest: { default: paletteGrey20 },
    dimmer: { default: paletteGrey10, disabled: paletteGrey10 },
  },
  icon: {
    regular: { default: paletteWhite, disabled: paletteGrey40 },
    dimmest: { default: paletteGrey20 },
    dimmer: { default: paletteGrey10 },
  },
  border: { regular: { default: paletteGrey80, disabled: paletteGrey40 } },
  caret: { regular: { default: paletteGreen20 } },
  background: {
    default: paletteGrey50,
    selected: paletteGrey60,
    hovered: paletteGrey40,
    pressed: paletteGrey60,
    disabled: paletteGrey20,
  },
  shadow: { default: paletteGrey60, disabled: paletteGrey30 },
  outline: { default: paletteWhite },
  overlay: { default: 'rgba(0, 0, 0, 0.7)' },
  dropShadow: { default: paletteBlackAlpha25 },
  specular: { default: { top: paletteWhiteAlpha20, bottom: paletteWhiteAlpha10 } },
  bevel: { default: { top: paletteWhiteAlpha10, bottom: paletteBlackAlpha30 } },
  highlight: { default: 'transparent', hovered: paletteBlackAlpha10 },
} satisfies RoleColors;

/**
 * Names only icon, border, background and overlay; text, shadow and bevel have no entry here.
 * `satisfies` checks the shape but keeps the literal's own type, so that a collection which
 * spreads the role still sees exactly which keys it has. A spread goes one level deep: velkors
 * writes a new overlay after it, which replaces this one whole, so a hovered overlay added here
 * wouldn't arrive there, while a new background state would.
 */
export const neutral50 = {
  icon: { regular: { default: paletteGrey30 } },
  border: { regular: { default: paletteGrey80, disabled: paletteGrey30 } },
  background: { default: paletteGrey30, hovered: paletteGrey20, pressed: paletteGrey40 },
  overlay: { default: 'rgba(0, 0, 0, 0.5)' },
} satisfies RoleColors;

/**
 * The role that ModalContent takes unless it is given another. Its states are told apart by
 * background and bevel together: hovered and selected both have paletteGrey50, but hovered keeps
 * the default bevel, light above and dark below, while selected turns it over to look sunken.
 * Pressed is sunken too, with paletteBlackAlpha80 in place of paletteBlackAlpha40 at the top and
 * the darker-numbered paletteGrey70 behind it. Whoever changes one bevel should keep selected and
 * hovered different, since nothing else in this role separates them. There is no disabled entry,
 * and none for icon or border.
 */
export const neutral80 = {
  text: {
    regular: { default: paletteWhite },
    dimmest: { default: paletteGrey20 },
    dimmer: { default: paletteGrey10 },
  },
  caret: { regular: { default: paletteGreen20 } },
  background: {
    default: paletteGrey60,
    selected: paletteGrey50,
    hovered: paletteGrey50,
    pressed: paletteGrey70,
  },
  shadow: { default: paletteGrey70 },
  overlay: { default: paletteBlackAlpha40 },
  bevel: {
    default: { top: paletteWhiteAlpha10, bottom: paletteBlackAlpha40 },
    selected: { top: paletteBlackAlpha40, bottom: paletteWhiteAlpha10 },
    hovered: { top: paletteWhiteAlpha10, bottom: paletteBlackAlpha40 },
    pressed: { top: paletteBlackAlpha80, bottom: paletteWhiteAlpha10 },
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
      text: { regular: { default: paletteGrey80 }, dimmest: { default: paletteGrey10 } },
      icon: { regular: { default: paletteWhite } },
      background: { default: '#e6e8eb', hovered: '#f4f6f9', pressed: paletteGrey10 },
      shadow: { default: paletteGrey20 },
      outline: { default: paletteBlack },
      specular: { default: { top: paletteWhite, bottom: paletteWhiteAlpha20 } },
      bevel: { default: { top: paletteWhiteAlpha10, bottom: paletteBlackAlpha30 } },
    },
    neutral50,
    neutral60: {
      text: { regular: { default: paletteWhite, disabled: paletteGrey20 } },
      icon: { regular: { default: paletteWhite, disabled: paletteGrey20 } },
      border: {
        regular: { default: paletteGrey80, disabled: paletteGrey30 },
        dimmest: { default: paletteGrey30 },
      },
      background: {
        default: paletteGrey40,
        hovered: paletteGrey50,
        pressed: paletteGrey60,
        disabled: paletteGrey50,
      },
    },
    neutral80,
    neutral100: {
      text: {
        regular: { default: paletteWhite },
        dimmest: { default: paletteGrey20 },
        dimmer: { default: paletteGrey10 },
      },
      background: { default: paletteGrey80 },
    },
    primary: {
      text: { regular: { default: paletteWhite } },
      icon: { regular: { default: paletteWhite, disabled: paletteGrey40 } },
      border: { regular: { default: paletteGrey80 } },
      background: { default: paletteGreen30, hovered: '#2a641c', pressed: paletteGreen40 },
      shadow: { default: paletteGreen40 },
      specular: {
        default: { top: paletteWhiteAlpha20, bottom: paletteWhiteAlpha10 },
        hovered: { top: paletteWhiteAlpha40, bottom: 'rgba(255, 255, 255, 0.3)' },
      },
    },
    primaryTint: {
      text: { regular: { default: paletteGrey80 } },
      border: { regular: { default: paletteGrey80 } },
      background: { default: paletteGreen20 },
    },
    secondary: {
      text: { regular: { default: paletteGrey80 } },
      icon: { regular: { default: paletteGrey80, disabled: paletteGrey40 } },
      border: { regular: { default: paletteGrey80 } },
      background: { default: paletteGrey10, hovered: paletteGrey20, pressed: paletteGrey20 },
      shadow: { default: paletteGrey40 },
      specular: {
        default: { top: paletteWhiteAlpha60, bottom: paletteWhiteAlpha40 },
        hovered: { top: 'rgba(255, 255, 255, 0.8)', bottom: paletteWhiteAlpha60 },
      },
    },
    success: {
      text: { regular: { default: paletteWhite } },
      background: { default: paletteGreen30 },
    },
    successTint: {
      text: { regular: { default: paletteGrey80 } },
      border: { regular: { default: paletteGrey80 } },
      background: { default: paletteGreen10 },
    },
    destructive: {
      text: { regular: { default: paletteWhite } },
      icon: { regular: { default: paletteWhite } },
      background: { default: '#ca3636', hovered: '#c02d2d', pressed: paletteRed },
      shadow: { default: paletteRed },
      specular: {
        default: { top: paletteWhiteAlpha20, bottom: paletteWhiteAlpha10 },
        hovered: { top: 'rgba(255, 255, 255, 0.5)', bottom: paletteWhiteAlpha40 },
      },
    },
    destructiveTint: {
      text: { regular: { default: paletteGrey80 } },
      border: { regular: { default: paletteGrey80 } },
      background: { default: '#ff8080' },
    },
    informative: {
      text: { regular: { default: paletteWhite } },
      border: { regular: { default: paletteGrey80 } },
      background: { default: '#2e6be5' },
    },
    informativeTint: {
      text: { regular: { default: paletteGrey80 } },
      border: { regular: { default: paletteGrey80 } },
      background: { default: '#8cb3ff' },
    },
    notice: { background: { default: '#d3791f' } },
    noticeTint: {
      text: { regular: { default: paletteGrey80 } },
      icon: { regular: { default: paletteGrey80 } },
      border: { regular: { default: paletteGrey80 } },
      background: { default: paletteYellow },
      outline: { default: paletteGrey80 },
    },
    dataViz01: dataVisualization('#42CCCC'),
    dataViz02: dataVisualization('#9471E0'),
    dataViz03: dataVisualization('#ffb366'),
    dataViz04: dataVisualization('#89DEF9'),
    dataViz05: dataVisualization(paletteGreen10),
    dataViz06: dataVisualization('#F064B8'),
    dataViz07: dataVisualization(paletteYellow),
    dataVizLine: dataVisualization(paletteGrey10),
    paper: {
      text: {
        regular: { default: paletteBlack, disabled: paletteGrey50 },
        dimmer: { default: paletteGrey40 },
      },
      icon: { regular: { default: paletteBlack, disabled: paletteGrey50 } },
      border: { regular: { default: paletteGrey80, disabled: paletteGrey30 } },
      caret: { regular: { default: paletteBlack } },
      background: { default: paletteWhite },
      outline: { default: paletteGrey80 },
      specular: { default: { top: paletteWhiteAlpha20, bottom: paletteWhiteAlpha10 } },
      bevel: { default: { top: paletteWhiteAlpha10, bottom: paletteBlackAlpha30 } },
      highlight: { default: 'transparent', hovered: paletteBlackAlpha10 },
    },
    neutralAlpha60: {
      border: {}, // no border at all, not even neutral's
      background: {
        default: 'rgba(0, 0, 0, 0.6)',
        selected: paletteGrey50,
        hovered: paletteGrey50,
        pressed: paletteGrey70,
      },
      bevel: {
        default: { top: paletteBlackAlpha40, bottom: paletteWhiteAlpha10 },
        selected: { top: paletteBlackAlpha40, bottom: paletteWhiteAlpha10 },
        hovered: { top: paletteBlackAlpha40, bottom: paletteWhiteAlpha10 },
        pressed: { top: paletteBlackAlpha80, bottom: paletteWhiteAlpha10 },
      },
    },
  },
});
