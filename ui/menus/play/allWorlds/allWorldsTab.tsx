/*
 * Shows the tab with the worlds a player can open: pages of worlds as a list or a grid, or a
 * message when there are none. AllWorldsTab calls the hooks for the selection, the actions, the
 * header buttons and the worlds, and the total number of worlds decides which of the two views is
 * mounted. Own worlds and network worlds stay apart on their way to the pages and are joined just
 * for the count. The selection goes by context to what lies below and by argument to the hooks
 * that play and join.
 */
import { type ReactNode, useMemo, useRef } from 'react';
import art from '#assets/no-worlds-yet-art.png';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Landmark } from '#focus/engine/landmark';
import { useIsScreenActive } from '#kit/controls/tabs/tabPanel';
import { useIsListLoading } from '#kit/lists/listScrollView';
import { ArtMessage } from '#kit/messages/artMessage';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { useResetScrollOnRouteExit } from '#router/resetScrollOnRouteExit';
import { Mount } from '#runtime/facets/components';
import { DeferredMountProvider, useIsPaused } from '#runtime/facets/deferredMount';
import { useFacetMap, useFacetMemo, useFacetState } from '#runtime/facets/hooks';
import { PaintMarker } from '#runtime/services/telemetry/paintTelemetry';
import { useTranslation } from '#runtime/services/translation';
import { WorldOperationModals } from '../operations/worldOperationModals';
import { usePlayLocalWorld } from '../start/playLocalWorld';
import { useEditLocalWorld } from '../worlds/editLocalWorld';
import { useLanWorldPress } from '../worlds/lanWorldPress';
import { useFriendWorlds, useLanWorlds } from '../worlds/networkWorlds';
import { useOwnedLocalWorlds } from '../worlds/ownedLocalWorlds';
import { type SelectedWorld, SelectedWorldContext } from '../worlds/selectedWorld';
import type { ListedNetworkWorld } from '../worlds/worldTags';
import { AllWorldsBanners } from './banners/allWorldsBanners';
import { ButtonHeader } from './buttonHeader';
import { useHeaderButtons } from './headerButtons';
import { LayoutButton } from './layoutButton';
import { useIsListLayout } from './worldLayout';
import { WorldGridPage, WorldListPage } from './worldPages';

/** All worlds that can be played from here, the one played last by itself. */
function useListedWorlds() {
  const { data: ownWorlds } = useOwnedLocalWorlds();
  // Lan worlds come first and get both friend flags as false, whereas a friend's world keeps the
  // friendOfFriendWorld it came with. The flags follow the spread, so they win over a field of the
  // same name.
  const lanAndFriendWorlds = useFacetMemo(
    (lanWorlds, friendWorlds): ListedNetworkWorld[] => [
      ...lanWorlds.map((world) => ({ ...world, friendWorld: false, friendOfFriendWorld: false })),
      ...friendWorlds.map((world) => ({ ...world, friendWorld: true })),
    ],
    [],
    [useLanWorlds().worlds, useFriendWorlds()],
  );
  // With own worlds A, B and C and two network worlds, lastPlayedWorld is A, localWorlds is B and
  // C, and the total is 5, as it counts the full list and not the cut one. Without own worlds, the
  // default turns the absent first entry into null and the slice is empty. The order of ownWorlds
  // therefore matters.
  return {
    lastPlayedWorld: useFacetMap(([first = null]) => first, [], [ownWorlds]),
    localWorlds: useFacetMemo((worlds) => worlds.slice(1), [], [ownWorlds]),
    lanAndFriendWorlds,
    totalNrOfWorlds: useFacetMap(
      (own, others) => own.length + others.length,
      [],
      [ownWorlds, lanAndFriendWorlds],
    ),
  };
}

function useSelectedWorld(): SelectedWorld {
  const [selectedWorldId, setSelectedWorldId] = useFacetState<string | null>(null);
  // Keeps one object as long as its two members stay the same, so readers of the context don't
  // render again for a new object. The id travels as a facet, which lets it change while this
  // object stays.
  return useMemo(
    () => ({ getSelectedWorldId: () => selectedWorldId, setSelectedWorldId }),
    [selectedWorldId, setSelectedWorldId],
  );
}

