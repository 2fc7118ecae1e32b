/*
 * Picks the one main action that suits the relation to the player and sets it beside the options
 * button, with a report button below where asked for. The relation and the chance to join yield an
 * action name, which the table at the end turns into a component. Three facets that say which
 * buttons are shown also feed the narration, so that each button can tell its place among its
 * siblings. The two friend labels fill the place of the action but are no buttons and are not
 * counted.
 */
import type { ComponentType, ReactNode } from 'react';
import { Button, type ButtonProps } from '#controls/button/button';
import { IconButton } from '#kit/icons/iconButton';
import { Icons } from '#kit/icons/icons';
import type { MaskIconProps } from '#kit/icons/maskIcon';
import { NarratedBlock } from '#kit/shared/narratedBlock';
import { placeInList } from '#kit/shared/placeInList';
import { useCanJoinFriend, useJoinFriendClick } from '#menus/social/join/joinFriend';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { PlayerRelation } from '#runtime/catalogue/enums';
import { AddFriendSource, playerSocialManagerFacet, userAccountFacet } from '#runtime/catalogue/players';
import { Mount, UnwrapFacet } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import type { PlayerData } from './playerOptions';
import { useShowPlayerOptions } from './playerOptionsModal';
import { ReportPlayerButton } from './reportPlayer';

/**
 * Each name needs an entry in the actions table, which the Record type there enforces.
 */
type RelationAction = 'dressing-room' | 'join' | 'friends' | 'added' | 'add-friend';

/**
 * Whether one can join matters only for a two-way friend. A relation that matches none of the
 * tests ends as add-friend, also the unknown one, which PlayerCard keeps away by not mounting the
 * buttons.
 */
export function relationAction(relation: PlayerRelation, canJoin: boolean): RelationAction {
  if (relation === PlayerRelation.Self) return 'dressing-room';
  if (relation === PlayerRelation.TwoWayFriend) return canJoin ? 'join' : 'friends';
  return relation === PlayerRelation.Following ? 'added' : 'add-friend';
}

const suffixOf = (suffixes: readonly string[], index: number) => suffixes[index] ?? '';

interface PlayerProps {
  player: Facet<PlayerData>;
}

interface PlayerCardButtonsProps extends PlayerProps {
  /** Beside the others, and so not in the menu. */
  hasReportButton: boolean;
  /** There is a way to report the player elsewhere. */
  hidesReportOption: boolean;
}

/** What the player can do about the one on the card. */
export function PlayerCardButtons({ player, hasReportButton, hidesReportOption }: PlayerCardButtonsProps) {
  const { t } = useTranslation('PlayerCard');
  const showOptions = useShowPlayerOptions({ player, hidesReport: hidesReportOption });
  // The facet holds only the name, so other changes to the player leave the chosen action as it
  // is.
  const action = useFacetMap(
    ({ relation }, canJoin) => relationAction(relation, canJoin),
    [],
    [player, useCanJoinFriend(player)],
  );
  // Without such an account there is no options button, and the place it would take is not counted
  // in the narration either.
  const hasOptions = useFacetMap(
    ({ isLoggedInWithOrvantaAccount }) => isLoggedInWithOrvantaAccount,
    [],
    [useSharedFacet(userAccountFacet)],
  );
  // Nobody can report themselves, so the wish of the card is not enough.
  const hasReport = useFacetMap(
    ({ relation }) => hasReportButton && relation !== PlayerRelation.Self,
    [hasReportButton],
    [player],
  );
  // The order of the facets fixes the positions: 0 is the action, 1 the options and 2 the report.
  // The suffixOf calls below rely on these numbers.
  const suffixes = useFacetMap(
    (current, ...others) => {
      const isShown = [current !== 'friends' && current !== 'added', ...others];
      const count = isShown.filter(Boolean).length;
      // The place of a button is the number of shown buttons before it. For a friend who cannot be
      // joined, with options and report shown, the flags are false, true, true and the count is 2,
      // so the options get place 0 and the report place 1. Hidden entries get a text too, which
      // keeps the positions fixed.
      return isShown.map((_, index) =>
        t('.buttonSiblings', placeInList(isShown.slice(0, index).filter(Boolean).length, count)),
      );
    },
    [t],
    [action, hasOptions, hasReport],
  );
  const actionSuffix = useFacetMap((all) => suffixOf(all, 0), [], [suffixes]);
  // The hooks inside the props run on every render of this component, even while their mount is
  // closed, because the elements are built before Mount decides. So they keep their order.
  return (
    <>
      <fast-div className="player-card-buttons">
        <fast-div className="player-card-action">
          <UnwrapFacet data={action}>
            {(name) => {
              // Each action is a component of its own, so the hooks of joining or adding run only
              // while that action is the one shown. The capital lets JSX take the variable for a
              // component.
              const Action = actions[name];
              return <Action key={name} player={player} narrationSuffix={actionSuffix} />;
            }}
          </UnwrapFacet>
        </fast-div>
        <Mount when={hasOptions}>
          <Spacing size={1} />
          <IconButton
            inputLegend={t('.optionsButton')}
            narrationText={useFacetMap(
              (all) => joinWithPauses([t('.optionsButton'), t('.buttonRole'), suffixOf(all, 1)]),
              [t],
              [suffixes],
            )}
            gamepadAlias="player-card-options-button"
            data-testid="options-button"
            onClick={showOptions}
          >
            <Icons.Options />
          </IconButton>
        </Mount>
      </fast-div>
      <Mount when={hasReport}>
        <Spacing size={1} />
        <ReportPlayerButton
          player={player}
          narrationSuffix={useFacetMap((all) => suffixOf(all, 2), [], [suffixes])}
        />
      </Mount>
    </>
  );
}

