/*
 * Moves the focus with the gamepad between two buttons and a block that only informs, first with
 * the page read aloud and then without.
 */
import { expect, test } from 'vitest';
import { Button } from '#controls/button/button';
import { focusedText, hear, pressGamepad, showScreen, world } from '../../../host/testing/showScreen';
import { NarratedBlock } from './narratedBlock';

test('a block that only informs is reached by players who have the page read aloud', async () => {
  showScreen(
    <>
      <Button>Above</Button>
      <NarratedBlock narrationText="3 of 5 achievements">3/5</NarratedBlock>
      <Button>Below</Button>
    </>,
  );
  pressGamepad('DOWN');
  await hear('3 of 5 achievements');
  pressGamepad('UP');
  // From here on the block can't take the focus, so the same press that reached it before goes on
  // to the button below.
  world.change('core.screenReader', (reader) => {
    reader.isUITextToSpeechEnabled = false;
  });
  pressGamepad('DOWN');
  expect(focusedText()).toBe('Below');
});
