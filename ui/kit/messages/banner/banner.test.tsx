/*
 * Mounts real banners and checks what they read aloud, what the gamepad presses and how much room
 * they take. Facets change a banner while it is shown, so the tests cover the way from one state
 * to the other and not just the first render. Narration and layout settle later, which is why most
 * checks wait.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { Mount } from '#runtime/facets/components';
import { createFacet } from '#runtime/facets/values';
import { find, hear, pressGamepad, showScreen, spoken } from '../../../../host/testing/showScreen';
import { frames } from '../../../../host/testing/time';
import { Banner } from './banner';

/**
 * The inline style, not the measured height, so it shows directly which of the two minimum heights
 * was chosen.
 */
const contentHeight = () => find('.banner-content').style.minHeight;

test('takes the focus itself only while it has nothing to press', async () => {
  const hasLink = createFacet({ initialValue: false });
  const onClick = vi.fn();
  showScreen(
    <Banner role="noticeTint">
      <Banner.Text>You are offline</Banner.Text>
      <Mount when={hasLink}>
        <Banner.Link onClick={onClick}>Learn more</Banner.Link>
      </Mount>
    </Banner>,
  );
  await vi.waitFor(() => expect(spoken).toEqual(['You are offline . Notice']));
  expect(contentHeight()).toBe('2.8rem');

  hasLink.set(true);
  await hear('You are offline . Learn more . Link');
  expect(contentHeight()).toBe('3.2rem');
  // No direction is pressed before, so this also proves that the focus has gone to the new link.
  pressGamepad('A');
  await vi.waitFor(() => expect(onClick).toHaveBeenCalledTimes(1));

  hasLink.set(false);
  await hear(/You are offline \. Notice/);
});

test('can be closed, and its links tell so', async () => {
  const onClose = vi.fn();
  showScreen(
    <Banner role="informative" onClose={onClose} close-button-test-id="close">
      <Banner.Text>A long text that needs a second line. </Banner.Text>
      <Banner.Link narrationSuffix="In a browser">Learn more</Banner.Link>
    </Banner>,
  );
  await vi.waitFor(() =>
    expect(spoken[0]).toContain('Learn more . Link . In a browser . Close button beside the Notice'),
  );
  await userEvent.click(page.getByTestId('close'));
  expect(onClose).toHaveBeenCalledTimes(1);
});

test('gives its content more room once that needs several lines', async () => {
  const text = createFacet({ initialValue: 'Short' });
  showScreen(
    <Banner role="informative">
      <Banner.Text>{text}</Banner.Text>
    </Banner>,
  );
  const banner = () => document.querySelector('.banner')?.className;
  // Gives the measuring time to happen; checked at once, the missing class would prove nothing.
  await frames(3);
  expect(banner()).not.toContain('spacious');
  // 260 characters, enough to wrap into several lines.
  text.set('A long text. '.repeat(20));
  await vi.waitFor(() => expect(banner()).toContain('spacious'));
});
