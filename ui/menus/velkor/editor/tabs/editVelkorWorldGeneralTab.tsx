import { DeferredMount } from '../../../../runtime/facets/deferredMount';
import { HardcoreMessageTab } from '../../../worlds/page/banners/worldSettingsNotifications';
import { WorldSettingsTabContainer } from '../../../worlds/page/worldSettingsTabContainer';
import { DifficultyField } from '../../../worlds/tabs/general/difficultyField';
import { GameModeField } from '../../../worlds/tabs/general/gameModeField';
import { HardcoreModeToggle } from '../../../worlds/tabs/general/hardcoreModeToggle';
import { MakeInfiniteSection } from '../../../worlds/tabs/general/makeInfiniteSection';
import { WorldNameField } from '../../../worlds/tabs/general/worldNameField';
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
