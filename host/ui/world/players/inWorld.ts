/*
 * Holds the players of the open world and the permissions of whichever one is being looked at.
 * Levels live in the world's player list, while the permissions facet shows a single player at a
 * time: loading copies that player's level there and works out the abilities, and each edit writes
 * to both places. Removing a player ends in a kick state and, on success, a shorter list. A set of
 * controls brings about from outside what the page must react to, such as a player leaving or
 * rights being withdrawn.
 */
import { PermissionLevel } from '#runtime/catalogue/enums';
import type { FacetValues } from '#runtime/catalogue/facetValues';
import {
  BuildPlatform,
  ConnectionType,
  KickCommandState,
  PermissionsErrorFlag,
  PlayerAbility,
  type WorldPlayer,
} from '#runtime/catalogue/players';
import type { Control } from '../../controls';
import { friends, type Person, self } from '../people';
import { stateOf } from '../stateOf';
import type { World } from '../world';

const { Visitor, Member, Operator, Custom } = PermissionLevel;
const { Build, OpenContainers, AttackMobs, Teleport } = PlayerAbility;

/** What the levels allow, each the abilities of the ones before it and some more. */
const lastAbility = {
  [Visitor]: Build - 1,
  [Member]: AttackMobs,
  [Operator]: Teleport,
  [Custom]: OpenContainers,
};

/**
 * The values of a numeric enum hold its names as well as its numbers, so the filter keeps the
 * numbers. An ability is on when its number is not above the last one for the level: a Member has
 * everything up to and including AttackMobs, and a Visitor has nothing from Build upwards.
 */
const abilitiesOf = (level: PermissionLevel) =>
  Object.values(PlayerAbility)
    .filter((ability) => typeof ability === 'number')
    .map((ability) => ({ ability, abilityIndex: ability, isEnabled: ability <= lastAbility[level] }));

/**
 * The first entry must stay `self`, because index 0 is marked as hosting below. The entry with a
 * null level is there for the case of missing permissions. Each `?? self` satisfies the type of an
 * indexed read; `friends` is long enough for it not to be used.
 */
const present: readonly (readonly [Person, PermissionLevel | null, BuildPlatform])[] = [
  [self, Operator, BuildPlatform.DOV32],
  [friends[0] ?? self, Visitor, BuildPlatform.NX],
  [friends[3] ?? self, Member, BuildPlatform.SONY],
  [friends[4] ?? self, Operator, BuildPlatform.GOOGLE],
  [friends[5] ?? self, Custom, BuildPlatform.ZELL],
  [friends[6] ?? self, null, BuildPlatform.UNKNOWN],
];

/**
 * Maps each error to the member of the permissions facet that shows it. `clearErrorFlag` relies on
 * the kick error having no entry here.
 */
const errorFlags = {
  [PermissionsErrorFlag.InvalidPlayerId]: 'playerIdInvalidFlag',
  [PermissionsErrorFlag.MissingPlayerPermissions]: 'playerPermissionsMissingFlag',
  [PermissionsErrorFlag.SelectedPlayerLeftWorld]: 'selectedPlayerLeftFlag',
  [PermissionsErrorFlag.SelectedPlayerPermissionsChanged]: 'selectedPlayerPermissionsChangedFlag',
  [PermissionsErrorFlag.OperatorCommandsPermissionRevoked]: 'operatorCommandsRevokedFlag',
} as const;

