/*
 * Builds the element that takes focus, presses, hovering and narration, and joins the hooks for
 * these. Events of the element go through one handler to the press table and then to the hover
 * table, while the focus tree calls the press code's `select` for the select button. The resulting
 * states `hovered`, `pressed` and `isFocused` are facets, which feed the class names, the tooltip,
 * the sound and the narration. `InteractivePrimitive.Maybe` swaps all this for a plain element
 * while it is not wanted.
 */
import { type ReactNode, type RefObject, useContext, useLayoutEffect, useMemo, useRef } from 'react';
import type { DirectionHandler, DirectionHandlers } from '#focus/engine/tree';
import { type FocusNodeProperties, useFocusNode } from '#focus/focusNode';
import { batch } from '#runtime/facets/batch';
import { currentValue, useKeptCurrent } from '#runtime/facets/currentValue';
import { type FacetOr, useFacetEffect, useFacetUnwrap, useFacetWrap } from '#runtime/facets/hooks';
import { useLatestCallback } from '#runtime/facets/latestCallback';
import { useMappedSettings } from '#runtime/facets/mappedSettings';
import { mapKnownFacets } from '#runtime/facets/mapping';
import type { Facet } from '#runtime/facets/values';
import type { ClassName } from '#runtime/renderer/classNames';
import type { Style } from '#runtime/renderer/jsx-runtime';
import { InputMethodContext, useIsLastInputFocus } from '#runtime/services/devices/deviceContexts';
import { FocusOrigin } from '#runtime/services/devices/focusOrigin';
import { InteractionStateOverrideContext } from '#runtime/services/interactionStateOverride';
import { InteractiveTooltip } from '#runtime/services/tooltips/tooltips';
import { ChildFocusableMountedContext } from './childFocusables';
import { type SoundName, useSoundWhile } from './currentSound';
import { composeClassNames } from './interactionClassNames';
import { type HoverProps, useHover } from './interactiveHover';
import { type NarrationProps, useControlNarration } from './interactiveNarration';
import { type Conditions, type ElementHandlers, type PressProps, usePress } from './interactivePress';
import './interactivePrimitive.css';

interface ElementProps {
  children?: ReactNode;
  /** "span" for links inside a text. */
  tag?: string;
  style?: Style;
  className?: ClassName;
  'data-testid'?: FacetOr<string | undefined>;
  innerRef?: RefObject<HTMLElement | null>;
}

/**
 * One props object goes whole to the press, hover and narration hooks, which pick their own names
 * from it, so a name must mean the same in all of these interfaces.
 */
export interface InteractivePrimitiveProps
  extends ElementProps,
    PressProps,
    HoverProps,
    NarrationProps,
    DirectionHandlers {
  classNameHovered?: ClassName;
  /**
   * Has no effect without `onClick`, since the control then doesn't show as pressed.
   */
  classNamePressed?: ClassName;
  /** Without it the control shows no focus. */
  classNameFocused?: ClassName;
  /**
   * A value equal to `interactiveDisabledClass` is not added a second time.
   */
  classNameDisabled?: ClassName;
  /** While it holds an element, that one is focused in place of the control's own. */
  focusRefOverride?: RefObject<HTMLElement | null>;
  nodeIdRef?: RefObject<number | null>;
  disabled?: FacetOr<boolean>;
  hidden?: FacetOr<boolean>;
  /** Navigation passes it by; pointers reach it. */
  nonFocusable?: FacetOr<boolean>;
  disableScrollIntoView?: FacetOr<boolean>;
  gamepadAlias?: FacetOr<string | undefined>;
  /** For the game's tools; the page doesn't read it. */
  focusGridIndex?: FacetOr<number>;
  /** What the legend says of the select button. */
  inputLegend?: FacetOr<string | false | undefined>;
  tooltip?: FacetOr<string | undefined>;
  soundEffectFocused?: SoundName;
  onFocusChanged?: (isFocused: boolean) => void;
}

/** Those that elements have no property for. */
const otherEvents = ['dblclick', 'touchcancel'];

