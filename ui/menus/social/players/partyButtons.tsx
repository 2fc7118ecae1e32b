/*
 * Builds the party buttons of a player's row: ignore and accept for a received invite, join, and
 * cancel for an invite to a player. Their click handlers come from usePartyClicks, which sends the
 * command through usePartyCommand and then runs the row's optional extra action.
 */
import { Icons } from '#kit/icons/icons';
import type { PartyCommandsData } from '#runtime/catalogue/players';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { usePartyCommand } from './partyCommand';
import { RowButton } from './rowButton';

interface PartyButtonProps {
  onClickAdditionalAction?: () => void;
}

/** Makes the click handlers of buttons, of which only one counts at a time. */
function usePartyClicks(about: string, { onClickAdditionalAction }: PartyButtonProps) {
  const callParty = usePartyCommand();
  // Works in two steps: the outer call during rendering fixes the command, and the function it
  // returns is the handler that runs on a press.
  return (call: (party: PartyCommandsData) => void) => () => {
    callParty(call, about);
    // Runs on each press, even if the command was held back as a repeat, because the result of
    // callParty isn't looked at.
    onClickAdditionalAction?.();
  };
}

function useButtonNarration(key: string) {
  const { t } = useTranslation('PlayerListItem');
  const { t: narrate } = useTranslation('PlayerListItem.narration');
  return joinWithPauses([t(key), narrate('.buttonRole')]);
}

export function PartyAcceptIgnoreButtons({
  partyId,
  inviterZuid,
  ...button
}: PartyButtonProps & { partyId: string; inviterZuid: string }) {
  const { t } = useTranslation('PlayerListItem');
  // Both buttons take their handlers from this one call and share the party's id, so they also
  // share the guard against repeated presses. The spoken positions below are fixed as 1 and 2 of 2
  // and must change if a button is added.
  const onClick = usePartyClicks(partyId, button);
  return (
    <>
      <RowButton
        Icon={Icons.Cross}
        caption={t('.ignore')}
        inputLegend={t('.select')}
        narrationText={joinWithPauses([t('.reject'), t('.buttonSiblings', ['1', '2'])])}
        onClick={onClick((party) => party.ignoreInvite(partyId, inviterZuid))}
      />
      <RowButton
        Icon={Icons.Checkmark}
        caption={t('.accept')}
        inputLegend={t('.select')}
        narrationText={joinWithPauses([t('.accept'), t('.buttonSiblings', ['2', '2'])])}
        onClick={onClick((party) => party.acceptInvite(partyId))}
      />
    </>
  );
}

export function PartyJoinButton({ partyId, ...button }: PartyButtonProps & { partyId: string }) {
  const { t } = useTranslation('PlayerListItem');
  // Hooks are called inside the attributes here, so this element must not be put behind a
  // condition.
  return (
    <RowButton
      Icon={Icons.Party}
      caption={t('.join')}
      inputLegend={t('.inviteButtonInputLegend')}
      narrationText={useButtonNarration('.join')}
      onClick={usePartyClicks(partyId, button)((party) => party.joinParty(partyId))}
    />
  );
}

export function PartyCancelInviteButton({
  playerZuid,
  ...button
}: PartyButtonProps & { playerZuid: string }) {
  // The guard below goes by the invited player's id, not by a party's, so cancelling invites to
  // two players counts as two separate commands.
  const { t } = useTranslation('PlayerListItem');
  return (
    <RowButton
      Icon={Icons.Cross}
      caption={t('.cancelButtonText')}
      inputLegend={t('.inviteButtonInputLegend')}
      narrationText={useButtonNarration('.cancelButtonText')}
      onClick={usePartyClicks(playerZuid, button)((party) => party.cancelInvite(playerZuid))}
    />
  );
}
