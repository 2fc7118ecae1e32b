/*
 * Shows a player in short: a header with the narrow card and the profile rows, then brief lists of
 * suggested and completed achievements. The groups come from a shared facet and are cut to the
 * same length for the list and for the telemetry event, so the reported ids match the suggested
 * rows. One of two bodies is mounted, a plain scroll view where achievements are hidden and a
 * section list otherwise, and both get the same header, footer and focus settings.
 */
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { SectionList } from '#kit/lists/sectionList';
import { SectionTitleTag } from '#kit/lists/sectionTitleTag';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import type { PlayerProfile } from '#runtime/catalogue/players';
import { PrivacyTag } from '#runtime/catalogue/runtimeServices';
import { playerAchievementsLoadedSelector } from '#runtime/catalogue/selectors';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap, useFacetMemo } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { PaintMarker } from '#runtime/services/telemetry/paintTelemetry';
import { useFireTelemetryEvent } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { playerAchievementGroupsSelector } from '../../achievements/achievementGroups';
import { AchievementDetailListItem } from '../../achievements/list/achievementDetailListItem';
import { NarrowPlayerCard } from '../card/playerCard';
import { useOncePerLoad } from '../oncePerLoad';
import { useIsAchievementsHidden } from '../target/achievementsHidden';
import { isOwnProfile } from '../target/profileErrors';
import { ProfileOverviewRows } from './profileOverviewRows';

/** Of each kind. */
const SHOWN_ACHIEVEMENTS = 3;

interface ProfileOverviewTabProps {
  profile: Facet<PlayerProfile>;
  /** It is not known yet what the player may see. */
  loading: Facet<boolean>;
}

/** A player in short, with what they have achieved and will achieve next. */
export function ProfileOverviewTab({ profile, loading }: ProfileOverviewTabProps) {
  const { t } = useTranslation('ProfileRoute');
  const groups = useSharedFacet(playerAchievementGroupsSelector);
  // The section list counts as loading until this is true and `loading` is false. The plain scroll
  // view leaves it out, as it has no achievements to wait for.
  const isLoaded = useSharedFacet(playerAchievementsLoadedSelector);
  useDisplayedTelemetry(profile);
  // Each kind is cut on its own: five suggested and two completed achievements give sections of
  // three and two rows. A kind without achievements keeps its section here, with empty data.
  const sections = useFacetMemo(
    ({ suggested, completed }) => [
      {
        role: 'informativeTint' as const,
        title: t('.suggestedAchievementsListLabel'),
        data: suggested.slice(0, SHOWN_ACHIEVEMENTS),
      },
      {
        role: 'successTint' as const,
        title: t('.completedAchievementsListLabel'),
        data: completed.slice(0, SHOWN_ACHIEVEMENTS),
      },
    ],
    [t],
    [groups],
  );
  // Turns off the achievement rows on the profile of somebody else.
  const isOthers = useFacetMap((shown) => !isOwnProfile(shown), [], [profile]);
  const isHidden = useIsAchievementsHidden();
  // Shared by both bodies, so the focus finds the same alias whichever of them is mounted.
  const list = { gamepadAlias: 'profile-overview-list', delegateFocusFromMemory: true };
  const header = (
    <>
      <Spacing size={2} />
      <NarrowPlayerCard player={useFacetMap(({ data }) => data, [], [profile])} separateReportButton />
      <PaintMarker type="contentful" renderingCompleted />
      <ProfileOverviewRows profile={profile} />
      <Spacing size={2} />
    </>
  );
  const footer = <InputLegend.Space extraSpace={<Spacing size={2} />} />;
  const trackRows = () => <PaintMarker type="meaningful" renderingCompleted />;
  // The hooks written inside this JSX and in `header` run on each render, whichever body is
  // mounted, because both branches are evaluated before `Mount` picks one. Putting them behind a
  // condition would break React's order of hooks.
  return (
    <NarrationGroup text={t('.tabNarration', [t('.overviewTabButtonLabel'), '1', '2'])}>
      <Mount when={isHidden}>
        <ScrollView {...list} loading={loading} renderTracker={trackRows}>
          {header}
          {footer}
        </ScrollView>
      </Mount>
      <Mount when={isHidden} condition={false}>
        <SectionList
          {...list}
          data={sections}
          header={header}
          footer={footer}
          loading={useFacetMap((waits, has) => waits || !has, [], [loading, isLoaded])}
          padSpinnerVertically
          sectionSeparator={<Spacing size={2} />}
          renderTracker={trackRows}
          renderSectionHeader={(title, role) => <SectionTitleTag label={title} role={role} />}
          renderItem={({ itemFacet, index, sectionIndex, listLengthFacet }) => (
            <AchievementDetailListItem
              item={itemFacet}
              index={index}
              gamepadAlias={`profile-achievement-${sectionIndex}-${index}`}
              listLength={listLengthFacet}
              disabled={isOthers}
            />
          )}
        />
      </Mount>
    </NarrationGroup>
  );
}

function useDisplayedTelemetry(profile: Facet<PlayerProfile>): void {
  const fireEvent = useFireTelemetryEvent();
  // Takes the ids from the front of the suggested group, in the order of the list: a, b, c and d
  // are sent as "a,b,c", and an empty group as an empty string.
  const report = useFacetCallback(
    ({ data }, { suggested }) =>
      () =>
        fireEvent('ProfileSuggestedAchievementsDisplayed', {
          profileZuid: { value: data.zuid, privacyTag: PrivacyTag.EUPI },
          suggestedNextAchievementIds: {
            value: suggested
              .slice(0, SHOWN_ACHIEVEMENTS)
              .map(({ id }) => id)
              .join(','),
            privacyTag: PrivacyTag.CustomerContent,
          },
        }),
    [fireEvent],
    [profile, useSharedFacet(playerAchievementGroupsSelector)],
  );
  // Held back until the achievements are loaded, so that the event does not carry an unfinished
  // list of suggestions.
  useOncePerLoad(
    'ProfileSuggestedAchievementsDisplayed',
    useSharedFacet(playerAchievementsLoadedSelector),
    report,
  );
}
