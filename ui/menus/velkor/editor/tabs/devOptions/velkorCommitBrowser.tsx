/*
 * Lays out the build that the Velkor runs, the client's own build, the matching one and the full
 * list, between a help banner and an error dialog. The three single builds and their loading flags
 * are read from the same shared data, so the rows follow the game's state without keeping any of
 * their own. A failed selection shows up in that state as well, and the dialog goes once the error
 * is cleared there.
 */
import type { ReactNode } from 'react';
import { FieldDescription, FieldLabel } from '#controls/formField/fieldTexts';
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { SectionTitleTag } from '#kit/lists/sectionTitleTag';
import { Banner } from '#kit/messages/banner/banner';
import { ShowInState } from '#kit/messages/showWhile';
import { useOpenHelp } from '#kit/shared/openHelp';
import { Spacing } from '#primitives/spacing';
import { HelpLink } from '#runtime/catalogue/enums';
import { testBuildsPage } from '#runtime/catalogue/helpPages';
import {
  CommitPickerState,
  type VelkorsCommitQueriesData,
  velkorsCommitCommandsFacet,
  velkorsCommitQueriesFacet,
} from '#runtime/catalogue/velkorWorlds';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useTranslation } from '#runtime/services/translation';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { zodiredTokenCollection } from '#theme/collections/zodired';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { EditVelkorWorldUnexpectedErrorModal } from '../../dialogs/editorModals';
import { CommitList } from './commitList';
import { useCanOpenHelp } from './helpAddress';
import { VelkorCommitItem } from './velkorCommitItem';

/** Shows which server build the Velkor runs, and lets testers choose another. */
export function VelkorCommitBrowser() {
  const { t } = useTranslation('EditWorld.devOptions');
  const builds = useSharedFacet(velkorsCommitQueriesFacet);
  // Closing the dialog has to go through the game: it is shown for as long as the state is
  // SelectError, and there is no local flag that could hide it.
  const clearError = useFacetCallback(
    (commands) => () => commands.clearSelectError(),
    [],
    [useSharedFacet(velkorsCommitCommandsFacet)],
  );
  // The first two rows are forced to be disabled, since they only report what is running; the
  // matching build and the rows of the list are not. Each loading flag follows the work that can
  // change its row: selecting a build for the Velkor's, fetching the configuration for the
  // matching one. The client's build has no such flag.
  return (
    <SemanticTokenCollectionProvider collection={velkorTokenCollection}>
      <VelkorDetailsPlaceholder />
      <HelpBanner />
      <LabelledBuild label={t('.velkorCommitLabel')}>
        <VelkorCommitItem
          commitData={useFacetMap(({ selectedCommit }) => selectedCommit, [], [builds])}
          isLoading={useFacetMap(({ state }) => state === CommitPickerState.SelectingCommit, [], [builds])}
          forcedDisabled
        />
      </LabelledBuild>
      <LabelledBuild label={t('.clientCommitLabel')}>
        <VelkorCommitItem
          commitData={useFacetMap(({ clientCommit }) => clientCommit, [], [builds])}
          forcedDisabled
        />
      </LabelledBuild>
      <SurfacePanel narrationText={t('.matchingCommitHeader')}>
        <SectionTitleTag role="primary" label={t('.matchingCommitHeader')} />
        <VelkorCommitItem
          commitData={useFacetMap(({ matchingCommit }) => matchingCommit, [], [builds])}
          isLoading={useFacetMap(
            ({ state }) => state === CommitPickerState.FetchingVelkorsConfig,
            [],
            [builds],
          )}
          noDataOverrideText={t('.noMatching')}
          testid="matching-commit-item"
        />
      </SurfacePanel>
      <CommitList />
      <ShowInState of={velkorsCommitQueriesFacet} is={hasFailedToSelect}>
        <EditVelkorWorldUnexpectedErrorModal.Component onCloseModal={clearError} />
      </ShowInState>
    </SemanticTokenCollectionProvider>
  );
}

/**
 * Tells a failed selection from a failed fetch, which has its own state. It may stand below the
 * component that uses it, because it is read only on rendering, when the module has been fully
 * evaluated.
 */
const hasFailedToSelect = ({ state }: VelkorsCommitQueriesData) => state === CommitPickerState.SelectError;

/**
 * The label is both shown and given to the panel as its narration, so the two can't drift apart.
 */
const LabelledBuild = ({ label, children }: { label: string; children: ReactNode }) => (
  <SurfacePanel narrationText={label}>
    <FieldLabel>{label}</FieldLabel>
    <Spacing size={1} />
    {children}
  </SurfacePanel>
);

/** What will stand here one day; the texts are for testers, and never translated. */
export function VelkorDetailsPlaceholder() {
  // Only the title goes through the translation; the bracketed lines are fixed text and read no
  // data of the Velkor.
  const { t } = useTranslation('EditWorld.devOptions');
  return (
    <SurfacePanel>
      <Spacing size={2} />
      <FieldLabel>{t('.velkorDetails.title')}</FieldLabel>
      <Spacing size={1} />
      <FieldDescription>[velkor name]</FieldDescription>
      <FieldDescription>[Storefront / Platform velkor was purchased on]</FieldDescription>
      <FieldDescription>{'[Tier/SKU (e.g. Velkors Plus Server 3)]'}</FieldDescription>
      <FieldDescription>[Started as or is a trial]</FieldDescription>
      <Spacing size={2} />
    </SurfacePanel>
  );
}

/**
 * Sets its own token collection inside the browser's, so the banner takes its theme from there
 * while the panels around it keep the Velkor one. The page's address is the text of the link where
 * the page can be opened, and plain text elsewhere, so it can be read in both cases.
 */
function HelpBanner() {
  const { t } = useTranslation('EditWorld.devOptions');
  const openHelp = useOpenHelp(HelpLink.VelkorsCommitWikiLink);
  return (
    <SemanticTokenCollectionProvider collection={zodiredTokenCollection}>
      <Banner role="informative">
        <Banner.Text>{t('.bannerText')}</Banner.Text>
        <Spacing size={1} />
        {useCanOpenHelp() ? (
          <Banner.Link disableSpacingTop onClick={openHelp}>
            {testBuildsPage}
          </Banner.Link>
        ) : (
          <Banner.Text>{testBuildsPage}</Banner.Text>
        )}
      </Banner>
    </SemanticTokenCollectionProvider>
  );
}
