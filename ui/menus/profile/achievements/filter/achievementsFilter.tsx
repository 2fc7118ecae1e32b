/*
 * Lets the player choose how achievements are sorted or filtered, shows the choice, and puts a
 * message in place of an empty result. The owner holds the chosen option as a facet, which the bar
 * and the empty state read. Changes go back through onChoose, both from the menu and from the
 * discard button on the chip. The choice is not kept here, so the chip changes only when the owner
 * updates the facet.
 */
import allUnlocked from '#assets/all-achievements-unlocked.png';
import noneInProgress from '#assets/no-achievements-in-progress.png';
import noneUnlocked from '#assets/no-achievements-unlocked.png';
import { createModal, useHideModal } from '#controls/modal/modalManager';
import { ModalMenu } from '#kit/controls/dropdowns/modalMenu';
import { IconButton } from '#kit/icons/iconButton';
import { Icons } from '#kit/icons/icons';
import { ArtMessage } from '#kit/messages/artMessage';
import { placeInList } from '#kit/shared/placeInList';
import { Text } from '#primitives/text';
import { Mount, UnwrapFacet } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import './achievementsFilter.css';

/**
 * The members are the numbers 0 to 4, and DEFAULT is 0, which is falsy. Compare with DEFAULT
 * itself, as the bar does, and not by truthiness.
 */
export enum AchievementsFilterOption {
  DEFAULT,
  NEW_TO_OLD,
  IN_PROGRESS,
  NOT_STARTED,
  COMPLETED,
}

const { DEFAULT, NEW_TO_OLD, IN_PROGRESS, NOT_STARTED, COMPLETED } = AchievementsFilterOption;

/**
 * The order here is the order of the items given to the menu, and also sets the place read out for
 * each. An option with no entry cannot be picked there.
 */
const options = [
  { value: DEFAULT, label: '.defaultSorting', testId: 'default-sorting-option' },
  { value: NEW_TO_OLD, label: '.newToOld', testId: 'new-to-old-option' },
  { value: IN_PROGRESS, label: '.inProgress', testId: 'in-progress-option' },
  { value: NOT_STARTED, label: '.notStarted', testId: 'not-started-option' },
  { value: COMPLETED, label: '.completed', testId: 'completed-option' },
] as const;

interface FilterMenuInputs {
  onChoose(option: AchievementsFilterOption): void;
}

const AchievementsFilterAndSort = createModal(({ onChoose }: FilterMenuInputs) => {
  const { t } = useTranslation('AchievementsFilterAndSort');
  const hideModal = useHideModal();
  return (
    <ModalMenu
      isOpen
      title={t('.title')}
      items={options.map((option, index) => ({
        ...option,
        label: t(option.label),
        enumeration: t('.optionsEnumeration', placeInList(index, options.length)),
      }))}
      onClose={hideModal}
      onItemSelect={(option) => {
        // The menu is told to hide before the choice is reported. Closing it without a choice only
        // hides it and leaves the option as it was.
        hideModal();
        onChoose(option);
      }}
    />
  );
});

interface FilterProps {
  option: Facet<AchievementsFilterOption>;
}

interface AchievementsFilterBarProps extends FilterProps {
  onChoose(option: AchievementsFilterOption): void;
}

/** Opens the filters, and shows the one that is chosen. */
export function AchievementsFilterBar({ option, onChoose }: AchievementsFilterBarProps) {
  const { t } = useTranslation('AchievementsFilterAndSort');
  const showMenu = AchievementsFilterAndSort.useShowModal();
  const { background, border } = useColorTokens('neutral80');
  // A value with no entry in options falls back to the default label. The label is worked out for
  // DEFAULT too, but the chip that would show it is not mounted then.
  const label = useFacetMap(
    (current) => t(options.find(({ value }) => value === current)?.label ?? '.defaultSorting'),
    [t],
    [option],
  );
  return (
    <fast-div className="achievements-filter">
      <IconButton
        variant="neutral60"
        inputLegend={t('.button')}
        narrationText={t('.button')}
        data-testid="achievements-filter-button"
        onClick={() => showMenu({ onChoose })}
      >
        <Icons.Filter />
      </IconButton>
      <Mount when={useFacetMap((current) => current !== DEFAULT, [], [option])}>
        <fast-div className={joinClassNames('achievements-filter-chip', background.base, border.base)}>
          <Text type="body" role="neutral80">
            {label}
          </Text>
          <IconButton
            variant="neutral80"
            height={2.8}
            isElevated={false}
            inputLegend={t('.discard')}
            narrationText={t('.discard')}
            onClick={() => onChoose(DEFAULT)}
          >
            <Icons.Cross />
          </IconButton>
        </fast-div>
      </Mount>
    </fast-div>
  );
}

/**
 * Each entry holds the focus alias, the picture and the start of the text keys. DEFAULT and
 * NEW_TO_OLD have none, so the empty state shows nothing for them. NOT_STARTED has the picture for
 * all unlocked, since an empty list there means that nothing is left to start.
 */
const emptyStates: { readonly [O in AchievementsFilterOption]?: readonly [string, string, `.${string}`] } = {
  [IN_PROGRESS]: ['ach-in-progress-empty-state', noneInProgress, '.inProgress'],
  [COMPLETED]: ['ach-completed-empty-state', noneUnlocked, '.completed'],
  [NOT_STARTED]: ['ach-not-started-empty-state', allUnlocked, '.notStarted'],
};

/** Says that no achievement passes the filter. */
export function AchievementsFilterEmptyState({ option }: FilterProps) {
  const { t } = useTranslation('Achievements');
  return (
    <UnwrapFacet data={option}>
      {(current) => {
        const state = emptyStates[current];
        if (!state) return null;
        // The key is extended to the full text keys: '.inProgress' gives '.inProgressEmptyTitle'
        // and '.inProgressEmptyText'. A new entry needs both texts under Achievements.
        const [alias, picture, key] = state;
        return (
          <ArtMessage
            key={current}
            gamepadAlias={alias}
            imgSrc={picture}
            title={t(`${key}EmptyTitle`)}
            text={t(`${key}EmptyText`)}
          />
        );
      }}
    </UnwrapFacet>
  );
}
