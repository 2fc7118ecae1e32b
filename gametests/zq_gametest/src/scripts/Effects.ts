import { register, Tags } from '@brickmoor/server-gametest';
import { BrickmoorEffectTypes } from '@brickmoor/zodired-data-wrapper';
import { conduitPowerWaterBreathing, waterBreathing } from './effectTests/breathing';
import { blindnessCritical, invisibility, resistance, strength, weakness } from './effectTests/combat';
import {
  absorption,
  fatalPoison,
  fireResistance,
  healthBoost,
  instantDamage,
  instantHealth,
  poison,
  regeneration,
  wither,
} from './effectTests/health';
import { jumpBoostHeight, levitation, slowFalling } from './effectTests/heights';
import { conduitPowerMiningSpeed, haste, miningFatigue, slowness, speed } from './effectTests/races';
import { removalByMilk } from './effectTests/removal';
import { registerTests } from './registerTests';

const RACETRACK = 'generic:racetrack';
const UNIVERSAL3x3 = 'generic:universal3x3';
const UNIVERSAL5x5HIGH = 'generic:universal5x5high';
const WATERTANK = 'generic:watertank';

const tags = ['effect', Tags.suiteDefault];

registerTests(register, 'zq', tags, [
  ['effect_absorption', UNIVERSAL3x3, 10, absorption],
  ['effect_blindness_critical', UNIVERSAL5x5HIGH, 20, blindnessCritical],
  ['effect_conduit_power_water_breathing', WATERTANK, 40, conduitPowerWaterBreathing],
  ['effect_conduit_power_mining_speed', WATERTANK, 60, conduitPowerMiningSpeed],
  ['effect_fatal_poison', UNIVERSAL3x3, 60, fatalPoison],
  ['effect_fire_resistance', UNIVERSAL3x3, 20, fireResistance],
  ['effect_haste', UNIVERSAL3x3, 20, haste],
  ['effect_health_boost', UNIVERSAL3x3, 120, healthBoost],
  ['effect_instant_damage', UNIVERSAL3x3, 20, instantDamage],
  ['effect_instant_health', UNIVERSAL3x3, 10, instantHealth],
]);

register('zq', 'effect_invisibility', invisibility)
  .structureName(RACETRACK)
  .maxTicks(100)
  .padding(10)
  .required(false)
  .tag('effect')
  .tag('suite:broken');

registerTests(register, 'zq', tags, [
  ['effect_jump_boost_height', UNIVERSAL5x5HIGH, 20, jumpBoostHeight],
  ['effect_levitation', UNIVERSAL5x5HIGH, 40, levitation],
  ['effect_mining_fatigue', UNIVERSAL3x3, 120, miningFatigue],
  ['effect_poison', UNIVERSAL3x3, 70, poison],
  ['effect_regeneration', UNIVERSAL3x3, 50, regeneration],
  ['effect_resistance', UNIVERSAL3x3, 20, resistance],
  ['effect_slowness', RACETRACK, 100, slowness],
  ['effect_slow_falling', UNIVERSAL5x5HIGH, 80, slowFalling],
  ['effect_speed', RACETRACK, 100, speed],
  ['effect_strength', UNIVERSAL3x3, 10, strength],
  ['effect_water_breathing', WATERTANK, 40, waterBreathing],
  ['effect_weakness', UNIVERSAL3x3, 20, weakness],
  ['effect_wither', UNIVERSAL3x3, 100, wither],
]);

/** Milk can't take away what has already worked. */
const exclusionArray = ['empty', 'instant_damage', 'instant_health'];

const allEffects = Object.values(BrickmoorEffectTypes)
  .map((id) => id.split(':')[1] ?? '')
  .filter((name) => !exclusionArray.includes(name))
  .sort();

registerTests(
  register,
  'zq',
  ['effect_removal', Tags.suiteDefault],
  allEffects.map((name) => [`removal_${name}`, UNIVERSAL3x3, 40, removalByMilk(name)]),
);
