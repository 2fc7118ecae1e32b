import { useCallback, useMemo } from 'react';
import type { Pack, PackType } from '#runtime/catalogue/templatesAndPacks';
import { nextFrame } from '#runtime/facets/frames';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useNarrateText } from '#runtime/services/narration/narration';
import { useTranslation } from '#runtime/services/translation';
import { useWorldActions } from '../page/worldActions';
import { useIsLockedTemplate } from '../page/worldSettingsData';
import type { ExpandedPackState } from './rows/expandedPack';

const CLOSING_MS = 200;

export interface PackReorder {
  /** One pack alone has no other place, and a template may keep its order. */
  isFixed: Facet<boolean>;
  /** Picks a row up; first the description of one must have closed. */
  liftOnceClosed(expansion: ExpandedPackState, lift: () => void): void;
  /** Puts a row where that of another pack is, or where it was. */
  drop(targetPackId: string, draggedIndex: number, targetIndex: number): void;
}

function liftOnceClosed({ expandedId, closeExpanded }: ExpandedPackState, lift: () => void) {
  if (expandedId.get() === false) {
    lift();
    return;
  }
  closeExpanded();
  setTimeout(lift, CLOSING_MS);
}

/** Lets the player put the packs of a list in order: those above win where two change the same. */
export function usePackReorder(packs: Facet<readonly Pack[]>, type: PackType): PackReorder {
  const { t } = useTranslation('PackListItem');
  const { narrateText } = useNarrateText();
  const { onChangePackPriority } = useWorldActions();
  const isFixed = useFacetMap(
    ({ length }, isLocked) => length < 2 || isLocked,
    [],
    [packs, useIsLockedTemplate()],
  );
  const drop = useCallback<PackReorder['drop']>(
    (targetPackId, draggedIndex, targetIndex) => {
      // after what is said about the end of the drag
      nextFrame(() => narrateText(t('.narrationReorderComplete', [`${targetIndex + 1}`])));
      onChangePackPriority(targetPackId, type, draggedIndex, targetIndex);
    },
    [t, narrateText, onChangePackPriority, type],
  );
  return useMemo(() => ({ isFixed, liftOnceClosed, drop }), [isFixed, drop]);
}
