/**
 * Gives the item cooldown categories as namespaced identifiers, ready to pass as strings.
 */
export enum BrickmoorCooldownCategoryTypes {
  Chorusfruit = 'brickmoor:chorusfruit',
  EnderPearl = 'brickmoor:ender_pearl',
  GoatHorn = 'brickmoor:goat_horn',
  Shield = 'brickmoor:shield',
  WindCharge = 'brickmoor:wind_charge',
}
