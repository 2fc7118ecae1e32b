import { path } from '../../../router/routePatterns';
import type { StorePage } from '../../../runtime/catalogue/templatesAndPacks';

export const storePagePath = ({ title, pageId }: StorePage): string =>
  path`/marketplace?title=${title}&pageId=${pageId}`;
