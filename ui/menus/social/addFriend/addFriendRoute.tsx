/*
 * Builds the add-friend screen and decides whether the player may use it at all. The account's
 * permissions are mapped to an error type; an error puts its message in place of the search, while
 * NoError mounts the search. That part owns the search state and the scroll view and hands them to
 * the field, the results and the suggestions, the last two taking turns in the same scroll view.
 * The side menu stands beside them throughout.
 */
import { useRef } from 'react';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { useSetFocus } from '#focus/contexts';
import { Grid } from '#kit/layout/grid';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { ScrollView } from '#primitives/scrollView';
import { Shortcut } from '#primitives/shortcut';
import { Spacing } from '#primitives/spacing';
import { newForEachVisit } from '#router/newForEachVisit';
import { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { DenyReason } from '#runtime/catalogue/enums';
import { userAccountFacet } from '#runtime/catalogue/players';
import { Mount, UnwrapFacet } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useIsFocusInputGamepad } from '#runtime/services/devices/deviceContexts';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { AddFriendError, AddFriendErrorType } from './addFriendError';
import { AddFriendSearchByCallsign, searchByCallsignAlias } from './addFriendSearchByCallsign';
import { AddFriendSideMenu } from './addFriendSideMenu';
import { useCallsignSearch } from './callsignSearch';
import { AddFriendSearchResults } from './searchResults';
import { AddFriendSuggestions } from './suggestions';

/**
 * The column sizes below go with the two layouts: wide rows add up to 12 (4 + 8) and narrow ones
 * to 8 (3 + 5).
 */
const NARROW_REM = 102;

/** Finds players and asks them to be friends. */
export const AddFriendRoute = newForEachVisit(() => {
  const { t } = useTranslation('AddFriendRoute');
  const errorType = useFacetMap(
    ({ userPermissions: { addFriends } }) => {
      // Checked before allowed, so a parental block is named as such and not shown as a general
      // one. A denial without that reason gives BlockedAddingFriendsError, and permission without
      // it gives NoError.
      if (addFriends.denyReasons.includes(DenyReason.ZellLive_Parental))
        return AddFriendErrorType.ParentalControlError;
      return addFriends.allowed ? AddFriendErrorType.NoError : AddFriendErrorType.BlockedAddingFriendsError;
    },
    [],
    [useSharedFacet(userAccountFacet)],
  );
  return (
    <ZodiredScreenLayout
      title={t('.header')}
      screenAnalyticsId="AddFriend"
      gamepadAlias="add-friend-route"
      delegateByAlias={searchByCallsignAlias}
    >
      <Grid narrowBreakpointWidth={NARROW_REM}>
        <UnwrapFacet data={errorType}>
          {(type) =>
            type === AddFriendErrorType.NoError ? (
              <FriendSearch />
            ) : (
              <>
                <Spacing size={3} />
                <Grid.Row fullHeight>
                  <Grid.Column wideSize={12} narrowSize={8}>
                    <ScrollView>
                      <AddFriendError errorType={type} />
                    </ScrollView>
                  </Grid.Column>
                </Grid.Row>
              </>
            )
          }
        </UnwrapFacet>
        <InputLegend.Space addSafeZone={false} />
      </Grid>
    </ZodiredScreenLayout>
  );
});

/**
 * Mounted only under NoError, so nothing in it, the search hook included, runs for a player who is
 * barred.
 */
function FriendSearch() {
  const scrollRef = useRef<HTMLElement>(null);
  // Held above the two Mounts, so the typed text outlives the switch between suggestions and
  // results.
  const search = useCallsignSearch();
  return (
    <>
      <Spacing size={2} />
      <Grid.Row fullHeight>
        <Grid.Column wideSize={4} narrowSize={3}>
          <AddFriendSideMenu />
        </Grid.Column>
        <Grid.Column wideSize={8} narrowSize={5}>
          {useBreakpoint() === 'desktop' && <Spacing size={2} />}
          <AddFriendSearchByCallsign search={search} />
          <ScrollView innerRef={scrollRef} delegateFocusFromMemory>
            <Mount when={search.isInSearchMode}>
              <AddFriendSearchResults query={search.query} state={search.state} scrollViewRef={scrollRef} />
            </Mount>
            <Mount when={search.isInSearchMode} condition={false}>
              <AddFriendSuggestions scrollViewRef={scrollRef} />
            </Mount>
            <Spacing size={4} />
          </ScrollView>
        </Grid.Column>
      </Grid.Row>
      <AddFriendSearchShortcut />
    </>
  );
}

function AddFriendSearchShortcut() {
  const { t } = useTranslation('AddFriendRoute');
  const setFocus = useSetFocus();
  // The alias is the text field's own, so the button moves focus to the search; the shortcut is
  // mounted only while a gamepad drives the focus.
  return (
    <Mount when={useIsFocusInputGamepad()}>
      <Shortcut
        options={{ button: GamepadButton.Y, inputLegend: t('.search') }}
        onClick={() => setFocus(searchByCallsignAlias)}
      />
    </Mount>
  );
}
