/*
 * Fills the subscription tab by handing OfferedTemplates the list, the intro, a renderer for the
 * cards and a button that leads to more. The list and the route of that button come from the same
 * shared facet. A press on a card asks subscriptionTemplatePath for a path: if there is one it is
 * pushed, otherwise the card calls the download that the tab has passed down to it.
 */
import { EmptyStateMessage } from '#kit/messages/emptyStateMessage';
import {
  type StoreWorldTemplate,
  trovecardWorldTemplateListFacet,
} from '#runtime/catalogue/templatesAndPacks';
import { useFacetCallback, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { storePagePath } from '../../store/storePagePath';
import { useIsSubscriber } from '../../store/subscriber';
import { TemplateCard } from '../cards/templateCard';
import { useTemplateOperations } from '../operations/templateOperations';
import { TemplateTabMessage } from '../templateTabMessage';
import { TemplateTelemetryScreen } from '../templateTelemetryScreen';
import { MoreTemplatesButton } from './moreTemplatesButton';
import { OfferedTemplates } from './offeredTemplates';
import { subscriptionTemplatePath } from './templatePath';
import { TrovecardTabIntro } from './trovecardTabIntro';

/** Templates that come with the subscription, which the others see locked. */
export function TrovecardTemplatesTab() {
  const offers = useSharedFacet(trovecardWorldTemplateListFacet);
  const { downloadTemplate } = useTemplateOperations();
  // Negated and wrapped in a facet further down, since an obstacle pairs a facet with the message
  // that belongs to it. With the flag off, OtherStoreMessage is the obstacle.
  const hasStore = useFeatureFlag('zodired.marketplace.discovery.prod');
  const canAddPacks = useFeatureFlag('zodired.createFromAddOn');
  // Decides where the button for more templates leads: to a fixed path with the flag on, otherwise
  // to a store page made from the route data that arrives with the offers.
  const isLinked = useFeatureFlag('zodired.createFromUXAndLink');
  return (
    <OfferedTemplates
      scope="StartFromTemplateRoute.Trovecard"
      offers={offers}
      obstacles={[[useFacetWrap(!hasStore), <OtherStoreMessage key="store" />]]}
      data={useFacetMap(({ trovecardWorldTemplates }) => trovecardWorldTemplates, [], [offers])}
      intro={<TrovecardTabIntro />}
      renderItem={({ itemFacet, index, listLengthFacet }) => (
        <TrovecardTemplateItem
          template={itemFacet}
          index={index}
          listLength={listLengthFacet}
          onDownload={downloadTemplate}
        />
      )}
      moreButton={
        <MoreTemplatesButton
          scope={
            canAddPacks
              ? 'StartFromTemplateRoute.getMoreButton.AddOn'
              : 'StartFromTemplateRoute.getMoreButton'
          }
          screen={TemplateTelemetryScreen.TrovecardTab}
          path={useFacetMap(
            ({ seeMoreTrovecardRouteData }) =>
              isLinked ? '/csb-pdp/view-all-packs' : storePagePath(seeMoreTrovecardRouteData),
            [isLinked],
            [offers],
          )}
        />
      }
    />
  );
}

/** On builds that talk to another store than the players'. */
function OtherStoreMessage() {
  const { t } = useTranslation('StartFromTemplateRoute.Trovecard');
  const { push } = useRouterApi();
  return (
    <TemplateTabMessage>
      <EmptyStateMessage
        title={t('.NoTemplatesMessage.title')}
        text={t('.NoTemplatesMessage.description')}
        buttons={[
          {
            text: t('.NoTemplatesMessage.button'),
            variant: 'primary',
            onClick: () => push('/settings/discovery_debug'),
          },
        ]}
      />
    </TemplateTabMessage>
  );
}

/**
 * The template and the list length are facets and can change without a new render of the tab,
 * while the index is a plain number.
 */
interface TrovecardTemplateItemProps {
  template: Facet<StoreWorldTemplate>;
  index: number;
  listLength: Facet<number>;
  /**
   * The store's id comes first, the pack's second. Both are strings, so the compiler wouldn't
   * notice a swap.
   */
  onDownload(storeId: string, packId: string): void;
}

function TrovecardTemplateItem({ template, index, listLength, onDownload }: TrovecardTemplateItemProps) {
  const { push } = useRouterApi();
  // Serves both the lock on the card and the target of a press, so a card shown as locked is one
  // that leads to the product page.
  const isSubscriber = useIsSubscriber();
  const canAddPacks = useFeatureFlag('zodired.createFromAddOn');
  const start = useFacetCallback(
    (current, subscribes) => () => {
      // Without the subscription the path is the product page. For a subscriber, an installed
      // template gives the path to a new world, and one that isn't installed gives undefined and
      // is downloaded. An installed template with an update waiting depends on the flag: with
      // canAddPacks it is downloaded again, without it the player goes straight to the new world.
      const path = subscriptionTemplatePath(current, subscribes, canAddPacks);
      if (path) push(path);
      else onDownload(current.id, current.packId);
    },
    [canAddPacks, push, onDownload],
    [template, isSubscriber],
  );
  // The spread comes first, so that isLocked replaces whatever value the template itself brings
  // along.
  return (
    <TemplateCard
      template={useFacetMap(
        (current, subscribes) => ({ ...current, isLocked: !subscribes }),
        [],
        [template, isSubscriber],
      )}
      index={index}
      listLength={listLength}
      isTrovecardItem
      onAction={start}
    />
  );
}
