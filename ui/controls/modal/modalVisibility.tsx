import { createContext, type PropsWithChildren, useContext, useMemo } from 'react';
import { useFacetEffect, useFacetState } from '#runtime/facets/hooks';
import { createStaticFacet, type Facet } from '#runtime/facets/values';
import { useIsOnScreen } from '#runtime/services/routing';

export interface ModalVisibility {
  isModalVisible: Facet<boolean>;
  /** Marks a dialog as shown; the result marks it as gone. */
  onMount(): () => void;
}

export const ModalVisibilityContext = createContext<ModalVisibility>({
  isModalVisible: createStaticFacet(false),
  onMount: () => () => {},
});

/** Knows for the whole page whether any dialog is shown. */
export function ModalFocusManager({ children }: PropsWithChildren) {
  const [isModalVisible, setIsModalVisible] = useFacetState(false);
  const visibility = useMemo(() => {
    let count = 0;
    const update = () => setIsModalVisible(count > 0);
    return {
      isModalVisible,
      onMount() {
        count += 1;
        update();
        return () => {
          count -= 1;
          // not at once: another dialog may be about to take its place
          queueMicrotask(update);
        };
      },
    };
  }, [isModalVisible, setIsModalVisible]);
  return <ModalVisibilityContext value={visibility}>{children}</ModalVisibilityContext>;
}

export const useIsAnyModalVisible = () => useContext(ModalVisibilityContext).isModalVisible;

/** Counts the component as a shown dialog while it is mounted and no other screen hides it. */
export function useOnModalMount(): void {
  const { onMount } = useContext(ModalVisibilityContext);
  useFacetEffect((isOnScreen) => (isOnScreen ? onMount() : undefined), [onMount], [useIsOnScreen()]);
}
