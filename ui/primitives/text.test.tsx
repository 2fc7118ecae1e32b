/*
 * Checks formatted and plain texts at two levels: the parser's segments as bare data, then the
 * elements and computed styles on a shown screen. The screen tests change facets after the first
 * render and look at the page again, so they also cover updates without a new render call.
 */
import { expect, test } from 'vitest';
import { createFacet } from '#runtime/facets/values';
import { RoleProvider } from '#theme/tokens/tokenAccess';
import { find, showScreen } from '../../host/testing/showScreen';
import { parseFormattingCodes } from './formattingCodes';
import { Text } from './text';
import type { TextType } from './typography';

// Each row pairs a text with its segments, a coloured one being followed by its foreground. In
// `§kab§cc§lde§r f`, the letters after `§k` become dots: two uncoloured, then three coloured, as
// `§c` keeps the dots going and `§l` opens no new segment. Unknown codes, upper-case ones and a
// final lone `§` stay as text.
test.each([
  ['§aGreen§r plain', ['Green #55FF55', ' plain']],
  ['ab§kcde', ['ab...']],
  ['§kab§cc§lde§r f', ['..', '... #FF5555', ' f']],
  ['§lBold§o word', ['Bold word']],
  ['§za §A §', ['§za §A §']],
  ['§§a', ['§']],
  ['§cconstructor§r fell', ['constructor #FF5555', ' fell']],
  ['', ['']],
])('the formatting codes of "%s"', (text, segments) => {
  const shown = parseFormattingCodes(text).map(({ text: part, colors }) =>
    colors ? `${part} ${colors.foreground}` : part,
  );
  expect(shown).toEqual(segments);
});

const styleOf = (selector: string) => getComputedStyle(document.querySelector(selector) as Element);

test('a coded text follows its value, in one line of text and coloured spans', () => {
  const message = createFacet({ initialValue: '§cSteve§r was slain' });
  showScreen(<Text.FormattingCodes type="body">{message}</Text.FormattingCodes>);
  const paragraph = find('p');
  const [name, rest] = paragraph.childNodes;
  expect([name?.nodeName, rest?.nodeName, paragraph.textContent]).toEqual([
    'SPAN',
    '#text',
    'Steve was slain',
  ]);
  expect(styleOf('p span').color).toBe('rgb(255, 85, 85)');
  expect(styleOf('p').display).toBe('block');
  // Markup in a value has to end up as escaped text, and the closing `§r` must leave no empty node
  // behind.
  message.set('<b>§r');
  expect(paragraph.innerHTML).toBe('&lt;b&gt;');
});

test('a text takes its style from its settings and its colour from its role', () => {
  const text = createFacet({ initialValue: 'old' });
  const type = createFacet<TextType>({ initialValue: 'captionTiny' });
  showScreen(
    <RoleProvider role="neutral20">
      <Text type="subtitle1" className="light" fontWeight={Text.FontWeight.Normal}>
        {text}
      </Text>
      <Text type="paragraphs" role="neutral" variant="dimmest">
        dim
      </Text>
      <Text type={type} tag="span">
        growing
      </Text>
    </RoleProvider>,
  );
  // This text names no role and so gets the provider's; the `p` below sets its own role and
  // variant.
  expect([styleOf('.light').fontWeight, styleOf('.light').color]).toEqual(['400', 'rgb(30, 30, 31)']);
  expect(styleOf('p').color).toBe('rgb(177, 178, 181)');
  text.set('new');
  expect(document.querySelector('.light')?.textContent).toBe('new');
  const size = () => Number.parseFloat(styleOf('span').fontSize);
  const before = size();
  type.set('header2');
  // A ratio of the sizes after and before, so no absolute pixel size is fixed here.
  expect(size() / before).toBeCloseTo(4.8);
});
