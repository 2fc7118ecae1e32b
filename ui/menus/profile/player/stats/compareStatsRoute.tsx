/*
 * Lists statistics with two values per row, the signed-in player's first and the other player's
 * second, under a header that shows both players. The rows come from the shared statistics facet,
 * which already carries both sets of values, while the two profiles feed only the header. Nothing
 * here requests the statistics; the list is marked as loading until the facet says `loaded`.
 */
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Grid } from '#kit/layout/grid';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { DeferredList } from '#kit/lists/deferredList';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { toPlayerRow } from '#menus/social/players/playerRow';
import { SimplePlayerListItem } from '#menus/social/players/simplePlayerListItem';
import { Spacing } from '#primitives/spacing';
import { ProfileLoadState } from '#runtime/catalogue/enums';
import { type PlayerProfile, ProfileEntryPoint } from '#runtime/catalogue/players';
import { playerStatisticsFacet } from '#runtime/catalogue/progress';
import { With } from '#runtime/facets/components';
import { useFacetMap, useFacetMemo } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { createStaticFacet, type Facet } from '#runtime/facets/values';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { useOwnProfile } from '../target/ownProfile';
import { type StatItem, StatListItem } from './statListItem';

/**
 * Created once at module level, so both player rows share one constant facet instead of getting a
 * new one in each render.
 */
const two = createStaticFacet(2);
/**
 * As a type guard it rules out undefined too. Only zntState counts; a profile with nothing but its
 * platform part loaded does not pass.
 */
const isLoaded = (profile: PlayerProfile | undefined): profile is PlayerProfile =>
  profile?.state.zntState === ProfileLoadState.Loaded;

/** The player's statistics beside those of another one. */
export function CompareStatsRoute({ profile }: { profile: Facet<PlayerProfile> }) {
  const { t } = useTranslation('CompareStatsRoute');
  const statistics = useSharedFacet(playerStatisticsFacet);
  // The signed-in player goes into `data`, the other into `compareData`, and this order decides
  // whose share fills the bar. With currentUserValueRaw 30 and valueRaw 10, shareOf later gives 30
  // / 40 = 0.75.
  const items = useFacetMemo(
    ({ data }) =>
      data.map(
        ({ label, icon, ...each }): StatItem => ({
          label,
          icon,
          data: {
            value: each.currentUserValueRaw,
            display: each.currentUserValueDisplay,
            narration: each.currentUserValueNarration,
          },
          compareData: {
            value: each.valueRaw,
            display: each.valueDisplay,
            narration: each.valueNarration,
          },
        }),
      ),
    [],
    [statistics],
  );
  // Both or neither: while one of the profiles is missing or not loaded the result is undefined,
  // so the pair handed to Players holds two loaded profiles.
  const players = useFacetMap(
    (own, other) => (isLoaded(own) && isLoaded(other) ? ([own, other] as const) : undefined),
    [],
    [useOwnProfile(), profile],
  );
  // The alias in delegateByAlias is that of the first row in Players, so the two strings must stay
  // equal.
  return (
    <ZodiredScreenLayout
      title={t('.header')}
      screenAnalyticsId="CompareStats"
      gamepadAlias="compare-stats-route"
      delegateByAlias="compare-stats-player-item-0"
    >
      <Grid narrowBreakpointWidth={102}>
        <MiddleColumn fullHeight>
          <DeferredList
            data={items}
            gamepadAlias="compare-stats-list"
            delegateFocusFromMemory
            loading={useFacetMap(({ loaded }) => !loaded, [], [statistics])}
            header={<With data={players}>{(both) => <Players players={both} />}</With>}
            footer={<InputLegend.Space extraSpace={<Spacing size={2} />} />}
            renderItem={({ itemFacet, index, listLengthFacet }) => (
              <StatListItem item={itemFacet} index={index} listLength={listLengthFacet} />
            )}
          />
        </MiddleColumn>
      </Grid>
    </ZodiredScreenLayout>
  );
}

/**
 * The overrides stand after the spread so that they win over fields of the same name in the
 * profile data. The presence text is blank and the server null, so the row takes no activity from
 * the profile.
 */
const toRow = ({ data }: PlayerProfile, variant: 'self' | 'player') =>
  toPlayerRow(
    {
      ...data,
      callsign: data.zntName,
      gamerIcon: data.zntProfilePic,
      presenceMessage: '',
      playingOnServerId: null,
    },
    variant,
  );

/**
 * The place in the tuple decides how a player is drawn: the first becomes the 'self' row at index
 * 0, the second the 'player' row at index 1. Swapping the pair where it is built would mislabel
 * both.
 */
function Players({ players }: { players: Facet<readonly [PlayerProfile, PlayerProfile]> }) {
  const { t } = useTranslation('CompareStatsRoute');
  return (
    <NarrationGroup text={joinNarration([t('.playerItemsNarration'), t('.playerItemsListRole')])}>
      <Spacing size={2} />
      <SimplePlayerListItem
        item={useFacetMap(([own]) => toRow(own, 'self'), [], [players])}
        index={0}
        listLength={two}
        disabled
        gamepadAlias="compare-stats-player-item-0"
        profileEntryPoint={ProfileEntryPoint.Profile_CompareStatsCurrent}
      />
      <Spacing size={2} />
      <SimplePlayerListItem
        item={useFacetMap(([, other]) => toRow(other, 'player'), [], [players])}
        index={1}
        listLength={two}
        disabled
        gamepadAlias="compare-stats-player-item-1"
        profileEntryPoint={ProfileEntryPoint.Profile_CompareStatsLoaded}
      />
      <Spacing size={2} />
    </NarrationGroup>
  );
}
