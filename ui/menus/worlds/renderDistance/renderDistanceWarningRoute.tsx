/*
 * Asks in a dialog whether to take the default render distance or to leave the options alone. The
 * route notes the distance at its first reading and passes it down for the label of the second
 * button. Both answers hand the options object back through onAnswer, where the route switches the
 * warning off and goes back, so the object is changed in place and not copied.
 */
import { useRef } from 'react';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { newForEachVisit } from '#router/newForEachVisit';
import { type OptionsData, optionsFacet } from '#runtime/catalogue/gameOptions';
import { Mount, UnwrapFacet } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useIsNarrationEnabled } from '#runtime/services/narration/narration';
import { useIsRouteActive, useRouterApi } from '#runtime/services/routing';
import type { ScopedTranslate } from '#runtime/services/translation';

/**
 * Counts above 1 take the plural caption: 10 gives the plural with "10" filled in, 1 gives the
 * singular.
 */
const describe = (t: ScopedTranslate, key: string, chunks: number): string =>
  `${t(key)} ${t(chunks > 1 ? '.chunksPluralCaption' : '.chunksSingularCaption', [`${chunks}`])}`;

interface RenderDistanceInputs {
  /** As it was when the question came. */
  currentDistance: number;
  /**
   * Gets the options object itself, and the route writes to it.
   */
  onAnswer(options: OptionsData): void;
}

const RenderDistanceWarningModal = createMessageDialog<RenderDistanceInputs>(
  'RenderDistanceWarningRoute',
  ({ currentDistance, onAnswer }, t) => {
    const options = useSharedFacet(optionsFacet);
    // Writes no distance of its own; the only change made on this path is the flag that the route
    // clears.
    const keep = useFacetCallback((data) => () => onAnswer(data), [onAnswer], [options]);
    const takeRecommended = useFacetCallback(
      (data) => () => {
        // Set before onAnswer, so the new distance is in the options by the time the route goes
        // back.
        data.renderDistance = data.defaultRenderDistance;
        onAnswer(data);
      },
      [onAnswer],
      [options],
    );
    return {
      texts: ['.body1', '.body2'],
      alignLeft: true,
      // who hears them hears them first
      focusableIfScrollable: !useIsNarrationEnabled(),
      buttons: [
        {
          label: useFacetMap(
            ({ defaultRenderDistance }) =>
              describe(t, '.useRecommendedSettingsButton', defaultRenderDistance),
            [t],
            [options],
          ),
          inputLegend: '.confirmInputLegend',
          variant: 'primary',
          onClick: takeRecommended,
        },
        {
          label: useFacetWrap(describe(t, '.useCurrentSettingsButton', currentDistance)),
          inputLegend: '.confirmInputLegend',
          onClick: keep,
        },
      ],
      hideCloseButton: true,
    };
  },
);

/** Warns that the game may run badly so far into the distance. */
export const RenderDistanceWarningRoute = newForEachVisit(() => {
  const { goBack } = useRouterApi();
  const firstDistance = useRef<number>(undefined);
  const distance = useFacetMap(
    ({ renderDistance }) => {
      // Only the first reading is kept: if 12 comes first and 8 later, the map still gives 12 and
      // the label does not change under the player's eyes. The ref can be filled here without
      // causing a render.
      firstDistance.current ??= renderDistance;
      return firstDistance.current;
    },
    [],
    [useSharedFacet(optionsFacet)],
  );
  return (
    <Mount when={useIsRouteActive()}>
      <UnwrapFacet data={distance}>
        {(currentDistance) => (
          <RenderDistanceWarningModal.Component
            currentDistance={currentDistance}
            onAnswer={(options) => {
              // Both answers pass here, so either of them switches the warning off.
              options.showRenderDistanceWarningModal = false;
              goBack();
            }}
          />
        )}
      </UnwrapFacet>
    </Mount>
  );
});
