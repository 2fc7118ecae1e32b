/*
 * Shows the totals for achievements, rewards, renown and play time in one narrated block, or a
 * spinner until the achievements are loaded. The panel joins two shared facets into one set of
 * figures, unwraps it and spreads it as plain props into the summary. From these the summary works
 * out one exact percentage for the book and a rounded one for the text. Optional figures steer
 * both the visible rows and the spoken text.
 */
import type { ComponentType, ReactNode } from 'react';
import bookAnimation from '#assets/achievements-book-animation.png';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Icons } from '#kit/icons/icons';
import type { MaskIconProps } from '#kit/icons/maskIcon';
import { SpriteAnimation } from '#kit/icons/spriteAnimation';
import { BevelDivider } from '#kit/layout/bevelDivider';
import { NarratedBlock } from '#kit/shared/narratedBlock';
import { Image, LoadingSpinner } from '#primitives/image';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import {
  type AchievementsData,
  AchievementsStatus,
  achievementsFacet,
  playerStatisticsFacet,
} from '#runtime/catalogue/progress';
import { Mount, UnwrapFacet } from '#runtime/facets/components';
import { useFacetMap, useFacetMemo } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import { useScreenAnimationEnabled } from '#runtime/services/screenAnimation';
import { useTranslation } from '#runtime/services/translation';
import { RoleProvider, useColorTokens } from '#theme/tokens/tokenAccess';
import {
  bookImageForProgress,
  completionPercentage,
  type SummaryFigures,
  shownPercentage,
  summaryFigures,
} from './summaryFigures';
import './achievementsSummary.css';

const isLoaded = ({ status }: AchievementsData) => status === AchievementsStatus.LOADED;

/** How far the player has come with all achievements together. */
export function AchievementsSummaryPanel() {
  // With the flag off, the reward count is forced to zero below, which is enough to drop both the
  // row and the spoken part.
  const hasRewards = useFeatureFlag('zodired.achievementsReward');
  const figures = useFacetMemo(
    (achievements, statistics) => {
      // Undefined is what the panel turns into the spinner. Only the achievements are waited for:
      // statistics without an entry for the hours merely leave out the row for time.
      if (!isLoaded(achievements)) return undefined;
      const all = summaryFigures(achievements, statistics);
      // The copy overrides rewards alone and leaves rewardsUnlocked as it was, so a reader of
      // these figures must test rewards before showing either.
      return hasRewards ? all : { ...all, rewards: 0 };
    },
    [hasRewards],
    [useSharedFacet(achievementsFacet), useSharedFacet(playerStatisticsFacet)],
  );
  return (
    <ScrollView>
      <Spacing size={2} />
      <UnwrapFacet data={figures}>
        {(current) =>
          current ? (
            <AchievementsSummary {...current} />
          ) : (
            <Summary>
              <fast-div className="achievements-summary-spinner">
                <LoadingSpinner />
              </fast-div>
            </Summary>
          )
        }
      </UnwrapFacet>
      <InputLegend.Space extraSpace={<Spacing size={2} />} />
    </ScrollView>
  );
}

/**
 * The frame shared by the spinner and the loaded figures. The colour hook runs above the provider
 * rendered here and so names the role itself, while the provider hands it on to the children.
 */
function Summary({ children }: { children: ReactNode }) {
  const { background, border } = useColorTokens('neutral80');
  return (
    <RoleProvider role="neutral80">
      <fast-div className={`achievements-summary ${background.base} ${border.base}`}>{children}</fast-div>
    </RoleProvider>
  );
}

interface SummaryDataProps {
  /**
   * Capitalised because JSX would take a lower-case name for a built-in element.
   */
  Icon: ComponentType<MaskIconProps>;
  label: string;
  value: string;
}

/**
 * Each row brings its own divider above it, so a row that is left out leaves no stray line behind.
 */
