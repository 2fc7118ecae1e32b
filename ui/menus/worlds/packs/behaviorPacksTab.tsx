import { WorldSettingsTabContainer } from '../page/worldSettingsTabContainer';

export const BehaviorPacksTab = () => (
  <WorldSettingsTabContainer label=".behaviorPacksTabLabel" nestedRoutes />
);
