/*
 * Draws the two kinds of row that change nothing: the text that heads a section, and a panel for
 * setting types without a component. The text row takes title and description from the common
 * setting fields and mounts each only if it isn't empty. The panel depends on the dev build facet,
 * so other builds leave the place empty.
 */
import { FieldDescription, FieldLabel } from '#controls/formField/fieldTexts';
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { useQuery } from '#runtime/bridge/queries';
import { isDevBuildSelector } from '#runtime/catalogue/selectors';
import type { SettingData } from '#runtime/catalogue/settings';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { type SettingProps, UnlessHidden, useSettingFields } from './settingFields';

/** Begins a section. */
export function TextSetting({ id }: SettingProps) {
  const setting = useQuery<SettingData>('zodired.menus.settingsTextQuery', id);
  const { title, description } = useSettingFields(setting);
  // Only the empty string counts as no title; a single space would still be drawn.
  const hasTitle = useFacetMap((text) => text !== '', [], [title]);
  const hasDescription = useFacetMap((text) => text !== '', [], [description]);
  // Keeps the panel and its spacing away when both texts are empty. With a description alone it is
  // mounted without the header.
  const hasText = useFacetMap((either, or) => either || or, [], [hasTitle, hasDescription]);
  return (
    <UnlessHidden setting={setting}>
      <Mount when={hasText}>
        <SurfacePanel compact>
          <Spacing size={4} />
          <Mount when={hasTitle}>
            <Text type="header5A">{title}</Text>
          </Mount>
          <Mount when={hasDescription}>
            <FieldDescription>{description}</FieldDescription>
          </Mount>
          <Spacing size={1} />
        </SurfacePanel>
      </Mount>
    </UnlessHidden>
  );
}

/** Shows those who build the game which setting the page can't draw. */
export const UnsupportedSettingPanel = ({ id }: SettingProps) => (
  <Mount when={useSharedFacet(isDevBuildSelector)}>
    <SurfacePanel>
      <FieldLabel>Component type could not be found</FieldLabel>
      <Spacing size={2} />
      <FieldDescription>{`ID: ${id}`}</FieldDescription>
    </SurfacePanel>
  </Mount>
);
