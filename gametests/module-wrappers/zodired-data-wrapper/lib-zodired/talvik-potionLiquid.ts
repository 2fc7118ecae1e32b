/**
 * Names the potion liquids; these values are capitalised and have no namespace.
 */
export enum BrickmoorPotionLiquidTypes {
  Lingering = 'Lingering',
  Regular = 'Regular',
  Splash = 'Splash',
}
