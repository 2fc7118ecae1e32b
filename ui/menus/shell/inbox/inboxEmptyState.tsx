/*
 * Fills a category that has no messages with a picture, texts and sometimes a button that leads
 * elsewhere. The category and a few facts about the player are turned into the name of a state,
 * and the table entry of that name supplies the picture, the translation keys and the button. The
 * feedback category goes past the table and shows a title only. InboxSectionList mounts this while
 * a category has neither recent nor older messages.
 */
import { useContext } from 'react';
import feedback from '#assets/FeedbackEmpty.png';
import noNews from '#assets/NoNews.png';
import noInvites from '#assets/NoVelkorsInvites.png';
import noVelkorsNews from '#assets/NoVelkorsNews.png';
import { ArtMessage } from '#kit/messages/artMessage';
import { Platform } from '#runtime/catalogue/deviceEnums';
import { buildSettingsFacet } from '#runtime/catalogue/gameOptions';
import { InboxCategory, inboxFacet } from '#runtime/catalogue/messages';
import { useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NO_VALUE } from '#runtime/facets/values';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';

interface EmptyState {
  /** Begins the keys of its title and text. */
  key: string;
  imgSrc: string;
  /** Leads to something that would bring messages. */
  button?: { key: string; path: string };
}

/**
 * `satisfies` checks the entries but keeps their names as literal types, so findEmptyState can
 * return only names that exist here. `.emptyNews` leads to the texts `.emptyNewsTitle` and
 * `.emptyNewsText`.
 */
const emptyStates = {
  news: { key: '.emptyNews', imgSrc: noNews },
  invites: { key: '.emptyInvites', imgSrc: noInvites },
  velkors: { key: '.emptyVelkorSub', imgSrc: noVelkorsNews },
  velkorsOffer: {
    key: '.emptyVelkorNoSub',
    imgSrc: noVelkorsNews,
    button: { key: '.learn', path: '/velkors-plus-pdp?tab=default' },
  },
  trovecard: { key: '.emptyTrovecard', imgSrc: noNews },
  trovecardPrompt: { key: '.emptyTrovecardSubscribePrompt', imgSrc: noVelkorsNews },
  trovecardOffer: {
    key: '.emptyTrovecardSubscribePrompt',
    imgSrc: noVelkorsNews,
    button: { key: '.emptyTrovecardLearn', path: '/csb-pdp/?tab=csb' },
  },
  other: { key: '.emptyMessage', imgSrc: noNews },
} satisfies Record<string, EmptyState>;

interface Player {
  velkorsSubscriber: boolean;
  trovecardSubscriber: boolean;
  isBeta: boolean;
  platform: Platform;
}

/**
 * Works on plain values, without facets. A category without a case of its own ends in `other`.
 */
export function findEmptyState(category: string, player: Player): keyof typeof emptyStates {
  switch (category) {
    case InboxCategory.NEWS:
    case InboxCategory.INVITES:
      // These two categories have the same values as their names in the table, so no translation
      // between them is needed.
      return category;
    case InboxCategory.VELKORS:
      return player.velkorsSubscriber ? 'velkors' : 'velkorsOffer';
    case InboxCategory.TROVECARD:
      // Has to come before the beta check: on this platform a player who does not subscribe gets
      // the plain state, without a prompt or a button.
      if (player.trovecardSubscriber || player.platform === Platform.AMAZON_HANDHELD) return 'trovecard';
      // Both states share picture and texts, but only the offer has a button. A player outside the
      // beta who does not subscribe gets `trovecardOffer`.
      return player.isBeta ? 'trovecardPrompt' : 'trovecardOffer';
    default:
      return 'other';
  }
}

/** Says that a category has no messages, and what would bring some. */
export function InboxEmptyState({ category }: { category: string }) {
  const { t } = useTranslation('InboxRoute');
  const { push } = useRouterApi();
  // Unwrapped to a plain value because it picks the table entry and the token collection during
  // render.
  const name = useFacetUnwrap(
    useFacetMap(
      ({ velkorsSubscriber, trovecardSubscriber }, { isAnyBeta }, platform) =>
        findEmptyState(category, { velkorsSubscriber, trovecardSubscriber, isBeta: isAnyBeta, platform }),
      [category],
      [useSharedFacet(inboxFacet), useSharedFacet(buildSettingsFacet), useContext(PlatformContext)],
    ),
  );
  // Stands after the hooks, which must run in the same order on every render, and before the check
  // below, since feedback needs nothing about the player.
  if (category === InboxCategory.FEEDBACK)
    return <ArtMessage title={t('.feedbackSubTitle')} imgSrc={feedback} />;
  // Without a name there is no telling which state applies, so nothing is drawn rather than a
  // wrong offer.
  if (name === NO_VALUE) return null;
  // The type widens the entry: not every entry has a `button`, and it could not be taken out of
  // the bare union.
  const { key, imgSrc, button }: EmptyState = emptyStates[name];
  return (
    <SemanticTokenCollectionProvider collection={name === 'velkorsOffer' ? velkorTokenCollection : undefined}>
      <ArtMessage
        title={t(`${key}Title`)}
        text={t(`${key}Text`)}
        imgSrc={imgSrc}
        buttons={
          button && [
            {
              text: t(button.key),
              variant: 'primary',
              inputLegend: t('.select'),
              onClick: () => push(button.path),
            },
          ]
        }
      />
    </SemanticTokenCollectionProvider>
  );
}
