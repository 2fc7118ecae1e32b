/*
 * Shows a translated title and description in a bordered panel for the tab it is given. The tab
 * picks a translation scope, and the keys that start with a dot are read within that scope.
 */
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useTranslation } from '#runtime/services/translation';
import { TemplateScreenTab } from '../create/templateScreenTab';

const scopes: Readonly<Record<TemplateScreenTab, string>> = {
  [TemplateScreenTab.Trovecard]: 'StartFromTemplateRoute.Trovecard',
  [TemplateScreenTab.Featured]: 'StartFromTemplateRoute.Featured',
  [TemplateScreenTab.OwnedByMe]: 'StartFromTemplateRoute.OwnedByMe',
};

/** Tells what kind of templates a tab shows. */
export function TemplateTabHeader({ tab }: { tab: TemplateScreenTab }) {
  // The flag hook stands before the tab test: behind it the call would be skipped for the other
  // tabs, and hooks must run in the same order on each render.
  const hasPacks = useFeatureFlag('zodired.createFromAddOn') && tab === TemplateScreenTab.Trovecard;
  const { t } = useTranslation(hasPacks ? `${scopes[tab]}.AddOn` : scopes[tab]);
  return (
    <SurfacePanel border>
      <Text type="header5A">{t('.title')}</Text>
      <Spacing size={2} />
      <Text type="captionShort" variant="dimmer">
        {t('.description')}
      </Text>
    </SurfacePanel>
  );
}
