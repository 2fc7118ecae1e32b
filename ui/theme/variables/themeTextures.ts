import { velkorsCollection } from '../collections/velkors';
import { zodiredCollection } from '../collections/zodired';
import type { ColorRole, LightingEffectType, State } from '../tokens/vocabulary';
import { type FlatMode, flattenThemeTokens } from './flattenTheme';
import { gameplayTheme } from './gameplayTheme';
import type { Box } from './nineSlice';
import { themeVariables } from './themeVariables';

/** What a surface's texture has to show to agree with the same surface drawn from tokens. */
export interface SurfaceColors {
  readonly background: string | undefined;
  readonly border: string | undefined;
  readonly shadow: string | undefined;
  readonly specular: LightingEffectType | undefined;
  /** Given for focused textures only. */
  readonly outline: string | undefined;
}

export interface ThemeTexture {
  /** File name without ".png". */
  readonly name: string;
  /** How many pixels each side needs at least beside the stretched middle. */
  readonly slice?: Box;
  /** Full size in pixels of a texture that is drawn whole. */
  readonly size?: readonly [width: number, height: number];
}

const remPerPixel = 0.2;

function toPixels(lengths: unknown): [number, number] {
  const [width = 0, height = 0] = String(lengths)
    .split(' ')
    .map((length) => Math.round(Number.parseFloat(length) / remPerPixel));
  return [width, height];
}

function describe(values: FlatMode): ThemeTexture[] {
  return Object.entries(values).flatMap(([key, value]): ThemeTexture[] => {
    const name = /\/([^/]+)\.png/.exec(String(value))?.[1];
    if (name === undefined) return [];
    if (key.endsWith('borderImageSource')) {
      const slice = String(values[key.replace(/Source$/, 'Slice')])
        .split(' ')
        .slice(0, 4)
        .map(Number);
      return [{ name, slice: slice as unknown as Box }];
    }
    return [{ name, size: toPixels(values[key.replace(/Image$/, 'Size')]) }];
  });
}

function widest(a: Box, b: Box): Box {
  return [Math.max(a[0], b[0]), Math.max(a[1], b[1]), Math.max(a[2], b[2]), Math.max(a[3], b[3])];
}

function listTextures(): ThemeTexture[] {
  const byName = new Map<string, ThemeTexture>();
  for (const flat of [themeVariables, gameplayTheme].map(flattenThemeTokens)) {
    const modes = Object.values(flat).filter((value) => typeof value === 'object');
    const plain = Object.fromEntries(
      Object.entries(flat).filter(([, value]) => typeof value !== 'object'),
    ) as FlatMode;
    for (const texture of [plain, ...modes].flatMap(describe)) {
      const known = byName.get(texture.name);
      // one picture may be cut in several ways
      const slice = known?.slice && texture.slice ? widest(known.slice, texture.slice) : texture.slice;
      byName.set(texture.name, slice ? { ...texture, slice } : texture);
    }
  }
  return [...byName.values()];
}

/** Each texture of both themes once: the pictures that have to be drawn. */
export const themeTextures: readonly ThemeTexture[] = listTextures();

const roleWords: readonly ColorRole[] = ['neutral', 'primary', 'secondary', 'destructive'];
const stateWords: readonly State[] = ['disabled', 'pressed', 'hovered'];

/** The token colours of the surface that a control's texture shows, read off the texture's name. */
export function getSurfaceColors(name: string): SurfaceColors {
  const isVelkors = name.startsWith('velkors');
  const role = isVelkors ? 'primary' : (roleWords.find((word) => name.includes(`_${word}`)) ?? 'neutral80');
  const state = stateWords.find((word) => name.includes(`_${word}`)) ?? 'default';
  const colors = (isVelkors ? velkorsCollection : zodiredCollection).color[role];
  return {
    background: colors?.background?.[state] ?? colors?.background?.default,
    border: colors?.border?.regular?.[state] ?? colors?.border?.regular?.default,
    shadow: colors?.shadow?.[state] ?? colors?.shadow?.default,
    specular: colors?.specular?.[state] ?? colors?.specular?.default,
    outline: name.includes('_focused') ? colors?.outline?.default : undefined,
  };
}
