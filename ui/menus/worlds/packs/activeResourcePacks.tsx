/*
 * Shows two lists of resource packs, one above the other: the world's own, which can be put in
 * order, and the global ones, which get no reordering here. The global list ends with a made-up
 * entry for the default look, recognised by its id when the rows are drawn. The world's setting
 * for shared packs decides whether the other global rows appear as usable or as deactivated.
 */
import { useMemo } from 'react';
import brickmoorTexturePack from '#assets/brickmoor-texture-pack.png';
import { SectionTitleTag } from '#kit/lists/sectionTitleTag';
import { Spacing } from '#primitives/spacing';
import type { Pack } from '#runtime/catalogue/templatesAndPacks';
import { Mount } from '#runtime/facets/components';
import { DeferredMount } from '#runtime/facets/deferredMount';
import { useFacetMap } from '#runtime/facets/hooks';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { useTranslation } from '#runtime/services/translation';
import { useWorldSetting } from '../page/worldSettingsData';
import { ActivePackList } from './activePackList';
import { resourcePacks } from './packKinds';
import { PackListInfoCaption } from './packListInfoCaption';
import { DeactivatedPackListItem } from './rows/deactivatedPackListItem';
import { PackList } from './rows/packList';
import { PackListItem } from './rows/packListItem';
import { useLength, usePacksIn } from './worldPackLists';

const { scope } = resourcePacks;

/** The packs of the world, and below them those that the player has chosen for all worlds. */
export const ActiveResourcePacks = () => (
  <>
    <DeferredMount>
      <LocalPacks />
    </DeferredMount>
    <Spacing size={6} />
    <DeferredMount>
      <GlobalPacks />
    </DeferredMount>
  </>
);

/**
 * ActivePackList takes its kind from the context of the tab, whereas the headings here use the
 * resource packs' scope, so this belongs inside the tab for resource packs.
 */
function LocalPacks() {
  const { t } = useTranslation(scope);
  return (
    <NarrationGroup text={t('.narrationActiveLocalPacksHeader')}>
      <SectionTitleTag label={t('.localPacksListHeader')} />
      <ActivePackList />
    </NarrationGroup>
  );
}

/**
 * Marks the made-up pack: GlobalPacks compares the id of each row with it, so both uses must keep
 * the same value.
 */
const DEFAULT_PACK_ID = '_GLOBAL_BRICKMOOR_TEXTURE_PACK_';

/** How the game looks by itself. */
function useDefaultPack(): Pack {
  const { t } = useTranslation(scope);
  // Kept between renders because GlobalPacks has this object among its dependencies; a new one
  // each time would renew the mapped list as well.
  return useMemo(
    () => ({
      id: DEFAULT_PACK_ID,
      contentId: DEFAULT_PACK_ID,
      name: t('.globalBrickmoorPackTitle'),
      creator: 'Brickmoor',
      description: t('.globalBrickmoorPackDescription'),
      size: 'n/a',
      image: brickmoorTexturePack,
      isMarketplaceItem: false,
      isPlatformLocked: false,
      hasSettings: false,
    }),
    [t],
  );
}

function GlobalPacks() {
  const { t } = useTranslation(scope);
  const defaultPack = useDefaultPack();
  // The default comes last, below the chosen packs. Two chosen packs give three rows and none
  // still gives one, which is why this list needs no message for being empty.
  const packs = useFacetMap(
    (all) => [...all, defaultPack],
    [defaultPack],
    [usePacksIn('globalTexturePacks')],
  );
  const listLength = useLength(packs);
  // While true, the chosen packs are drawn as deactivated rows. The default row is picked before
  // this is looked at and stays the same either way.
  const [areShared] = useWorldSetting('resourcePacks', 'sharedPacksEnabled');
  return (
    <NarrationGroup text={t('.narrationGlobalPacksHeader')}>
      <SectionTitleTag label={t('.globalPacksListHeader')} />
      <PackList packs={packs}>
        {(row) =>
          row.packId === DEFAULT_PACK_ID ? (
            <PackListItem {...row} listLength={listLength} />
          ) : (
            <>
              <Mount when={areShared}>
                <DeactivatedPackListItem {...row} listLength={listLength} />
              </Mount>
              <Mount when={areShared} condition={false}>
                <PackListItem {...row} listLength={listLength} hasManifestLink />
              </Mount>
            </>
          )
        }
      </PackList>
      <PackListInfoCaption text={t('.globalPacksInfoMessage')} />
    </NarrationGroup>
  );
}
