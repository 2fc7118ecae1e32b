/*
 * Opens the screenshot picker for the world that the route names, saves the picked screenshot as
 * that world's icon and leaves the page.
 */
import { ScreenshotPicker } from '#menus/profile/screenshots/picker/screenshotPicker';
import { worldOperationsFacet } from '#runtime/catalogue/localWorlds';
import type { Screenshot } from '#runtime/catalogue/progress';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useRouteWorldId } from '../page/worldId';

/** Gives a world one of the player's screenshots for its picture. */
export function EditWorldThumbnailRoute() {
  const { goBack } = useRouterApi();
  const save = useFacetCallback(
    (operations, worldId) =>
      ({ filePath, id }: Screenshot) => {
        // The world comes from the route and the file from the picked screenshot. Going back
        // follows at once, without looking at a result of the save.
        operations.saveScreenshotAsWorldIcon(worldId, filePath, id);
        goBack();
      },
    [goBack],
    [useSharedFacet(worldOperationsFacet), useRouteWorldId()],
  );
  return <ScreenshotPicker onScreenshotSelect={save} />;
}
