/*
 * Picks the error code for a profile from its load states, the account and the privacy data. One
 * function answers for the whole screen, the other for what lies beyond the card, and
 * isAlwaysShown divides the signed-out case between them so that only one reports it. The
 * functions are pure, and the order of their checks decides which reason wins.
 */
import { DenyReason, PlayerRelation, ProfileLoadState } from '#runtime/catalogue/enums';
import {
  type PlayerPrivacyData,
  type PlayerProfile,
  ProfileErrorCode,
  type UserAccountData,
} from '#runtime/catalogue/players';

const { Loaded } = ProfileLoadState;

/**
 * One loaded part is enough, so the other may still be loading or have failed.
 */
export const isOwnProfile = ({ state, data }: PlayerProfile): boolean =>
  data.relation === PlayerRelation.Self && (state.zntState === Loaded || state.platformState === Loaded);

export const hasPlatformProfile = ({ state, data }: PlayerProfile): boolean =>
  state.platformState === Loaded && data.platformId !== '';

export const hasLinkedPlatformProfile = (profile: PlayerProfile): boolean =>
  hasPlatformProfile(profile) && profile.data.zuid !== '';

export const isPlatformOnlyProfile = (profile: PlayerProfile): boolean =>
  hasPlatformProfile(profile) && profile.data.zuid === '';

type Account = Pick<
  UserAccountData,
  'isLoggedInWithOrvantaAccount' | 'isSignInInProgress' | 'userPermissions'
>;

/**
 * A sign-in under way counts as signed in, which keeps the sign-in message away meanwhile.
 */
const isSignedIn = ({ isLoggedInWithOrvantaAccount, isSignInInProgress }: Account) =>
  isLoggedInWithOrvantaAccount || isSignInInProgress;

const isAlwaysShown = (profile: PlayerProfile) => isOwnProfile(profile) || hasPlatformProfile(profile);

/** Why nothing at all of the profile can be shown. */
export function profileScreenErrorCode(
  profile: PlayerProfile,
  account: Account,
  isOnline: boolean,
): ProfileErrorCode {
  // Being offline outranks the other reasons, even UserNotFound.
  if (!isOnline) return ProfileErrorCode.NoInternet;
  if (!isSignedIn(account) && !isAlwaysShown(profile)) return ProfileErrorCode.NotLoggedInWithORA;
  // Any other zntError is dropped here and becomes None.
  const { zntError } = profile.state;
  return zntError === ProfileErrorCode.UserNotFound ? zntError : ProfileErrorCode.None;
}

/** What the player whose profile it is lets others see. */
export type Privacy = Pick<PlayerPrivacyData, 'loaded' | 'data'>;

/** Why only the player's card can be shown. */
export function profileAccessErrorCode(
  profile: PlayerProfile,
  account: Account,
  { loaded, data }: Privacy,
): ProfileErrorCode {
  if (!isSignedIn(account) && isAlwaysShown(profile)) return ProfileErrorCode.NotLoggedInWithORA;
  // Leaves before the privacy and permission checks, so neither can block the player's own
  // profile.
  if (isOwnProfile(profile)) return ProfileErrorCode.None;
  if (account.isLoggedInWithOrvantaAccount && isPlatformOnlyProfile(profile))
    return ProfileErrorCode.LoggedInWithORAButPlatformProfile;
  // A refusal counts only once the privacy data is loaded; until then the account's permissions
  // decide alone.
  if (loaded && !data.viewTargetProfile) return ProfileErrorCode.NotAllowedToViewProfilesAdult;
  const { allowed, denyReasons } = account.userPermissions.viewProfiles;
  if (allowed) return ProfileErrorCode.None;
  // A parental reason anywhere in the list is enough, even beside others.
  return denyReasons.includes(DenyReason.ZellLive_Parental)
    ? ProfileErrorCode.NotAllowedToViewProfilesChild
    : ProfileErrorCode.NotAllowedToViewProfilesAdult;
}
