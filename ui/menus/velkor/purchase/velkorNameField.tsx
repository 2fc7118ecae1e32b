/*
 * Wraps the text field for the name and keeps what is shown and what is read out in step. The
 * callsign gives a placeholder, which stands in for the name in both as long as nothing is typed.
 * The value itself stays empty then.
 */
import type { LabelledFieldProps } from '#controls/textField/labelledField';
import { TextField } from '#controls/textField/textField';
import { type FacetSetter, useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { useCallsign } from './purchase';

interface VelkorNameFieldProps {
  value: Facet<string>;
  onChange: FacetSetter<string>;
  onBlur: LabelledFieldProps['onBlur'];
}

/** What the new Velkor will be called: by the player's callsign, if they leave it empty. */
export function VelkorNameField({ value, onChange, onBlur }: VelkorNameFieldProps) {
  const { t } = useTranslation('VelkorsPurchaseSubscriptionRoute');
  // An empty callsign is passed on as it is, so no sentence with a gap in it is shown or read out.
  const placeholder = useFacetMap(
    (callsign) => callsign && t('.inputPlaceholder', [callsign]),
    [t],
    [useCallsign()],
  );
  return (
    <TextField
      label={t('.inputLabel')}
      value={value}
      placeholder={placeholder}
      onChange={onChange}
      onBlur={onBlur}
      narrationOverride={useFacetMap(
        (name, usualName) =>
          joinNarration([t('.inputLabel'), t('.inputLabel.role'), name || usualName, t('.inputLabel.hint')]),
        [t],
        [value, placeholder],
      )}
    />
  );
}
