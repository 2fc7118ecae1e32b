/*
 * Fills a box with a spinner and one looping film for each entry of touchControlSchemes, and shows
 * and plays the film of the selected scheme. The selection comes in as a facet that each
 * SchemeVideo compares with its own scheme; the result drives both the class name and the effect
 * that starts and pauses the film. The height of the box follows from its measured width.
 */
import { useRef } from 'react';
import { LoadingSpinner } from '#primitives/image';
import { optionsFacet, type TouchControlScheme } from '#runtime/catalogue/gameOptions';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useElementRect } from '#runtime/services/scale/elementSize';
import { useVisitEffect } from '#runtime/services/visit';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { touchControlSchemes } from './touchControlSchemes';
import './touchControlVideos.css';

interface SchemeVideoProps {
  src: string;
  scheme: TouchControlScheme;
  selected: Facet<TouchControlScheme>;
}

function SchemeVideo({ src, scheme, selected }: SchemeVideoProps) {
  const ref = useRef<HTMLVideoElement>(null);
  const isSelected = useFacetMap((current) => current === scheme, [scheme], [selected]);
  const mayPlay = useFacetMap(
    ({ playVideoInTouchControlSelectionScreen }) => playVideoInTouchControlSelectionScreen,
    [],
    [useSharedFacet(optionsFacet)],
  );
  // A change of the selection or of the option runs this again: the film that was playing is
  // paused by its cleanup, and the newly chosen one starts.
  useVisitEffect(
    (_visit, isShown, plays) => {
      const video = ref.current;
      // With the option off, the chosen film still gets its class but is not started, so there is
      // nothing to pause later.
      if (!video || !plays || !isShown) return undefined;
      // browsers let only silent films start by themselves
      video.muted = true;
      // Pausing keeps the position, so without this a film chosen a second time would go on from
      // where it stopped.
      video.currentTime = 0;
      // one that can't be played leaves the spinner behind it
      video.play().catch(() => {});
      return () => video.pause();
    },
    [],
    [isSelected, mayPlay],
  );
  return (
    <video
      ref={ref}
      src={src}
      loop
      className={useFacetMap(
        (isShown) => joinClassNames('touch-control-video', isShown && 'touch-control-video-shown'),
        [],
        [isSelected],
      )}
    />
  );
}

/**
 * Height as a share of the width: a box 500 pixels wide becomes 240 pixels high.
 */
const HEIGHT_OF_WIDTH = 0.48;

interface TouchControlVideosProps {
  selected: Facet<TouchControlScheme>;
  role: RoleName;
}

/** Shows how the selected controls play. */
export function TouchControlVideos({ selected, role }: TouchControlVideosProps) {
  const ref = useRef<HTMLElement>(null);
  const { background } = useColorTokens(role);
  return (
    <fast-div
      ref={ref}
      className={joinClassNames('touch-control-videos', background.base)}
      style={{ heightPX: useFacetMap(({ width }) => width * HEIGHT_OF_WIDTH, [], [useElementRect(ref)]) }}
    >
      <LoadingSpinner />
      {touchControlSchemes.map(({ name, scheme, video }) => (
        <SchemeVideo key={name} src={video} scheme={scheme} selected={selected} />
      ))}
    </fast-div>
  );
}
