/*
 * Joins the question about missing packs and templates with the dialogs that can follow it: the
 * wait until the game is ready for packs, and the error of a template download. Accepting shows
 * the wait and hands the world to the hook that downloads and then starts it. Closing tells the
 * screen first and then clears the refused start in the game. Which dialog shows follows from
 * shared facets, so this component keeps no state of its own.
 */
import { ShowWhile } from '#kit/messages/showWhile';
import { useSnackbar } from '#kit/shared/snackbar';
import { PacksLoadingModal } from '#menus/worlds/dialogs/packsLoadingModal';
import { hasDownloadFailed } from '#menus/worlds/templates/operations/templateOperationErrorKind';
import { TemplateOperationsError } from '#menus/worlds/templates/operations/templateOperationsError';
import { worldStartupFacet } from '#runtime/catalogue/localWorlds';
import { worldTemplateOperationsFacet } from '#runtime/catalogue/templatesAndPacks';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';
import { useDownloadThenStartWorld } from '../start/downloadThenStartWorld';
import { useLacksDependencies } from '../start/playedWorld';
import { MissingDependenciesModal } from './missingDependenciesModal';
import { usePacksLoading } from './packsLoading';

interface MissingDependenciesProps {
  /** The world that the screen may start; null or empty for none. */
  worldId: Facet<string | null>;
  /**
   * Called before the result of the refused start is cleared, so it can still read that result.
   */
  onClose?(): void;
}

/** Offers to fetch what a world needs, when the game has refused to start it for that. */
export function MissingDependencies({ worldId, onClose }: MissingDependenciesProps) {
  const { t } = useTranslation('PlayScreen');
  const tell = useSnackbar();
  const startup = useSharedFacet(worldStartupFacet);
  const { downloadAssetsAndStartWorld, hasMissingPacks, hasMissingTemplate } = useDownloadThenStartWorld();
  const loading = usePacksLoading();
  const accept = useFacetCallback(
    (id) => () => {
      // Without a world the button does nothing, not even show the wait.
      if (!id) return;
      // Asked for before the download begins; it stays hidden if the game is ready for packs
      // already.
      loading.show();
      downloadAssetsAndStartWorld(encodeURI(id), () => tell(t('.missingDependenciesModal.downloadComplete')));
    },
    [loading.show, downloadAssetsAndStartWorld, tell, t],
    [worldId],
  );
  const close = useFacetCallback(
    (data) => () => {
      onClose?.();
      data.clearStartLocalWorldResult();
    },
    [onClose],
    [startup],
  );
  // Also holds back the template error below: a failed template operation is told here only while
  // this question stands, so a failure from elsewhere doesn't turn up on the screen.
  const isMissing = useLacksDependencies(worldId);
  return (
    <>
      <ShowWhile is={isMissing}>
        <MissingDependenciesModal.Component
          onAccept={accept}
          onClose={close}
          hasMissingPacks={hasMissingPacks}
          hasMissingTemplate={hasMissingTemplate}
        />
      </ShowWhile>
      <TemplateOperationsError
        is={useFacetMap(
          (isAsked, operations) => isAsked && hasDownloadFailed(operations),
          [],
          [isMissing, useSharedFacet(worldTemplateOperationsFacet)],
        )}
      />
      <ShowWhile is={loading.isVisible}>
        <PacksLoadingModal.Component onClose={loading.hide} />
      </ShowWhile>
    </>
  );
}
