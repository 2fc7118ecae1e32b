import { useContext } from 'react';
import { FocusParentStackContext, FocusRootContext } from '#focus/contexts';
import type { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { shallowObjectEqualityCheck } from '#runtime/facets/equality';
import { type FacetOr, useFacetLayoutEffect, useFacetState, useFacetWrap } from '#runtime/facets/hooks';
import { useLatestCallback } from '#runtime/facets/latestCallback';
import { NO_VALUE } from '#runtime/facets/values';

export interface ShortcutOptions {
  readonly button: GamepadButton;
  /** What the legend says of the button. */
  readonly inputLegend?: string;
  readonly disabled?: boolean;
}

interface ShortcutProps {
  options: FacetOr<ShortcutOptions>;
  onClick: () => void;
}

/** Gives a button its action while focus is in the enclosing landmark or group. */
export function Shortcut({ options, onClick }: ShortcutProps) {
  const api = useContext(FocusRootContext).current;
  const nodeId = useContext(FocusParentStackContext).at(-1);
  const callback = useLatestCallback(onClick);
  // by content: most screens write the record anew on each render, and the legends must not blink
  const [current, setCurrent] = useFacetState<ShortcutOptions>(NO_VALUE, shallowObjectEqualityCheck);
  useFacetLayoutEffect(setCurrent, [setCurrent], [useFacetWrap(options)]);
  useFacetLayoutEffect(
    ({ button, inputLegend, disabled }) => {
      if (disabled || nodeId === undefined) return undefined;
      api.putShortcut(nodeId, button, { callback, inputLegend });
      return () => api.removeShortcut(nodeId, button);
    },
    [api, nodeId, callback],
    [current],
  );
  return null;
}