/** The base of everything that can be focused and pressed, by any device. */
export function InteractivePrimitive(props: InteractivePrimitiveProps) {
  const { children, tag, innerRef, tooltip, focusRefOverride } = props;
  const ownRef = useRef<HTMLElement>(null);
  const elementRef = innerRef ?? ownRef;
  const input = useContext(InputMethodContext);
  const { disabled = false, hidden = false } = props;
  const { isLastInputMouse, isLastInputTouch } = input;
  const { pressDuration, delayedClick, soundEffectPressed, soundEffectHovered } = props;
  // Handlers ask for these values when an event comes, through `currentValue` or `get`, and not by
  // rendering. A further prop that is read in this way belongs in this list.
  useKeptCurrent(
    disabled,
    hidden,
    isLastInputMouse,
    isLastInputTouch,
    pressDuration,
    delayedClick,
    soundEffectPressed,
    soundEffectHovered,
  );
  const conditions: Conditions = {
    // also while the game has not told yet: no value is no false
    isDisabled: () => Boolean(currentValue(disabled)),
    isHidden: () => Boolean(currentValue(hidden)),
    // Compared with `true`, so that a device not known yet counts as neither mouse nor touch.
    byMouse: () => isLastInputMouse.get() === true,
    byTouch: () => isLastInputTouch.get() === true,
  };

  const press = usePress(props, conditions);
  const focusRef = useMemo(
    () => ({
      // A getter, because the override can gain or lose its element without a render; each read
      // picks the element that is there at that moment.
      get current() {
        return focusRefOverride?.current ?? elementRef.current;
      },
    }),
    [focusRefOverride, elementRef],
  );
  const { isFocused, onFocus } = useFocusNode(
    useNodeProperties(props),
    useLatestCallback(press.select),
    focusRef,
    props.nodeIdRef,
  );
  useSoundWhile(isFocused, props.soundEffectFocused);
  const { narrate, stopNarration } = useControlNarration(props, isFocused);
  const hover = useHover(props, conditions, {
    isFocused,
    // Marks the focus as coming from a pointer. `useHover` calls `narrate` itself when a control
    // becomes the innermost, before it asks for the focus.
    takeFocus: () => onFocus(FocusOrigin.PointerInput),
    narrate,
    stopNarration,
  });

  // Looks up the event's type in both tables, within one batch of facet changes. Press comes
  // first: `mouseleave` stands in both, so the pressed look is cleared before the hover ends. A
  // type that a table lacks is skipped.
  const handle = useLatestCallback((event: Event) =>
    batch(() => {
      for (const handlers of [press.handlers, hover.handlers])
        (handlers[event.type as keyof ElementHandlers] as ((event: Event) => void) | undefined)?.(event);
    }),
  );
  useLayoutEffect(() => {
    // Kept in a constant, so that the cleanup removes the listeners from the element that got
    // them, even if the ref has been emptied or refilled since.
    const element = elementRef.current;
    for (const name of otherEvents) element?.addEventListener(name, handle);
    return () => {
      for (const name of otherEvents) element?.removeEventListener(name, handle);
    };
  }, [elementRef, handle]);

  const tellMounted = useContext(ChildFocusableMountedContext);
  // What `tellMounted` returns serves as the effect's cleanup, so a control that becomes disabled
  // or hidden leaves the count of the provider around it, and comes back when both are false.
  useFacetEffect(
    (isOff, isGone) => (isOff || isGone ? undefined : tellMounted()),
    [tellMounted],
    [useFacetWrap(disabled), useFacetWrap(hidden)],
  );

  // Any tag other than "span" gives a block element.
  const Tag = tag === 'span' ? 'fast-span' : 'fast-div';
  return (
    <Tag
      ref={elementRef}
      className={useStateClassNames(props, hover.hovered, press.pressed, isFocused)}
      style={props.style}
      data-testid={props['data-testid']}
      onClick={handle}
      onTouchStart={handle}
      onTouchMove={handle}
      onTouchEnd={handle}
      onMouseDown={handle}
      onMouseUp={handle}
      onMouseMove={handle}
      onMouseLeave={handle}
    >
      {tooltip !== undefined && (
        <InteractiveTooltip
          {...input}
          interactivePrimitiveRef={elementRef}
          tooltip={tooltip}
          isFocusedFacet={isFocused}
          isHoveredFacet={hover.hovered}
          isPressedFacet={press.pressed}
        />
      )}
      {children}
    </Tag>
  );
}

