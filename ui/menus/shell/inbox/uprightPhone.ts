import { useIsNarrowWindow } from '#runtime/services/scale/breakpoints';

/** Whether neither the menu nor a message has room for its texts side by side. */
export const useIsUprightPhone = () => useIsNarrowWindow(50);
