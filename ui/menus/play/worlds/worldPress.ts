import { useIsBanned } from '#kit/messages/banned/bannedTexts';
import { useFacetCallback } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useIsMultiplayerWorldDisabled } from './multiplayerWorld';
import { MultiplayerDisabledDueToBanModal, MultiplayerDisabledModal } from './playOfflineModals';

/** Plays the world, or says what keeps the player from the others in it and offers to play without them. */
export function useWorldPress(
  isMultiplayerWorld: Facet<boolean>,
  onWorldClick: Facet<() => void>,
): () => void {
  const showBan = MultiplayerDisabledDueToBanModal.useShowModal();
  const showDisabled = MultiplayerDisabledModal.useShowModal();
  return useFacetCallback(
    (isDisabled, isBanned, play) => () => {
      if (isDisabled) (isBanned ? showBan : showDisabled)({ onPlayOffline: play });
      else play();
    },
    [showBan, showDisabled],
    [useIsMultiplayerWorldDisabled(isMultiplayerWorld), useIsBanned(), onWorldClick],
  );
}
