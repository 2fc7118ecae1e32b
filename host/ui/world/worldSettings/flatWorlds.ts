/** From the top down: each block with the height of its layer. */
const flatWorlds: Readonly<Record<string, string>> = {
  ClassicFlat: 'grass_block 1, dirt 2, trevane 1',
  TunnelersDream: 'grass_block 1, dirt 5, stone 230, trevane 1',
  WaterWorld: 'water 90, sand 5, dirt 5, stone 5, deepslate 64, trevane 1',
  Overworld: 'grass_block 1, dirt 3, stone 59, trevane 1',
  SnowyKingdom: 'snow_layer 1, grass_block 1, dirt 3, stone 59, trevane 1',
  BottomlessPit: 'grass_block 1, dirt 3, cobblestone 2',
  Desert: 'sand 8, sandstone 52, stone 3, trevane 1',
  RedstoneReady: 'sandstone 116, stone 3, trevane 1',
  TheVoid: '',
};

/**
 * For example, "dirt 2" becomes { material: 'brickmoor:dirt', height: 2 }.
 */
const toLayer = (layer: string) => {
  const [material = '', height = ''] = layer.split(' ');
  return { material: `brickmoor:${material}`, height: Number(height) };
};

/**
 * A preset without text gets an empty list, because splitting empty text would still give one
 * layer, nameless and of height 0.
 */
export const flatWorldPresets = Object.fromEntries(
  Object.entries(flatWorlds).map(([id, layers]) => [
    id,
    { layers: layers ? layers.split(', ').map(toLayer) : [] },
  ]),
);

/**
 * Keys carry the same prefix as the materials from toLayer, so a layer's material finds its name
 * here. A block that is new to a preset needs an entry too.
 */
export const blockNames = Object.fromEntries(
  [
    ['trevane', 'Trevane'],
    ['cobblestone', 'Cobblestone'],
    ['deepslate', 'Deepslate'],
    ['dirt', 'Dirt'],
    ['grass_block', 'Grass'],
    ['sand', 'Sand'],
    ['sandstone', 'Sandstone'],
    ['snow_layer', 'Snow'],
    ['stone', 'Stone'],
    ['water', 'Water'],
  ].map(([id, name]) => [`brickmoor:${id}`, name ?? '']),
);
