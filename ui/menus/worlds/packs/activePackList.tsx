/*
 * Shows the packs a world uses as a list that can be put in order, for whichever kind of pack the
 * tab around provides. One facet of packs feeds the rows, their count and the reordering, so the
 * three agree. A message stands in while the list is empty, and captions below explain the order
 * or the lock of a template.
 */
import { DragAndDropProvider } from '#kit/dragAndDrop/dragAndDropProvider';
import { EmptyStateMessage } from '#kit/messages/emptyStateMessage';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useTranslation } from '#runtime/services/translation';
import { useIsLockedTemplate } from '../page/worldSettingsData';
import { PackListInfoCaption } from './packListInfoCaption';
import { usePackReorder } from './packReorder';
import { usePackKind } from './packTab';
import { PackList } from './rows/packList';
import { PackListItem } from './rows/packListItem';
import { useLength, usePacksIn } from './worldPackLists';

/** The packs that the world uses, in the order in which they count. */
export function ActivePackList() {
  const { type, scope, lists } = usePackKind();
  const { t } = useTranslation(scope);
  const packs = usePacksIn(lists.active.field);
  const listLength = useLength(packs);
  // Its isFixed is true for fewer than two packs or a locked template. With one pack the caption
  // about priority is therefore hidden, and with two in an unlocked world it shows.
  const reorder = usePackReorder(packs, type);
  return (
    <>
      <Mount when={useFacetMap((length) => length === 0, [], [listLength])}>
        <EmptyStateMessage
          gamepadAlias={lists.active.emptyAlias}
          title={t('.emptyLocalActivePacksMessageTitle')}
          text={t('.emptyLocalActivePacksMessageDescription')}
        />
      </Mount>
      <DragAndDropProvider>
        <PackList packs={packs}>
          {(row) => (
            <PackListItem
              {...row}
              listName="active"
              listLength={listLength}
              reorder={reorder}
              hasManifestLink
            />
          )}
        </PackList>
      </DragAndDropProvider>
      <Mount when={reorder.isFixed} condition={false}>
        <PackListInfoCaption text={t('.packPriorityInfoMessage')} />
      </Mount>
      <Mount when={useIsLockedTemplate()}>
        <PackListInfoCaption text={t('.changesDisabledMessage')} />
      </Mount>
    </>
  );
}
