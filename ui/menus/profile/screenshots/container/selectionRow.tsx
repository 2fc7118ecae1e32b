/*
 * Shows the two buttons that end a selection of screenshots: one gives it up, the other submits
 * it. The selected ids come in as a facet, from which the submit button takes its text, whether it
 * can be pressed, and what it hands over. Nothing is selected or deleted here; both outcomes go to
 * the caller.
 */
import { Button } from '#controls/button/button';
import { Grid } from '#kit/layout/grid';
import { Spacing } from '#primitives/spacing';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';

/** What happens to the selected screenshots. */
export type SelectionType = 'confirm' | 'delete';

export interface SelectionRowProps {
  selectionType: SelectionType;
  selectedIds: Facet<readonly string[]>;
  onCancelSelection: (() => void) | undefined;
  /**
   * May be undefined; a press then does nothing. Whether the button is disabled depends on the ids
   * alone.
   */
  onSubmitSelection: ((ids: readonly string[]) => void) | undefined;
}

export function SelectionRow({
  selectionType,
  selectedIds,
  onCancelSelection,
  onSubmitSelection,
}: SelectionRowProps) {
  const { t } = useTranslation('ScreenshotGalleryContainer');
  const isDeletion = selectionType === 'delete';
  // Only a deletion tells the number: one id gives the singular text with '1', three give the
  // plural with '3'. An empty selection also takes the plural, with '0', while the button is
  // disabled.
  const submitLabel = useFacetMap(
    ({ length }) => {
      if (!isDeletion) return t('.confirmButtonText');
      return t(length === 1 ? '.deleteButtonTextSingular' : '.deleteButtonText', [`${length}`]);
    },
    [t, isDeletion],
    [selectedIds],
  );
  return (
    <Grid.Row>
      <Grid.Column wideSize={12} narrowSize={8}>
        <fast-div className="gallery-options">
          <Button
            horizontal
            linebreak
            inputLegend={t('.cancel')}
            data-testid="cancel-selection"
            onClick={onCancelSelection}
          >
            {t('.cancel')}
          </Button>
          <Spacing size={2} />
          <Button
            horizontal
            linebreak
            variant={isDeletion ? 'destructive' : 'primary'}
            inputLegend={submitLabel}
            disabled={useFacetMap(({ length }) => length === 0, [], [selectedIds])}
            data-testid="submit-selection"
            onClick={useFacetCallback(
              (ids) => () => onSubmitSelection?.(ids),
              [onSubmitSelection],
              [selectedIds],
            )}
          >
            {submitLabel}
          </Button>
        </fast-div>
      </Grid.Column>
    </Grid.Row>
  );
}
