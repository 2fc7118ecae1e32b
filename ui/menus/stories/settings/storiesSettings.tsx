/*
 * Lays out the switches of the settings screen in two groups, the player's own and those an owner
 * sets for all members, and adds a panel that leads to moderation. Each switch gets a text key, a
 * function that reads its value from the shared settings record and one that calls the matching
 * action. No value is kept here, so what is shown follows the record.
 */
import type { ReactNode } from 'react';
import { Button } from '#controls/button/button';
import { ButtonPanel } from '#kit/controls/buttonPanel/buttonPanel';
import { SectionHeader } from '#kit/layout/sectionHeader';
import { useRouteVelkorId } from '#menus/shared/routeVelkorId';
import { path } from '#router/routePatterns';
import { velkorsStoriesSettingsFacet } from '#runtime/catalogue/velkorStories';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useVelkorFeatureFlag } from '#runtime/services/features/velkorFeatureFlag';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { StoriesSwitch } from './storiesSwitch';

/**
 * `StoriesSwitch` names the same scope for itself, and the keys passed to it are meant for that
 * scope: change both together.
 */
const SCOPE = 'VelkorsStories.settings';

interface SettingsGroupProps {
  /** Key of its texts. */
  texts: string;
  children: ReactNode;
}

/**
 * Wraps a group so that its header and description are narrated with what is inside. The key needs
 * `.member.header` and `.description` below it: `.personalSettings` reads
 * `.personalSettings.member.header`, also for an owner, whose visible title is another.
 */
function SettingsGroup({ texts, children }: SettingsGroupProps) {
  const { t } = useTranslation(SCOPE);
  return (
    <NarrationGroup text={joinNarration([t(`${texts}.member.header`), t(`${texts}.description`)])}>
      {children}
    </NarrationGroup>
  );
}

/** What the player has chosen for themselves. */
export function PersonalSettings({ isOwner }: { isOwner: Facet<boolean> }) {
  const { t } = useTranslation(SCOPE);
  return (
    <SettingsGroup texts=".personalSettings">
      <SectionHeader
        title={useFacetMap(
          (owns) => t(owns ? '.personalSettings.header' : '.personalSettings.member.header'),
          [t],
          [isOwner],
        )}
        description={t('.personalSettings.description')}
      />
      <StoriesSwitch
        texts=".personalSettings.badgeNotifSwitch"
        isOn={(settings) => settings.velkorNotificationsStatus}
        onChange={(actions, isOn) => actions.setVelkorNotificationStatus(isOn)}
      />
    </SettingsGroup>
  );
}

/** What the owner has chosen for all members. */
export function VelkorWideSettings() {
  // The timeline switch is disabled for as long as the record says that the timeline is required,
  // so an owner has to lift the demand before turning it off. That lock follows the record alone,
  // even where the feature flag hides the switch for the demand. The hooks within the markup run
  // on every render; moving one behind the `&&` would break React's order of hooks.
  const { t } = useTranslation(SCOPE);
  return (
    <SettingsGroup texts=".velkorWideSettings">
      <SectionHeader
        title={t('.velkorWideSettings.header')}
        description={t('.velkorWideSettings.description')}
      />
      <StoriesSwitch
        texts=".velkorWideSettings.velkorEvents"
        isOn={(settings) => settings.velkorEventsStatus}
        onChange={(actions, isOn) => actions.setVelkorEventsStatus(isOn)}
      />
      <StoriesSwitch
        texts=".velkorWideSettings.storyCoordinates"
        isOn={(settings) => settings.velkorCoordinatesStatus}
        onChange={(actions, isOn) => actions.setVelkorCoordinatesStatus(isOn)}
      />
      {useFeatureFlag('zodired.velkorsOwnerCanRequireOptIn') && (
        <StoriesSwitch
          texts=".velkorWideSettings.playerTimelineRequirement"
          isOn={(settings) => settings.timelineRequiredStatus}
          onChange={(actions, isOn, { velkorTimelineStatus }) => {
            // `velkorTimelineStatus` is the value from before this press. With the timeline off,
            // demanding it sends two commands and both settings end up on; with the timeline on
            // already, the first command is enough.
            actions.setVelkorTimelineRequirementStatus(isOn);
            if (!velkorTimelineStatus) actions.setVelkorTimelineStatus(true);
          }}
        />
      )}
      <StoriesSwitch
        texts=".velkorWideSettings.playerTimeline"
        isOn={(settings) => settings.velkorTimelineStatus}
        disabled={useFacetMap(
          ({ timelineRequiredStatus }) => timelineRequiredStatus,
          [],
          [useSharedFacet(velkorsStoriesSettingsFacet)],
        )}
        onChange={(actions, isOn) => actions.setVelkorTimelineStatus(isOn)}
      />
      <Mount when={useVelkorFeatureFlag('zirvo_ui_moderation')}>
        <ModerationPanel />
      </Mount>
    </SettingsGroup>
  );
}

/** Leads to the stories as the owner judges them. */
function ModerationPanel() {
  // A component of its own, so that its hooks run only while the feature flag mounts it. The
  // button takes the Velkor from the path: on the settings of 71 it leads to
  // `/moderate-velkors-feed/71`.
  const { t } = useTranslation(SCOPE);
  const { push } = useRouterApi();
  return (
    <ButtonPanel
      title={t('.moderation.title')}
      description={t('.moderation.dsescription')}
      buttonPosition="right"
      buttons={
        <Button
          horizontal
          inputLegend={t('.inputLegend.select')}
          onClick={useFacetCallback(
            (velkorId) => () => push(path`/moderate-velkors-feed/${velkorId}`),
            [push],
            [useRouteVelkorId()],
          )}
        >
          {t('.moderation.button', ['12'])}
        </Button>
      }
    />
  );
}
