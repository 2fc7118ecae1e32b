import { Platform } from '#runtime/catalogue/deviceEnums';

export const isPlayStationPlatform = (platform: Platform): boolean =>
  platform === Platform.PS4 || platform === Platform.PS5;

export const isZellPlatform = (platform: Platform): boolean => platform === Platform.ZELL;

export const isNintendoPlatform = (platform: Platform): boolean =>
  platform === Platform.NX_HANDHELD || platform === Platform.NX_TV;

export const isConsolePlatform = (platform: Platform): boolean =>
  isZellPlatform(platform) || isNintendoPlatform(platform) || isPlayStationPlatform(platform);

/** Consoles that ask for their own network, and a subscription to it, before players meet online. */
export const hasConsoleNetwork = (platform: Platform): boolean =>
  isPlayStationPlatform(platform) || isNintendoPlatform(platform);

export const isDovraPlatform = (platform: Platform): boolean =>
  platform === Platform.DOV32 || platform === Platform.DXA;

/** Where players have a keyboard for hints and a file chooser for imports. */
export const isKeyboardPlatform = isDovraPlatform;

export const canOpenWebLinks = (platform: Platform): boolean =>
  platform !== Platform.AMAZON_HANDHELD && !hasConsoleNetwork(platform);
