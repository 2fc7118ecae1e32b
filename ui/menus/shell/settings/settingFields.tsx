import type { ReactNode } from 'react';
import { type SettingData, SettingState } from '#runtime/catalogue/settings';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';

export interface SettingProps {
  id: string;
}

/** What the rows of all settings have in common. */
export const useSettingFields = (setting: Facet<SettingData>) => ({
  title: useFacetMap(({ name }) => name, [], [setting]),
  description: useFacetMap(({ description }) => description ?? '', [], [setting]),
  disabled: useFacetMap(({ state }) => state === SettingState.Disabled, [], [setting]),
});

/** Draws nothing until the game has told of the setting, and nothing while it is hidden. */
export const UnlessHidden = ({ setting, children }: { setting: Facet<SettingData>; children: ReactNode }) => (
  <Mount when={useFacetMap(({ state }) => state !== SettingState.Hidden, [], [setting])}>{children}</Mount>
);
