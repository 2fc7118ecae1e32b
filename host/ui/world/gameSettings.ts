/*
 * Answers queries for groups of settings and for single settings, and takes changed values back
 * through commands. Both sides work on one clone of the table below, made for each call of
 * `gameSettings`, so the table itself stays as written. The group query gives only ids and types;
 * a query named after the type then gives the whole setting by its id. An update writes into the
 * clone and afterwards has the engine update its queries.
 */
import type { CommandTable } from '#runtime/bridge/hostCommands';
import { SettingState, SettingType } from '#runtime/catalogue/settings';
import type { GameEngine } from '../gameEngine';
import type { Report } from './services';

const { Enabled, Disabled, Hidden } = SettingState;

interface Setting {
  id: string;
  /**
   * The name of a member of `SettingType`, not its value: it forms the name of the query and is
   * turned into the value for the group query.
   */
  type: keyof typeof SettingType;
  name: string;
  /**
   * Left out for an enabled setting; the query by id fills it in.
   */
  state?: SettingState;
  value?: unknown;
  /**
   * Lets an entry carry what its type needs, such as `options`, `min` or `actionLabel`, which the
   * query by id passes on as it is.
   */
  [member: string]: unknown;
}

/**
 * The value of a choice is its place in the list: 'Ada, Bram, Chidi' gives 0, 1 and 2, so a
 * setting with the value 1 starts on Bram.
 */
const choices = (names: string) => names.split(', ').map((label, value) => ({ label, value }));

const settings: Readonly<Record<string, readonly Setting[]>> = {
  audio: [
    { id: 'audio.volumes', type: 'Text', name: 'Volumes', description: 'From silent to loud' },
    { id: 'audio.main', type: 'Number', name: 'Main volume', value: 80, step: 1, min: 0, max: 100 },
    {
      id: 'audio.music',
      type: 'Number',
      name: 'Music',
      value: 0.35,
      valueText: '35 %',
      step: 0.05,
      min: 0,
      max: 1,
    },
    {
      id: 'audio.waves',
      type: 'Boolean',
      name: 'Sound of the sea',
      description: 'Near the coast',
      value: true,
    },
    { id: 'audio.voices', type: 'Text', name: 'Reading aloud' },
    { id: 'audio.reader', type: 'Boolean', name: 'Read the menus aloud', value: false },
    { id: 'audio.voice', type: 'Option', name: 'Voice', value: 1, options: choices('Ada, Bram, Chidi') },
    {
      id: 'audio.speed',
      type: 'Number',
      name: 'Speed',
      value: 1,
      step: 0.25,
      min: 0.5,
      max: 2,
      state: Disabled,
    },
    { id: 'audio.feedback', type: 'Action', name: 'Tell us what you think', actionLabel: 'Open the page' },
  ],
  video: [
    { id: 'video.picture', type: 'Text', name: 'Picture' },
    { id: 'video.distance', type: 'Number', name: 'Render distance', value: 12, step: 1, min: 2, max: 32 },
    {
      id: 'video.frames',
      type: 'Option',
      name: 'Frames a second',
      value: 3,
      options: choices('30, 60, 90, 120, 144, unlimited'),
    },
    { id: 'video.leaves', type: 'Boolean', name: 'Leaves that can be seen through', value: true },
    { id: 'video.driver', type: 'String', name: 'Driver', value: 'stand-in' },
    { id: 'video.rays', type: 'Boolean', name: 'Ray tracing', value: false, state: Hidden },
    { id: 'video.others', type: 'Text', name: 'More' },
    {
      id: 'video.reset',
      type: 'Action',
      name: 'All as it was',
      description: 'Takes back what you have changed here',
      actionLabel: 'Reset',
      confirmationTitle: 'Reset the video settings?',
      confirmationDescription: 'What you have changed on this page is lost.',
      confirmationAcceptLabel: 'Reset',
      confirmationCancelLabel: 'Cancel',
    },
  ],
};

/** The audio and video settings, which the game describes and the page only draws. */
export function gameSettings(engine: GameEngine, report: Report): CommandTable {
  // A deep copy, because updates write into the setting objects; a shallow one would still share
  // them with the constant.
  const groups = structuredClone(settings);
  // Searches all groups at once, so an id must be unique across them: the first match wins.
  const find = (id: string) =>
    Object.values(groups)
      .flat()
      .find((setting) => setting.id === id);

  engine.setQuery(
    'zodired.menus.settingsGroupQuery',
    (group: string) =>
      groups[group] && { settings: groups[group].map(({ id, type }) => ({ id, type: SettingType[type] })) },
  );
  // A type that occurs several times sets its query again under the same name, with the same
  // effect. A type that no setting has gets no query.
  for (const { type } of Object.values(groups).flat())
    engine.setQuery(`zodired.menus.settings${type}Query`, (id: string) => {
      const setting = find(id);
      // The default stands before the spread so that a setting's own state wins: 'audio.speed'
      // stays disabled. An unknown id gives undefined.
      return setting && { state: Enabled, ...setting };
    });

  const update = {
    id: 1,
    callable(id: string, value: unknown) {
      const setting = find(id);
      if (!setting) return;
      setting.value = value;
      // Only a setting that already has such a text gets a new one. It takes values as fractions:
      // 0.55 becomes '55 %', and rounding drops the tail that the multiplication can leave.
      if (setting.valueText) setting.valueText = `${Math.round(Number(value) * 100)} %`;
      // The value is stored before this is asked for, so updated queries find the new one.
      engine.answerSoon(() => engine.updateQueries());
    },
  };
  return {
    zodired_menus_update_settings: { updateNumber: update, updateBoolean: update, updateOption: update },
    zodired_menus_invoke_action_settings: {
      invokeAction: { id: 1, callable: (id: string) => report.did(`runs the action ${id}`) },
    },
  };
}
