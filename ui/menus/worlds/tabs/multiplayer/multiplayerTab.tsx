import { WorldSettingsTabContainer } from '../../page/worldSettingsTabContainer';

export const MultiplayerTab = () => <WorldSettingsTabContainer label=".multiplayerTabLabel" />;
