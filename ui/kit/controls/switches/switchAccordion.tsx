/*
 * Puts a `Switch` above a collapsible box and drives both from one facet, so there is no separate
 * open state that could differ from the switch. The outcome texts of the switch are extended with
 * what happens to the box, and the player hears them after the new state.
 */
import type { ReactNode } from 'react';
import { useMappedSettings } from '#runtime/facets/mappedSettings';
import type { Facet } from '#runtime/facets/values';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import type { OptionalText } from '../parts/settingTexts';
import { CollapsibleContent } from './collapsibleContent';
import { Switch, type SwitchProps } from './switch';

interface Hints {
  t: ScopedTranslate;
  text: string | undefined;
  hint?: string;
}

/**
 * With the hint "Layers below" and no text of its own, the part after "On" ends in "Layers below .
 * Expanded". The collapsed form leaves the hint out, for the content is closed then.
 */
const describeExpanded = ({ t, text, hint }: Hints) => joinWithPauses([text, hint, t('.stateExpanded')]);
const describeCollapsed = ({ t, text }: Hints) => joinWithPauses([text, t('.stateCollapsed')]);

interface SwitchAccordionProps extends Omit<SwitchProps, 'value' | 'data-testid'> {
  /**
   * Narrowed to a facet, which `CollapsibleContent` requires; `Switch` alone would take a plain
   * boolean too.
   */
  value: Facet<boolean>;
  /** What the player finds below once the switch is on. */
  onExpandNarrationHint?: OptionalText;
  /**
   * Goes to the row of the switch; the box below has a fixed id.
   */
  testId?: string;
  children?: ReactNode;
}

/** A switch with settings below it that only matter while it is on. */
export function SwitchAccordion({
  value,
  onNarrationText,
  offNarrationText,
  onExpandNarrationHint,
  testId,
  children,
  ...row
}: SwitchAccordionProps) {
  const { t } = useTranslation('SwitchAccordion');
  return (
    <>
      <Switch
        {...row}
        value={value}
        onNarrationText={useMappedSettings(
          { t, text: onNarrationText, hint: onExpandNarrationHint },
          describeExpanded,
        )}
        offNarrationText={useMappedSettings({ t, text: offNarrationText }, describeCollapsed)}
        data-testid={testId}
      />
      <CollapsibleContent expandedFacet={value} testId="switch-accordion-content">
        {children}
      </CollapsibleContent>
    </>
  );
}
