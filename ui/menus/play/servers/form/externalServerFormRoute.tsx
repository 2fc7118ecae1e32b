/*
 * Shows the form for adding a server or for changing one, depending on whether the route carries
 * an id. Both variants keep their input in `useServerFields` and hand that state, their texts and
 * two buttons to one shared layout. Typing goes through `edit`, which marks the form as changed,
 * while values from the game come in through `reset`, which clears the mark. That mark decides
 * whether the back button asks first or leaves at once.
 */
import saveIcon from '#assets/save.png';
import { Button, type ButtonProps } from '#controls/button/button';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { ButtonPanel } from '#kit/controls/buttonPanel/buttonPanel';
import { FormTextField } from '#kit/controls/textField/formTextField';
import { Icons } from '#kit/icons/icons';
import { Grid } from '#kit/layout/grid';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { NavigationBarLayout } from '#kit/layout/navigationBar/navigationBarLayout';
import { Overlay } from '#kit/layout/overlay';
import { placeInList } from '#kit/shared/placeInList';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { newForEachVisit } from '#router/newForEachVisit';
import { decodePathValue } from '#router/routePatterns';
import { Mount, UnwrapFacet } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { joinClassNames } from '#runtime/renderer/classNames';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { useRouteParams, useRouterApi } from '#runtime/services/routing';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { useAddServer } from './addServer';
import { useEditServer, useKnownServer } from './editServer';
import { type ServerFieldsState, useServerFields } from './serverFields';
import {
  ConfirmServerDeletionModal,
  UnaddedServerModal,
  UnsavedServerChangesModal,
} from './serverFormDialogs';
import { ServerPortField } from './serverPortField';
import './externalServerFormRoute.css';

const SCOPE = 'PlayScreen.serverTab.serverForm';

/**
 * `label` is a key and not finished text, because the caption, the input legend and the React key
 * are all made from it.
 */
interface ActionButtonProps extends Pick<ButtonProps, 'variant' | 'Icon' | 'imgSrc' | 'onClick'> {
  /** Key of its text. */
  label: string;
}

/** The two things that can be done with the server, the main one last. */
function ServerActionButtons({ buttons }: { buttons: readonly [ActionButtonProps, ActionButtonProps] }) {
  const { t } = useTranslation(SCOPE);
  // The tuple type promises exactly two entries, so the result can be taken apart by position:
  // index 0 is the secondary button, index 1 the primary one. Their order also sets the place that
  // is narrated, so swapping them changes both. `label` is kept out of the spread, as it is no
  // property of the button.
  const [secondary, primary] = buttons.map(({ label, ...button }, index) => (
    <Button
      linebreak
      key={label}
      {...button}
      horizontal
      inputLegend={t(label)}
      narrationSuffix={t('.buttonEnumeration', placeInList(index, buttons.length))}
    >
      {t(label)}
    </Button>
  ));
  return (
    <SurfacePanel>
      <fast-div className="server-form-buttons">
        {secondary}
        <ButtonPanel.ButtonSpacing />
        {primary}
      </fast-div>
    </SurfacePanel>
  );
}

interface ServerFormProps {
  state: ServerFieldsState;
  title: string;
  narration: string;
  /**
   * Takes the place of a plain step back, which gives the form its chance to ask before input is
   * lost.
   */
  onBack(): void;
  buttons: readonly [ActionButtonProps, ActionButtonProps];
}

/**
 * Each field shows its own part of `fields` and sends back a change with that part alone, so
 * typing a name leaves address and port as they are. The layout knows nothing of adding or
 * editing; whatever differs comes in as properties.
 */
