/*
 * Wraps a menu in a modal for callers that bring their own title, numbered options and handler.
 */
import { createModal, useHideModal } from '#controls/modal/modalManager';
import type { DropdownOption } from '#kit/controls/dropdowns/dropdownOption';
import { ModalMenu } from '#kit/controls/dropdowns/modalMenu';

interface ScreenshotOptionsInputs {
  title: string;
  menuOptions: readonly DropdownOption<number>[];
  onItemSelect(value: number): void;
}

/** What can be done with screenshots. */
export const ScreenshotOptionsModal = createModal(
  ({ title, menuOptions, onItemSelect }: ScreenshotOptionsInputs) => {
    const hideModal = useHideModal();
    return (
      <ModalMenu
        isOpen
        title={title}
        items={menuOptions}
        onClose={hideModal}
        onItemSelect={(value) => {
          // Hidden before the handler runs, because the handler may navigate or open something
          // else.
          hideModal();
          onItemSelect(value);
        }}
      />
    );
  },
);
