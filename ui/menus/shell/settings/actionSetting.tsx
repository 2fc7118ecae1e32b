/*
 * Draws a settings row with a button that has the game run an action. The row's texts and state
 * come from a query by id, and a press sends the same id back with a command. If the setting has a
 * confirmation title, the press opens a dialog instead and hands it the command as onAccept, so
 * the action waits for the player's answer.
 */
import { Button } from '#controls/button/button';
import { ButtonPanel } from '#kit/controls/buttonPanel/buttonPanel';
import { Icons } from '#kit/icons/icons';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { isSet } from '#kit/shared/isSet';
import { useJoinedNarration } from '#kit/shared/joinedNarration';
import { getCommand } from '#runtime/bridge/hostCommands';
import { useQuery } from '#runtime/bridge/queries';
import type { ActionSettingData } from '#runtime/catalogue/settings';
import { useFacetCallback, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { useTranslation } from '#runtime/services/translation';
import { type SettingProps, UnlessHidden, useSettingFields } from './settingFields';

/** The actions that lead out of the game. */
const externalActions: readonly string[] = ['audio.feedback'];

interface ConfirmationInputs {
  /**
   * The plain value at the moment of the press, so the texts of an open dialog don't follow later
   * changes of the query.
   */
  setting: ActionSettingData;
  onAccept(): void;
}

const SettingsConfirmationModal = createMessageDialog<ConfirmationInputs>(
  'SettingsConfirmationModal',
  ({ setting, onAccept }) => {
    // Wrapped even when there is no description, because a hook has to run on each render; the
    // texts below then leave it out.
    const description = useFacetWrap(setting.confirmationDescription ?? '');
    return {
      title: useFacetWrap(setting.confirmationTitle ?? ''),
      texts: [setting.confirmationDescription ? description : undefined],
      buttons: [
        {
          label: useFacetWrap(setting.confirmationAcceptLabel ?? ''),
          variant: 'primary',
          // the game knows it by this name, though it is the one that accepts
          alias: 'settings-confirmation-modal-cancel-button',
          onClick: onAccept,
        },
        { label: useFacetWrap(setting.confirmationCancelLabel ?? '') },
      ],
      closeOnOverlayClick: true,
    };
  },
);

/** Something that the game does with its settings, after a question where it asks for one. */
export function ActionSetting({ id }: SettingProps) {
  const setting = useQuery<ActionSettingData>('zodired.menus.settingsActionQuery', id);
  const invokeAction = getCommand('zodired_menus_invoke_action_settings', 'invokeAction');
  const confirm = SettingsConfirmationModal.useShowModal();
  // The id and the functions are plain dependencies, while the setting is a facet whose current
  // value is handed in.
  const press = useFacetCallback(
    (current) => () => {
      const onAccept = () => void invokeAction(id);
      // The title alone decides: a setting with only a confirmation description runs at once.
      if (isSet(current.confirmationTitle)) confirm({ setting: current, onAccept });
      else onAccept();
    },
    [id, invokeAction, confirm],
    [setting],
  );
  const { disabled, ...texts } = useSettingFields(setting);
  const label = useFacetMap(({ actionLabel }) => actionLabel, [], [setting]);
  const { t } = useTranslation('Settings.settingsButton');
  return (
    <UnlessHidden setting={setting}>
      <ButtonPanel
        {...texts}
        roleNarrationOverride={useJoinedNarration(label, t('.narration.role'))}
        buttonPosition="right"
        buttons={
          <Button
            linebreak
            horizontal
            inputLegend={label}
            disabled={disabled}
            Icon={externalActions.includes(id) ? Icons.ExternalLink : undefined}
            onClick={press}
          >
            {label}
          </Button>
        }
      />
    </UnlessHidden>
  );
}
