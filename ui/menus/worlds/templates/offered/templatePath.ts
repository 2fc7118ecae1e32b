import { path } from '#router/routePatterns';
import type { StoreWorldTemplate } from '#runtime/catalogue/templatesAndPacks';
import { newWorldPath } from '../../create/newWorldPath';

/** The template in the store. */
export const productPath = (id: string): string => path`/marketplace?productId=${id}`;

/** Where a press on a template of the subscription leads; nowhere while it has to be fetched. */
export function subscriptionTemplatePath(
  { id, packId, isInstalled, isUpdateAvailable, storeCatalogCategory }: StoreWorldTemplate,
  isSubscriber: boolean,
  /** A template can also just add packs to a new world. */
  canAddPacks: boolean,
): string | undefined {
  if (!isSubscriber) return productPath(id);
  if (!isInstalled || (canAddPacks && isUpdateAvailable)) return undefined;
  return newWorldPath(packId, canAddPacks ? storeCatalogCategory : undefined);
}
