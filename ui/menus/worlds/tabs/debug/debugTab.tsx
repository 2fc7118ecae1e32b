import { WorldSettingsTabContainer } from '../../page/worldSettingsTabContainer';

export const DebugTab = () => <WorldSettingsTabContainer label=".debugTabLabel" />;
