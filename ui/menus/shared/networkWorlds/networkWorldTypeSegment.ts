/*
 * Maps each network world type to its path segment; the Record type makes the compiler demand an
 * entry for a new type, and `LAN` is the one in capitals.
 */
import { NetworkWorldType } from '#runtime/catalogue/networkWorlds';

const segments: Readonly<Record<NetworkWorldType, string>> = {
  [NetworkWorldType.ThirdParty]: 'third-party',
  [NetworkWorldType.External]: 'external',
  [NetworkWorldType.Velkor]: 'velkor',
  [NetworkWorldType.LAN]: 'LAN',
};

/** What paths call the type. */
export const networkWorldTypeSegment = (type: NetworkWorldType): string => segments[type];
