/*
 * Draws the respawn radius as a number field. The value comes in as a number and is shown as text,
 * while typing sends the text out unparsed. Leaving the field hands over to the shared number
 * correction, set up with 128 as the maximum, 10 as the fallback and a message for each kind of
 * wrong input.
 */
import { TextField } from '#controls/textField/textField';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';
import { useCorrectedNumber } from '../../fields/correctedNumber';

interface RespawnRadiusFieldProps {
  value: Facet<number>;
  disabled: Facet<boolean>;
  /**
   * Gets the text as typed, so the receiver has to turn it into a number.
   */
  onChange(digits: string): void;
}

/** How far from the world's spawn players come back to life. */
export function RespawnRadiusField({ value, disabled, onChange }: RespawnRadiusFieldProps) {
  const { t } = useTranslation('CreateNewWorld.advanced');
  const { t: tSuffix } = useTranslation('CreateNewWorld.all');
  return (
    <TextField
      label={t('.respawnRadiusLabel')}
      description={t('.respawnRadiusDescription')}
      placeholder={t('.respawnRadiusPlaceholder')}
      maxLength={8}
      isNumber
      value={useFacetMap(String, [], [value])}
      disabled={disabled}
      disabledNarrationSuffix={tSuffix('.narrationSuffixTemplateLocked')}
      onChange={onChange}
      onBlur={useCorrectedNumber({
        max: 128,
        fallback: 10,
        notANumberText: t('.narration.respawnRadiusInvalidValue'),
        tooLargeText: t('.narration.respawnRadiusNotWithinRange'),
      })}
    />
  );
}