interface NodeSettings extends Pick<FocusNodeProperties, 'disableScrollIntoView' | 'onFocusChanged'> {
  gamepadAlias: string | undefined;
  inputLegend: string | false | undefined;
  disabled: boolean | undefined;
  hidden: boolean | undefined;
  nonFocusable: boolean | undefined;
  /**
   * One function for the four directions; its result is passed on to the focus tree.
   */
  press(direction: keyof DirectionHandlers): ReturnType<DirectionHandler>;
}

/**
 * `nonFocusable` becomes `hidden` for the focus tree alone: with `nonFocusable` true and `hidden`
 * false the node is hidden to navigation, while `isHidden` stays false and the mouse still hovers
 * the control. A legend of `false` or '' becomes undefined.
 */
const composeNode = ({ gamepadAlias, inputLegend, nonFocusable, press, ...node }: NodeSettings) => ({
  ...node,
  alias: gamepadAlias,
  inputLegend: inputLegend || undefined,
  hidden: node.hidden || nonFocusable,
  onLeft: () => press('onLeft'),
  onRight: () => press('onRight'),
  onUp: () => press('onUp'),
  onDown: () => press('onDown'),
});

/** What the focus tree knows of the control: a new record only for new settings, not for new handlers. */
function useNodeProperties(props: InteractivePrimitiveProps): FacetOr<FocusNodeProperties> {
  const { gamepadAlias, inputLegend, disabled, hidden, nonFocusable, disableScrollIntoView } = props;
  const onFocusChanged = useLatestCallback((hasFocus: boolean) => props.onFocusChanged?.(hasFocus));
  // The handler is looked up when the direction is pressed, so a control may gain or lose `onLeft`
  // without a new record. Without a handler the result is undefined.
  const press = useLatestCallback((direction: keyof DirectionHandlers) => props[direction]?.());
  return useMappedSettings(
    {
      gamepadAlias,
      inputLegend,
      disabled,
      hidden,
      nonFocusable,
      disableScrollIntoView,
      onFocusChanged,
      press,
    },
    composeNode,
  );
}

function useStateClassNames(
  props: InteractivePrimitiveProps,
  hovered: Facet<boolean>,
  pressed: Facet<boolean>,
  isFocused: Facet<boolean>,
): FacetOr<string> {
  // An override from the context can impose states that the devices have not caused.
  const override = useContext(InteractionStateOverrideContext);
  const byFocusInput = useIsLastInputFocus();
  // An override's `hovered: false` wins over the real state, as `??` passes over null and
  // undefined alone, whereas `focused: false` falls back to it through `||`. Forced focus also
  // sets `byFocusInput`, or it would stay unseen while the mouse is in use. `mapKnownFacets` lets
  // the class names appear while `disabled` has no value.
  return useMappedSettings(
    {
      hovered: override?.hovered ?? hovered,
      pressed: props.onClick !== undefined && (override ? override.pressState === 'pressed' : pressed),
      isFocused: override?.focused || isFocused,
      byFocusInput: override?.focused || byFocusInput,
      disabled: props.disabled ?? false,
      className: props.className,
      classNameHovered: props.classNameHovered,
      classNamePressed: props.classNamePressed,
      classNameFocused: props.classNameFocused,
      classNameDisabled: props.classNameDisabled,
    },
    composeClassNames,
    mapKnownFacets,
  );
}

interface MaybeInteractiveProps extends InteractivePrimitiveProps {
  isInteractive: FacetOr<boolean>;
}

/** Interactive only while `isInteractive` is true; else a plain element with the same content. */
function MaybeInteractive({ isInteractive, ...props }: MaybeInteractiveProps) {
  const { tag, innerRef, className, style, children } = props;
  // Anything but `true`, such as a value not known yet, gives the plain element. Since the two
  // branches render different components, a change between them mounts the children anew and their
  // state is lost.
  if (useFacetUnwrap(isInteractive) === true) return <InteractivePrimitive {...props} />;
  const Tag = tag === 'span' ? 'fast-span' : 'fast-div';
  return (
    <Tag ref={innerRef} className={className} style={style} data-testid={props['data-testid']}>
      {children}
    </Tag>
  );
}
InteractivePrimitive.Maybe = MaybeInteractive;
