import { useCallback, useRef } from 'react';
import { useSetFocusWhenPossible } from '#focus/contexts';
import { PostStatus } from '#runtime/catalogue/enums';
import { StoriesOptIn, velkorsStoriesSettingsFacet } from '#runtime/catalogue/velkorStories';
import { useFacetEffect } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useIsRouteActive } from '#runtime/services/routing';

export const optInAlias = 'timeline-opt-in-button';
export const timelineOptionsAlias = 'timeline-options-button';

/**
 * Brings players who have joined or left the timeline to what they see now: the button that they pressed is gone. The
 * returned function does the same after a choice that was refused.
 */
export function useFocusAfterChoice(): (choice: StoriesOptIn) => void {
  const setFocus = useSetFocusWhenPossible();
  const goToPanel = useCallback(
    (choice: StoriesOptIn) => setFocus(choice === StoriesOptIn.OptedIn ? timelineOptionsAlias : optInAlias),
    [setFocus],
  );
  const lastChoice = useRef<StoriesOptIn>(undefined);
  useFacetEffect(
    ({ playerOptIn, currentPostState }, isActive) => {
      const hasChanged = lastChoice.current !== undefined && lastChoice.current !== playerOptIn;
      lastChoice.current = isActive ? playerOptIn : undefined;
      if (isActive && hasChanged && currentPostState === PostStatus.Success) goToPanel(playerOptIn);
    },
    [goToPanel],
    [useSharedFacet(velkorsStoriesSettingsFacet), useIsRouteActive()],
  );
  return goToPanel;
}
