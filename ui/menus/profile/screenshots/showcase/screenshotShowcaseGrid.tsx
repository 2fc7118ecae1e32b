/*
 * Draws a player's showcase as one large slot and two rows of two small ones, for looking or for
 * choosing. Each slot picks its own screenshot out of the one showcase facet and works out whether
 * it is filled, the next to fill, or merely empty. That state decides between a gallery item and
 * an empty placeholder, and whether the placeholder offers anything. A click goes back to the
 * owner of the grid with the slot number, and with the screenshot if there is one.
 */
import type { Size } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import type { Screenshot } from '#runtime/catalogue/progress';
import { UnwrapFacet } from '#runtime/facets/components';
import { type FacetOr, useFacetMap } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { ScreenshotGalleryItem } from '../container/screenshotGalleryItem';
import type { Showcase } from './showcase';
import './screenshotShowcaseGrid.css';

/** The first is the featured one's. */
const SLOT_COUNT = 5;

/**
 * Slots count from 0, the featured one. The showcase route hands the alias of slot 0 to its scroll
 * view as the place for focus, so both sides have to build the name here.
 */
export const showcaseItemAlias = (slot: number): string => `showcase-grid-item-${slot}`;

interface ScreenshotShowcaseGridProps {
  /** Whether the player only looks at the slots, or chooses what stands in them. */
  variant: 'view' | 'manage';
  showcase: Facet<Showcase>;
  /** Stands in the first slot while no screenshot is featured. */
  featuredScreenshotEmptyImgSrc: Facet<string>;
  /**
   * Concerns slot 0 whether it is filled or not.
   */
  showFeaturedSpinner?: FacetOr<boolean>;
  /**
   * Shown in the next free small slot only, not in the empty ones after it.
   */
  showEmptyShowcasedSpinner?: FacetOr<boolean>;
  /** An empty slot has no screenshot. */
  onScreenshotSlotClick(slot: number, screenshot?: Screenshot): void;
}

/** The screenshots that a player shows to others: a large one and four small ones. */
export function ScreenshotShowcaseGrid(props: ScreenshotShowcaseGridProps) {
  const { t } = useTranslation('ScreenshotShowcaseGrid.narration');
  const isNarrow = useBreakpoint() === 'narrow';
  // Only the four small slots get this override; the featured one is drawn without it at any
  // width.
  const aspectRatio = isNarrow ? undefined : { width: 16, height: 9.4 };
  // Takes the first of two neighbouring slots: row(1) draws slots 1 and 2, row(3) draws 3 and 4.
  const row = (first: number) => (
    <fast-div className="showcase-row">
      <Slot {...props} slot={first} aspectRatio={aspectRatio} />
      <Spacing size={2} />
      <Slot {...props} slot={first + 1} aspectRatio={aspectRatio} />
    </fast-div>
  );
  return (
    <NarrationGroup
      text={joinNarration([t('.gridTitle'), t('.gridRole'), props.variant === 'manage' && t('.gridHint')])}
    >
      <fast-div className={joinClassNames('showcase-grid', isNarrow && 'showcase-grid-narrow')}>
        <fast-div className="showcase-featured">
          <Slot {...props} slot={0} />
        </fast-div>
        <Spacing size={2} />
        <fast-div className="showcase-others">
          {row(1)}
          <Spacing size={2} />
          {row(3)}
        </fast-div>
      </fast-div>
    </NarrationGroup>
  );
}

interface SlotProps extends ScreenshotShowcaseGridProps {
  slot: number;
  aspectRatio?: Size | undefined;
}

/**
 * Small slots are shifted by one against the list: slot 1 reads others[0] and slot 4 reads
 * others[3]. Past the end of the list the result is undefined, which means an empty slot.
 */
const screenshotInSlot = ({ featured, others }: Showcase, slot: number) =>
  slot === 0 ? featured : others[slot - 1];

function Slot({ slot, aspectRatio, ...grid }: SlotProps) {
  const { variant, showcase, onScreenshotSlotClick } = grid;
  const { t } = useTranslation('ScreenshotShowcaseGrid.narration');
  const hint = t(slot === 0 ? '.featuredScreenshotHint' : '.showcasedScreenshotHint');
  const isFeatured = slot === 0;
  const screenshot = useFacetMap((all) => screenshotInSlot(all, slot) ?? NO_VALUE, [slot], [showcase]);
  // Holds just one of three words, so when one screenshot replaces another the state stays
  // 'filled' and the new picture arrives through the screenshot facet.
  const state = useFacetMap(
    (all) => {
      if (screenshotInSlot(all, slot)) return 'filled';
      // With two small screenshots, others.length + 1 is 3: slot 3 is next and slot 4 stays empty.
      // The featured slot, when it has nothing, is next however many others there are.
      return isFeatured || slot === all.others.length + 1 ? 'next' : 'empty';
    },
    [slot, isFeatured],
    [showcase],
  );
  const place = {
    index: slot,
    length: SLOT_COUNT,
    gamepadAlias: showcaseItemAlias(slot),
    imageAspectRatioOverride: aspectRatio,
  };
  return (
    <fast-div className="showcase-slot">
      <UnwrapFacet data={state}>
        {(current) =>
          current === 'filled' ? (
            <ScreenshotGalleryItem
              {...place}
              screenshot={screenshot}
              variant={variant}
              loading={isFeatured && grid.showFeaturedSpinner}
              narrationSuffix={variant === 'manage' ? hint : ''}
              onScreenshotClicked={(shown) => onScreenshotSlotClick(slot, shown)}
            />
          ) : (
            <ScreenshotGalleryItem.Empty
              {...place}
              variant={current === 'next' ? variant : 'view'}
              loading={
                current === 'next' && (isFeatured ? grid.showFeaturedSpinner : grid.showEmptyShowcasedSpinner)
              }
              narrationSuffix={variant === 'manage' && current === 'next' ? hint : ''}
              imgSrc={isFeatured ? grid.featuredScreenshotEmptyImgSrc : undefined}
              featured={isFeatured}
              onClick={() => onScreenshotSlotClick(slot)}
            />
          )
        }
      </UnwrapFacet>
    </fast-div>
  );
}
