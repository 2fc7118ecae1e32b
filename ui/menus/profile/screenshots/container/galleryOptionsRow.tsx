/*
 * Lays out the dropdowns, the buttons after them and the banner below as one narration group. The
 * two dropdown flags decide whether the dropdowns are rendered at all, and with the breakpoint
 * whether the row is stacked.
 */
import type { ReactNode } from 'react';
import { Grid } from '#kit/layout/grid';
import { Spacing } from '#primitives/spacing';
import { joinClassNames } from '#runtime/renderer/classNames';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { GalleryDropdowns, type GalleryDropdownsProps } from './galleryDropdowns';

/**
 * Extends the dropdowns' props, which are passed on as a whole, so this row needs to know only the
 * two flags among them.
 */
interface GalleryOptionsRowProps extends GalleryDropdownsProps {
  managementRowButtons: ReactNode;
  banner: ReactNode;
}

/** What can be done with the gallery as a whole. */
export function GalleryOptionsRow({ managementRowButtons, banner, ...dropdowns }: GalleryOptionsRowProps) {
  const { t: narrate } = useTranslation('ScreenshotGalleryContainer.narration');
  const { hasFilter, hasSort } = dropdowns;
  // The hook stands first in the chain, so it runs whatever the flags are. Even on a narrow screen
  // a single dropdown does not stack the row.
  const isStacked = useBreakpoint() === 'narrow' && hasFilter && hasSort;
  return (
    <NarrationGroup text={joinNarration([narrate('.screenshotOptions'), narrate('.horizontalGroupChoice')])}>
      <Grid.Row>
        <Grid.Column wideSize={12} narrowSize={8}>
          <fast-div className={joinClassNames('gallery-options', isStacked && 'gallery-options-stacked')}>
            {(hasFilter || hasSort) && (
              <>
                <GalleryDropdowns {...dropdowns} />
                <Spacing size={2} />
              </>
            )}
            {managementRowButtons && <fast-div className="gallery-buttons">{managementRowButtons}</fast-div>}
          </fast-div>
          {banner}
        </Grid.Column>
      </Grid.Row>
    </NarrationGroup>
  );
}
