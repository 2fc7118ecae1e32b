/*
 * Builds the short labels that describe a Velkor, as data for a component elsewhere to draw. The
 * hook combines the selected entry with the beta state and passes both to listTags, which does the
 * choosing. The result is one or two tags with ownership first, or an empty list while no entry is
 * selected.
 */
import { isAnyBetaSelector } from '#runtime/catalogue/selectors';
import type { VelkorListEntry } from '#runtime/catalogue/velkors';
import { useFacetMemo } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import type { RoleName } from '#theme/tokens/vocabulary';
import { gameModeKey } from '../../worlds/worldTags';

export interface VelkorTag {
  label: string;
  role: RoleName;
  /** Read in the place of the label. */
  narrationString?: string;
}

function listTags(
  { isOwner, world: { isHardcore, gameMode } }: VelkorListEntry,
  isBeta: boolean,
  t: ScopedTranslate,
): readonly VelkorTag[] {
  // Two yes-or-no questions give four texts: an owner in a beta build gets .previewVelkorOwner, a
  // member in a normal one .invitedToVelkor.
  const ownership = isOwner
    ? t(isBeta ? '.previewVelkorOwner' : '.velkorOwner')
    : t(isBeta ? '.invitedToPreviewVelkor' : '.invitedToVelkor');
  const tags: VelkorTag[] = [{ label: ownership, role: 'primaryTint' }];
  // Hardcore replaces the game mode instead of joining it. The mode is compared with undefined and
  // null, not tested for truth, so a mode whose value is 0 would still get its tag.
  if (isHardcore) tags.push({ label: t('.hardcore'), role: 'destructiveTint' });
  else if (gameMode !== undefined && gameMode !== null)
    tags.push({ label: t(gameModeKey(gameMode)), role: 'neutral100' });
  return tags;
}

/** Whose the Velkor is, and how its world is played. */
export function useVelkorTags(entry: Facet<VelkorListEntry | undefined>): Facet<readonly VelkorTag[]> {
  const { t } = useTranslation('VelkorTag');
  return useFacetMemo(
    (current, isBeta) => (current ? listTags(current, isBeta, t) : []),
    [t],
    [entry, useSharedFacet(isAnyBetaSelector)],
  );
}
