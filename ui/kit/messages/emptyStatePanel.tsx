/*
 * Draws a panel that is itself a focusable control, and hides that control from navigation as long
 * as something inside can be focused. Children report through ChildFocusableMountedProvider; the
 * resulting facet and a short timer together decide the hidden flag. Narration takes another path:
 * the group calls readContent, which collects the marked texts from the live element.
 */
import { type ReactNode, useCallback, useEffect, useRef } from 'react';
import { ChildFocusableMountedProvider, useChildFocusables } from '../../focus/controls/childFocusables';
import {
  InteractivePrimitive,
  type InteractivePrimitiveProps,
} from '../../focus/controls/interactivePrimitive';
import { FocusOutline, focusOutlineClassName } from '../../focus/controls/layoutPrimitives';
import { useFacetMap, useFacetState } from '../../runtime/facets/hooks';
import { joinClassNames } from '../../runtime/renderer/classNames';
import { NarrationGroup } from '../../runtime/services/narration';
import { useColorTokens } from '../../theme/tokens/tokenAccess';
import type { RoleName } from '../../theme/tokens/vocabulary';
import { collectNarrationAttributes, joinNarrationParts } from '../shared/narrationAttributes';
import './emptyStatePanel.css';

/** How long the panel waits for a button inside it before it takes focus itself. */
const focusDelay = 20;

export interface EmptyStatePanelProps {
  children?: ReactNode;
  gamepadAlias?: InteractivePrimitiveProps['gamepadAlias'];
  borderless?: boolean | undefined;
  role?: RoleName | undefined;
}

/** Reads aloud what is marked inside it, and takes focus only while nothing inside can. */
export function EmptyStatePanel({
  children,
  gamepadAlias,
  borderless = false,
  role = 'neutral80',
}: EmptyStatePanelProps) {
  const ref = useRef<HTMLElement>(null);
  const { background, border } = useColorTokens(role);
  const { hasChildFocusable, onChildFocusableMounted } = useChildFocusables();
  // Starts true so that the panel does not take the focus before its children have had time to
  // report. After 20 ms the flag falls and the children alone decide: without a focusable child
  // hidden becomes false || false, with one it stays true.
  const [isWaiting, setIsWaiting] = useFacetState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsWaiting(false), focusDelay);
    // An unmount within the 20 ms must not leave a timer behind that sets the state afterwards.
    return () => clearTimeout(timer);
  }, [setIsWaiting]);
  // Collects at the moment of the call, so texts that changed since the mount are read as they now
  // stand; while there is no element the result is an empty string.
  const readContent = useCallback(
    () => (ref.current ? joinNarrationParts(collectNarrationAttributes(ref.current)) : ''),
    [],
  );
  return (
    <NarrationGroup getText={readContent}>
      {/* hidden from navigation, not exchanged for a plain element: that would build the content anew */}
      <InteractivePrimitive
        innerRef={ref}
        className={joinClassNames(
          'empty-state-panel',
          borderless && 'empty-state-panel-borderless',
          background.base,
          border.base,
        )}
        classNameFocused={focusOutlineClassName}
        gamepadAlias={gamepadAlias}
        narrationText={false}
        hidden={useFacetMap((hasChild, waits) => hasChild || waits, [], [hasChildFocusable, isWaiting])}
      >
        <ChildFocusableMountedProvider onChildFocusableMounted={onChildFocusableMounted}>
          <FocusOutline inset />
          {children}
        </ChildFocusableMountedProvider>
      </InteractivePrimitive>
    </NarrationGroup>
  );
}
