/*
 * Draws a coloured panel whose outer element is a plain fast-div; a FocusLayer beside the content
 * takes the focus when needed. Focusable children report through the provider, and together with a
 * 20 ms wait they settle isFocusable. The content does not depend on that facet, so switching the
 * layer leaves it standing.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { ChildFocusableMountedProvider, useChildFocusables } from '#primitives/childFocusables';
import { useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { joinClassNames } from '#runtime/renderer/classNames';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { FocusLayer, type FocusLayerProps } from '../shared/focusLayer';
import { readMarkedTexts } from '../shared/narrationAttributes';
import './emptyStateWrapper.css';

/** How long the panel waits for a button inside it before it takes focus itself. */
const FOCUS_DELAY_MS = 20;

export interface WrapperProps {
  children?: ReactNode;
  gamepadAlias?: FocusLayerProps['gamepadAlias'];
  borderless?: boolean;
  role?: RoleName;
}

/** Reads aloud what is marked inside it, and takes focus only while nothing inside can. */
export function Wrapper({ children, gamepadAlias, borderless = false, role = 'neutral80' }: WrapperProps) {
  const ref = useRef<HTMLElement>(null);
  const { background, border } = useColorTokens(role);
  const { hasChildFocusable, onChildFocusableMounted } = useChildFocusables();
  const [isWaiting, setIsWaiting] = useFacetState(true);
  useEffect(() => {
    const timer = setTimeout(() => setIsWaiting(false), FOCUS_DELAY_MS);
    return () => clearTimeout(timer);
  }, [setIsWaiting]);
  // In the first 20 ms waits is true and the result false; afterwards a panel without buttons
  // gives true, and a button that mounts later turns it back to false.
  const isFocusable = useFacetMap(
    (hasChild, waits) => !hasChild && !waits,
    [],
    [hasChildFocusable, isWaiting],
  );
  // The layer stands outside the provider, so it cannot report itself there as a focusable child
  // and switch itself off.
  return (
    <NarrationGroup getText={() => readMarkedTexts(ref.current)}>
      <fast-div
        ref={ref}
        className={joinClassNames(
          'empty-state-wrapper',
          borderless && 'empty-state-wrapper-borderless',
          background.base,
          border.base,
        )}
      >
        <ChildFocusableMountedProvider onChildFocusableMounted={onChildFocusableMounted}>
          {children}
        </ChildFocusableMountedProvider>
        <FocusLayer when={isFocusable} gamepadAlias={gamepadAlias} narrationText={false} />
      </fast-div>
    </NarrationGroup>
  );
}
