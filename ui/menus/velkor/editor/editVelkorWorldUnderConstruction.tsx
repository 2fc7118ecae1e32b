/*
 * Shows a picture and a title in place of a tab's settings, in a scroll view with room for the
 * input legend below.
 */
import art from '#assets/under-construction-art-cropped.png';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { useArtClass } from '#kit/messages/artMessage';
import { EmptyStateMessage } from '#kit/messages/emptyStateMessage';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { useTranslation } from '#runtime/services/translation';

interface EditVelkorWorldUnderConstructionProps {
  /**
   * These names are parts of text keys, not the route's tab names: the tab `resource-packs` passes
   * `resourcePacks`, which gives `.underConstruction.resourcePacks`. A further name needs a text
   * of its own.
   */
  tabName: 'resourcePacks' | 'behaviorPacks' | 'experimental';
}

/** Stands in the tabs that Velkors don't have yet. */
export function EditVelkorWorldUnderConstruction({ tabName }: EditVelkorWorldUnderConstructionProps) {
  const { t } = useTranslation('EditVelkorWorld');
  return (
    <>
      <Spacing size={2} />
      <ScrollView floating>
        <EmptyStateMessage title={t(`.underConstruction.${tabName}`)} imgSrc={art} imgClass={useArtClass()} />
        <InputLegend.Space extraSpace={<Spacing size={1} />} />
      </ScrollView>
    </>
  );
}
