/**
 * Gives server controls, such as the play button, their gamepad focus aliases.
 */
export enum ServerFocusAlias {
  SERVER_SIDE_MENU = 'server-side-menu-focus-alias',
  SERVER_DESCRIPTION = 'server-description-focus-alias',
}
