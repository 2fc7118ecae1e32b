/*
 * Shows cards and hero messages on a rendered screen and checks both what is spoken and how they
 * are laid out. The narration cases move the focus with the gamepad and then wait for the text, or
 * look it up in the list of everything spoken so far. The layout cases compare real positions and
 * heights, or read the style property that holds the room kept for a title. Texts and measures
 * arrive later than the render, so most checks wait for a value instead of reading it once.
 */
import { expect, test, vi } from 'vitest';
import { InputMethod } from '#runtime/catalogue/deviceEnums';
import { createFacet } from '#runtime/facets/values';
import { find, hear, pressGamepad, showScreen, spoken, switchDevice } from '../../../host/testing/showScreen';
import { Card, type CardProps } from './card';
import { HeroMessage } from './heroMessage';

test.each<[string, Partial<CardProps>, string]>([
  ['its parts', {}, 'Castle . By Alex . Button'],
  ['its parts and more', { narrationSuffix: 'New', narrateCardRole: false }, 'Castle . By Alex . New'],
  ['the text in their place', { narrationTextOverride: 'Plan' }, 'Plan'],
  ['its parts without such a text', { narrationTextOverride: '' }, 'Castle . By Alex . Button'],
])('a card says %s', async (_name, props, expected) => {
  // The name starts empty and gets its text only after the card is on the screen, so hearing
  // "Castle" proves that a part follows its facet. The part with false shows "Picture" but must
  // add nothing to what is said.
  const name = createFacet({ initialValue: '' });
  showScreen(
    <Card {...props}>
      <Card.Information narrationText={name}>Castle</Card.Information>
      <Card.Information narrationText={false}>Picture</Card.Information>
      <Card.Information narrationText="By Alex">By Alex</Card.Information>
    </Card>,
  );
  name.set('Castle');
  pressGamepad('DOWN');
  await hear(expected);
});

test('a pressed card leaves what is below it where it was', async () => {
  showScreen(
    <>
      <Card onClick={() => {}}>
        <Card.Information narrationText="Castle">Castle</Card.Information>
      </Card>
      <fast-div data-testid="below" />
    </>,
  );
  const top = () => document.querySelector('[data-testid="below"]')?.getBoundingClientRect().top;
  // The position is read before the press, then compared once the animations have been brought to
  // their end.
  const before = top();
  switchDevice(InputMethod.MOUSE);
  const card = document.querySelector('.card-face');
  card?.dispatchEvent(new MouseEvent('mousedown', { bubbles: true }));
  expect(card?.className).toContain('pressed');
  // Without a running animation the comparison below would prove nothing, so its presence is
  // checked first.
  expect(document.getAnimations()).not.toHaveLength(0);
  for (const animation of document.getAnimations()) animation.finish();
  expect(top()).toBe(before);
});

/**
 * Reads the inline property, which is an empty string until the measuring has written it; the
 * callers therefore poll.
 */
const titleHeight = () => find('.hero-message-picture').style.getPropertyValue('--heroMessageTitleHeight');

// With display none the title has no height, so the room is estimated from its length: 32
// characters still count as one line, 40 as two. An empty title gets 0px without any estimate.
test.each([
  ['no title', '', '', '0px'],
  [
    'a title that never shows',
    'x'.repeat(32),
    'none',
    'calc(var(--typographyHeader3LineHeight) * 1 + var(--spacingSize4))',
  ],
  [
    'a long one',
    'x'.repeat(40),
    'none',
    'calc(var(--typographyHeader3LineHeight) * 2 + var(--spacingSize4))',
  ],
])('a hero message makes room for %s', async (_name, title, display, expected) => {
  showScreen(
    <fast-div style={{ display }}>
      <HeroMessage title={title} />
    </fast-div>,
  );
  await vi.waitFor(() => expect(titleHeight()).toBe(expected));
});

test('a hero message makes room for the lines that its title has now', async () => {
  showScreen(<HeroMessage title="A title of several words" />);
  const title = find('.hero-message-title');
  // Only the width changes here, without a new render, so the second height can come only from
  // watching the element.
  for (const width of ['100%', '12rem']) {
    title.style.width = width;
    await expect.poll(titleHeight).toBe(`${title.offsetHeight}px`);
  }
});

test('a hero message says its text once, then each button with its place, and goes back', async () => {
  const onGoBack = vi.fn();
  showScreen(
    <HeroMessage
      title="Sign in"
      rightContent={<fast-div data-narrate="">To play together</fast-div>}
      buttons={[{ children: 'Yes' }, { children: 'No' }]}
      shouldEnumerateButtons
      onGoBack={onGoBack}
    />,
  );
  pressGamepad('DOWN');
  await hear('No . Button . 2 of 2');
  // The title and the marked text on the right must come in one spoken text, ahead of the button.
  expect(spoken.some((text) => text.startsWith('Sign in . To play together . '))).toBe(true);
  pressGamepad('B');
  expect(onGoBack).toHaveBeenCalledOnce();
});
