import { register, Tags, type Test } from '@brickmoor/server-gametest';
import {
  breedGoats,
  breedSniffers,
  seatParrot,
  tameParrot,
  temptSniffer,
  useSpawnEgg,
} from './mobTests/animals';
import { dropExperience, dropItems, hitArmadillo, provokePolarBear } from './mobTests/fights';

const UNIVERSAL = 'generic:universal';
const UNIVERSAL20x5 = 'generic:universal_20x5';

const eggNeutralMobList = ['bat', 'parrot', 'polar_bear', 'spider', 'goat', 'armadillo'];

const tests: readonly (readonly [
  name: string,
  maxTicks: number,
  structure: string,
  body: (test: Test) => void,
])[] = [
  ...eggNeutralMobList.map((mob) => [`use_spawn_egg_${mob}`, 20, UNIVERSAL, useSpawnEgg(mob)] as const),
  ['parrot_taming', 100, UNIVERSAL, tameParrot],
  ['breeding_sniffer', 200, UNIVERSAL, breedSniffers],
  ['breeding_goat', 230, UNIVERSAL, breedGoats],
  ['armadillo_rollup_state', 40, UNIVERSAL, hitArmadillo],
  ['spider_xp_drop', 45, UNIVERSAL, dropExperience('spider')],
  ['parrot_xp_drop', 45, UNIVERSAL, dropExperience('parrot')],
  ['parrot_item_drop', 40, UNIVERSAL, dropItems('parrot', 'brickmoor:feather')],
  ['spider_item_drop', 40, UNIVERSAL, dropItems('spider', 'brickmoor:string', 'brickmoor:spider_eye')],
  ['polar_bear_neutral_until_attacked', 100, UNIVERSAL, provokePolarBear],
  ['parrot_tamed_sit', 200, UNIVERSAL20x5, seatParrot],
  ['sniffer_tempted', 200, UNIVERSAL20x5, temptSniffer],
];
for (const [name, maxTicks, structure, body] of tests) {
  register('zq_vg_rc', name, body).maxTicks(maxTicks).structureName(structure).tag(Tags.suiteDefault);
}
