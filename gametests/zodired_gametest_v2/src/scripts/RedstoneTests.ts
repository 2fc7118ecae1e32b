import { TicksPerSecond } from '@brickmoor/server';
import { register, Tags, type Test } from '@brickmoor/server-gametest';
import { configure, type TestOptions } from '../../../shared/configure';
import { pairLevels } from './redstoneTests/comparatorLogic';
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

const add = (name: string, body: (test: Test) => void, options: TestOptions = {}): void =>
  configure(register('RedstoneTests', name, body), options, Tags.suiteDefault);

add('itemframe_override_trevane', itemFrameOverride);
add('comparator_container_trevane', comparatorContainer, {
  structure: 'RedstoneTests:comparator_container',
});
add('wireredirect_nonconductor_trevane', redirectByNonconductor);
add('repeater_regeneration', repeaterRegeneration);
add('repeater_lock', repeaterLock);
add('torch_monostable_trevane', torchMonostable, { setupTicks: 2 });
add('wire_redirect_trevane', wireRedirect);
add('observer_clock_trevane', (test) => observerClock(test, true), {
  structure: 'RedstoneTests:observer_clock',
});
add('repeater_delay_lines_trevane', repeaterDelayLines, {
  structure: 'RedstoneTests:repeater_delay_lines',
});
add('repeater_clock_trevane', repeaterClock, { structure: 'RedstoneTests:repeater_clock', maxTicks: 80 });
add('rs_latch_trevane', latch);
add('repeater_delay_trevane', repeaterDelay, { maxTicks: TicksPerSecond * 10 });
add('dust_loop_depowering_trevane', dustLoopDepowering);
add('lever_power', leverPower);
add('dust_propagation_trevane', dustPropagation);
add('torch_nand', nandGate);
add(
  'comparator_logic',
  pairLevels(4, (main, side) => (main >= side ? main : 0)),
  { maxTicks: TicksPerSecond * 60 },
);
add(
  'subtractor_logic',
  pairLevels(3, (main, side) => Math.max(main - side, 0)),
  { maxTicks: TicksPerSecond * 60 },
);
