/** Whether the offers of the store are still being asked for. */
export enum OfferQueryState {
  IDLE = 0,
  ACTIVE = 1,
}
