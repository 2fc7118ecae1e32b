/*
 * Draws the menu of a post or comment and passes the chosen option to the matching callback. Who
 * wrote the entry, who owns the Velkor and whether it is about an event decide which options
 * appear, and the list follows when one of these changes. The menu doesn't close itself on a
 * choice: the callbacks do that or open the next dialog.
 */
import { createModal } from '#controls/modal/modalManager';
import { ModalMenu } from '#kit/controls/dropdowns/modalMenu';
import { numberOptions } from '#kit/controls/dropdowns/numberOptions';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';

/**
 * The values identify an option and link the list to the handlers in actions; they aren't its
 * position in the menu.
 */
enum StoryPostOption {
  DELETE = 0,
  NOTIFY = 1,
  REPORT = 2,
}
const { DELETE, NOTIFY, REPORT } = StoryPostOption;

interface StoryPostOptionsInputs {
  isAuthor: Facet<boolean>;
  isVelkorOwner: Facet<boolean>;
  isEvent: Facet<boolean>;
  isCommentOptions?: boolean;
  onClose(): void;
  onDelete(): void;
  /** Asks the owner to look at it. */
  onNotify(): void;
  onReport(): void;
}

/** What can be done about a story or a comment; whoever shows it takes it away. */
export const StoryPostOptionsModal = createModal(
  ({
    isAuthor,
    isVelkorOwner,
    isEvent,
    isCommentOptions = false,
    onClose,
    onDelete,
    onNotify,
    onReport,
  }: StoryPostOptionsInputs) => {
    const { t } = useTranslation('VelkorsStories.feedPost');
    // An owner may delete anything and a non-owner may always notify, so the list is never empty.
    // A non-owner gets delete and notify for an entry of their own, notify and report for someone
    // else's, and notify alone for an event. Filtering comes before numbering, so the spoken
    // places count only what is offered.
    const items = useFacetMap(
      (wrote, owns, isAboutEvent) =>
        numberOptions(
          [
            {
              value: DELETE,
              label: t(isCommentOptions ? '.options.comment.delete' : '.options.delete'),
              gamepadAlias: 'OPTION-DELETE',
              isOffered: owns || (wrote && !isAboutEvent),
            },
            {
              value: NOTIFY,
              label: t('.options.notify'),
              gamepadAlias: 'OPTION-NOTIFY',
              isOffered: !owns,
            },
            {
              value: REPORT,
              label: t('.options.report'),
              gamepadAlias: 'OPTION-REPORT',
              isOffered: !wrote && !isAboutEvent,
            },
          ]
            .filter(({ isOffered }) => isOffered)
            .map(({ isOffered: _, ...item }) => item),
          (place) => t('.options.enumeration', place),
        ),
      [t, isCommentOptions],
      [isAuthor, isVelkorOwner, isEvent],
    );
    // Keyed by option and not by place: when delete isn't offered, notify comes first in the menu
    // but still has the value 1 and finds onNotify.
    const actions = { [DELETE]: onDelete, [NOTIFY]: onNotify, [REPORT]: onReport };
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
