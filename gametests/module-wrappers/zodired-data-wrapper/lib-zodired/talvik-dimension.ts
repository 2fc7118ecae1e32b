/**
 * Gives the three dimensions by their namespaced identifiers, prefix included.
 */
export enum BrickmoorDimensionTypes {
  Nether = 'brickmoor:nether',
  Overworld = 'brickmoor:overworld',
  TheEnd = 'brickmoor:the_end',
}
