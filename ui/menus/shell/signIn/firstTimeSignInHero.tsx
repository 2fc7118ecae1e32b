/*
 * Fills the full-screen invitation with the plain offer: a prompt, the account's benefits as
 * bullets and a hint on creating an account. HeroSignIn does the navigation and telemetry; only
 * the labels, event names, picture and sign-in path are decided here.
 */
import { signInPath } from '#menus/shared/signInPath';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { Map } from '#runtime/facets/components';
import { useTranslation } from '#runtime/services/translation';
import { HeroSignIn } from './heroSignIn';
import { useSignInBenefits } from './signInBenefits';
import { SignInBulletItem } from './signInBulletItem';
import { signInPictures } from './signInPictures';

export function FirstTimeSignInHero() {
  // Same scope as in HeroSignIn, which takes the header from it. The benefit texts are looked up
  // through this t as well.
  const { t } = useTranslation('FirstTimeSignInRoute');
  return (
    <HeroSignIn
      picture={signInPictures.launch}
      signIn={{
        label: t('.signInButton'),
        event: 'SignIn',
        path: signInPath('FirstTimeSignInScreen_ZirvoUI'),
      }}
      later={{ label: t('.laterButton'), event: 'MaybeLater' }}
    >
      <Text type="captionLong" align="left" shouldNarrate>
        {t('.signInPrompt')}
      </Text>
      <Spacing size={4} />
      <Map array={useSignInBenefits(t)}>{(benefit) => <SignInBulletItem text={benefit} />}</Map>
      <Spacing size={4} />
      <Text type="captionLong" align="left" shouldNarrate>
        {t('.createAccountPrompt')}
      </Text>
    </HeroSignIn>
  );
}
