import { useContext } from 'react';
import { createFacetContext } from '../../facets/hooks';

/** Why focus moved. */
export enum FocusOrigin {
  Unknown = -1,
  Initial = 0,
  FocusInput = 1,
  PointerInput = 2,
  FocusTreeMutation = 3,
  URL = 4,
  DebugTool = 5,
  ImperativeSetFocus = 6,
  LandmarkController = 7,
}

/** Whether what the focus comes to is read aloud: those who move it by a pointer know where they are. */
export const isFocusRead = (byFocusInput: boolean, origin: FocusOrigin): boolean =>
  byFocusInput || origin === FocusOrigin.FocusTreeMutation;

export const FocusOriginContext = createFacetContext(FocusOrigin.Initial as FocusOrigin);
export const useFocusOrigin = () => useContext(FocusOriginContext);
