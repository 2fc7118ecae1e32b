/** Texts of the page where a world gets its settings; each tab adds a file of its own. */
export const worldPageTexts = {
  CreateNewWorld: {
    title: 'Create new world',
    editTitle: 'Edit world',
    'editor.title': 'Create new project',
    tabContainerNarrationSuffix: 'Settings',
  },
  CreateNewWorldSideMenu: {
    generalTabLabel: 'General',
    advancedTabLabel: 'Advanced',
    multiplayerTabLabel: 'Multiplayer',
    cheatsTabLabel: 'Cheats',
    resourcePacksTabLabel: 'Resource packs',
    behaviorPacksTabLabel: 'Behaviour packs',
    experimentalFeaturesTabLabel: 'Experiments',
    devTabLabel: 'Developer',
    inputLegendSelect: 'Select',
  },
};
