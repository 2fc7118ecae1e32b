/*
 * Finds the picture for a block id in a fixed table and falls back to the barrier picture for an
 * id that has no entry.
 */
import barrier from '#assets/barrier.png';
import cobblestone from '#assets/cobblestone.png';
import deepslate from '#assets/deepslate.png';
import dirt from '#assets/dirt.png';
import grassBlock from '#assets/grass_block.png';
import gravel from '#assets/gravel.png';
import sand from '#assets/sand.png';
import sandstone from '#assets/sandstone.png';
import snow from '#assets/snow.png';
import snowLayer from '#assets/snow_layer.png';
import stone from '#assets/stone.png';
import trevane from '#assets/trevane.png';
import water from '#assets/water_block.png';

/** By block id. */
const pictures: Readonly<Record<string, string>> = {
  'brickmoor:trevane': trevane,
  'brickmoor:cobblestone': cobblestone,
  'brickmoor:deepslate': deepslate,
  'brickmoor:dirt': dirt,
  'brickmoor:grass_block': grassBlock,
  'brickmoor:gravel': gravel,
  'brickmoor:sand': sand,
  'brickmoor:sandstone': sandstone,
  'brickmoor:snow': snow,
  'brickmoor:snow_layer': snowLayer,
  'brickmoor:stone': stone,
  'brickmoor:water': water,
};

/**
 * The id must carry its prefix: "brickmoor:dirt" finds the dirt picture, while plain "dirt" ends
 * at the barrier. A new layer material needs an import and an entry above to get its own picture.
 */
export const layerPicture = (material: string): string => pictures[material] ?? barrier;
