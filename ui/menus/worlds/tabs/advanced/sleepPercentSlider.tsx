/*
 * Shows the share of players who must sleep as a slider with a text in words. The text is made
 * from the value as it comes, but the position is capped at 100, so 101 reads as disabled while
 * the slider stands at its 100 mark.
 */
import { Slider } from '#kit/controls/sliders/slider';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';
import { sleepPercentText } from './sleepPercentText';

interface SleepPercentSliderProps {
  /** Above 100, no number of sleepers is enough. */
  value: Facet<number>;
  disabled: Facet<boolean>;
  onChange(percent: number): void;
}

/** How many players must sleep for the night to pass. */
export function SleepPercentSlider({ value, ...control }: SleepPercentSliderProps) {
  const { t } = useTranslation('CreateNewWorld.advanced');
  return (
    <Slider
      {...control}
      title={t('.sleepToSkipNightPercentTitle')}
      description={t('.sleepToSkipNightPercentDescription')}
      valueText={useFacetMap(
        (percent) => {
          // For 75 the key is ".most" with "(75%)" as its parameter, which leads to
          // ".sleepSlider.most". A negative value has no key, and the text is then undefined.
          const [key, ...parameters] = sleepPercentText(percent);
          return key && t(`.sleepSlider${key}`, parameters);
        },
        [t],
        [value],
      )}
      value={useFacetMap((percent) => Math.min(percent, 100), [], [value])}
    />
  );
}
