import { WorldSettingsTabContainer } from '#menus/worlds/page/worldSettingsTabContainer';
import { PlayerAccessPanel } from '#menus/worlds/tabs/multiplayer/multiplayerPanels';
import { SharingSwitch } from '#menus/worlds/tabs/multiplayer/sharingSwitch';
import { DeferredMount } from '#runtime/facets/deferredMount';

/** What players may do to each other, and who they are. */
export const EditVelkorWorldMultiplayerTab = () => (
  <WorldSettingsTabContainer label=".multiplayerTabLabel">
    <DeferredMount>
      <SharingSwitch name="friendlyFire" texts=".friendlyFire" />
    </DeferredMount>
    <DeferredMount>
      <SharingSwitch name="locatorBarEnabled" texts=".locatorBar" />
    </DeferredMount>
    <PlayerAccessPanel />
  </WorldSettingsTabContainer>
);
