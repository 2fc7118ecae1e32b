import { HardcoreMessageTab } from '#menus/worlds/page/banners/worldSettingsNotifications';
import { WorldSettingsTabContainer } from '#menus/worlds/page/worldSettingsTabContainer';
import { DifficultyField } from '#menus/worlds/tabs/general/difficultyField';
import { GameModeField } from '#menus/worlds/tabs/general/gameModeField';
import { HardcoreModeToggle } from '#menus/worlds/tabs/general/hardcoreModeToggle';
import { MakeInfiniteSection } from '#menus/worlds/tabs/general/makeInfiniteSection';
import { WorldNameField } from '#menus/worlds/tabs/general/worldNameField';
import { DeferredMount } from '#runtime/facets/deferredMount';
import { VelkorWorldFileManagement } from './velkorWorldFileManagement';

/** What the Velkor's world is called and how it is played, and what can be done with it as a whole. */
export const EditVelkorWorldGeneralTab = () => (
  <WorldSettingsTabContainer label=".generalTabLabel" hardcoreModeMessageTab={HardcoreMessageTab.GENERAL_TAB}>
    <DeferredMount>
      <WorldNameField />
    </DeferredMount>
    <GameModeField />
    <DifficultyField />
    <DeferredMount>
      <HardcoreModeToggle />
    </DeferredMount>
    <DeferredMount>
      <MakeInfiniteSection />
    </DeferredMount>
    <DeferredMount>
      <VelkorWorldFileManagement />
    </DeferredMount>
  </WorldSettingsTabContainer>
);
