/*
 * Joins the press, hover, narration and sound hooks to one element and one node of the focus tree.
 * Element events go through a single handler to the press and hover hooks, while the focus tree
 * calls the same select action and the direction handlers. The resulting hovered, pressed, focused
 * and disabled facets meet again in the class names and the tooltip. The disabled and hidden props
 * are wrapped once, and every hook gets those same facets or refs to them.
 */
import { type ReactNode, type RefObject, useContext, useLayoutEffect, useMemo, useRef } from 'react';
import { batch } from '../../runtime/facets/batch';
import {
  type FacetOr,
  useFacetEffect,
  useFacetMap,
  useFacetRef,
  useFacetUnwrap,
  useFacetWrap,
} from '../../runtime/facets/hooks';
import { useLatestCallback } from '../../runtime/facets/latestCallback';
import type { Facet } from '../../runtime/facets/values';
import { type FocusNodeProperties, useFocusNode } from '../../runtime/focusNode';
import type { Style } from '../../runtime/renderer/jsx-runtime';
import { InteractionStateOverrideContext } from '../../runtime/services/interactionStateOverride';
import { InteractiveTooltip } from '../../runtime/services/tooltips';
import type { DirectionHandlers } from '../engine/tree';
import { FocusOrigin } from '../enums';
import { InputMethodContext, useIsLastInputFocus } from '../inputContexts';
import { ChildFocusableMountedContext } from './childFocusables';
import { composeClassNames } from './interactionClassNames';
import { type HoverProps, useHover } from './interactiveHover';
import { type NarrationProps, useControlNarration } from './interactiveNarration';
import { type ElementHandlers, type PressProps, usePress } from './interactivePress';
import { type SoundName, useSoundWhile } from './soundEffect';
import './interactivePrimitive.css';

type ClassName = FacetOr<string | undefined>;

interface ElementProps {
  children?: ReactNode;
  /** "span" for links inside a text. */
  tag?: string | undefined;
  style?: Style | undefined;
  className?: ClassName;
  'data-testid'?: FacetOr<string | undefined>;
  innerRef?: RefObject<HTMLElement | null> | undefined;
}

export interface InteractivePrimitiveProps
  extends ElementProps,
    PressProps,
    HoverProps,
    NarrationProps,
    DirectionHandlers {
  classNameHovered?: ClassName;
  classNamePressed?: ClassName;
  /** Without it the control shows no focus. */
  classNameFocused?: ClassName;
  classNameDisabled?: ClassName;
  /** While it holds an element, that one is focused in place of the control's own. */
  focusRefOverride?: RefObject<HTMLElement | null> | undefined;
  nodeIdRef?: RefObject<number | null> | undefined;
  disabled?: FacetOr<boolean> | undefined;
  hidden?: FacetOr<boolean> | undefined;
  /** Navigation passes it by; pointers reach it. */
  nonFocusable?: FacetOr<boolean> | undefined;
  disableScrollIntoView?: FacetOr<boolean> | undefined;
  gamepadAlias?: FacetOr<string | undefined>;
  /** For the game's tools; the page doesn't read it. */
  focusGridIndex?: FacetOr<number> | undefined;
  /** What the legend says of the select button. */
  inputLegend?: FacetOr<string | false | undefined>;
  tooltip?: FacetOr<string | undefined>;
  soundEffectFocused?: SoundName;
  onFocusChanged?: ((isFocused: boolean) => void) | undefined;
}

