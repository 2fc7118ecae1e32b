/*
 * Wraps the invite list that the creation screen also uses in a titled screen of its own. It
 * passes no loading state, so the list waits only for the friends and the recently met players,
 * not for a party being made.
 */
import { Grid } from '#kit/layout/grid';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { Spacing } from '#primitives/spacing';
import { useTranslation } from '#runtime/services/translation';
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
