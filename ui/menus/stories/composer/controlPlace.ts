import { placeInList } from '#kit/shared/placeInList';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';
import type { NewStoryControl } from './newStory';

/** Reads the place of a control among those that are there; nothing for one that isn't. */
export function useControlPlace(
  controls: Facet<readonly NewStoryControl[]>,
  control: NewStoryControl,
): Facet<string> {
  const { t } = useTranslation('VelkorsNewStoryRoute');
  return useFacetMap(
    (present) =>
      present.includes(control)
        ? t('.enumeration', placeInList(present.indexOf(control), present.length))
        : '',
    [t, control],
    [controls],
  );
}
