/** What the page with the settings of a world is open for. */
export enum WorldSettingsMode {
  CREATE = 'create',
  EDIT = 'edit',
  EDIT_VELKOR = 'edit-velkor',
}
