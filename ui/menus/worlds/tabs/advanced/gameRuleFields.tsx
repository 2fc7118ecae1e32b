/*
 * Draws the game rules of a world as switches, a slider for sleeping players and a field for the
 * respawn radius. All rules come in as one facet, from which each control maps its own value.
 * Every change goes out through one callback, as an object that holds just the changed rule.
 * Nothing is kept here, so the owner of the facet has to take the change in.
 */
import { useContext } from 'react';
import { WorldSettingsMode } from '#menus/shared/worldSettingsMode';
import { DeferredMount } from '#runtime/facets/deferredMount';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useTranslation } from '#runtime/services/translation';
import { SettingSwitch, type SettingSwitchProps } from '../../fields/settingSwitch';
import { useIsUsingTemplate } from '../../page/worldSettingsData';
import { WorldSettingsModeContext } from '../../page/worldSettingsMode';
import { RespawnRadiusField } from './respawnRadiusField';
import { SleepPercentSlider } from './sleepPercentSlider';

/** The rules that are on or off. */
interface RuleSwitches {
  readonly showCoordinates: boolean;
  readonly showDaysPlayed: boolean;
  readonly recipesUnlock: boolean;
  readonly firesSpreads: boolean;
  readonly tntExplodes: boolean;
  readonly mobLoot: boolean;
  readonly naturalRegeneration: boolean;
  readonly tileDrops: boolean;
  readonly sleepSkipNight: boolean;
  readonly immediateRespawn: boolean;
  readonly respawnBlocksExplode: boolean;
}

export interface GameRules extends RuleSwitches {
  readonly sleepSkipNightPercent: number;
  readonly respawnRadius: number;
}

/**
 * A control sends its own rule alone, such as `{ tntExplodes: false }`. The radius is text here
 * but a number in `GameRules`, so a change has to be converted before it can be merged into the
 * rules.
 */
export interface GameRuleChange extends Partial<RuleSwitches> {
  readonly sleepSkipNightPercent?: number;
  /** The digits as the player has typed them. */
  readonly respawnRadius?: string;
}

interface GameRulesProps {
  rules: Facet<GameRules>;
  onChange(change: GameRuleChange): void;
}

interface RuleSwitchProps extends GameRulesProps, Pick<SettingSwitchProps, 'explainsWhenOn' | 'disabled'> {
  /**
   * Limited to the boolean rules, so the percentage and the radius can't be given to a switch. It
   * picks the value to read and is also the key of the change sent out.
   */
  name: keyof RuleSwitches;
  /** Begins the keys of its texts, if its name doesn't. */
  texts?: string;
}

/**
 * Without `texts`, the rule "tntExplodes" takes its texts from keys that begin with
 * ".tntExplodes". The sleep rule passes ".sleepToSkipNight", because its keys differ from its
 * name.
 */
function RuleSwitch({
  rules,
  onChange,
  name,
  texts = `.${name}`,
  explainsWhenOn = false,
  ...control
}: RuleSwitchProps) {
  const { t } = useTranslation('CreateNewWorld.advanced');
  // In this mode every rule switch explains itself when on, even those that don't ask for it.
  const isOnVelkor = useContext(WorldSettingsModeContext) === WorldSettingsMode.EDIT_VELKOR;
  // The mapping reads `name` from outside, so it has to be listed as a dependency.
  const isOn = useFacetMap((all) => all[name], [name], [rules]);
  return (
    <DeferredMount>
      <SettingSwitch
        {...control}
        t={t}
        texts={texts}
        value={isOn}
        explainsWhenOn={explainsWhenOn || isOnVelkor}
        onChange={(value) => onChange({ [name]: value })}
      />
    </DeferredMount>
  );
}

/** The rules that hold in every kind of world. */
export function GameRuleFields(world: GameRulesProps) {
  // The props stay together as `world` to be spread into each switch; the slider and the radius
  // field need them singly, to map a value and name the change.
  const { rules, onChange } = world;
  const isUsingTemplate = useIsUsingTemplate();
  // The slider follows the sleep switch above it and is disabled while that is off. Use of a
  // template is passed on to just two controls, the immediate respawn and the respawn radius.
  return (
    <>
      <RuleSwitch {...world} name="showCoordinates" />
      <RuleSwitch {...world} name="showDaysPlayed" />
      {useFeatureFlag('zodired.settings.unlockRecipes') && <RuleSwitch {...world} name="recipesUnlock" />}
      <RuleSwitch {...world} name="firesSpreads" explainsWhenOn />
      <RuleSwitch {...world} name="tntExplodes" explainsWhenOn />
      <RuleSwitch {...world} name="mobLoot" />
      <RuleSwitch {...world} name="naturalRegeneration" />
      <RuleSwitch {...world} name="tileDrops" />
      <RuleSwitch {...world} name="sleepSkipNight" texts=".sleepToSkipNight" explainsWhenOn />
      <DeferredMount>
        <SleepPercentSlider
          value={useFacetMap(({ sleepSkipNightPercent }) => sleepSkipNightPercent, [], [rules])}
          disabled={useFacetMap(({ sleepSkipNight }) => !sleepSkipNight, [], [rules])}
          onChange={(sleepSkipNightPercent) => onChange({ sleepSkipNightPercent })}
        />
      </DeferredMount>
      <RuleSwitch {...world} name="immediateRespawn" disabled={isUsingTemplate} explainsWhenOn />
      <RuleSwitch {...world} name="respawnBlocksExplode" explainsWhenOn />
      <DeferredMount>
        <RespawnRadiusField
          value={useFacetMap(({ respawnRadius }) => respawnRadius, [], [rules])}
          disabled={isUsingTemplate}
          onChange={(respawnRadius) => onChange({ respawnRadius })}
        />
      </DeferredMount>
    </>
  );
}
