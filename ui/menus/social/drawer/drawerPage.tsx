/*
 * Lays out a simple drawer: a title bar with a close button on the right, and below it the
 * children in a DrawerBody, where the focus goes first.
 */
import type { ReactNode } from 'react';
import { Text } from '#primitives/text';
import { TitleBar } from '#primitives/titleBar';
import type { FacetOr } from '#runtime/facets/hooks';
import { DrawerBody } from './drawerBody';

/**
 * Serves both as the alias for gamepad focus and as the test id, so changing it affects both.
 */
const CLOSE_BUTTON = 'friends-close-btn';

/**
 * The title may be a plain string or a facet, so it can change while the drawer is shown.
 */
interface DrawerPageProps {
  title: FacetOr<string>;
  /** Said of the close button last. */
  closeButtonHint: string;
  onClose(): void;
  children: ReactNode;
}

/** All that a drawer without tabs shows. */
export const DrawerPage = ({ title, closeButtonHint, onClose, children }: DrawerPageProps) => (
  <>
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
        {title}
      </Text>
    </TitleBar>
    <DrawerBody>{children}</DrawerBody>
  </>
);
