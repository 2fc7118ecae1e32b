/*
 * Guards party commands against double presses. The current party and the received invites are
 * bundled into one facet, which useSendOnce gets as its news; the callback then sends each command
 * through sendOnce together with the id it is about.
 */
import { oncePerSecond, useSendOnce } from '#menus/shared/sendOnce';
import {
  currentPartyFacet,
  type PartyCommandsData,
  partyCommandsFacet,
  partyReceivedInviteListFacet,
} from '#runtime/catalogue/players';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';

/** Calls a command about a player or party, once for a double press. */
export function usePartyCommand() {
  const news = useFacetMap(
    (...parties) => parties,
    [],
    [useSharedFacet(currentPartyFacet), useSharedFacet(partyReceivedInviteListFacet)],
  );
  const [sendOnce] = useSendOnce(news, oncePerSecond);
  return useFacetCallback(
    (party) => (call: (party: PartyCommandsData) => void, about: string) =>
      sendOnce(() => call(party), about),
    [sendOnce],
    [useSharedFacet(partyCommandsFacet)],
  );
}
