/*
 * Turns an error type into an illustrated message with up to two buttons. A table supplies the
 * picture and the stem of the translation keys, while the type and the presence of a retry
 * callback decide on the buttons.
 */
import blockedArt from '#assets/blocked-adding-friends-image.png';
import loadErrorArt from '#assets/load-error-image.png';
import parentalArt from '#assets/parental-control-block-image.png';
import searchErrorArt from '#assets/search-error-image.png';
import { Icons } from '#kit/icons/icons';
import { ArtMessage } from '#kit/messages/artMessage';
import { useOpenHelp } from '#kit/shared/openHelp';
import { HelpLink } from '#runtime/catalogue/enums';
import { useTranslation } from '#runtime/services/translation';

/**
 * NoError has no entry in the table below and is therefore no valid errorType, so callers have to
 * rule it out before rendering AddFriendError.
 */
export enum AddFriendErrorType {
  NoError = -1,
  SearchError = 0,
  LoadError = 1,
  ParentalControlError = 2,
  BlockedAddingFriendsError = 3,
}
const { SearchError, LoadError, ParentalControlError, BlockedAddingFriendsError } = AddFriendErrorType;

/** The name begins the keys of title and text. */
const errors = {
  [SearchError]: { name: 'searchError', imgSrc: searchErrorArt },
  [LoadError]: { name: 'loadError', imgSrc: loadErrorArt },
  [ParentalControlError]: { name: 'parentalControlBlock', imgSrc: parentalArt },
  [BlockedAddingFriendsError]: { name: 'blockedAddingFriends', imgSrc: blockedArt },
};

interface AddFriendErrorProps {
  errorType: keyof typeof errors;
  /** Of an error that may pass. */
  onTryAgain?: () => void;
}

/** Says why there is nobody to add. */
export function AddFriendError({ errorType, onTryAgain }: AddFriendErrorProps) {
  const { t } = useTranslation('AddFriendError');
  const openHelp = useOpenHelp(HelpLink.ParentPermissionHelpPage);
  const { name, imgSrc } = errors[errorType];
  const isForbidden = errorType === ParentalControlError || errorType === BlockedAddingFriendsError;
  // The two conditions are independent: a LoadError with onTryAgain gets only the retry button, a
  // ParentalControlError without it only the help button, and a SearchError without it none.
  const buttons = [
    ...(isForbidden ? [{ text: t('.learnMore'), Icon: Icons.ExternalLink, onClick: openHelp }] : []),
    ...(onTryAgain ? [{ text: t('.tryAgain'), onClick: onTryAgain }] : []),
  ];
  return (
    <ArtMessage title={t(`.${name}Title`)} text={t(`.${name}Message`)} imgSrc={imgSrc} buttons={buttons} />
  );
}
