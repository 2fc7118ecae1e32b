/*
 * Turns a profile error code into an illustrated message with at most one button, and reports the
 * code to telemetry. The code selects a row in `messages`, the row may name a button, and the name
 * is looked up among the buttons built during render. A code without a row draws nothing, while a
 * button that is unavailable on the platform is dropped and its message stays. Reporting does not
 * depend on whether the code has a message.
 */
import { useContext } from 'react';
import connectionError from '#assets/connection_error.png';
import genericError from '#assets/generic-error.png';
import nothingToSee from '#assets/nothing-to-see.png';
import permissionsAdult from '#assets/online-safety-adult.png';
import permissionsChild from '#assets/online-safety-child.png';
import { Icons } from '#kit/icons/icons';
import { ArtMessage } from '#kit/messages/artMessage';
import type { EmptyStateButton } from '#kit/messages/emptyStateMessage';
import { canOpenWebLinks } from '#kit/permissions/platforms';
import { useOpenHelp } from '#kit/shared/openHelp';
import { signInPath } from '#menus/shared/signInPath';
import { HelpLink } from '#runtime/catalogue/enums';
import { ProfileErrorCode } from '#runtime/catalogue/players';
import { PrivacyTag, telemetryFacet } from '#runtime/catalogue/runtimeServices';
import { UnwrapFacet } from '#runtime/facets/components';
import { useFacetUnwrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { useRouterApi } from '#runtime/services/routing';
import { useFireTelemetryEvent } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { useOncePerVisit } from '#runtime/services/visit';

type ButtonName = 'retry' | 'learnMore' | 'signIn';
/**
 * The dotted strings are translation keys resolved under 'ProfileRoute', not text for the screen.
 */
type Message = readonly [title: `.${string}`, text: `.${string}`, picture: string, button?: ButtonName];

/**
 * Not every code needs a row; None has none and so draws nothing. NoInternet and
 * LoggedInWithORAButPlatformProfile leave out the fourth entry and get no button.
 */
const messages: { readonly [C in ProfileErrorCode]?: Message } = {
  [ProfileErrorCode.UserNotFound]: ['.loadErrorTitle', '.loadErrorMessage', genericError, 'retry'],
  [ProfileErrorCode.NoInternet]: ['.loadErrorTitle', '.noInternetErrorMessage', connectionError],
  [ProfileErrorCode.NotAllowedToViewProfilesAdult]: [
    '.needPermissionErrorTitle',
    '.needPermissionErrorMessage',
    permissionsAdult,
    'learnMore',
  ],
  [ProfileErrorCode.NotAllowedToViewProfilesChild]: [
    '.needPermissionErrorTitle',
    '.needPermissionErrorMessage',
    permissionsChild,
    'learnMore',
  ],
  [ProfileErrorCode.NotLoggedInWithORA]: [
    '.profileUnavailableErrorTitle',
    '.notLoggedInORAErrorMessage',
    nothingToSee,
    'signIn',
  ],
  [ProfileErrorCode.LoggedInWithORAButPlatformProfile]: [
    '.profileUnavailableErrorTitle',
    '.platformOnlyProfileErrorMessage',
    nothingToSee,
  ],
};

interface ProfileErrorStateProps {
  errorMessage: Facet<ProfileErrorCode>;
  /** Of the player whose profile is asked for. */
  zuid: Facet<string>;
  /**
   * Used only by the retry button, which among these messages UserNotFound alone names.
   */
  onRetryLoad?: () => void;
}

/** Says why there is no profile, or not all of it. */
export function ProfileErrorState({ errorMessage, zuid, onRetryLoad }: ProfileErrorStateProps) {
  const { t } = useTranslation('ProfileRoute');
  const { push } = useRouterApi();
  const openHelp = useOpenHelp(HelpLink.ZellPrivacyAndOnlineSafety);
  const platform = useFacetUnwrap(useContext(PlatformContext));
  const fireEvent = useFireTelemetryEvent();
  // The callback receives the visit first and then the facet values in the order of the last list.
  // The telemetry facet is listed just for its readiness, so its value is not taken as a
  // parameter.
  useOncePerVisit(
    (_visit, code, id) => {
      // The player's id goes out tagged as EUPI and the code as SystemMetadata, so the id must not
      // be mixed into the code's field.
      fireEvent('ProfileError', {
        profileZuid: { value: id, privacyTag: PrivacyTag.EUPI },
        profileErrorMessageType: { value: code, privacyTag: PrivacyTag.SystemMetadata },
      });
      return true;
    },
    [fireEvent],
    // what is told before the game can listen would be lost
    [errorMessage, zuid, useSharedFacet(telemetryFacet)],
  );
  // Until the platform facet has a value the unwrapped result is not a number, so the link button
  // waits for a known platform.
  const hasBrowser = typeof platform === 'number' && canOpenWebLinks(platform);
  // The Record type makes a new ButtonName fail to compile until it has an entry, even if that
  // entry is undefined.
  const buttons: Readonly<Record<ButtonName, EmptyStateButton | undefined>> = {
    retry: { text: t('.errorRetryButton'), onClick: onRetryLoad },
    learnMore: hasBrowser
      ? { text: t('.learnMoreButton'), Icon: Icons.ExternalLink, onClick: openHelp }
      : undefined,
    signIn: {
      text: t('.signInButton'),
      variant: 'primary',
      onClick: () => push(signInPath('ProfileScreen_ZirvoUI')),
    },
  };
  return (
    <UnwrapFacet data={errorMessage}>
      {(code) => {
        const message = messages[code];
        // Lets the component be rendered for any code, including None.
        if (!message) return null;
        const [title, text, picture, name] = message;
        // Undefined if the row names no button or the platform lacks it. For
        // NotAllowedToViewProfilesChild without web links, the name is 'learnMore', the lookup
        // gives undefined, and the message appears alone.
        const button = name && buttons[name];
        // Keyed by the code, so a switch from one error to another mounts a new message instead of
        // updating the old one.
        return (
          <ArtMessage
            key={code}
            title={t(title)}
            text={t(text)}
            imgSrc={picture}
            buttons={button && [button]}
          />
        );
      }}
    </UnwrapFacet>
  );
}
