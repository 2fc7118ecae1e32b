/**
 * Holds the English texts of the screens that ask the player to sign in, and of the one that
 * announces the cape. `prompt` gives each asking screen the same header and buttons around a
 * sentence of its own. Two screens also list the `benefits`, and the first-time screen adds the
 * offer of the cape to both.
 */
const benefits = {
  signInList1: 'Play with friends on all kinds of devices',
  signInList2: 'Take your purchases from one device to the next',
  signInList2PS: 'Take your purchases to devices beyond this console',
  signInList3: 'Collect achievements',
  signInList3PS: 'Play on servers with people everywhere',
  signInList4: 'Find and invite friends by their callsign',
  createAccountPrompt: 'No account yet? You can make one for free when you choose “Sign in”.',
};

/**
 * Each call makes a new object, in which just `signInPrompt` differs from screen to screen. A
 * change to a button here reaches all screens that use it.
 */
const prompt = (signInPrompt: string) => ({
  signInHeader: 'Sign in',
  signInPrompt,
  laterButton: 'Maybe later',
  signInButton: 'Sign in',
});

/**
 * Where a screen spreads the shared texts, they come first, so a key written below them would
 * replace the shared one for that screen alone.
 */
export const signInTexts = {
  SignInAchievementsRoute: prompt('Sign in to see what you have achieved, and to collect more of it.'),
  SignInAddFriendRoute: prompt('Sign in to find your friends and play with them.'),
  SignInDressingRoomRoute: prompt('Sign in to keep your characters, and to wear them on every device.'),
  SignInMarketplaceRoute: prompt('Sign in to visit the marketplace.'),
  SignInPlayOnServerRoute: prompt('Sign in to play on this server.'),
  SignInSavePurchasesRoute: prompt('Sign in so that your purchases stay yours when you change your device.'),
  SignInWorldsFriendsServersRoute: {
    ...prompt('Sign in, and there is more to play:'),
    ...benefits,
  },
  FirstTimeSignInRoute: {
    ...prompt('Sign in, and there is more to play:'),
    ...benefits,
    'narration.enumeration': '%1$s of %2$s',
    incentivizedSignInPrompt1: 'Sign in today, and a cape is yours, for free.',
    incentivizedSignInPrompt2: 'With an account you can also:',
    incentivizedSignInPromptFeature1: 'Wear your new cape in every world',
    incentivizedSignInPrompt3: 'The cape arrives in your dressing room within a minute.',
    incentivizedSignInPrompt4: 'Terms of the offer',
    incentivizedSignInButton: 'Sign in and get the cape',
    notNowButton: 'Not now',
  },
  CapeIncentiveReceivedTransientRoute: {
    title: 'The cape is yours!',
    text1: 'Thank you for signing in. Your new cape hangs in the dressing room.',
    text2: 'Put it on, and everybody you meet will see it.',
    dressingRoomButton: 'Go to the dressing room',
    continueButton: 'Continue',
    buttonEnumeration: '%1$s of %2$s',
  },
};
