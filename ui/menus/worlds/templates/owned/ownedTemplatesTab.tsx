/*
 * Decides what the tab for the player's own templates shows: a message for an empty collection,
 * online or offline, or else the list. The shared list is first cut down to the unlocked
 * templates, and both emptiness checks rest on that result. One set of operations serves the
 * messages and the list alike. The import dialogs stand beside the choice and not within it, so
 * they stay mounted when an import turns the empty message into the list.
 */
import { FirstMatch } from '#kit/shared/firstMatch';
import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import { ownedWorldTemplateListFacet } from '#runtime/catalogue/templatesAndPacks';
import { useFacetMap, useFacetMemo } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { useTemplateOperations } from '../operations/templateOperations';
import { ImportDialogs } from './importDialogs';
import { unlockedTemplates } from './ownedTemplates';
import { OwnedTemplatesList } from './ownedTemplatesList';
import { NoOwnedTemplatesMessage, OfflineMessage } from './ownedTemplatesMessages';

/** Templates that the player has bought or imported. */
export function OwnedTemplatesTab() {
  const { t } = useTranslation('StartFromTemplateRoute.OwnedByMe');
  // Several readers depend on this list: the emptiness checks, the search and the counts in the
  // filter menu.
  const templates = useFacetMemo(
    ({ ownedTemplateWorldList }) => unlockedTemplates(ownedTemplateWorldList),
    [],
    [useSharedFacet(ownedWorldTemplateListFacet)],
  );
  const operations = useTemplateOperations();
  const isEmpty = useFacetMap(({ length }) => length === 0, [], [templates]);
  // Has to be the first case below. An empty list offline satisfies both conditions, so with the
  // order turned round the offline message would never appear. A player who has templates still
  // gets the list when offline.
  const isEmptyOffline = useFacetMap(
    (hasNone, { isOnline }) => hasNone && !isOnline,
    [],
    [isEmpty, useSharedFacet(deviceInformationFacet)],
  );
  return (
    <NarrationGroup text={joinNarration([t('.role'), t('.title')])}>
      <FirstMatch
        cases={[
          [isEmptyOffline, <OfflineMessage key="offline" onImport={operations.importTemplate} />],
          [isEmpty, <NoOwnedTemplatesMessage key="none" onImport={operations.importTemplate} />],
        ]}
      >
        <OwnedTemplatesList templates={templates} {...operations} />
      </FirstMatch>
      <ImportDialogs />
    </NarrationGroup>
  );
}
