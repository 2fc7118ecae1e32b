/*
 * Offers a modal menu with the ways to get another Velkor and runs the one chosen. The items are
 * built from the beta state and numbered for narration, and each carries an option value that
 * picks its action from a table. Adding and joining are left to the caller, while learning more is
 * a route pushed from here. Each choice also closes the modal.
 */
import { createModal } from '#controls/modal/modalManager';
import type { DropdownOption } from '#kit/controls/dropdowns/dropdownOption';
import { ModalMenu } from '#kit/controls/dropdowns/modalMenu';
import { numberOptions } from '#kit/controls/dropdowns/numberOptions';
import { Icons } from '#kit/icons/icons';
import { isAnyBetaSelector } from '#runtime/catalogue/selectors';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';

/**
 * Links each menu item to its action: the value set on an item is the key looked up on selection.
 */
enum JoinVelkorOption {
  ADD = 0,
  JOIN = 1,
  LEARN = 2,
}

interface JoinVelkorOptionsInputs {
  /**
   * Called on dismissal and also after every choice, so the other two callbacks needn't close the
   * modal themselves.
   */
  onClose(): void;
  onAddVelkorSubscription(): void;
  onJoinExistingVelkor(): void;
}

/** The ways to one more Velkor. Test builds sell none. */
export const JoinVelkorOptionsModal = createModal(
  ({ onClose, onAddVelkorSubscription, onJoinExistingVelkor }: JoinVelkorOptionsInputs) => {
    const { t } = useTranslation('PlayScreen.velkorsTab.joinVelkorOptionsModalMenu');
    const { push } = useRouterApi();
    const items = useFacetMap(
      (isBeta) => {
        // Kept apart from the others because a beta build leaves it out.
        const add = {
          label: t('.addVelkor'),
          value: JoinVelkorOption.ADD,
          gamepadAlias: 'sub',
          Icon: Icons.Plus,
          testId: 'velkor-add-subscription-button',
        };
        const others: DropdownOption<JoinVelkorOption>[] = [
          {
            label: t('.joinVelkor'),
            value: JoinVelkorOption.JOIN,
            gamepadAlias: 'join',
            Icon: Icons.Invite,
            testId: 'velkor-join-existing-button',
          },
          {
            label: t('.learnMore'),
            value: JoinVelkorOption.LEARN,
            gamepadAlias: 'learn',
            Icon: Icons.Information,
            testId: 'velkor-learn-more-button',
          },
        ];
        // Numbering comes after the choice of items, so it counts just those on show: two in a
        // beta build, three otherwise.
        return numberOptions(isBeta ? others : [add, ...others], (place) => t('.optionsEnumeration', place));
      },
      [t],
      [useSharedFacet(isAnyBetaSelector)],
    );
    // Needs an entry for each option, since the selection calls what it finds here without a
    // check.
    const actions = {
      [JoinVelkorOption.ADD]: onAddVelkorSubscription,
      [JoinVelkorOption.JOIN]: onJoinExistingVelkor,
      [JoinVelkorOption.LEARN]: () => push('/velkors-pdp'),
    };
    return (
      <ModalMenu
        isOpen
        title={t('.title')}
        items={items}
        onClose={onClose}
        onItemSelect={(option) => {
          // The action comes before the close; if it throws, the modal stays open.
          actions[option]();
          onClose();
        }}
      />
    );
  },
);
