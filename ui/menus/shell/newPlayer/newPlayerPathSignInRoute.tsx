/*
 * Asks the player to sign in, with a way to put it off, and carries the chosen mode and difficulty
 * through either answer. Skip and the later button go directly to the character selector; signing
 * in goes there by way of a redirect. The mode and difficulty come from the route params, so both
 * ways end at the same path. The texts are narrated as a group by reading them from the rendered
 * elements.
 */
import { useRef } from 'react';
import launch from '#assets/Sign-in_Prompts_Launch.png';
import { Button } from '#controls/button/button';
import { readMarkedTexts } from '#kit/shared/narrationAttributes';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { signInPath } from '#menus/shared/signInPath';
import { TransientScreenLayout } from '#menus/shared/transientScreen/transientScreenLayout';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { useFacetCallback } from '#runtime/facets/hooks';
import { joinClassNames } from '#runtime/renderer/classNames';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { useRouterApi } from '#runtime/services/routing';
import { PaintMarker } from '#runtime/services/telemetry/paintTelemetry';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { SignInBulletItem } from '../signIn/signInBulletItem';
import { useNewPlayerPathParams, useNewPlayerPathVariant } from './newPlayerPath';
import { NewPlayerPathLayout } from './newPlayerPathLayout';
import { NewPlayerPathSkipButton } from './newPlayerPathSkipButton';
import { characterSelectorPath, NewPlayerPathVariant } from './steps';
import './newPlayerPathSignInRoute.css';

const screen = 'NewPlayerPathSignIn';
/**
 * Links the screen's focus delegation to the primary button, so the two uses must keep the same
 * value.
 */
const signInButtonAlias = 'new-player-path-route-sign-in-button';

const Line = ({ children }: { children: string }) => (
  <Text type="body" align="left" shouldNarrate>
    {children}
  </Text>
);

/** Invites a new player to sign in before choosing a character. */
export function NewPlayerPathSignInRoute() {
  const { t } = useTranslation('NewPlayerPathRoute.SignIn');
  // Points at the element around the prompts and bullet items. The narration group reads it when
  // getText is called and not while rendering, as the ref is still null during the first render.
  // The footer buttons lie outside this element, so their labels are not part of what is read from
  // it.
  const textsRef = useRef<HTMLElement>(null);
  const { push } = useRouterApi();
  const { background, border, text } = useColorTokens('neutral80');
  const recordButton = useButtonPressedTelemetry();
  const variant = useNewPlayerPathVariant();
  const params = useNewPlayerPathParams();
  // Used by both Skip and MaybeLater. With mode 0 and difficulty 3 it pushes
  // '/new-player-path/character-selector/0/3'.
  const chooseCharacter = useFacetCallback(
    ({ mode, difficulty }) =>
      () =>
        push(characterSelectorPath(mode, difficulty)),
    [push],
    [params],
  );
  // Hands the character selector path to the sign-in flow as redirectTo, with mode and difficulty
  // already in it, because the choices travel in the path from step to step. The option
  // replacePreviousRouteAfterSignIn is set along with it.
  const signIn = useFacetCallback(
    ({ mode, difficulty }) =>
      () => {
        // In the followers table of the steps only AllScreens leads to the sign-in path. Under
        // another variant the press logs an error and pushes nothing, so the player stays on this
        // screen. A new variant with a sign-in step has to be admitted here too.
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
  // Wraps an action so that its telemetry is sent before it runs, as the action may navigate away.
  // The button name is a separate argument because Skip and MaybeLater share one action but are to
  // be told apart in the records.
  const press = (button: string, act: () => void) => () => {
    recordButton({ button, screen });
    act();
  };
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
      <NewPlayerPathLayout.Columns>
        <fast-div className={joinClassNames('new-player-sign-in', background.base, border.base, text.base)}>
          <NarrationGroup getText={() => readMarkedTexts(textsRef.current)}>
            <TransientScreenLayout.Body className="new-player-sign-in-body">
              <fast-div ref={textsRef} className="new-player-sign-in-texts">
                <Line>{t('.signInPrompt')}</Line>
                <Spacing size={4} />
                <SignInBulletItem type="body" text={t('.signInList1')} />
                <SignInBulletItem type="body" text={t('.signInList2')} />
                <Spacing size={4} />
                <Line>{t('.createAccountPrompt')}</Line>
              </fast-div>
              <Image src={launch} imageRendering="pixelated" className="new-player-sign-in-picture" />
            </TransientScreenLayout.Body>
            <TransientScreenLayout.Footer>
              <Button
                linebreak
                horizontal
                inputLegend={t('.laterButton')}
                onClick={press('MaybeLater', chooseCharacter)}
              >
                {t('.laterButton')}
              </Button>
              <Spacing size={2} />
              <Button
                linebreak
                horizontal
                variant="primary"
                inputLegend={t('.signInButton')}
                gamepadAlias={signInButtonAlias}
                onClick={press('SignIn', signIn)}
              >
                {t('.signInButton')}
              </Button>
            </TransientScreenLayout.Footer>
          </NarrationGroup>
        </fast-div>
      </NewPlayerPathLayout.Columns>
    </ZodiredScreenLayout>
  );
}
