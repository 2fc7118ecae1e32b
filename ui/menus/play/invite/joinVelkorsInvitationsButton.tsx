/*
 * Draws a pressable row with a title and a line of text, which both depend on whether the player
 * has any invitations, and opens the inbox's invitations on a click. The count is first reduced to
 * a yes or no. Title and body are derived from that, and the narration is joined from the same two
 * facets, so what is read aloud agrees with what is shown.
 */
import { Pressable } from '#controls/pressable/pressable';
import { Icons } from '#kit/icons/icons';
import { useJoinedNarration } from '#kit/shared/joinedNarration';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { useFacetMap } from '#runtime/facets/hooks';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useInvitationCount } from '../velkors/invitationCount';
import './joinVelkorsInvitationsButton.css';

/** Leads to the invitations that the player has received, and tells whether there are any. */
export function JoinVelkorsInvitationsButton() {
  const { t } = useTranslation('JoinVelkorsServerInvitationsButton');
  const { push } = useRouterApi();
  // Going from 1 invitation to 2 gives true again, so the texts stay as they are; only the step
  // between 0 and 1 changes them.
  const hasInvites = useFacetMap((count) => count > 0, [], [useInvitationCount()]);
  const title = useFacetMap((has) => t(has ? '.hasInvitesTitle' : '.noInvitesTitle'), [t], [hasInvites]);
  const body = useFacetMap((has) => t(has ? '.hasInvitesBody' : '.noInvitesBody'), [t], [hasInvites]);
  // The row can be pressed with no invitations, too, and leads to the same place.
  return (
    <NarrationGroup text={joinNarration([t('.invitationsName'), t('.invitationsRole')])}>
      <Pressable
        variant="neutral"
        reflection="bevel"
        delayedClick
        inputLegend={t('.inputLegend')}
        narrationText={useJoinedNarration(title, body, t('.narrationSuffix'))}
        onClick={() => push('/inbox/invites')}
      >
        <fast-div className="join-velkors-invitations">
          <Icons.Invite width={24} height={24} />
          <Spacing size={3} />
          <fast-div className="join-velkors-invitations-texts">
            <Text type="body" overflowEllipsis>
              {title}
            </Text>
            <Text type="captionShort" variant="dimmer" overflowEllipsis>
              {body}
            </Text>
          </fast-div>
        </fast-div>
      </Pressable>
    </NarrationGroup>
  );
}
