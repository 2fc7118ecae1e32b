import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { isSet } from '#kit/shared/isSet';
import { StartWorldResult, type WorldStartupData, worldStartupFacet } from '#runtime/catalogue/localWorlds';
import { useFacetCallback, useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NO_VALUE } from '#runtime/facets/values';

/** Whether the last start has ended otherwise than in the world, or in the question about what it lacks. */
export const hasStartFailed = ({ startLocalWorldResult: result }: WorldStartupData): boolean =>
  isSet(result) && result !== StartWorldResult.Ok && result !== StartWorldResult.MissingDependencies;

/** Tells that a world has not started, until the player has read it. */
export const UnexpectedLaunchErrorModal = createMessageDialog('PlayScreen.unexpectedLaunchErrorModal', () => {
  const startup = useSharedFacet(worldStartupFacet);
  const result = useFacetUnwrap(
    useFacetMap(({ startLocalWorldResult }) => startLocalWorldResult, [], [startup]),
  );
  const code = isSet(result) && result !== NO_VALUE ? String(result) : 'n/a';
  return {
    texts: [
      '.body',
      result === StartWorldResult.WorldSavedInNewerVersion ? '.missmatchingGameVersion' : ['.body2', code],
    ],
    buttons: [{ label: '.close', alias: 'pop-up-modal-unexpectedLaunchErrorModal' }],
    onClose: useFacetCallback((data) => () => data.clearStartLocalWorldResult(), [], [startup]),
  };
});
