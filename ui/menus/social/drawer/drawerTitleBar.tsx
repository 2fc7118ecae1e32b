/*
 * Draws the title bar of a drawer by itself: the children as a title cut off with an ellipsis when
 * too long, and a close button on the right that calls onClose.
 */
import { Text } from '../../../primitives/text';
import { TitleBar } from '../../../primitives/titleBar';
import type { FacetOr } from '../../../runtime/facets/hooks';

/**
 * One name for the focus alias and the test id.
 */
const CLOSE_BUTTON = 'friends-close-btn';

interface DrawerTitleBarProps {
  children: FacetOr<string>;
  /** Said of the close button last. */
  closeButtonHint: string;
  onClose(): void;
}

export const DrawerTitleBar = ({ children, closeButtonHint, onClose }: DrawerTitleBarProps) => (
  <TitleBar
    right={
      <TitleBar.Buttons.Close.Component
        gamepadAlias={CLOSE_BUTTON}
        testId={CLOSE_BUTTON}
        narrationSuffix={closeButtonHint}
        onClick={onClose}
      />
    }
  >
    <Text type="body" overflowEllipsis>
      {children}
    </Text>
  </TitleBar>
);
