import { type RefObject, useCallback, useContext, useEffect, useLayoutEffect, useState } from 'react';
import { GamepadButton } from '../runtime/catalogue/deviceEnums';
import { type FacetOr, useFacetLayoutEffect, useFacetState, useFacetWrap } from '../runtime/facets/hooks';
import type { Facet } from '../runtime/facets/values';
import { FocusNavigationModeContext } from '../runtime/services/devices/focusNavigationMode';
import { FocusOrigin } from '../runtime/services/devices/focusOrigin';
import { FocusParentStackContext, FocusRootContext, useSetFocus } from './contexts';
import { useGridPlace } from './engine/gridPlace';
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
  const api = useContext(FocusRootContext).current;
  const parentId = useContext(FocusParentStackContext).at(-1);
  const setFocus = useSetFocus();
  const [id] = useState(api.generateId);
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
      const tell = (hasFocus: boolean) => () => {
        onFocusChanged?.(hasFocus);
        // the owner may have passed the focus on
        setIsFocused(hasFocus && api.isFocused(id, alias));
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
      api.putNode(node, parentId);
      api.putShortcut(id, GamepadButton.A, { callback: onSelect, inputLegend });
      setIsFocused(api.isFocused(id, alias));
    },
    [api, id, parentId, elementRef, onSelect, setIsFocused],
    [useFacetWrap(properties)],
  );
  useEffect(() => () => api.removeNode(id), [api, id]);

  useGridPlace(api, id, elementRef, useContext(FocusNavigationModeContext));

  useLayoutEffect(() => {
    const element = elementRef.current;
    const takeFocus = () => void setFocus(id);
    element?.addEventListener('focusin', takeFocus);
    return () => element?.removeEventListener('focusin', takeFocus);
  }, [elementRef, id, setFocus]);

  const onFocus = useCallback(
    (origin = FocusOrigin.Unknown) => void setFocus(id, false, origin),
    [setFocus, id],
  );
  return { isFocused, onFocus };
}
