import { type ReactNode, useContext } from 'react';
import { ScrollView, type ScrollViewProps } from '../../primitives/scrollView';
import type { Facet } from '../../runtime/facets/values';
import { joinClassNames } from '../../runtime/renderer/classNames';
import {
  NarrationContext,
  NarrationGroup,
  NarrationParentContext,
} from '../../runtime/services/narration/narration';
import type { LateText } from '../../runtime/services/narration/narrationReading';
import { useColorTokens } from '../../theme/tokens/tokenAccess';
import type { RoleName } from '../../theme/tokens/vocabulary';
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

/** Gives a text of the dialog only to players who are in it already: who enters it hears it from the dialog itself. */
function useUnlessEntering(): (text: Facet<string>) => LateText {
  const { previousAncestryRef } = useContext(NarrationContext);
  const dialogId = useContext(NarrationParentContext);
  return (text) => () => (previousAncestryRef.current.includes(dialogId) ? text.get() : '');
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
  const unlessEntering = useUnlessEntering();
  const bodyNarration = unlessEntering(useContext(ModalBodyNarrationContext));
  return (
    <NarrationGroup getText={unlessEntering(useContext(ModalTitleNarrationContext))}>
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
