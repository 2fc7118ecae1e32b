/*
 * Shows the bar's button for friends, with a picture, a label and, if wanted, the number of
 * friends online. `FriendsButton` unwraps the current party and gives it to `Picture`, which
 * chooses between a fixed image, an icon and the members' avatars. The fixed image is drawn by lot
 * once, when the module loads, so it stays the same for every button until the next load.
 */
import friendsIcon1 from '#assets/navbar-friends-icon-1.png';
import friendsIcon2 from '#assets/navbar-friends-icon-2.png';
import friendsIcon3 from '#assets/navbar-friends-icon-3.png';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { TitleBarButton, type TitleBarButtonProps } from '#primitives/titleBar';
import { type CurrentPartyData, currentPartyFacet } from '#runtime/catalogue/players';
import { Mount, UnwrapFacet } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useTranslation } from '#runtime/services/translation';
import { Avatar } from '../../icons/avatar';
import { Icons } from '../../icons/icons';
import './barButtons.css';
import './friendsButton.css';

/** A surprise for some players: eight in ten see the first one. */
const friendsIcon = { 1: friendsIcon3, 2: friendsIcon2 }[Math.floor(Math.random() * 10)] ?? friendsIcon1;

/**
 * Up to this many members are shown side by side; a bigger party shrinks to one avatar and a
 * number.
 */
const MOST_MEMBERS_SHOWN = 2;

/** Who is in the party, or friends in general. */
function Picture({ party }: { party: CurrentPartyData }) {
  // This is a component and not a plain function because it calls a hook, which the callback of
  // `UnwrapFacet` is no place for.
  const { isInParty, members, currentPartyMembersImageUrls } = party;
  if (!useFeatureFlag('zodired.parties'))
    return <Image className="bar-button-picture" src={friendsIcon} imageRendering="pixelated" />;
  if (!isInParty || members.length === 0) return <Icons.Friends role="secondary" />;
  return (
    <Avatar.List
      membersToShow={members.length <= MOST_MEMBERS_SHOWN ? MOST_MEMBERS_SHOWN : 1}
      playerZuids={members.map(({ zuid }) => zuid)}
      profileImageUrls={currentPartyMembersImageUrls}
    />
  );
}

interface FriendsButtonProps
  extends Pick<TitleBarButtonProps, 'onClick' | 'disabled' | 'focusGridIndex' | 'role' | 'testId'> {
  friendsOnline: Facet<number>;
  displayAmountOfOnlineFriends: Facet<boolean>;
}

export function FriendsButton({
  friendsOnline,
  displayAmountOfOnlineFriends,
  ...button
}: FriendsButtonProps) {
  const { t } = useTranslation('NavigationBarLayout.FriendsButton');
  // Both flags are read before they are combined, since a hook behind `||` would be skipped
  // whenever the first flag is on. Either flag changes the label to the social one, but the
  // picture depends on the parties flag alone.
  const hasParties = useFeatureFlag('zodired.parties');
  const hasPlayersInWorld = useFeatureFlag('zodired.friendsDrawerPlayersInMyWorld');
  // The count is mapped while this component renders, whether or not the `Mount` around it shows
  // it; 3 friends read `(3)`.
  return (
    <TitleBarButton
      {...button}
      className="friends-button"
      inputLegend={t('.inputLegend')}
      narrationText={t('.narration')}
    >
      <UnwrapFacet data={useSharedFacet(currentPartyFacet)}>
        {(party) => <Picture party={party} />}
      </UnwrapFacet>
      <Spacing size={2} />
      <Text type="body">{t(hasParties || hasPlayersInWorld ? '.social' : '.friends')}</Text>
      <Mount when={displayAmountOfOnlineFriends}>
        <Spacing size={1} />
        <Text type="body">{useFacetMap((count) => `(${count})`, [], [friendsOnline])}</Text>
      </Mount>
    </TitleBarButton>
  );
}
