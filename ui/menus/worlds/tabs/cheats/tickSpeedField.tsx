/*
 * Edits the random tick speed as text in a number field with a reset button. Typing writes the
 * digits to the world data at once, and leaving the field runs the correction that brings them
 * into range. Both the typed text and the reset go through the same change command.
 */
import { TextField } from '#controls/textField/textField';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useTranslation } from '#runtime/services/translation';
import { useCorrectedNumber } from '../../fields/correctedNumber';
import { useHardcoreValue } from '../../fields/hardcoreValue';
import { useWorldSetting, useWorldSettingsData } from '../../page/worldSettingsData';
import { useAreCheatsLocked } from './cheatsLock';

/** How fast plants grow and fires spread. */
export function TickSpeedField() {
  const { t } = useTranslation('CreateNewWorld.cheats');
  const [tickSpeed] = useWorldSetting('cheats', 'tickSpeed');
  // The outer function receives the current world data and the inner one the typed digits, so the
  // write lands in the data that the page holds at that moment.
  const change = useFacetCallback(
    ({ cheats }) =>
      (digits: string) => {
        // Stored as the typed text, without parsing or a range check. While the player types,
        // readers of the data can therefore meet '9999', until the blur corrects it.
        cheats.tickSpeed = digits;
      },
    [],
    [useWorldSettingsData()],
  );
  // String makes the stored value fit the text field whether it is a number or typed digits. Four
  // characters are enough for the maximum of 4096 but also let 4097 to 9999 through, which is why
  // the blur handler has a text for too large numbers. The reset writes '1', the same as the
  // fallback for text that is no number.
  return (
    <TextField.WithButton
      label={t('.tickSpeedLabel')}
      description={t('.tickSpeedDescription')}
      maxLength={4}
      isNumber
      value={useHardcoreValue(useFacetMap(String, [], [tickSpeed]), '1')}
      disabled={useAreCheatsLocked()}
      disabledNarrationSuffix={t('.settingDisabledHint')}
      onChange={change}
      onBlur={useCorrectedNumber({
        max: 4096,
        fallback: 1,
        notANumberText: t('.narration.tickSpeedInvalidValue'),
        tooLargeText: t('.narration.tickSpeedNotWithinRange'),
      })}
      buttonText={t('.tickSpeedReset')}
      buttonInputLegend={t('.tickSpeedReset')}
      buttonNarrationHint={t('.narrationTickSpeedButtonNarrationHint')}
      buttonOnClick={() => change('1')}
    />
  );
}
