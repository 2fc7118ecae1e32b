/*
 * Groups the imported images into two constants of one shape, a locked and an unlocked frame with
 * a placeholder, which fits the picture props of FramedPicture.
 */
import achievementFrameLocked from '#assets/achievement-frame-locked.png';
import achievementFrameUnlocked from '#assets/achievement-frame-unlocked.png';
import achievementPlaceholder from '#assets/achievement-placeholder.png';
import rewardFrameLocked from '#assets/reward-frame-locked.png';
import rewardFrameUnlocked from '#assets/reward-frame-unlocked.png';
import rewardPlaceholder from '#assets/reward-placeholder.png';

/**
 * Built once when the module loads, so the frames object keeps its identity between renders when
 * it serves as a hook dependency.
 */
export const achievementPicture = {
  frames: { locked: achievementFrameLocked, unlocked: achievementFrameUnlocked },
  placeholder: achievementPlaceholder,
};

export const rewardPicture = {
  frames: { locked: rewardFrameLocked, unlocked: rewardFrameUnlocked },
  placeholder: rewardPlaceholder,
};
