/*
 * Draws one group of settings from the list that the game gives for it. The list is cut into
 * sections by sectionsOf, each section becomes a narration group, and each entry is drawn by the
 * component for its type. The list brings only ids and types; each row then asks for its own data
 * by id. Until the list arrives the scroll view shows as loading and the paint marker isn't
 * completed.
 */
import type { ComponentType } from 'react';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { placeInList } from '#kit/shared/placeInList';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { useQuery } from '#runtime/bridge/queries';
import {
  type SettingData,
  type SettingEntry,
  type SettingsGroupData,
  SettingType,
} from '#runtime/catalogue/settings';
import { Map, UnwrapFacet } from '#runtime/facets/components';
import { useFacetMap, useFacetMemo, useFacetUnwrap } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { PaintMarker } from '#runtime/services/telemetry/paintTelemetry';
import { useTranslation } from '#runtime/services/translation';
import { ActionSetting } from './actionSetting';
import type { SettingProps } from './settingFields';
import { sectionsOf } from './settingSections';
import { TextSetting, UnsupportedSettingPanel } from './textSettings';
import { BooleanSetting, NumberSetting, OptionSetting } from './valueSettings';

/**
 * Partial, so a type may be absent here; its entries then go to UnsupportedSettingPanel. A new
 * kind of setting needs its row component entered in this table.
 */
const settingComponentsByType: Partial<Record<SettingType, ComponentType<SettingProps>>> = {
  [SettingType.Number]: NumberSetting,
  [SettingType.Boolean]: BooleanSetting,
  [SettingType.Option]: OptionSetting,
  [SettingType.Action]: ActionSetting,
  [SettingType.Text]: TextSetting,
};

/** The settings of one group, as the game describes them. */
export function SettingsGroupTab({ group }: { group: string }) {
  const settings = useQuery<SettingsGroupData>('zodired.menus.settingsGroupQuery', group);
  // The map yields true for whatever list arrives, even an empty one. Before that the unwrapped
  // value is NO_VALUE, which the comparison turns into false.
  const isLoaded = useFacetUnwrap(useFacetMap(() => true, [], [settings])) === true;
  return (
    <ScrollView delegateFocusFromMemory floating={useBreakpoint() !== 'desktop'} loading={!isLoaded}>
      <Map array={useFacetMemo((data) => sectionsOf(data.settings), [], [settings])}>
        {(section, index, count) => <SettingsGroupSection section={section} index={index} count={count} />}
      </Map>
      <InputLegend.Space extraSpace={<Spacing size={2} />} />
      <PaintMarker type="meaningful" renderingCompleted={isLoaded} />
    </ScrollView>
  );
}

interface SettingsGroupSectionProps {
  section: Facet<readonly SettingEntry[]>;
  index: number;
  count: number;
}

/** A text and the settings that follow it. */
function SettingsGroupSection({ section, index, count }: SettingsGroupSectionProps) {
  const { t } = useTranslation('SettingsGroupTab');
  // The first entry of a section is its text, as sectionsOf opens a section with nothing else.
  const headerId = useFacetUnwrap(useFacetMap(([header]) => header?.id ?? '', [], [section]));
  // The section asks for its header for the narration alone; the visible text is drawn by
  // TextSetting, which is the first row in the map below.
  const header = useQuery<SettingData>(
    'zodired.menus.settingsTextQuery',
    headerId === NO_VALUE ? '' : headerId,
  );
  // The place among the sections is told only when there are at least two.
  const narration = useFacetMap(
    ({ name, description }) =>
      joinNarration([
        name,
        t('.narrationComponentTypeSectionHeader'),
        count > 1 && t('.sectionEnumeration', placeInList(index, count)),
        description,
      ]),
    [t, index, count],
    [header],
  );
  return (
    <NarrationGroup text={narration}>
      <Map array={section}>
        {(entry) => (
          <UnwrapFacet data={entry}>
            {({ id, type }) => {
              const Setting = settingComponentsByType[type] ?? UnsupportedSettingPanel;
              // The key makes React build a new row when another id takes this place, so no state
              // passes from one setting to the next.
              return <Setting key={id} id={id} />;
            }}
          </UnwrapFacet>
        )}
      </Map>
    </NarrationGroup>
  );
}
