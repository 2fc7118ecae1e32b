/** Where a world of the play screen is. */
export enum WorldItemType {
  LAN = 0,
  Friend = 1,
  Local = 2,
}
