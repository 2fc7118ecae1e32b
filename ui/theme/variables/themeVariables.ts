/*
 * Holds the theme of the menus: scales for colour, type and space, and the textured looks of the
 * controls in each of their states. The looks are built from texture names and slices, and
 * flattening later joins the nested names into variable names, so renaming a key here renames a
 * variable. Slices, widths and outsets count texture pixels of 0.2rem, in the order top, right,
 * bottom, left. Where a focus texture is larger than the control, the outset carries the surplus
 * outside the border.
 */
import { backgroundTexture, textureBorder } from './textures';

/**
 * Goes with slices of [3, 3, 5, 3]: each side is one pixel more than its width, and the outset
 * moves that pixel outside. The border therefore takes the same room as the unfocused [2, 2, 4,
 * 2], and focus does not shift the content.
 */
const raisedFocus = { outset: [1], width: [2, 2, 4, 2] };

/**
 * The prefix picks four of the textures; the disabled one is common to all prefixes. Its border is
 * one pixel, 0.2rem, where the other states have 0.4rem. Focus draws three pixels but takes up
 * two, with the third outside.
 */
function flatPressable(prefix: string) {
  return {
    default: textureBorder(`${prefix}_default`, [2, 2]),
    hovered: textureBorder(`${prefix}_hovered`, [2, 2]),
    focused: textureBorder(`${prefix}_focused`, [3, 3], { outset: [1], width: [2, 2] }),
    pressed: textureBorder(`${prefix}_pressed`, [2, 2]),
    disabled: textureBorder('pressable_disabled', [1, 1, 1, 1]),
  };
}

/**
 * Two prefixes are needed because a pressed control borrows the flat texture. Its bottom border
 * then shrinks from four pixels to two, 0.8rem to 0.4rem, which removes the raised edge.
 */
function elevatedPressable(prefix: string, flatPrefix: string) {
  return {
    default: textureBorder(`${prefix}_default`, [2, 2, 4, 2]),
    hovered: textureBorder(`${prefix}_hovered`, [2, 2, 4, 2]),
    focused: textureBorder(`${prefix}_focused`, [3, 3, 5, 3], raisedFocus),
    pressed: textureBorder(`${flatPrefix}_pressed`, [2, 2]),
    disabled: textureBorder('pressable_elevated_disabled', [1, 1, 3, 1]),
  };
}

/**
 * For 'primary' the prefixes are `pressable_elevated_primary` and `pressable_primary`.
 */
const elevatedRole = (role: string) => elevatedPressable(`pressable_elevated_${role}`, `pressable_${role}`);

/**
 * A mode entry must repeat the nesting of the base, since `elevated.primary` overrides only the
 * variables of that same path. Under `velkors` the primary looks change, and the other roles keep
 * their `:root` values.
 */
export const pressableTextures = {
  neutral: flatPressable('pressable_neutral'),
  primary: flatPressable('pressable_primary'),
  secondary: flatPressable('pressable_secondary'),
  destructive: flatPressable('pressable_destructive'),
  elevated: {
    neutral: elevatedRole('neutral'),
    primary: elevatedRole('primary'),
    secondary: elevatedRole('secondary'),
    destructive: elevatedRole('destructive'),
  },
  $modes: {
    velkors: {
      primary: flatPressable('velkors_pressable'),
      elevated: { primary: elevatedPressable('velkors_pressable_elevated', 'velkors_pressable') },
    },
  },
};

/**
 * The right slice of the resting action is two pixels: one lies on the border and one reaches
 * outside through the outset.
 */
const cardAction = { outset: [0, 1, 0, 0], width: [1, 1, 2, 1] };
/**
 * Top and bottom widths still add up to three pixels, as in the resting 1 and 2. The height stays
 * the same while the content moves down by two pixels, 0.4rem.
 */
const pressedCardAction = { outset: [0, 1, 0, 0], width: [3, 1, 0, 1] };