const SummaryData = ({ Icon, label, value }: SummaryDataProps) => (
  <>
    <BevelDivider />
    <fast-div className="achievements-summary-row">
      <Icon role="neutral" variant="dimmest" />
      <fast-div className="achievements-summary-texts">
        <Text type="captionShort" variant="dimmest">
          {label}
        </Text>
        <Text type="captionShort">{value}</Text>
      </fast-div>
    </fast-div>
  </>
);

function AchievementsSummary(figures: SummaryFigures) {
  const { t } = useTranslation('AchievementsSummary');
  const { inProgress, unlocked, total, rewards, rewardsUnlocked, renown, renownTotal, hoursPlayed } = figures;
  // Kept exact for the book and rounded only for the text. With 119 of 120 unlocked it is about
  // 99.17, so the text says 99% and the book is the one for 75. With 1 of 200 it is 0.5, which
  // reads as 1% and already opens the book for 25.
  const percentage = completionPercentage(unlocked, total);
  const shown = shownPercentage(percentage);
  // Serves the narration and the visible line alike, so the order of unlocked before total has to
  // suit both translations.
  const counts = [`${unlocked}`, `${total}`];
  // Parts that do not apply are handed over as false. Rewards are spoken only once at least one is
  // unlocked, while their row needs only that some exist. The hours are compared with undefined,
  // so that a count of 0 is still spoken and shown.
  const narration = joinWithPauses([
    t('.narratorTextBlock'),
    t('.narratorSummary'),
    t('.narratorIndex', ['1', '4']),
    t('.narratorPercentage', [`${shown}`]),
    t('.narratorCompletedAchievements', counts),
    t('.narratorInProgress', [`${inProgress}`]),
    rewardsUnlocked > 0 &&
      rewards > 0 &&
      t('.narratorCompletedRewards', [`${rewardsUnlocked}`, `${rewards}`]),
    t('.narratorRenown', [`${renown}`, `${renownTotal}`]),
    hoursPlayed !== undefined && t('.narratorTimePlayed', [`${hoursPlayed}`]),
  ]);
  return (
    <NarratedBlock narrationText={narration}>
      <Summary>
        <fast-div className="achievements-summary-total">
          <Book percentage={percentage} />
          <Text type="header2" shadow align="center">
            {`${shown}%`}
          </Text>
          <Text type="captionShort" align="center">
            {t('.percentage', counts)}
          </Text>
        </fast-div>
        <SummaryData Icon={Icons.Hourglass} label={t('.progress')} value={`${inProgress}`} />
        {rewards > 0 && (
          <SummaryData Icon={Icons.Hanger} label={t('.rewards')} value={`${rewardsUnlocked}/${rewards}`} />
        )}
        <SummaryData Icon={Icons.Renown} label={t('.renown')} value={`${renown}/${renownTotal}`} />
        {hoursPlayed !== undefined && (
          <SummaryData Icon={Icons.Time} label={t('.time')} value={t('.hoursPlayed', [`${hoursPlayed}`])} />
        )}
      </Summary>
    </NarratedBlock>
  );
}

function Book({ percentage }: { percentage: number }) {
  // The comparison with exactly 100 holds because completionPercentage multiplies before it
  // divides: 30 of 30 gives 3000 / 30. Anything below, even 99.9, keeps the still picture.
  const isPlaying = useFacetMap(
    (mayMove) => mayMove && percentage === 100,
    [percentage],
    [useScreenAnimationEnabled()],
  );
  // Both mounts hang on the same facet with opposite conditions, so the animation and the still
  // picture replace each other. A finished book still gets its picture for 100 when screen
  // animations are off.
  return (
    <>
      <Mount when={isPlaying}>
        <SpriteAnimation
          src={bookAnimation}
          frames={40}
          duration={2600}
          width={196.8}
          height={4.8}
          imageRendering="pixelated"
        />
      </Mount>
      <Mount when={isPlaying} condition={false}>
        <Image
          src={bookImageForProgress(percentage)}
          width="4.8rem"
          height="4.8rem"
          imageRendering="pixelated"
        />
      </Mount>
    </>
  );
}
