/*
 * Shows a banner when achievements are off for the world, for now or for good, unless it is an
 * editor world. The outer component only decides whether the banner is mounted; the inner one sets
 * up the texts and the modals. Its link opens one of two modals, depending on whether the loss is
 * permanent.
 */
import { Icons } from '#kit/icons/icons';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useTranslation } from '#runtime/services/translation';
import { useTokenVariants } from '#theme/tokens/tokenAccess';
import {
  AchievementsDisabledModal,
  AchievementsPermanentlyDisabledModal,
} from '../../dialogs/achievementsModals';
import { useAchievementsDisabledMessages } from '../achievementsDisabledMessages';
import { useIsEditorWorld, useWorldSettingsData } from '../worldSettingsData';
import { useIsCreatingWorld } from '../worldSettingsMode';
import { WorldBanner } from './worldBanner';

/** The world will give no achievements, and why. */
export function AchievementBanner() {
  const world = useWorldSettingsData();
  // Being an editor world outweighs both flags, so the brackets around the "or" matter: without
  // them a permanent loss alone would be hidden there, but a temporary one would not.
  const isShown = useFacetMap(
    ({ achievementsDisabled, achievementsPermanentlyDisabled }, isEditorWorld) =>
      (achievementsDisabled || achievementsPermanentlyDisabled) && !isEditorWorld,
    [],
    [world, useIsEditorWorld()],
  );
  return (
    <Mount when={isShown}>
      <ShownBanner />
    </Mount>
  );
}

function ShownBanner() {
  const { t } = useTranslation('Notifications');
  // This stays a facet and is handed to the modal as such, so the modal can follow the reasons
  // rather than hold a list from the time of the press.
  const reasons = useAchievementsDisabledMessages();
  // Everything that is not creation counts as editing here.
  const isEditWorld = !useIsCreatingWorld();
  const showReasons = AchievementsDisabledModal.useShowModal();
  const showPermanentReasons = AchievementsPermanentlyDisabledModal.useShowModal();
  const readMore = useFacetCallback(
    ({ achievementsPermanentlyDisabled }) =>
      () => {
        // The permanent case goes first because both flags may be set. That modal takes no
        // reasons, while the other one is given them and told whether the world is being edited.
        if (achievementsPermanentlyDisabled) showPermanentReasons();
        else showReasons({ reasons, isEditWorld });
      },
    [reasons, isEditWorld, showReasons, showPermanentReasons],
    [useWorldSettingsData()],
  );
  return (
    <WorldBanner
      role="neutral100"
      icon={
        <Icons.AchievementsBottle
          width={24}
          height={24}
          role="neutral"
          variant={useTokenVariants().dimmest}
        />
      }
      text={t('.achievementsDisabled')}
      link={{ text: t('.readMoreLink'), testId: 'achievement-disabled-read-more', onClick: readMore }}
    />
  );
}