/**
 * `pressed` and `disabled` carry their own border values and a nested `focused` look side by side,
 * giving names such as `--detailedCardActionPressedFocusedBorderTopWidth`. Each focused look has
 * the same widths as the state beneath it, so focus adds a ring without moving anything; keep the
 * pairs equal when changing one.
 */
const detailedCard = {
  ...textureBorder('detailed-card', [0, 1, 2, 1], { outset: [0, 1, 1, 0], width: [0, 0, 1, 0] }),
  action: {
    default: textureBorder('detailed-card-action_default', [1, 2, 2, 1], cardAction),
    hovered: textureBorder('detailed-card-action_hovered', [1, 2, 2, 1], cardAction),
    focused: textureBorder('detailed-card-action_focused', [2, 2, 4, 2], {
      outset: [1, 1, 2, 1],
      width: [1, 1, 2, 1],
    }),
    pressed: {
      ...textureBorder('detailed-card-action_pressed', [3, 2, 0, 1], pressedCardAction),
      focused: textureBorder('detailed-card-action_pressed_focused', [2, 2, 2, 2], {
        outset: [0, 1, 2, 1],
        width: [3, 1, 0, 1],
      }),
    },
    disabled: {
      ...textureBorder('detailed-card-action_disabled', [1, 2, 0, 1], cardAction),
      focused: textureBorder('detailed-card-action_disabled_focused', [2, 2, 2, 2], {
        outset: [1, 1, 2, 1],
        width: [1, 1, 2, 1],
      }),
    },
  },
  additionalAction: {
    default: textureBorder('detailed-card-additional-action_default', [1, 2, 2, 1], cardAction),
    hovered: textureBorder('detailed-card-additional-action_hovered', [1, 2, 2, 1], cardAction),
    focused: textureBorder('detailed-card-additional-action_focused', [3, 2, 4, 2], {
      outset: [2, 1, 2, 1],
      width: [1, 1, 2, 1],
    }),
    pressed: {
      ...textureBorder('detailed-card-additional-action_pressed', [3, 2, 0, 1], pressedCardAction),
      focused: textureBorder('detailed-card-additional-action_pressed_focused', [3, 2, 2, 2], {
        outset: [1, 1, 2, 1],
        width: [3, 1, 0, 1],
      }),
    },
  },
};

/**
 * Used for both actions of a list item, so a change here reaches two sets of variables. The focus
 * textures are three pixels wide: one on the border, as in the unfocused states, and two outside
 * it.
 */
const listItemAction = {
  default: textureBorder('listItem_action_default', [1]),
  hovered: textureBorder('listItem_action_hovered', [1]),
  pressed: textureBorder('listItem_action_pressed', [1]),
  focused: textureBorder('listItem_action_focused', [3], { outset: [2], width: [1] }),
  pressedFocused: textureBorder('listItem_action_pressed_focused', [3], { outset: [2], width: [1] }),
};

/**
 * The disabled action has slices of 0, so the filled middle covers everything and no edge is
 * drawn, while the border still takes 0.2rem. When it is focused the border has no width, and the
 * two-pixel ring lies wholly outside.
 */
const listItem = {
  base: {
    default: textureBorder('listItem_disabled_default', [1]),
    focused: textureBorder('listItem_disabled_focused', [2], { outset: [1], width: [1] }),
  },
  action: {
    ...listItemAction,
    disabled: textureBorder('listItem_action_disabled', [0], { width: [1] }),
    disabledFocused: textureBorder('listItem_action_disabled_focused', [2], { outset: [2], width: [0] }),
  },
  additionalAction: listItemAction,
};

/**
 * Pressing lowers the bottom border from four pixels to two. Unlike the pressables, a focused tab
 * has a border one pixel thicker at top and bottom than the unfocused one: 3 and 5 against 2 and
 * 4.
 */
const tabBar = {
  neutral: {
    default: textureBorder('tabBar_neutral_default', [2, 2, 4, 2]),
    hovered: textureBorder('tabBar_neutral_hovered', [2, 2, 4, 2]),
    focused: textureBorder('tabBar_neutral_default_focused', [3, 3, 5, 3], {
      outset: [1],
      width: [3, 2, 5, 2],
    }),
    pressed: {
      ...textureBorder('tabBar_neutral_pressed', [2, 2]),
      focused: textureBorder('tabBar_neutral_pressed_focused', [3, 3, 3, 3], {
        outset: [1],
        width: [3, 2, 3, 2],
      }),
    },
  },
};

