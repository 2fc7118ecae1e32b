import launch from '../../../assets/Sign-in_Prompts_Launch.png';
import { Button } from '../../../controls/button/button';
import { Image } from '../../../primitives/image';
import { Spacing } from '../../../primitives/spacing';
import { Text } from '../../../primitives/text';
import { useFacetCallback } from '../../../runtime/facets/hooks';
import { joinClassNames } from '../../../runtime/renderer/classNames';
import { useRouterApi } from '../../../runtime/services/routing';
import { PaintMarker } from '../../../runtime/services/telemetry/paintTelemetry';
import { useButtonPressedTelemetry } from '../../../runtime/services/telemetry/telemetry';
import { useTranslation } from '../../../runtime/services/translation';
import { RoleProvider, useColorTokens } from '../../../theme/tokens/tokenAccess';
import { ZodiredScreenLayout } from '../../shared/frame/zodiredScreenLayout';
import { signInPath } from '../../shared/signInPath';
import { TransientScreenLayout } from '../../shared/transientScreen/transientScreenLayout';
import { useNewPlayerPathParams, useNewPlayerPathVariant } from './newPlayerPath';
import { NewPlayerPathSkipButton } from './newPlayerPathSkipButton';
import { characterSelectorPath, NewPlayerPathVariant } from './steps';
import './newPlayerPathSignInRoute.css';

const screen = 'NewPlayerPathSignIn';
const signInButtonAlias = 'new-player-path-route-sign-in-button';

/** Invites a new player to sign in before choosing a character. */
export function NewPlayerPathSignInRoute() {
  const { t } = useTranslation('NewPlayerPathRoute.SignIn');
  const { push } = useRouterApi();
  const { background, border, text } = useColorTokens('neutral80');
  const recordButton = useButtonPressedTelemetry();
  const variant = useNewPlayerPathVariant();
  const params = useNewPlayerPathParams();
  const chooseCharacter = useFacetCallback(
    ({ mode, difficulty }) =>
      () =>
        push(characterSelectorPath(mode, difficulty)),
    [push],
    [params],
  );
  const signIn = useFacetCallback(
    ({ mode, difficulty }) =>
      () => {
        if (variant === NewPlayerPathVariant.AllScreens)
          push(
            signInPath('NewPlayerPathSignInScreen_ZirvoUI', {
              redirectTo: characterSelectorPath(mode, difficulty),
              replacePreviousRouteAfterSignIn: true,
            }),
          );
        else console.error('This should not be reachable');
      },
    [push, variant],
    [params],
  );
  const press = (button: string, act: () => void) => () => {
    recordButton({ button, screen });
    act();
  };
  const line = (content: string, isListed = false) => (
    <Text type="body" align="left" indent={isListed} shouldNarrate>
      {content}
    </Text>
  );
  return (
    <ZodiredScreenLayout
      title={t('.title')}
      screenAnalyticsId={screen}
      gamepadAlias="new-player-path-route-sign-in"
      delegateByAlias={signInButtonAlias}
      navbarRight={<NewPlayerPathSkipButton onClick={press('Skip', chooseCharacter)} />}
    >
      <PaintMarker type="contentful" renderingCompleted />
      <PaintMarker type="meaningful" renderingCompleted />
      <RoleProvider role="neutral80">
        <fast-div className="new-player-columns">
          <fast-div className="new-player-spacer" />
          <fast-div className={joinClassNames('new-player-sign-in', background.base, border.base, text.base)}>
            <TransientScreenLayout.Body className="new-player-sign-in-body">
              <fast-div className="new-player-sign-in-texts">
                {line(t('.signInPrompt'))}
                <Spacing size={4} />
                {line(`• ${t('.signInList1')}`, true)}
                {line(`• ${t('.signInList2')}`, true)}
                <Spacing size={4} />
                {line(t('.createAccountPrompt'))}
              </fast-div>
              <Image src={launch} imageRendering="pixelated" className="new-player-sign-in-picture" />
            </TransientScreenLayout.Body>
            <TransientScreenLayout.Footer>
              <Button
                horizontal
                inputLegend={t('.laterButton')}
                onClick={press('MaybeLater', chooseCharacter)}
              >
                {t('.laterButton')}
              </Button>
              <Spacing size={2} />
              <Button
                horizontal
                variant="primary"
                inputLegend={t('.signInButton')}
                gamepadAlias={signInButtonAlias}
                onClick={press('SignIn', signIn)}
              >
                {t('.signInButton')}
              </Button>
            </TransientScreenLayout.Footer>
          </fast-div>
          <fast-div className="new-player-spacer" />
        </fast-div>
      </RoleProvider>
    </ZodiredScreenLayout>
  );
}
