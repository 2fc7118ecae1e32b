/*
 * Lets the player choose what goes into an exported world and follows the export to its end. The
 * switches are facet state that useExportWorld turns into flags when the button is pressed; it
 * starts listening for a result just before it calls the engine. The result then takes two paths:
 * useExportEnd leaves the screen after a success, and ExportError shows a failure while the form
 * stays usable. ExportDialogs covers the page while the game asks for a place and writes. The
 * route's type decides between the regular form and the longer template form.
 */
import { Button } from '#controls/button/button';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Switch } from '#kit/controls/switches/switch';
import { Grid } from '#kit/layout/grid';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { NavigationBarLayout } from '#kit/layout/navigationBar/navigationBarLayout';
import { Overlay } from '#kit/layout/overlay';
import { SectionHeader } from '#kit/layout/sectionHeader';
import { Banner } from '#kit/messages/banner/banner';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { newForEachVisit } from '#router/newForEachVisit';
import { ExportWorldResult, ExportWorldType } from '#runtime/catalogue/localWorlds';
import { worldEditorFacet } from '#runtime/catalogue/worldCreation';
import { UnwrapFacet } from '#runtime/facets/components';
import { useFacetMap, useFacetState, useFacetUnwrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouteParams } from '#runtime/services/routing';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { ExportDialogs } from './exportDialogs';
import { useExportEnd, useExportResult, useExportWorld, useLeaveExport } from './exportWorld';
import './exportWorldRoute.css';

const useExportTexts = () => useTranslation('EditWorld.exportWorldFlow').t;

/**
 * Both callbacks come from the route, so these buttons hold no state and can be placed in the
 * footer or in the form.
 */
interface ExportWorldButtonsProps {
  exportCallback(): void;
  cancelCallback(): void;
  isRegularExport: boolean;
}

function ExportWorldButtons({ exportCallback, cancelCallback, isRegularExport }: ExportWorldButtonsProps) {
  const t = useExportTexts();
  const { background } = useColorTokens('neutral');
  // Serves as both the visible label and the input legend, so the two can't drift apart.
  const exportLabel = t(isRegularExport ? '.exportButtonLabel' : '.exportTemplateButtonLabel');
  return (
    <fast-div className={joinClassNames('export-world-buttons', background.base)}>
      <Button
        linebreak
        horizontal
        inputLegend={t('.cancel')}
        narrationSuffix={joinNarration([t('.buttonsEnumaration', ['1', '2']), t('.cancelHint')])}
        onClick={cancelCallback}
      >
        {t('.cancel')}
      </Button>
      <Spacing size={2} />
      <Button
        linebreak
        horizontal
        variant="primary"
        inputLegend={exportLabel}
        narrationSuffix={t('.buttonsEnumaration', ['2', '2'])}
        onClick={exportCallback}
      >
        {exportLabel}
      </Button>
    </fast-div>
  );
}

/** Says why there is no file; the player can try again. */
function ExportError({ result }: { result: Facet<ExportWorldResult | null> }) {
  // Null, Ok and Cancelled show nothing: there is no result yet, the screen is about to close, or
  // the player stopped the export on purpose. IncorrectWorldId has its own title, and the
  // remaining errors share the unknown one.
  const { t } = useTranslation('ExportWorld.error');
  return (
    <UnwrapFacet data={result}>
      {(error) =>
        error !== null &&
        error !== ExportWorldResult.Ok &&
        error !== ExportWorldResult.Cancelled && (
          <>
            <Spacing size={2} />
            <Banner role="noticeTint">
              <Banner.Text>
                {t(
                  error === ExportWorldResult.IncorrectWorldId
                    ? '.incorrectWorldID.title'
                    : '.unknownError.title',
                )}
              </Banner.Text>
            </Banner>
          </>
        )
      }
    </UnwrapFacet>
  );
}

