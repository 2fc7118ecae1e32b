import { drawSheet, type Picture } from './canvas';

/** All but those whose drawings take their colours later. */
const sheets = import.meta.glob<string>(
  ['./*.txt', '!./glyphParts.txt', '!./characterParts.txt', '!./letterParts.txt'],
  {
    query: '?raw',
    import: 'default',
    eager: true,
  },
);

const drawn = Object.entries(sheets).map(([file, text]) => [file, drawSheet(text)] as const);

const drawings: Readonly<Record<string, Picture>> = Object.assign({}, ...drawn.map(([, sheet]) => sheet));

/** The drawings that are files of their own. */
export const drawnFiles: Readonly<Record<string, Picture>> = Object.assign(
  {},
  ...drawn.filter(([file]) => !file.endsWith('Parts.txt')).map(([, sheet]) => sheet),
);

/** A drawing of any sheet, to put other pictures together. */
export function part(name: string): Picture {
  const drawing = drawings[name];
  if (!drawing) throw new Error(`Nothing is drawn under the name "${name}"`);
  return drawing;
}
