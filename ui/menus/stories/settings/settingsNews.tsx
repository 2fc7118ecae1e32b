import { useContext } from 'react';
import { CannotContactVelkorsModal } from '#menus/shared/dialogs/velkorServiceModals';
import { PostStatus } from '#runtime/catalogue/enums';
import { velkorsStoriesActionsFacet, velkorsStoriesSettingsFacet } from '#runtime/catalogue/velkorStories';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { createFacet, type Facet } from '#runtime/facets/values';
import { RouterHistoryContext } from '#runtime/services/routing';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { PostStatusModals } from '../postStatusModals';
import { lastPreparation } from '../preparation';
import { hasPostFailed, isRateLimited } from '../statuses';

const hasBeenRefused = (status: PostStatus): boolean => hasPostFailed(status) || isRateLimited(status);

/** The screens that tell of it themselves, since there something else follows. */
const tellsItself = /^\/(velkors-stories\/timeline|velkors-stories-settings|timeline-opt-in-required)\b/;

/** The player has closed the news of the last failure, and the game has yet to answer what they did then. */
export const hasReadFailure = createFacet({ initialValue: false });

/**
 * Tells that the settings of a Velkor's stories could not be saved, wherever the player is by then: their screen is left
 * before the game has done it.
 */
export function SettingsNews() {
  // kept until the player has read it, for the game forgets it with the stories of another Velkor
  const [failure, setFailure] = useFacetState(PostStatus.Idle);
  useFacetEffect(
    (status, isTold, hasRead) => {
      if (!hasBeenRefused(status)) hasReadFailure.set(false);
      else if (!isTold && !hasRead) setFailure(status);
    },
    [setFailure],
    [
      useFacetMap(
        ({ currentPostState }) => currentPostState,
        [],
        [useSharedFacet(velkorsStoriesSettingsFacet)],
      ),
      useFacetMap(
        ({ list }) => tellsItself.test(list.at(-1)?.pathname ?? ''),
        [],
        [useContext(RouterHistoryContext)],
      ),
      hasReadFailure,
    ],
  );
  return (
    <Mount when={useFacetMap(hasBeenRefused, [], [failure])}>
      <Failure status={failure} onClose={() => setFailure(PostStatus.Idle)} />
    </Mount>
  );
}

function Failure({ status, onClose }: { status: Facet<PostStatus>; onClose(): void }) {
  const close = useFacetCallback(
    (actions, { currentPostState }, last) =>
      () => {
        onClose();
        if (!hasBeenRefused(currentPostState)) return;
        actions.clearSettingsStatus();
        // the record still has what the player has chosen
        if (last) actions.fetchSettings(last.velkorId);
      },
    [onClose],
    [
      useSharedFacet(velkorsStoriesActionsFacet),
      useSharedFacet(velkorsStoriesSettingsFacet),
      lastPreparation,
    ],
  );
  return (
    <SemanticTokenCollectionProvider collection={velkorTokenCollection}>
      <PostStatusModals
        status={status}
        failure={<CannotContactVelkorsModal.Component onClickClose={close} />}
        onCloseRateLimit={close}
      />
    </SemanticTokenCollectionProvider>
  );
}
