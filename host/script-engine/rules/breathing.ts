import type { BlockPermutation } from '../server/blockPermutation';
import type { Entity } from '../server/entity';
import { floor } from '../server/vector';
import type { Rule } from './rule';

const WATER_BREATHERS = new Set([
  'axolotl',
  'drowned',
  'husk',
  'iron_golem',
  'salmon',
  'squid',
  'tropicalfish',
  'turtle',
  'zombie',
]);

/** How high the eyes are, as a part of the body's height. */
const EYES = 0.85;

/** Ticks between two hurts of who has no air. */
const GASP = 20;
const DROWNING_DAMAGE = 2;

/** Air ticks that a breath brings back each tick. */
const INHALED = 4;

const blockAtEyes = ({ dimension, location, type }: Entity): BlockPermutation =>
  dimension.permutationAt(floor({ ...location, y: location.y + type.height * EYES }));

const hasEyesUnderWater = (entity: Entity): boolean =>
  /water|bubble_column/.test(blockAtEyes(entity).type.id);

const breathesUnderWater = (entity: Entity): boolean =>
  entity.effectLevel('water_breathing') > 0 || entity.effectLevel('conduit_power') > 0;

/** Air that runs out under water, and that is not there at all in stone. */
export const breathing: Rule = {
  entityCreated(entity) {
    if (entity.type.health === undefined || entity.hasComponent('breathable')) return;
    entity.addComponent('breathable', {
      breathesSolids: entity.kind === 'silverfish',
      breathesWater: WATER_BREATHERS.has(entity.kind),
    });
  },

  tick({ entities }) {
    for (const entity of entities) {
      const breath = entity.isPresent ? entity.getComponent('breathable') : undefined;
      if (!breath) continue;
      if (!breath.breathesSolids && blockAtEyes(entity).isConductor) {
        entity.applyDamage(1, { cause: 'suffocation' });
      }
      if (breath.breathesWater || breathesUnderWater(entity) || !hasEyesUnderWater(entity)) {
        breath.airSupply = Math.min(breath.airSupply + INHALED, breath.totalSupply * 20);
        continue;
      }
      breath.airSupply -= 1;
      if (breath.airSupply > -GASP) continue;
      breath.airSupply = 0;
      entity.applyDamage(DROWNING_DAMAGE, { cause: 'drowning' });
    }
  },
};
