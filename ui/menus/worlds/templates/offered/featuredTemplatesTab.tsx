/*
 * Lists the featured templates of the store and opens the page of a product when its card is
 * pressed. One shared facet supplies the templates, the state of their refresh and the target of
 * the button for more, so all three belong to the same data. `OfferedTemplates` decides whether
 * the list or a message appears, and this tab only fills in its parts.
 */
import { Spacing } from '#primitives/spacing';
import {
  featuredWorldTemplateListFacet,
  type StoreWorldTemplate,
} from '#runtime/catalogue/templatesAndPacks';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useRouterApi } from '#runtime/services/routing';
import { TemplateScreenTab } from '../../create/templateScreenTab';
import { storePagePath } from '../../store/storePagePath';
import { TemplateCard } from '../cards/templateCard';
import { TemplateTabHeader } from '../templateTabHeader';
import { TemplateTelemetryScreen } from '../templateTelemetryScreen';
import { MoreTemplatesButton } from './moreTemplatesButton';
import { OfferedTemplates } from './offeredTemplates';
import { productPath } from './templatePath';

/** Templates that the player can buy. */
export function FeaturedTemplatesTab() {
  // Passed on whole as well, because `OfferedTemplates` reads the refresh state from it.
  const offers = useSharedFacet(featuredWorldTemplateListFacet);
  return (
    <OfferedTemplates
      scope="StartFromTemplateRoute.Featured"
      offers={offers}
      data={useFacetMap(({ featuredWorldTemplates }) => featuredWorldTemplates, [], [offers])}
      intro={
        <>
          <Spacing size={2} />
          <TemplateTabHeader tab={TemplateScreenTab.Featured} />
          <Spacing size={2} />
        </>
      }
      renderItem={({ itemFacet, index, listLengthFacet }) => (
        <FeaturedTemplateItem template={itemFacet} index={index} listLength={listLengthFacet} />
      )}
      moreButton={
        <MoreTemplatesButton
          scope="StartFromTemplateRoute.getMoreButton"
          screen={TemplateTelemetryScreen.FeaturedCreatorsTab}
          path={useFacetMap(
            ({ seeMoreFeaturedRouteData }) => storePagePath(seeMoreFeaturedRouteData),
            [],
            [offers],
          )}
        />
      }
    />
  );
}

interface FeaturedTemplateItemProps {
  template: Facet<StoreWorldTemplate>;
  index: number;
  listLength: Facet<number>;
}

/**
 * A component of its own, because `renderItem` is a plain callback and each item needs hooks for
 * its press. It gives no `onRate`, as these templates are offered for sale.
 */
function FeaturedTemplateItem(item: FeaturedTemplateItemProps) {
  const { push } = useRouterApi();
  // The outer function receives the current template and the inner one runs on a press. If the
  // list puts another template into the same place, the press opens the page of that one, although
  // the component stays mounted.
  const showInStore = useFacetCallback(
    ({ id }) =>
      () =>
        push(productPath(id)),
    [push],
    [item.template],
  );
  return <TemplateCard {...item} onAction={showInStore} />;
}
