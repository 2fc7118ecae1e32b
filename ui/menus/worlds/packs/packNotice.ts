import { useCallback } from 'react';
import { useSnackbar } from '#kit/shared/snackbar';
import type { WorldPacks } from '#runtime/catalogue/templatesAndPacks';
import { useTranslation } from '#runtime/services/translation';

/** In whichever list the pack is: the game moves it when it likes. Empty for an unknown pack. */
export const packNameOf = (packs: WorldPacks, packId: string): string =>
  [
    ...packs.activeTexturePacks,
    ...packs.activeBehaviorPacks,
    ...packs.availableTexturePacks,
    ...packs.availableBehaviorPacks,
  ].find(({ id, name }) => id === packId && name)?.name ?? '';

/** Tells the player that a pack is in use now, or no longer. */
export function usePackNotice(): (isActive: boolean, packName: string) => void {
  const { t } = useTranslation('EditWorld');
  const showSnackbar = useSnackbar();
  return useCallback(
    (isActive, packName) =>
      showSnackbar(
        t(isActive ? '.notificationToasts.addonPackActivated' : '.notificationToasts.addonPackDeactivated', [
          packName,
        ]),
      ),
    [t, showSnackbar],
  );
}
