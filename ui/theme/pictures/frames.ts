/*
 * Draws the edges and surfaces of buttons, cards, list rows, tabs, slots and containers as tiny
 * pictures for nine-slice stretching. A table maps each name to a Frame, which gives slice widths,
 * a face colour and rings; drawFrame turns one Frame into pixels. Colours come from the token
 * collections through surface, or are written out in the frames themselves. The table is built
 * when the module loads, so the constants it uses have to stand above it; drawFrames then paints
 * it on each call.
 */
import { velkorTokenCollection } from '../collections/velkors';
import { zodiredTokenCollection } from '../collections/zodired';
import type { LightingEffectType, RoleColors, State, StateMap } from '../tokens/vocabulary';
import { expandBoxShorthand, type Shorthand } from '../variables/nineSlice';
import { blank, type Picture, paint } from './canvas';

/** A line around what lies inside it: its widths, and its colour, or the two of a lit edge. */
type Ring = readonly [widths: Shorthand, color: string | LightingEffectType];

interface Frame {
  /**
   * Widths of the parts that are not stretched, expanded to top, right, bottom, left. On each side
   * they have to be at least the sum of the ring widths, or a ring covers the middle pixel; a
   * larger slice leaves some face next to the rings.
   */
  slice: Shorthand;
  /** From the outside in. */
  rings: readonly Ring[];
  /**
   * Painted first on each pixel, so it shows wherever no ring reaches.
   */
  face: string;
  /** Leaves out the four corner pixels. */
  round?: boolean;
}

/** The smallest picture with these slices: one pixel stays between them. */
function drawFrame({ slice, rings, face, round = false }: Frame): Picture {
  const [top, right, bottom, left] = expandBoxShorthand(slice);
  const picture = blank(left + 1 + right, top + 1 + bottom);
  const layers = rings.map(([widths, color]) => ({ widths: expandBoxShorthand(widths), color }));
  for (let y = 0; y < picture.height; y++)
    for (let x = 0; x < picture.width; x++) {
      // How many pixels lie between this one and the top, right, bottom and left edges, in the
      // same order as the ring widths; 0 means on the edge.
      const distances = [y, picture.width - 1 - x, picture.height - 1 - y, x];
      if (
        round &&
        Math.min(...distances) === 0 &&
        distances.filter((distance) => distance === 0).length === 2
      )
        continue;
      paint(picture, x, y, face);
      for (const { widths, color } of layers) {
        // The first side on which this ring reaches the pixel, tried as top, left, right, bottom.
        // The order settles the corners: top right and bottom left count as lit, bottom right does
        // not.
        const side = [0, 3, 1, 2].find((at) => (distances[at] ?? 0) < (widths[at] ?? 0));
        if (side !== undefined) {
          const lit = side === 0 || side === 3;
          paint(picture, x, y, typeof color === 'string' ? color : lit ? color.top : color.bottom);
          break;
        }
        // No side matched, so from here the distances count from the inner edge of this ring. With
        // slice [2, 2, 4, 2] and ring widths [1], [0, 0, 2, 0] and [1], the picture is 5 by 7. Its
        // pixel (2, 3) goes from [3, 2, 3, 2] to [2, 1, 2, 1] to [2, 1, 0, 1], and the third ring
        // takes it at the bottom.
        widths.forEach((width, at) => {
          distances[at] = (distances[at] ?? 0) - width;
        });
      }
    }
  return picture;
}

/**
 * Falls back from the wanted state to default and then to the given value, so a role without a
 * hovered colour looks the same hovered as idle.
 */
const of = <Value>(map: StateMap<Value> | undefined, state: State, otherwise: Value): Value =>
  map?.[state] ?? map?.default ?? otherwise;

/** What a raised or flat surface of a role is painted with in one state. */
function surface(colors: RoleColors | undefined, state: State) {
  return {
    face: of(colors?.background, state, 'transparent'),
    border: of(colors?.border?.regular, state, 'transparent'),
    shadow: of(colors?.shadow, state, 'transparent'),
    light: of(colors?.specular, state, { top: 'transparent', bottom: 'transparent' }),
  };
}

const outline: Ring = [[1], '#ffffff'];

/**
 * Makes seven frames for one role: four flat ones, and three raised ones with an extra ring of two
 * pixels at the bottom as shadow. Focused starts from the default frame, not the hovered one, and
 * pressed exists for the flat kind alone.
 */
