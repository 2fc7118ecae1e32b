/*
 * Shows a list of Velkors, or a message with a button to try again when there is nothing to list.
 * The caller supplies the Velkors and draws the items, while the loading flag comes from the two
 * shared lists. That flag also feeds `isEmpty`, which decides between message and list.
 */
import type { ReactNode } from 'react';
import { DeferredList, type DeferredListItem } from '#kit/lists/deferredList';
import { FirstMatch } from '#kit/shared/firstMatch';
import { Spacing } from '#primitives/spacing';
import { VelkorsListState } from '#runtime/catalogue/enums';
import { unpairedVelkorsListFacet, type VelkorWorld, velkorsListFacet } from '#runtime/catalogue/velkors';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';
import { ChoiceColumn, NothingToChoose } from './choiceColumn';

interface VelkorChoiceListProps {
  velkors: Facet<readonly VelkorWorld[]>;
  renderItem(item: DeferredListItem<VelkorWorld>): ReactNode;
  /** The key of what is said in the place of an empty list. */
  emptyTitle: `.emptyState.${string}`;
  /**
   * Which list is fetched again is up to the caller.
   */
  onTryAgain(): void;
  /**
   * Goes with the list, so it isn't seen beside the empty message.
   */
  footer?: ReactNode;
}

/** The Velkors that the player can choose from, if there are any. */
export function VelkorChoiceList({
  velkors,
  renderItem,
  emptyTitle,
  onTryAgain,
  footer,
}: VelkorChoiceListProps) {
  const { t } = useTranslation('ChooseVelkorRoute');
  // One list that still loads is enough: with the first done and the second loading, this is true.
  const isLoading = useFacetMap(
    (...lists) => lists.some(({ state }) => state === VelkorsListState.Loading),
    [],
    [useSharedFacet(velkorsListFacet), useSharedFacet(unpairedVelkorsListFacet)],
  );
  // Length 0 while loading is not empty yet; otherwise the message would flash up before the first
  // Velkors arrive.
  const isEmpty = useFacetMap(({ length }, loads) => length === 0 && !loads, [], [velkors, isLoading]);
  const emptyState = (
    <NothingToChoose
      title={t(emptyTitle)}
      text={t('.emptyState.message')}
      button={t('.emptyState.tryAgain')}
      inputLegend={t('.select')}
      onTryAgain={onTryAgain}
    />
  );
  return (
    <FirstMatch cases={[[isEmpty, emptyState]]}>
      <ChoiceColumn>
        <DeferredList
          gamepadAlias="wrapper"
          delegateFocusFromMemory
          loading={isLoading}
          data={velkors}
          header={<Spacing size={1} />}
          itemSeparator={<Spacing size={2} />}
          renderItem={renderItem}
          footer={footer}
        />
      </ChoiceColumn>
    </FirstMatch>
  );
}
