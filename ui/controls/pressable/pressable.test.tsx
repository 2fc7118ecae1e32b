/*
 * Checks how a raised surface looks while it is pressed, and that a disabled one can be heard but
 * not used. The look is measured from positions and computed styles after a gamepad press. The
 * disabled case holds the timers and compares everything spoken and played up to that point, so
 * its steps depend on their order.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { normalizeTokenCollection } from '#theme/tokens/normalizeTokenCollection';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { find, played, pressGamepad, showScreen, spoken } from '../../../host/testing/showScreen';
import { holdTimers } from '../../../host/testing/time';
import { Pressable, type PressableProps } from './pressable';

const texture = (name: string) => ({
  default: { borderImageSource: `${name}.png` },
  pressed: { borderImageSource: `${name}-pressed.png` },
});
/**
 * Textures exist for 'primary' only, so 'secondary' falls back to its colours and both ways of
 * drawing are covered by one collection.
 */
const packCollection = normalizeTokenCollection({
  id: 'pack',
  color: {},
  component: { pressable: { primary: { main: texture('face'), border: texture('frame') } } },
});

/**
 * The size of a rem depends on the root font, so distances are compared in rem: 6.4 pixels at a
 * root size of 16 give 0.4. Two decimals absorb small errors of layout.
 */
const inRem = (pixels: number) => {
  const rem = Number.parseFloat(getComputedStyle(document.documentElement).fontSize);
  return Number((pixels / rem).toFixed(2));
};

// Each case changes the props of an elevated 'secondary' surface. The last two show what keeps an
// elevated face from sinking: the prop that forbids it, or a texture.
test.each<[string, Partial<PressableProps>, object]>([
  ['sinks by its colours', {}, { sunkBy: 0.4, isLit: true, texture: 'none' }],
  ['stays up', { shouldNotDepressWhenPressed: true }, { sunkBy: 0, isLit: true, texture: 'none' }],
  ['shows a texture', { variant: 'primary' }, { sunkBy: 0, isLit: false, texture: 'face-pressed.png' }],
])('a pressed surface %s', async (_case, props, expected) => {
  showScreen(
    <SemanticTokenCollectionProvider collection={packCollection}>
      <Pressable variant="secondary" isElevated height={4} onClick={() => {}} {...props}>
        Play
      </Pressable>
    </SemanticTokenCollectionProvider>,
  );
  const face = find('.pressable-face');
  // Taken before the press as the point to measure from. The second measurement waits for the
  // pressed class, or it would still find the face raised.
  const top = face.getBoundingClientRect().top;
  pressGamepad('A');
  await vi.waitFor(() => expect(find('.pressable-box').classList).toContain('pressed'));
  // The computed value holds a whole address; the part after the last slash, without its closing
  // quote and bracket, is the file name. 'none' has no slash and passes unchanged.
  const { borderImageSource } = getComputedStyle(find('.pressable-box'));
  expect({
    sunkBy: inRem(face.getBoundingClientRect().top - top),
    isLit: document.querySelector('.lighting-effect-edge') !== null,
    texture: borderImageSource.split('/').at(-1)?.replace('")', ''),
  }).toEqual(expected);
});

test('a disabled surface can be heard, and does nothing', async () => {
  holdTimers();
  const onClick = vi.fn();
  const surface = { variant: 'primary', disabled: true, onClick } as const;
  showScreen(
    <>
      <Pressable variant="primary" narrationText="Play">
        Play
      </Pressable>
      <Pressable {...surface} narrationText={false}>
        Rent
      </Pressable>
      <Pressable {...surface} getNarrationText={() => 'Buy'}>
        Buy
      </Pressable>
    </>,
  );
  await vi.waitFor(() => expect(spoken).toEqual(['Play']));
  // One step reaches 'Buy', because the surface between them has its narration turned off and is
  // no stop for the focus.
  pressGamepad('DOWN');
  await vi.waitFor(() => expect(spoken).toEqual(['Play', 'Buy']));
  pressGamepad('A');
  await userEvent.click(find('.pressable-narration'));
  // Gives a delayed click or sound the time to happen before the checks that there was none.
  vi.advanceTimersByTime(1000);
  expect(onClick).not.toHaveBeenCalled();
  expect(played).toEqual([]);
});
