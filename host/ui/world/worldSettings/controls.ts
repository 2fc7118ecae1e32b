/*
 * Gives the host a list of controls that put limits on the world settings, such as a locked
 * template, a warning or other packs. Each choice writes through `world.change`, so pages get new
 * records as after their own edits. The world being made and the stored one are both written, so
 * either screen shows the choice.
 */
import { MultiplayerWarning, type WorldData } from '#runtime/catalogue/worldCreation';
import type { Control } from '../../controls';
import { packAmounts } from '../packs/samples';
import type { State, World } from '../world';

/** What limits the settings of the world that is being made, and of the stored one that is being changed. */
export function worldSettingsControls(world: World): Control[] {
  // Runs `edit` once for each of the two worlds, so it should set values and not flip or count
  // them.
  const change = (edit: (data: State<WorldData>) => void) => {
    world.change('zodired.createNewWorld', ({ worldData }) => edit(worldData));
    world.change('zodired.worldEditor', ({ worldData }) => edit(worldData));
  };
  // Gives back a function, so nothing changes until the option is chosen. It assigns into the
  // existing object, which records already sent still write to.
  const template = (isUsingTemplate: boolean, isLockedTemplate: boolean) => () =>
    change((data) => Object.assign(data, { isUsingTemplate, isLockedTemplate }));
  // A numeric enum also maps its numbers back to names. Without the filter those entries would
  // become options too.
  const warnings = Object.entries(MultiplayerWarning).filter(([, value]) => typeof value === 'number');
  return [
    {
      label: 'Template',
      options: { none: template(false, false), open: template(true, false), locked: template(true, true) },
    },
    {
      label: 'Multiplayer warning',
      options: Object.fromEntries(
        warnings.map(([name, value]) => [
          name,
          () =>
            change(({ multiplayer }) => {
              multiplayer.generalWarningState = value as MultiplayerWarning;
            }),
        ]),
      ),
    },
    {
      label: 'No achievements for good',
      toggle: (isOn) =>
        change((data) => {
          data.achievementsPermanentlyDisabled = isOn;
        }),
    },
    {
      label: 'Packs',
      options: Object.fromEntries(
        Object.entries(packAmounts).map(([amount, packs]) => [
          amount,
          () => {
            world.change('zodired.resourcePacks', (lists) => Object.assign(lists, packs()));
            world.change('zodired.worldPackages', ({ worldPacksData }) =>
              Object.assign(worldPacksData, packs()),
            );
          },
        ]),
      ),
    },
    {
      label: 'Project for the world editor',
      // `isEditorWorld` lies beside `worldData`, out of reach of `change`, so both facets are
      // written here.
      toggle: (isEditorWorld) => {
        world.change('zodired.createNewWorld', (creation) => Object.assign(creation, { isEditorWorld }));
        world.change('zodired.worldEditor', (editor) => Object.assign(editor, { isEditorWorld }));
      },
    },
    {
      label: 'Access through the console network',
      toggle: (isOn) =>
        change(({ multiplayer }) => {
          // All three move together, so switching off leaves no access enabled that is not
          // supported.
          multiplayer.platformPlayerAccessSupported = isOn;
          multiplayer.platformPlayerAccessEnabled = isOn;
          multiplayer.platformPlayerInviteAccessSupported = isOn;
        }),
    },
  ];
}
