import { useFeatureFlag } from '#runtime/services/features/featureFlags';

/** Whether players can show screenshots to others on their profile. */
export function useHasShowcase(): boolean {
  const hasGallery = useFeatureFlag('zodired.screenshotsGallery');
  return useFeatureFlag('zodired.screenshotsShowcase') && hasGallery;
}
