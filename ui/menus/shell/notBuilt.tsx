import { Text } from '../../primitives/text';
import { useCurrentPathname } from '../../runtime/services/routing';
import { ZodiredScreenLayout } from '../shared/frame/zodiredScreenLayout';

/** Stands where a screen is missing: names the path and leads back. */
export const NotBuilt = () => (
  <ZodiredScreenLayout title={useCurrentPathname()}>
    <Text type="body">This screen is not built yet.</Text>
  </ZodiredScreenLayout>
);
