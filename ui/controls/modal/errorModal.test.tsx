/*
 * Checks the page shown after a failure: which message it has, whether it offers a button, and
 * that it is read aloud. The first tests render it alone, the last one reaches it through a screen
 * that throws.
 */
import { expect, test, vi } from 'vitest';
import { AppShell } from '#app/appShell';
import { find, hear, showPage, showScreen, spoken, world } from '../../../host/testing/showScreen';
import { ErrorModal } from './errorModal';

const goingBack = "This screen has stopped working. We'll take you back in a moment.";

// A missing and an empty message both fall back to the standard text, and passing that text itself
// counts the same, so none of the three shows a button.
test.each([undefined, '', goingBack])('goes back by itself with the message %j', (errorMessage) => {
  showScreen(<ErrorModal errorMessage={errorMessage} onDismiss={() => {}} />);
  expect(document.querySelector('.modal-content')?.textContent).toBe(goingBack);
  expect(document.querySelector('.button')).toBe(null);
});

test('leaves it to the player when there is a message of its own', () => {
  const onDismiss = vi.fn();
  showScreen(<ErrorModal errorMessage="The world is gone" onDismiss={onDismiss} />);
  expect(document.querySelector('.modal-content')?.textContent).toBe('The world is gone');
  find('.button').click();
  expect(onDismiss).toHaveBeenCalledTimes(1);
});

test('is read aloud in the place of a page that has failed', async () => {
  // React reports the error thrown while rendering to the console; the mock keeps that out of the
  // test output.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const BrokenScreen = () => {
    throw new Error('broken');
  };
  showPage(
    <AppShell defaultRoute="/" errorComponent={ErrorModal}>
      <BrokenScreen />
    </AppShell>,
  );
  world.change('core.screenReader', (reader) => {
    reader.isUITextToSpeechEnabled = true;
  });
  await hear(`Something went wrong . ${goingBack}`);
  // The dialog's text carries the same narration as the announcement, so one entry shows that it
  // isn't heard twice.
  expect(spoken.length).toBe(1);
});
