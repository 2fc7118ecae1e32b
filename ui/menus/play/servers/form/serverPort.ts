export const defaultServerPort = 19132;
export const maxServerPort = 65535;

type Correction = readonly [text: string, reason: '.serverPortNotWithinRange' | '.serverPortInvalidValue'];

/** The port that takes the place of one that can't be; undefined for a possible one. */
export function correctPort(text: string): Correction | undefined {
  if (!/^\d+$/.test(text)) return [`${defaultServerPort}`, '.serverPortInvalidValue'];
  return Number(text) > maxServerPort ? [`${maxServerPort}`, '.serverPortNotWithinRange'] : undefined;
}
