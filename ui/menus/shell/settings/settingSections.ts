import { type SettingEntry, SettingType } from '#runtime/catalogue/settings';

/** Each text begins a section. What stands before the first belongs to none, and isn't shown. */
export function sectionsOf(settings: readonly SettingEntry[]): SettingEntry[][] {
  const sections: SettingEntry[][] = [];
  for (const entry of settings) {
    if (entry.type === SettingType.Text) sections.push([entry]);
    else sections.at(-1)?.push(entry);
  }
  return sections;
}
