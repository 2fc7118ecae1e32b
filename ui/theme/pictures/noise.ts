/** A number between 0 and 1 that is always the same for the same place. */
export function noise(seed: number, at: number): number {
  const mixed = Math.imul(at + 1, 0x27d4eb2d) ^ Math.imul(seed + 7, 0x165667b1);
  return ((Math.imul(mixed ^ (mixed >>> 15), 0x2c1b3c6d) >>> 8) & 0xffff) / 0x10000;
}
