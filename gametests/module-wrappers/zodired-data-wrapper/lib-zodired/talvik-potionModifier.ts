/**
 * Names the potion modifiers, again capitalised and without a namespace prefix.
 */
export enum BrickmoorPotionModifierTypes {
  Long = 'Long',
  Normal = 'Normal',
  Strong = 'Strong',
}
