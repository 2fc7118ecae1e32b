import { type ReactNode, useContext } from 'react';
import {
  NavigationBarLayout,
  type NavigationBarLayoutProps,
} from '#kit/layout/navigationBar/navigationBarLayout';
import { Overlay } from '#kit/layout/overlay';
import { Text } from '#primitives/text';
import { Mount } from '#runtime/facets/components';
import { DeferredMountProvider } from '#runtime/facets/deferredMount';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { FriendsDrawerContext, FriendsDrawerProvider } from './friendsDrawer';

export interface ZodiredScreenLayoutProps
  extends Pick<NavigationBarLayoutProps, 'gamepadAlias' | 'delegateByAlias'> {
  title: FacetOr<string>;
  /** One step back in the history, if not given; with `false` the screen has no back button. */
  onBack?: (() => void) | false;
  /** The button stays, and does nothing. */
  disableBackButton?: FacetOr<boolean>;
  friendsDrawer?: FacetOr<boolean>;
  /** Entries for the debug drawer, which this page doesn't have. */
  debugDrawer?: readonly string[];
  /** Stands at the end of the bar. */
  navbarRight?: ReactNode;
  /** The screen's name in telemetry. */
  screenAnalyticsId?: string;
  /** A function can keep the screen's own shortcuts off while a drawer is open. */
  children?: ReactNode | ((state: { isAnyDrawerOpen: Facet<boolean> }) => ReactNode);
}

/** The frame of most screens: a bar with title, way back and friends above the content. */
export function ZodiredScreenLayout({
  title,
  onBack,
  disableBackButton = false,
  friendsDrawer = false,
  navbarRight,
  screenAnalyticsId,
  gamepadAlias,
  delegateByAlias,
  children,
}: ZodiredScreenLayoutProps) {
  const { t } = useTranslation('ZodiredScreenLayout');
  const { goBack } = useRouterApi();
  const { LayoutFriendsButton } = useContext(FriendsDrawerContext);
  const narration = useFacetMap((text) => t('.narration.title', [text]), [t], [useFacetWrap(title)]);
  const isBackDisabled = useFacetWrap(disableBackButton);
  const leave = () => {
    if (isBackDisabled.get() !== true) (onBack || goBack)();
  };
  return (
    <DeferredMountProvider>
      <Overlay>
        <FriendsDrawerProvider condition={friendsDrawer} screenAnalyticsId={screenAnalyticsId}>
          {({ isFriendsDrawerOpen, toggleFriendsDrawer }) => (
            <NarrationGroup text={narration}>
              <NavigationBarLayout
                gamepadAlias={gamepadAlias}
                delegateByAlias={delegateByAlias}
                delegateFocusFromMemory
                onBackButton={onBack === false ? undefined : leave}
                center={<Text type="header5A">{title}</Text>}
                right={
                  <>
                    <Mount when={friendsDrawer}>
                      <NavigationBarLayout.Divider />
                      <LayoutFriendsButton
                        onClick={toggleFriendsDrawer}
                        screenAnalyticsId={screenAnalyticsId}
                      />
                    </Mount>
                    {navbarRight}
                  </>
                }
              >
                {typeof children === 'function'
                  ? children({ isAnyDrawerOpen: isFriendsDrawerOpen })
                  : children}
              </NavigationBarLayout>
            </NarrationGroup>
          )}
        </FriendsDrawerProvider>
      </Overlay>
    </DeferredMountProvider>
  );
}
