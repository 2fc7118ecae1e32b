/*
 * The settings screen of the inbox, with three switches and two buttons that act on many messages
 * at once. The switches call toggles on the shared data and draw what that data says, with no copy
 * kept here; saving is a separate step, made when the player leaves through the back button.
 * Marking all as read happens on the press, while deleting goes through a dialog first. The
 * navigation bar is drawn at once, but the controls wait until the settings have a value.
 */
import { Button } from '#controls/button/button';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { Switch } from '#kit/controls/switches/switch';
import { Grid } from '#kit/layout/grid';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { NavigationBarLayout } from '#kit/layout/navigationBar/navigationBarLayout';
import { Overlay } from '#kit/layout/overlay';
import { SectionHeader } from '#kit/layout/sectionHeader';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { placeInList } from '#kit/shared/placeInList';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { inboxFacet } from '#runtime/catalogue/messages';
import { WhenValue } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { joinClassNames } from '#runtime/renderer/classNames';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouterApi } from '#runtime/services/routing';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { RoleProvider, useColorTokens } from '#theme/tokens/tokenAccess';
import { inboxSettingsSelector } from '../messages/inboxCategories';
import './inboxSettingsRoute.css';

/** Of what the player can set and press here. */
const CONTROLS = 5;

/**
 * The function calls hooks, so it has to run during a render. Its text keys are relative to the
 * scope given as the first argument, which is why they differ from the keys of the screen itself.
 */
const DeleteReadMessagesModal = createMessageDialog('InboxSettingsRoute.deleteReadConfirmation', () => {
  const recordButton = useButtonPressedTelemetry();
  // Bound to the inbox facet so that the confirm button acts on the current data.
  const deleteAllRead = useFacetCallback(
    (inbox) => () => inbox.deleteAllRead(),
    [],
    [useSharedFacet(inboxFacet)],
  );
  return {
    title: '.header',
    texts: ['.dialogText'],
    buttons: [
      {
        label: '.deleteConfirm',
        variant: 'destructive',
        alias: 'delete-read-inbox-message-confirm',
        // The one place on this screen that deletes. The cancel button has no handler of its own,
        // so it leaves the messages as they are and records nothing.
        onClick() {
          deleteAllRead();
          recordButton({ button: 'DeleteAllRead', screen: 'Inbox' });
        },
      },
      { label: '.cancel' },
    ],
  };
});

/** What may reach the player, and what the inbox counts. */
export function InboxSettingsRoute() {
  const { t } = useTranslation('InboxSettingsRoute');
  const { goBack } = useRouterApi();
  // The role is named here although the provider below sets the same one: a provider reaches only
  // what is rendered inside it, not the hooks of the component that renders it. Change both
  // together.
  const { background, border } = useColorTokens('neutral80');
  const recordButton = useButtonPressedTelemetry();
  // Opens the dialog defined above; the delete button does no more than this.
  const askToDelete = DeleteReadMessagesModal.useShowModal();
  const inbox = useSharedFacet(inboxFacet);
  // Serves the values of all three switches and the two badge toggles. What also concerns messages
  // or saving goes through `inbox` instead.
  const settings = useSharedFacet(inboxSettingsSelector);
  // Belongs to the back button of the bar, the only caller of `saveSettings` on this screen.
  // Another way out would have to save as well.
  const saveAndLeave = useFacetCallback(
    (data) => () => {
      // Saving comes before leaving, so the save has been called by the time the route changes.
      data.saveSettings();
      goBack();
    },
    [goBack],
    [inbox],
  );
  // Unlike the two badge switches, this one concerns which invitations are listed, so a toggle
  // alone is not enough.
  const toggleFriendsOnly = useFacetCallback(
    (data) => () => {
      data.settings.toggleOnlyFriendInvites();
      // Comes after the toggle so that the invitations are loaded with the new setting; the other
      // way round they would be loaded with the old one.
      data.reloadInvites();
    },
    [],
    [inbox],
  );
  // Takes effect without a dialog, unlike deletion, and records the press itself, where deletion
  // is recorded only once it is confirmed.
  const markAllRead = useFacetCallback(
    (data) => () => {
      data.markAllRead();
      recordButton({ button: 'MarkAllRead', screen: 'Inbox' });
    },
    [recordButton],
    [inbox],
  );
  // Gives each control its spoken place, counted from 0 in the order on screen: the switches are 0
  // to 2, the buttons 3 and 4. `place(2)` is the third of five. A control added in between shifts
  // the numbers after it and raises `CONTROLS`.
  const place = (index: number) => t('.narration.enumeration', placeInList(index, CONTROLS));
  // The hooks written inside this markup belong to this component, not to WhenValue. They run on
  // every render, even while the settings have no value and the controls are not shown, so none of
  // them may be put behind a condition.
  return (
    <RoleProvider role="neutral80">
      <Overlay>
        <NavigationBarLayout
          gamepadAlias="inbox-settings-route"
          narrationText={t('.title')}
          onBackButton={saveAndLeave}
          center={<Text type="header5A">{t('.title')}</Text>}
          footer={<InputLegend.Space addSafeZone={false} extraSpace={<Spacing size={1} />} />}
        >
          <WhenValue data={settings}>
            <ScrollView>
              <Grid nonFullScreen>
                {useBreakpoint() === 'desktop' && <Spacing size={2} />}
                <MiddleColumn narrowSize={6}>
                  <Spacing size={2} />
                  <fast-div className={joinClassNames('inbox-settings', background.base, border.base)}>
                    <Switch
                      title={t('.onlyShowFriends')}
                      value={useFacetMap(
                        ({ showOnlyFriendInvites }) => showOnlyFriendInvites,
                        [],
                        [settings],
                      )}
                      narrationSuffix={place(0)}
                      onChange={toggleFriendsOnly}
                    />
                    <NarrationGroup text={joinNarration([t('.categories'), t('.categoriesDescription')])}>
                      <SectionHeader title={t('.categories')} description={t('.categoriesDescription')} />
                      <Switch
                        title={t('.showMessages')}
                        value={useFacetMap(({ showMessageBadges }) => showMessageBadges, [], [settings])}
                        narrationSuffix={place(1)}
                        onChange={useFacetCallback(
                          (data) => () => data.toggleMessageBadges(),
                          [],
                          [settings],
                        )}
                      />
                      <Switch
                        title={t('.showInvites')}
                        value={useFacetMap(({ showInvitesBadges }) => showInvitesBadges, [], [settings])}
                        narrationSuffix={place(2)}
                        onChange={useFacetCallback(
                          (data) => () => data.toggleInvitesBadges(),
                          [],
                          [settings],
                        )}
                      />
                    </NarrationGroup>
                    <SurfacePanel>
                      <Button
                        linebreak
                        inputLegend={t('.markAllRead')}
                        narrationSuffix={place(3)}
                        onClick={markAllRead}
                      >
                        {t('.markAllRead')}
                      </Button>
                      <Spacing size={2} />
                      <Button
                        linebreak
                        variant="destructive"
                        inputLegend={t('.deleteAllRead')}
                        narrationSuffix={place(4)}
                        onClick={() => askToDelete({})}
                      >
                        {t('.deleteAllRead')}
                      </Button>
                    </SurfacePanel>
                  </fast-div>
                  <Spacing size={2} />
                </MiddleColumn>
              </Grid>
            </ScrollView>
          </WhenValue>
        </NavigationBarLayout>
      </Overlay>
    </RoleProvider>
  );
}
