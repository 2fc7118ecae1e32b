/*
 * Draws the frame around the file buttons of a world: a title, the buttons and a line of details.
 * The caller supplies the buttons and the details, and the panel adds the spacing and one
 * narration for the group.
 */
import type { ReactNode } from 'react';
import { FieldDescription, FieldLabel } from '#controls/formField/fieldTexts';
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { Spacing } from '#primitives/spacing';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';

interface FileManagementPanelProps {
  /** How large the world is, and how old. */
  details: Facet<string>;
  /** The buttons. */
  children: ReactNode;
}

/** Frames what can be done with a world as a whole. */
export function FileManagementPanel({ details, children }: FileManagementPanelProps) {
  // Serves the title twice, as the visible label and as the start of the narration.
  const { t } = useTranslation('CreateNewWorld.general');
  // The details are spoken right after the title and the kind of element, although they stand
  // below the buttons on the screen. The narration takes them from the same facet as the visible
  // line, so the two agree.
  return (
    <NarrationGroup
      text={useFacetMap(
        (text) =>
          joinNarration([
            t('.fileManagementTitle'),
            t('.fileManagement.narrationComponentTypeSectionHeader'),
            text,
          ]),
        [t],
        [details],
      )}
    >
      <SurfacePanel compact>
        <Spacing size={3} />
        <FieldLabel>{t('.fileManagementTitle')}</FieldLabel>
        <Spacing size={1} />
        {children}
        <Spacing size={1} />
        <FieldDescription>{details}</FieldDescription>
        <Spacing size={3} />
      </SurfacePanel>
    </NarrationGroup>
  );
}
