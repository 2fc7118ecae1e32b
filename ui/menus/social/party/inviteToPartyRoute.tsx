import { Grid } from '../../../kit/layout/grid';
import { MiddleColumn } from '../../../kit/layout/middleColumn';
import { Spacing } from '../../../primitives/spacing';
import { useTranslation } from '../../../runtime/services/translation';
import { ZodiredScreenLayout } from '../../shared/frame/zodiredScreenLayout';
import { PartyInviteListGroup } from './partyInviteListGroup';

/** Asks more players to the party. */
export function InviteToPartyRoute() {
  const { t } = useTranslation('InviteToPartyRoute');
  return (
    <ZodiredScreenLayout
      title={t('.inviteToPartyHeader')}
      screenAnalyticsId="InviteToParty"
      gamepadAlias="invite-to-party"
    >
      <Grid>
        <MiddleColumn fullHeight>
          <Spacing size={4} />
          <PartyInviteListGroup />
        </MiddleColumn>
      </Grid>
    </ZodiredScreenLayout>
  );
}
