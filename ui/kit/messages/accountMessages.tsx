/*
 * Builds two art messages about accounts: one on online safety when adding friends, and one that
 * asks a console guest to sign in. Each picks its translation keys from a prop and passes
 * borderless on as hasSmallArt too, so a message without a border also has small art. The guest
 * message mounts the modals for the sign-in result next to itself.
 */
import externalLink from '#assets/external-link.png';
import adultSafetyArt from '#assets/online-safety-adult.png';
import childSafetyArt from '#assets/online-safety-child.png';
import signedOutArt from '#assets/signed-out-art.png';
import { HelpLink } from '#runtime/catalogue/enums';
import { useTranslation } from '#runtime/services/translation';
import { useOpenHelp } from '../shared/openHelp';
import { ArtMessage } from './artMessage';
import { EmptyStateMessage } from './emptyStateMessage';
import { PlatformNetworkSignInButton, PlatformSignInResultModals } from './platformSignIn';

interface AddFriendsOnlineSafetyMessageProps {
  /** A parent decides for the player. */
  isParental?: boolean;
  /**
   * If left undefined, the art falls back to the default of useArtClass and is small only in
   * narrow windows.
   */
  borderless?: boolean;
}

/**
 * isParental switches the text and the picture together, while the title and the help page stay
 * the same.
 */
export function AddFriendsOnlineSafetyMessage({
  isParental = false,
  borderless,
}: AddFriendsOnlineSafetyMessageProps) {
  const { t } = useTranslation('FriendsDrawer.AddFriendsOnlineSafety');
  return (
    <ArtMessage
      borderless={borderless}
      title={t('.title')}
      text={t(isParental ? '.textParental' : '.text')}
      imgSrc={isParental ? childSafetyArt : adultSafetyArt}
      hasSmallArt={borderless}
      buttons={[
        {
          text: t('.helpButton'),
          variant: 'secondary',
          imgSrc: externalLink,
          onClick: useOpenHelp(HelpLink.ParentPermissionHelpPage),
        },
      ]}
    />
  );
}

/**
 * Playstation has the value 0, so compare with the members and don't test a context for
 * truthiness.
 */
export enum GuestAccountPlatform {
  Playstation,
  Nintendo,
}

interface GuestAccountMessageProps {
  context: GuestAccountPlatform;
  borderless?: boolean;
}

/** For players of a console who are not signed in to its network. */
export function GuestAccountMessage({ context, borderless = false }: GuestAccountMessageProps) {
  const { t } = useTranslation('PlayScreen.GuestAccountMessage');
  // A context other than Playstation takes the Nintendo texts, so a new member would show those
  // until this check is extended.
  const isPlaystation = context === GuestAccountPlatform.Playstation;
  return (
    <>
      <ArtMessage
        borderless={borderless}
        text={t(isPlaystation ? '.playstation.text' : '.nintendo.text')}
        imgSrc={signedOutArt}
        hasSmallArt={borderless}
      >
        <EmptyStateMessage.ButtonsWrapper customButtonWrapperWidth={42}>
          <PlatformNetworkSignInButton
            buttonText={t(isPlaystation ? '.playstation.button' : '.nintendo.button')}
          />
        </EmptyStateMessage.ButtonsWrapper>
      </ArtMessage>
      <PlatformSignInResultModals />
    </>
  );
}
