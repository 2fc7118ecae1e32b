import classicFlat from '#assets/preset-ClassicFlat.png';
import desert from '#assets/preset-Desert.png';
import overworld from '#assets/preset-Overworld.png';
import snowyKingdom from '#assets/preset-SnowyKingdom.png';
import theVoid from '#assets/preset-TheVoid.png';
import tunnelersDream from '#assets/preset-TunnelersDream.png';
import waterWorld from '#assets/preset-WaterWorld.png';

interface FlatWorldPresetChoice {
  /** As the world has it. */
  id: string;
  /** Key of its name. */
  label: string;
  /** What such a world looks like. */
  image: string;
}

const classic: FlatWorldPresetChoice = {
  id: 'ClassicFlat',
  label: '.preset.classicFlat',
  image: classicFlat,
};

/** In the order of the menu. */
export const flatWorldPresets: readonly FlatWorldPresetChoice[] = [
  classic,
  { id: 'TunnelersDream', label: '.preset.tunnelersDream', image: tunnelersDream },
  { id: 'WaterWorld', label: '.preset.waterWorld', image: waterWorld },
  { id: 'Overworld', label: '.preset.overworld', image: overworld },
  { id: 'SnowyKingdom', label: '.preset.snowyKingdom', image: snowyKingdom },
  { id: 'BottomlessPit', label: '.preset.bottomlessPit', image: classicFlat },
  { id: 'Desert', label: '.preset.desert', image: desert },
  { id: 'RedstoneReady', label: '.preset.redstoneReady', image: desert },
  { id: 'TheVoid', label: '.preset.theVoid', image: theVoid },
];

export const CLASSIC_PRESET = classic.id;
export const VOID_PRESET = 'TheVoid';

/** The picture of a preset, empty for one that the page doesn't know. */
export function presetImage(preset: string): string {
  const id = preset || CLASSIC_PRESET;
  return flatWorldPresets.find((each) => each.id === id)?.image ?? '';
}
