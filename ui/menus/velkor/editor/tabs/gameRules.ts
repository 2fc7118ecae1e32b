/*
 * Gives the editor one shape of game rules and one way to change them, whichever of two sources is
 * in use. The useVelkorsWorldBackend flag decides for reading and writing alike, so a change goes
 * to the source that the rules are read from. With the backend each changed rule becomes a command
 * of its own; without it the change is written into the advanced world settings.
 */
import { useWorldSettingsData } from '#menus/worlds/page/worldSettingsData';
import type { GameRuleChange, GameRules } from '#menus/worlds/tabs/advanced/gameRuleFields';
import {
  type VelkorsWorldEditorGameRulesCommandsData,
  type VelkorsWorldEditorGameRulesQueriesData,
  velkorsWorldEditorGameRulesCommandsFacet,
  velkorsWorldEditorGameRulesQueriesFacet,
  worldVelkorEditorQueriesFacet,
} from '#runtime/catalogue/velkorWorlds';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';

/**
 * The backend says fireSpreads where the fields say firesSpreads; the other names agree and pass
 * through.
 */
const fromBackend = ({ fireSpreads, ...rules }: VelkorsWorldEditorGameRulesQueriesData): GameRules => ({
  ...rules,
  firesSpreads: fireSpreads,
});

/**
 * The two numbers are left out because they are not switches and sendGameRule treats each by
 * itself.
 */
type Rule = Exclude<keyof GameRuleChange, 'respawnRadius' | 'sleepSkipNightPercent'>;

/**
 * The satisfies clause makes the compiler demand a setter for each switch, so a new rule cannot be
 * forgotten here.
 */
const switchSetters = {
  showCoordinates: 'setShowCoordinates',
  showDaysPlayed: 'setShowDaysPlayed',
  recipesUnlock: 'setRecipesUnlock',
  firesSpreads: 'setFireSpreads',
  tntExplodes: 'setTNTExplodes',
  mobLoot: 'setMobsDropLoot',
  naturalRegeneration: 'setNaturalRegeneration',
  tileDrops: 'setTileDrops',
  sleepSkipNight: 'setSleepSkipNight',
  immediateRespawn: 'setImmediateRespawn',
  respawnBlocksExplode: 'setRespawnBlocksExplode',
} as const satisfies Record<Rule, keyof VelkorsWorldEditorGameRulesCommandsData>;

/** Sends a changed rule by its own command; a number that is only half typed stays here. */
export function sendGameRule(
  commands: VelkorsWorldEditorGameRulesCommandsData,
  { respawnRadius, sleepSkipNightPercent, ...switches }: GameRuleChange,
): void {
  // Only the rules present in the change are sent: { tntExplodes: false } calls
  // setTNTExplodes(false) and nothing else.
  for (const [rule, isOn] of Object.entries(switches)) commands[switchSetters[rule as Rule]](isOn);
  // Compared with undefined and not tested for truth, so that 0 percent is sent too.
  if (sleepSkipNightPercent !== undefined) commands.setSleepSkipNightPercent(sleepSkipNightPercent);
  // The radius arrives as text: "12" is sent as 12, while text that does not begin with a number
  // gives NaN and sends nothing.
  const radius = Number.parseInt(respawnRadius ?? '', 10);
  if (!Number.isNaN(radius)) commands.setRespawnRadius(radius);
}

/** The rules of the Velkor's world, from wherever the editor takes them now, and the command to change them. */
export function useVelkorGameRules() {
  const editor = useSharedFacet(worldVelkorEditorQueriesFacet);
  const advanced = useFacetMap((world) => world.advanced, [], [useWorldSettingsData()]);
  const change = useFacetCallback(
    ({ useVelkorsWorldBackend }, settings, commands) =>
      (rule: GameRuleChange) => {
        // The local branch writes into the settings object itself and keeps the radius as typed,
        // without parsing it.
        if (useVelkorsWorldBackend) sendGameRule(commands, rule);
        else Object.assign(settings, rule);
      },
    [],
    [editor, advanced, useSharedFacet(velkorsWorldEditorGameRulesCommandsFacet)],
  );
  const rules = useFacetMap(
    ({ useVelkorsWorldBackend }, settings, backend): GameRules =>
      useVelkorsWorldBackend ? fromBackend(backend) : settings,
    [],
    [editor, advanced, useSharedFacet(velkorsWorldEditorGameRulesQueriesFacet)],
  );
  return { rules, change };
}
