import { useCallback, useRef } from 'react';
import { useSetFocusWhenPossible } from '#focus/contexts';
import { TabBar } from '#kit/controls/tabs/tabBar';
import type { WorldPacks } from '#runtime/catalogue/templatesAndPacks';
import { useFacetCallback, useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import { useLatestCallback } from '#runtime/facets/latestCallback';
import type { Facet } from '#runtime/facets/values';
import { useIsNarrationEnabled, useNarrateText } from '#runtime/services/narration/narration';
import { useTranslation } from '#runtime/services/translation';
import { ResourcePacksPlatformLockedModal } from '../dialogs/platformLockedModals';
import { useWorldActions, type WorldActions } from '../page/worldActions';
import { useWorldPacks, useWorldSettingsData } from '../page/worldSettingsData';
import type { PackKind, PackListName } from './packKinds';
import { packsIn } from './worldPackLists';

/** What the player has done with a pack; begins the focus alias of the button for it. */
export enum PackActionKind {
  Activate = 'activate',
  Remove = 'remove',
}

export const packActionAlias = (kind: PackActionKind, packId: string): string => `${kind}-${packId}`;

interface PackAction {
  kind: PackActionKind;
  packId: string;
  index: number;
  listName: PackListName;
}

/** The same button of the row that has taken the place of the pack's; what tells that there is none left. */
export function aliasAfterAction(
  { kind, index, listName }: PackAction,
  { lists, tabsNamespace }: PackKind,
  packs: WorldPacks,
  isNarrationEnabled: boolean,
): string {
  const list = lists[listName];
  const rows = list ? packsIn(packs, list.field) : [];
  const next = rows[index] ?? rows.at(-1);
  if (next) return packActionAlias(kind, next.id);
  if (list && isNarrationEnabled) return list.emptyAlias;
  return TabBar.getFocusAlias(tabsNamespace, listName === 'active' ? 'active' : 'available');
}

/** Whether the game has done what the player wants: it may refuse, or ask first and be told to leave it. */
const isDone = ({ kind, packId }: PackAction, { lists }: PackKind, packs: WorldPacks): boolean =>
  packsIn(packs, lists.active.field).some(({ id }) => id === packId) === (kind === PackActionKind.Activate);

function useTellAction(): (kind: PackActionKind) => void {
  const { t } = useTranslation('CreateNewWorld.resourcePacks');
  const { narrateText } = useNarrateText({ interruptible: false });
  const isFirstActivation = useRef(true);
  return useCallback(
    (kind) => {
      if (kind === PackActionKind.Remove) {
        narrateText(t('.removeNarration'));
        return;
      }
      narrateText(t(isFirstActivation.current ? '.activateNarrationFirstPack' : '.activateNarration'));
      isFirstActivation.current = false;
    },
    [t, narrateText],
  );
}

interface ActivatedPack {
  packId: string;
  name: Facet<string>;
  size: Facet<string>;
  isPlatformLocked: boolean;
}

export interface PackActions {
  activatePack(pack: ActivatedPack, index: number, listName: PackListName): void;
  deactivatePack(packId: string, index: number, listName: PackListName): void;
}

/**
 * Activates packs and takes them out again, which only the game does: once it has, the player hears of it and has the
 * focus where they can go on.
 */
export function usePackActivation(kind: PackKind): PackActions {
  const { onActivatePack, onDeactivatePack } = useWorldActions();
  const isNarrationEnabled = useIsNarrationEnabled();
  const tell = useTellAction();
  const setFocus = useSetFocusWhenPossible();
  const askToEndMultiplayer = ResourcePacksPlatformLockedModal.useShowModal();
  const multiplayer = useFacetMap((world) => world.multiplayer, [], [useWorldSettingsData()]);
  const awaited = useRef<PackAction>(undefined);

  const follow = useLatestCallback((packs: WorldPacks) => {
    const action = awaited.current;
    if (!action || !isDone(action, kind, packs)) return;
    // what the game changes later by itself is not the player's doing
    awaited.current = undefined;
    tell(action.kind);
    setFocus(aliasAfterAction(action, kind, packs, isNarrationEnabled));
  });
  useFacetEffect(follow, [follow], [useWorldPacks()]);

  return {
    activatePack: useFacetCallback(
      (multiplayerData) =>
        ({ packId, name, size, isPlatformLocked }, index, listName) => {
          const activate: WorldActions['onActivatePack'] = (...pack) => {
            awaited.current = { kind: PackActionKind.Activate, packId, index, listName };
            onActivatePack(...pack);
          };
          if (isPlatformLocked && multiplayerData.multiplayerGame)
            askToEndMultiplayer({
              multiplayerData: multiplayer,
              packId,
              packName: name,
              packSize: size,
              packType: kind.type,
              onActivatePack: activate,
            });
          else activate(packId, kind.type, name, size);
        },
      [onActivatePack, askToEndMultiplayer, multiplayer, kind],
      [multiplayer],
    ),
    deactivatePack: useCallback(
      (packId, index, listName) => {
        awaited.current = { kind: PackActionKind.Remove, packId, index, listName };
        onDeactivatePack(packId, kind.type);
      },
      [onDeactivatePack, kind],
    ),
  };
}
