import { register, Tags, type Test } from '@brickmoor/server-gametest';
import { configure } from '../../../../shared/configure';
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

const add = (name: string, maxTicks: number, body: (test: Test) => void, structure = UNIVERSAL): void =>
  configure(register('zq_vg_rc', name, body), { maxTicks, structure }, Tags.suiteDefault);

for (const mob of eggNeutralMobList) add(`use_spawn_egg_${mob}`, 20, useSpawnEgg(mob));
add('parrot_taming', 100, tameParrot);
add('breeding_sniffer', 200, breedSniffers);
add('breeding_goat', 230, breedGoats);
add('armadillo_rollup_state', 40, hitArmadillo);
add('spider_xp_drop', 45, dropExperience('spider'));
add('parrot_xp_drop', 45, dropExperience('parrot'));
add('parrot_item_drop', 40, dropItems('parrot', 'brickmoor:feather'));
add('spider_item_drop', 40, dropItems('spider', 'brickmoor:string', 'brickmoor:spider_eye'));
add('polar_bear_neutral_until_attacked', 100, provokePolarBear);
add('parrot_tamed_sit', 200, seatParrot, UNIVERSAL20x5);
add('sniffer_tempted', 200, temptSniffer, UNIVERSAL20x5);
