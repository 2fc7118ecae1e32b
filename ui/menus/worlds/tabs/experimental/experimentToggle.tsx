/*
 * Shows one experiment as a switch and decides whether a change is written at once or has to be
 * confirmed. Turning one off, or turning one on when another is already on, writes directly.
 * Turning on the first one instead leaves a request in the shared betaFeaturesToggleState, which
 * carries the write as a function. The confirmation dialog reads that request and calls the
 * function if the player agrees.
 */
import { Switch } from '#kit/controls/switches/switch';
import type { BetaFeature } from '#runtime/catalogue/worldCreation';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useTranslationWithPrefix } from '#runtime/services/translation';
import { betaFeaturesToggleState, noBetaFeaturesRequest } from '../../betaFeaturesToggle';
import { useAchievementSuffixes } from '../../fields/achievementSuffixes';
import { useIsLockedTemplate, useWorldSettingsData } from '../../page/worldSettingsData';

/** One experiment; the first of a world is switched on only after a question. */
export function ExperimentToggle({ experiment }: { experiment: Facet<BetaFeature> }) {
  // the game names whole keys
  const { t } = useTranslationWithPrefix('', '');
  const suffixes = useAchievementSuffixes(0);
  const world = useWorldSettingsData();
  // Shared by the direct path and the confirmed one. The list is read when the write happens, not
  // when the switch was pressed.
  const write = useFacetCallback(
    ({ betaFeatures }) =>
      (id: string, isOn: boolean) => {
        // by its id, for a question may lie between, and the list may be another one
        const feature = betaFeatures.find((each) => each.id === id);
        // If the current list has no such id any more, nothing is written.
        if (feature) feature.isEnabled = isOn;
      },
    [],
    [world],
  );
  const change = useFacetCallback(
    ({ betaFeatures }, { id }) =>
      (isOn: boolean) => {
        // With all experiments off, turning one on makes both tests false and leads to the
        // question. With one already on, the second goes straight to write. Turning off never
        // asks, even for the last one, so the next experiment turned on after that asks again.
        if (!isOn || betaFeatures.some(({ isEnabled }) => isEnabled)) write(id, isOn);
        else
          betaFeaturesToggleState.set({
            ...noBetaFeaturesRequest,
            userTriedToActivateToggle: true,
            // Fixes the id at the moment of the press. Nothing is enabled yet, so the switch stays
            // off if the question is cancelled.
            doSetToggleValue: () => write(id, true),
          });
      },
    [write],
    [world, experiment],
  );
  // Two things disable the switch: a locked template, which affects the whole world, or a flag of
  // the single experiment.
  return (
    <Switch
      title={useFacetMap(({ title }) => t(title), [t], [experiment])}
      description={useFacetMap(({ description }) => t(description), [t], [experiment])}
      value={useFacetMap(({ isEnabled }) => isEnabled, [], [experiment])}
      disabled={useFacetMap(
        (isLocked, { isTogglePermanentlyDisabled }) => isLocked || isTogglePermanentlyDisabled,
        [],
        [useIsLockedTemplate(), experiment],
      )}
      onNarrationText={suffixes.disables}
      offNarrationText={suffixes.enables}
      onChange={change}
    />
  );
}
