import { useIsPrimaryUser } from '#menus/shared/velkorRights';
import type { StoryComment, StoryPost } from '#runtime/catalogue/velkorStories';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';

/** What the frame of a post or comment shows of its likes, and whether the player may add to them. */
export function useEntryLikes(item: Facet<StoryPost | StoryComment>) {
  const { t } = useTranslation('VelkorsStories.feedPost');
  return {
    totalLikes: useFacetMap(
      ({ totalLikes: count }) => t(count === 1 ? '.totalLike' : '.totalLikes', [`${count}`]),
      [t],
      [item],
    ),
    hasLiked: useFacetMap(({ hasLiked }) => hasLiked, [], [item]),
    hideLikes: useFacetMap(({ totalLikes }) => totalLikes === 0, [], [item]),
    readOnly: useFacetMap((isPrimaryUser) => !isPrimaryUser, [], [useIsPrimaryUser()]),
  };
}