interface ActionProps extends PlayerProps, Pick<ButtonProps, 'narrationSuffix'> {}

/**
 * One alias serves all the actions and labels, since only one of them is mounted at a time.
 */
const ACTION_ALIAS = 'player-card-action-button';

function DressingRoomButton({ narrationSuffix }: ActionProps) {
  const { t } = useTranslation('PlayerCard');
  const { push } = useRouterApi();
  return (
    <Button
      horizontal
      linebreak
      Icon={Icons.Hanger}
      inputLegend={t('.dressingRoomButton')}
      narrationSuffix={narrationSuffix}
      gamepadAlias={ACTION_ALIAS}
      // the game's own screen
      onClick={() => push('/persona')}
    >
      {t('.dressingRoomButton')}
    </Button>
  );
}

function JoinButton({ player, narrationSuffix }: ActionProps) {
  const { t } = useTranslation('PlayerCard');
  // A missing server id becomes an empty text, so the click hook gets a facet of strings. The
  // button itself appears only when joining is possible.
  const serverId = useFacetMap(({ playingOnServerId }) => playingOnServerId ?? '', [], [player]);
  return (
    <Button
      horizontal
      variant="primary"
      Icon={Icons.Play}
      inputLegend={t('.joinButton')}
      narrationSuffix={narrationSuffix}
      gamepadAlias={ACTION_ALIAS}
      onClick={useJoinFriendClick(serverId)}
    >
      {t('.joinButton')}
    </Button>
  );
}

function AddFriendButton({ player, narrationSuffix }: ActionProps) {
  const { t } = useTranslation('PlayerCard');
  // Takes the zuid from the player facet, so the request goes to the player the card now shows.
  // The source is the same one that the status row of the card names.
  const add = useFacetCallback(
    (social, { zuid }) =>
      () =>
        social.addFriend(zuid, AddFriendSource.PROFILE_MAIN),
    [],
    [useSharedFacet(playerSocialManagerFacet), player],
  );
  // The button stays visible without the permission to add friends, but is disabled.
  return (
    <Button
      horizontal
      variant="primary"
      Icon={Icons.AddPlayer}
      inputLegend={t('.addFriendButton')}
      narrationSuffix={narrationSuffix}
      gamepadAlias={ACTION_ALIAS}
      disabled={useFacetMap(
        ({ userPermissions }) => !userPermissions.addFriends.allowed,
        [],
        [useSharedFacet(userAccountFacet)],
      )}
      onClick={add}
    >
      {t('.addFriendButton')}
    </Button>
  );
}

/**
 * Builds a component for a state that offers nothing to press. Call it at module level as below: a
 * call during a render would make a new component type each time, and React would mount it afresh.
 * It takes no narration suffix, as the labels are not counted among the buttons.
 */
const relationLabel = (key: '.friendsButton' | '.addedButton', Icon: ComponentType<MaskIconProps>) =>
  function RelationLabel() {
    const { t } = useTranslation('PlayerCard');
    return (
      <NarratedBlock className="player-card-label" narrationText={t(key)} gamepadAlias={ACTION_ALIAS}>
        <Icon />
        <Spacing size={1} />
        <Text type="body" variant="dimmer">
          {t(key)}
        </Text>
      </NarratedBlock>
    );
  };

/**
 * Has to stand below relationLabel, which is a constant and is called while this table is built.
 * PlayerCardButtons may stand above, as it reads the table only when it renders.
 */
const actions: Readonly<Record<RelationAction, (props: ActionProps) => ReactNode>> = {
  'dressing-room': DressingRoomButton,
  join: JoinButton,
  'add-friend': AddFriendButton,
  friends: relationLabel('.friendsButton', Icons.Friends),
  added: relationLabel('.addedButton', Icons.Checkmark),
};
