/*
 * Reduces the list state and two permission results to a single outcome, where the first check
 * that applies wins.
 */
import { VelkorsListState } from '#runtime/catalogue/enums';
import type { VelkorsListData } from '#runtime/catalogue/velkors';

interface CapturesPermission {
  getClubCheckResult: boolean;
  getAllowCapturesResult: boolean;
}

/** What keeps the player from posting a screenshot; "list" while nothing does. */
export function postToStoriesState(
  { state, velkors }: Pick<VelkorsListData, 'state' | 'velkors'>,
  { getClubCheckResult, getAllowCapturesResult }: CapturesPermission,
) {
  if (state === VelkorsListState.Error) return 'velkorsCantLoad';
  // Comes before the length check, as a list that is still loading may be empty without the player
  // having no Velkors.
  if (state === VelkorsListState.Loading) return 'list';
  if (!velkors?.length) return 'noVelkorsFound';
  if (!getClubCheckResult) return 'youNeedPermission';
  return getAllowCapturesResult ? 'list' : 'accessDenied';
}
