/*
 * Derives the wording of the ban message from the shared account. The expiration picks a group of
 * keys, four texts are looked up in that group, and the reason and the narration are built beside
 * them. The results are facets, so they follow a change of the account.
 */
import { userAccountFacet } from '#runtime/catalogue/players';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { isTimedSuspension } from './suspensionTime';

/**
 * Reads the isBanned flag alone; the texts below go by banExpiration and don't look at the flag.
 */
export const useIsBanned = (): Facet<boolean> =>
  useFacetMap(({ isBanned }) => isBanned, [], [useSharedFacet(userAccountFacet)]);

/** What a player is told whose account is banned, or suspended for a time. */
export function useBannedOrSuspendedMessage() {
  const { t } = useTranslation('BannedOrSuspendedMessage');
  const reason = useTranslation('BannedOrSuspendedReason').t;
  const account = useSharedFacet(userAccountFacet);
  // The date 2030-01-01T00:00:00Z gives .SuspendedMessage, so the title's key becomes
  // .SuspendedMessage.title; Indefinite gives .BannedMessage.
  const group = useFacetMap(
    ({ banExpiration }) => (isTimedSuspension(banExpiration) ? '.SuspendedMessage' : '.BannedMessage'),
    [],
    [account],
  );
  const title = useFacetMap((name) => t(`${name}.title`), [t], [group]);
  const bodyFirstParagraph = useFacetMap((name) => t(`${name}.bodyFirstParagraph`), [t], [group]);
  const bodySecondParagraph = useFacetMap((name) => t(`${name}.bodySecondParagraph`), [t], [group]);
  const helpButtonCopy = useFacetMap((name) => t(`${name}.helpButton`), [t], [group]);
  // A falsy banReason falls back to the key for a policy violation, so the sentence doesn't end
  // after its opening words.
  const reasonCopy = useFacetMap(
    ({ banReason }) =>
      `${reason('.reasonForBan')} ${reason(`.${banReason || 'zell.report.policyViolation'}`)}`,
    [reason],
    [account],
  );
  // Joined in the order on screen; the help button's text is not part of it.
  const narrationText = useFacetMap(
    (...texts) => joinNarration(texts),
    [],
    [title, reasonCopy, bodyFirstParagraph, bodySecondParagraph],
  );
  return { title, bodyFirstParagraph, bodySecondParagraph, helpButtonCopy, reasonCopy, narrationText };
}
