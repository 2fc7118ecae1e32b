/*
 * Draws the card of the chosen Velkor, with its name, slot, tags and last save in one part and its
 * buttons in the other. The details arrive as facets from `VelkorDetailsContext`, so the card
 * follows when another Velkor is chosen. The buttons for the stories and the hub take the id of
 * the moment of the press, record the press and then navigate. Leaving is handed to the caller.
 */
import { useContext } from 'react';
import { Button } from '#controls/button/button';
import { FieldDescription, FieldLabel } from '#controls/formField/fieldTexts';
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { BadgeButton } from '#kit/controls/tags/badgeButton';
import { TagList } from '#kit/controls/tags/tag';
import { Icons } from '#kit/icons/icons';
import { useJoinedNarration } from '#kit/shared/joinedNarration';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { path } from '#router/routePatterns';
import { velkorsListActionsFacet } from '#runtime/catalogue/velkors';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useVelkorFeatureFlag } from '#runtime/services/features/velkorFeatureFlag';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouterApi } from '#runtime/services/routing';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { VelkorDetailsContext } from './velkorDetails';
import { VelkorPrimaryButton } from './velkorPrimaryButton';
import type { VelkorTag } from './velkorTags';
import './velkorInformationCard.css';

/**
 * Goes out with the telemetry of the buttons here. `useLeaveVelkor` writes the same text out for
 * itself, so a change has to be made in both places to keep the events together.
 */
const screen = 'VelkorsTabContent';

/** Leads to what the members post, and tells how much of it is new. */
function VelkorStoriesButton() {
  const { t } = useTranslation('PlayScreen.velkorsTab');
  // A second translator with a deeper scope, for texts that are read out and not shown.
  const narration = useTranslation('PlayScreen.velkorsTab.narration').t;
  const { push } = useRouterApi();
  const recordButton = useButtonPressedTelemetry();
  const details = useContext(VelkorDetailsContext);
  // With the notifications off, the count is 0 whatever the entry says. Five unread stories then
  // give no badge and the plain icon; with the notifications on they give a badge of 5 and the
  // icon for unread stories.
  const unread = useFacetMap(
    ({ areStoriesNotificationsEnabled, storiesUnreadCount }) =>
      areStoriesNotificationsEnabled ? storiesUnreadCount : 0,
    [],
    [details],
  );
  const hasUnread = useFacetMap((count) => count > 0, [], [unread]);
  const open = useFacetCallback(
    ({ velkorId }, list) =>
      () => {
        recordButton({ button: 'Stories', screen, details: { velkorId } });
        // The count is cleared at the press, without waiting for the feed to open or to be read.
        list.clearVelkorUnreadCount(velkorId);
        push(path`/velkors-story-entry-route/feed/${velkorId}`);
      },
    [recordButton, push],
    [details, useSharedFacet(velkorsListActionsFacet)],
  );
  // The icon is chosen while rendering, so `hasUnread` has to be unwrapped. Unwrapping the boolean
  // and not the count spares a render when the count goes from 2 to 3. The narration mentions
  // unread stories just when there are some: 1 takes the key ending in `single`, 3 the one ending
  // in `multiple`.
  return (
    <BadgeButton
      delayedClick
      Icon={useFacetUnwrap(hasUnread) === true ? Icons.VelkorsStoriesUnread : Icons.VelkorsStories}
      showBadge={hasUnread}
      badgeRole="neutral"
      badgeCount={unread}
      inputLegend={t('.velkorsStories')}
      narrationSuffix={useFacetMap(
        ({ isVelkorOwner }, count) =>
          joinNarration([
            narration('.buttonSiblings', ['2', isVelkorOwner ? '4' : '3']),
            count > 0 &&
              narration(`.velkorInformation.storiesUnreadBadgeCount.${count === 1 ? 'single' : 'multiple'}`, [
                `${count}`,
              ]),
          ]),
        [narration],
        [details, unread],
      )}
      data-testid="velkor-stories-button"
      onClick={open}
    >
      {t('.velkorsStories')}
    </BadgeButton>
  );
}

/**
 * Stands in the card behind the `velkors_hub` flag. The id comes as a facet and is read in the
 * handler, so choosing another Velkor needs no new render of this button.
 */
