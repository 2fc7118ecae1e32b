/*
 * Draws one statistic as a list row, either for one player or for two side by side. The optional
 * compareData switches the whole row: it adds the second value and the bar, changes the narration
 * and decides on which side the icon stands. Each visible part is mapped from the one `item`
 * facet, so a new item updates them all together.
 */
import boots from '#assets/stat-boots.png';
import clock from '#assets/stat-clock.png';
import pickaxe from '#assets/stat-pickaxe.png';
import sword from '#assets/stat-sword.png';
import { ProgressBar } from '#controls/progressBar/progressBar';
import { ListItem } from '#kit/lists/listItem';
import { placeInList } from '#kit/shared/placeInList';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { StatisticIcon } from '#runtime/catalogue/progress';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import './statListItem.css';

interface StatValue {
  /**
   * Used for the bar and for finding who leads; the two texts come ready-made and are not derived
   * from it here.
   */
  value: number;
  display: string;
  narration: string;
}

export interface StatItem {
  label: string;
  icon: StatisticIcon;
  /**
   * In a comparison this is the first player, whose share fills the bar.
   */
  data: StatValue;
  /** Of the player to compare with. */
  compareData?: StatValue;
}

/**
 * The Record type demands a picture for each StatisticIcon, so a new icon fails to compile until
 * it gets one. A value unknown at run time falls back to an empty source in StatPicture.
 */
const pictures: Readonly<Record<StatisticIcon, string>> = {
  [StatisticIcon.Clock]: clock,
  [StatisticIcon.Boots]: boots,
  [StatisticIcon.Pickaxe]: pickaxe,
  [StatisticIcon.Sword]: sword,
};

/** The part of both players' sum that the first one has. */
export function shareOf({ data, compareData }: Pick<StatItem, 'data' | 'compareData'>): number {
  // A missing second player counts as 0, so a positive value on its own gives a share of 1.
  const sum = data.value + (compareData?.value ?? 0);
  // Two zeros would give 0 / 0, which is NaN, so they split the bar evenly at 0.5. Otherwise 30
  // against 10 gives 0.75, and the result stays between 0 and 1 as long as neither value is
  // negative.
  return sum === 0 ? 0.5 : data.value / sum;
}

interface StatListItemProps {
  item: Facet<StatItem>;
  index: number;
  listLength: Facet<number>;
}

/** What a player has done so far, or two players beside each other. */
export function StatListItem({ item, index, listLength }: StatListItemProps) {
  const { t } = useTranslation('StatListItem');
  // The index is a plain number and must be in the dependencies; the length is a facet, so its
  // changes rerun the mapping by themselves.
  const narration = useFacetMap(
    ({ label, data, compareData }, length) =>
      joinNarration([
        label,
        compareData ? t('.compareNarration', [data.narration, compareData.narration]) : data.narration,
        t('.itemNarration', placeInList(index, length)),
      ]),
    [t, index],
    [item, listLength],
  );
  const isCompared = useFacetMap(({ compareData }) => compareData !== undefined, [], [item]);
  // The first picture leads on >= and the second on <=, so a tie such as 20 and 20 shows the icon
  // on both sides, 30 against 10 only on the first. Without compareData the first side has it
  // alone. The hooks written inside the Mount elements run in each render of this component,
  // mounted or not, so their mappings must cope with a missing compareData.
  return (
    <ListItem>
      <ListItem.Action narrationText={narration} disabled>
        <StatPicture
          item={item}
          isLeading={useFacetMap(
            ({ data, compareData }) => !compareData || data.value >= compareData.value,
            [],
            [item],
          )}
        />
        <ListItem.Main>
          <Text type="captionShort" variant="dimmest">
            {useFacetMap(({ label }) => label, [], [item])}
          </Text>
          <fast-div className="stat-values">
            <Text type="captionShort">{useFacetMap(({ data }) => data.display, [], [item])}</Text>
            <Mount when={isCompared}>
              <Text type="captionShort">
                {useFacetMap(({ compareData }) => compareData?.display ?? '', [], [item])}
              </Text>
            </Mount>
          </fast-div>
          <Mount when={isCompared}>
            <Spacing size={1} />
            <ProgressBar percentage={useFacetMap(shareOf, [], [item])} fillComplement />
          </Mount>
        </ListItem.Main>
        <StatPicture
          item={item}
          isLeading={useFacetMap(
            ({ data, compareData }) => compareData !== undefined && data.value <= compareData.value,
            [],
            [item],
          )}
        />
      </ListItem.Action>
    </ListItem>
  );
}

interface StatPictureProps {
  item: Facet<StatItem>;
  /**
   * False removes only the image; the element around it stays in the row.
   */
  isLeading: Facet<boolean>;
}

/** Stands on the side of whoever has more. */
const StatPicture = ({ item, isLeading }: StatPictureProps) => (
  <fast-div className="stat-picture">
    <Mount when={isLeading}>
      <Image
        src={useFacetMap(({ icon }) => pictures[icon] ?? '', [], [item])}
        width="2.4rem"
        height="2.4rem"
        imageRendering="pixelated"
      />
    </Mount>
  </fast-div>
);
