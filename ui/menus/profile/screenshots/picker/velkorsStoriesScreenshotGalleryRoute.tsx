/*
 * Offers all of the player's screenshots in the Velkor colours and writes the file path of the
 * clicked one into the shared story data. The choice travels through that data and not through the
 * route, so after going back it is found under storyScreenshotSelectionFilePath.
 */
import { velkorsStoriesPersistentDataFacet } from '#runtime/catalogue/velkorStories';
import { useSharedFacetPropSetter } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { ScreenshotGalleryContainer } from '../container/screenshotGalleryContainer';
import { useIsGalleryLoading } from '../galleryLoading';
import { useScreenshotGroups } from '../screenshotGroups';

/** Lets the player choose the picture of a new story. */
export function VelkorsStoriesScreenshotGalleryRoute() {
  const { t } = useTranslation('VelkorsStoriesScreenshotGalleryRoute');
  const { goBack } = useRouterApi();
  const setPicture = useSharedFacetPropSetter(
    velkorsStoriesPersistentDataFacet,
    'storyScreenshotSelectionFilePath',
  );
  return (
    <SemanticTokenCollectionProvider collection={velkorTokenCollection}>
      <ScreenshotGalleryContainer
        headerText={t('.header')}
        screenshotLists={useScreenshotGroups()}
        isLoadingScreenshots={useIsGalleryLoading()}
        onScreenshotClicked={({ filePath }) => {
          // Set before the navigation, so that the picture is already in the shared data when the
          // earlier page takes over.
          setPicture(filePath);
          goBack();
        }}
      />
    </SemanticTokenCollectionProvider>
  );
}
