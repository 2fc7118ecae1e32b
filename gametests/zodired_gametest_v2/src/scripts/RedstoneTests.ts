/*
 * Registers the redstone suite; the circuits' test bodies live in the redstoneTests modules, and
 * this code only ties each to a name, a structure and its limits. A test whose structure shares
 * its name goes through add. The others call register themselves, either to name a structure or to
 * change the timing.
 */
import { TicksPerSecond } from '@brickmoor/server';
import { register, Tags, type Test } from '@brickmoor/server-gametest';
import { comparatorLogic, subtractorLogic } from './redstoneTests/comparatorLogic';
import { dustLoopDepowering, dustPropagation, leverPower } from './redstoneTests/powerLevels';
import {
  repeaterClock,
  repeaterDelay,
  repeaterDelayLines,
  repeaterLock,
  repeaterRegeneration,
} from './redstoneTests/repeaters';
import { latch, nandGate, observerClock, torchMonostable } from './redstoneTests/torches';
import {
  comparatorContainer,
  itemFrameOverride,
  redirectByNonconductor,
  wireRedirect,
} from './redstoneTests/wires';

/** A test in the structure that bears its name. */
const add = (name: string, body: (test: Test) => void): void => {
  register('RedstoneTests', name, body).tag(Tags.suiteDefault);
};

add('itemframe_override_trevane', itemFrameOverride);
// The test name ends in '_trevane' and the structure name does not, so the lookup by test name
// would miss it and the structure has to be given.
register('RedstoneTests', 'comparator_container_trevane', comparatorContainer)
  .structureName('RedstoneTests:comparator_container')
  .tag(Tags.suiteDefault);
add('wireredirect_nonconductor_trevane', redirectByNonconductor);
add('repeater_regeneration', repeaterRegeneration);
add('repeater_lock', repeaterLock);
// The body starts two ticks later than it would otherwise, which lets the freshly placed circuit
// settle.
register('RedstoneTests', 'torch_monostable_trevane', torchMonostable).setupTicks(2).tag(Tags.suiteDefault);
add('wire_redirect_trevane', wireRedirect);
// Wrapped in an arrow function because observerClock takes a second argument, which register would
// not supply.
register('RedstoneTests', 'observer_clock_trevane', (test) => observerClock(test, true))
  .structureName('RedstoneTests:observer_clock')
  .tag(Tags.suiteDefault);
register('RedstoneTests', 'repeater_delay_lines_trevane', repeaterDelayLines)
  .structureName('RedstoneTests:repeater_delay_lines')
  .tag(Tags.suiteDefault);
register('RedstoneTests', 'repeater_clock_trevane', repeaterClock)
  .structureName('RedstoneTests:repeater_clock')
  .maxTicks(80)
  .tag(Tags.suiteDefault);
add('rs_latch_trevane', latch);
// Ten seconds, or 200 ticks at the usual 20 ticks a second.
register('RedstoneTests', 'repeater_delay_trevane', repeaterDelay)
  .maxTicks(TicksPerSecond * 10)
  .tag(Tags.suiteDefault);
add('dust_loop_depowering_trevane', dustLoopDepowering);
add('lever_power', leverPower);
add('dust_propagation_trevane', dustPropagation);
add('torch_nand', nandGate);
// The two logic tests have the longest limit in this suite, 60 seconds or 1200 ticks.
register('RedstoneTests', 'comparator_logic', comparatorLogic)
  .maxTicks(TicksPerSecond * 60)
  .tag(Tags.suiteDefault);
register('RedstoneTests', 'subtractor_logic', subtractorLogic)
  .maxTicks(TicksPerSecond * 60)
  .tag(Tags.suiteDefault);
