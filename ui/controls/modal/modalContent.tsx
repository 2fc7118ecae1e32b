import { type ReactNode, useContext } from 'react';
import { ScrollView, type ScrollViewProps } from '#primitives/scrollView';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import {
  NarrationContext,
  NarrationGroup,
  NarrationParentContext,
} from '#runtime/services/narration/narration';
import type { LateText } from '#runtime/services/narration/narrationReading';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { ModalBodyNarrationContext, ModalTitleNarrationContext } from './modalNarration';
import './modalContent.css';

interface ModalContentProps extends Pick<ScrollViewProps, 'scrollbarBackgroundRole' | 'scrollbarClassName'> {
  children?: ReactNode;
  gamepadAlias?: ScrollViewProps['gamepadAlias'];
  scrollable?: boolean;
  /** False: the focus goes to the buttons at once, for dialogs that are read aloud as a whole. */
  focusableIfScrollable?: boolean;
  role?: RoleName;
  className?: string;
}

/**
 * Gives a text of the dialog only to players who have heard it already: who enters the dialog, or finds it changed,
 * hears it from the dialog itself.
 */
function useUnlessNew(): (text: Facet<string>) => LateText {
  const { previousAncestryRef, narrationTree } = useContext(NarrationContext);
  const dialogId = useContext(NarrationParentContext);
  const isHeard = () =>
    previousAncestryRef.current.includes(dialogId) && !narrationTree.get(dialogId)?.hasNewText;
  return (text) => () => (isHeard() ? text.get() : '');
}

/** The part of a dialog that scrolls when the dialog is too long for the page. */
export function ModalContent({
  children,
  gamepadAlias,
  scrollable = true,
  focusableIfScrollable,
  role = 'neutral80',
  scrollbarBackgroundRole,
  scrollbarClassName,
  className,
}: ModalContentProps) {
  const { background, text } = useColorTokens(role);
  const unlessNew = useUnlessNew();
  const bodyNarration = unlessNew(useContext(ModalBodyNarrationContext));
  return (
    <NarrationGroup getText={unlessNew(useContext(ModalTitleNarrationContext))}>
      <fast-div
        className={joinClassNames(
          'modal-content',
          scrollable && 'modal-content-scrollable',
          background.base,
          text.base,
          className,
        )}
      >
        {scrollable ? (
          <ScrollView
            floating
            flexShrinkWrapper
            focusControlDisabled
            focusableWhenEmpty={focusableIfScrollable}
            scrollbarBackgroundRole={scrollbarBackgroundRole}
            scrollbarClassName={scrollbarClassName}
            emptyFocusableGamepadAlias={gamepadAlias}
            emptyFocusableNarrationText={bodyNarration}
          >
            {children}
          </ScrollView>
        ) : (
          children
        )}
      </fast-div>
    </NarrationGroup>
  );
}
