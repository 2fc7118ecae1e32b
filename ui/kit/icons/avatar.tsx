/*
 * Draws a player's picture with a status badge and an identity badge in its corners, and a row of
 * such pictures with a count of the players left out. Settings that may be facets are wrapped and
 * mapped straight into styles and image properties, so that a change of status or picture reaches
 * the elements without new props. Each corner gets a badge or undefined, and undefined hides it.
 * The list builds on the same component, with fixed settings.
 */
import awayBadge from '#assets/away-badge.png';
import awayFavoriteBadge from '#assets/away-favorite-badge.png';
import leaderIcon from '#assets/leader-icon.png';
import placeholder from '#assets/no-player-profile.png';
import onlineBadge from '#assets/online-badge.png';
import classicOnlineBadge from '#assets/online-badge-classic.png';
import onlineFavoriteBadge from '#assets/online-favorite-badge.png';
import partyBadge from '#assets/party-badge.png';
import partyFavoriteBadge from '#assets/party-favorite-badge.png';
import { Image } from '#primitives/image';
import { Text } from '#primitives/text';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import './avatar.css';

/** Side of the picture in rem. */
const VARIANT_SIZES = { small: 2.4, medium: 3.2, large: 5.2 } as const;
type AvatarVariant = keyof typeof VARIANT_SIZES;

/** Pictures with their width and height in units of the GUI scale. */
type Badge = readonly [src: string, width: number, height: number];

/**
 * The keys make up the status names that callers may pass, so a new entry here widens
 * AvatarStatusBadge. Using "satisfies" checks the entries while keeping those keys exact, which a
 * plain annotation would lose.
 */
const statusBadges = {
  online: [onlineBadge, 6, 7],
  away: [awayBadge, 6, 7],
  party: [partyBadge, 6, 7],
  onlineFavorite: [onlineFavoriteBadge, 7, 8],
  awayFavorite: [awayFavoriteBadge, 7, 8],
  partyFavorite: [partyFavoriteBadge, 7, 8],
} as const satisfies Readonly<Record<string, Badge>>;
/**
 * Stands for each status but offline as long as shouldShowNewStatus is not set.
 */
const classicBadge: Badge = [classicOnlineBadge, 6, 8];
const leaderBadge: Badge = [leaderIcon, 8, 8];

/**
 * Offline has no entry in the table, so it has to be handled before looking a status up.
 */
export type AvatarStatusBadge = keyof typeof statusBadges | 'offline';

interface CornerProps {
  className: string;
  /** Nothing for an empty corner. */
  badge: Facet<Badge | undefined>;
}

/**
 * A length of 6 becomes "calc(6 * var(--base2Scale))"; a missing one counts as 0, which keeps the
 * expression valid for an empty corner.
 */
const units = (length: number | undefined) => `calc(${length ?? 0} * var(--base2Scale))`;

/**
 * An empty corner is hidden but stays mounted, so a badge can appear later by a change of the
 * facet alone. The empty display value leaves the choice to the stylesheet.
 */
const Corner = ({ className, badge }: CornerProps) => (
  <fast-div
    className={className}
    style={{ display: useFacetMap((current) => (current ? '' : 'none'), [], [badge]) }}
  >
    <Image
      src={useFacetMap((current) => current?.[0] ?? '', [], [badge])}
      width={useFacetMap((current) => units(current?.[1]), [], [badge])}
      height={useFacetMap((current) => units(current?.[2]), [], [badge])}
      imageRendering="pixelated"
    />
  </fast-div>
);

export interface AvatarProps {
  /**
   * Null, undefined and an empty text all lead to the placeholder.
   */
  src?: FacetOr<string | null | undefined>;
  variant?: FacetOr<AvatarVariant>;
  statusBadge?: FacetOr<AvatarStatusBadge>;
  /**
   * Shows only together with shouldShowNewStatus; without it a leader gets no icon.
   */
  identityBadge?: FacetOr<'none' | 'leader'>;
  /** Turns the picture grey while the player is offline. */
  grayscaleAvatar?: FacetOr<boolean>;
  /** Whether the picture is pixel art; "if-enabled" asks the game's feature flag. */
  usePersonaPicRendering?: FacetOr<boolean | 'if-enabled'>;
  /** Tells more of the player than that they are online. */
  shouldShowNewStatus?: boolean;
  className?: string;
}

