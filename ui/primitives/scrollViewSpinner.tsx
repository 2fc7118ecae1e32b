/*
 * Shows a spinner in place of loading content and lets it fade when loading ends.
 * ScrollViewSpinner gives the loading facet to a Transition, whose state reaches the loading item;
 * the item uses it to release the focus at the start of the fade. When the Transition reports that
 * the item is unmounted, the tracker is drawn. While the spinner is focused or hovered, a timer
 * repeats the loading message.
 */
import { type ReactNode, useContext, useState } from 'react';
import { FocusGroup } from '#focus/focusGroup';
import { useFacetEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useNarrateText } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useScreenAnimationEnabled } from '#runtime/services/screenAnimation';
import { TranslationContext, useTranslation } from '#runtime/services/translation';
import { LoadingSpinner } from './image';
import { InteractivePrimitive } from './interactivePrimitive';
import { FocusOutline, focusOutlineClassName } from './layoutPrimitives';
import { Transition, type TransitionState } from './transition';
import './scrollViewSpinner.css';

/**
 * Time between the end of loading and the unmounting of the spinner, and so also the delay before
 * the tracker appears.
 */
const ANIMATION_MS = 500;
/**
 * The timer first fires after this time, so the first repeat comes 10 seconds after the spinner
 * got attention.
 */
const NARRATION_INTERVAL_MS = 10_000;
/**
 * The spinner is a control so that it can hold the focus, but a press on it has no effect.
 */
const doNothing = () => {};

/**
 * Also part of the scroll view's own properties, from where it is passed through to the spinner.
 */
export interface SpinnerLook {
  focusGridIndex?: number;
  padSpinnerVertically?: boolean;
  spinnerBackgroundColor?: string;
  showSpinnerBorder?: boolean;
}

interface LoadingItemProps extends SpinnerLook {
  /**
   * The first entry is the status; 'exiting' is the one that matters here.
   */
  state: Facet<TransitionState>;
  /** Room that the spinner leaves at the start, in pixels. */
  offset: Facet<number>;
  horizontal?: boolean;
}

/** Takes the focus in place of a content that is still loading, and says so again and again. */
export function ScrollViewLoadingItem({
  state,
  offset,
  horizontal = false,
  focusGridIndex,
  padSpinnerVertically = false,
  spinnerBackgroundColor = 'rgba(0, 0, 0, 0.4)',
  showSpinnerBorder = true,
}: LoadingItemProps) {
  const { t } = useTranslation('ScrollView');
  const { isRtl } = useContext(TranslationContext);
  // The side where the content begins: a header 60 px high gives topPX 60. A horizontal view
  // counts from the left, or from the right in a language written from right to left.
  const start = !horizontal ? 'topPX' : isRtl ? 'rightPX' : 'leftPX';
  const { narrateText } = useNarrateText();
  const [isFocused, setIsFocused] = useFacetState(false);
  const [isHovered, setIsHovered] = useFacetState(false);
  // Focus and hover are joined into one facet, so both together still run one timer. The cleanup
  // stops it when attention ends or the spinner is unmounted; without it the message would go on
  // after loading.
  useFacetEffect(
    (hasAttention) => {
      if (!hasAttention) return undefined;
      const timer = setInterval(() => narrateText(t('.loadingState')), NARRATION_INTERVAL_MS);
      return () => clearInterval(timer);
    },
    [narrateText, t],
    [useFacetMap((focused, hovered) => focused || hovered, [], [isFocused, isHovered])],
  );
  const className = useFacetMap(
    ([status], isAnimated) =>
      joinClassNames(
        'scroll-view-loading-item',
        padSpinnerVertically && 'scroll-view-loading-item-padded',
        showSpinnerBorder && 'scroll-view-loading-item-bordered',
        status === 'exiting' && 'scroll-view-loading-item-exiting',
        isAnimated && 'scroll-view-loading-item-animated',
      ),
    [padSpinnerVertically, showSpinnerBorder],
    [state, useScreenAnimationEnabled()],
  );
  const isExiting = useFacetMap(([status]) => status === 'exiting', [], [state]);
  return (
    // the content takes the focus back at once, not when the spinner has faded
    <FocusGroup disabled={isExiting}>
      <InteractivePrimitive
        className={className}
        classNameFocused={focusOutlineClassName}
        style={{ backgroundColor: spinnerBackgroundColor, [start]: offset }}
        hidden={isExiting}
        focusGridIndex={focusGridIndex}
        inputLegend={false}
        narrationText={joinNarration([t('.narrationScrollViewComponentType'), t('.loadingState')])}
        onClick={doNothing}
        onFocusChanged={setIsFocused}
        onHoverChanged={setIsHovered}
      >
        <FocusOutline inset />
        <LoadingSpinner />
      </InteractivePrimitive>
    </FocusGroup>
  );
}

/**
 * The state is left out because the Transition supplies it.
 */
export interface SpinnerProps extends Omit<LoadingItemProps, 'state'> {
  loading: Facet<boolean>;
  /** Drawn from the moment when the spinner has gone. */
  renderTracker?: (isCompleted: true) => ReactNode;
}

export function ScrollViewSpinner({ loading, renderTracker, ...item }: SpinnerProps) {
  // Nothing sets this back to false, so the tracker stays drawn even if loading begins again.
  const [isCompleted, setIsCompleted] = useState(false);
  return (
    <>
      <Transition
        visible={loading}
        unmountOnExit
        timeout={ANIMATION_MS}
        onStatusChange={(status) => status === 'unmounted' && setIsCompleted(true)}
      >
        {(state) => <ScrollViewLoadingItem {...item} state={state} />}
      </Transition>
      {isCompleted && renderTracker?.(true)}
    </>
  );
}