function ServerForm({ state: { fields, edit }, title, narration, onBack, buttons }: ServerFormProps) {
  const { t } = useTranslation(SCOPE);
  const isNarrow = useBreakpoint() === 'narrow';
  const { border } = useColorTokens('neutral');
  // Made once and placed once: in the footer on a narrow screen, below the fields on others. The
  // two conditions must stay opposites, or the buttons would show twice or not at all.
  const actions = <ServerActionButtons buttons={buttons} />;
  return (
    <Overlay>
      <NarrationGroup text={t(narration)}>
        <NavigationBarLayout
          onBackButton={onBack}
          center={<Text type="header5A">{t(title)}</Text>}
          gamepadAlias="external-server-form-creating"
          delegateFocusFromMemory
          footer={
            <>
              {isNarrow && actions}
              <InputLegend.Space addSafeZone={false} />
            </>
          }
        >
          <ScrollView>
            <Grid>
              <MiddleColumn narrowSize={6}>
                <Spacing size={2} />
                <fast-div className={joinClassNames('server-form', border.base)}>
                  <FormTextField
                    filterProfanity
                    label={t('.serverNameLabel')}
                    placeholder={t('.serverNamePlaceholder')}
                    value={useFacetMap(({ name }) => name, [], [fields])}
                    onChange={(name) => edit({ name })}
                  />
                  <FormTextField
                    filterProfanity
                    label={t('.serverAddressLabel')}
                    placeholder={t('.serverAddressPlaceholder')}
                    value={useFacetMap(({ address }) => address, [], [fields])}
                    onChange={(address) => edit({ address })}
                  />
                  <ServerPortField
                    value={useFacetMap(({ port }) => port, [], [fields])}
                    onChange={(port) => edit({ port })}
                  />
                  {!isNarrow && actions}
                </fast-div>
                <Spacing size={2} />
              </MiddleColumn>
            </Grid>
          </ScrollView>
        </NavigationBarLayout>
      </NarrationGroup>
    </Overlay>
  );
}

/**
 * Starts from blank fields with the default port and loads nothing from the game. Both buttons run
 * the same `add` and differ only in the flag that says whether to play at once.
 */
function AddServerForm() {
  const { goBack } = useRouterApi();
  const state = useServerFields();
  const { isChanged, reset } = state;
  const add = useAddServer(state);
  const askToLeave = UnaddedServerModal.useShowModal();
  const leave = useFacetCallback(
    (changed) => () => {
      if (changed) {
        // Here the button for saving means staying: its handler is empty, so the dialog closes and
        // the entry remains. Only discarding goes back.
        askToLeave({ onSaveChanges() {}, onDiscardChanges: goBack });
        return;
      }
      reset();
      goBack();
    },
    [askToLeave, goBack, reset],
    [isChanged],
  );
  return (
    <ServerForm
      state={state}
      title=".newServerTitle"
      narration=".newServerNarration"
      onBack={leave}
      buttons={[
        { label: '.addServerButton', onClick: () => add(false) },
        { label: '.addAndPlayButton', variant: 'primary', onClick: () => add(true) },
      ]}
    />
  );
}

/**
 * `useKnownServer` and `useEditServer` must get the same `state`: the first fills the fields with
 * what the game knows, the second sends those fields back when saving.
 */
function EditServerForm({ serverId }: { serverId: string }) {
  const { goBack } = useRouterApi();
  const state = useServerFields();
  useKnownServer(serverId, state);
  const { save, remove } = useEditServer(serverId, state);
  // Set through `onRemoved`, so only once the game has accepted the deletion and just before the
  // step back. A refusal leaves it false and the form in place.
  const [isDeleted, setIsDeleted] = useFacetState(false);
  const askToDelete = ConfirmServerDeletionModal.useShowModal();
  const askToSave = UnsavedServerChangesModal.useShowModal();
  const leave = useFacetCallback(
    (changed) => () => {
      // Saving from the dialog is the same callback as the save button. It goes back by itself on
      // success, while a refusal shows the error and keeps the player in the form, so no `goBack`
      // may be added here.
      if (changed) askToSave({ onSaveChanges: save, onDiscardChanges: goBack });
      else goBack();
    },
    [askToSave, save, goBack],
    [state.isChanged],
  );
  return (
    // what is deleted doesn't show again, empty, while the screen goes
    <Mount when={isDeleted} condition={false}>
      <ServerForm
        state={state}
        title=".editServerTitle"
        narration=".editServerNarration"
        onBack={leave}
        buttons={[
          {
            label: '.deleteServerButton',
            variant: 'destructive',
            Icon: Icons.Delete,
            // Nothing is removed until the dialog confirms it, and the form is hidden only from
            // within `remove`.
            onClick: () => askToDelete({ onDeleteServer: () => remove(() => setIsDeleted(true)) }),
          },
          { label: '.saveChangesButton', variant: 'primary', imgSrc: saveIcon, onClick: save },
        ]}
      />
    </Mount>
  );
}

/** Where the player enters the address of a server, or changes it. */
export const ExternalServerFormRoute = newForEachVisit(() => {
  // A route without an id gives undefined, which `id &&` keeps away from the decoder and which
  // picks the form for adding. '/play/servers/1/external/edit' gives '1' and so the form for
  // editing.
  const serverId = useFacetMap(({ id }) => id && decodePathValue(id), [], [useRouteParams()]);
  return (
    <UnwrapFacet data={serverId}>
      {(id) => (id === undefined ? <AddServerForm /> : <EditServerForm serverId={id} />)}
    </UnwrapFacet>
  );
});
