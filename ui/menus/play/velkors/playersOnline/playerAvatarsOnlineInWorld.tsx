/*
 * Draws a row of online players' avatars, as many as fit, followed by a text for the rest and an
 * optional tag. The widths of row and tag are measured and stored in facets; with the avatar size
 * they give the number of slots, which then decides both the pictures shown and the text. A width
 * from AvatarRowWidthContext takes the place of the measured row. Loading hides the content but
 * keeps it mounted.
 */
import { createContext, type ReactNode, useContext, useRef } from 'react';
import { Tag } from '#kit/controls/tags/tag';
import { Avatar } from '#kit/icons/avatar';
import { LoadingSpinner } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { Map, Mount, UnwrapFacet } from '#runtime/facets/components';
import { type FacetOr, useFacetMap, useFacetMemo, useFacetState, useFacetWrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useObserveElementRect } from '#runtime/services/scale/elementSize';
import { useRemToPxFacet } from '#runtime/services/scale/guiScale';
import { useScreenAnimationEnabled } from '#runtime/services/screenAnimation';
import { useTranslation } from '#runtime/services/translation';
import { countAvatarSlots, describeOthers } from './avatarSlots';
import './playerAvatarsOnlineInWorld.css';

/** The width in pixels that rows of avatars have, where they needn't measure it. */
export const AvatarRowWidthContext = createContext<number | undefined>(undefined);

interface AvatarRowProps {
  amountOfPlayersOnline: Facet<number>;
  /** The addresses of the pictures; empty for a player without one. */
  playerAvatars?: FacetOr<readonly string[]>;
  /** How many are pictured, if not as many as there is room for. */
  visibleAvatarsOverride?: number;
  /** Shows nothing where there is no room for a single picture, not even a number. */
  hideOnCollapse?: boolean;
  /**
   * Besides hiding the content, it brings up a spinner, though only if there is room and no fixed
   * number of pictures.
   */
  loading?: FacetOr<boolean>;
  /** Marks a world that nobody else can join. */
  full?: boolean;
  alignment?: 'left' | 'right';
}

interface PlayerAvatarsOnlineInWorldProps extends AvatarRowProps {
  /**
   * Serves as the key of the row, so another world gets a fresh row whose measured widths start
   * again at 0.
   */
  worldId: Facet<string>;
}

/** The faces of those who are in a world. */
export const PlayerAvatarsOnlineInWorld = ({ worldId, ...row }: PlayerAvatarsOnlineInWorldProps) => (
  <UnwrapFacet data={worldId}>{(id): ReactNode => <AvatarRow key={id} {...row} />}</UnwrapFacet>
);

/**
 * One shared array for rows without pictures; a literal as the default would be a new value on
 * every render.
 */
const NOBODY: readonly string[] = [];

function AvatarRow({
  amountOfPlayersOnline,
  playerAvatars = NOBODY,
  visibleAvatarsOverride,
  hideOnCollapse = false,
  loading = false,
  full = false,
  alignment = 'left',
}: AvatarRowProps) {
  const { t } = useTranslation('PlayerAvatarsOnlineInWorld');
  const rowRef = useRef<HTMLElement>(null);
  const tagRef = useRef<HTMLElement>(null);
  // Zero would count as a given width, as only undefined falls back to the measured one. The tag
  // is measured in either case.
  const givenWidth = useContext(AvatarRowWidthContext);
  // At 0 the slots come out as 0 too. Until the first measurement, a row without a given width or
  // an override has no pictures, and 7 players read as "7" unless hideOnCollapse is set.
  const [rowWidth, setRowWidth] = useFacetState(0);
  const [tagWidth, setTagWidth] = useFacetState(0);
  // Rounded up to whole pixels, so 399.2 is stored as 400; the tag's width is kept as measured.
  useObserveElementRect(rowRef, ({ width }) => setRowWidth(Math.ceil(width)));
  useObserveElementRect(tagRef, ({ width }) => setTagWidth(width));
  // For a row of 320, no tag and avatars of 40, 320 - 80 leaves 240, hence 6 slots. The avatar
  // size is a facet as well, so a new scale is reckoned with at once.
  const slots = useFacetMap(
    (row, tag, avatar) => countAvatarSlots({ row: givenWidth ?? row, tag, avatar }),
    [givenWidth],
    [rowWidth, tagWidth, useRemToPxFacet(Avatar.VARIANT_SIZES.medium)],
  );
  const isLoading = useFacetWrap(loading);
  // An override wins over the room: with 3 wanted, up to three pictures are shown even where the
  // slots are 0. A list shorter than the limit is shown whole.
  const shown = useFacetMemo(
    (avatars, room) => avatars.slice(0, visibleAvatarsOverride ?? room),
    [visibleAvatarsOverride],
    [useFacetWrap(playerAvatars), slots],
  );
  // Takes the same slots and override as the pictures above; were they to differ, the text would
  // no longer match the limit that cuts the pictures.
  const others = useFacetMap(
    (amount, room) =>
      describeOthers({ amountOfPlayersOnline: amount, slots: room, visibleAvatarsOverride, hideOnCollapse }),
    [visibleAvatarsOverride, hideOnCollapse],
    [amountOfPlayersOnline, slots],
  );
  // The tag's element is there even when the world isn't full, so tagRef has something to measure
  // from the start. Gaps stand before every avatar but the first, and before the text and the tag,
  // so the row begins flush.
  return (
    <fast-div ref={rowRef} className={`avatar-row avatar-row-${alignment}`}>
      <Mount
        when={useFacetMap(
          (loads, room) => loads && room > 0 && visibleAvatarsOverride === undefined,
          [visibleAvatarsOverride],
          [isLoading, slots],
        )}
      >
        <fast-div className="avatar-row-spinner">
          <LoadingSpinner />
        </fast-div>
      </Mount>
      <fast-div
        className={useFacetMap(
          (loads, isAnimated) =>
            joinClassNames(
              'avatar-row-content',
              loads && 'avatar-row-content-hidden',
              isAnimated && 'avatar-row-content-animated',
            ),
          [],
          [isLoading, useScreenAnimationEnabled()],
        )}
      >
        <Map array={shown}>
          {(picture, index) => (
            <>
              {index > 0 && <Spacing size={1} />}
              <Avatar src={picture} statusBadge="online" />
            </>
          )}
        </Map>
        <Mount when={useFacetMap((text) => text !== '', [], [others])}>
          <Spacing size={1} />
          <Text type="captionShort">{others}</Text>
        </Mount>
      </fast-div>
      <fast-div ref={tagRef} className="avatar-row-tag">
        {full && (
          <>
            <Spacing size={1} />
            <Tag role="destructiveTint">{t('.full')}</Tag>
          </>
        )}
      </fast-div>
    </fast-div>
  );
}
