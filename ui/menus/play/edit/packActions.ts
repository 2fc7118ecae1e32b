/*
 * Connects the pack tabs and the path of the edit page with the game's pack calls. Activating and
 * deactivating are conversations: the game answers a call with an objection or nothing, the player
 * settles the objection in a dialog, and a continue call goes on from there. The tasks read the
 * packages facet again after a dialog, since the record they began with may be outdated by then. A
 * pack from the path takes a shorter way, with a single call and no questions, and a set at module
 * level remembers which of those requests have been made.
 */
import { useCallback } from 'react';
import type { ModalVisibility } from '#controls/modal/modalManager';
import { isSet } from '#kit/shared/isSet';
import { AddonStackingWarningModal } from '#menus/worlds/dialogs/addonStackingWarningModal';
import {
  BehaviorPackActivationModal,
  PackDownloadConfirmationModal,
  ResourcePackDependencyWarningModal,
} from '#menus/worlds/dialogs/packActivationModals';
import { PackErrorModal } from '#menus/worlds/dialogs/packErrorModal';
import { packNameOf, usePackNotice } from '#menus/worlds/packs/packNotice';
import type { WorldActions } from '#menus/worlds/page/worldActions';
import { useRouteWorldId } from '#menus/worlds/page/worldId';
import { path } from '#router/routePatterns';
import { notificationOptionsFacet } from '#runtime/catalogue/messages';
import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import {
  PackErrorCode,
  PackType,
  type WorldPackagesData,
  worldPackagesFacet,
} from '#runtime/catalogue/templatesAndPacks';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { ask } from '#runtime/services/ask';
import { engineTask } from '#runtime/services/engineTask';
import { useRouterApi } from '#runtime/services/routing';
import { cancelled, useTaskRunner } from '#runtime/services/taskRunner';
import { useOncePerVisit, useUntilShown } from '#runtime/services/visit';
import { useWorldNotice } from './editorSteps';

/** The record after a dialog: it is never absent, for a task begins with it. */
const newest = (packages: Facet<WorldPackagesData>) => packages.get() as WorldPackagesData;

/** Shows by its name that a pack is in use now, or no longer. */
function useTellOfPack(): (isActive: boolean, packId: string) => void {
  const tell = usePackNotice();
  // An empty or missing name falls back to the word Pack, so that the notice still reads as a
  // sentence.
  return useFacetCallback(
    ({ worldPacksData }) =>
      (isActive: boolean, packId: string) =>
        tell(isActive, packNameOf(worldPacksData, packId) || 'Pack'),
    [tell],
    [useSharedFacet(worldPackagesFacet)],
  );
}

/** Fetches a pack, as a step of a task, if the player agrees to its size. */
function useDownloadStep() {
  const packages = useSharedFacet(worldPackagesFacet);
  const device = useSharedFacet(deviceInformationFacet);
  const supportsSizeQuery = useFacetMap((data) => data.supportsSizeQuery, [], [device]);
  const availableSize = useFacetMap(({ storageAvailableSize }) => storageAvailableSize, [], [device]);
  const confirm = PackDownloadConfirmationModal.useShowModal();
  const untilShown = useUntilShown();
  return useCallback(
    function* (worldId: string, packId: string, packName: Facet<string>) {
      // The size has to be known before the question can be put, so this lookup runs first and the
      // download only after the player has accepted.
      const sizes = yield* engineTask(packages, 'lastConsultedPackSizesTaskState', (data) =>
        data.getPackSizes([packId], worldId),
      );
      // the dialog that tells of the error leads on
      if (isSet(sizes.lastConsultedPackSizesError)) yield cancelled;
      // Taken out before the reset below, so the dialog's size doesn't depend on what the reset
      // does to the record.
      const packSize = sizes.lastConsultedPackSizes;
      sizes.getPackSizesReset();
      yield untilShown;
      const inputs = { packName, packSize, supportsSizeQuery, availableSize };
      yield* ask(confirm, (answer) => ({ ...inputs, onAccept: answer(true) }));
      const end = yield* engineTask(packages, 'packDownloadTaskState', (data) =>
        data.downloadPacks(worldId, [packId]),
      );
      // Called on the record of the ended task; any earlier, it would hit a download that is still
      // running.
      end.cancelPackDownload();
      yield untilShown;
    },
    [packages, untilShown, supportsSizeQuery, availableSize, confirm],
  );
}

