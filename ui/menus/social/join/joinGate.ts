import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import { type FacetOr, useFacetWrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useTaskRunner } from '#runtime/services/taskRunner';
import { useAskForMobileData } from './mobileDataBlockedModal';

interface JoinGateOptions {
  join(): void;
  /** Whether the player knows already what to beware of among others. */
  hasSeenWarning?: FacetOr<boolean>;
  /** Of the screen that warns, and joins from there. */
  warningPath?: FacetOr<string>;
}

/** The click handler of a button that joins others, in the menus, as soon as nothing speaks against it. */
export function useJoinGate({ join, hasSeenWarning = true, warningPath = '' }: JoinGateOptions): () => void {
  const { push } = useRouterApi();
  const askForMobileData = useAskForMobileData();
  return useTaskRunner(
    ({ onlyCellularAvailable, showCellularDataFee }, isWarned, path) =>
      function* () {
        if (onlyCellularAvailable && showCellularDataFee) {
          yield* askForMobileData();
          join();
        } else if (isWarned) join();
        else push(path);
      },
    [join, push, askForMobileData],
    [useSharedFacet(deviceInformationFacet), useFacetWrap(hasSeenWarning), useFacetWrap(warningPath)],
  );
}
