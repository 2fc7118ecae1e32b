import missingImage from '#assets/missing_image_asset.png';
import { useTimeoutFlag } from '#kit/shared/timeoutFlag';
import {
  type SeedTemplate,
  type SeedTemplatesData,
  seedTemplatesFacet,
} from '#runtime/catalogue/worldCreation';
import { useIsPaused } from '#runtime/facets/deferredMount';
import { shallowArrayEqualityCheck } from '#runtime/facets/equality';
import { useFacetMap, useFacetMemo } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { createStaticFacet } from '#runtime/facets/values';
import { useImagePreload } from './imagePreload';

/** The gallery waits so long for templates without a picture to get one. */
const PICTURES_MS = 1250;
const PRELOAD_LIMIT_MS = 8000;
const LOADING_MESSAGE_MS = 1500;
const ERROR_MS = 10_000;

const never = createStaticFacet(false as boolean);
const noTemplates: readonly SeedTemplate[] = [];

/** What the gallery can show now: nothing before the pictures are there, and no seed twice. */
export function shownTemplates(
  { templates, failedToFetch }: SeedTemplatesData,
  hasWaited: boolean,
): readonly SeedTemplate[] {
  const hasAllPictures = templates.every(({ image }) => image);
  if (failedToFetch || !(hasAllPictures || hasWaited)) return noTemplates;
  return templates.filter(
    ({ seedValue }, index) => templates.findIndex((each) => each.seedValue === seedValue) === index,
  );
}

/** The templates as the game finds them online, and how far that is. */
export function useSeedGallery() {
  const isPaused = useIsPaused();
  // the cards wait until the screen has come in
  const data = useFacetMap(
    (current) => (isPaused ? { ...current, templates: noTemplates } : current),
    [isPaused],
    [useSharedFacet(seedTemplatesFacet)],
  );
  const templates = useFacetMemo(shownTemplates, [], [data, useTimeoutFlag(never, PICTURES_MS)]);
  const isPreloading = useImagePreload(
    useFacetMap(
      (shown) => (shown.length ? [...shown.flatMap(({ image }) => image || []), missingImage] : []),
      [],
      [templates],
      shallowArrayEqualityCheck,
    ),
    PRELOAD_LIMIT_MS,
  );
  const isReady = useFacetMap(
    (current, preloads) => current.failedToFetch || (!preloads && current.templates.length > 0),
    [],
    [data, isPreloading],
  );
  return {
    templates,
    isReady,
    hasFailed: useFacetMap(
      ({ failedToFetch }, hasTimedOut) => failedToFetch || hasTimedOut,
      [],
      [data, useTimeoutFlag(isReady, ERROR_MS)],
    ),
    isSlow: useFacetMap(
      (hasTimedOut, preloads) => hasTimedOut && preloads,
      [],
      [useTimeoutFlag(isReady, LOADING_MESSAGE_MS), isPreloading],
    ),
  };
}
