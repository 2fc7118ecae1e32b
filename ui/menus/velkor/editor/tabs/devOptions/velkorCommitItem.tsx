/*
 * Draws one row for a server build and sends the build's reference to the commit commands when it
 * is pressed. The loading flag and the build are first reduced to one list state. That state
 * decides whether the row can be pressed, what is narrated and what is drawn, so the three cannot
 * disagree. The texts stay in facets down to where they are shown, and the row is unwrapped only
 * for the disabled flag and the state.
 */
import { ListItem } from '#kit/lists/listItem';
import { placeInList } from '#kit/shared/placeInList';
import { LoadingSpinner } from '#primitives/image';
import { Text } from '#primitives/text';
import { type VelkorCommit, velkorsCommitCommandsFacet } from '#runtime/catalogue/velkorWorlds';
import { UnwrapFacet } from '#runtime/facets/components';
import { type FacetOr, useFacetCallback, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useIsNarrationEnabled } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { CommitListState } from './commitListState';

interface VelkorCommitItemProps {
  commitData: Facet<VelkorCommit>;
  /** Shown while there is no build. */
  noDataOverrideText?: string;
  /** The row only informs. */
  forcedDisabled?: boolean;
  /**
   * Takes a plain boolean or a facet; useFacetWrap turns both into a facet before the state is
   * worked out.
   */
  isLoading?: FacetOr<boolean>;
  testid?: string;
  /** From 1; 0 for a row by itself. */
  enumerationIndex?: number;
  /**
   * The place in the list is narrated only if this and the index are both above 0.
   */
  enumerationMax?: number;
}

/** A server build, which the Velkor takes when the player presses it. */
export function VelkorCommitItem({
  commitData,
  noDataOverrideText,
  forcedDisabled = false,
  isLoading = false,
  testid = '',
  enumerationIndex = 0,
  enumerationMax = 0,
}: VelkorCommitItemProps) {
  const { t } = useTranslation('EditWorld.devOptions');
  // Only an absent override falls back to the translated default; the same text is then both shown
  // and narrated.
  const noDataText = noDataOverrideText ?? t('.notConfig');
  const state = useFacetMap(
    (loads, { reference }) => {
      // Loading wins over the data, so a row that already has a build still shows the spinner.
      // After that the reference alone tells a build from none; branch, date and protocol are not
      // looked at.
      if (loads) return CommitListState.Loading;
      return reference === '' ? CommitListState.NoResult : CommitListState.ValidResult;
    },
    [],
    [useFacetWrap(isLoading), commitData],
  );
  // forcedDisabled does not touch the state: with a valid build the row still shows and narrates
  // its texts, but cannot be pressed.
  const isDisabled = useFacetMap(
    (current) => forcedDisabled || current !== CommitListState.ValidResult,
    [forcedDisabled],
    [state],
  );
  const narrationText = useFacetMap(
    (current, { branch, reference, releaseDateString, protocol }) => {
      // While loading, the build's fields may belong to an earlier answer or to none, so nothing
      // of them is read out.
      if (current === CommitListState.Loading) return t('.narration.loading');
      const role = t(forcedDisabled ? '.narration.commitTextBlock' : '.narration.commitButton');
      if (current === CommitListState.NoResult) return joinNarration([noDataText, role]);
      // The index counts from 1 but is passed on less one: row 3 of 5 calls placeInList(2, 5).
      // With the defaults of 0 this entry is false instead of a text.
      return joinNarration([
        branch,
        role,
        reference,
        releaseDateString,
        t('.protocolVersion', [protocol]),
        enumerationIndex > 0 &&
          enumerationMax > 0 &&
          t('.narration.enumeration', placeInList(enumerationIndex - 1, enumerationMax)),
      ]);
    },
    [t, noDataText, forcedDisabled, enumerationIndex, enumerationMax],
    [state, commitData],
  );
  // Does not look at the state itself. It relies on the action being disabled while there is no
  // build to send.
  const select = useFacetCallback(
    (commands, { reference }) =>
      () =>
        commands.selectCommit(reference),
    [],
    [useSharedFacet(velkorsCommitCommandsFacet), commitData],
  );
  const itemId = useFacetMap(({ reference }) => reference, [], [commitData]);
  const isNarrationEnabled = useIsNarrationEnabled();
  // A row that cannot be selected becomes focusable itself while narration is on, so that its text
  // can still be reached. Row and action get the same narration.
  return (
    <UnwrapFacet data={isDisabled}>
      {(cannotSelect) => (
        <ListItem
          itemId={itemId}
          isFocusable={cannotSelect && isNarrationEnabled}
          narrationText={narrationText}
        >
          <ListItem.Action
            inputLegend={t('.select')}
            disabled={cannotSelect}
            narrationText={narrationText}
            testId={testid}
            onClick={select}
          >
            <UnwrapFacet data={state}>
              {(current) => {
                if (current === CommitListState.Loading) return <LoadingSpinner />;
                if (current === CommitListState.ValidResult) return <CommitTexts commitData={commitData} />;
                // Only NoResult is left here, since the two other states have returned above.
                return (
                  <ListItem.Main>
                    <Text type="body">{noDataText}</Text>
                  </ListItem.Main>
                );
              }}
            </UnwrapFacet>
          </ListItem.Action>
        </ListItem>
      )}
    </UnwrapFacet>
  );
}

/**
 * Mounted only for a valid result, so it needs no fallback texts. The hooks inside the markup run
 * unconditionally and in the same order on each render, as React requires.
 */
function CommitTexts({ commitData }: Pick<VelkorCommitItemProps, 'commitData'>) {
  const { t } = useTranslation('EditWorld.devOptions');
  return (
    <ListItem.Main
      beside={
        <ListItem.Cell>
          <Text type="captionShort" variant="dimmer">
            {useFacetMap(({ releaseDateString }) => releaseDateString, [], [commitData])}
          </Text>
          <Text type="captionShort" variant="dimmer">
            {useFacetMap(({ protocol }) => t('.protocolVersion', [protocol]), [t], [commitData])}
          </Text>
        </ListItem.Cell>
      }
    >
      <Text type="body" overflowEllipsis>
        {useFacetMap(({ branch }) => branch, [], [commitData])}
      </Text>
      <Text type="captionShort" variant="dimmer" overflowEllipsis>
        {useFacetMap(({ reference }) => reference, [], [commitData])}
      </Text>
    </ListItem.Main>
  );
}
