/*
 * Turns the query of its own address into an error page. Each text taken from the query arrives as
 * a facet through useErrorText, and those facets feed both the shown words and the handlers of the
 * buttons. The line about the codeword and the two further buttons are mounted only while their
 * text isn't empty. Gamepad B and the first button share goBack, while the other two buttons push
 * a new entry, so the error page stays in the history below it.
 */
import connectionError from '#assets/connection_error.png';
import externalLink from '#assets/external-link.png';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Grid } from '#kit/layout/grid';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { Overlay } from '#kit/layout/overlay';
import { useArtClass } from '#kit/messages/artMessage';
import { EmptyStateMessage } from '#kit/messages/emptyStateMessage';
import { ScrollView } from '#primitives/scrollView';
import { Shortcut } from '#primitives/shortcut';
import { Spacing } from '#primitives/spacing';
import { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { errorDetailsPath, useErrorText } from './connectionErrorTexts';

/**
 * An absent parameter reaches this as '' too, because useErrorText replaces null, so one test
 * covers both missing and empty texts.
 */
const isGiven = (text: string): boolean => text !== '';

/** Says why the player is no longer connected, and leads back to the menus. */
export function ConnectionErrorRoute() {
  const { t } = useTranslation('ConnectionErrorRoute');
  const { goBack, push } = useRouterApi();
  const codeword = useErrorText('codeword');
  const errorDetails = useErrorText('errorDetails');
  const learnMoreURL = useErrorText('learnMoreURL');
  // The handler is rebuilt from the current values of both facets. errorDetailsPath encodes them,
  // so details of `a&b` travel as `a%26b` and can't be mistaken for a second parameter.
  const showDetails = useFacetCallback(
    (details, code) => () => push(errorDetailsPath(details, code)),
    [push],
    [errorDetails, codeword],
  );
  const learnMore = useFacetCallback((url) => () => push(url), [push], [learnMoreURL]);
  // The hooks inside this JSX run on each render, even for content that a Mount keeps hidden.
  // Putting one behind a condition would change the order of hooks, which React forbids.
  return (
    <Overlay>
      <Shortcut options={{ button: GamepadButton.B, inputLegend: t('.backToMenu') }} onClick={goBack} />
      <ScrollView delegateFocusFromMemory>
        <Grid centerContentVertically nonFullScreen>
          <MiddleColumn>
            <EmptyStateMessage
              title={useErrorText('titleMessage')}
              text={useErrorText('errorMessage')}
              imgSrc={connectionError}
              imgClass={useArtClass()}
            >
              <Mount when={useFacetMap(isGiven, [], [codeword])}>
                <Spacing size={5} />
                <EmptyStateMessage.Text>
                  {useFacetMap((code) => t('.codewordHelp', [code]), [t], [codeword])}
                </EmptyStateMessage.Text>
              </Mount>
              <EmptyStateMessage.ButtonsWrapper>
                <EmptyStateMessage.Button onClick={goBack}>{t('.backToMenu')}</EmptyStateMessage.Button>
                <Mount when={useFacetMap(isGiven, [], [errorDetails])}>
                  <EmptyStateMessage.ButtonSpacer />
                  <EmptyStateMessage.Button onClick={showDetails}>
                    {t('.showDetails')}
                  </EmptyStateMessage.Button>
                </Mount>
                <Mount when={useFacetMap(isGiven, [], [learnMoreURL])}>
                  <EmptyStateMessage.ButtonSpacer />
                  <EmptyStateMessage.Button onClick={learnMore} variant="primary" imgSrc={externalLink}>
                    {t('.learnMore')}
                  </EmptyStateMessage.Button>
                </Mount>
              </EmptyStateMessage.ButtonsWrapper>
            </EmptyStateMessage>
          </MiddleColumn>
        </Grid>
        <InputLegend.Space />
      </ScrollView>
    </Overlay>
  );
}
