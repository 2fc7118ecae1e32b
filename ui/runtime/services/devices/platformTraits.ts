/*
 * Says for each platform which screen type, glyph family and usual input methods it has. The facts
 * stand in one table, which column splits into four records keyed by platform for others to look
 * up. These have entries for the listed platforms alone, so a platform that comes from the engine
 * has to pass through knownPlatform first.
 */
import { GlyphFamily, InputMethod, Platform, ScreenType } from '../../catalogue/deviceEnums';

const { HANDHELD_SCREEN_TYPE: HANDHELD, DESKTOP_SCREEN_TYPE: DESKTOP, TV_SCREEN_TYPE: TV } = ScreenType;
const { GAMEPAD, KEYBOARD, MOUSE, TOUCH } = InputMethod;
const { PS, SWITCH, ZELL } = GlyphFamily;

/** Screen type, glyph family, and the pointer and focus methods before the player has used any. */
type Traits = readonly [ScreenType, GlyphFamily, InputMethod | null, InputMethod | null];

/**
 * The type demands a row for each member of Platform. Places in a row matter, since column picks
 * by index: for NX_HANDHELD, 2 gives TOUCH and 3 gives GAMEPAD.
 */
const platformTraits: Readonly<Record<Platform, Traits>> = {
  [Platform.IOS]: [HANDHELD, ZELL, TOUCH, null],
  [Platform.GOOGLE]: [HANDHELD, ZELL, TOUCH, null],
  [Platform.AMAZON_HANDHELD]: [HANDHELD, ZELL, TOUCH, null],
  [Platform.DXA]: [DESKTOP, ZELL, null, KEYBOARD],
  [Platform.ZELL]: [TV, ZELL, null, GAMEPAD],
  [Platform.NX_HANDHELD]: [HANDHELD, SWITCH, TOUCH, GAMEPAD],
  [Platform.PS4]: [TV, PS, null, GAMEPAD],
  [Platform.DOV32]: [DESKTOP, ZELL, MOUSE, KEYBOARD],
  [Platform.MACOS]: [DESKTOP, ZELL, MOUSE, KEYBOARD],
  [Platform.NX_TV]: [TV, SWITCH, null, GAMEPAD],
  [Platform.PS5]: [TV, PS, null, GAMEPAD],
};

/** One that only a newer game knows counts as a desktop. */
export const knownPlatform = (platform: Platform): Platform =>
  platform in platformTraits ? platform : Platform.DOV32;

export type ByPlatform<T> = Readonly<Record<Platform, T>>;

/**
 * Object.fromEntries knows no more than string keys, so the cast restores the type by platform.
 */
const column = <I extends 0 | 1 | 2 | 3>(index: I) =>
  Object.fromEntries(
    Object.entries(platformTraits).map(([platform, traits]) => [platform, traits[index]]),
  ) as ByPlatform<Traits[I]>;

export const platformScreenTypes = column(0);
export const platformGlyphFamilies = column(1);
export const platformPointerMethods = column(2);
export const platformFocusMethods = column(3);
