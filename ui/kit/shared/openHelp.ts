import { useContext } from 'react';
import { webBrowserFacet } from '#runtime/catalogue/deviceActions';
import type { HelpLink } from '#runtime/catalogue/enums';
import { userAccountFacet } from '#runtime/catalogue/players';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { isZellPlatform } from '../permissions/platforms';

/** Opens a help page in the platform's browser. */
export const useOpenHelp = (link: HelpLink): (() => void) =>
  useFacetCallback((browser) => () => browser.openLink(link), [link], [useSharedFacet(webBrowserFacet)]);

/** Explains why the player can't play with others: by the console's own dialog where there is one. */
export function useOpenMultiplayerHelp(link: HelpLink): () => void {
  const openHelp = useOpenHelp(link);
  return useFacetCallback(
    (account, platform) => () =>
      isZellPlatform(platform) ? account.updateMultiplayerPrivilegeUsingSystemModal() : openHelp(),
    [openHelp],
    [useSharedFacet(userAccountFacet), useContext(PlatformContext)],
  );
}
