/*
 * Fills the full-screen invitation with the offer of a cape: paragraphs, a list of benefits led by
 * the cape, and a link to the terms. HeroSignIn handles both buttons, while the sign-in path built
 * here carries a redirect to the screen that announces the cape.
 */
import externalLink from '#assets/external-link-white.png';
import { Link } from '#kit/controls/link/link';
import { useOpenHelp } from '#kit/shared/openHelp';
import { signInPath } from '#menus/shared/signInPath';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { HelpLink } from '#runtime/catalogue/enums';
import { Map } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useTranslation } from '#runtime/services/translation';
import { HeroSignIn } from './heroSignIn';
import { useSignInBenefits } from './signInBenefits';
import { SignInBulletItem } from './signInBulletItem';
import { signInPictures } from './signInPictures';
import './firstTimeSignInIncentive.css';

/** Promises a cape to players who sign in. */
export function FirstTimeSignInIncentive() {
  const { t } = useTranslation('FirstTimeSignInRoute');
  // Puts the offer's own line before the usual benefits, so four lines become five, and the three
  // on PlayStation become four. The list is a facet because the benefits depend on the platform.
  const benefits = useFacetMap(
    (others) => [t('.incentivizedSignInPromptFeature1'), ...others],
    [t],
    [useSignInBenefits(t)],
  );
  // Takes a key with its leading dot, relative to the scope above, and gives each paragraph the
  // same type, alignment and narration.
  const paragraph = (key: string) => (
    <Text type="paragraphs" align="left" shouldNarrate>
      {t(key)}
    </Text>
  );
  // The redirect belongs to the sign-in path alone. A player who chooses the other button or
  // closes the screen just goes back and never reaches the cape's announcement.
  return (
    <HeroSignIn
      picture={signInPictures.cape}
      signIn={{
        label: t('.incentivizedSignInButton'),
        event: 'SignInGetCape',
        path: signInPath('FirstTimeSignInScreen_ZirvoUI_CapeIncentive', {
          redirectTo: '/cape-incentive-received-transient',
        }),
      }}
      later={{ label: t('.notNowButton'), event: 'NotNow' }}
    >
      {paragraph('.incentivizedSignInPrompt1')}
      <Spacing size={4} />
      {paragraph('.incentivizedSignInPrompt2')}
      <Spacing size={4} />
      <Map array={benefits}>{(benefit) => <SignInBulletItem text={benefit} type="paragraphs" />}</Map>
      <Spacing size={4} />
      {paragraph('.incentivizedSignInPrompt3')}
      <Spacing size={4} />
      <fast-div className="cape-terms">
        <Text type="paragraphs" align="left" shouldNarrate>
          <Link onClick={useOpenHelp(HelpLink.SignInCapeTerms)}>{t('.incentivizedSignInPrompt4')}</Link>
        </Text>
        <Spacing size={1} />
        <Image src={externalLink} imageRendering="pixelated" className="cape-terms-icon" />
      </fast-div>
    </HeroSignIn>
  );
}