/** Activates a pack, with all that the game wants to be settled first. */
function useActivatePack(packsLoading: ModalVisibility): WorldActions['onActivatePack'] {
  const packages = useSharedFacet(worldPackagesFacet);
  const download = useDownloadStep();
  const askAboutDependencies = ResourcePackDependencyWarningModal.useShowModal();
  const askAboutStacking = AddonStackingWarningModal.useShowModal();
  const askAboutWorld = BehaviorPackActivationModal.useShowModal();
  const showError = PackErrorModal.useShowModal();
  const tell = useTellOfPack();
  // Each pass settles one objection and fetches the next. If the game answers NeedToDownloadPack,
  // then PackDependencyWarning, then nothing, the loop runs twice, with a download and one
  // question, and the notice follows. A dialog closed without an answer ends the task before the
  // continue call, so the pack stays inactive.
  return useTaskRunner(
    (worldId, data, { doNotShowAddonStackingWarning }) =>
      function* (packId, type, packName) {
        packsLoading.show();
        let objection = data.activatePack(worldId, packId, type, false);
        // the warning of many add-ons comes last: what the game objects to after it is a refusal
        let isWarnedOfStacking = false;
        while (isSet(objection)) {
          // After the warning of many add-ons even a code that has its own dialog ends here.
          // Otherwise a game that keeps answering PackDataWarning would bring up the same question
          // again and again.
          if (isWarnedOfStacking) {
            showError({ errorCode: objection });
            return;
          }
          switch (objection) {
            case PackErrorCode.NeedToDownloadPack:
              yield* download(worldId, packId, packName);
              break;
            case PackErrorCode.PackDependencyWarning:
              yield* ask(askAboutDependencies, (answer) => ({ onAccept: answer(true) }));
              break;
            case PackErrorCode.PackDataWarning:
              // Counts in the newest record, for earlier passes may have taken a while. With two
              // active behaviour packs and the option not set, the player gets the warning of many
              // add-ons; with one, or with the option set, the ordinary question, and the flag
              // stays false so that further objections are still handled.
              isWarnedOfStacking =
                !doNotShowAddonStackingWarning &&
                newest(packages).worldPacksData.activeBehaviorPacks.length >= 2;
              if (isWarnedOfStacking)
                yield* ask(askAboutStacking, (answer) => ({
                  activatePackModal: true,
                  onAccept: answer(true),
                }));
              else
                yield* ask(askAboutWorld, (answer) => ({
                  type: 'activate' as const,
                  onAccept: answer(true),
                }));
              break;
            // Codes without a question of their own are refusals: the error is shown and the pack
            // is not announced as active.
            default:
              showError({ errorCode: objection });
              return;
          }
          // Goes on with the activation that the game has pending, which is why only the world is
          // named and not the pack.
          objection = newest(packages).continuePackActivation(worldId);
        }
        tell(true, packId);
      },
    [
      packsLoading,
      packages,
      download,
      askAboutDependencies,
      askAboutStacking,
      askAboutWorld,
      showError,
      tell,
    ],
    [useRouteWorldId(), packages, useSharedFacet(notificationOptionsFacet)],
  );
}

type PackActions = Pick<
  WorldActions,
  'onActivatePack' | 'onDeactivatePack' | 'onChangePackPriority' | 'onClickPackSettings'
>;

