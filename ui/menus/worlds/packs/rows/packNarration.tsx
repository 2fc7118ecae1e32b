/*
 * Wraps a row in a narration group whose text gives the pack's name, what kind of thing it is, its
 * place in the list when the length is known, and an optional suffix. The pack, the index and the
 * length are handed over to useLateNarration, and describe puts the text together from their plain
 * values.
 */
import type { PropsWithChildren } from 'react';
import { useLateNarration } from '#kit/shared/lateNarration';
import { placeInList } from '#kit/shared/placeInList';
import type { Pack } from '#runtime/catalogue/templatesAndPacks';
import type { Facet } from '#runtime/facets/values';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import type { PackRow } from './packList';

interface Row {
  t: ScopedTranslate;
  pack: Pack;
  index: number;
  listLength: number;
  suffix: string | undefined;
}

/**
 * A listLength of 0 means that the length is unknown, because the component puts 0 in place of a
 * missing facet. The place is then left out, while with index 2 and length 5 it is told through
 * placeInList(2, 5).
 */
const describe = ({ t, pack, index, listLength, suffix }: Row) =>
  joinNarration([
    pack.name,
    t('.narrationComponentType'),
    listLength > 0 && t('.narrationListLengthContext', placeInList(index, listLength)),
    suffix,
  ]);

interface PackNarrationProps extends PropsWithChildren<Pick<PackRow, 'pack' | 'index'>> {
  /** Lets the row tell its place. */
  listLength?: Facet<number> | undefined;
  suffix?: string;
}

/** Has the name and the place of a pack read before what is inside its row. */
export function PackNarration({ pack, index, listLength, suffix, children }: PackNarrationProps) {
  const { t } = useTranslation('PackListItem');
  return (
    <NarrationGroup
      getText={useLateNarration({ t, pack, index, listLength: listLength ?? 0, suffix }, describe)}
    >
      {children}
    </NarrationGroup>
  );
}
