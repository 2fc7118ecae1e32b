/*
 * Gathers the facets for making a world and for changing a stored one, and adds the choices that
 * their screens offer, such as flat world presets, simulation distances and seed templates.
 * Behaviour comes from the creation and editor parts, which get the world to work on; the facets
 * written out here hold plain values.
 */
import type { FacetValues } from '#runtime/catalogue/facetValues';
import { SpawnDimension } from '#runtime/catalogue/worldCreation';
import { pictureOf } from './pictures';
import type { Report } from './services';
import type { World } from './world';
import { worldCreation } from './worldSettings/creation';
import { worldEditor } from './worldSettings/editor';
import { blockNames, flatWorldPresets } from './worldSettings/flatWorlds';

/**
 * The place in this list decides the seed and the picture: the first title gets "4281", the third
 * "12843". Reordering the titles therefore gives them other seeds. Seeds are text, as the negative
 * one after them shows.
 */
const seeds = ['Two rivers', 'Lonely island', 'Village in the snow', 'Canyon of echoes', 'Twin peaks'];

/** The world that is being made, the stored one that is being changed, and what their settings offer. */
export const worldSettings = (world: World, report: Report) =>
  ({
    ...worldCreation(world, report),
    ...worldEditor(world),
    'zodired.debugSettings': {
      allBiomes: [
        { id: 1, label: 'Plains', dimension: SpawnDimension.OVERWORLD },
        { id: 2, label: 'Marsh', dimension: SpawnDimension.OVERWORLD },
        { id: 3, label: 'Ash fields', dimension: SpawnDimension.NETHER },
      ],
      flatNether: false,
      enableGameVersionOverride: false,
      gameVersionOverride: '',
      defaultSpawnBiome: true,
      spawnDimensionId: SpawnDimension.OVERWORLD,
      spawnBiomeId: 1,
      isBiomeOverrideActive: false,
      biomeOverrideId: 1,
    },
    'zodired.flatWorldPresets': { presets: flatWorldPresets },
    'zodired.blockInformation': { blockDisplayName: blockNames },
    'zodired.simulationDistanceOptions': { simulationDistanceOptions: [4, 6, 8, 10] },
    'zodired.seedTemplates': {
      templates: [
        ...seeds.map((title, index) => ({
          title,
          seedValue: String(4281 * (index + 1)),
          image: pictureOf(index),
        })),
        { title: 'Nobody has been there', seedValue: '-90210', image: '' },
      ],
      failedToFetch: false,
    },
  }) satisfies Partial<FacetValues>;
