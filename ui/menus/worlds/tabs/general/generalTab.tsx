/*
 * Lays out the general tab from its fields, and decides which of them a world gets. The fields
 * read and write the world settings themselves, so nothing but the choice of parts is handled
 * here. That choice rests on the settings mode and on whether the world is an editor world. Most
 * parts are put in a DeferredMount of their own, while the game mode and difficulty fields and the
 * banners are mounted directly.
 */
import { useContext } from 'react';
import { SectionHeader } from '#kit/layout/sectionHeader';
import { WorldSettingsMode } from '#menus/shared/worldSettingsMode';
import { Mount } from '#runtime/facets/components';
import { DeferredMount } from '#runtime/facets/deferredMount';
import { useTranslation } from '#runtime/services/translation';
import { HardcoreMessageTab } from '../../page/banners/worldSettingsNotifications';
import { useIsEditorWorld } from '../../page/worldSettingsData';
import { useIsCreatingWorld, WorldSettingsModeContext } from '../../page/worldSettingsMode';
import { WorldSettingsTabContainer } from '../../page/worldSettingsTabContainer';
import { DifficultyField } from './difficultyField';
import { FileManagementSection } from './fileManagementSection';
import { GameModeField } from './gameModeField';
import { HardcoreModeToggle } from './hardcoreModeToggle';
import { MakeInfiniteSection } from './makeInfiniteSection';
import { MultiplayerPermissionBanners } from './multiplayerPermissionBanners';
import { WorldNameField } from './worldNameField';

/** What a world is called and how it is played, and what can be done with its files. */
export function GeneralTab() {
  const { t } = useTranslation('CreateNewWorld.general');
  // This is a facet and has to go through Mount, while the two values below are plain booleans and
  // can be tested in the markup.
  const isEditorWorld = useIsEditorWorld();
  const isCreating = useIsCreatingWorld();
  // Narrower than not creating: a mode that is neither creating nor EDIT gets the section for
  // infinite worlds, but not the one for files.
  const isStored = useContext(WorldSettingsModeContext) === WorldSettingsMode.EDIT;
  // An editor world gets the two extra headers and loses the hardcore switch, because
  // condition={false} turns the test of Mount round. The hardcore message tab is passed only for a
  // world that exists already.
  return (
    <WorldSettingsTabContainer
      label=".generalTabLabel"
      hardcoreModeMessageTab={isCreating ? undefined : HardcoreMessageTab.GENERAL_TAB}
    >
      <MultiplayerPermissionBanners />
      <Mount when={isEditorWorld}>
        <DeferredMount>
          <SectionHeader title={t('.projectHeader')} />
        </DeferredMount>
      </Mount>
      <DeferredMount>
        <WorldNameField />
      </DeferredMount>
      <Mount when={isEditorWorld}>
        <DeferredMount>
          <SectionHeader title={t('.exportSettingsHeader')} description={t('.exportSettingsDescription')} />
        </DeferredMount>
      </Mount>
      <GameModeField />
      <DifficultyField />
      <Mount when={isEditorWorld} condition={false}>
        <DeferredMount>
          <HardcoreModeToggle />
        </DeferredMount>
      </Mount>
      {!isCreating && (
        <DeferredMount>
          <MakeInfiniteSection />
        </DeferredMount>
      )}
      {isStored && (
        <DeferredMount>
          <FileManagementSection />
        </DeferredMount>
      )}
    </WorldSettingsTabContainer>
  );
}
