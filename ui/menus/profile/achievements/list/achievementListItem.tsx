/*
 * Draws one list row for an achievement and builds the sentence that is read out for it. Item,
 * index and length may be plain values or facets. They are wrapped as facets first, and the parts
 * of the row then read just the fields they need. The caller decides what a click does. The reward
 * cell depends on a feature flag and then on the achievement having a reward.
 */
import { ProgressBar } from '#controls/progressBar/progressBar';
import { Icons } from '#kit/icons/icons';
import { ListItem } from '#kit/lists/listItem';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import type { Achievement } from '#runtime/catalogue/progress';
import { Mount } from '#runtime/facets/components';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { achievementPicture, rewardPicture } from './achievementPictures';
import { FramedPicture } from './framedPicture';

/**
 * Both ends are left out: 0 and 1 give no bar and no percentage in the narration, while 0.01 gives
 * both.
 */
const isPartlyDone = ({ progress }: Achievement) => progress > 0 && progress < 1;

interface AchievementListItemProps {
  item: FacetOr<Achievement>;
  /** From 0. */
  index: FacetOr<number>;
  listLength: FacetOr<number>;
  onClick: () => void;
  gamepadAlias?: string;
  disabled?: FacetOr<boolean | undefined>;
}

/** The row of an achievement, wherever one is listed. */
export function AchievementListItem({
  item,
  index,
  listLength,
  onClick,
  gamepadAlias,
  disabled,
}: AchievementListItemProps) {
  const { t } = useTranslation('AchievementListItem');
  const achievement = useFacetWrap(item);
  const hasRewards = useFeatureFlag('zodired.achievementsReward');
  // The index counts from 0 but is said from 1, so position 0 in a list of 12 is passed on as 1
  // and 12. A progress of 0.256 is said as 26. The flag is a dependency because it decides whether
  // the reward is mentioned.
  const narration = useFacetMap(
    (current, position, length) => {
      const { name, progress, renown, hasReward, isLocked, description } = current;
      return joinWithPauses([
        name,
        t('.siblingNarration', [`${position + 1}`, `${length}`]),
        isPartlyDone(current) && t('.percentageNarration', [`${Math.round(progress * 100)}`]),
        t('.renownNarration', [`${renown}`]),
        hasRewards && hasReward && t(isLocked ? '.rewardLockedNarration' : '.rewardUnlockedNarration'),
        description,
      ]);
    },
    [t, hasRewards],
    [achievement, useFacetWrap(index), useFacetWrap(listLength)],
  );
  // The hooks within the markup run on every render of the row, even under a Mount that shows
  // nothing, so their order holds. None of them may be moved behind a plain condition.
  return (
    <ListItem itemId={useFacetMap(({ id }) => id, [], [achievement])}>
      <ListItem.Action
        inputLegend={t('.view')}
        narrationText={narration}
        gamepadAlias={gamepadAlias}
        disabled={disabled}
        onClick={onClick}
      >
        <ListItem.Cell>
          <FramedPicture
            {...achievementPicture}
            src={useFacetMap(({ image }) => image, [], [achievement])}
            isLocked={useFacetMap(({ isLocked }) => isLocked, [], [achievement])}
          />
        </ListItem.Cell>
        <ListItem.Main>
          <Text type="body" overflowEllipsis>
            {useFacetMap(({ name }) => name, [], [achievement])}
          </Text>
          <Text type="captionShort" variant="dimmer" overflowEllipsis>
            {useFacetMap(({ description }) => description, [], [achievement])}
          </Text>
          <Mount when={useFacetMap(isPartlyDone, [], [achievement])}>
            <Spacing size={1} />
            <ProgressBar percentage={useFacetMap(({ progress }) => progress, [], [achievement])} />
          </Mount>
        </ListItem.Main>
        <ListItem.Cell direction="row" hide={useFacetMap(({ renown }) => !renown, [], [achievement])}>
          <Icons.Renown />
          <Spacing size={1} />
          <Text type="captionShort" variant="dimmer">
            {useFacetMap(({ renown }) => `${renown}`, [], [achievement])}
          </Text>
        </ListItem.Cell>
        {hasRewards && <RewardCell achievement={achievement} />}
      </ListItem.Action>
    </ListItem>
  );
}

/**
 * As a component of its own it keeps its hooks apart from the row's, so the row can leave it out
 * when the flag is off. The lock follows the achievement's isLocked, not the ownership of the
 * reward, and drives both the picture and the mark on top of it.
 */
function RewardCell({ achievement }: { achievement: Facet<Achievement> }) {
  const isLocked = useFacetMap((current) => current.isLocked, [], [achievement]);
  return (
    <Mount when={useFacetMap(({ hasReward }) => hasReward, [], [achievement])}>
      <ListItem.Cell>
        <FramedPicture
          {...rewardPicture}
          src={useFacetMap(({ rewardImage }) => rewardImage, [], [achievement])}
          isLocked={isLocked}
        >
          <Mount when={isLocked}>
            <fast-div className="framed-picture-layer framed-picture-mark">
              <Icons.Locked />
            </fast-div>
          </Mount>
        </FramedPicture>
      </ListItem.Cell>
    </Mount>
  );
}
