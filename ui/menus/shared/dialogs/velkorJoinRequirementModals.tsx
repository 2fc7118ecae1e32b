/*
 * Defines two dialogs for requirements that stop a player from joining: a skin that multiplayer
 * doesn't accept, and a missing platform subscription. The first leaves the way out to its caller
 * through callbacks. The second chooses its text by platform and offers the premium network on
 * Nintendo alone.
 */
import { useContext } from 'react';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { isNintendoPlatform } from '#kit/permissions/platforms';
import { userAccountFacet } from '#runtime/catalogue/players';
import { type FacetOr, useFacetCallback, useFacetUnwrap, useFacetWrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NO_VALUE } from '#runtime/facets/values';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';

interface InvalidSkinInputs {
  onChangeSkin(): void;
  onClose(): void;
  /** In the place of the usual explanation. */
  text?: FacetOr<string>;
}

export const InvalidMultiplayerSkinModal = createMessageDialog<InvalidSkinInputs>(
  'JoinVelkorsServerError.invalidMultiplayerSkin',
  ({ onChangeSkin, onClose, text }) => {
    // Hooks must run in the same order on each render, so this one is called even without a text.
    // The check below looks at `text` itself, which means that a given but empty text still
    // replaces `.body`.
    const ownText = useFacetWrap(text ?? '');
    return {
      texts: [text === undefined ? '.body' : ownText],
      buttons: [
        {
          label: '.changeSkin',
          variant: 'primary',
          alias: 'non-multiplayer-skin-modal-button',
          keepsOpen: true,
          // the game hears of the way out before it forgets the join
          onClick() {
            // With keepsOpen set, this handler calls onClose itself instead of leaving that to the
            // button.
            onChangeSkin();
            onClose();
          },
        },
        { label: '.close' },
      ],
      onClose,
    };
  },
);

export const NoPlatformSubscriptionModal = createMessageDialog<{ onClose(): void }>(
  'JoinVelkorsServerError.noPlatformSubscription',
  ({ onClose }) => {
    const platform = useFacetUnwrap(useContext(PlatformContext));
    // The platform may not be known yet, and NO_VALUE must not reach isNintendoPlatform. Until
    // then the dialog shows the `.zell.body` text and has no offer button.
    const isNintendo = platform !== NO_VALUE && isNintendoPlatform(platform);
    const openOffer = useFacetCallback(
      (account) => () => account.showPremiumNetworkUpsellModal(),
      [],
      [useSharedFacet(userAccountFacet)],
    );
    // On other platforms the button entry is false, so the list adds no button and onClose is the
    // dialog's one callback.
    return {
      texts: [isNintendo ? '.nintendo.body' : '.zell.body'],
      buttons: [
        isNintendo && {
          label: '.nintendo.moreInformation',
          testId: 'no-platform-modal-more-info-button',
          onClick: openOffer,
        },
      ],
      onClose,
    };
  },
);
