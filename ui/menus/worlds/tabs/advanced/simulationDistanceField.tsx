/*
 * Offers the simulation distance as a row of toggles. The distances that the device reports decide
 * both what is shown and whether it can be changed. Two or more become the toggles themselves;
 * with fewer, three usual distances are shown disabled, with a different description.
 */
import { useContext } from 'react';
import { WorldSettingsMode } from '#menus/shared/worldSettingsMode';
import { simulationDistanceOptionsFacet } from '#runtime/catalogue/worldCreation';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useTranslation } from '#runtime/services/translation';
import { DeferredToggles } from '../../fields/deferredToggles';
import { useIsLockedTemplate, useWorldSetting } from '../../page/worldSettingsData';
import { WorldSettingsModeContext } from '../../page/worldSettingsMode';

/** Shown where the device offers no choice. */
const usualDistances = [4, 6, 8];
/**
 * Converts for the descriptions, which give the distance in blocks and in chunks: 6 chunks make 96
 * blocks.
 */
const BLOCKS_IN_CHUNK = 16;

/** How far around the players the world goes on. */
export function SimulationDistanceField() {
  const { t } = useTranslation('CreateNewWorld.advanced');
  const isOnVelkor = useContext(WorldSettingsModeContext) === WorldSettingsMode.EDIT_VELKOR;
  const [distance, change] = useWorldSetting('advanced', 'simulationDistance');
  const distances = useFacetMap(
    ({ simulationDistanceOptions }) => simulationDistanceOptions,
    [],
    [useSharedFacet(simulationDistanceOptionsFacet)],
  );
  const options = useFacetMap(
    (offered) => {
      // A single distance is no choice. If the device offers just 4, the toggles show 4, 6 and 8
      // with the description for one option.
      const hasChoice = offered.length > 1;
      const description = hasChoice
        ? '.simulationDistanceDescription'
        : '.simulationDistanceDescriptionOnlyOne';
      return (hasChoice ? offered : usualDistances).map((chunks) => ({
        value: chunks,
        label: t('.simulationDistanceOption', [`${chunks}`]),
        description: t(description, [`${chunks * BLOCKS_IN_CHUNK}`, `${chunks}`]),
      }));
    },
    [t],
    [distances],
  );
  // `offered.length < 2` is the exact opposite of `hasChoice` above, and the two must change
  // together. Otherwise a player could pick one of the usual distances that the device never
  // offered.
  return (
    <DeferredToggles
      title={t('.simulationDistanceTitle')}
      options={options}
      wrapToggleText
      value={distance}
      disabled={useFacetMap(
        (offered, isLocked) => isOnVelkor || isLocked || offered.length < 2,
        [isOnVelkor],
        [distances, useIsLockedTemplate()],
      )}
      onChange={change}
    />
  );
}