/** The players of the world that is open, and what each of them may do there. */
export function playersInWorld(world: World) {
  const permissions = stateOf(world, 'zodired.playerPermissions');
  const endOfKick = world.endings.declare('Removing a player', { Error: KickCommandState.Error });

  // Changes the level in the world's list alone. Callers update the permissions facet themselves,
  // or the page would go on showing the old level. An id that is not in the list changes nothing.
  const setLevel = (playerId: string, permissionLevel: PermissionLevel) =>
    world.change('zodired.worldPlayersList', ({ players }) => {
      for (const player of players) if (player.id === playerId) player.permissionLevel = permissionLevel;
    });

  return {
    'zodired.worldPlayersList': {
      players: present.map(
        ([{ zuid, callsign }, permissionLevel, platform], index): WorldPlayer => ({
          id: zuid,
          name: callsign,
          permissionLevel,
          platform,
          profileImage: '',
          isHosting: index === 0,
          connectionType: index % 2 === 0 ? ConnectionType.ZELL_LIVE : ConnectionType.LAN,
        }),
      ),
      playersInMyWorld: present.map(([player]) => player),
      isLocalPlayerHosting: true,
      localPlayerID: self.zuid,
    },
    'zodired.playerPermissions': {
      playerPermissionLevel: Member,
      playerPermissionList: abilitiesOf(Member),
      canEditPermissions: true,
      canKickPlayer: true,
      areCheatsEnabled: false,
      isWorldTemplateOptionsLocked: false,
      kickCommandState: KickCommandState.Idle,
      playerIdInvalidFlag: false,
      playerPermissionsMissingFlag: false,
      selectedPlayerLeftFlag: false,
      selectedPlayerPermissionsChangedFlag: false,
      operatorCommandsRevokedFlag: false,
      // Must run before the abilities of a player are edited, as it decides whose list the facet
      // holds.
      loadPlayerPermissions(id) {
        const player = world.read('zodired.worldPlayersList').players.find((each) => each.id === id);
        const level = player?.permissionLevel;
        // The two flags never go up together: an unknown id raises `playerIdInvalidFlag`, and a
        // known player without a level raises `playerPermissionsMissingFlag`. Both cases leave a
        // null level and an empty ability list. For "1007", whose level is null, the second flag
        // goes up.
        permissions.set({
          playerIdInvalidFlag: !player,
          playerPermissionsMissingFlag: player !== undefined && level == null,
          playerPermissionLevel: level ?? null,
          playerPermissionList: level == null ? [] : abilitiesOf(level),
        });
      },
      // A plain level replaces the whole ability list, so single switches made before are dropped.
      setPlayerPermissionLevel(id, level) {
        setLevel(id, level);
        permissions.set({ playerPermissionLevel: level, playerPermissionList: abilitiesOf(level) });
      },
      // Switching one ability makes the player Custom, whatever the level was. The other entries
      // are taken from the list on show and not from Custom's own set, so an Operator who loses
      // one ability keeps the rest. The world's list stores just the level, so loading this player
      // again builds the Custom set anew.
      setPlayerPermission(id, ability, isEnabled) {
        setLevel(id, Custom);
        permissions.set({
          playerPermissionLevel: Custom,
          playerPermissionList: world
            .read('zodired.playerPermissions')
            .playerPermissionList.map((entry) =>
              entry.ability === ability ? { ...entry, isEnabled } : entry,
            ),
        });
      },
      requestSavePermissions() {},
      enableCheats: () => permissions.set({ areCheatsEnabled: true }),
      kickPlayer: (id) =>
        world.later(0.8, () => {
          // The ending is asked when the delay is over, not when the button is pressed. A failed
          // kick sets the state and leaves both lists alone.
          const kickCommandState = endOfKick() ?? KickCommandState.Success;
          permissions.set({ kickCommandState });
          if (kickCommandState === KickCommandState.Success)
            world.change('zodired.worldPlayersList', (list) => {
              // The same player stands in both lists under different keys, `id` here and `zuid` in
              // the next line, and has to go from both.
              list.players = list.players.filter((player) => player.id !== id);
              list.playersInMyWorld = list.playersInMyWorld.filter((player) => player.zuid !== id);
            });
        }),
      // A flag without an entry in `errorFlags` is taken to be about the kick, which has a state
      // to put back to Idle instead of a boolean.
      clearErrorFlag: (flag) =>
        permissions.set(
          flag in errorFlags
            ? { [errorFlags[flag as keyof typeof errorFlags]]: false }
            : { kickCommandState: KickCommandState.Idle },
        ),
    },
  } satisfies Partial<FacetValues>;
}

/** What can happen to the player whose permissions are shown, and what the player may do about them. */
export function playersInWorldControls(world: World): Control[] {
  const { set } = stateOf(world, 'zodired.playerPermissions');
  return [
    {
      label: 'The player shown leaves',
      click() {
        const { history } = world.read('core.router');
        // The player shown is known from the address of the page alone: the last part of the path
        // of the newest history entry is taken as the id, so "/x/1004" would give "1004".
        const id = history.list.at(-1)?.pathname.split('/').at(-1);
        world.change('zodired.worldPlayersList', (list) => {
          list.players = list.players.filter((player) => player.id !== id);
        });
        set({ selectedPlayerLeftFlag: true });
      },
    },
    {
      label: 'Their permissions change',
      click: () => set({ selectedPlayerPermissionsChangedFlag: true }),
    },
    {
      label: 'You are no operator any more',
      click: () => set({ operatorCommandsRevokedFlag: true }),
    },
    {
      label: 'May change permissions',
      on: true,
      toggle: (canEditPermissions) => set({ canEditPermissions }),
    },
    { label: 'May remove players', on: true, toggle: (canKickPlayer) => set({ canKickPlayer }) },
    {
      label: 'Locked by a template',
      toggle: (isWorldTemplateOptionsLocked) => set({ isWorldTemplateOptionsLocked }),
    },
  ];
}