/** Writes a world into a file that the player keeps or gives away. */
export const ExportWorldRoute = newForEachVisit(() => {
  // Built anew for each visit, so the switches below start switched off every time and a choice
  // made for one world doesn't carry over to the next.
  const t = useExportTexts();
  const isNarrow = useBreakpoint() === 'narrow';
  const { border } = useColorTokens('neutral');
  // Unwrapping can also yield the marker for a facet without a value, so the comparison with true
  // turns the outcome into a plain boolean. For "/export-world/w1/regular" it is true; any other
  // type, or no value yet, gives the template form.
  const isRegular =
    useFacetUnwrap(useFacetMap(({ type }) => type === ExportWorldType.Regular, [], [useRouteParams()])) ===
    true;
  // These three hold what the switches show. On a regular export the hardcore and template
  // switches aren't rendered, so both stay false and the export can carry no flag but the one for
  // clearing player data.
  const [isPlayerDataCleared, setIsPlayerDataCleared] = useFacetState(false);
  const [isMadeHardcore, setIsMadeHardcore] = useFacetState(false);
  const [isTemplate, setIsTemplate] = useFacetState(false);
  // such a world lives on its players' data
  const isHardcore = useFacetMap(
    ({ worldData }) => isRegular && worldData.general.isHardcore,
    [isRegular],
    [useSharedFacet(worldEditorFacet)],
  );
  // The effective choice, as opposed to the position of the switch. With the switch on and a
  // hardcore world in a regular export, true && !true gives false and the data is kept; on the
  // template form isHardcore is false, so the switch counts as it stands. useExportWorld must be
  // given this facet and not isPlayerDataCleared.
  const clearsPlayerData = useFacetMap(
    (isOn, isExcluded) => isOn && !isExcluded,
    [],
    [isPlayerDataCleared, isHardcore],
  );
  // Used for both the cancel button and the back button, so either way out also clears the last
  // result.
  const leave = useLeaveExport();
  // The result stays null until awaitResult has been called, which keeps the outcome of an earlier
  // export from closing this screen or showing an error on it. useExportWorld makes that call
  // before it starts the engine, so that no result can come too early to be noticed.
  const [result, awaitResult] = useExportResult();
  const exportWorld = useExportWorld({ clearsPlayerData, isMadeHardcore, isTemplate }, awaitResult);
  // Acts on two results only: Ok shows a toast and leaves, and Cancelled is cleared so that the
  // player can start again. Other results are left in place for ExportError.
  useExportEnd(result, isTemplate);
  // One element for two places: the footer on narrow screens, the end of the form on wider ones.
  // The two conditions exclude each other, so it is rendered once.
  const buttons = (
    <ExportWorldButtons isRegularExport={isRegular} exportCallback={exportWorld} cancelCallback={leave} />
  );
  return (
    <Overlay>
      <NavigationBarLayout
        gamepadAlias="export-world-flow"
        narrationText={t(isRegular ? '.exportWorldNarration' : '.exportWorldTemplateNarration')}
        onBackButton={leave}
        center={
          <Text type="header5A">{t(isRegular ? '.exportWorldLabel' : '.exportWorldTemplateLabel')}</Text>
        }
        footer={isNarrow && buttons}
      >
        <ScrollView delegateFocusFromMemory>
          <Grid>
            <MiddleColumn narrowSize={6}>
              <ExportError result={result} />
              <Spacing size={2} />
              <fast-div className={joinClassNames('export-world-form', border.base)}>
                <NarrationGroup
                  text={joinNarration([
                    t('.headerTitle'),
                    t('.exportationSettingsGroup'),
                    t('.headerDescription'),
                  ])}
                >
                  <SectionHeader title={t('.headerTitle')} description={t('.headerDescription')} />
                  <Switch
                    title={t('.clearPlayerDataTitle')}
                    description={useFacetMap(
                      (isExcluded) =>
                        t(
                          isExcluded
                            ? '.clearPlayerDataDescription.alreadyInHardcoreMode'
                            : '.clearPlayerDataDescription',
                        ),
                      [t],
                      [isHardcore],
                    )}
                    value={isPlayerDataCleared}
                    onChange={setIsPlayerDataCleared}
                    disabled={isHardcore}
                  />
                  {!isRegular && (
                    <>
                      <Switch
                        title={t('.exportHardcoreModeTitle')}
                        description={t('.exportHardcoreModeDescription')}
                        value={isMadeHardcore}
                        onChange={setIsMadeHardcore}
                      />
                      <Switch
                        title={t('.exportAsTemplateTitle')}
                        description={t('.exportAsTemplateDescription')}
                        value={isTemplate}
                        onChange={setIsTemplate}
                      />
                    </>
                  )}
                </NarrationGroup>
                {!isNarrow && buttons}
              </fast-div>
              <InputLegend.Space />
            </MiddleColumn>
          </Grid>
        </ScrollView>
      </NavigationBarLayout>
      <ExportDialogs />
    </Overlay>
  );
});
