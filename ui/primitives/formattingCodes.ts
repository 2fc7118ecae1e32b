import type { RefObject } from 'react';
import { useFacetLayoutEffect } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';

interface FormattingColors {
  readonly foreground: string;
  /** The colour of the shadow. */
  readonly background: string;
}

const colors = (foreground: string, background: string): FormattingColors => ({ foreground, background });

/** The colours that the game's texts switch to by a section sign and a letter. */
export const formattingColorCodes: Readonly<Record<string, FormattingColors>> = {
  '§0': colors('#000000', '#000000'),
  '§1': colors('#0000AA', '#00002A'),
  '§2': colors('#00AA00', '#002A00'),
  '§3': colors('#00AAAA', '#002A2A'),
  '§4': colors('#AA0000', '#2A0000'),
  '§5': colors('#AA00AA', '#2A002A'),
  '§6': colors('#FFAA00', '#402A00'),
  '§7': colors('#AAAAAA', '#2A2A2A'),
  '§8': colors('#555555', '#151515'),
  '§9': colors('#5555FF', '#15153F'),
  '§a': colors('#55FF55', '#153F15'),
  '§b': colors('#55FFFF', '#153F3F'),
  '§c': colors('#FF5555', '#3F1515'),
  '§d': colors('#FF55FF', '#3F153F'),
  '§e': colors('#FFFF55', '#3F3F15'),
  '§f': colors('#FFFFFF', '#3F3F3F'),
  '§g': colors('#DDD605', '#373501'),
  '§h': colors('#E3D4D1', '#383534'),
  '§i': colors('#CECACA', '#333232'),
  '§j': colors('#443A3B', '#110E0E'),
  '§m': colors('#971607', '#250501'),
  '§n': colors('#B4684D', '#2D1A13'),
  '§p': colors('#DEB12D', '#372C0B'),
  '§q': colors('#47A036', '#04280D'),
  '§s': colors('#2CBAA8', '#0B2E2A'),
  '§t': colors('#21497B', '#08121E'),
  '§u': colors('#9A5CC6', '#261731'),
};

const OBFUSCATE = '§k';
const RESET = '§r';
/** Bold and italic in the game's own texts; shown plain here. */
const IGNORED = ['§l', '§o'];

const codePattern = new RegExp(
  `(${[...Object.keys(formattingColorCodes), OBFUSCATE, RESET, ...IGNORED].join('|')})`,
);

interface FormattedSegment {
  text: string;
  colors?: FormattingColors;
}

/** Cuts a text with formatting codes into pieces of one colour each. */
export function parseFormattingCodes(text: string): FormattedSegment[] {
  const parts = text.split(codePattern);
  if (parts.length === 1) return [{ text }];
  let segment: FormattedSegment = { text: '' };
  const segments = [segment];
  let isObfuscated = false;
  for (const [index, part] of parts.entries()) {
    const isCode = index % 2 === 1;
    if (!isCode) segment.text += isObfuscated ? part.replace(/./gsu, '.') : part;
    else if (part === OBFUSCATE) isObfuscated = true;
    else if (!IGNORED.includes(part)) {
      if (part === RESET) isObfuscated = false;
      segment = { text: '', colors: formattingColorCodes[part] };
      segments.push(segment);
    }
  }
  return segments.filter((piece) => piece.text !== '');
}

/** For texts that are read aloud. */
export const removeFormattingCodes = (text: string): string =>
  parseFormattingCodes(text)
    .map((segment) => segment.text)
    .join('');

function createSegmentNode({ text, colors }: FormattedSegment): ChildNode {
  if (!colors) return document.createTextNode(text);
  const span = document.createElement('span');
  span.style.color = colors.foreground;
  span.style.textShadow = `0.2rem 0.2rem 0rem ${colors.background}`;
  span.textContent = text;
  return span;
}

/** Fills the element with the text, its formatting codes turned into colours. */
export function useFormattingCodes(elementRef: RefObject<HTMLElement | null>, text: Facet<string>): void {
  useFacetLayoutEffect(
    (current) => {
      const nodes = parseFormattingCodes(String(current)).map(createSegmentNode);
      // the game's runtime puts text and spans into one line only when told to
      elementRef.current?.setAttribute('cohinline', '');
      elementRef.current?.append(...nodes);
      return () => {
        for (const node of nodes) node.remove();
      };
    },
    [elementRef],
    [text],
  );
}
