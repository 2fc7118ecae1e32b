/*
 * Puts the banners, the player's own row and the add-friends button above the list. Between
 * consoles side by side only the own row with its title remains.
 */
import { SectionTitleTag } from '#kit/lists/sectionTitleTag';
import { Spacing } from '#primitives/spacing';
import { useTranslation } from '#runtime/services/translation';
import { AddFriendsButton } from './addFriendsButton';
import { FriendsDrawerBanners } from './friendsDrawerBanners';
import { OwnProfileRow, type OwnProfileRowProps } from './ownProfileRow';

interface FriendListHeaderProps
  extends Pick<OwnProfileRowProps, 'loading' | 'profileEntryPoint' | 'onMainActionClick'> {
  screenAnalyticsId: string;
  isAdHoc: boolean;
}

/** Stands above the friends in the older drawer. */
export function FriendListHeader({ isAdHoc, ...row }: FriendListHeaderProps) {
  const { t } = useTranslation('FriendList');
  // Read from row without being taken out of it, because OwnProfileRow needs the id as well.
  const { screenAnalyticsId } = row;
  // The title is passed as heading rather than placed beside the row, so that it doesn't stand
  // alone while the row is still hidden.
  return (
    <>
      {!isAdHoc && <FriendsDrawerBanners screenAnalyticsId={screenAnalyticsId} />}
      <OwnProfileRow
        {...row}
        testId="friend-list-own-profile"
        heading={
          <>
            <Spacing size={2} />
            <SectionTitleTag role="informativeTint" label={t('.you')} />
          </>
        }
      />
      <Spacing size={2} />
      {!isAdHoc && (
        <>
          <AddFriendsButton screenAnalyticsId={screenAnalyticsId} />
          <Spacing size={2} />
        </>
      )}
    </>
  );
}
