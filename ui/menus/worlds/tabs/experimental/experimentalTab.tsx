import { WorldSettingsTabContainer } from '../../page/worldSettingsTabContainer';

export const ExperimentalTab = () => (
  <WorldSettingsTabContainer label=".experimentalFeaturesTabLabel" experimentsWarningEnabled />
);