/** What the tabs of packs do with those of the stored world. */
export function useStoredWorldPackActions(packsLoading: ModalVisibility, copyWorld: () => void): PackActions {
  const { push } = useRouterApi();
  const worldId = useRouteWorldId();
  const packages = useSharedFacet(worldPackagesFacet);
  const askAboutWorld = BehaviorPackActivationModal.useShowModal();
  const showError = PackErrorModal.useShowModal();
  const tellOfPack = useTellOfPack();
  const tellOfWorld = useWorldNotice();
  // The property names must match those of WorldActions, since the page spreads this object over
  // its defaults. In the path to the settings of a pack the world id is encoded, so a slash in it,
  // as in a/b, becomes a%2Fb and stays within one segment.
  return {
    onActivatePack: useActivatePack(packsLoading),
    onDeactivatePack: useTaskRunner(
      (id, data) =>
        function* (packId, type) {
          let objection = data.deactivatePack(id, packId, type, false);
          let isCopied = false;
          // Only this code is put to the player. Any other objection skips the block and is shown
          // as an error below.
          if (objection === PackErrorCode.PackDataWarning) {
            // Both answers go on with the removal; the value only remembers whether a copy is
            // wanted.
            isCopied = yield* ask(askAboutWorld, (answer) => ({
              type: 'deactivate' as const,
              onCopyWorldAndAccept: answer(true),
              onAccept: answer(false),
            }));
            objection = newest(packages).continuePackDeactivation(id);
          }
          // Catches an objection of the first call as well as one of the continue call.
          if (isSet(objection)) {
            showError({ errorCode: objection });
            return;
          }
          tellOfPack(false, packId);
          // Last, so that a refused removal, which returns above, starts no copy.
          if (isCopied) copyWorld();
        },
      [packages, askAboutWorld, showError, tellOfPack, copyWorld],
      [worldId, packages],
    ),
    onChangePackPriority: useFacetCallback(
      (id, data) => (packId, type, draggedIndex, targetIndex) => {
        data.changePackPriority(id, packId, type, draggedIndex, targetIndex);
        tellOfWorld('saved');
      },
      [tellOfWorld],
      [worldId, packages],
    ),
    // the game shows the settings there
    onClickPackSettings: useFacetCallback(
      (id) => (packId) => push(`${path`/pack-settings/${packId}`}/${encodeURIComponent(id)}`),
      [push],
      [worldId],
    ),
  };
}

/** The worlds and packs that paths have brought together: a step back doesn't ask for that again. */
const doneFromPath = new Set<string>();

/**
 * Activates the pack that the path brings along once the world is open: once, for the player may switch it off and come
 * back. Call the hook in what stays while the game opens the world anew.
 */
export function useBehaviorPackFromPath(isOpen: Facet<boolean>): void {
  const showError = PackErrorModal.useShowModal();
  const tell = useTellOfPack();
  // Returning true settles the request for this visit, while false leaves it open to be tried
  // again when one of the facets changes.
  useOncePerVisit(
    ({ query, isStepBack }, isReady, worldId, packages) => {
      const packId = query.get('packid');
      const request = `${worldId} ${packId}`;
      // Stands before the check for readiness, so a path without a pack is settled at once. A step
      // back counts as settled only if this world and pack were recorded; one that was left before
      // the world opened still goes on.
      if (!packId || (isStepBack && doneFromPath.has(request))) return true;
      if (!isReady) return false;
      // Recorded only once the attempt is really made. Done before the check for readiness, it
      // would lose the pack of a player who was led away while the world was loading. It also
      // comes before the result, so a refused pack isn't tried again on a step back.
      doneFromPath.add(request);
      const error = packages.activatePack(worldId, packId, PackType.Behavior, true);
      if (isSet(error)) showError({ errorCode: error });
      else tell(true, packId);
      // Holds after an error too, so the same visit doesn't show it twice.
      return true;
    },
    [showError, tell],
    [isOpen, useRouteWorldId(), useSharedFacet(worldPackagesFacet)],
  );
}
