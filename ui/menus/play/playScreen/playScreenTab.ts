/** The tabs of the play screen, as paths name them. */
export enum PlayScreenTab {
  All = 'all',
  Velkors = 'velkors',
  Servers = 'servers',
}
