/*
 * Lists the world's experiments in sections, with a switch for each experiment. The tab derives
 * the sections from the world data, and every section renders its header and toggles from its own
 * facet. A toggle may leave a request for confirmation in shared state, and the tab clears that
 * state when it is unmounted.
 */
import { useEffect } from 'react';
import { SectionHeader } from '#kit/layout/sectionHeader';
import { placeInList } from '#kit/shared/placeInList';
import { Map } from '#runtime/facets/components';
import { DeferredMount } from '#runtime/facets/deferredMount';
import { useFacetMap, useFacetMemo } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { betaFeaturesToggleState, noBetaFeaturesRequest } from '../../betaFeaturesToggle';
import { useWorldSettingsData } from '../../page/worldSettingsData';
import { WorldSettingsTabContainer } from '../../page/worldSettingsTabContainer';
import { experimentSections, type ExperimentSection as Section } from './experimentSections';
import { ExperimentToggle } from './experimentToggle';

interface ExperimentSectionProps {
  /**
   * A facet rather than a plain object, so a section can take in new content while it stays
   * mounted.
   */
  section: Facet<Section>;
  index: number;
  /** How many sections there are. */
  count: number;
}

/**
 * Groups a header and its toggles under one narration. The title and description are translated
 * once and used twice, in the visible header and in the spoken text.
 */
function ExperimentSection({ section, index, count }: ExperimentSectionProps) {
  const { t } = useTranslation('CreateNewWorld.experimentalFeatures');
  const title = useFacetMap((texts) => t(texts.title), [t], [section]);
  const description = useFacetMap((texts) => t(texts.description), [t], [section]);
  // The parts are spoken in this order: title, kind of element, place among the sections,
  // description. The place is given when there are at least two sections; for a single one the
  // condition yields false in its stead. The index and count are plain numbers, so they belong to
  // the dependencies and not to the facets.
  const narration = useFacetMap(
    (name, details) =>
      joinNarration([
        name,
        t('.narrationComponentTypeSectionHeader'),
        count > 1 && t('.sectionEnumeration', placeInList(index, count)),
        details,
      ]),
    [t, index, count],
    [title, description],
  );
  // The narration group encloses the toggles too, so they are read within their section. The inner
  // Map gives each toggle a facet of its experiment, as ExperimentToggle expects.
  return (
    <NarrationGroup text={narration}>
      <DeferredMount>
        <SectionHeader title={title} description={description} />
      </DeferredMount>
      <Map array={useFacetMap(({ experiments }) => experiments, [], [section])}>
        {(experiment) => (
          <DeferredMount>
            <ExperimentToggle experiment={experiment} />
          </DeferredMount>
        )}
      </Map>
    </NarrationGroup>
  );
}

/** Features that the game's makers are still working on. */
export function ExperimentalTab() {
  // Derived anew from the world data, so a replaced list of features leads to new sections.
  // Sections without experiments are already gone, and the count passed on below covers just those
  // that are shown.
  const sections = useFacetMemo(
    ({ betaFeatures }) => experimentSections(betaFeatures),
    [],
    [useWorldSettingsData()],
  );
  // a question that is still open must not turn to the world of the next page
  useEffect(() => () => betaFeaturesToggleState.set(noBetaFeaturesRequest), []);
  // Index and count come from the filtered list: if two of the four categories have experiments,
  // they are counted as two.
  return (
    <WorldSettingsTabContainer label=".experimentalFeaturesTabLabel" experimentsWarningEnabled>
      <Map array={sections}>
        {(section, index, count) => <ExperimentSection section={section} index={index} count={count} />}
      </Map>
    </WorldSettingsTabContainer>
  );
}
