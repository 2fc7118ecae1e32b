/*
 * Shows one achievement as a card: a banner with its state, its picture and texts, and a list of
 * facts below them. The achievement comes in whole as a prop, and nothing here loads or stores it.
 * The banner gets all its fields, while the tracking button gets only a flag and a setter. A click
 * goes up through that setter, and the button changes its look when a new flag comes down. The
 * skeleton has the same border colour and needs no data.
 */
import { Button } from '#controls/button/button';
import { Icons } from '#kit/icons/icons';
import { DescriptionList } from '#kit/layout/descriptionList';
import { NarratedBlock } from '#kit/shared/narratedBlock';
import { useSnackbar } from '#kit/shared/snackbar';
import { LightingEffect } from '#primitives/layoutPrimitives';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import type { Achievement } from '#runtime/catalogue/progress';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useTranslation } from '#runtime/services/translation';
import { RoleProvider, useColorTokens } from '#theme/tokens/tokenAccess';
import { isAchievementTracked, roundProgressCount } from '../achievements';
import { achievementPicture } from '../list/achievementPictures';
import { FramedPicture } from '../list/framedPicture';
import './achievementDetails.css';

interface AchievementDetailsProps {
  achievement: Achievement;
  /** Puts the achievement on or off the player's list of those under way. */
  setTrackedStatus?: (isTracked: boolean) => void;
  /** The player has the reward, but not the achievement. */
  completedOnAnotherPlatform: boolean;
}

/** The card of one achievement. */
export function AchievementDetails({
  achievement,
  setTrackedStatus,
  completedOnAnotherPlatform,
}: AchievementDetailsProps) {
  const { t } = useTranslation('AchievementDetails');
  const { background, border } = useColorTokens('neutral80');
  // Progress is a fraction, with 1 as the full target. The progress row is left out at both ends,
  // so 0.4 gets a row with the rounded count out of progressTarget, while 0 and 1 get none.
  const { name, description, image, isLocked, renown, progress, progressTarget } = achievement;
  // The tracking button needs both a locked achievement and a setter. A caller that leaves
  // setTrackedStatus out turns tracking off for the card, with no further switch.
  return (
    <fast-div className={joinClassNames('achievement-card', background.base, border.base)}>
      <AchievementStateBanner {...achievement} />
      <fast-div className="achievement-card-body">
        <NarratedBlock narrationText={name} className="achievement-card-block">
          <FramedPicture {...achievementPicture} src={image} isLocked={isLocked} isLarge />
          <Spacing size={3} />
          <Text type="header4A" align="center">
            {name}
          </Text>
          <Text type="paragraphs" variant="dimmer" align="center">
            {description}
          </Text>
        </NarratedBlock>
        <Spacing size={3} />
        {isLocked && setTrackedStatus && (
          <TrackAchievementButton
            isTracked={isAchievementTracked(achievement)}
            setTrackedStatus={setTrackedStatus}
          />
        )}
      </fast-div>
      <DescriptionList>
        <DescriptionList.Pair label={t('.renown')} value={`${renown}`} icon={<Icons.Renown type="small" />} />
        {completedOnAnotherPlatform && (
          <DescriptionList.Pair label={t('.anotherPlatform')} value={t('.yes')} />
        )}
        {progress !== 0 && progress !== 1 && (
          <DescriptionList.Progress
            value={roundProgressCount(progress, progressTarget)}
            total={progressTarget}
          />
        )}
      </DescriptionList>
    </fast-div>
  );
}

/** Stands in the card's place while it loads. */
export const AchievementSkeleton = () => (
  <fast-div
    className={joinClassNames('achievement-card-skeleton', useColorTokens('neutral80').border.base)}
  />
);

function AchievementStateBanner({ isLocked, dateUnlocked }: Achievement) {
  const { t, f } = useTranslation('AchievementDetails');
  // One role colours the banner, its bevel, its icon and its texts, so a new state has to be given
  // its role here.
  const role = isLocked ? 'neutral60' : 'success';
  const { background, text } = useColorTokens(role);
  const StateIcon = isLocked ? Icons.Locked : Icons.Checkmark;
  // The date needs an unlocked achievement and a value above 0. With dateUnlocked at 0 the banner
  // still says completed, but shows no date.
  return (
    <RoleProvider role={role}>
      <fast-div className={joinClassNames('achievement-state', background.base, text.base)}>
        <LightingEffect effect="bevel" role={role} />
        <StateIcon role={role} />
        <Spacing size={1} />
        <Text type="body" role={role}>
          {t(isLocked ? '.locked' : '.completed')}
        </Text>
        {!isLocked && dateUnlocked > 0 && (
          <fast-div className="achievement-date">
            <Text type="captionShort" role={role}>
              {f.formatDate(dateUnlocked)}
            </Text>
          </fast-div>
        )}
      </fast-div>
    </RoleProvider>
  );
}

interface TrackAchievementButtonProps {
  isTracked: boolean;
  setTrackedStatus(isTracked: boolean): void;
}

function TrackAchievementButton({ isTracked, setTrackedStatus }: TrackAchievementButtonProps) {
  const { t } = useTranslation('AchievementDetails');
  const showNotice = useSnackbar();
  return (
    <>
      <Button
        variant={isTracked ? 'secondary' : 'primary'}
        inputLegend="Action"
        onClick={() => {
          // isTracked is the value from the render that made this handler. For an untracked
          // achievement it is false, so the setter gets true and the notice still picks the text
          // for adding, even if the setter has already changed the state.
          setTrackedStatus(!isTracked);
          showNotice(t(isTracked ? '.removeInProgressSnackBar' : '.setInProgressSnackBar'));
        }}
      >
        {t(isTracked ? '.removeInProgress' : '.setInProgress')}
      </Button>
      <Spacing size={3} />
    </>
  );
}
