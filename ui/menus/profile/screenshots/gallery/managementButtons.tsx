/*
 * Renders the row of controls for the gallery: a showcase button when the feature is on, then
 * information and more options. The same flag decides how many buttons are narrated, so places and
 * total fit what is on screen. Deletion isn't done here; startDeletion passes through to the
 * options menu.
 */
import type { ReactNode } from 'react';
import { Button } from '#controls/button/button';
import { IconButton } from '#kit/icons/iconButton';
import { Icons } from '#kit/icons/icons';
import { placeInList } from '#kit/shared/placeInList';
import { Spacing } from '#primitives/spacing';
import { useFacetMap } from '#runtime/facets/hooks';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { ScreenshotGalleryInfoModal } from '../dialogs/screenshotGalleryInfoModal';
import { useGalleryExcess } from './galleryFullness';
import { useGalleryOptionsMenu } from './galleryOptionsMenu';
import './managementButtons.css';

/**
 * The label is narrated and shown as the input legend, since the button itself holds nothing but
 * an icon.
 */
interface SquareButtonProps {
  label: string;
  narrationSuffix: string;
  onClick(): void;
  testId?: string;
  children: ReactNode;
}

/**
 * The icon and the click handler reach IconButton through the rest props. The narration is put
 * together by hand from label, role and place.
 */
function SquareButton({ label, narrationSuffix, testId, ...button }: SquareButtonProps) {
  const { t } = useTranslation('Button');
  return (
    <IconButton
      {...button}
      variant="secondary"
      isElevated
      inputLegend={label}
      narrationText={joinWithPauses([label, t('.button'), narrationSuffix])}
      data-testid={testId}
    />
  );
}

/** What stands beside the gallery's dropdowns. */
export function ManagementButtons({ startDeletion }: { startDeletion: () => void }) {
  const { t } = useTranslation('ScreenshotGalleryRoute');
  const { push } = useRouterApi();
  const showInfo = ScreenshotGalleryInfoModal.useShowModal();
  // True only while screenshots still to come exceed the limit; a gallery that is exactly full
  // doesn't disable the showcase button.
  const isFull = useFacetMap((excess) => excess > 0, [], [useGalleryExcess()]);
  const hasShowcase = useFeatureFlag('zodired.screenshotsShowcase');
  // Must match the number of buttons rendered below.
  const count = hasShowcase ? 3 : 2;
  // Takes a place from 0. The last two buttons count back from the end: with the showcase they get
  // 1 and 2 of three, without it 0 and 1 of two.
  const enumeration = (index: number) => t('.optionsEnumeration', placeInList(index, count));
  return (
    <>
      {hasShowcase && (
        <>
          <fast-div className="manage-showcase-button">
            <Button
              horizontal
              Icon={Icons.Album}
              disabled={isFull}
              inputLegend={t('.manageShowcase')}
              narrationSuffix={enumeration(0)}
              onClick={() => push('/manage-showcase')}
            >
              {t('.manageShowcase')}
            </Button>
          </fast-div>
          <Spacing size={2} />
        </>
      )}
      <SquareButton label={t('.info')} narrationSuffix={enumeration(count - 2)} onClick={() => showInfo()}>
        <Icons.Information />
      </SquareButton>
      <Spacing size={2} />
      <SquareButton
        label={t('.moreOptions')}
        narrationSuffix={enumeration(count - 1)}
        onClick={useGalleryOptionsMenu(startDeletion)}
        testId="screenshot-gallery-route-more-options"
      >
        <Icons.Options />
      </SquareButton>
    </>
  );
}
