import { Switch, type SwitchProps } from '#kit/controls/switches/switch';
import type { ScopedTranslate } from '#runtime/services/translation';

export interface SettingSwitchProps extends Omit<SwitchProps, 'title' | 'description'> {
  t: ScopedTranslate;
  /** Begins the keys of the title and of the description: ".mobLoot" for ".mobLootTitle". */
  texts: string;
  /** Reads the description again once the player has switched it on. */
  explainsWhenOn?: boolean;
}

/** One of many settings that are on or off: a tab is a table of them. */
export function SettingSwitch({ t, texts, explainsWhenOn = false, ...control }: SettingSwitchProps) {
  const description = t(`${texts}Description`);
  return (
    <Switch
      title={t(`${texts}Title`)}
      description={description}
      onNarrationText={explainsWhenOn ? description : undefined}
      {...control}
    />
  );
}
