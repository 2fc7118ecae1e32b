/*
 * Renders a dialog's body in the colours of one role, inside a narration group that carries the
 * dialog's title from context. The children go into a ScrollView, or stand bare when scrollable is
 * false; the body's narration text, also from context, is used only in the first case.
 */
import { type ReactNode, useContext } from 'react';
import { ScrollView, type ScrollViewProps } from '../../../focus/controls/scrollView';
import { joinClassNames } from '../../../runtime/renderer/classNames';
import { NarrationGroup } from '../../../runtime/services/narration';
import { useColorTokens } from '../../tokens/tokenAccess';
import type { RoleName } from '../../tokens/vocabulary';
import { ModalBodyNarrationContext, ModalTitleNarrationContext } from './modalNarration';
import './modalContent.css';

interface ModalContentProps extends Pick<ScrollViewProps, 'scrollbarBackgroundRole' | 'scrollbarClassName'> {
  children?: ReactNode;
  /**
   * Reaches only the ScrollView, as the alias of its empty focusable, so it does nothing when
   * scrollable is false.
   */
  gamepadAlias?: ScrollViewProps['gamepadAlias'];
  scrollable?: boolean;
  /** Without effect: content that scrolls always takes focus. */
  focusableIfScrollable?: boolean;
  /**
   * Gives background and text colour together, so that the two fit each other.
   */
  role?: RoleName;
  className?: string;
}

/** The part of a dialog that scrolls when the dialog is too long for the page. */
export function ModalContent({
  children,
  gamepadAlias,
  scrollable = true,
  role = 'neutral80',
  scrollbarBackgroundRole,
  scrollbarClassName,
  className,
}: ModalContentProps) {
  const { background, text } = useColorTokens(role);
  // Read even when nothing scrolls, because a hook may not depend on a condition.
  const bodyNarration = useContext(ModalBodyNarrationContext);
  return (
    <NarrationGroup text={useContext(ModalTitleNarrationContext)}>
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
