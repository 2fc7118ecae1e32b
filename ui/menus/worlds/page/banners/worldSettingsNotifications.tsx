/*
 * Stacks the notices that stand above a tab's fields, in a fixed order from achievements down to a
 * banned account. The props let a tab opt into the multiplayer, experiments, hardcore and add-on
 * notices, while the others are there for each tab. Being rendered does not yet mean being seen:
 * the banners watch facets of the world, device or account and mount their content only when it
 * applies. A change in the world therefore needs no new props.
 */
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { BannedOrSuspendedMessage } from '#kit/messages/banned/bannedMessage';
import { userAccountFacet } from '#runtime/catalogue/players';
import type { MultiplayerWarning } from '#runtime/catalogue/worldCreation';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';
import { useIsHardcore, useIsLockedTemplate } from '../worldSettingsData';
import { AchievementBanner } from './achievementBanner';
import { AddonStackingBanner } from './addonStackingBanner';
import { LockedTemplateBanner } from './lockedTemplateBanner';
import { MultiplayerWarningBanner } from './multiplayerWarningBanner';
import { StorageLowBanner } from './storageLowBanner';
import { WorldBanner } from './worldBanner';

/** Which words tell what hardcore mode means. */
export enum HardcoreMessageTab {
  GENERAL_TAB = 'generalTab',
  ADVANCED_TAB = 'advancedTab',
  CHEATS_TAB = 'cheatsTab',
}

export interface WorldSettingsNotificationsProps {
  /**
   * Without this facet the multiplayer banner is not rendered at all; with it, the banner still
   * shows nothing for a warning that has no text.
   */
  multiplayerWarningState?: Facet<MultiplayerWarning>;
  /**
   * Off unless asked for, and even then the notice gives way to the one about a locked template.
   */
  experimentsWarningEnabled?: boolean;
  /** Shown while the world is hardcore. */
  hardcoreModeMessageTab?: HardcoreMessageTab;
  /**
   * Only allows the warning; the number of active behaviour packs still decides whether it
   * appears.
   */
  addonStackingWarningEnabled?: boolean;
}

/** Above the fields of a tab: why something about the world is limited. */
export const WorldSettingsNotifications = ({
  multiplayerWarningState,
  experimentsWarningEnabled = false,
  hardcoreModeMessageTab,
  addonStackingWarningEnabled = false,
}: WorldSettingsNotificationsProps) => (
  <fast-div>
    <AchievementBanner />
    {addonStackingWarningEnabled && <AddonStackingBanner />}
    {multiplayerWarningState && <MultiplayerWarningBanner state={multiplayerWarningState} />}
    {experimentsWarningEnabled && <ExperimentsBanner />}
    <LockedTemplateBanner />
    <StorageLowBanner />
    {hardcoreModeMessageTab && <HardcoreBanner tab={hardcoreModeMessageTab} />}
    <BannedAccountBanner />
  </fast-div>
);

/**
 * Mount is given false as the condition to match, so the notice shows while the template is not
 * locked. LockedTemplateBanner watches the same facet for true, which keeps the two from standing
 * together.
 */
function ExperimentsBanner() {
  const { t } = useTranslation('Notifications');
  return (
    <Mount when={useIsLockedTemplate()} condition={false}>
      <WorldBanner role="informative" text={t('.experimentsWarning.informationMessage')} />
    </Mount>
  );
}

/**
 * Typed as a full Record, so a new tab in the enum won't compile until it has a text here.
 */
const hardcoreTexts: Readonly<Record<HardcoreMessageTab, string>> = {
  [HardcoreMessageTab.GENERAL_TAB]: '.hardcoreMode.generalTab',
  [HardcoreMessageTab.ADVANCED_TAB]: '.hardcoreMode.advancedTab',
  [HardcoreMessageTab.CHEATS_TAB]: '.hardcoreMode.cheatsTab',
};

/**
 * The tab chooses the words, and the world decides whether they are seen: passing a tab for a
 * world that is not hardcore shows nothing.
 */
function HardcoreBanner({ tab }: { tab: HardcoreMessageTab }) {
  const { t } = useTranslation('Notifications');
  return (
    <Mount when={useIsHardcore()}>
      <WorldBanner role="informative" text={t(hardcoreTexts[tab])} />
    </Mount>
  );
}

/**
 * Depends on the player's account and not on the world, so it appears on any tab and in any mode
 * while the account is banned.
 */
const BannedAccountBanner = () => (
  <Mount when={useFacetMap(({ isBanned }) => isBanned, [], [useSharedFacet(userAccountFacet)])}>
    <SurfacePanel compact>
      <BannedOrSuspendedMessage />
    </SurfacePanel>
  </Mount>
);
