/*
 * Fills the tab for behavior packs with either the two inner tabs or one message that there are no
 * packs at all. The choice rests on the active and available lists together. PackTab provides the
 * kind and the actions that the lists below read from context. The message brings its own paint
 * marker, since the ones in PackTabs are not mounted then.
 */
import emptyStateArt from '#assets/empty-state-art.png';
import { useArtClass } from '#kit/messages/artMessage';
import { EmptyStateMessage } from '#kit/messages/emptyStateMessage';
import { Mount } from '#runtime/facets/components';
import { DeferredMount } from '#runtime/facets/deferredMount';
import { useFacetMap } from '#runtime/facets/hooks';
import { PaintMarker } from '#runtime/services/telemetry/paintTelemetry';
import { useTranslation } from '#runtime/services/translation';
import { ActivePackList } from './activePackList';
import { AvailablePackList } from './availablePackList';
import { behaviorPacks } from './packKinds';
import { PackTab } from './packTab';
import { PackTabs } from './packTabs';
import { usePacksIn } from './worldPackLists';

const { scope, lists } = behaviorPacks;

/** Add-ons: what they change in the world goes beyond its looks. */
export function BehaviorPacksTab() {
  // Adds both lists, so that activating the only pack, from 0 active and 1 available to 1 and 0,
  // keeps the tabs mounted.
  const hasPacks = useFacetMap(
    (active, available) => active.length + available.length > 0,
    [],
    [usePacksIn(lists.active.field), usePacksIn(lists.available.field)],
  );
  return (
    <PackTab kind={behaviorPacks}>
      <Mount when={hasPacks}>
        <DeferredMount>
          <PackTabs active={<ActivePackList />} available={<AvailableBehaviorPacks />} />
        </DeferredMount>
      </Mount>
      <Mount when={hasPacks} condition={false}>
        <DeferredMount>
          <NoBehaviorPacks />
          <PaintMarker type="meaningful" renderingCompleted />
        </DeferredMount>
      </Mount>
    </PackTab>
  );
}

/**
 * One text is enough here: this is mounted while there is some pack, so an empty available list
 * means that the packs are all active.
 */
function AvailableBehaviorPacks() {
  const { t } = useTranslation(scope);
  return (
    <AvailablePackList
      packs={usePacksIn(lists.available.field)}
      listName="available"
      emptyAlias={lists.available.emptyAlias}
      emptyTitle={t('.activatedAllPacksMessageTitle')}
      emptyText={t('.activatedAllPacksMessageDescription')}
    />
  );
}

/**
 * Can reuse the alias of the empty active list, because ActivePackList is not mounted at the same
 * time.
 */
function NoBehaviorPacks() {
  const { t } = useTranslation(scope);
  return (
    <EmptyStateMessage
      borderless
      gamepadAlias={lists.active.emptyAlias}
      title={t('.noPacksAvailableTitle')}
      text={t('.noPacksAvailableBody')}
      imgSrc={emptyStateArt}
      imgClass={useArtClass()}
    />
  );
}