function VelkorsHubButton({ velkorId }: { velkorId: Facet<string> }) {
  const { t } = useTranslation('Velkors.VelkorsHub');
  const { push } = useRouterApi();
  const recordButton = useButtonPressedTelemetry();
  return (
    <Button
      Icon={Icons.VelkorsStories}
      inputLegend="Action"
      data-testid="velkors-hub-entry-button"
      onClick={useFacetCallback(
        (id) => () => {
          // The name is fixed text for the telemetry and doesn't depend on the translated label.
          recordButton({ button: 'Velkors Hub', screen, details: { velkorId: id } });
          push(path`/velkors/${id}/hub`);
        },
        [recordButton, push],
        [velkorId],
      )}
    >
      {t('.VelkorHub')}
    </Button>
  );
}

interface VelkorInformationCardProps {
  /**
   * Shown as a list and also read out with the card. A tag's `narrationString` goes before its
   * label there; without one the label is read.
   */
  tags: Facet<readonly VelkorTag[]>;
  /**
   * The task behind this belongs to the caller, because the card may disappear while the Velkor is
   * being left.
   */
  onLeaveVelkor(): void;
}

/** What the Velkor is, and what the player can do with it. */
export function VelkorInformationCard({ tags, onLeaveVelkor }: VelkorInformationCardProps) {
  const { t } = useTranslation('PlayScreen.velkorsTab');
  const narration = useTranslation('PlayScreen.velkorsTab.narration').t;
  // Narrow screens get another class for the layout, and the button for leaving goes without its
  // icon.
  const isNarrow = useBreakpoint() === 'narrow';
  const details = useContext(VelkorDetailsContext);
  // This facet and the next two feed both the narration and the visible texts, so what is read out
  // and what is seen stay the same.
  const velkorName = useFacetMap((velkor) => velkor.velkorName, [], [details]);
  const slotName = useFacetMap((velkor) => velkor.slotName, [], [details]);
  const lastPlayed = useFacetMap((velkor) => velkor.lastPlayed, [], [details]);
  // The narration takes its parts in the order in which the card shows them: name, slot, tags,
  // last save. Moving a part on the card means moving it there as well. The button for leaving is
  // mounted with `condition={false}` on `isVelkorOwner`, so owners don't get it.
  return (
    <SurfacePanel
      role="neutral80"
      border
      narrationText={useJoinedNarration(
        narration('.velkorInformation'),
        velkorName,
        slotName,
        useFacetMap(
          (all) => joinNarration(all.map(({ label, narrationString }) => narrationString || label)),
          [],
          [tags],
        ),
        t('.lastPlayed'),
        lastPlayed,
      )}
    >
      <fast-div className={joinClassNames('velkor-card', isNarrow && 'velkor-card-narrow')}>
        <fast-div className="velkor-card-part">
          <FieldLabel>{velkorName}</FieldLabel>
          <FieldDescription>{slotName}</FieldDescription>
          <Spacing size={2} />
          <TagList tags={tags} />
          <Spacing size={2} />
          <fast-div className="velkor-card-last-played">
            <Text type="captionShort" variant="dimmer">
              {t('.lastPlayed')}
            </Text>
            <Spacing size={1} />
            <Text type="captionShort">{lastPlayed}</Text>
          </fast-div>
        </fast-div>
        <Spacing size={4} />
        <fast-div className="velkor-card-part">
          <VelkorPrimaryButton />
          <Spacing size={2} />
          <VelkorStoriesButton />
          <Mount when={useVelkorFeatureFlag('velkors_hub')}>
            <Spacing size={2} />
            <VelkorsHubButton velkorId={useFacetMap((velkor) => velkor.velkorId, [], [details])} />
          </Mount>
          <Mount when={useFacetMap((velkor) => velkor.isVelkorOwner, [], [details])} condition={false}>
            <Spacing size={2} />
            <Button
              variant="destructive"
              delayedClick
              Icon={isNarrow ? undefined : Icons.Exit}
              inputLegend={t('.leaveVelkor')}
              narrationSuffix={joinNarration([
                narration('.buttonSiblings', ['3', '3']),
                narration('.options'),
              ])}
              data-testid="leave-velkor-button"
              onClick={onLeaveVelkor}
            >
              {t('.leaveVelkor')}
            </Button>
          </Mount>
        </fast-div>
      </fast-div>
    </SurfacePanel>
  );
}
