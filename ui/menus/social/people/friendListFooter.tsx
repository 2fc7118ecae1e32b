/*
 * Renders what stands below the friend list: the pagination, and in the newer drawer a divider and
 * the add-friends button above it. The page props pass straight to Pagination, so the page itself
 * stays with the caller.
 */
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Pagination, type PaginationProps } from '#kit/controls/pagination/pagination';
import { BevelDivider } from '#kit/layout/bevelDivider';
import { Spacing } from '#primitives/spacing';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { AddFriendsButton } from './addFriendsButton';

interface FriendListFooterProps extends Pick<PaginationProps, 'totalPages' | 'currentPage' | 'onChange'> {
  screenAnalyticsId: string;
}

/**
 * In the older drawer FriendListHeader holds the button instead, so it appears once in either.
 */
export const FriendListFooter = ({ screenAnalyticsId, ...pages }: FriendListFooterProps) => (
  <>
    {useFeatureFlag('zodired.newFriendsDrawer') && (
      <>
        <Spacing size={2} />
        <BevelDivider />
        <Spacing size={2} />
        <AddFriendsButton screenAnalyticsId={screenAnalyticsId} />
      </>
    )}
    <Spacing size={2} />
    <Pagination {...pages} maxIndices={5} middleSpacingsSize={2} unlockMaxWidth triggerShortcuts />
    <InputLegend.Space />
  </>
);
