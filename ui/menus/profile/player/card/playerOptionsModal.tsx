/*
 * Shows what can be done about a player in a modal menu and carries out the option that is picked.
 * The hook returns a function that opens the menu with the player's facet and a handler. The menu
 * works out its rows from that facet, the platform, the account's permissions and the game state,
 * then closes itself and hands the picked option to the handler. The handler looks the option up
 * in a table of actions made from the player's current data. One of those actions opens a second
 * modal, for sharing one's own profile.
 */
import { useContext } from 'react';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Modal } from '#controls/modal/modal';
import { createModal, useHideModal } from '#controls/modal/modalManager';
import { ModalMenu } from '#kit/controls/dropdowns/modalMenu';
import { Icons } from '#kit/icons/icons';
import { canOpenWebLinks } from '#kit/permissions/platforms';
import { placeInList } from '#kit/shared/placeInList';
import { AddFriendSideMenuContent } from '#menus/social/addFriend/addFriendSideMenu';
import { Spacing } from '#primitives/spacing';
import { webBrowserFacet } from '#runtime/catalogue/deviceActions';
import { HelpLink } from '#runtime/catalogue/enums';
import { inGameFacet } from '#runtime/catalogue/inGame';
import { playerSocialManagerFacet, userAccountFacet } from '#runtime/catalogue/players';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { type PlayerData, PlayerOption, playerOptions } from './playerOptions';
import { reportPathOf } from './reportPlayer';

/**
 * The player comes as a facet and not as a plain value, so the rows follow changes to the player
 * while the menu is open.
 */
interface PlayerOptionsInputs {
  player: Facet<PlayerData>;
  hidesReport: boolean;
  onChoose(option: PlayerOption): void;
}

const PlayerOptionsModal = createModal(({ player, hidesReport, onChoose }: PlayerOptionsInputs) => {
  const { t } = useTranslation('PlayerOptionsModal');
  const hideModal = useHideModal();
  const hasFavorites = useFeatureFlag('zodired.newFriendsDrawer');
  // The parameters take the facets' values in the order of the list at the end, so the two must be
  // changed together. Of what playerOptions returns, key becomes the translated label and
  // isExternal picks the icon; neither is passed on to the menu. The enumeration counts the rows
  // left after filtering: the third of five is given index 2 and length 5.
  const items = useFacetMap(
    (current, platform, { userPermissions }, { isInGame }) =>
      playerOptions(current, {
        platform,
        hasBrowser: canOpenWebLinks(platform),
        canAddFriends: userPermissions.addFriends.allowed,
        isInGame,
        hasFavorites,
        hidesReport,
      }).map(({ key, isExternal, ...row }, index, rows) => ({
        ...row,
        label: t(key),
        Icon: isExternal ? Icons.ExternalLink : undefined,
        gamepadAlias: 'options',
        enumeration: t('.optionsEnumeration', placeInList(index, rows.length)),
      })),
    [t, hasFavorites, hidesReport],
    [player, useContext(PlatformContext), useSharedFacet(userAccountFacet), useSharedFacet(inGameFacet)],
  );
  return (
    <ModalMenu
      isOpen
      title={t('.optionsTitle')}
      items={items}
      onClose={hideModal}
      onItemSelect={(option) => {
        // The menu is told to close before the option runs, because an option may open the share
        // modal or move to another route.
        hideModal();
        onChoose(option);
      }}
    />
  );
});

/**
 * Takes no inputs, since what it shows does not depend on the player whose menu was open. A press
 * on the overlay and the header's close button end it the same way.
 */
const ShareCurrentPlayerProfileModal = createModal(() => {
  const { t } = useTranslation('ShareCurrentPlayerProfileModal');
  const hideModal = useHideModal();
  return (
    <Modal onOverlayClick={hideModal}>
      <Modal.Header onClose={hideModal}>{t('.title')}</Modal.Header>
      <Modal.Content>
        <Spacing size={3} />
        <AddFriendSideMenuContent />
        <Spacing size={3} />
        <InputLegend.Space />
      </Modal.Content>
    </Modal>
  );
});

/** Offers what can be done about a player, and does it. */
export function useShowPlayerOptions({
  player,
  hidesReport,
}: Pick<PlayerOptionsInputs, 'player' | 'hidesReport'>): () => void {
  const { push } = useRouterApi();
  const showMenu = PlayerOptionsModal.useShowModal();
  const showShare = ShareCurrentPlayerProfileModal.useShowModal();
  // The outer function receives the facets' values in list order and returns the handler, which
  // takes the option alone. That is the shape onChoose expects.
  const act = useFacetCallback(
    (current, social, browser, account) => (option: PlayerOption) => {
      const { zuid, zntName, isBlocked, isMuted } = current;
      // The Record type demands an entry for each PlayerOption, so a new option without an action
      // fails to compile. The entries are functions, so building the table does nothing yet.
      const actions: Readonly<Record<PlayerOption, () => void>> = {
        [PlayerOption.RemoveFriend]: () => social.removeFriend(zuid),
        // One option serves both directions: with isBlocked true it unblocks, otherwise it blocks.
        // Mute works alike.
        [PlayerOption.Block]: () => (isBlocked ? social.unblock(zuid) : social.block(zuid)),
        [PlayerOption.Mute]: () => (isMuted ? social.unmute(zuid) : social.mute(zuid)),
        [PlayerOption.Report]: () => push(reportPathOf(current)),
        [PlayerOption.ViewZellProfile]: () => social.showZellProfileCard(zuid),
        // The link is built from zntName, whereas the social calls identify the player by zuid.
        [PlayerOption.ViewZellProfileInBrowser]: () =>
          browser.openLinkWithParams(HelpLink.ZellAccountProfile, zntName),
        [PlayerOption.ShareMyProfile]: () => void showShare(),
        [PlayerOption.SignOut]: () => account.signOutOfOrvantaAccount(),
        [PlayerOption.PrivacyAndSafety]: () => browser.openLink(HelpLink.ZellPrivacyAndOnlineSafety),
        [PlayerOption.AddToFavorites]: () => social.favorite(zuid),
        [PlayerOption.RemoveFromFavorites]: () => social.unfavorite(zuid),
        [PlayerOption.ManageAccountZellApp]: () => account.manageOrvantaAccount(),
      };
      actions[option]();
    },
    [push, showShare],
    [
      player,
      useSharedFacet(playerSocialManagerFacet),
      useSharedFacet(webBrowserFacet),
      useSharedFacet(userAccountFacet),
    ],
  );
  // Passes the facet itself on to the menu, and void drops the result of showMenu.
  return () => void showMenu({ player, hidesReport, onChoose: act });
}