/** The base of everything that can be focused and pressed, by any device. */
export function InteractivePrimitive(props: InteractivePrimitiveProps) {
  const { children, tag, innerRef, tooltip, focusRefOverride } = props;
  const ownRef = useRef<HTMLElement>(null);
  // The caller's ref takes the place of the own one, so there is one ref to the element, whoever
  // made it.
  const elementRef = innerRef ?? ownRef;
  const input = useContext(InputMethodContext);
  const disabled = useFacetWrap(props.disabled ?? false);
  const hidden = useFacetWrap(props.hidden ?? false);
  const isDisabled = useFacetRef(disabled, true);
  const isHidden = useFacetRef(hidden, true);

  const press = usePress(props, isDisabled);
  // A getter, so each read looks again: an override that gets its element later is used from then
  // on, and the control's own element returns once the override is null. The object itself stays
  // the same between renders.
  const focusRef = useMemo(
    () => ({
      get current() {
        return focusRefOverride?.current ?? elementRef.current;
      },
    }),
    [focusRefOverride, elementRef],
  );
  // Selecting from the focus tree runs press.select, the action of the hook that also handles
  // clicks and touches.
  const { isFocused, onFocus } = useFocusNode(
    useNodeProperties(props, disabled, hidden),
    useLatestCallback(press.select),
    focusRef,
    props.nodeIdRef,
  );
  useSoundWhile(isFocused, props.soundEffectFocused);
  const { narrate, stopNarration } = useControlNarration(props, isFocused);
  const hover = useHover(props, {
    isDisabled,
    isHidden,
    isFocused,
    // Focus gained by hovering is marked as coming from a pointer.
    takeFocus: () => onFocus(FocusOrigin.PointerInput),
    narrate,
    stopNarration,
  });

  // The event's type is the key into both tables: a mousemove runs the handler of that name in
  // each table that has one, and other tables are passed over. Press handlers run before hover
  // handlers, and the batch holds the facet changes of both.
  const handle = useLatestCallback((event: Event) =>
    batch(() => {
      for (const handlers of [press.handlers, hover.handlers])
        (handlers[event.type as keyof ElementHandlers] as ((event: Event) => void) | undefined)?.(event);
    }),
  );
  // Double clicks are listened for on the element itself, as the tag below gets no prop for them.
  // The element is kept in a constant so that the cleanup removes the listener from the one it was
  // added to, even if the ref has changed by then.
  useLayoutEffect(() => {
    const element = elementRef.current;
    element?.addEventListener('dblclick', handle);
    return () => element?.removeEventListener('dblclick', handle);
  }, [elementRef, handle]);

  const tellMounted = useContext(ChildFocusableMountedContext);
  // Tells the surrounding container that it has a usable child, on mounting and again whenever the
  // control stops being disabled or hidden.
  useFacetEffect(
    (isOff, isGone) => (isOff || isGone ? undefined : tellMounted()),
    [tellMounted],
    [disabled, hidden],
  );

  const Tag = tag === 'span' ? 'fast-span' : 'fast-div';
  return (
    <Tag
      ref={elementRef}
      className={useStateClassNames(props, {
        hovered: hover.hovered,
        pressed: press.pressed,
        isFocused,
        disabled,
      })}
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

/**
 * Builds the record by which the focus tree knows the control. An empty or false legend becomes
 * undefined. A control that is nonFocusable is given to the tree as hidden, while the hover hook
 * is told only of the real hidden prop; that is how navigation passes it by and pointers still
 * reach it.
 */
function useNodeProperties(
  props: InteractivePrimitiveProps,
  disabled: Facet<boolean>,
  hidden: Facet<boolean>,
): Facet<FocusNodeProperties> {
  const { gamepadAlias, inputLegend, nonFocusable = false, disableScrollIntoView = false } = props;
  // one record for the control's life: the node must not register again because a handler is new
  const onFocusChanged = useLatestCallback((hasFocus: boolean) => props.onFocusChanged?.(hasFocus));
  // Looks the handler up at the moment of the press, so a handler from a later render is used
  // without a new record. A direction without a handler does nothing here.
  const press = useLatestCallback((direction: keyof DirectionHandlers) => props[direction]?.());
  return useFacetMap(
    (alias, legend, isDisabled, isHidden, isSkipped, isLeftInPlace) => ({
      alias,
      inputLegend: legend || undefined,
      disabled: isDisabled,
      hidden: isHidden || isSkipped,
      disableScrollIntoView: isLeftInPlace,
      onFocusChanged,
      onLeft: () => press('onLeft'),
      onRight: () => press('onRight'),
      onUp: () => press('onUp'),
      onDown: () => press('onDown'),
    }),
    [onFocusChanged, press],
    [
      useFacetWrap(gamepadAlias),
      useFacetWrap(inputLegend),
      disabled,
      hidden,
      useFacetWrap(nonFocusable),
      useFacetWrap(disableScrollIntoView),
    ],
  );
}

interface InteractionFacets {
  hovered: Facet<boolean>;
  pressed: Facet<boolean>;
  isFocused: Facet<boolean>;
  disabled: Facet<boolean>;
}

/**
 * Works out the class names from the real state and from an override that may come from above. An
 * override without a hovered value leaves the real one in force, but its press state replaces the
 * real one. Its focus can only add: true shows focus, anything else leaves the decision to the
 * real state.
 */
function useStateClassNames(
  props: InteractivePrimitiveProps,
  { hovered, pressed, isFocused, disabled }: InteractionFacets,
): Facet<string> {
  const override = useContext(InteractionStateOverrideContext);
  // A control without onClick never looks pressed, not even when the override says so.
  const canBePressed = props.onClick !== undefined;
  // The last five facets arrive as names and are spread into composeClassNames, so their order
  // must match its parameters. Focus shows only if the last input was one that moves focus:
  // hasFocus true with byFocusInput false gives no focused class, unless the override asks for it.
  return useFacetMap(
    (isHovered, isPressed, hasFocus, byFocusInput, isDisabled, ...names) =>
      composeClassNames(
        {
          hovered: override?.hovered ?? isHovered,
          pressed: canBePressed && (override ? override.pressState === 'pressed' : isPressed),
          focused: (hasFocus && byFocusInput) || override?.focused === true,
          disabled: isDisabled,
        },
        ...names,
      ),
    [override, canBePressed],
    [
      hovered,
      pressed,
      isFocused,
      useIsLastInputFocus(),
      disabled,
      useFacetWrap(props.className),
      useFacetWrap(props.classNameHovered),
      useFacetWrap(props.classNamePressed),
      useFacetWrap(props.classNameFocused),
      useFacetWrap(props.classNameDisabled),
    ],
  );
}

export interface MaybeInteractiveProps extends InteractivePrimitiveProps {
  isInteractive: FacetOr<boolean>;
}

/** Interactive only while `isInteractive` is true; else a plain element with the same content. */
function MaybeInteractive({ isInteractive, ...props }: MaybeInteractiveProps) {
  const { tag, innerRef, className, style, children } = props;
  // Unwrapping renders again when the value changes. As the two results are different components,
  // React mounts the content anew on each switch, and state inside the children is lost.
  if (useFacetUnwrap(isInteractive) === true) return <InteractivePrimitive {...props} />;
  // Chosen as in the interactive form, so a link inside a text stays a span when it is switched
  // off. Handlers, state class names and the focus node are left out here.
  const Tag = tag === 'span' ? 'fast-span' : 'fast-div';
  return (
    <Tag ref={innerRef} className={className} style={style} data-testid={props['data-testid']}>
      {children}
    </Tag>
  );
}
InteractivePrimitive.Maybe = MaybeInteractive;
