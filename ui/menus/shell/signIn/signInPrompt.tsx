import type { ComponentProps, ReactNode } from 'react';
import { Button } from '#controls/button/button';
import { Modal } from '#controls/modal/modal';
import { placeInList } from '#kit/shared/placeInList';
import { AnimatedImage } from '#menus/shared/pictures/animatedImage';
import { signInPath } from '#menus/shared/signInPath';
import { Spacing } from '#primitives/spacing';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useRouterApi, useSearchParams } from '#runtime/services/routing';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import './signInPrompt.css';

interface SignInPromptProps {
  /** Begins the names of the texts, of the events and of the place that asks. */
  screen: string;
  /** What the sign-in button's event calls the screen. */
  signInEventScreen?: string;
  picture: Pick<ComponentProps<typeof AnimatedImage>, 'gifSrc' | 'imageSrc'>;
  /** Of the sign-in button, which has the focus first. */
  gamepadAlias: string;
  /** The game leads to the path's `redirectTo` after the sign-in. */
  forwardsRedirect?: boolean;
  /** A player who doesn't sign in is led there, too. */
  leavesToRedirect?: boolean;
  /** Has both buttons say their place. */
  enumeratesButtons?: boolean;
  /** Follows the text in place of a gap. */
  children?: ReactNode;
}

/** Asks the player to sign in before something that needs an account. */
export function SignInPrompt({
  screen,
  signInEventScreen = screen,
  picture,
  gamepadAlias,
  forwardsRedirect = false,
  leavesToRedirect = false,
  enumeratesButtons = false,
  children = <Spacing size={4} />,
}: SignInPromptProps) {
  const { t } = useTranslation(`${screen}Route`);
  const { goBack, replace } = useRouterApi();
  const recordButton = useButtonPressedTelemetry();
  const redirectTo = useFacetMap((query) => query.get('redirectTo'), [], [useSearchParams()]);
  const leave = useFacetCallback(
    (target) => (button: string) => {
      recordButton({ button, screen });
      if (leavesToRedirect && target) replace(target);
      else goBack();
    },
    [recordButton, screen, leavesToRedirect, replace, goBack],
    [redirectTo],
  );
  const signIn = useFacetCallback(
    (target) => () => {
      recordButton({ button: 'SignIn', screen: signInEventScreen });
      replace(signInPath(`${screen}Screen_ZirvoUI`, { redirectTo: forwardsRedirect ? target : undefined }));
    },
    [recordButton, signInEventScreen, screen, forwardsRedirect, replace],
    [redirectTo],
  );
  const place = (index: number) =>
    enumeratesButtons ? t('.narration.enumeration', placeInList(index, 2)) : undefined;
  return (
    <Modal defaultFocusAlias={gamepadAlias}>
      <Modal.Header onClose={() => leave('Close')}>{t('.signInHeader')}</Modal.Header>
      <Modal.Content>
        <Spacing size={4} />
        <AnimatedImage
          {...picture}
          className="sign-in-prompt-picture"
          disableAnimation={useFeatureFlag('zodired.disableAnimatedSignInScreens')}
        />
        <Modal.Text narrationText={t('.signInPrompt')}>{t('.signInPrompt')}</Modal.Text>
        {children}
      </Modal.Content>
      <Modal.Buttons horizontal>
        <Button
          linebreak
          horizontal
          inputLegend={t('.laterButton')}
          narrationSuffix={place(0)}
          onClick={() => leave('MaybeLater')}
        >
          {t('.laterButton')}
        </Button>
        <Spacing size={4} />
        <Button
          linebreak
          horizontal
          variant="primary"
          inputLegend={t('.signInButton')}
          narrationSuffix={place(1)}
          gamepadAlias={gamepadAlias}
          onClick={signIn}
        >
          {t('.signInButton')}
        </Button>
      </Modal.Buttons>
    </Modal>
  );
}
