/*
 * Draws one option as a Toggle whose icon, label, description and selected state are mapped from
 * facets, so they follow the option and the selected index. A press first narrates that the option
 * is selected, along with its suffix, and then passes the index to the handler from the props;
 * nothing about the choice is stored here.
 */
import { useFacetMap } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { useNarrateText } from '#runtime/services/narration/narration';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { useUnless } from '../../shared/unless';
import type { DropdownOption } from '../dropdowns/dropdownOption';
import { Toggle, type ToggleProps } from './toggle';

interface ToggleGroupOptionProps
  extends Pick<ToggleProps, 'disabled' | 'gamepadAlias' | 'soundEffectPressed'> {
  option: Facet<DropdownOption>;
  selectedIndex: Facet<number>;
  wrapToggleText: boolean | undefined;
  handleClickOnToggle: (index: number) => void;
  index: number;
  optionsLength: Facet<number>;
}

/** The toggle of one option, which says itself what was chosen. */
export function ToggleGroupOption({
  option,
  selectedIndex,
  wrapToggleText,
  soundEffectPressed,
  handleClickOnToggle,
  index,
  optionsLength,
  ...control
}: ToggleGroupOptionProps) {
  const { t } = useTranslation('Toggle');
  const { narrateText } = useNarrateText();
  const isSelected = useFacetMap((current) => current === index, [index], [selectedIndex]);
  return (
    <Toggle
      {...control}
      Icon={useFacetMap(({ Icon }) => Icon, [], [option])}
      selected={isSelected}
      wrapText={wrapToggleText}
      extraSpeechProps={{
        index,
        groupSize: optionsLength,
        description: useFacetMap(({ description }) => description, [], [option]),
      }}
      soundEffectPressed={useUnless(isSelected, soundEffectPressed)}
      onClick={() => {
        // Read at the moment of the press, so the suffix is the current one. NO_VALUE has no
        // fields to read, so then the word for selected stands alone. This also runs when the
        // option is already chosen, where only the sound is left out.
        const current = option.get();
        const suffix = current === NO_VALUE ? undefined : current.narrationSuffix;
        narrateText(joinWithPauses([t('.narrationSelected'), suffix]));
        handleClickOnToggle(index);
      }}
    >
      {useFacetMap(({ label }) => label, [], [option])}
    </Toggle>
  );
}
