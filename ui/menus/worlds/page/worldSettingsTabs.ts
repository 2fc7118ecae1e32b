import { useCallback } from 'react';
import advancedIcon from '#assets/advanced-icon.png';
import behaviourPacksIcon from '#assets/behaviour-packs-icon.png';
import cheatsIcon from '#assets/cheats-icon.png';
import debugIcon from '#assets/debug-icon.png';
import experimentalFeaturesIcon from '#assets/experimental-features-icon.png';
import generalIcon from '#assets/general-icon.png';
import multiplayerIcon from '#assets/multiplayer-icon.png';
import resourcePacksIcon from '#assets/resource-packs-icon.png';
import { useTranslation } from '#runtime/services/translation';

/** An entry of the side menu. */
export interface WorldSettingsTab {
  /** Key of its name. */
  label: string;
  image: string;
  /** The route's parameter `tab`. */
  value: string;
}

/** In the order of the side menu. */
export const worldSettingsTabs: readonly WorldSettingsTab[] = [
  { label: '.generalTabLabel', image: generalIcon, value: 'general' },
  { label: '.advancedTabLabel', image: advancedIcon, value: 'advanced' },
  { label: '.multiplayerTabLabel', image: multiplayerIcon, value: 'multiplayer' },
  { label: '.cheatsTabLabel', image: cheatsIcon, value: 'cheats' },
  { label: '.resourcePacksTabLabel', image: resourcePacksIcon, value: 'resource-packs' },
  { label: '.behaviorPacksTabLabel', image: behaviourPacksIcon, value: 'behavior-packs' },
  { label: '.experimentalFeaturesTabLabel', image: experimentalFeaturesIcon, value: 'experimental' },
];

/** Its name is never translated. */
const DEBUG_LABEL = '.debugTabLabel';
export const debugTab: WorldSettingsTab = { label: DEBUG_LABEL, image: debugIcon, value: 'debug' };

/** Gives the name of a tab by the key of its label. */
export function useTabName(): (label: string) => string {
  const { t } = useTranslation('CreateNewWorldSideMenu');
  return useCallback((label) => (label === DEBUG_LABEL ? 'Debug' : t(label)), [t]);
}
