/** Where the focus goes in the Velkors tab. */
export enum VelkorFocusAlias {
  VELKORS_INFORMATION = 'velkors-information-focus-alias',
  VELKORS_PLAY_BUTTON = 'velkors-play-button-focus-alias',
}
