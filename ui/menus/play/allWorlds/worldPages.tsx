/*
 * Draws one page of worlds, as a list or as a grid, with the controls for changing pages.
 * WorldPage gives the world facets and the layout's hero size to useWorldPagination, and gets back
 * the parts of the page, their number offsets and the page change. The parts are drawn in a fixed
 * order: the world played last, LAN and friend worlds, then local ones. The same order decides
 * which slot is mounted first.
 */
import { type ComponentType, type ReactNode, useRef } from 'react';
import { DelegationEventProvider } from '#focus/engine/delegationEvents';
import { Landmark, type LandmarkProps } from '#focus/engine/landmark';
import { PageTriggers } from '#kit/controls/pagination/pageStep';
import { Pagination } from '#kit/controls/pagination/pagination';
import { useDelegateFocus } from '#primitives/delegateFocus';
import { Spacing } from '#primitives/spacing';
import type { LocalWorld } from '#runtime/catalogue/localWorlds';
import { DeferredMount, MountInTurn } from '#runtime/facets/deferredMount';
import { createStaticFacet, type Facet, NO_VALUE } from '#runtime/facets/values';
import { LocalWorldGridCard, type LocalWorldItemProps, LocalWorldListRow } from '../worlds/localWorldItems';
import { LanWorldGridCard, LanWorldListRow, type NetworkWorldItemProps } from '../worlds/networkWorldItems';
import type { ListedNetworkWorld } from '../worlds/worldTags';
import { WorldItems } from './worldItems';
import { type ListedWorlds, useWorldPagination } from './worldPagination';
import './worldPages.css';

/**
 * The world facets and onPagination are not used by WorldPage itself; they pass through the rest
 * properties to useWorldPagination.
 */
export interface WorldPageProps extends ListedWorlds {
  totalNrOfWorlds: Facet<number>;
  /** Called for each page that is shown. */
  onPagination(): void;
  onPlay(world: LocalWorld): void;
  onEdit(world: LocalWorld): void;
  onJoin(world: ListedNetworkWorld): void;
}

/** How a page looks. */
interface Layout {
  /**
   * Becomes part of the class names, such as world-grid and world-grid-slot-hero, so the
   * stylesheet has to follow a change.
   */
  name: 'list' | 'grid';
  /** How many places the world played last takes. */
  heroItemSlots: 1 | 2;
  OwnWorld: ComponentType<LocalWorldItemProps & { isHero?: boolean }>;
  OtherWorld: ComponentType<NetworkWorldItemProps>;
  landmark?: Omit<LandmarkProps, 'containerRef' | 'children'>;
}

interface SlotProps {
  className: string;
  isFirst: boolean;
  children: ReactNode;
}

/**
 * The class is taken off here; isFirst and the children go on to MountInTurn, so the slot's own
 * element is there before its content has had its turn.
 */
const Slot = ({ className, ...turn }: SlotProps) => (
  <fast-div className={className}>
    <MountInTurn {...turn} />
  </fast-div>
);

/**
 * Made once outside the component, so each render hands the hero the same facet. Its index and
 * offset are both 0, while the offsets of the other parts already count it.
 */
const noOffset = createStaticFacet(0);

/**
 * Reads the facet at the time of the render, without subscribing to it. A facet that has no value
 * yet counts as empty.
 */
function isEmpty(worlds: Facet<readonly unknown[]>): boolean {
  const current = worlds.get();
  return current === NO_VALUE || current.length === 0;
}

function WorldPage({
  layout: { name, heroItemSlots, OwnWorld, OtherWorld, landmark },
  totalNrOfWorlds,
  onPlay,
  onEdit,
  onJoin,
  ...worlds
}: WorldPageProps & { layout: Layout }) {
  // The worlds and the pager are separate landmarks, so each needs its own container.
  const ref = useRef<HTMLElement>(null);
  const pagerRef = useRef<HTMLElement>(null);
  const { delegationEventFacet, delegateFocus } = useDelegateFocus();
  // After a page change through the pager, the hook calls delegateFocus.first in the next frame,
  // when the new worlds can take the focus; otherwise it would go with the old ones.
  const page = useWorldPagination({ ...worlds, heroItemSlots, focusFirstWorld: delegateFocus.first });
  // PageTriggers and Pagination share these values, so both show the same page and change it in
  // the same way.
  const pager = {
    totalPages: page.totalPages,
    currentPage: page.currentPage,
    onChange: page.changeWorldGridPage,
  };
  const own = { totalNrOfWorlds, onPlay, onEdit };
  // At most one slot gets isFirst: the hero's, else the first LAN or friend world's if there is no
  // hero, else the first local world's if both parts before it are empty.
  return (
    <>
      <DelegationEventProvider delegationEvent={delegationEventFacet}>
        <Landmark {...landmark} containerRef={ref} delegateFocusFromMemory>
          <fast-div ref={ref} className={`world-${name}`}>
            <WorldItems worlds={page.hero}>
              {(world) => (
                <Slot className={`world-${name}-slot world-${name}-slot-hero`} isFirst>
                  <OwnWorld {...own} world={world} index={0} indexOffset={noOffset} isHero />
                </Slot>
              )}
            </WorldItems>
            <WorldItems worlds={page.currentLanAndFriendWorldData}>
              {(world, index) => (
                <Slot className={`world-${name}-slot`} isFirst={index === 0 && isEmpty(page.hero)}>
                  <OtherWorld
                    world={world}
                    index={index}
                    indexOffset={page.lanWorldIndexOffset}
                    totalNrOfWorlds={totalNrOfWorlds}
                    onJoin={onJoin}
                  />
                </Slot>
              )}
            </WorldItems>
            <WorldItems worlds={page.currentLocalWorldData}>
              {(world, index) => (
                <Slot
                  className={`world-${name}-slot`}
                  isFirst={index === 0 && [page.hero, page.currentLanAndFriendWorldData].every(isEmpty)}
                >
                  <OwnWorld {...own} world={world} index={index} indexOffset={page.localWorldIndexOffset} />
                </Slot>
              )}
            </WorldItems>
          </fast-div>
        </Landmark>
      </DelegationEventProvider>
      <Spacing size={3} />
      <PageTriggers {...pager} />
      <DeferredMount>
        <Landmark containerRef={pagerRef} delegateFocusFromMemory>
          <fast-div ref={pagerRef}>
            <Pagination {...pager} />
          </fast-div>
        </Landmark>
      </DeferredMount>
    </>
  );
}

const list: Layout = {
  name: 'list',
  heroItemSlots: 1,
  OwnWorld: LocalWorldListRow,
  OtherWorld: LanWorldListRow,
};
/**
 * The hero takes two places here and one in the list, so the same worlds can need more pages: with
 * 11 others a list has 12 places on one page, a grid 13 on two.
 */
const grid: Layout = {
  name: 'grid',
  heroItemSlots: 2,
  OwnWorld: LocalWorldGridCard,
  OtherWorld: LanWorldGridCard,
  landmark: { isGrid: true, gridCellSizeAuto: true },
};

/**
 * React sees two component types, so swapping one for the other mounts a new WorldPage. The page
 * is then read again from the path's query.
 */
export const WorldListPage = (props: WorldPageProps) => <WorldPage {...props} layout={list} />;
export const WorldGridPage = (props: WorldPageProps) => <WorldPage {...props} layout={grid} />;
