import { profileTabPath } from '#menus/social/friends/profilePaths';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useRouterApi, useSearchParams } from '#runtime/services/routing';

export const tabButtonAlias = (tab: string | undefined): string => `profile-${tab}-button`;

/** For a button that opens another part of the same player's profile, from which one step leads back to it. */
export function useTabButton(tab: string) {
  const { push } = useRouterApi();
  const onClick = useFacetCallback(
    (params) => () => push(profileTabPath(tab, params)),
    [push, tab],
    [useSearchParams()],
  );
  return { gamepadAlias: tabButtonAlias(tab), onClick };
}
