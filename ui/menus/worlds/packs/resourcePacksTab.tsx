import { WorldSettingsTabContainer } from '../page/worldSettingsTabContainer';

export const ResourcePacksTab = () => (
  <WorldSettingsTabContainer label=".resourcePacksTabLabel" nestedRoutes />
);
