/*
 * Offers a small menu for the picture of a world and carries out the choice. The hook gives the
 * page a function that opens the menu; the menu only reports which option was taken, and the hook
 * then either resets the picture in the game or goes to the page for choosing another. The world
 * is taken from the route.
 */
import { createModal, useHideModal } from '#controls/modal/modalManager';
import { ModalMenu } from '#kit/controls/dropdowns/modalMenu';
import { Icons } from '#kit/icons/icons';
import { useRouteWorldId } from '#menus/worlds/page/worldId';
import { worldOperationsFacet } from '#runtime/catalogue/localWorlds';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';

/**
 * The values only tie a menu item to its handling below.
 */
enum EditThumbnailMenuOption {
  SELECT_SCREENSHOT = 0,
  RESET = 1,
}

interface EditThumbnailInputs {
  onItemSelected(option: EditThumbnailMenuOption): void;
}

/**
 * Each item also tells its place, as 1 of 2 and 2 of 2. The numbers are written out by hand, so
 * another option means changing them in all items.
 */
const EditThumbnailMenuModal = createModal(({ onItemSelected }: EditThumbnailInputs) => {
  const { t } = useTranslation('EditWorld.EditThumbnailModal');
  const hideModal = useHideModal();
  return (
    <ModalMenu
      isOpen
      title={t('.title')}
      onClose={hideModal}
      onItemSelect={(option) => {
        // Closes the menu before the choice is handled, because the choice may lead to another
        // page.
        hideModal();
        onItemSelected(option);
      }}
      items={[
        {
          label: t('.changeThumbnail'),
          value: EditThumbnailMenuOption.SELECT_SCREENSHOT,
          Icon: Icons.EditImage,
          testId: 'change-thumbnail-option',
          enumeration: t('.optionsEnumeration', ['1', '2']),
        },
        {
          label: t('.resetThumbnail'),
          value: EditThumbnailMenuOption.RESET,
          Icon: Icons.Reset,
          testId: 'reset-thumbnail-option',
          enumeration: t('.optionsEnumeration', ['2', '2']),
        },
      ]}
    />
  );
});

/** Lets the player choose another picture for the world, or go back to the usual one. */
export function useEditThumbnail(): () => void {
  const { push } = useRouterApi();
  const showMenu = EditThumbnailMenuModal.useShowModal();
  return useFacetCallback(
    (worldId, operations) => () =>
      showMenu({
        // A reset leaves the player on the page. The other choice puts the id into a path, encoded
        // so that it stays one segment: `a/b` would become `a%2Fb`.
        onItemSelected(option) {
          if (option === EditThumbnailMenuOption.RESET) operations.resetWorldIconToDefault(worldId);
          else push(`/edit-world-thumbnail/${encodeURIComponent(worldId)}`);
        },
      }),
    [showMenu, push],
    [useRouteWorldId(), useSharedFacet(worldOperationsFacet)],
  );
}
