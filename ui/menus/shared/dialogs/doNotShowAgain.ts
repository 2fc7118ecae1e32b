import { type NotificationOptionsData, notificationOptionsFacet } from '#runtime/catalogue/messages';
import { useFacetState } from '#runtime/facets/hooks';
import { useSharedFacetPropSetter } from '#runtime/facets/sharedFacets';

/** A question that the player can leave out from now on; it counts only with the answer that calls `remember`. */
export function useDoNotShowAgain(option: keyof NotificationOptionsData) {
  const [isTicked, setIsTicked] = useFacetState(false);
  const setOption = useSharedFacetPropSetter(notificationOptionsFacet, option);
  return {
    checkbox: { value: isTicked, onChange: setIsTicked },
    remember() {
      if (isTicked.get() === true) setOption(true);
    },
  };
}
