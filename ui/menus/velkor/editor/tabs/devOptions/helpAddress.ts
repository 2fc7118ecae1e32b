import { useContext } from 'react';
import { isConsolePlatform } from '#kit/permissions/platforms';
import { useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';

/** Consoles can't open the page: players read its address, and look it up elsewhere. */
export const useCanOpenHelp = (): boolean =>
  useFacetUnwrap(
    useFacetMap((platform) => !isConsolePlatform(platform), [], [useContext(PlatformContext)]),
  ) === true;
