import { type RefObject, useContext } from 'react';
import { type FocusNodeProperties, useFocusNode } from '#focus/focusNode';
import { ChildFocusableMountedContext } from '#primitives/childFocusables';
import { type FacetOr, useFacetEffect, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { useLatestCallback } from '#runtime/facets/latestCallback';
import {
  useIsNarrationEnabled,
  useNarrateById,
  useNarrationNode,
} from '#runtime/services/narration/narration';

export interface SliderFocusProps {
  /** More about the slider's place in the focus tree, such as its alias. */
  gamepad?: FocusNodeProperties;
  onFocusChanged?: (isFocused: boolean) => void;
  disabled: FacetOr<boolean>;
  getNarration: () => string;
  /** Takes the value before or after; false at the ends, where the focus may go on. */
  onStep: (difference: -1 | 1) => boolean;
}

const doNothing = () => {};

/** Lets a slider take the focus, and its directions change the value. */
export function useSliderFocus(
  { gamepad, onFocusChanged, disabled, getNarration, onStep }: SliderFocusProps,
  elementRef: RefObject<HTMLElement | null>,
) {
  const narrationId = useNarrationNode(getNarration);
  const { narrateById, preventNarrateById } = useNarrateById();
  const tellFocus = useLatestCallback((isFocused: boolean) => {
    onFocusChanged?.(isFocused);
    if (isFocused) narrateById(narrationId);
    else preventNarrateById();
  });

  const step = useLatestCallback(onStep);
  const isNarrationEnabled = useIsNarrationEnabled();
  // a disabled slider can still be heard
  const isOff = useFacetMap(
    (isDisabled) => isDisabled && !isNarrationEnabled,
    [isNarrationEnabled],
    [useFacetWrap(disabled)],
  );
  const node = useFacetMap(
    (isUnreachable): FocusNodeProperties => ({
      ...gamepad,
      disabled: isUnreachable,
      onFocusChanged: tellFocus,
      onLeft: () => step(-1),
      onRight: () => step(1),
    }),
    [gamepad, tellFocus, step],
    [isOff],
  );
  const tellMounted = useContext(ChildFocusableMountedContext);
  useFacetEffect((isUnreachable) => (isUnreachable ? undefined : tellMounted()), [tellMounted], [isOff]);
  return useFocusNode(node, doNothing, elementRef);
}
