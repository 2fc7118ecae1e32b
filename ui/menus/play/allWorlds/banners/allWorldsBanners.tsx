/*
 * Stacks the banners for the top of the worlds tab: playing together, then storage space, then
 * worlds kept elsewhere. Each of the three decides for itself whether it shows something, so
 * AllWorldsBanners needs no conditions.
 */
import { StorageIndicator } from '#menus/worlds/storage/storageIndicator';
import { Spacing } from '#primitives/spacing';
import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useTranslation } from '#runtime/services/translation';
import { MissingWorldsBanners } from './missingWorldsBanners';
import { PlayTogetherBanners } from './playTogetherBanners';

function StorageBanner() {
  const { t } = useTranslation('StorageIndicator');
  const isNeeded = useFacetMap(
    ({ isStorageFull, isStorageLow }) => isStorageFull || isStorageLow,
    [],
    [useSharedFacet(deviceInformationFacet)],
  );
  // The spacing sits inside the Mount, since it would otherwise leave a gap while the storage is
  // neither low nor full.
  return (
    <Mount when={isNeeded}>
      <Spacing size={2} />
      <StorageIndicator
        labelFull={t('.storageLabelFullEnterWorld')}
        labelLow={t('.storageLabelAlmostFullEnterWorld')}
      />
    </Mount>
  );
}

/** What the player should know before choosing a world. */
export const AllWorldsBanners = () => (
  <>
    <PlayTogetherBanners />
    <StorageBanner />
    <MissingWorldsBanners />
  </>
);
