/**
 * Labels the controls for exporting a world as a template.
 */
export const debugTexts = {
  'EditWorld.exportWorldFlow': {
    clearPlayerDataTitle: 'Clear player data',
    exportLabel: 'Export as a template',
  },
};
