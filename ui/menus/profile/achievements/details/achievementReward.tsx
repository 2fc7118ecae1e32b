/*
 * Shows the reward of one achievement as a card, with a button that opens the reward's item. One
 * ownership test decides the icon, the lock on the picture and the sentence that is read out, so
 * the three agree. The button does not depend on that test: a reward the player has yet to earn
 * can be viewed too.
 */
import { Button } from '#controls/button/button';
import { Icons } from '#kit/icons/icons';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { path } from '#router/routePatterns';
import type { Achievement } from '#runtime/catalogue/progress';
import { joinClassNames } from '#runtime/renderer/classNames';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { RoleProvider, useColorTokens } from '#theme/tokens/tokenAccess';
import { isAchievementRewardEarned } from '../achievements';
import { rewardPicture } from '../list/achievementPictures';
import { FramedPicture } from '../list/framedPicture';
import './achievementDetails.css';

/** What the player gets for an achievement. */
export function AchievementReward({ achievement }: { achievement: Achievement }) {
  const { t } = useTranslation('AchievementReward');
  const { push } = useRouterApi();
  const { background, border } = useColorTokens('neutral80');
  const { rewardId, rewardName, rewardImage } = achievement;
  // Ownership is asked of isAchievementRewardEarned and not read from isLocked here, because the
  // two can differ: the details page has a case where the reward is owned while the achievement is
  // still locked.
  const isOwned = isAchievementRewardEarned(achievement);
  const StateIcon = isOwned ? Icons.Unlocked : Icons.Locked;
  // The alias reward-button is the one that the reward column of the details page hands its focus
  // to, so both have to change together. With no rewardId the path ends in an empty itemId.
  return (
    <NarrationGroup
      text={joinNarration([t(isOwned ? '.narration.rewardUnlocked' : '.narration.rewardLocked'), rewardName])}
    >
      <RoleProvider role="neutral80">
        <fast-div className={joinClassNames('achievement-card', background.base, border.base)}>
          <fast-div className="achievement-card-body">
            <StateIcon />
            <Text type="captionShort">{t('.reward')}</Text>
            <Text type="header5A" align="center">
              {rewardName}
            </Text>
            <Spacing size={3} />
            <FramedPicture {...rewardPicture} src={rewardImage} isLocked={!isOwned} isLarge />
            <Spacing size={3} />
            <Button
              delayedClick
              gamepadAlias="reward-button"
              inputLegend={t('.viewReward')}
              // the game's own character creator
              onClick={() => push(path`/persona?itemId=${rewardId ?? ''}`)}
            >
              {t('.viewReward')}
            </Button>
          </fast-div>
        </fast-div>
      </RoleProvider>
    </NarrationGroup>
  );
}
