/** What a comparator reads off a jukebox, by the disc's name. */
export const RECORD_POWERS: Readonly<Record<string, number>> = {
  13: 1,
  cat: 2,
  blocks: 3,
  chirp: 4,
  far: 5,
  mall: 6,
  mellohi: 7,
  stal: 8,
  strad: 9,
  ward: 10,
  11: 11,
  wait: 12,
  pigstep: 13,
  otherside: 14,
  relic: 14,
  5: 15,
};
