import type { OfferRepositoryData, VelkorsPDPData } from '#runtime/catalogue/velkors';

/** Whether the store has told that it offers the free trial, to a player who may still take it. */
export const isTrialOffered = (
  { isFinishedQueryingProductsAndPurchases, isVelkorsTrialOfferAvailable }: OfferRepositoryData,
  { isVelkorsTrialAvailable }: VelkorsPDPData,
): boolean =>
  isFinishedQueryingProductsAndPurchases && isVelkorsTrialOfferAvailable && isVelkorsTrialAvailable;
