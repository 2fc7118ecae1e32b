import { WorldSettingsTabContainer } from '../../page/worldSettingsTabContainer';

export const CheatsTab = () => <WorldSettingsTabContainer label=".cheatsTabLabel" />;
