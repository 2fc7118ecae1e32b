/*
 * Shows a warning with the number of screenshots that don't fit, and a link that starts the
 * deletion through the caller. It takes no room itself while everything fits, since the spacing is
 * mounted together with the banner.
 */
import { Banner } from '#kit/messages/banner/banner';
import { Spacing } from '#primitives/spacing';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useTranslation } from '#runtime/services/translation';
import { useGalleryExcess } from './galleryFullness';

/** Warns that not all of the player's screenshots find room. */
export function GalleryFullBanner({ startDeletion }: { startDeletion: () => void }) {
  const { t } = useTranslation('ScreenshotGalleryRoute');
  const excess = useGalleryExcess();
  // With 98 of 100 places taken and 5 still to come, the count is 3 and the banner appears; at 0
  // it goes.
  return (
    <Mount when={useFacetMap((count) => count > 0, [], [excess])}>
      <Spacing size={3} />
      <Banner role="noticeTint">
        <Banner.Text>
          {useFacetMap((count) => t('.galleryFullWarning', [`${count}`]), [t], [excess])}
        </Banner.Text>
        <Banner.Link onClick={startDeletion}>{t('.deleteScreenshotsLink')}</Banner.Link>
      </Banner>
    </Mount>
  );
}
