/*
 * Shows the hardcore setting as a switch that can be moved only while the world is being created.
 * The template lock and the game mode can disable it further, and each change is stored and then
 * answered with a sound.
 */
import heart from '#assets/hardcore-heart-engraved.png';
import { Switch } from '#kit/controls/switches/switch';
import { GameMode } from '#runtime/catalogue/enums';
import { useFacetMap } from '#runtime/facets/hooks';
import { usePlaySound } from '#runtime/services/sound';
import { useTranslation } from '#runtime/services/translation';
import { useIsLockedTemplate, useWorldSetting } from '../../page/worldSettingsData';
import { useIsCreatingWorld } from '../../page/worldSettingsMode';

/** Decided once and for all when the world is made. */
export function HardcoreModeToggle() {
  const { t } = useTranslation('CreateNewWorld.general');
  const isCreating = useIsCreatingWorld();
  const playSound = usePlaySound();
  const [isHardcore, setIsHardcore] = useWorldSetting('general', 'isHardcore');
  const [gameMode] = useWorldSetting('general', 'gameMode');
  // All conditions must hold for the switch to work: creating, no locked template, and Survival or
  // Adventure. Creating in Creative therefore disables it, but nothing here resets a value that
  // was already on.
  const isDisabled = useFacetMap(
    (isLocked, mode) =>
      !isCreating || isLocked || (mode !== GameMode.SURVIVAL && mode !== GameMode.ADVENTURE),
    [isCreating],
    [useIsLockedTemplate(), gameMode],
  );
  return (
    <Switch
      title={t('.hardcoreModeTitle')}
      description={t('.hardcoreModeDescription')}
      imgSrc={heart}
      soundEffectPressed="ui.hardcore_toggle_press"
      data-testid="hardcore-mode-toggle"
      value={isHardcore}
      disabled={isDisabled}
      onChange={(isOn) => {
        setIsHardcore(isOn);
        playSound(isOn ? 'ui.hardcore_enable' : 'ui.hardcore_disable');
      }}
    />
  );
}
