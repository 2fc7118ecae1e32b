import { WorldSettingsTabContainer } from '../../page/worldSettingsTabContainer';

export const AdvancedTab = () => <WorldSettingsTabContainer label=".advancedTabLabel" />;
