import { useTranslation } from '#runtime/services/translation';
import { FriendsDrawerBanners } from './friendsDrawerBanners';
import { OwnProfileRow, type OwnProfileRowProps } from './ownProfileRow';

interface OwnProfileItemProps extends Pick<OwnProfileRowProps, 'loading' | 'profileEntryPoint'> {
  screenAnalyticsId: string;
  onProfileItemClick: OwnProfileRowProps['onMainActionClick'];
  showBanner: boolean;
}

/** The player's own row at the top of the newer drawer, under what keeps them from their friends. */
export function OwnProfileItem({ onProfileItemClick, showBanner, ...row }: OwnProfileItemProps) {
  const { t } = useTranslation('PeopleTab');
  return (
    <>
      {showBanner && <FriendsDrawerBanners screenAnalyticsId={row.screenAnalyticsId} />}
      <OwnProfileRow
        {...row}
        nameSuffix={` (${t('.you')})`}
        testId="own-profile"
        onMainActionClick={onProfileItemClick}
      />
    </>
  );
}
