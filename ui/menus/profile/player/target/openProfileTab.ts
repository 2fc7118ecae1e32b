import { profileTabPath } from '#menus/social/friends/profilePaths';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useRouterApi, useSearchParams } from '#runtime/services/routing';

/** Opens another part of the same player's profile, from which one step leads back. */
export function useOpenProfileTab(): (tab: string) => void {
  const { push } = useRouterApi();
  return useFacetCallback(
    (params) => (tab: string) => push(profileTabPath(tab, params)),
    [push],
    [useSearchParams()],
  );
}
