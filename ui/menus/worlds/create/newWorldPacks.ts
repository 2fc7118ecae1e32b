import { resourcePacksFacet } from '#runtime/catalogue/templatesAndPacks';
import { useFacetCallback, useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useVisitEffect } from '#runtime/services/visit';
import { packNameOf, usePackNotice } from '../packs/packNotice';
import type { WorldActions } from '../page/worldActions';

type PackActions = Pick<
  WorldActions,
  'onActivatePack' | 'onDeactivatePack' | 'onChangePackPriority' | 'onClickPackSettings'
>;

/** What the tabs of packs do with those of the new world. */
export function useNewWorldPackActions(): PackActions {
  const packs = useSharedFacet(resourcePacksFacet);
  const tell = usePackNotice();
  return {
    // the game tells when it has done so, for it may have to download the pack or to ask something first
    onActivatePack: useFacetCallback((data) => (packId) => data.activate(packId, false), [], [packs]),
    onDeactivatePack: useFacetCallback(
      (data) => (packId) => {
        const name = packNameOf(data, packId);
        data.deactivate(packId);
        tell(false, name);
      },
      [tell],
      [packs],
    ),
    onChangePackPriority: useFacetCallback(
      (data) => (packId, _type, draggedIndex, targetIndex) =>
        data.changePackPriority(packId, draggedIndex, targetIndex),
      [],
      [packs],
    ),
    onClickPackSettings: useFacetCallback((data) => (packId) => data.showSettings(packId), [], [packs]),
  };
}

/** Tells of each pack that the game has activated. */
export function useActivationNotices(): void {
  const packs = useSharedFacet(resourcePacksFacet);
  const tell = usePackNotice();
  const acknowledge = useFacetCallback(
    (data) => (packId: string) => {
      tell(true, packNameOf(data, packId));
      data.clearLastActivatedPackId();
    },
    [tell],
    [packs],
  );
  useFacetEffect(
    (packId) => {
      if (packId) acknowledge(packId);
    },
    [acknowledge],
    [useFacetMap(({ lastActivatedPackId }) => lastActivatedPackId ?? '', [], [packs])],
  );
}

/** Activates the pack that the path brings along, each time that the player comes to it. */
export function usePackFromPath(): void {
  const packs = useSharedFacet(resourcePacksFacet);
  const activate = useFacetCallback((data) => (packId: string) => data.activate(packId, true), [], [packs]);
  useVisitEffect(
    ({ query }) => {
      const packId = query.get('packid');
      if (packId) activate(packId);
    },
    [activate],
    [useFacetMap(() => true, [], [packs])],
  );
}
