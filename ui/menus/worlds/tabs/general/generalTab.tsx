import { WorldSettingsTabContainer } from '../../page/worldSettingsTabContainer';

export const GeneralTab = () => <WorldSettingsTabContainer label=".generalTabLabel" />;
