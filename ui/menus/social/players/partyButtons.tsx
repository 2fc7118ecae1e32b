import { Icons } from '#kit/icons/icons';
import { type PartyCommandsData, partyCommandsFacet } from '#runtime/catalogue/players';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { RowButton } from './rowButton';

interface PartyButtonProps {
  onClickAdditionalAction?: () => void;
}

function usePartyCommand(
  call: (party: PartyCommandsData) => void,
  { onClickAdditionalAction }: PartyButtonProps,
) {
  return useFacetCallback(
    (party) => () => {
      call(party);
      onClickAdditionalAction?.();
    },
    [call, onClickAdditionalAction],
    [useSharedFacet(partyCommandsFacet)],
  );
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
  return (
    <>
      <RowButton
        Icon={Icons.Cross}
        caption={t('.ignore')}
        inputLegend={t('.select')}
        narrationText={joinWithPauses([t('.reject'), t('.buttonSiblings', ['1', '2'])])}
        onClick={usePartyCommand((party) => party.ignoreInvite(partyId, inviterZuid), button)}
      />
      <RowButton
        Icon={Icons.Checkmark}
        caption={t('.accept')}
        inputLegend={t('.select')}
        narrationText={joinWithPauses([t('.accept'), t('.buttonSiblings', ['2', '2'])])}
        onClick={usePartyCommand((party) => party.acceptInvite(partyId), button)}
      />
    </>
  );
}

export function PartyJoinButton({ partyId, ...button }: PartyButtonProps & { partyId: string }) {
  const { t } = useTranslation('PlayerListItem');
  return (
    <RowButton
      Icon={Icons.Party}
      caption={t('.join')}
      inputLegend={t('.inviteButtonInputLegend')}
      narrationText={useButtonNarration('.join')}
      onClick={usePartyCommand((party) => party.joinParty(partyId), button)}
    />
  );
}

export function PartyCancelInviteButton({
  playerZuid,
  ...button
}: PartyButtonProps & { playerZuid: string }) {
  const { t } = useTranslation('PlayerListItem');
  return (
    <RowButton
      Icon={Icons.Cross}
      caption={t('.cancelButtonText')}
      inputLegend={t('.inviteButtonInputLegend')}
      narrationText={useButtonNarration('.cancelButtonText')}
      onClick={usePartyCommand((party) => party.cancelInvite(playerZuid), button)}
    />
  );
}
