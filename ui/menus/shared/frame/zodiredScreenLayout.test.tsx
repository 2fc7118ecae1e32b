/*
 * Tests the screen frame in a browser: its narrated title, its three kinds of back behaviour and
 * its friends drawer. Screens are rendered with showScreen, and the results are read from the page
 * or from the router's history in the shared test world. The drawer test supplies its own Host and
 * button through the context, since the default ones render no button and stay closed.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { Button } from '#controls/button/button';
import { Text } from '#primitives/text';
import { Mount } from '#runtime/facets/components';
import { useFacetState } from '#runtime/facets/hooks';
import { createFacet, NO_VALUE } from '#runtime/facets/values';
import { hear, pressGamepad, showScreen, world } from '../../../../host/testing/showScreen';
import { FriendsDrawerContext, type FriendsDrawerHostProps } from './friendsDrawer';
import { ZodiredScreenLayout } from './zodiredScreenLayout';

const back = page.getByTestId('navigation-bar-layout-back-button');
/**
 * Reads the list anew on each call, so an assertion sees the history as it is at that moment.
 */
const paths = () => world.read('core.router').history.list.map(({ pathname }) => pathname);

test('tells its title and leads back one step, unless that is switched off', async () => {
  // A facet and not a plain boolean, so the test can switch the button on again without rendering
  // anew.
  const disableBackButton = createFacet({ initialValue: true });
  showScreen(
    <ZodiredScreenLayout title="Worlds" gamepadAlias="worlds" disableBackButton={disableBackButton}>
      <Button>Play</Button>
    </ZodiredScreenLayout>,
  );
  await hear('Worlds . Play . Button .');
  const { history } = world.read('core.router');
  // Gives the first entry a known path. The push then makes two entries, which lets a step back be
  // seen as the loss of `/screen`.
  history.replace('/home');
  history.push('/screen');
  // Both ways of going back, the click and the gamepad's B, are tried while disabled, and the
  // history must keep its two entries.
  await userEvent.click(back);
  pressGamepad('B');
  expect(paths()).toEqual(['/home', '/screen']);
  disableBackButton.set(false);
  pressGamepad('B');
  expect(paths()).toEqual(['/home']);
});

test('a screen may leave in its own way', () => {
  const onBack = vi.fn();
  showScreen(<ZodiredScreenLayout title="Question" onBack={onBack} />);
  pressGamepad('B');
  expect(onBack).toHaveBeenCalledOnce();
});

test('a screen may have no way back', () => {
  showScreen(<ZodiredScreenLayout title="Question" onBack={false} />);
  // The history already holds `/screen` here, so the push makes two equal entries. If B went back
  // there would be just one, which is why the expected list has both.
  world.read('core.router').history.push('/screen');
  pressGamepad('B');
  // query() gives null when the element is absent, so one assertion covers the missing button and
  // the unchanged history.
  expect([back.query(), paths()]).toEqual([null, ['/screen', '/screen']]);
});

/**
 * Keeps the open state in a facet and hands it to the children with the controls, which is all
 * that the layout needs from a host.
 */
function Host({ children }: FriendsDrawerHostProps) {
  const [isFriendsDrawerOpen, setIsOpen] = useFacetState(false);
  return children({
    isFriendsDrawerOpen,
    openFriendsDrawer: () => setIsOpen(true),
    closeFriendsDrawer: () => setIsOpen(false),
    // Uses the previous state, so the first click turns false into true.
    toggleFriendsDrawer: () => setIsOpen((isOpen) => !isOpen),
  });
}

const drawer = {
  Host,
  LayoutFriendsButton: ({ onClick }: { onClick: () => void }) => <Button onClick={onClick}>Friends</Button>,
};

test('has the friends once the screen asks for them, and tells the screen when they are open', async () => {
  // Starts without a value, which must count as not asking for a drawer. The button may appear
  // once the facet is set to true.
  const friendsDrawer = createFacet<boolean>({ initialValue: NO_VALUE });
  showScreen(
    <FriendsDrawerContext value={drawer}>
      <ZodiredScreenLayout title="Worlds" friendsDrawer={friendsDrawer}>
        {({ isAnyDrawerOpen }) => (
          <Mount when={isAnyDrawerOpen}>
            <Text type="body">covered</Text>
          </Mount>
        )}
      </ZodiredScreenLayout>
    </FriendsDrawerContext>,
  );
  const friends = page.getByText('Friends');
  expect(friends.query()).toBeNull();
  friendsDrawer.set(true);
  // Checked before the click, so that the text found afterwards must come from opening the drawer:
  // the click calls toggleFriendsDrawer, isAnyDrawerOpen becomes true and Mount shows its child.
  expect(page.getByText('covered').query()).toBeNull();
  await userEvent.click(friends);
  await expect.element(page.getByText('covered')).toBeInTheDocument();
});
