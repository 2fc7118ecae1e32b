/*
 * Registers an element as an item of the focus tree and tells through a facet whether it has the
 * focus. A layout effect puts the node and its shortcut for the A button under one id, again after
 * each change of the properties, and then reads the focus state back from the tree. Between such
 * changes the node's own focus and blur callbacks keep the facet current. A focusin event from the
 * DOM and the returned onFocus both ask for the focus by that same id.
 */
import { type RefObject, useContext, useLayoutEffect } from 'react';
import { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { type FacetOr, useFacetLayoutEffect, useFacetState, useFacetWrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { FocusNavigationModeContext } from '#runtime/services/devices/focusNavigationMode';
import { FocusOrigin } from '#runtime/services/devices/focusOrigin';
import { useSetFocus } from './contexts';
import { useGridPlace } from './engine/gridPlace';
import { useNodePlace } from './engine/nodePlace';
import type { DirectionHandlers } from './engine/tree';
import { FocusNodeType } from './enums';

export interface FocusNodeProperties extends DirectionHandlers {
  readonly alias?: string;
  readonly disabled?: boolean;
  readonly hidden?: boolean;
  readonly scrollIntoViewSpeedFactor?: number;
  readonly scrollIntoViewAlign?: string;
  readonly scrollIntoViewOffset?: number;
  readonly disableScrollIntoView?: boolean;
  readonly onFocusChanged?: (isFocused: boolean) => void;
  /** What the A button does here, as the legend tells it. */
  readonly inputLegend?: string;
}

interface FocusNodeHandle {
  isFocused: Facet<boolean>;
  /** Moves focus to the node. */
  onFocus(origin?: FocusOrigin): void;
}

/** Makes an element focusable; `onSelect` is what the A button does on it. */
export function useFocusNode(
  properties: FacetOr<FocusNodeProperties>,
  onSelect: () => void,
  elementRef: RefObject<Element | null>,
  idRef?: RefObject<number | null>,
): FocusNodeHandle {
  const { api, id, putNode } = useNodePlace();
  const setFocus = useSetFocus();
  // Written during render, so the owner of the ref can use the id in its own effects.
  if (idRef) idRef.current = id;
  const [isFocused, setIsFocused] = useFacetState(false);

  useFacetLayoutEffect(
    ({
      alias,
      disabled = false,
      hidden = false,
      scrollIntoViewSpeedFactor: scrollSpeedFactor,
      scrollIntoViewAlign: scrollAlign,
      scrollIntoViewOffset: scrollOffset,
      disableScrollIntoView,
      onFocusChanged,
      inputLegend,
      onLeft,
      onRight,
      onUp,
      onDown,
    }) => {
      // Builds a callback for the tree to run later. The owner hears of the change first: if it
      // moves the focus elsewhere on hearing true, isFocused(id) is false by the next line, and
      // the facet doesn't wrongly go back to true.
      const tell = (hasFocus: boolean) => () => {
        onFocusChanged?.(hasFocus);
        // the owner may have passed the focus on
        setIsFocused(hasFocus && api.isFocused(id));
      };
      const node = {
        type: FocusNodeType.ITEM,
        id,
        alias,
        ref: elementRef.current,
        disabled,
        hidden,
        scrollSpeedFactor,
        scrollAlign,
        scrollOffset,
        disableScrollIntoView,
        onFocus: tell(true),
        onBlur: tell(false),
        onLeft,
        onRight,
        onUp,
        onDown,
      } as const;
      putNode(node);
      api.putShortcut(id, GamepadButton.A, { callback: onSelect, inputLegend });
      // This asks the tree directly and not through tell, so a mere change of properties doesn't
      // call onFocusChanged here.
      setIsFocused(api.isFocused(id));
    },
    [api, id, putNode, elementRef, onSelect, setIsFocused],
    [useFacetWrap(properties)],
  );
  useGridPlace(api, id, elementRef, useContext(FocusNavigationModeContext));

  // Unlike focus, focusin bubbles, so a click into a field inside the element is heard too. The
  // cleanup uses the element read at the start, since the ref may point elsewhere by then.
  useLayoutEffect(() => {
    const element = elementRef.current;
    const takeFocus = () => void setFocus(id);
    element?.addEventListener('focusin', takeFocus);
    return () => element?.removeEventListener('focusin', takeFocus);
  }, [elementRef, id, setFocus]);

  // The origin is Unknown unless the caller names one; void drops what setFocus returns.
  return { isFocused, onFocus: (origin = FocusOrigin.Unknown) => void setFocus(id, false, origin) };
}
