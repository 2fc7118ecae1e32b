import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import { type FacetOr, useFacetWrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useRouterApi } from '#runtime/services/routing';
import { useTaskRunner } from '#runtime/services/taskRunner';
import { useAskForMobileData } from './mobileDataBlockedModal';

interface JoinGateOptions {
  /** Leads to what the player saw when they pressed, though another may be shown by the time they have answered. */
  join: Facet<() => void>;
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
    ({ onlyCellularAvailable, showCellularDataFee }, isWarned, path, joinPressed) =>
      function* () {
        if (onlyCellularAvailable && showCellularDataFee) {
          yield* askForMobileData();
          joinPressed();
        } else if (isWarned) joinPressed();
        else push(path);
      },
    [push, askForMobileData],
    [useSharedFacet(deviceInformationFacet), useFacetWrap(hasSeenWarning), useFacetWrap(warningPath), join],
  );
}
