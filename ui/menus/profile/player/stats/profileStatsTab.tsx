/*
 * Lists one player's statistics under that player's card, with a button to the comparison when the
 * profile is somebody else's. Card and button follow the `profile` prop, but the rows come from a
 * shared facet that is not keyed by player. They match the card only if the statistics were loaded
 * for the same id, as useLoadProfile does.
 */
import { Button } from '#controls/button/button';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { DeferredList } from '#kit/lists/deferredList';
import { Spacing } from '#primitives/spacing';
import { PlayerRelation, ProfileLoadState } from '#runtime/catalogue/enums';
import type { PlayerProfile } from '#runtime/catalogue/players';
import { playerStatisticsFacet } from '#runtime/catalogue/progress';
import { Mount } from '#runtime/facets/components';
import { useFacetMap, useFacetMemo } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { useTranslation } from '#runtime/services/translation';
import { NarrowPlayerCard } from '../card/playerCard';
import { useTabButton } from '../target/tabButton';
import { type StatItem, StatListItem } from './statListItem';

/** How much a player has done. */
export function ProfileStatsTab({ profile }: { profile: Facet<PlayerProfile> }) {
  const { t } = useTranslation('ProfileRoute');
  // Spread onto the button after its legend, so a property of the same name in here would win.
  const compareButton = useTabButton('compare-stats');
  const statistics = useSharedFacet(playerStatisticsFacet);
  // The relation is consulted only together with a loaded zntState, so the button stays away while
  // the profile is loading, and also when only its platform part has arrived.
  const canCompare = useFacetMap(
    ({ state, data }) => state.zntState === ProfileLoadState.Loaded && data.relation !== PlayerRelation.Self,
    [],
    [profile],
  );
  // Here the plain value fields, those of the viewed player, go into `data`. Leaving out
  // compareData makes StatListItem show a single value without a bar.
  const items = useFacetMemo(
    ({ data }) =>
      data.map(
        ({ label, icon, valueRaw, valueDisplay, valueNarration }): StatItem => ({
          label,
          icon,
          data: { value: valueRaw, display: valueDisplay, narration: valueNarration },
        }),
      ),
    [],
    [statistics],
  );
  // The spacing below the button sits inside the same Mount, so the gap disappears along with it.
  return (
    <NarrationGroup text={t('.tabNarration', [t('.statsTabButtonLabel'), '2', '2'])}>
      <DeferredList
        data={items}
        gamepadAlias="profile-stats-list"
        delegateFocusFromMemory
        loading={useFacetMap(({ loaded }) => !loaded, [], [statistics])}
        padSpinnerVertically
        header={
          <>
            <Spacing size={2} />
            <NarrowPlayerCard player={useFacetMap(({ data }) => data, [], [profile])} />
            <Mount when={canCompare}>
              <Button inputLegend={t('.compareStats')} {...compareButton}>
                {t('.compareStats')}
              </Button>
              <Spacing size={2} />
            </Mount>
          </>
        }
        footer={<InputLegend.Space extraSpace={<Spacing size={2} />} />}
        renderItem={({ itemFacet, index, listLengthFacet }) => (
          <StatListItem item={itemFacet} index={index} listLength={listLengthFacet} />
        )}
      />
    </NarrationGroup>
  );
}
