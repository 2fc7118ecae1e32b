import './scripts/Effects';
import './scripts/Redstone';
import './scripts/BVT_gametests';
import './scripts/Crafting_gametests';
import './scripts/Mining_gametests';
import './scripts/RC_Gameplay/Mobs_gametests';
import './scripts/RC_Gameplay/Armour_gametests';
import { system } from '@brickmoor/server';

// A run of all tests is long enough for the watchdog to end the pack's scripts.
system.beforeEvents.watchdogTerminate.subscribe((event) => {
  event.cancel = true;
});
