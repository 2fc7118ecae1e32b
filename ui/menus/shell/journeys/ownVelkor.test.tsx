/*
 * Follows a player who starts a free trial to get a Velkor, finds it in the list and posts a first
 * story to it. The walk is broken off twice for typing: each part before a text ends with a field
 * in editing mode, which write needs, and write leaves that mode again so that the next steps can
 * move the focus.
 */
import { test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { showMenus } from '../../../../host/testing/showMenus';
import { hear, pressGamepad } from '../../../../host/testing/showScreen';
import { holdTimers } from '../../../../host/testing/time';
import { walk } from '../../../../host/testing/walk';

/**
 * The text goes into the pattern as it is, so it must hold no signs with a meaning in regular
 * expressions. The end mark makes it wait for the last letter: "Willow B" doesn't match yet, and B
 * is pressed only after "Willow Bay" was heard.
 */
async function write(text: string) {
  await userEvent.keyboard(text);
  await hear(new RegExp(`${text}$`));
  pressGamepad('B');
}

test('from the play screen to a Velkor of one’s own and its first story', async () => {
  holdTimers();
  showMenus('/play/all');
  await walk([
    ['', /^Play . .*Worlds \(15\) . Tab/],
    ['RIGHT_BUMPER', /Velkors . Tab . 2 of 3 . Selected/],
    ['DOWN', /The Quarry . .* Play . Button/],
    ['LEFT', /Invitations . Button . 1 of 2/],
    ['DOWN DOWN DOWN DOWN DOWN DOWN DOWN', /Add or join a Velkor . Button/],
    ['A', /^One more Velkor . Dialog/],
    ['DOWN', /Get a Velkor of your own/],
    ['A', /Velkors Plus includes . /],
    ['UP', /^Try Plus for free . Button/],
    ['A', /^Try Velkors Plus . /],
    ['DOWN', /^Name of the Velkor . Text field/],
    ['A', /^Editing/],
  ]);
  await write('Willow Bay');
  await walk([
    ['DOWN DOWN DOWN DOWN', /^Check box . .* not checked/],
    ['A', /^Check box . .* . checked/],
    ['DOWN', /^Start the free trial . Button .$/],
    ['A', /^Your Velkor is ready . Dialog/],
    // back to where the player was, and the new one is among the others
    ['B', /Add or join a Velkor . Button/],
    ['UP UP UP UP UP UP', /Willow Bay . Menu item . 2 of 4/],
    ['A RIGHT', /Willow Bay . .* Play . Button/],
    ['DOWN', /^Stories . Button/],
    ['A', /^Stories of Willow Bay, screen/],
    ['DOWN', /^Tell a story . Button/],
    ['A', /Add a picture . Button/],
    ['A', /^Choose a picture for your story/],
    ['DOWN', /Button . .* 1 of 48/],
    ['A', /Change the picture . Button/],
    ['DOWN', /^What has happened\? . Text field/],
    ['A', /^Editing/],
  ]);
  await write('Our first house');
  // The Velkor is new, so its first story is heard as 1 of 1.
  await walk([
    ['DOWN RIGHT', /^Post the story . Button/],
    ['A', /Story . Group . 1 of 1 . .* Like . Button/],
    ['B', /Stories . Button . 2 of 4/],
  ]);
});
