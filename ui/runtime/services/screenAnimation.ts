import { useContext } from 'react';
import { createFacetContext } from '../facets/hooks';

/** Whether the player lets screens move. */
export const ScreenAnimationEnabledContext = createFacetContext<boolean>(true);

export const useScreenAnimationEnabled = () => useContext(ScreenAnimationEnabledContext);
