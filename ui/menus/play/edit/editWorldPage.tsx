/*
 * Puts together the page on which an opened world is edited. EditWorldPage gathers the handlers
 * for files, packs and copying into one object and hands it down through WorldActionsContext,
 * while the back button, the thumbnail and the play buttons go to WorldSettingsPage as props.
 * State comes from shared facets of the game, so the buttons and the loading dialog follow its
 * task states. A separate hook watches the uploader and moves the player to the choice of a
 * preview Velkor when the game starts to ask for one.
 */
import { useRef } from 'react';
import defaultPreview from '#assets/world-preview-default.png';
import type { ModalVisibility } from '#controls/modal/modalManager';
import { ShowWhile } from '#kit/messages/showWhile';
import { SideMenu } from '#kit/sideMenu/sideMenu';
import { PacksLoadingModal } from '#menus/worlds/dialogs/packsLoadingModal';
import { noWorldActions, WorldActionsContext } from '#menus/worlds/page/worldActions';
import { WorldSettingsPage } from '#menus/worlds/page/worldSettingsPage';
import { Spacing } from '#primitives/spacing';
import { TaskState } from '#runtime/catalogue/enums';
import { networkWorldJoinerFacet } from '#runtime/catalogue/networkWorlds';
import { ownedVelkorWorldsSelector } from '#runtime/catalogue/selectors';
import { worldPackagesFacet } from '#runtime/catalogue/templatesAndPacks';
import { velkorWorldUploaderFacet } from '#runtime/catalogue/velkorWorlds';
import { worldEditorFacet } from '#runtime/catalogue/worldCreation';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useVisitEffect } from '#runtime/services/visit';
import { usePacksLoading } from '../dialogs/packsLoading';
import { useEditThumbnail } from './editThumbnail';
import { useLeaveEditor } from './leaveEditor';
import { useStoredWorldPackActions } from './packActions';
import { EditWorldPlayButton, PlayOnVelkorButton } from './playButtons';
import { useDuplicateWorld, useWorldFileActions } from './worldFiles';

/** While the world is on its way to a Velkor, the player stays. */
const useIsOnTheWay = () =>
  useFacetMap(
    ({ uploadWorldToVelkorTaskState }, { joinVelkorTaskState }) =>
      uploadWorldToVelkorTaskState === TaskState.RUNNING || joinVelkorTaskState === TaskState.RUNNING,
    [],
    [useSharedFacet(velkorWorldUploaderFacet), useSharedFacet(networkWorldJoinerFacet)],
  );

/** Leads to the choice that the game waits for before it puts a world onto a preview Velkor. */
function useChoosePreviewVelkor(): void {
  const { push } = useRouterApi();
  // The last part of the path depends on what the player owns: with an empty list it is
  // velkor-subscriptions, with one or more it is preview-velkors.
  const choose = useFacetCallback(
    (owned) => () =>
      push(`/velkors-choose-velkor/${owned.length === 0 ? 'velkor-subscriptions' : 'preview-velkors'}`),
    [push],
    [useSharedFacet(ownedVelkorWorldsSelector)],
  );
  // whoever comes back from there has answered, though a slow game still asks
  const wasNeeded = useRef(true);
  // Only a change from false to true leads away. The ref starts as true, so a request that already
  // stands when the component mounts is passed over; once the game has reported false, the next
  // true calls choose, and a repeated true does nothing.
  useVisitEffect(
    (_visit, isNeeded) => {
      if (isNeeded && !wasNeeded.current) choose();
      // Must come after the comparison above, which needs the value of the previous run.
      wasNeeded.current = isNeeded;
    },
    [choose],
    [
      useFacetMap(
        ({ choosePreviewVelkor }) => choosePreviewVelkor,
        [],
        [useSharedFacet(velkorWorldUploaderFacet)],
      ),
    ],
  );
}

/** Stands while the game gets ready for packs, and while it looks up how large one is, which the player can stop. */
function PacksLoading({ gettingReady }: { gettingReady: ModalVisibility }) {
  const packages = useSharedFacet(worldPackagesFacet);
  const isLookingUp = useFacetMap(
    ({ lastConsultedPackSizesTaskState }) => lastConsultedPackSizesTaskState === TaskState.RUNNING,
    [],
    [packages],
  );
  // One close button serves both waits. Hiding covers the getting ready; getPackSizesReset is
  // called only while a lookup runs, so closing the first wait leaves the size record alone.
  const close = useFacetCallback(
    (data, isAtWork) => () => {
      gettingReady.hide();
      if (isAtWork) data.getPackSizesReset();
    },
    [gettingReady],
    [packages, isLookingUp],
  );
  return (
    <ShowWhile
      behind
      is={useFacetMap((first, second) => first || second, [], [gettingReady.isVisible, isLookingUp])}
    >
      <PacksLoadingModal.Component onClose={close} />
    </ShowWhile>
  );
}

/** The settings of the world that the game has open, and all that can be done with it. */
export function EditWorldPage() {
  const editor = useSharedFacet(worldEditorFacet);
  const isOnTheWay = useIsOnTheWay();
  const packsLoading = usePacksLoading();
  const onDuplicateWorld = useDuplicateWorld();
  // Later spreads win: noWorldActions fills in what this page doesn't offer, and the real handlers
  // replace its entries. The same onDuplicateWorld also goes to the pack actions, which start it
  // when the player wants a copy along with taking a pack out.
  const actions = {
    ...noWorldActions,
    ...useWorldFileActions(),
    ...useStoredWorldPackActions(packsLoading, onDuplicateWorld),
    onDuplicateWorld,
  };
  useChoosePreviewVelkor();
  // Hooks are called right inside these props, so no early return may be put above. The picture
  // falls back with ||, which means that an empty icon path gives the default just as a missing
  // summary does.
  return (
    <WorldActionsContext value={actions}>
      <WorldSettingsPage
        worldPreviewImage={useFacetMap(
          ({ worldSummary }) => worldSummary?.worldIconPath || defaultPreview,
          [],
          [editor],
        )}
        onBack={useLeaveEditor()}
        disableBackButton={isOnTheWay}
        onEditThumbnail={useEditThumbnail()}
        sideMenuButtons={
          <>
            <SideMenu.Item>
              <EditWorldPlayButton />
            </SideMenu.Item>
            <Mount when={useFacetMap(({ isEditorWorld }) => isEditorWorld, [], [editor])} condition={false}>
              <Spacing size={1} />
              <SideMenu.Item>
                <PlayOnVelkorButton isVelkorsButtonDisabled={isOnTheWay} />
              </SideMenu.Item>
            </Mount>
          </>
        }
      />
      <PacksLoading gettingReady={packsLoading} />
    </WorldActionsContext>
  );
}
