/*
 * Turns a platform and a gamepad button into the class names of its glyph. Four tables, one for
 * each glyph family, are built once when the module loads, and a lookup then only reads them. The
 * families differ in the prefix of the picture's class and in the boxes for start, select and
 * triggers; the other boxes are shared.
 */
import { GamepadButton, Platform } from '#runtime/catalogue/deviceEnums';

type GlyphFamilyName = 'Zell' | 'PS4' | 'PS5' | 'Nintendo';
/**
 * Entries are optional, as not every button has a glyph.
 */
type GlyphTable = { readonly [button in GamepadButton]?: string };

/** The boxes of the buttons that have another shape on each console. */
const shapes = {
  Zell: { start: 'startZell', select: 'toggleViewZell', triggers: 'triggers' },
  PS4: { start: 'optionsPS4', select: 'sharePS4', triggers: 'flatTriggers' },
  PS5: { start: 'optionsPS5', select: 'sharePS5', triggers: 'flatTriggers' },
  Nintendo: { start: 'homeNintendo', select: 'minusNintendo', triggers: 'flatTriggers' },
} as const;

/** The classes of a console's buttons: size, picture and box of each. */
function createGlyphTable(family: GlyphFamilyName): GlyphTable {
  const { start, select, triggers } = shapes[family];
  // The family 'PS4' with the image 'Touchpad' and the shape 'sharePS4' gives 'iconSize
  // PS4ButtonTouchpad sharePS4'. The style sheets must define these composed names, so a new image
  // or shape needs its rule there.
  const glyph = (image: string, shape: string) => `iconSize ${family}Button${image} ${shape}`;
  return {
    [GamepadButton.A]: glyph('A', 'ABXY'),
    [GamepadButton.B]: glyph('B', 'ABXY'),
    [GamepadButton.X]: glyph('X', 'ABXY'),
    [GamepadButton.Y]: glyph('Y', 'ABXY'),
    [GamepadButton.START]: glyph('Start', start),
    [GamepadButton.SELECT]: glyph(family.startsWith('PS') ? 'Touchpad' : 'Select', select),
    [GamepadButton.LEFT_TRIGGER]: glyph('LT', triggers),
    [GamepadButton.RIGHT_TRIGGER]: glyph('RT', triggers),
    [GamepadButton.LEFT_BUMPER]: glyph('LB', 'bumpers'),
    [GamepadButton.RIGHT_BUMPER]: glyph('RB', 'bumpers'),
    [GamepadButton.LEFT]: glyph('Left', 'dButton'),
    [GamepadButton.RIGHT]: glyph('Right', 'dButton'),
    [GamepadButton.UP]: glyph('Up', 'dButton'),
    [GamepadButton.DOWN]: glyph('Down', 'dButton'),
    [GamepadButton.L3]: glyph('L3', 'stick'),
    [GamepadButton.R3]: glyph('R3', 'stick'),
    [GamepadButton.LEFT_ANALOG_LEFT]: glyph('LS', 'stick'),
    [GamepadButton.RIGHT_ANALOG_LEFT]: glyph('RS', 'stick'),
  };
}

/**
 * Has no entry in `glyphsByPlatform`, because it serves every platform that isn't listed there.
 */
const zellGlyphs = createGlyphTable('Zell');
const nintendoGlyphs = createGlyphTable('Nintendo');
/**
 * A platform added to the enum gets the Zell glyphs until it has an entry here.
 */
const glyphsByPlatform: { readonly [platform in Platform]?: GlyphTable } = {
  [Platform.PS4]: createGlyphTable('PS4'),
  [Platform.PS5]: createGlyphTable('PS5'),
  [Platform.NX_HANDHELD]: nintendoGlyphs,
  [Platform.NX_TV]: nintendoGlyphs,
};

/** The classes that draw a gamepad button as the player's console names it; none for a button without a glyph. */
export const gamepadGlyph = (platform: Platform, button: GamepadButton): string =>
  (glyphsByPlatform[platform] ?? zellGlyphs)[button] ?? '';
