import { createFacetContext } from '../../facets/hooks';

export enum FocusNavigationMode {
  /** Focus goes where the eye expects it. */
  VISUAL = 0,
  /** Focus goes cell by cell. */
  GRID = 1,
}

/** How focus moves in the nearest landmark. */
export const FocusNavigationModeContext = createFacetContext<FocusNavigationMode>(FocusNavigationMode.VISUAL);
