/*
 * Registers a control as a node of the narration tree and has it read while it holds the focus.
 * When focus comes, observers of the input device and of the focus origin start, and a reading
 * follows if `isFocusRead` accepts what they report. The hook also returns `narrate` and
 * `stopNarration`, so that `useHover` reads the same node for a pointer. Losing the focus removes
 * the observers and marks the node as left.
 */
import { useContext } from 'react';
import { useInputLegends, useKeyboardGamepadMap } from '#focus/contexts';
import { type FacetOr, useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import { useLatestCallback } from '#runtime/facets/latestCallback';
import { useMapped } from '#runtime/facets/mapped';
import { multiObserve } from '#runtime/facets/mapping';
import type { Facet } from '#runtime/facets/values';
import {
  GlyphFamilyContext,
  useIsLastInputFocus,
  useIsLastInputKeyboard,
} from '#runtime/services/devices/deviceContexts';
import { isFocusRead, useFocusOrigin } from '#runtime/services/devices/focusOrigin';
import { ControllerNarrationContext } from '#runtime/services/narration/buttonNarration';
import {
  NarrationContext,
  NarrationParentContext,
  useNarrateById,
  useNarrationNode,
} from '#runtime/services/narration/narration';
import type { LateText } from '#runtime/services/narration/narrationReading';
import { describeShortcuts } from './spokenShortcuts';

export interface NarrationProps {
  /** What the control says; false: what the group around it says. */
  narrationText?: FacetOr<string | false>;
  getNarrationText?: LateText;
}

/** Has a control read aloud when keys, a gamepad or a change of the page bring the focus to it. */
export function useControlNarration(
  { narrationText = '', getNarrationText }: NarrationProps,
  isFocused: Facet<boolean>,
) {
  const text = useMapped((given) => given || '', [], [narrationText]);
  const shortcuts = useFacetMap(
    describeShortcuts,
    [],
    [
      useInputLegends(),
      useContext(ControllerNarrationContext),
      useContext(GlyphFamilyContext),
      useKeyboardGamepadMap()[0],
      useIsLastInputKeyboard(),
    ],
  );
  const id = useNarrationNode(getNarrationText ?? text, () => shortcuts.get());
  const groupId = useContext(NarrationParentContext);
  const { narrateById, preventNarrateById: stopNarration } = useNarrateById();
  // With `false` the reading goes to the enclosing group, so a control inside "Worlds" has
  // "Worlds" read. An omitted text is '' and keeps the control's own id.
  const readId = narrationText === false ? groupId : id;
  const narrate = useLatestCallback(() => narrateById(readId));
  const { narrationTree } = useContext(NarrationContext);
  const leave = useLatestCallback(() => {
    stopNarration();
    // The node can be absent from the tree by now, hence the check before it is marked.
    const node = narrationTree.get(readId);
    if (node) node.isLeft = true;
  });

  const isFocusInput = useIsLastInputFocus();
  const origin = useFocusOrigin();
  useFacetEffect(
    (hasFocus) => {
      if (!hasFocus) return undefined;
      // observed only here: a page has hundreds of controls and one focus
      const stops = [
        shortcuts.observe(() => {}),
        multiObserve(
          (byFocusInput, lastOrigin) => {
            if (isFocusRead(byFocusInput, lastOrigin)) narrate();
          },
          [isFocusInput, origin] as const,
        ),
      ];
      // The observers stop before `leave`, so a later change of device or origin can't start a
      // reading for a control that has lost the focus.
      return () => {
        for (const stop of stops) stop();
        leave();
      };
    },
    [shortcuts, isFocusInput, origin, narrate, leave],
    [isFocused],
  );
  return { narrate, stopNarration };
}
