/*
 * Covers the screen with a logo, a progress bar and the current message, and reads that message
 * aloud. All of it follows the game's progress tracker, which is split into one facet for the text
 * and one for the bar. A new percentage thus moves the bar without the same message being read
 * again.
 */
import logo from '#assets/brickmoor-logo.png';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { ProgressBar } from '#controls/progressBar/progressBar';
import { PixelImage } from '#kit/icons/pixelImage';
import { Overlay } from '#kit/layout/overlay';
import { EmptyFocusable } from '#primitives/emptyFocusable';
import { Text } from '#primitives/text';
import { progressTrackerFacet } from '#runtime/catalogue/progress';
import { useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useNarrateText } from '#runtime/services/narration/narration';
import { useIsRouteActive } from '#runtime/services/routing';
import { useSafeZone } from '#runtime/services/scale/safeZone';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import './progressScreenRoute.css';

/** Tells how far the game has come with something that takes long. */
export function ProgressScreenRoute() {
  const tracker = useSharedFacet(progressTrackerFacet);
  const message = useFacetMap(({ progressMessage }) => progressMessage, [], [tracker]);
  const fraction = useFacetMap(({ progressPercentage }) => progressPercentage, [], [tracker]);
  // Messages may follow within a fraction of a second. As they are not interruptible, a new one
  // does not cut off the one before.
  const { narrateText } = useNarrateText({ interruptible: false });
  useFacetEffect(
    (text, isShown) => {
      // Messages that arrive while another route is active stay silent. As the active state is a
      // facet of the effect too, returning to the screen reads the message of that moment.
      if (isShown) narrateText(text);
    },
    [narrateText],
    [message, useIsRouteActive()],
  );
  // The safe zone becomes padding, so the content keeps off the edges while the overlay still
  // covers them.
  const { top, bottom, left, right } = useSafeZone();
  const { background, border } = useColorTokens('neutral');
  // Nothing on this screen can be pressed; EmptyFocusable is there to take the focus.
  return (
    <Overlay role="neutral80">
      <fast-div className="progress-screen" style={{ padding: `${top}px ${right}px ${bottom}px ${left}px` }}>
        <PixelImage src={logo} minWidth={200} minHeight={35} className="progress-screen-part" />
        <fast-div className="progress-screen-part">
          <ProgressBar percentage={fraction} />
        </fast-div>
        <fast-div
          className={joinClassNames(
            'progress-screen-part progress-screen-message',
            background.base,
            border.base,
          )}
        >
          <Text type="body" align="center">
            {message}
          </Text>
        </fast-div>
        <InputLegend.Space />
      </fast-div>
      <EmptyFocusable />
    </Overlay>
  );
}