/**
 * The size is given once and used for both the box and its picture, so the glyph fills the box
 * exactly: '2.4rem' and '2.2rem' give a background size of '2.4rem 2.2rem'. These are finished CSS
 * lengths, not texture pixels.
 */
const glyph = (name: string, width: string, height: string) => ({
  width,
  height,
  backgroundSize: `${width} ${height}`,
  backgroundImage: backgroundTexture(name),
});

/** Design scales and the looks of the textured controls; a `$modes` entry holds what differs in a mode. */
export const themeVariables = {
  colors: {
    primary: '#3c8527',
    secondary: '#d0d1d4',
    destructive: '#ca3636',
    text: '#ffffff',
    muted: ['#d0d1d4', '#b1b2b5'],
    disabled: '#d0d1d4',
    $modes: { velkors: { primary: '#7345E5' } },
  },
  fonts: {
    heading: 'Brickmoor Ten v2',
    subHeading: 'Brickmoor Five v2',
    ui: 'Brickmoor Seven v2',
    body: 'Noto Sans',
  },
  fontSizes: [10, 14, 16, 20, 24, 32, 48, 64],
  lineHeights: [20, 24, 28, 40, 60, 80],
  letterSpacings: [4, 8],
  space: [4, 8, 12, 16, 20, 24, 32, 64],
  _components: {
    pressable: pressableTextures,
    detailedCard,
    listItem,
    tabBar,
    bubble: {
      base: { default: textureBorder('bubble_action_default', [4]) },
      action: { default: textureBorder('bubble_action_default', [4]) },
    },
    filterBar: {
      base: { default: textureBorder('filterBar_action_default', [1, 2, 2, 1]) },
      action: { default: textureBorder('filterBar_action_default', [1, 2, 1, 2]) },
    },
    inputLegendWrapper: {
      backgroundColor: '#1e1e1f',
      borderTopColor: 'rgba(255, 255, 255, 0.2)',
      paddingLeft: '2rem',
      paddingRight: '2rem',
      marginBottom: '0rem',
      textShadow: 'initial',
      $modes: {
        inGame: {
          backgroundColor: 'transparent',
          borderTopWidth: '0rem',
          borderTopColor: 'transparent',
          textShadow: '0.2rem 0.2rem 0rem #303438',
        },
      },
    },
    inputLegendInputHint: {
      color: '#fff',
      letterSpacing: '0.04rem',
      fontSize: '1.6rem',
      lineHeight: '1.6rem',
      fontFamily: 'Brickmoor Seven v2',
      spaceToLabel: '0.8rem',
      spaceBetween: '2.4rem',
    },
    buttonIconKeyboard: {
      paddingTop: '1rem',
      paddingRight: '0.8rem',
      paddingBottom: '1.2rem',
      paddingLeft: '1rem',
      textColor: '#313233',
      ...textureBorder('keyboard_button_fill_default', [3, 4, 5, 4]),
    },
    buttonIconKeyboardBracketClose: glyph('BracketClose', '2.4rem', '2.4rem'),
    buttonIconKeyboardBracketOpen: glyph('BracketOpen', '2.4rem', '2.4rem'),
    buttonIconKeyboardF2: glyph('F2', '2.4rem', '2.2rem'),
    buttonIconMouseMovement: glyph('mouse_directional', '4.6rem', '5.2rem'),
    buttonIconMouseButtonLeft: glyph('mouse_left', '2.2rem', '2.8rem'),
    buttonIconMouseButtonRight: glyph('mouse_right', '2.2rem', '2.8rem'),
    buttonIconMouseButtonMiddle: glyph('mouse_middle', '2.2rem', '2.8rem'),
    buttonIconMouseWheel: glyph('mouse_scroll', '3rem', '3.4rem'),
  },
};
