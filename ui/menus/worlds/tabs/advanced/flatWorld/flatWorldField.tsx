/*
 * Draws the switch for a flat world and, where a preset is set, a dropdown of presets that unfolds
 * below it. The two kinds of switch share one set of props, and the dropdown passes its selected
 * id on to the description of the layers. Nothing is stored here: the values come in as facets,
 * and changes leave through the two callbacks.
 */
import { ModalMenuDropdownField } from '#kit/controls/dropdowns/modalMenuDropdownField';
import { Switch } from '#kit/controls/switches/switch';
import { SwitchAccordion } from '#kit/controls/switches/switchAccordion';
import { isSet } from '#kit/shared/isSet';
import { UnwrapFacet } from '#runtime/facets/components';
import { type FacetOr, useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';
import { useAchievementSuffixes } from '../../../fields/achievementSuffixes';
import { useIsCreatingWorld } from '../../../page/worldSettingsMode';
import { FlatWorldPresetDescription } from './flatWorldDescription';
import { CLASSIC_PRESET, flatWorldPresets } from './flatWorldPresets';

interface FlatWorldFieldProps {
  value: Facet<boolean>;
  /** Id of the chosen preset, empty for the classic one; without any the player has no choice. */
  preset: Facet<string | null | undefined>;
  onValueChanged(isFlat: boolean): void;
  /**
   * Gets the id of the chosen option, so picking the classic preset reports its real id and not an
   * empty string.
   */
  onPresetChanged(preset: string): void;
  disabled: FacetOr<boolean>;
}

/** Whether the world is flat, and which layers it has then. */
export function FlatWorldField({
  value,
  preset,
  onValueChanged,
  onPresetChanged,
  disabled,
}: FlatWorldFieldProps) {
  const { t } = useTranslation('CreateNewWorld.advanced');
  const { t: tHint } = useTranslation('FlatWorld.narration');
  const isCreating = useIsCreatingWorld();
  const suffixes = useAchievementSuffixes(0);
  // Shared by the accordion and the plain switch, so that texts, state and narration stay the same
  // whichever is drawn. The hint depends on the switch and on whether the world is still being
  // created, which makes four cases.
  const row = {
    title: t('.useFlatWorldTitle'),
    description: t('.useFlatWorldDescription'),
    value,
    disabled,
    narrationSuffix: useFacetMap(
      (isFlat) =>
        tHint(
          isCreating
            ? isFlat
              ? '.switchHintOn'
              : '.switchHintOff'
            : isFlat
              ? '.switchHintOnEditWorld'
              : '.switchHintOffEditWorld',
        ),
      [tHint, isCreating],
      [value],
    ),
    onNarrationText: suffixes.disables,
    offNarrationText: suffixes.enables,
    onChange: onValueChanged,
  };
  // What gets unwrapped is whether a preset is set, not the preset itself. A change from one
  // preset to another leaves that boolean as it was, so the accordion stays in place.
  return (
    <UnwrapFacet data={useFacetMap(isSet, [], [preset])}>
      {(hasPresets) =>
        hasPresets ? (
          <SwitchAccordion {...row} onExpandNarrationHint={t('.expandHintNarration')}>
            <PresetDropdown
              value={value}
              preset={preset}
              disabled={disabled}
              onPresetChanged={onPresetChanged}
            />
          </SwitchAccordion>
        ) : (
          <Switch {...row} />
        )
      }
    </UnwrapFacet>
  );
}

function PresetDropdown({
  value,
  preset,
  disabled,
  onPresetChanged,
}: Omit<FlatWorldFieldProps, 'onValueChanged'>) {
  const { t } = useTranslation('FlatWorld');
  const isCreating = useIsCreatingWorld();
  // `||` is needed here, as `??` would let an empty string through. An empty, null or undefined id
  // becomes "ClassicFlat", while "Desert" stays as it is.
  const selected = useFacetMap((id) => id || CLASSIC_PRESET, [], [preset]);
  // During creation one hint serves both states of the switch; for an existing world the hint
  // depends on whether it is flat.
  const hint = useFacetMap(
    (isFlat) =>
      t(
        isCreating
          ? '.narration.dropdownHint'
          : isFlat
            ? '.narration.dropdownHintEditWorldOn'
            : '.narration.dropdownHintEditWorldOff',
      ),
    [t, isCreating],
    [value],
  );
  return (
    <ModalMenuDropdownField
      title={t('.title')}
      options={flatWorldPresets.map(({ id, label }) => ({ value: id, label: t(label) }))}
      value={selected}
      disabled={disabled}
      wrapperRole="neutral80"
      indented
      dropdownNarrationSuffix={hint}
      customSelectionDescription={<FlatWorldPresetDescription preset={selected} />}
      focusOnSelectedItem
      onItemSelect={onPresetChanged}
    />
  );
}
