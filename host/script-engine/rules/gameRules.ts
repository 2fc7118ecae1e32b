import { animalProducts } from './animalProducts';
import { armadillos } from './armadillos';
import { bartering } from './bartering';
import { breathing } from './breathing';
import { breeding } from './breeding';
import { buckets } from './buckets';
import { burning } from './burning';
import { buttons } from './buttons';
import { combat } from './combat';
import { commandBlocks } from './commandBlocks';
import { commands } from './commands';
import { componentData } from './componentData';
import { crafting } from './crafting';
import { damage } from './damage';
import { displays } from './displays';
import { dripstone } from './dripstone';
import { effects } from './effects';
import { entityEvents } from './entityEvents';
import { explosions } from './explosions';
import { following } from './following';
import { hazards } from './hazards';
import { healing } from './healing';
import { hunting } from './hunting';
import { leashing } from './leashing';
import { liquids } from './liquids';
import { loot } from './loot';
import { mining } from './mining';
import { motion } from './motion';
import { pickup } from './pickup';
import { pistons } from './pistons';
import { placing } from './placing';
import { redstone } from './redstone';
import { riding } from './riding';
import type { Rule } from './rule';
import { spawnEggs } from './spawnEggs';
import { taming } from './taming';
import { toolUse } from './toolUse';
import { wearing } from './wearing';

/** Asked in this order: what is special comes before what is general. */
export const gameRules: readonly Rule[] = [
  riding,
  taming,
  componentData,
  entityEvents,
  leashing,
  buckets,
  liquids,
  spawnEggs,
  wearing,
  animalProducts,
  breeding,
  bartering,
  following,
  hunting,
  armadillos,
  effects,
  healing,
  breathing,
  hazards,
  burning,
  motion,
  combat,
  damage,
  explosions,
  mining,
  displays,
  placing,
  toolUse,
  loot,
  pickup,
  commands,
  crafting,
  commandBlocks,
  buttons,
  pistons,
  dripstone,
  redstone,
];
