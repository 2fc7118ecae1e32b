import { path } from '#router/routePatterns';
import { StoreCatalogCategory } from '#runtime/catalogue/templatesAndPacks';

/** Where a template becomes a new world; a template that only adds packs begins with these. */
export const newWorldPath = (packId: string, category?: StoreCatalogCategory): string =>
  category === StoreCatalogCategory.Addon || category === StoreCatalogCategory.ResourcePack
    ? path`/create-new-world/resource-packs/active?packid=${packId}`
    : path`/create-new-world/general/${packId}`;
