import { Icons } from '#kit/icons/icons';
import { Banner } from '#kit/messages/banner/banner';
import { useTranslation } from '#runtime/services/translation';

/** Says that a Velkor has more members than its list shows. */
export function MemberListWarningBanner({ forOptedOutMembers = false }: { forOptedOutMembers?: boolean }) {
  const { t } = useTranslation('VelkorsStories');
  return (
    <Banner role="noticeTint" icon={<Icons.Warning color="#1e1e1f" />}>
      <Banner.Text>{t(forOptedOutMembers ? '.members.warning.optedOut' : '.members.warning')}</Banner.Text>
    </Banner>
  );
}
