/*
 * Groups the settings below a tab's first one under a title that is both shown and narrated. The
 * narration joins the title with the name of the component type. The visible header mounts
 * deferred, while the children are rendered directly.
 */
import type { ReactNode } from 'react';
import { SectionHeader } from '#kit/layout/sectionHeader';
import { DeferredMount } from '#runtime/facets/deferredMount';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import type { ScopedTranslate } from '#runtime/services/translation';

interface SettingsSectionProps {
  t: ScopedTranslate;
  children: ReactNode;
}

/** The settings that depend on the first one of a tab. */
export const SettingsSection = ({ t, children }: SettingsSectionProps) => (
  <NarrationGroup text={joinNarration([t('.settingsTitle'), t('.narrationComponentTypeSectionHeader')])}>
    <DeferredMount>
      <SectionHeader title={t('.settingsTitle')} />
    </DeferredMount>
    {children}
  </NarrationGroup>
);
