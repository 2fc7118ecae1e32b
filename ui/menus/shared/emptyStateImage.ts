import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import './emptyStateImage.css';

export { default as genericEmptyStateImage } from '#assets/GenericEmptyState.png';

/** The class that gives the picture of an empty state the size that the window has room for. */
export const useEmptyStateImageClass = (): string => `empty-state-image-${useBreakpoint(70, 100)}`;
