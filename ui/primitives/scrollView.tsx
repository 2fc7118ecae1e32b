import { type ReactNode, type RefObject, useMemo, useRef } from 'react';
import { Landmark, type LandmarkProps } from '#focus/engine/landmark';
import { ScrollAxis } from '#focus/enums';
import { Mount } from '#runtime/facets/components';
import { everyFrame, nextFrame } from '#runtime/facets/frames';
import {
  type FacetOr,
  useFacetEffect,
  useFacetMap,
  useFacetState,
  useFacetWrap,
} from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useIsLastInputFocus, useIsLastInputTouch } from '#runtime/services/devices/deviceContexts';
import { PointerState, usePointerState } from '#runtime/services/devices/pointerState';
import { useIsNarrationEnabled } from '#runtime/services/narration/narration';
import { useScreenAnimationEnabled } from '#runtime/services/screenAnimation';
import {
  ChildFocusableMountedProvider,
  HasChildFocusableContext,
  useChildFocusables,
  useHasChildFocusable,
} from './childFocusables';
import { EmptyFocusable, type EmptyFocusableProps } from './emptyFocusable';
import { FocusOutline, focusOutlineClassName } from './layoutPrimitives';
import { Scrollbar, type ScrollbarProps } from './scrollbars';
import { useHasScrollbar } from './scrollOverflow';
import { ScrollViewSpinner, type SpinnerLook, type SpinnerProps } from './scrollViewSpinner';
import './scrollView.css';

/**
 * Focus settings handed on unchanged to the landmark around the content. The container, axis,
 * alias and scroll options are left out because ScrollView sets those itself.
 */
type LandmarkSettings = Pick<
  LandmarkProps,
  | 'delegateFocusByAlias'
  | 'delegateFocusFromMemory'
  | 'focusControlDisabled'
  | 'isGrid'
  | 'gridCellWidth'
  | 'gridCellHeight'
  | 'gridColumns'
  | 'gridRows'
  | 'gridCellSizeAuto'
>;

export interface ScrollViewProps
  extends LandmarkSettings,
    SpinnerLook,
    Pick<SpinnerProps, 'renderTracker'>,
    Omit<ScrollbarProps, 'scrollRef' | 'alwaysVisible' | 'isLoading'> {
  children?: ReactNode;
  /** Stands before the content, also while that is loading. */
  alwaysVisibleChildren?: ReactNode;
  /**
   * While true, the children stay mounted but hidden, and the focus goes to the spinner.
   */
  loading?: FacetOr<boolean>;
  /** The element that scrolls. */
  innerRef?: RefObject<HTMLElement | null>;
  /**
   * Names the landmark of the content, not the outer one that also holds spinner and bar.
   */
  gamepadAlias?: FacetOr<string | undefined>;
  /**
   * Loading has the same effect on the landmark, whatever is given here.
   */
  disabled?: FacetOr<boolean>;
  scrollIntoViewAlign?: string;
  scrollIntoViewSpeedFactor?: number;
  /** The right stick scrolls the content. */
  shouldScrollWithAnalog?: boolean;
  /** Let the pointer through. */
  disableScrolling?: FacetOr<boolean>;
  /** False: content without controls can't take the focus, even to be scrolled. */
  focusableWhenEmpty?: boolean;
  emptyFocusableGamepadAlias?: EmptyFocusableProps['gamepadAlias'];
  emptyFocusableNarrationText?: EmptyFocusableProps['narrationText'];
  /** Take no more room than the content needs. */
  flexShrinkWrapper?: boolean;
}

