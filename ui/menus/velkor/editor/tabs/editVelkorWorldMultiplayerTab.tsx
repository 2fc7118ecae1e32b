import { DeferredMount } from '../../../../runtime/facets/deferredMount';
import { WorldSettingsTabContainer } from '../../../worlds/page/worldSettingsTabContainer';
import { PlayerAccessPanel } from '../../../worlds/tabs/multiplayer/multiplayerPanels';
import { SharingSwitch } from '../../../worlds/tabs/multiplayer/sharingSwitch';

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
