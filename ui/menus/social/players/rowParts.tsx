/*
 * Prepares all that a player's row shows and does, apart from its layout. usePlayerRow unwraps the
 * variant to choose the tag and the side button, and leaves the rest of the row in facets. The
 * narration is built from the status and from the same facet that mounts the side button, so its
 * hint and the button agree. The caller adds the table of actions, the condition for joining and
 * what a press on the row does.
 */
import type { ReactNode } from 'react';
import { useSetFocus } from '#focus/contexts';
import { Icons } from '#kit/icons/icons';
import type { ProfileEntryPoint } from '#runtime/catalogue/players';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';
import type { PlayerListItemVariant, PlayerRowItem } from './playerRow';
import { usePlayerStatusText } from './playerStatus';
import { PlayerStatusTag } from './playerStatusTag';
import { useProfileOpenTelemetry } from './profileOpenTelemetry';
import { type RowActions, useRowAction } from './rowActions';
import { describeRow, isFriendRequest } from './rowNarration';

const tagTexts: Readonly<Partial<Record<PlayerListItemVariant, string>>> = {
  'added-mutual': '.friends',
  'added-not-mutual': '.added',
  'party-sent-invite': '.invited',
  'party-joined': '.joined',
};

/** What both kinds of player rows take. */
export interface PlayerRowProps {
  item: Facet<PlayerRowItem>;
  /** In its list, from 0. */
  index: number;
  listLength: Facet<number>;
  onAdditionalActionClick?: () => void;
  /** Keeps the profile closed. */
  disabled?: boolean;
  /**
   * Focus returns to it after the side button is pressed, so rows shown together should not share
   * one.
   */
  gamepadAlias: string;
  profileEntryPoint: ProfileEntryPoint;
  grayscaleAvatarWhenOffline?: boolean;
  /** The screen's name in telemetry. */
  screenAnalyticsId?: string;
  testId?: string;
}

interface RowKind {
  actions: RowActions;
  /**
   * Counts only for the variant 'player'; useRowAction settles the others by itself.
   */
  canJoin: Facet<boolean>;
  onPress(row: PlayerRowItem): void;
  children?: ReactNode;
}

/** What the two kinds of player rows have in common: they only draw it. */
export function usePlayerRow(
  {
    item,
    index,
    listLength,
    onAdditionalActionClick,
    disabled = false,
    gamepadAlias,
    profileEntryPoint,
    screenAnalyticsId = '',
    testId,
  }: PlayerRowProps,
  { actions, canJoin, onPress, children }: RowKind,
) {
  const { t } = useTranslation('PlayerListItem');
  const { t: narrate } = useTranslation('PlayerListItem.narration');
  const setFocus = useSetFocus();
  const recordOpening = useProfileOpenTelemetry();
  // A facet cannot choose which component is drawn, so the variant is unwrapped and a change of it
  // renders the row again. While there is no value yet, the row has neither tag nor side button.
  const current = useFacetUnwrap(useFacetMap((row) => row.variant, [], [item]));
  const variant = current === NO_VALUE ? undefined : current;
  const tagText = variant && tagTexts[variant];
  const playerStatus = usePlayerStatusText(item, 'PlayerListItem');
  const status = useFacetMap((does) => does.status, [], [playerStatus]);
  // A friend request stays closed even if the caller leaves `disabled` at false.
  const isDisabled = useFacetMap((row) => disabled || isFriendRequest(row), [disabled], [item]);
  const [Action, hasAction] = useRowAction(variant, actions, canJoin);
  // The values are passed on by position, so the facets listed here must keep the order of
  // describeRow's parameters after `index`.
  const narrationText = useFacetMap(
    (...values) => describeRow(narrate, index, ...values),
    [narrate, index],
    [item, status, isDisabled, hasAction, listLength],
  );
  const open = useFacetCallback(
    (row) => () => {
      // Recorded first, because onPress may lead to another screen.
      recordOpening(profileEntryPoint);
      onPress(row);
    },
    [recordOpening, profileEntryPoint, onPress],
    [item],
  );
  return {
    variant,
    status,
    badge: useFacetMap(({ avatar }) => avatar, [], [playerStatus]),
    /** Properties of the area that tells of the player and opens the profile. */
    mainAction: {
      gamepadAlias,
      testId,
      narrationText,
      inputLegend: t('.viewProfile'),
      disabled: isDisabled,
      onClick: open,
    },
    statusTag: tagText && <PlayerStatusTag Icon={Icons.Checkmark} text={t(tagText)} />,
    sideAction: Action && (
      <Mount when={hasAction}>
        <Action
          row={item}
          index={index}
          listLength={listLength}
          screenAnalyticsId={screenAnalyticsId}
          onDone={() => {
            // The owner of the row is told first. Then the focus moves to the main area, as the
            // pressed button may vanish once hasAction turns false.
            onAdditionalActionClick?.();
            setFocus(gamepadAlias);
          }}
        >
          {children}
        </Action>
      </Mount>
    ),
  };
}
