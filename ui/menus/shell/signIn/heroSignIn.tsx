/*
 * Lays out the full-screen invitation shared by the plain offer and the cape offer. Callers supply
 * the texts, the picture and what each button is called in telemetry, and this component records
 * the press and then navigates. Signing in replaces the screen with the given path, while
 * declining or closing goes back.
 */
import type { ReactNode } from 'react';
import { HeroMessage } from '#kit/cards/heroMessage';
import { AnimatedImage } from '#menus/shared/pictures/animatedImage';
import { Spacing } from '#primitives/spacing';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useRouterApi } from '#runtime/services/routing';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';

/**
 * Given both to the message as the alias to focus and to the primary button, so the two uses must
 * stay equal for the sign-in button to get the focus.
 */
const signInButtonAlias = 'first-time-sign-in-button-alias';
const pictureSize = { width: 260, height: 128 };

interface Choice {
  label: string;
  /** What the event calls the button. */
  event: string;
}

interface HeroSignInProps {
  picture: { gifSrc: string; imageSrc: string };
  signIn: Choice & { path: string };
  later: Choice;
  children: ReactNode;
}

/** An invitation to sign in that fills the screen. */
export function HeroSignIn({ picture, signIn, later, children }: HeroSignInProps) {
  const { t } = useTranslation('FirstTimeSignInRoute');
  const { goBack, replace } = useRouterApi();
  const recordButton = useButtonPressedTelemetry();
  // Both designs report the same screen name, so only the button's event, such as SignIn or
  // SignInGetCape, tells them apart.
  const record = (button: string) => recordButton({ button, screen: 'FirstTimeSignIn' });
  const leave = (button: string) => {
    record(button);
    goBack();
  };
  return (
    <HeroMessage
      title={t('.signInHeader')}
      delegateFocusByAlias={signInButtonAlias}
      leftContent={
        <>
          <Spacing size={2} />
          <AnimatedImage
            {...picture}
            aspectRatio={pictureSize}
            disableAnimation={useFeatureFlag('zodired.disableAnimatedSignInScreens')}
          />
          <Spacing size={8} />
        </>
      }
      rightContent={<HeroMessage.Content>{children}</HeroMessage.Content>}
      shouldEnumerateButtons
      buttons={[
        {
          variant: 'primary',
          children: signIn.label,
          inputLegend: signIn.label,
          gamepadAlias: signInButtonAlias,
          // Replaces the invitation, so going back from the sign-in does not return to it.
          onClick() {
            record(signIn.event);
            replace(signIn.path);
          },
        },
        { children: later.label, inputLegend: later.label, onClick: () => leave(later.event) },
      ]}
      onGoBack={() => leave('Close')}
    />
  );
}
