import { useContext } from 'react';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { hasConsoleNetwork, isNintendoPlatform } from '#kit/permissions/platforms';
import type { Platform } from '#runtime/catalogue/deviceEnums';
import { type UserAccountData, userAccountFacet } from '#runtime/catalogue/players';
import { useFacetCallback, useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NO_VALUE } from '#runtime/facets/values';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { useRouterApi } from '#runtime/services/routing';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { signInPath } from '../signInPath';
import { WorldSettingsMode } from '../worldSettingsMode';

interface SignInPromptInputs {
  /** Whether the world is to be created on the Velkor or exists already. */
  mode: WorldSettingsMode;
  onClose?(): void;
}

/** The console whose own network the player has yet to sign in to. */
function findConsole({ isSignedInPlatformNetwork }: UserAccountData, platform: Platform) {
  if (isSignedInPlatformNetwork || !hasConsoleNetwork(platform)) return 'none';
  return isNintendoPlatform(platform) ? 'nintendo' : 'playStation';
}

const creating = {
  screen: 'CreateNewWorld',
  source: 'CreateNewWorld_CreateOnVelkor_SignInPrompt_ZirvoUI',
  platformGuest: 'platformGuestCreate',
  accountGuest: 'oraGuestCreateWorld',
} as const;
const editing = {
  screen: 'EditWorld',
  source: 'EditWorld_PlayOnVelkor_SignInPrompt_ZirvoUI',
  platformGuest: 'platformGuestEdit',
  accountGuest: 'oraGuestEditWorld',
} as const;

/** Asks a guest to sign in before a world can go onto a Velkor. To its own network only the console signs in. */
export const VelkorSignInPromptModal = createMessageDialog<SignInPromptInputs>(
  'CreateNewWorld.signInPromptWorldOnVelkorModal',
  ({ mode, onClose }) => {
    const { replace } = useRouterApi();
    const recordButton = useButtonPressedTelemetry();
    const account = useSharedFacet(userAccountFacet);
    const consoleName = useFacetUnwrap(useFacetMap(findConsole, [], [account, useContext(PlatformContext)]));
    const isAccountGuest = consoleName === 'none' || consoleName === NO_VALUE;
    const { screen, source, platformGuest, accountGuest } =
      mode === WorldSettingsMode.CREATE ? creating : editing;
    return {
      texts: [isAccountGuest ? `.${accountGuest}.message` : `.${platformGuest}.${consoleName}.message`],
      buttons: [
        isAccountGuest && {
          label: '.signIn',
          variant: 'primary',
          testId: 'sign-in-prompt',
          onClick() {
            recordButton({ button: 'SignIn', screen });
            replace(signInPath(source));
          },
        },
        { label: '.cancel', alias: 'create-world-platform-guest-modal', testId: 'cancel' },
      ],
      onClose,
    };
  },
);

/** Runs the action, or the prompt where a console's player has yet to sign in somewhere. */
export const useConsoleSignInGate = (action: () => void, prompt: () => void): (() => void) =>
  useFacetCallback(
    ({ isLoggedInWithOrvantaAccount, isSignedInPlatformNetwork }, platform) =>
      () => {
        const isReady = isLoggedInWithOrvantaAccount && isSignedInPlatformNetwork;
        if (hasConsoleNetwork(platform) && !isReady) prompt();
        else action();
      },
    [action, prompt],
    [useSharedFacet(userAccountFacet), useContext(PlatformContext)],
  );
