/*
 * Shows a panel with a button that makes a world infinite, as long as the generator type of the
 * world is Legacy. The button only calls the action supplied by the page, and the panel itself
 * writes no setting.
 */
import { Button } from '#controls/button/button';
import { FieldDescription, FieldLabel } from '#controls/formField/fieldTexts';
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { Spacing } from '#primitives/spacing';
import { GeneratorType } from '#runtime/catalogue/worldCreation';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useTranslation } from '#runtime/services/translation';
import { ButtonRow } from '../../fields/buttonRow';
import { useWorldActions } from '../../page/worldActions';
import { useWorldSetting } from '../../page/worldSettingsData';

/** Offers to take away the borders that worlds of the oldest kind have. */
export function MakeInfiniteSection() {
  const { t } = useTranslation('CreateNewWorld.general');
  const { onMakeWorldInfinite } = useWorldActions();
  const [generatorType] = useWorldSetting('advanced', 'generatorType');
  // Mount follows the generator type, so the panel goes away as soon as the stored type is
  // something other than Legacy. Nothing has to be closed by hand after the action has run.
  return (
    <Mount when={useFacetMap((type) => type === GeneratorType.Legacy, [], [generatorType])}>
      <SurfacePanel>
        <FieldLabel>{t('.makeInfiniteHeader')}</FieldLabel>
        <Spacing size={1} />
        <ButtonRow>
          <Button linebreak horizontal inputLegend={t('.makeInfiniteButton')} onClick={onMakeWorldInfinite}>
            {t('.makeInfiniteButton')}
          </Button>
        </ButtonRow>
        <Spacing size={1} />
        <FieldDescription>{t('.makeInfiniteDescription')}</FieldDescription>
      </SurfacePanel>
    </Mount>
  );
}
