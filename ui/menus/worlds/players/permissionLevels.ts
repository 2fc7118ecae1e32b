/*
 * Holds the rules about levels and abilities that need no screen: the name and icon of a level,
 * the text key of an ability, and the question that stands before a change. The question functions
 * only decide; asking and changing are left to the caller. Values not found in the tables fall
 * back to the visitor level and to teleporting.
 */
import { Icons } from '#kit/icons/icons';
import { PermissionLevel } from '#runtime/catalogue/enums';
import { PlayerAbility, type PlayerAbilityEntry } from '#runtime/catalogue/players';

interface Level {
  /** The last part of the keys of its texts. */
  name: 'visitor' | 'member' | 'operator' | 'custom';
  Icon: (typeof Icons)['PermissionVisitor'];
}

/** In the order in which the player chooses. */
export const permissionLevels: Readonly<Record<PermissionLevel, Level>> = {
  [PermissionLevel.Visitor]: { name: 'visitor', Icon: Icons.PermissionVisitor },
  [PermissionLevel.Member]: { name: 'member', Icon: Icons.PermissionMemberIcon },
  [PermissionLevel.Operator]: { name: 'operator', Icon: Icons.PermissionOperator },
  [PermissionLevel.Custom]: { name: 'custom', Icon: Icons.PermissionCustom },
};

/** Levels that only newer games know look like visitors. */
export const levelOf = (level: PermissionLevel): Level =>
  permissionLevels[level] ?? permissionLevels[PermissionLevel.Visitor];

/**
 * Teleporting has no entry, as `abilityKeySuffix` gives its key for whatever is missing here.
 */
const abilityKeys = new Map([
  [PlayerAbility.Build, '.build'],
  [PlayerAbility.Mine, '.mine'],
  [PlayerAbility.DoorsAndSwitches, '.doorsAndSwitches'],
  [PlayerAbility.OpenContainers, '.openContainers'],
  [PlayerAbility.AttackPlayers, '.attackPlayers'],
  [PlayerAbility.AttackMobs, '.attackMobs'],
  [PlayerAbility.OperatorCommands, '.operatorCommands'],
]);

/** The record has it under either of two names. */
export const abilityOf = ({ abilityIndex, ability }: PlayerAbilityEntry): PlayerAbility =>
  abilityIndex ?? ability ?? PlayerAbility.Teleport;

export const abilityKeySuffix = (ability: PlayerAbility): string => abilityKeys.get(ability) ?? '.teleport';

/** A question that must be answered before a change counts. */
export type Question = 'removeOperator' | 'enableCheats' | undefined;

interface Rights {
  /**
   * Null or undefined is not the operator level, so it never leads to `removeOperator`.
   */
  level: PermissionLevel | null | undefined;
  areCheatsEnabled: boolean;
}

export function questionBeforeLevel(wanted: PermissionLevel, { level, areCheatsEnabled }: Rights): Question {
  // The held level counts before the wanted one: operator to visitor asks this even with cheats
  // on.
  if (level === PermissionLevel.Operator) return 'removeOperator';
  return wanted === PermissionLevel.Operator && !areCheatsEnabled ? 'enableCheats' : undefined;
}

export function questionBeforeAbility(
  entry: PlayerAbilityEntry,
  { level, areCheatsEnabled }: Rights,
): Question {
  if (level === PermissionLevel.Operator) return 'removeOperator';
  // `isEnabled` is the state before the switch, so false means that the commands are about to be
  // allowed.
  const allowsCommands = abilityOf(entry) === PlayerAbility.OperatorCommands && !entry.isEnabled;
  return allowsCommands && !areCheatsEnabled ? 'enableCheats' : undefined;
}