function pressables(prefix: string, elevatedPrefix: string, colors: RoleColors | undefined) {
  const flat = (state: State): Frame => {
    const { face, border, light } = surface(colors, state);
    return {
      slice: [2],
      face,
      rings: [
        [[1], border],
        [[1], light],
      ],
    };
  };
  const elevated = (state: State): Frame => {
    const { face, border, shadow, light } = surface(colors, state);
    return {
      slice: [2, 2, 4, 2],
      face,
      rings: [
        [[1], border],
        [[0, 0, 2, 0], shadow],
        [[1], light],
      ],
    };
  };
  return {
    [`${prefix}_default`]: flat('default'),
    [`${prefix}_hovered`]: flat('hovered'),
    [`${prefix}_focused`]: focused(flat('default')),
    [`${prefix}_pressed`]: flat('pressed'),
    [`${elevatedPrefix}_default`]: elevated('default'),
    [`${elevatedPrefix}_hovered`]: elevated('hovered'),
    [`${elevatedPrefix}_focused`]: focused(elevated('default')),
  };
}

/** The same frame with a white line around it. */
function focused({ slice, rings, ...frame }: Frame): Frame {
  // Each slice grows by the one pixel that the outline takes, so [2, 2, 4, 2] becomes [3, 3, 5, 3]
  // and the inner rings keep their widths. Face and round pass through unchanged.
  return { ...frame, slice: expandBoxShorthand(slice).map((width) => width + 1), rings: [outline, ...rings] };
}

const { neutral, neutral80, primary, secondary, destructive } = zodiredTokenCollection.color;
const idle = surface(neutral, 'default');
const hovered = surface(neutral, 'hovered');
const pressed = surface(neutral, 'pressed');
const disabled = surface(neutral, 'disabled');
const panel = surface(neutral80, 'default');
const border: Ring = [[1], idle.border];
const sunken = '#00000066';

/** Side edges of a card's buttons: the card itself draws the line below and beside them. */
const cardButton = (face: string): Frame => ({
  slice: [1, 2, 2, 1],
  face,
  rings: [border, [[0, 1, 1, 0], sunken]],
});
/**
 * The dark band moves from the right and bottom to the top, two rows deep, so the button looks
 * pushed in. The bottom slice is 0: no ring lies there, and the face runs to the lower edge.
 */
const pressedCardButton: Frame = {
  slice: [3, 2, 0, 1],
  face: pressed.face,
  rings: [
    [[1, 1, 0, 1], idle.border],
    [[2, 0, 0, 0], sunken],
  ],
};
/**
 * The two rings take two pixels a side, so a bottom slice of 4 keeps two more rows of face out of
 * the stretching.
 */
const cardFocus = (slice: Shorthand, face: string): Frame => ({ slice, face, rings: [outline, border] });

const tab = ({ face, light }: ReturnType<typeof surface>): Frame => ({
  slice: [2, 2, 4, 2],
  face,
  rings: [border, [[0, 0, 2, 0], panel.shadow], [[1], light]],
});
/**
 * Has no shadow ring, so it is 5 pixels high where a raised tab is 7.
 */
const pressedTab: Frame = { slice: [2], face: pressed.face, rings: [border, [[1], pressed.light]] };

const row = (face: string): Frame => ({ slice: [1], face, rings: [border] });
const focusedRow = (face: string): Frame => ({ slice: [3], face, rings: [outline, [[2], idle.border]] });

/**
 * The frames below pass a darker top than bottom, the reverse of a box's rim, so the slot looks
 * hollow.
 */
const slot = (face: string, top: string, bottom: string): Frame => ({
  slice: [1],
  face,
  rings: [[[1], { top, bottom }]],
});

/** A box of wood, stone or shell: a dark edge, a lit rim and a thick bottom. */
const box = (face: string, edge: string, top: string, bottom: string): Frame => ({
  slice: [5, 5, 8, 6],
  face,
  round: true,
  rings: [
    [[1], edge],
    [[0, 0, 3, 0], bottom],
    [[2, 2, 2, 3], { top, bottom }],
    [[1], edge],
  ],
});

/**
 * The five calls to pressables add 35 entries, named by prefix and state, such as
 * pressable_primary_hovered. The keys become the picture names as they stand.
 */
