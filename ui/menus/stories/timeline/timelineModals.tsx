/*
 * Defines two modals of the timeline, a menu of options and a message about what it shows, and the
 * hook that groups its members. The menu turns the chosen option into a call of one of the
 * callbacks it was given. The hook's groups supply the number in the label for members. Players
 * with the role NONMEMBER are left out before the grouping, so they aren't counted.
 */
import { createModal } from '#controls/modal/modalManager';
import { ModalMenu } from '#kit/controls/dropdowns/modalMenu';
import { numberOptions } from '#kit/controls/dropdowns/numberOptions';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { VelkorRole, velkorsStoriesPlayersFacet } from '#runtime/catalogue/velkorStories';
import { useFacetMap, useFacetMemo } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useTranslation } from '#runtime/services/translation';
import { useMemberGroups } from '../members/memberGroups';

/**
 * Values of the menu's items; ModalMenu hands the chosen one back through onItemSelect.
 */
enum TimelineOption {
  ABOUT = 0,
  MEMBERS = 1,
  OPT_OUT = 2,
}
const { ABOUT, MEMBERS, OPT_OUT } = TimelineOption;

/** Who belongs to the Velkor, in groups. */
export const useTimelineMembers = () =>
  useMemberGroups(
    useFacetMemo(
      ({ players }) => players.filter(({ role }) => role !== VelkorRole.NONMEMBER),
      [],
      [useSharedFacet(velkorsStoriesPlayersFacet)],
    ),
  );

interface TimelineOptionsInputs {
  onClose(): void;
  onClickAbout(): void;
  onClickMembers(): void;
  onClickOptOut(): void;
}

/** What else there is to the timeline; whoever shows it takes it away. */
export const TimelineOptionsModal = createModal(
  ({ onClose, onClickAbout, onClickMembers, onClickOptOut }: TimelineOptionsInputs) => {
    const { t } = useTranslation('VelkorsStories.Timeline.OptionsModal');
    // Derived from the member groups, so the number in the label follows them: three opted-out
    // players give the translation the text '3'.
    const items = useFacetMap(
      ({ optedOutPlayers }) =>
        numberOptions(
          [
            { value: ABOUT, label: t('.options.about'), gamepadAlias: 'OPTION-ABOUT' },
            {
              value: MEMBERS,
              label: t('.options.members', [`${optedOutPlayers.length}`]),
              gamepadAlias: 'OPTION-MEMBERS',
            },
            { value: OPT_OUT, label: t('.options.optOut'), gamepadAlias: 'OPTION-OPT_OUT' },
          ],
          (place) => t('.options.enumeration', place),
        ),
      [t],
      [useTimelineMembers()],
    );
    // Needs an entry for each option: without one, choosing that option would call undefined.
    const actions = { [ABOUT]: onClickAbout, [MEMBERS]: onClickMembers, [OPT_OUT]: onClickOptOut };
    // Choosing an option runs its action but not onClose, so an action that should end the menu
    // has to see to that itself.
    return (
      <ModalMenu
        isOpen
        title={t('.options')}
        items={items}
        onClose={onClose}
        onItemSelect={(option) => actions[option]()}
      />
    );
  },
);

interface TimelineInformationInputs {
  /**
   * Passed on as the dialog's onClose; it may be left out.
   */
  closeModal?(): void;
  learnMore(): void;
}

/** Explains what the timeline shows, and to whom. */
export const TimelineInformationModal = createMessageDialog<TimelineInformationInputs>(
  'VelkorsStories.Timeline.Information',
  ({ closeModal, learnMore }) => ({
    texts: ['.message'],
    buttons: [
      {
        label: '.learnMore',
        inputLegend: '.select',
        narrationSuffix: ['.enumeration', '1', '2'],
        variant: 'primary',
        alias: 'timeline-information-learn-more',
        onClick: learnMore,
      },
      { label: '.close', inputLegend: '.select', narrationSuffix: ['.enumeration', '2', '2'] },
    ],
    onClose: closeModal,
    closeOnOverlayClick: true,
  }),
);