/** A player's picture. */
export function Avatar({
  src,
  variant = 'medium',
  statusBadge = 'online',
  identityBadge = 'none',
  grayscaleAvatar = false,
  usePersonaPicRendering = 'if-enabled',
  shouldShowNewStatus = false,
  className,
}: AvatarProps) {
  const { border } = useColorTokens('neutral');
  const hasPersonaPictures = useFeatureFlag('zodired.usePersonaProfileImages');
  // Decides both the address and the rendering. Without an address the placeholder is pixelated
  // whatever usePersonaPicRendering says. With one, true and false decide by themselves, and
  // "if-enabled" follows the feature flag.
  const picture = useFacetWrap(src);
  // Shared by the grey filter and the status corner: going offline empties the corner at once, but
  // greys the picture only if grayscaleAvatar is set.
  const status = useFacetWrap(statusBadge);
  // Width and height both take this value, so the picture is square: "medium" gives "3.2rem".
  const side = useFacetMap((size) => `${VARIANT_SIZES[size]}rem`, [], [useFacetWrap(variant)]);
  return (
    <fast-div
      className={joinClassNames('avatar', border.base, className)}
      style={{ width: side, height: side }}
    >
      <Image
        className="avatar-picture"
        src={useFacetMap((address) => address || placeholder, [], [picture])}
        isGrayscale={useFacetMap(
          (isGrey, current) => isGrey && current === 'offline',
          [],
          [useFacetWrap(grayscaleAvatar), status],
        )}
        imageRendering={useFacetMap(
          (address, rendering) =>
            !address || (rendering === 'if-enabled' ? hasPersonaPictures : rendering) ? 'pixelated' : 'auto',
          [hasPersonaPictures],
          [picture, useFacetWrap(usePersonaPicRendering)],
        )}
      />
      <Corner
        className="avatar-status"
        badge={useFacetMap(
          (current) =>
            current === 'offline' ? undefined : shouldShowNewStatus ? statusBadges[current] : classicBadge,
          [shouldShowNewStatus],
          [status],
        )}
      />
      <Corner
        className="avatar-identity"
        badge={useFacetMap(
          (identity) => (shouldShowNewStatus && identity === 'leader' ? leaderBadge : undefined),
          [shouldShowNewStatus],
          [useFacetWrap(identityBadge)],
        )}
      />
    </fast-div>
  );
}
Avatar.VARIANT_SIZES = VARIANT_SIZES;

interface AvatarListProps {
  membersToShow: number;
  /**
   * The ids serve as React keys, so they must differ from one another. Addresses are matched by
   * position, and a player beyond the end of profileImageUrls gets the placeholder.
   */
  playerZuids: readonly string[];
  /** In the order of the players. */
  profileImageUrls: readonly string[];
}

/** The first players side by side, and how many more there are. */
function AvatarList({ membersToShow, playerZuids, profileImageUrls }: AvatarListProps) {
  // The pictures are given as offline to keep their status corner empty. They stay in colour,
  // since grayscaleAvatar is left at false.
  const { background, border } = useColorTokens('neutral');
  // Negative when there are fewer players than room for them, such as 2 - 5 = -3; the check for
  // more than 0 below then leaves the count out.
  const numberOfOthers = playerZuids.length - membersToShow;
  return (
    <fast-div className="avatar-list">
      {playerZuids.slice(0, membersToShow).map((zuid, index) => (
        <Avatar
          key={zuid}
          src={profileImageUrls[index]}
          statusBadge="offline"
          variant="small"
          className={index > 0 ? 'avatar-joined' : undefined}
        />
      ))}
      {numberOfOthers > 0 && (
        <fast-div className={joinClassNames('avatar-list-others', background.base, border.base)}>
          <Text type="captionShort" role="neutral" className="avatar-list-number">
            {`+${numberOfOthers}`}
          </Text>
        </fast-div>
      )}
    </fast-div>
  );
}
Avatar.List = AvatarList;
