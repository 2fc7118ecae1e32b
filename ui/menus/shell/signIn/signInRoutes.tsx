/*
 * Configures the shared sign-in prompt once for each feature that asks for an account. The screen
 * name given here determines the translation scope, the telemetry name and the source in the
 * sign-in path, so SignInAchievements leads to SignInAchievementsRoute and
 * SignInAchievementsScreen_ZirvoUI. The benefits list at the end also serves the modal for
 * first-time players.
 */
import { Modal } from '#controls/modal/modal';
import { useTranslation } from '#runtime/services/translation';
import { useSignInBenefits } from './signInBenefits';
import { signInPictures } from './signInPictures';
import { SignInPrompt } from './signInPrompt';

/**
 * Only the sign-in keeps the redirect; a player who declines goes back.
 */
export const SignInAchievementsRoute = () => (
  <SignInPrompt
    screen="SignInAchievements"
    picture={signInPictures.achievements}
    gamepadAlias="signInAchievementsButton"
    forwardsRedirect
  />
);

export const SignInAddFriendRoute = () => (
  <SignInPrompt
    screen="SignInAddFriend"
    picture={signInPictures.friends}
    gamepadAlias="signInAddFriendButton"
  />
);

/**
 * An explicit null removes the gap below the text. Leaving the children out would bring back the
 * prompt's default spacing.
 */
export const SignInDressingRoomRoute = () => (
  <SignInPrompt
    screen="SignInDressingRoom"
    picture={signInPictures.dressingRoom}
    gamepadAlias="dressingRoomSignInButton"
  >
    {null}
  </SignInPrompt>
);

export const SignInMarketplaceRoute = () => (
  <SignInPrompt
    screen="SignInMarketplace"
    picture={signInPictures.purchases}
    gamepadAlias="signInMarketplaceButton"
  />
);

/**
 * The sign-in button reports a screen name of its own, while declining and closing report the
 * plain one.
 */
export const SignInPlayOnServerRoute = () => (
  <SignInPrompt
    screen="SignInPlayOnServer"
    signInEventScreen="SignInPlayOnServerModal"
    picture={signInPictures.servers}
    gamepadAlias="signInPlayOnServerButton"
  />
);

export const SignInSavePurchasesRoute = () => (
  <SignInPrompt
    screen="SignInSavePurchases"
    picture={signInPictures.purchases}
    gamepadAlias="signInSavePurchasesButton"
  />
);

/**
 * Uses the redirect both ways, after signing in and on declining.
 */
export const SignInWorldsFriendsServersRoute = () => (
  <SignInPrompt
    screen="SignInWorldsFriendsServers"
    picture={signInPictures.launch}
    gamepadAlias="signInWorldsFriendsServersButton"
    forwardsRedirect
    leavesToRedirect
  >
    <AccountBenefits scope="SignInWorldsFriendsServersRoute" />
  </SignInPrompt>
);

/** What an account brings, and how to get one. */
export function AccountBenefits({ scope }: { scope: string }) {
  // The scope must hold the benefit texts as well as the hint on creating an account.
  const { t } = useTranslation(scope);
  return (
    <>
      <Modal.List items={useSignInBenefits(t)} />
      <Modal.Text narrationText={t('.createAccountPrompt')}>{t('.createAccountPrompt')}</Modal.Text>
    </>
  );
}
