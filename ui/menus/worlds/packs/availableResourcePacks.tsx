/*
 * Offers the resource packs that a world could use, in up to three parts: the player's own, those
 * of a subscription, and a button to the store. Whether the world is an editor world and whether
 * subscriptions are supported decide which parts are mounted. The two lists sit in accordions and
 * share AvailablePackList, while the texts for an empty list or a player without subscription are
 * chosen here. Both the promotion and the store button leave by pushing a route, the latter after
 * asking.
 */
import promotion from '#assets/trove-card-promotion-static.png';
import { Accordion } from '#kit/controls/switches/accordion';
import { useArtClass } from '#kit/messages/artMessage';
import { EmptyStateMessage } from '#kit/messages/emptyStateMessage';
import { Spacing } from '#primitives/spacing';
import { telemetryFacet } from '#runtime/catalogue/runtimeServices';
import { marketplaceSuggestionsFacet } from '#runtime/catalogue/templatesAndPacks';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useIsEditorWorld, useWorldPacks } from '../page/worldSettingsData';
import { GetMoreButton } from '../store/getMoreButton';
import { useAskBeforeStore } from '../store/leaveForStore';
import { storePagePath } from '../store/storePagePath';
import { useIsSubscriber } from '../store/subscriber';
import { AvailablePackList } from './availablePackList';
import { resourcePacks } from './packKinds';
import { useLength, usePacksIn } from './worldPackLists';

const { scope, lists } = resourcePacks;

/** What the player can put into the world, and where there is more. */
export function AvailableResourcePacks() {
  const isEditorWorld = useIsEditorWorld();
  // Both conditions must hold: an editor world hides the subscription packs even where they are
  // supported. The store button depends on the editor world alone.
  const hasSubscriptionPacks = useFacetMap(
    ({ velkorsPlusSupported }, isEditor) => velkorsPlusSupported && !isEditor,
    [],
    [useWorldPacks(), isEditorWorld],
  );
  return (
    <>
      <OwnPacks />
      <Mount when={hasSubscriptionPacks}>
        <Spacing size={1} />
        <SubscriptionPacks />
      </Mount>
      <Mount when={isEditorWorld} condition={false}>
        <Spacing size={1} />
        <MorePacksButton />
      </Mount>
    </>
  );
}

function OwnPacks() {
  const { t } = useTranslation(scope);
  // The same facet gives the rows and the count on the accordion, so the header and the content
  // cannot disagree.
  const packs = usePacksIn(lists.available.field);
  const listLength = useLength(packs);
  // Tells two reasons for an empty list apart. With nothing available but two packs active, the
  // player has activated them all; with nothing active either, the text says that they own none.
  const hasActivePacks = useFacetMap((length) => length > 0, [], [useLength(usePacksIn(lists.active.field))]);
  return (
    <Accordion
      label={t('.inactivePacksAccordionHeader')}
      count={listLength}
      narrationHint={t('.inactivePacksAccordionHint')}
      onExpandNarrationHint={t('.inactivePacksOnExpandAccordionHint')}
    >
      <AvailablePackList
        packs={packs}
        listName="available"
        listLength={listLength}
        emptyAlias={lists.available.emptyAlias}
        emptyTitle={useFacetMap(
          (hasActive) => t(hasActive ? '.activatedAllPacksMessageTitle' : '.userOwnsNoPacksMessageTitle'),
          [t],
          [hasActivePacks],
        )}
        emptyText={useFacetMap(
          (hasActive) =>
            t(hasActive ? '.activatedAllPacksMessageDescription' : '.userOwnsNoMessageDescription'),
          [t],
          [hasActivePacks],
        )}
      />
      <Spacing size={3} />
    </Accordion>
  );
}

/** Packs that come with a subscription; to those who have none, what it is. */
function SubscriptionPacks() {
  const { t } = useTranslation(scope);
  // A subscriber with 12 of these sees 12 on the accordion and the list inside; anyone else sees
  // the fixed '100+' and the promotion card, whatever the length is. The field and the empty alias
  // repeat those of the velkors list in resourcePacks and have to change together with them, or
  // the focus after an activation looks for the wrong place.
  const packs = usePacksIn('velkorsTexturePacks');
  const isSubscriber = useIsSubscriber();
  return (
    <Accordion
      label={t('.trovecardPacksAccordionHeader')}
      count={useFacetMap(
        (subscribes, length) => (subscribes ? length : '100+'),
        [],
        [isSubscriber, useLength(packs)],
      )}
      narrationHint={t('.trovecardPacksAccordionHint')}
      onExpandNarrationHint={t('.trovecardPacksOnExpandAccordionHint')}
    >
      <Mount when={isSubscriber}>
        <AvailablePackList
          packs={packs}
          listName="velkors"
          emptyAlias="empty-velkors-plus-rp"
          emptyTitle={t('.trovecardPacksEmptyTitle')}
          emptyText={t('.trovecardPacksEmptyBody')}
        />
      </Mount>
      <Mount when={isSubscriber} condition={false}>
        <TrovecardPromotionCard />
      </Mount>
      <Spacing size={3} />
    </Accordion>
  );
}

function TrovecardPromotionCard() {
  const { t } = useTranslation(scope);
  const { push } = useRouterApi();
  return (
    <EmptyStateMessage
      title={t('.trovecardPromotionTitle')}
      text={t('.trovecardPromotionBody')}
      imgSrc={promotion}
      imgClass={useArtClass()}
      buttons={[
        {
          text: t('.trovecardPromotionButtonLabel'),
          inputLegend: t('.trovecardPromotionButtonInputLegend'),
          // Goes straight to the route, without the question that MorePacksButton asks first.
          onClick: () => push('/csb-pdp?tab=default'),
        },
      ]}
    />
  );
}

function MorePacksButton() {
  const { t } = useTranslation(scope);
  const { push } = useRouterApi();
  const askBeforeStore = useAskBeforeStore();
  // The event and the change of route both sit in the function handed to askBeforeStore, so
  // neither happens before that function is called. The target is the suggested page if the
  // marketplace suggestions hold one for packs, and the general marketplace otherwise.
  const showStore = useFacetCallback(
    (telemetry, { getMorePacks }) =>
      () =>
        askBeforeStore(() => {
          telemetry.fireEventButtonPressed('Get_More_Packs_Button_ZirvoUI', {});
          push(getMorePacks ? storePagePath(getMorePacks) : '/marketplace');
        }),
    [askBeforeStore, push],
    [useSharedFacet(telemetryFacet), useSharedFacet(marketplaceSuggestionsFacet)],
  );
  return (
    <GetMoreButton
      titleText={t('.getMoreButton.title')}
      bodyText={t('.getMoreButton.body')}
      onClick={showStore}
    />
  );
}
