import { useIsOnProfileRoute } from '#kit/shared/profileRoute';
import { path } from '#router/routePatterns';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useRouterApi } from '#runtime/services/routing';
import type { PlayerIds } from './profileRecords';

const profilePath = (tab = '') => (tab ? path`/profile/${tab}` : '/profile');

export const profilePathByZuid = (zuid: string, tab?: string): string =>
  profilePath(tab) + path`?zuid=${zuid}`;

export const profilePathByPlatformId = (platformId: string, tab?: string): string =>
  profilePath(tab) + path`?platformId=${platformId}`;

/** Another tab of the same profile. */
export const profileTabPath = (tab: string, searchParams: URLSearchParams): string =>
  profilePath(tab) + (`${searchParams}` && `?${searchParams}`);

/** By the platform's id where there is one. */
export const profilePathOf = ({ zuid = '', platformId }: Partial<PlayerIds>, tab?: string): string =>
  platformId ? profilePathByPlatformId(platformId, tab) : profilePathByZuid(zuid, tab);

/** Shows a player's profile, in the place of one that is already shown. */
export function useOpenProfile(): (player: Partial<PlayerIds>) => void {
  const { push, replace } = useRouterApi();
  return useFacetCallback(
    (isOnProfile) => (player: Partial<PlayerIds>) =>
      (isOnProfile ? replace : push)(profilePathOf(player, 'overview')),
    [push, replace],
    [useIsOnProfileRoute()],
  );
}
