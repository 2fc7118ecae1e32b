/*
 * Checks a comparator's output for each pairing of back and side levels, using record players as
 * adjustable signal sources. The 14 list entries stand for levels 0 to 13, which makes 196 pairs,
 * all queued on one sequence. The compare and subtract tests differ only in their wait and their
 * formula for the expected power.
 */
import type { Vector3 } from '@brickmoor/server';
import type { Test } from '@brickmoor/server-gametest';
import { BrickmoorItemTypes } from '@brickmoor/zodired-data-wrapper';
import { GameTestExtensions } from '../GameTestExtensions';

/** What a record player must hold for each comparator level, from 0 on; at level 0 it is emptied instead. */
const LEVEL_TO_RECORDS = [
  BrickmoorItemTypes.Stone,
  BrickmoorItemTypes.MusicDisc13,
  BrickmoorItemTypes.MusicDiscCat,
  BrickmoorItemTypes.MusicDiscBlocks,
  BrickmoorItemTypes.MusicDiscChirp,
  BrickmoorItemTypes.MusicDiscFar,
  BrickmoorItemTypes.MusicDiscMall,
  BrickmoorItemTypes.MusicDiscMellohi,
  BrickmoorItemTypes.MusicDiscStal,
  BrickmoorItemTypes.MusicDiscStrad,
  BrickmoorItemTypes.MusicDiscWard,
  BrickmoorItemTypes.MusicDisc11,
  BrickmoorItemTypes.MusicDiscWait,
  BrickmoorItemTypes.MusicDiscPigstep,
];

/** Tries every pair of levels at a comparator's back and side. */
const pairLevels =
  (waitTicks: number, expectedPower: (main: number, side: number) => number) =>
  (test: Test): void => {
    const playerAt = (place: Vector3) => {
      const block = test.getBlock(place);
      const player = GameTestExtensions.getBlockComponentOrAssert(test, block, 'record_player');
      // Level 0 clears the player, so the first list entry is a placeholder that keeps index and
      // level equal.
      return (record: string, level: number) =>
        player.setRecord(level === 0 ? undefined : GameTestExtensions.getItemTypeOrThrow(record));
    };
    const playMain = playerAt({ x: 3, y: 2, z: 2 });
    const playSide = playerAt({ x: 1, y: 2, z: 0 });
    const sequence = test.startSequence();
    LEVEL_TO_RECORDS.forEach((mainRecord, main) => {
      LEVEL_TO_RECORDS.forEach((sideRecord, side) => {
        sequence
          .thenExecute(() => {
            // Both inputs change in the same step, before the wait for the output starts.
            playMain(mainRecord, main);
            playSide(sideRecord, side);
          })
          .thenWaitAfter(waitTicks, () =>
            test.assertRedstonePower({ x: 0, y: 2, z: 2 }, expectedPower(main, side)),
          );
      });
    });
    sequence.thenSucceed();
  };

/**
 * The back signal passes unchanged unless the side is stronger: 5 against 5 gives 5, and 5 against
 * 6 gives 0.
 */
export const comparatorLogic = pairLevels(4, (main, side) => (main >= side ? main : 0));

/**
 * The side is taken off the back signal and stops at zero: 5 against 3 gives 2, and 3 against 5
 * gives 0.
 */
export const subtractorLogic = pairLevels(3, (main, side) => Math.max(main - side, 0));
