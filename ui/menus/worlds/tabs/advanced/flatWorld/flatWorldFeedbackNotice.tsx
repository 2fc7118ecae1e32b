/*
 * Shows a feedback button with a short text below it, in development and beta builds. Two shared
 * selectors are joined into one condition, and either of them is enough to mount the notice. The
 * content is a component of its own, which keeps its translation, telemetry and help hooks out of
 * the part that merely decides.
 */
import { Button } from '#controls/button/button';
import { Icons } from '#kit/icons/icons';
import { useOpenHelp } from '#kit/shared/openHelp';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { HelpLink } from '#runtime/catalogue/enums';
import { isAnyBetaSelector, isDevBuildSelector } from '#runtime/catalogue/selectors';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';

/** Asks players of early builds what they think of the presets. */
export const FlatWorldFeedbackNotice = () => (
  <Mount
    when={useFacetMap(
      (isDevBuild, isAnyBeta) => isDevBuild || isAnyBeta,
      [],
      [useSharedFacet(isDevBuildSelector), useSharedFacet(isAnyBetaSelector)],
    )}
  >
    <ShownNotice />
  </Mount>
);

function ShownNotice() {
  const { t } = useTranslation('FlatWorld');
  const recordButton = useButtonPressedTelemetry();
  const openPage = useOpenHelp(HelpLink.FlatWorldFeedbackPage);
  // The group is narrated with the same text that stands below the button, so both must keep using
  // one key.
  return (
    <NarrationGroup text={t('.designPreviewShortDescription')}>
      <Spacing size={3} />
      <Button
        Icon={Icons.ExternalLink}
        inputLegend={t('.designPreviewInputLegend')}
        onClick={() => {
          // The press is recorded before the help page is opened, so the record doesn't depend on
          // what opening the page does.
          recordButton({ button: 'FlatWorldFeedback', screen: 'CreateNewWorld' });
          openPage();
        }}
      >
        {t('.feedbackButton')}
      </Button>
      <Spacing size={1} />
      <Text type="captionShort" role="neutral" variant="dimmest" align="center">
        {t('.designPreviewShortDescription')}
      </Text>
    </NarrationGroup>
  );
}
