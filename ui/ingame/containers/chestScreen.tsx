import { useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { NO_VALUE } from '#runtime/facets/values';
import { useChestType } from './containerQueries';
import { TemplateScreen } from './templateScreen';
import { getChestTemplate } from './templates/chestTemplates';

/** Chests of every kind, barrels and shulker boxes. */
export function ChestScreen() {
  const type = useFacetUnwrap(useFacetMap(({ chestType }) => chestType, [], [useChestType()]));
  if (type === NO_VALUE) return null;
  // each kind is built anew: bindings last as long as their tags
  return <TemplateScreen key={type} template={getChestTemplate(type)} />;
}
