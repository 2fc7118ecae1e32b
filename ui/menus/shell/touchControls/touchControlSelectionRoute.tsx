/*
 * Lets the player pick a touch control scheme from a radio group, with videos and an explanation
 * that follow the selection. The selection is local state, filled from the stored option and
 * written back only when the player confirms. Confirming then hands over to the caller's
 * startWorld, which decides what comes next. Going back stores no scheme and ends a world creation
 * that may be under way.
 */
import type { ReactNode } from 'react';
import { Button } from '#controls/button/button';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { RadioGroup } from '#kit/controls/radio/radioGroup';
import { Grid } from '#kit/layout/grid';
import { NavigationBarLayout } from '#kit/layout/navigationBar/navigationBarLayout';
import { Overlay } from '#kit/layout/overlay';
import { NarrateText } from '#kit/shared/narrateText';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { optionsFacet, TouchControlScheme } from '#runtime/catalogue/gameOptions';
import { createNewWorldFacet } from '#runtime/catalogue/worldCreation';
import { useFacetCallback, useFacetEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { joinClassNames } from '#runtime/renderer/classNames';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { nameOfScheme, schemeOfName, touchControlSchemes } from './touchControlSchemes';
import { TouchControlVideos } from './touchControlVideos';
import './touchControlSelectionRoute.css';

interface TouchControlSelectionRouteProps {
  /** Follows the choice. */
  startWorld: () => void;
  /**
   * Shown at the right of the navigation bar; the new player's path puts its skip button there.
   */
  navbarRight?: ReactNode;
  /**
   * Colors the panels, the videos and the radio group alike.
   */
  role?: RoleName;
}

/** Has players on a touch screen choose once how they will move, and shows them how it plays. */
export function TouchControlSelectionRoute({
  startWorld,
  navbarRight,
  role = 'neutral80',
}: TouchControlSelectionRouteProps) {
  const { t } = useTranslation('TouchControlSelectionRoute');
  const { goBack } = useRouterApi();
  const { background, border } = useColorTokens(role);
  const options = useSharedFacet(optionsFacet);
  // Classic is just the starting value until the stored scheme arrives through the effect below.
  const [selected, setSelected] = useFacetState<TouchControlScheme>(TouchControlScheme.CLASSIC);
  const stored = useFacetMap(({ touchControlScheme }) => touchControlScheme, [], [options]);
  // Runs again whenever the stored scheme changes, so a change from elsewhere overrides a
  // selection that is not yet confirmed.
  useFacetEffect((scheme) => setSelected(scheme), [setSelected], [stored]);
  // Reads the options and the selection as facets, so the handler works with their current values
  // when pressed.
  const select = useFacetCallback(
    (data, scheme) => () => {
      data.touchControlScheme = scheme;
      // Turns off the request for this screen, as the choice is to be made once. Both options are
      // written before startWorld, because that call may leave the screen.
      data.showTouchControlSelectionScreen = false;
      startWorld();
    },
    [startWorld],
    [options, selected],
  );
  const leave = useFacetCallback(
    (creation) => () => {
      // The route for new worlds creates one only while this flag is set, so clearing it drops the
      // creation along with the screen. It is cleared wherever this selection is used, also
      // outside the creation of a world.
      creation.inWorldCreation = false;
      goBack();
    },
    [goBack],
    [useSharedFacet(createNewWorldFacet)],
  );
  // The scheme's name forms the key: CROSSHAIR gives 'crosshair' and so '.crosshairLabel'.
  // Renaming an entry in the list of schemes therefore means renaming its texts.
  const label = useFacetMap((scheme) => t(`.${nameOfScheme(scheme)}Label`), [t], [selected]);
  // Shown below the videos and also read aloud, so both follow the selection.
  const info = useFacetMap((scheme) => t(`.${nameOfScheme(scheme)}Info`), [t], [selected]);
  const panelClassName = joinClassNames('touch-controls-panel', border.base);
  // The narration is built from the label and the explanation, so it changes with the selection.
  // The radio options leave their descriptions out of view but still have them read, since the
  // panel beside them shows the selected one. Choosing a radio option only changes the local
  // selection; the button below is what stores it.
  return (
    <Overlay>
      <NarrateText
        text={useFacetMap(
          (name, explanation) =>
            joinWithPauses([
              `${t('.header')}. `,
              `${t('.title')}. `,
              `${name}. `,
              `${t('.selected')}. `,
              explanation,
            ]),
          [t],
          [label, info],
        )}
      />
      <NavigationBarLayout
        onBackButton={leave}
        gamepadAlias="touch-control-selection"
        center={<Text type="header5A">{t('.header')}</Text>}
        right={navbarRight}
      >
        <Grid>
          <Grid.Row fullHeight>
            <Grid.Column wideSize={8} narrowSize={4}>
              <ScrollView focusableWhenEmpty={false} focusControlDisabled>
                <Spacing size={4} />
                <fast-div className={joinClassNames(panelClassName, 'touch-controls-demo')}>
                  <TouchControlVideos selected={selected} role={role} />
                  <fast-div className={joinClassNames('touch-controls-info', background.base)}>
                    <Text type="body" variant="dimmer" role={role}>
                      {info}
                    </Text>
                  </fast-div>
                </fast-div>
              </ScrollView>
            </Grid.Column>
            <Grid.Column wideSize={4} narrowSize={4}>
              <ScrollView>
                <Spacing size={4} />
                <fast-div className={panelClassName}>
                  <RadioGroup
                    wrapperRole={role}
                    title={t('.title')}
                    options={touchControlSchemes.map(({ name }) => ({
                      value: name,
                      label: t(`.${name}Label`),
                      description: t(`.${name}Info`),
                      omitDescription: true,
                      readDescription: true,
                    }))}
                    value={useFacetMap(nameOfScheme, [], [selected])}
                    onChange={(name) => setSelected(schemeOfName(name))}
                  />
                </fast-div>
                <Spacing size={4} />
                <Button
                  variant="hero"
                  data-testid="select-touch-control-button"
                  inputLegend={t('.select')}
                  narrationSuffix={label}
                  onClick={select}
                >
                  {t('.select')}
                </Button>
                <InputLegend.Space />
              </ScrollView>
            </Grid.Column>
          </Grid.Row>
        </Grid>
      </NavigationBarLayout>
    </Overlay>
  );
}
