/*
 * Puts together the facets for the player's Velkors: the list, the ones still unpaired, opening
 * one, and what membership and the shop add. Both lists start out idle and filled with samples. A
 * forced fetch shows Loading, then the declared ending decides between the loaded state and Error.
 * Edits to single entries go through the list facet, which membership and the shop write as well.
 */
import { VelkorsListState } from '#runtime/catalogue/enums';
import type { FacetValues } from '#runtime/catalogue/facetValues';
import { VelkorCompatibility, type VelkorListEntry, VelkorsListError } from '#runtime/catalogue/velkors';
import { stateOf } from './stateOf';
import { velkorMembership } from './velkors/membership';
import { sampleVelkors, velkorsWithoutWorld } from './velkors/samples';
import { velkorShop } from './velkors/shop';
import type { World } from './world';

/** The player's Velkors, the way into others, and buying one. */
export function velkors(world: World) {
  const list = stateOf(world, 'zodired.velkorsListFacet');
  const unpaired = stateOf(world, 'zodired.unpairedVelkorsListFacet');
  const endOfLoading = world.endings.declare('Loading the Velkors', VelkorsListError);

  const loaded = {
    state: VelkorsListState.Idle,
    error: VelkorsListError.None,
    compatibility: VelkorCompatibility.Compatible,
  };
  // Returns the fetch method for one list. Both lists share one ending, asked when the work ends,
  // and undefined means success. `loaded` names no Velkors, so a fetch hands in no new entries.
  const load = (which: typeof list | typeof unpaired) => () =>
    which.work({ state: VelkorsListState.Loading }, () => {
      const error = endOfLoading();
      return error === undefined ? loaded : { state: VelkorsListState.Error, error };
    });
  // Copies the matching entry instead of writing into it, because the samples are module
  // constants. An unknown id changes no entry.
  const changeVelkor = (id: number, edit: (entry: VelkorListEntry) => VelkorListEntry) =>
    list.set({
      velkors: (world.read('zodired.velkorsListFacet').velkors ?? []).map((entry) =>
        entry.world.id === id ? edit(entry) : entry,
      ),
    });

  return {
    'zodired.velkorsListFacet': { ...loaded, velkors: sampleVelkors, forceFetchVelkorsList: load(list) },
    'zodired.unpairedVelkorsListFacet': {
      ...loaded,
      velkors: velkorsWithoutWorld,
      forceFetchUnpairedVelkorsList: load(unpaired),
    },
    'zodired.velkorsListActionsFacet': {
      // Entries are matched with `===`, so the id must be a number first: "72" would find nothing.
      clearVelkorUnreadCount: (id) =>
        changeVelkor(Number(id), (entry) => ({ ...entry, unreadStoryCount: 0 })),
    },
    'zodired.openAndCloseVelkorCommandsFacet': {
      openVelkor(id) {
        changeVelkor(id, (entry) => ({ ...entry, world: { ...entry.world, closed: false } }));
        world.change('zodired.velkorsWorldContextQueries', (context) => {
          if (context.velkorId === String(id)) context.closed = false;
        });
      },
    },
    'zodired.velkorsFeatureFlags': { flags: [] },
    ...velkorMembership(world),
    ...velkorShop(world),
  } satisfies Partial<FacetValues>;
}