const frames: Readonly<Record<string, Frame>> = {
  ...pressables('pressable_neutral', 'pressable_elevated_neutral', neutral),
  ...pressables('pressable_primary', 'pressable_elevated_primary', primary),
  ...pressables('pressable_secondary', 'pressable_elevated_secondary', secondary),
  ...pressables('pressable_destructive', 'pressable_elevated_destructive', destructive),
  ...pressables('velkors_pressable', 'velkors_pressable_elevated', velkorTokenCollection.color.primary),
  pressable_disabled: { slice: [1], face: disabled.face, rings: [[[1], disabled.shadow]] },
  pressable_elevated_disabled: {
    slice: [1, 1, 3, 1],
    face: disabled.face,
    rings: [[[1, 1, 3, 1], disabled.shadow]],
  },

  'detailed-card': {
    slice: [0, 1, 2, 1],
    face: panel.face,
    rings: [
      [[0, 1, 1, 1], idle.border],
      [[0, 0, 1, 0], panel.shadow],
    ],
  },
  'detailed-card-action_default': cardButton(idle.face),
  'detailed-card-action_hovered': cardButton(hovered.face),
  'detailed-card-action_focused': cardFocus([2, 2, 4, 2], idle.face),
  'detailed-card-action_pressed': pressedCardButton,
  'detailed-card-action_pressed_focused': cardFocus([2], pressed.face),
  'detailed-card-action_disabled': {
    slice: [1, 2, 0, 1],
    face: panel.face,
    rings: [[[1, 1, 0, 1], idle.border]],
  },
  'detailed-card-action_disabled_focused': cardFocus([2], panel.face),
  'detailed-card-additional-action_default': cardButton(idle.face),
  'detailed-card-additional-action_hovered': cardButton(hovered.face),
  'detailed-card-additional-action_focused': cardFocus([3, 2, 4, 2], idle.face),
  'detailed-card-additional-action_pressed': pressedCardButton,
  'detailed-card-additional-action_pressed_focused': cardFocus([3, 2, 2, 2], pressed.face),

  listItem_disabled_default: row(panel.face),
  listItem_disabled_focused: { slice: [2], face: panel.face, rings: [outline, border] },
  listItem_action_default: row(idle.face),
  listItem_action_hovered: row(hovered.face),
  listItem_action_pressed: row(pressed.face),
  listItem_action_focused: focusedRow(idle.face),
  listItem_action_pressed_focused: focusedRow(pressed.face),
  listItem_action_disabled: { slice: [0], face: panel.face, rings: [] },
  listItem_action_disabled_focused: { slice: [2], face: panel.face, rings: [outline, border] },

  tabBar_neutral_default: tab(idle),
  tabBar_neutral_hovered: tab(hovered),
  tabBar_neutral_default_focused: focused(tab(idle)),
  tabBar_neutral_pressed: pressedTab,
  tabBar_neutral_pressed_focused: focused(pressedTab),

  bubble_action_default: { slice: [4], face: idle.face, round: true, rings: [border, [[1], idle.light]] },
  filterBar_action_default: { slice: [2], face: idle.face, rings: [border] },
  keyboard_button_fill_default: {
    slice: [3, 4, 5, 4],
    face: '#e6e8eb',
    round: true,
    rings: [border, [[0, 0, 2, 0], '#8c8d90'], [[1], { top: '#ffffff', bottom: '#b1b2b5' }]],
  },

  item_slot_default: slot('#9b9ea5', '#5a5d64', '#f4f6f9'),
  item_slot_dark: slot('#5a626b', '#353b42', '#98a1ab'),
  item_slot_chest: slot('#80562a', '#4a2f12', '#cf9d5c'),
  item_slot_ender_chest: slot('#34484b', '#182426', '#7d9da0'),
  item_slot_shulker_box: slot('#624f74', '#392b46', '#ab94c2'),
  item_slot_barrels: slot('#71523a', '#3f2b1c', '#bd9573'),
  hover: { slice: [1], face: '#ffffff59', rings: [outline] },
  container_default: {
    slice: [4, 4, 5, 4],
    face: '#f2f4f7', // the names on it are grey
    round: true,
    rings: [
      [[1], '#1e1e1f'],
      [[0, 0, 1, 0], '#6b7278'],
      [[2], { top: '#ffffff', bottom: '#b1b6be' }],
    ],
  },
  container_default_dark: {
    slice: [4, 4, 5, 4],
    face: '#6b747d',
    round: true,
    rings: [
      [[1], '#1e1e1f'],
      [[0, 0, 1, 0], '#3a4148'],
      [[2], { top: '#a3adb7', bottom: '#545d66' }],
    ],
  },
  container_chest_default: box('#9b6b35', '#33200d', '#d9a662', '#6e4a22'),
  container_chest_ender: box('#4d676a', '#101a1c', '#6f9396', '#25373a'),
  container_shulker_box: box('#7e6893', '#2a1f35', '#b29bc9', '#4f3f60'),
  container_barrel: {
    slice: [8, 7, 8, 7],
    face: '#94704f',
    round: true,
    rings: [
      [[1], '#2b1c11'],
      [[2], { top: '#c79d78', bottom: '#6e4e37' }],
      [[3, 2, 3, 2], { top: '#8d9299', bottom: '#70757c' }],
      [[1], '#3f2b1c'],
    ],
  },
  tooltip: { slice: [2], face: '#1e1e1ff0', round: true, rings: [border, [[1], '#6b7278']] },
};

export const drawFrames = (): Record<string, Picture> =>
  Object.fromEntries(Object.entries(frames).map(([name, frame]) => [name, drawFrame(frame)]));