/** What the player can do with a world of the list. Stands in what stays while the game reads all worlds again. */
const useWorldActions = ({ setSelectedWorldId }: SelectedWorld) => ({
  onPlay: usePlayLocalWorld(setSelectedWorldId),
  onEdit: useEditLocalWorld(),
  onJoin: useLanWorldPress(setSelectedWorldId),
});

function NoWorlds({ header }: { header: ReactNode }) {
  const { t } = useTranslation('PlayScreen.allWorlds');
  return (
    <ScrollView floating>
      {header}
      <ArtMessage title={t('.emptyStateTitle')} text={t('.emptyStateText')} imgSrc={art} />
      <Spacing size={3} />
      <InputLegend.Space />
    </ScrollView>
  );
}

/**
 * Names the Landmark around the header and the target to which the scroll view delegates focus.
 * Both uses have to agree, or the focus wouldn't find the header.
 */
const HEADER = 'play-screen-button-headers';

interface WorldPagesProps {
  header: ReactNode;
  worlds: ReturnType<typeof useListedWorlds>;
  actions: ReturnType<typeof useWorldActions>;
}

function WorldPages({ header, worlds, actions }: WorldPagesProps) {
  const headerRef = useRef<HTMLElement>(null);
  const scrollRef = useResetScrollOnRouteExit<HTMLElement>(useIsScreenActive());
  const isPaused = useIsPaused();
  const isLoading = useIsListLoading();
  const isLoaded = useFacetMap((isOn) => !isOn, [], [isLoading]);
  const isListLayout = useIsListLayout();
  const page = {
    ...worlds,
    ...actions,
    onPagination() {
      // Brings a new page into view from its top. The ref is null while the scroll view isn't
      // mounted.
      if (scrollRef.current) scrollRef.current.scrollTop = 0;
    },
  };
  // While paused, the scroll view and its header are rendered without the pages, the spacing and
  // the marker. The two Mounts watch the same facet with opposite conditions, so list and grid
  // exclude each other. The marker takes isLoaded, the reverse of isLoading, so that it completes
  // when the list has loaded.
  return (
    <ScrollView
      gamepadAlias="content-wrapper"
      delegateFocusByAlias={HEADER}
      delegateFocusFromMemory
      innerRef={scrollRef}
      loading={isLoading}
      alwaysVisibleChildren={
        <Landmark
          containerRef={headerRef}
          alias={HEADER}
          delegateFocusByAlias="play-cnw-button"
          delegateFocusFromMemory
        >
          <fast-div ref={headerRef}>{header}</fast-div>
        </Landmark>
      }
    >
      {!isPaused && (
        <>
          <Mount when={isListLayout}>
            <WorldListPage {...page} />
          </Mount>
          <Mount when={isListLayout} condition={false}>
            <WorldGridPage {...page} />
          </Mount>
          <Spacing size={3} />
          <InputLegend.Space />
          <PaintMarker type="meaningful" renderingCompleted={isLoaded} />
        </>
      )}
    </ScrollView>
  );
}

/** The player's own worlds, and those that others let them into. */
export function AllWorldsTab() {
  // Called above both Mounts, so the selection and the actions outlast a switch between the worlds
  // and the empty message.
  const selected = useSelectedWorld();
  const actions = useWorldActions(selected);
  const buttons = useHeaderButtons();
  const worlds = useListedWorlds();
  // A single own world gives a count of 1 and so mounts the pages, although localWorlds is empty
  // then.
  const hasWorlds = useFacetMap((count) => count > 0, [], [worlds.totalNrOfWorlds]);
  // A function, as both views need the same header with one difference: without worlds the layout
  // button is left out.
  const header = (layoutButton?: ReactNode) => (
    <>
      <AllWorldsBanners />
      <Spacing size={2} />
      <ButtonHeader navigationButtons={buttons} layoutButton={layoutButton} />
      <Spacing size={2} />
    </>
  );
  return (
    <SelectedWorldContext value={selected}>
      <Mount when={hasWorlds}>
        <DeferredMountProvider>
          <WorldPages header={header(<LayoutButton />)} worlds={worlds} actions={actions} />
        </DeferredMountProvider>
      </Mount>
      <Mount when={hasWorlds} condition={false}>
        <NoWorlds header={header()} />
      </Mount>
      <WorldOperationModals />
      <PaintMarker type="contentful" renderingCompleted />
    </SelectedWorldContext>
  );
}
