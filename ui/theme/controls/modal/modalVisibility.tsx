import { createContext, type PropsWithChildren, useContext, useEffect, useMemo } from 'react';
import { useFacetState } from '../../../runtime/facets/hooks';
import { createStaticFacet, type Facet } from '../../../runtime/facets/values';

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
  const visibility = useMemo(
    () => ({
      isModalVisible,
      onMount() {
        setIsModalVisible(true);
        return () => setIsModalVisible(false);
      },
    }),
    [isModalVisible, setIsModalVisible],
  );
  return <ModalVisibilityContext value={visibility}>{children}</ModalVisibilityContext>;
}

export const useIsAnyModalVisible = () => useContext(ModalVisibilityContext).isModalVisible;

/** Counts the component as a shown dialog while it is mounted. */
export function useOnModalMount(): void {
  const { onMount } = useContext(ModalVisibilityContext);
  useEffect(onMount, [onMount]);
}
