/*
 * Gives everything inside a pack tab its kind and its actions through two contexts. The actions
 * are created once per tab, so the lists inside share the one action that is awaited from the
 * game.
 */
import { createContext, type ReactNode, useContext } from 'react';
import { WorldSettingsTabContainer } from '../page/worldSettingsTabContainer';
import { type PackActions, usePackActivation } from './packActivation';
import { type PackKind, resourcePacks } from './packKinds';

const PackKindContext = createContext<PackKind>(resourcePacks);
/**
 * Outside a PackTab the kind falls back to resource packs and both actions do nothing, without an
 * error.
 */
const PackActionsContext = createContext<PackActions>({ activatePack() {}, deactivatePack() {} });

/** Of the packs on the tab around. */
export const usePackKind = (): PackKind => useContext(PackKindContext);
export const usePackActions = (): PackActions => useContext(PackActionsContext);

interface PackTabProps {
  kind: PackKind;
  children?: ReactNode;
}

/** Where the player chooses the packs of one kind for the world. */
export const PackTab = ({ kind, children }: PackTabProps) => (
  <PackKindContext value={kind}>
    <PackActionsContext value={usePackActivation(kind)}>
      <WorldSettingsTabContainer label={kind.label} nestedRoutes addonStackingWarningEnabled>
        {children}
      </WorldSettingsTabContainer>
    </PackActionsContext>
  </PackKindContext>
);
