import { type Entity, GameMode, type HealthComponent, type Vector3 } from '@brickmoor/server';
import type { GameTestSequence, SimulatedPlayer, Test } from '@brickmoor/server-gametest';
import { GameTestExtensions } from '../GameTestExtensions';

/** Level 0 stands for no effect. */
type SubjectRow = readonly [name: string, level: number, place: Vector3];

export interface Subject {
  readonly name: string;
  readonly level: number;
  readonly player: SimulatedPlayer;
  readonly health: HealthComponent;
}

type HealthId = 'health' | 'brickmoor:health';

export const healthOf = (test: Test, entity: Entity, componentId: HealthId = 'health'): HealthComponent =>
  GameTestExtensions.getEntityComponentOrAssert(test, entity, componentId);

/** Spawns a player for each row. */
export function spawnSubjects<const T extends readonly SubjectRow[]>(
  test: Test,
  rows: T,
  healthId?: HealthId,
): { readonly [K in keyof T]: Subject } {
  const subjects = rows.map(([name, level, place]) => {
    const player = test.spawnSimulatedPlayer(place, name, GameMode.survival);
    return { name, level, player, health: healthOf(test, player, healthId) };
  });
  return subjects as { readonly [K in keyof T]: Subject };
}

/** Puts the effect, at each one's level, on those who are to have it. */
export function affect(subjects: readonly Subject[], effect: string, ticks: number): void {
  for (const { player, level } of subjects) {
    if (level > 0) player.addEffect(effect, ticks, { amplifier: level - 1, showParticles: true });
  }
}

interface Reading {
  /** Each subject's exact value. */
  readonly expected: readonly number[];
  readonly read?: (subject: Subject) => number;
  /** What to say of each subject; `<found>` stands for its value. */
  readonly messages: readonly string[];
}

/** Adds a step for each subject that asserts a value, its health unless `read` gives another. */
export function thenAssertEach(
  test: Test,
  sequence: GameTestSequence,
  subjects: readonly Subject[],
  { expected, read = ({ health }) => health.currentValue, messages }: Reading,
): void {
  subjects.forEach((subject, index) => {
    sequence.thenExecute(() => {
      const found = read(subject);
      test.assert(found === expected[index], String(messages[index]).replace('<found>', String(found)));
    });
  });
}
