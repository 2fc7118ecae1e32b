/*
 * Draws icons from the table in a themed box and checks what the browser makes of them: their
 * size, their mask, the picture files behind them and their look when a facet changes. Every test
 * goes through draw(), and measure() turns the result back into units of the GUI scale.
 */
import { expect, test } from 'vitest';
import { createFacet } from '#runtime/facets/values';
import { zodiredTokenCollection } from '#theme/collections/zodired';
import { SemanticTokenCollectionProvider, SemanticTokenRegistryProvider } from '#theme/tokens/tokenRegistry';
import { showWithEngine } from '../../../host/testing/showWithEngine';
import type { Icon as IconComponent } from './createIcon';
import { type IconName, iconSizes, type SmallIconName, smallIconSizes } from './iconSizes';
import { Icons } from './icons';

type IconProps = Parameters<IconComponent<'small'>>[0];

function draw(name: IconName, props: IconProps = {}) {
  // The cast lets a test ask any icon for its small drawing; one that has none renders nothing.
  const Icon = Icons[name] as IconComponent<'small'>;
  const box = showWithEngine(
    <SemanticTokenRegistryProvider>
      <SemanticTokenCollectionProvider collection={zodiredTokenCollection}>
        <Icon {...props} />
      </SemanticTokenCollectionProvider>
    </SemanticTokenRegistryProvider>,
  );
  // The lengths of an icon are multiples of this variable, so 24 units measure 48 pixels, which
  // measure() halves again.
  box.style.cssText = '--base1Scale: 2px';
  return box.firstElementChild as HTMLElement | null;
}

/** In units of the GUI scale, which is 2 pixels here. */
function measure(name: IconName, props: IconProps) {
  const icon = draw(name, props);
  if (!icon) return undefined;
  const { width, height } = icon.getBoundingClientRect();
  return [width / 2, height / 2, getComputedStyle(icon).maskSize];
}

// Accessibility is 9 by 10 picture pixels at scale 0.5. Trimmed, that makes 9 / 0.5 = 18 by 10 /
// 0.5 = 20 units; on its canvas of 12 it makes 24 by 24, with a mask of 9 / 12 = 75% by 10 / 12 =
// 83%, the fraction being cut off. A given width or height changes the box but not these
// percentages.
test.each<[IconName, IconProps, unknown]>([
  ['Accessibility', {}, [24, 24, '75% 83%']],
  ['Accessibility', { trimCanvas: true }, [18, 20, '100% 100%']],
  ['Accessibility', { width: 30, height: 40 }, [30, 40, '75% 83%']],
  ['Friends', { type: 'small' }, [20, 20, '100% 100%']],
  ['PermissionVisitor', { type: 'small' }, [20, 20, '120% 110%']],
  ['AchievementsBottle', {}, [32, 32, '100% 100%']],
  ['Plus', {}, [12, 12, '200% 200%']],
])('%s with %o', (name, props, expected) => {
  expect(measure(name, props)).toEqual(expected);
});

// @ts-expect-error: an icon takes only the drawings that it has
void (() => <Icons.Plus type="small" />);

test('every icon has its picture, in the size that the table gives', async () => {
  const drawings = Object.entries(iconSizes).flatMap(([key, size]) => {
    const name = key as IconName;
    const smallSize = smallIconSizes[name as SmallIconName];
    return [[name, 'default', size] as const, ...(smallSize ? [[name, 'small', smallSize] as const] : [])];
  });
  const measured = await Promise.all(
    drawings.map(async ([name, type]) => {
      // The address is read back from the drawn mask, so the test covers the whole way from the
      // icon's name to its file.
      const address = draw(name, { type })?.style.maskImage.match(/url\("(.*)"\)/)?.[1] ?? '';
      const picture = new Image();
      // Backslashes are escapes of the CSS string and not part of the address.
      picture.src = address.replace(/\\/g, '');
      // A picture that fails to load keeps a natural size of 0 by 0, so it shows up by name in the
      // comparison below instead of ending the test here.
      await picture.decode().catch(() => {});
      return [name, type, [picture.naturalWidth, picture.naturalHeight]];
    }),
  );
  expect(measured).toEqual(drawings);
});

test('an icon changes its colour and its state without a render', () => {
  const color = createFacet<string | undefined>({ initialValue: undefined });
  const disabled = createFacet({ initialValue: false });
  const icon = draw('Warning', { color, disabled, variant: 'dimmest' });
  const look = () => icon && [icon.className, getComputedStyle(icon).backgroundColor];
  expect(look()).toEqual(['mask-icon zodired-neutral-icon dimmest', 'rgb(177, 178, 181)']);
  // Nothing is drawn again between these calls and the next look. The icon's own colour removes
  // the role's base class, while the disable class is still added.
  disabled.set(true);
  color.set('rgb(1, 2, 3)');
  expect(look()).toEqual(['mask-icon zodired-neutral-icon-disable disabled dimmest', 'rgb(1, 2, 3)']);
});
