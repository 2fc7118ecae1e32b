import { Text } from '../../focus/controls/text';
import { NavigationBarLayout } from '../../kit/layout/navigationBar/navigationBarLayout';
import { Overlay } from '../../kit/layout/overlay';
import { useRouterApi } from '../../runtime/router/routeContexts';
import { useCurrentPathname } from '../../runtime/router/routerHooks';

/** Stands where a screen is missing: names the path and leads back. */
export const NotBuilt = () => (
  <Overlay>
    <NavigationBarLayout
      onBackButton={useRouterApi().goBack}
      center={<Text type="header5A">{useCurrentPathname()}</Text>}
    >
      <Text type="body">This screen is not built yet.</Text>
    </NavigationBarLayout>
  </Overlay>
);
