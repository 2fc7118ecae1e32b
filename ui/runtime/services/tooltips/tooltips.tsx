/*
 * Lets components describe tooltip looks and ask for tooltips, through a registry that a host
 * supplies by context. A definition registers its look under an id and passes that id down; a
 * target below it puts the id into its requests, so that the host can find the look. Registration
 * runs in effects that follow facets, and cleanups withdraw it. For interactive controls a wrapper
 * mounts a target only while the control is touched, and chooses the signal that fits the last
 * input device.
 */
import {
  type ComponentType,
  createContext,
  type ReactNode,
  type RefObject,
  useContext,
  useEffect,
  useState,
} from 'react';
import { Mount } from '../../facets/components';
import { type FacetOr, useFacetEffect, useFacetMap, useFacetWrap } from '../../facets/hooks';
import type { Facet } from '../../facets/values';
import type { TooltipSpacing } from './tooltipPlacement';

export interface TooltipComponentProps {
  /** Goes to the element that the host places. */
  innerRef: (element: HTMLElement | null) => void;
  /**
   * The host passes a facet here, so a component must not count on a plain string.
   */
  text: FacetOr<string>;
}

export interface TooltipLook extends TooltipSpacing {
  TooltipComponent: ComponentType<TooltipComponentProps>;
}

/** A target that wants its tooltip shown. */
export interface TooltipRequest {
  text: string;
  /** Goes before the requests without it. */
  priority: boolean;
  targetElement: Element;
  /** The look's id. */
  componentId: number;
}

/**
 * A second call with the same id replaces the entry, so each component keeps one id while it is
 * mounted.
 */
export interface TooltipRegistry {
  updateComponentDefinition(id: number, look: TooltipLook): void;
  removeComponentDefinition(id: number): void;
  update(id: number, request: TooltipRequest): void;
  remove(id: number): void;
}

/**
 * With no host above, definitions and targets still render, but no tooltip comes of it.
 */
export const TooltipRegistryContext = createContext<TooltipRegistry>({
  updateComponentDefinition() {},
  removeComponentDefinition() {},
  update() {},
  remove() {},
});

/**
 * Ids count up from 0, so -1 belongs to no definition and finds no look.
 */
export const TooltipDefinitionIdContext = createContext(-1);

/**
 * One counter serves looks and requests alike. The state initializer keeps a component's id the
 * same over its renders.
 */
let nextId = 0;
const useTooltipId = () => useState(() => nextId++)[0];

interface TooltipDefinitionProps {
  margin?: FacetOr<number>;
  offset?: FacetOr<number>;
  maxWidth?: FacetOr<number>;
  TooltipComponent: ComponentType<TooltipComponentProps>;
  children?: ReactNode;
}

/** Gives the tooltips of everything below it their look. */
export function TooltipDefinition({
  margin = 0,
  offset = 0,
  maxWidth = 0,
  TooltipComponent,
  children,
}: TooltipDefinitionProps) {
  const { updateComponentDefinition, removeComponentDefinition } = useContext(TooltipRegistryContext);
  const id = useTooltipId();
  // A changed length registers the look again under the same id. The host looks it up on every
  // frame, so a tooltip on display takes the new spacing without a new request.
  useFacetEffect(
    (marginPx, offsetPx, maxWidthPx) =>
      updateComponentDefinition(id, {
        margin: marginPx,
        offset: offsetPx,
        maxWidth: maxWidthPx,
        TooltipComponent,
      }),
    [id, TooltipComponent, updateComponentDefinition],
    [useFacetWrap(margin), useFacetWrap(offset), useFacetWrap(maxWidth)],
  );
  // Kept apart from the effect above, so that a change of spacing does not remove the look in
  // between.
  useEffect(() => () => removeComponentDefinition(id), [id, removeComponentDefinition]);
  return <TooltipDefinitionIdContext value={id}>{children}</TooltipDefinitionIdContext>;
}

interface TooltipTargetProps {
  targetRef: RefObject<Element | null>;
  visible: FacetOr<boolean>;
  priority?: FacetOr<boolean>;
  text: FacetOr<string | null | undefined>;
}

/** Asks for a tooltip on the target while `visible` is true and there is a text. */
export function TooltipTarget({ targetRef, visible, priority = false, text }: TooltipTargetProps) {
  const { update, remove } = useContext(TooltipRegistryContext);
  const componentId = useContext(TooltipDefinitionIdContext);
  const id = useTooltipId();
  useFacetEffect(
    (isVisible, isPriority, shownText) => {
      // An empty text counts as none. Nothing has been registered in these cases, so there is no
      // cleanup to return.
      if (!isVisible || !shownText || !targetRef.current) return;
      update(id, { text: shownText, priority: isPriority, targetElement: targetRef.current, componentId });
      // Withdraws the request when `visible` turns false. A changed text is also removed and added
      // again, which puts it behind the other waiting requests.
      return () => remove(id);
    },
    [id, componentId, targetRef, update, remove],
    [useFacetWrap(visible), useFacetWrap(priority), useFacetWrap(text)],
  );
  return null;
}

interface InteractiveTooltipProps {
  interactivePrimitiveRef: RefObject<Element | null>;
  tooltip: FacetOr<string | null | undefined>;
  isFocusedFacet: Facet<boolean>;
  isHoveredFacet: Facet<boolean>;
  isPressedFacet: Facet<boolean>;
  isLastInputKeyboard: Facet<boolean>;
  isLastInputGamepad: Facet<boolean>;
  isLastInputTouch: Facet<boolean>;
}

/** The tooltip of a control: on focus, press or hover, as the last input device has it. */
export function InteractiveTooltip(props: InteractiveTooltipProps) {
  const { isFocusedFacet, isHoveredFacet, isPressedFacet } = props;
  // Covers each signal that the inner component may choose from, so that no tooltip is lost
  // because its target was not mounted.
  const isTouched = useFacetMap(
    (isFocused, isHovered, isPressed) => isFocused || isHovered || isPressed,
    [],
    [isFocusedFacet, isHoveredFacet, isPressedFacet],
  );
  return (
    // a page has hundreds of controls, and few of them are touched
    <Mount when={isTouched}>
      <TouchedTooltip {...props} />
    </Mount>
  );
}

function TouchedTooltip(props: InteractiveTooltipProps) {
  // Keyboard and gamepad come first and go by focus, then touch by press; otherwise hover decides.
  // A control that is hovered but not focused thus shows nothing while the last input was a key.
  const visible = useFacetMap(
    (isFocused, isHovered, isPressed, byKeyboard, byGamepad, byTouch) =>
      byKeyboard || byGamepad ? isFocused : byTouch ? isPressed : isHovered,
    [],
    [
      props.isFocusedFacet,
      props.isHoveredFacet,
      props.isPressedFacet,
      props.isLastInputKeyboard,
      props.isLastInputGamepad,
      props.isLastInputTouch,
    ],
  );
  // `priority` stays at its default of false, so a control's tooltip gives way to urgent ones.
  return <TooltipTarget targetRef={props.interactivePrimitiveRef} visible={visible} text={props.tooltip} />;
}
