import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { useTranslation } from '#runtime/services/translation';

/** The frame of a screen that no path leads to yet. */
export function GuidedCreateWorldRoute() {
  const { t } = useTranslation('GuidedCreateWorldRoute');
  return <ZodiredScreenLayout title={t('.title')} gamepadAlias="guided-create-world-route" />;
}
