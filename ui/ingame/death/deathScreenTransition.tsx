import { memo, useMemo } from 'react';
import { FocusGroup } from '#focus/focusGroup';
import type { RouteTransitionProps } from '#router/defaultRouteTransition';
import { useFacetMap } from '#runtime/facets/hooks';

/** Only keeps focus out while another screen is shown: the death screen itself decides what is seen of it. */
export function DeathScreenTransition({
  visible,
  contentComponent,
}: Pick<RouteTransitionProps, 'visible' | 'contentComponent'>) {
  const isHidden = useFacetMap((isVisible) => !isVisible, [], [visible]);
  const Content = useMemo(() => memo(contentComponent), [contentComponent]);
  return (
    <FocusGroup disabled={isHidden}>
      <Content />
    </FocusGroup>
  );
}
