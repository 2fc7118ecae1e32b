/*
 * Connects the flat world field to the page's settings and keeps the world's preview picture in
 * step with them. Each callback first writes its setting and then sends a picture path, which is
 * empty when the world isn't flat. The field can be changed only during creation and without a
 * template.
 */
import { isSet } from '#kit/shared/isSet';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useWorldActions } from '../../../page/worldActions';
import { useIsUsingTemplate, useWorldSetting } from '../../../page/worldSettingsData';
import { useIsCreatingWorld } from '../../../page/worldSettingsMode';
import { FlatWorldField } from './flatWorldField';
import { presetImage } from './flatWorldPresets';

/** The flat world of the page, which also shows in the world's picture. */
export function FlatWorldSetting() {
  const isCreating = useIsCreatingWorld();
  const { onWorldPreviewPathChange } = useWorldActions();
  const [isFlat, setIsFlat] = useWorldSetting('advanced', 'useFlatWorld');
  const [preset, setPreset] = useWorldSetting('advanced', 'flatWorldPreset');
  // Switched on with "Desert" stored, this sends the desert picture; switched off, or with no
  // preset set, it sends an empty path.
  const switchFlat = useFacetCallback(
    (presetId) => (willBeFlat: boolean) => {
      setIsFlat(willBeFlat);
      onWorldPreviewPathChange(willBeFlat && isSet(presetId) ? presetImage(presetId) : '');
    },
    [setIsFlat, onWorldPreviewPathChange],
    [preset],
  );
  // A preset chosen while the world isn't flat is stored all the same, but no picture of it is
  // sent.
  const choosePreset = useFacetCallback(
    (isNowFlat) => (presetId: string) => {
      setPreset(presetId);
      onWorldPreviewPathChange(isNowFlat ? presetImage(presetId) : '');
    },
    [setPreset, onWorldPreviewPathChange],
    [isFlat],
  );
  return (
    <FlatWorldField
      value={isFlat}
      preset={preset}
      disabled={useFacetMap((isUsed) => !isCreating || isUsed, [isCreating], [useIsUsingTemplate()])}
      onValueChanged={switchFlat}
      onPresetChanged={choosePreset}
    />
  );
}
