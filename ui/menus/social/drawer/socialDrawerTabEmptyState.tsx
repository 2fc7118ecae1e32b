/*
 * Fills an empty tab of the drawer with a picture, a title and one button that leads on from
 * there. The party tab offers to make a party, and its click runs the handler from useCreateParty,
 * which is exported for other screens too; the people tab offers a search for players. Both
 * handlers are made on each render, whichever tab is shown, because hooks can't be called under a
 * condition.
 */
import partiesArt from '#assets/Parties_Empty.png';
import peopleArt from '#assets/People_Empty.png';
import { Icons } from '#kit/icons/icons';
import { ArtMessage } from '#kit/messages/artMessage';
import { useSearchForPlayers } from '#kit/permissions/friendsPermission';
import { partyCommandsFacet } from '#runtime/catalogue/players';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { SocialDrawerTab } from './socialDrawerTab';

/** Makes a party, and leads on to whom to invite. */
export function useCreateParty(): () => void {
  const { push } = useRouterApi();
  return useFacetCallback(
    (party) => () => {
      // The party is asked for first, and the route changes within the same click, without waiting
      // for an answer from the game.
      party.createParty();
      push('/create-party');
    },
    [push],
    [useSharedFacet(partyCommandsFacet)],
  );
}

/** What a tab of the drawer shows to players without a party, or without friends. */
export function SocialDrawerTabEmptyState({ tab }: { tab: SocialDrawerTab.People | SocialDrawerTab.Party }) {
  const { t } = useTranslation('SocialDrawerTabEmptyState');
  const createParty = useCreateParty();
  const searchForPlayers = useSearchForPlayers();
  return tab === SocialDrawerTab.Party ? (
    <ArtMessage
      borderless
      hasSmallArt
      title={t('.party.title')}
      imgSrc={partiesArt}
      buttons={[
        { text: t('.party.buttonTitle'), variant: 'secondary', Icon: Icons.Party, onClick: createParty },
      ]}
    />
  ) : (
    <ArtMessage
      borderless
      hasSmallArt
      title={t('.people.title')}
      imgSrc={peopleArt}
      buttons={[{ text: t('.people.buttonTitle'), variant: 'primary', onClick: searchForPlayers }]}
    />
  );
}
