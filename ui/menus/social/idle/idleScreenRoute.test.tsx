/*
 * Runs the idle screen as a route in the app shell, and checks that it gives navigation back when
 * another route takes over and that its dream follows the setting for animations.
 */
import { expect, test, vi } from 'vitest';
import { AppShell } from '#app/appShell';
import { Button } from '#controls/button/button';
import { Route } from '#router/route';
import { zodiredTokenCollection } from '#theme/collections/zodired';
import { pressGamepad, showPage, world } from '../../../../host/testing/showScreen';
import { IdleScreenRoute } from './idleScreenRoute';

/**
 * Gives the match for the first dream picture, or undefined. For sleep_dream_apple_still.png the
 * groups are sleep_dream_apple, _still and png; the sleeper's file name doesn't match and is
 * passed over.
 */
const dream = () =>
  Array.from(document.querySelectorAll('.idle-dream img'), (picture) => picture.getAttribute('src') ?? '')
    .map((address) => /(sleep_dream_\w+?)(_still)?\.(gif|png)/.exec(address))
    .find(Boolean);

test('buttons work on what the game shows over it', async () => {
  const onClick = vi.fn();
  showPage(
    <AppShell defaultRoute="/idle-route" semanticCollection={zodiredTokenCollection}>
      <Route route="/idle-route" component={IdleScreenRoute} />
      <Route route="/invitation" component={() => <Button onClick={onClick}>Join</Button>} />
    </AppShell>,
  );
  world.read('core.router').history.push('/invitation');
  // Presses the button only if the idle screen has let go of navigation after the change of route.
  pressGamepad('A');
  await vi.waitFor(() => expect(onClick).toHaveBeenCalledTimes(1));
});

test('the dream goes on as a still picture when screens may no longer move', () => {
  showPage(
    <AppShell defaultRoute="/idle-route" semanticCollection={zodiredTokenCollection}>
      <Route route="/idle-route" component={IdleScreenRoute} />
    </AppShell>,
  );
  const moving = dream();
  expect(moving?.[3]).toBe('gif');
  world.change('core.animation', (animation) => {
    animation.screenAnimationEnabled = false;
  });
  // The whole match is cut off, and the first group must be unchanged: the same dream, now still.
  expect(dream()?.slice(1)).toEqual([moving?.[1], '_still', 'png']);
});
