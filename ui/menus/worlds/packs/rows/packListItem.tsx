/*
 * Puts together a full pack row: the name button with an error tag, the buttons that suit its
 * list, and the description that opens below. The list name decides between removing and
 * activating, and a locked template hides both. The row's facets are derived here once and handed
 * to the parts. With a reorder object the same parts go into a movable row, otherwise into a plain
 * list item.
 */
import { Tag } from '#kit/controls/tags/tag';
import { ListItem } from '#kit/lists/listItem';
import { KeptMount, Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';
import { useIsLockedTemplate } from '../../page/worldSettingsData';
import type { PackListName } from '../packKinds';
import type { PackReorder } from '../packReorder';
import {
  ActivatePackButton,
  PackProblemButton,
  PackSettingsButton,
  RemovePackButton,
} from './packActionButtons';
import { PackDescription } from './packDescription';
import { packErrorLabel } from './packErrorLabel';
import type { PackRow } from './packList';
import { PackNameButton } from './packNameButton';
import { PackNarration } from './packNarration';
import { ReorderableRow } from './reorderableRow';

interface PackListItemProps extends PackRow {
  /** Absent for packs that only stand there. */
  listName?: PackListName;
  /** Lets the row tell its place. */
  listLength?: Facet<number>;
  /** Lets the player move the row. */
  reorder?: PackReorder;
  /**
   * Only passed through to the description; the row itself looks the same either way.
   */
  hasManifestLink?: boolean;
}

/** A pack, what it is about, and what can be done with it. */
export function PackListItem({
  listName,
  listLength,
  reorder,
  hasManifestLink = false,
  ...row
}: PackListItemProps) {
  const { packId, pack, expansion } = row;
  const { t } = useTranslation('PackListItem');
  // False for available packs and also when listName is absent. Such a row offers neither
  // activation nor removal, since activation asks for a listName as well.
  const isInUse = listName === 'active';
  const isLocked = useIsLockedTemplate();
  // Worked out once for the tag's text, its role and the problem button, so they agree. Outside
  // the active list most errors give undefined here.
  const error = useFacetMap((current) => packErrorLabel(current.error, isInUse), [isInUse], [pack]);
  const hasError = useFacetMap((label) => label !== undefined, [], [error]);
  // Settings count only for packs in use, so an available pack with settings shows no button for
  // them.
  const hasSettings = useFacetMap((current) => isInUse && current.hasSettings, [isInUse], [pack]);
  // Expansion is shared by the list and holds one id at most, so opening another pack turns this
  // false without the row doing anything.
  const isExpanded = useFacetMap((id) => id === packId, [packId], [expansion.expandedId]);
  // Built once because both kinds of row below take it. For an active pack in a locked template,
  // hasButtons is true only if the pack has settings, as the remove button is gone then; unlocked,
  // it is true in any case.
  const parts = (
    <>
      <PackNameButton
        {...row}
        isExpanded={isExpanded}
        hasButtons={useFacetMap(
          (locked, canBeSet) => (isInUse && !locked) || canBeSet,
          [isInUse],
          [isLocked, hasSettings],
        )}
      >
        <Mount when={hasError}>
          <Tag role={useFacetMap((label) => label?.role ?? 'noticeTint', [], [error])}>
            {useFacetMap((label) => (label ? t(label.text) : ''), [t], [error])}
          </Tag>
        </Mount>
      </PackNameButton>
      {isInUse && (
        <>
          <Mount when={hasSettings}>
            <PackSettingsButton packId={packId} />
          </Mount>
          <Mount when={isLocked} condition={false}>
            <RemovePackButton {...row} />
          </Mount>
        </>
      )}
      <Mount when={hasError}>
        <PackProblemButton pack={pack} />
      </Mount>
      {listName && !isInUse && (
        <Mount when={isLocked} condition={false}>
          <ActivatePackButton {...row} listName={listName} />
        </Mount>
      )}
    </>
  );
  // The description is a sibling of the list item and not part of it, so it lies outside the row
  // that gets dragged, yet still inside the same narration.
  return (
    <PackNarration {...row} listLength={listLength}>
      {reorder ? (
        <ReorderableRow {...row} reorder={reorder}>
          {parts}
        </ReorderableRow>
      ) : (
        <ListItem role="neutral" disableDeferredMount>
          {parts}
        </ListItem>
      )}
      <KeptMount from={isExpanded}>
        <PackDescription pack={pack} isExpanded={isExpanded} hasManifestLink={hasManifestLink} />
      </KeptMount>
    </PackNarration>
  );
}