/** The length of the element, measured before every paint while something is loading; 0 when it is empty. */
function useLoadingOffset(
  elementRef: RefObject<HTMLElement | null>,
  isEmpty: boolean,
  isLoading: Facet<boolean>,
  horizontal: boolean,
) {
  const [offset, setOffset] = useFacetState(0);
  // A header may change its length while loading, and the spinner has to stay clear of it, so the
  // measuring repeats. Once loading ends a single measurement in the next frame is enough. Either
  // way the result of the frame call is returned as the cleanup, so a change of loading ends the
  // earlier measuring.
  useFacetEffect(
    (isOn) => {
      // each measurement makes the browser lay out the page
      if (isEmpty) {
        // A header that was 60 px long and is then removed would otherwise leave the spinner 60 px
        // too low.
        setOffset(0);
        return undefined;
      }
      const measure = () => {
        const element = elementRef.current;
        // With no element mounted the last offset stays as it is.
        if (element) setOffset(horizontal ? element.offsetWidth : element.offsetHeight);
      };
      return isOn ? everyFrame(measure) : nextFrame(measure);
    },
    [elementRef, isEmpty, horizontal, setOffset],
    [isLoading],
  );
  return offset;
}

/** The scrolling region of lists, pages and dialogs. */
export function ScrollView({
  children,
  alwaysVisibleChildren,
  loading = false,
  renderTracker,
  horizontal = false,
  innerRef,
  gamepadAlias,
  disabled = false,
  scrollIntoViewAlign = 'center',
  scrollIntoViewSpeedFactor,
  shouldScrollWithAnalog = true,
  disableScrolling = false,
  focusableWhenEmpty = true,
  emptyFocusableGamepadAlias,
  emptyFocusableNarrationText = false,
  flexShrinkWrapper = false,
  ...props
}: ScrollViewProps) {
  const wrapperRef = useRef<HTMLElement>(null);
  const ownRef = useRef<HTMLElement>(null);
  // Landmark, overflow check and bar must all look at the same element, so the caller's ref
  // replaces the own one completely.
  const scrollRef = innerRef ?? ownRef;
  const alwaysVisibleRef = useRef<HTMLElement>(null);
  const isLoading = useFacetWrap(loading);
  const offset = useLoadingOffset(
    alwaysVisibleRef,
    alwaysVisibleChildren === undefined,
    isLoading,
    horizontal,
  );

  const { hasChildFocusable, onChildFocusableMounted } = useChildFocusables();
  const isNarrationEnabled = useIsNarrationEnabled();
  const hasOverflow = useHasScrollbar(
    scrollRef,
    horizontal,
    props.floating || props.stopTrackingScrollDimensions,
  );
  const needsFocusable = useFacetMap(
    (hasOther, overflows) => focusableWhenEmpty && !hasOther && (isNarrationEnabled || overflows),
    [focusableWhenEmpty, isNarrationEnabled],
    [hasChildFocusable, hasOverflow],
  );
  // not only when all has loaded: a bar makes the content narrower, and all of it would be laid out again
  const needsScrollbar = useFacetMap((loads, overflows) => !loads || overflows, [], [isLoading, hasOverflow]);
  const [isEmptyFocused, setIsEmptyFocused] = useFacetState(false);
  const outlineClassName = useFacetMap(
    (isFocused, byFocusInput) =>
      joinClassNames(
        'scroll-view-outline',
        isFocused && byFocusInput && props.floating && focusOutlineClassName,
      ),
    [props.floating],
    [isEmptyFocused, useIsLastInputFocus()],
  );

  const axis = horizontal ? 'horizontal' : 'vertical';
  // Only undefined means no header; null counts as one and is measured like any other.
  const hasHeader = alwaysVisibleChildren !== undefined;
  // With a header the scroller also becomes inert while loading; without one only disableScrolling
  // does that. The held class needs a drag that is made by touch, so a mouse drag leaves it off.
  const scrollerClassName = useFacetMap(
    (isInert, loads, pointerState, byTouch) =>
      joinClassNames(
        `scroll-view-scroller scroll-view-scroller-${axis}`,
        (isInert || (loads && hasHeader)) && 'scroll-view-scroller-inert',
        pointerState === PointerState.DRAGGING && byTouch && 'scroll-view-scroller-held',
      ),
    [axis, hasHeader],
    [useFacetWrap(disableScrolling), isLoading, usePointerState(), useIsLastInputTouch()],
  );
  // Hidden by class and not unmounted: the children keep their state, and their size still counts
  // for the overflow while loading.
  const contentClassName = useFacetMap(
    (isHidden, isAnimated) =>
      joinClassNames(
        `scroll-view-content scroll-view-content-${axis}`,
        isHidden && 'scroll-view-content-hidden',
        isAnimated && 'scroll-view-content-animated',
      ),
    [axis],
    [isLoading, useScreenAnimationEnabled()],
  );
  // Turning off the content's landmark is what leaves the spinner as the place for the focus; when
  // loading ends, the rows can be reached again at once.
  const isDisabled = useFacetMap((isOff, loads) => isOff || loads, [], [useFacetWrap(disabled), isLoading]);
  // Kept as the same object until one of the three values changes, so a render alone does not look
  // like new options to the landmark.
  const scrollOptions = useMemo(
    () => ({ scrollIntoViewAlign, scrollIntoViewSpeedFactor, shouldScrollWithAnalog }),
    [scrollIntoViewAlign, scrollIntoViewSpeedFactor, shouldScrollWithAnalog],
  );

  // the parts take what is theirs of the remaining properties
  return (
    <ChildFocusableMountedProvider onChildFocusableMounted={onChildFocusableMounted}>
      <HasChildFocusableContext value={hasChildFocusable}>
        <Landmark containerRef={wrapperRef} focusControlDisabled={props.focusControlDisabled}>
          <fast-div
            ref={wrapperRef}
            className={joinClassNames(
              'scroll-view',
              horizontal && 'scroll-view-horizontal',
              flexShrinkWrapper && 'scroll-view-shrinking',
            )}
          >
            <ScrollViewSpinner
              {...props}
              loading={isLoading}
              offset={offset}
              horizontal={horizontal}
              renderTracker={renderTracker}
            />
            <Mount when={needsFocusable}>
              <fast-div className={outlineClassName}>
                <FocusOutline inset />
              </fast-div>
            </Mount>
            <Landmark
              {...props}
              containerRef={scrollRef}
              disabled={isDisabled}
              alias={gamepadAlias}
              scrollAxis={horizontal ? ScrollAxis.HORIZONTAL : ScrollAxis.VERTICAL}
              scrollOptions={scrollOptions}
            >
              <fast-div ref={scrollRef} className={scrollerClassName} data-testid="scroll-view">
                <fast-div ref={alwaysVisibleRef} className="scroll-view-always-visible">
                  {alwaysVisibleChildren}
                </fast-div>
                <fast-div className={contentClassName}>
                  {children}
                  <Mount when={needsFocusable}>
                    <EmptyFocusable
                      gamepadAlias={emptyFocusableGamepadAlias}
                      narrationText={emptyFocusableNarrationText}
                      onFocusChanged={setIsEmptyFocused}
                    />
                  </Mount>
                </fast-div>
              </fast-div>
            </Landmark>
            <Mount when={needsScrollbar}>
              <Scrollbar
                {...props}
                isLoading={isLoading}
                scrollRef={scrollRef}
                horizontal={horizontal}
                alwaysVisible={isEmptyFocused}
              />
            </Mount>
          </fast-div>
        </Landmark>
      </HasChildFocusableContext>
    </ChildFocusableMountedProvider>
  );
}

/** Tells its owner whether the scroll view around it holds anything that can be focused. */
function SiblingState({ callback }: { callback: (hasChildFocusable: boolean) => void }) {
  // The callback is a dependency, so a function made anew in each render runs the effect again
  // each time; pass a stable one. The component must stand among the children of a scroll view,
  // whose context it reads.
  useFacetEffect(callback, [callback], [useHasChildFocusable()]);
  return null;
}

// Hung on the component, so that whoever imports ScrollView has these two at hand as well.
ScrollView.useHasScrollbar = useHasScrollbar;
ScrollView.SiblingState = SiblingState;
