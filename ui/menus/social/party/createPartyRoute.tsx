/*
 * Puts up the screen on which a new party gets its privacy and its first invitations, or an error
 * message in their place. Nothing in it starts the creation: it follows createPartyState, which it
 * reads through the party commands facet, to learn whether the party is still loading or has
 * failed. PartySetup holds the form and hands the same loading state to the settings and to the
 * invite list. Leaving the screen clears the error.
 */
import invitesEmptyError from '#assets/invites_empty_error.png';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Toggles } from '#kit/controls/toggles/toggles';
import { Grid } from '#kit/layout/grid';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { NavigationBarLayout } from '#kit/layout/navigationBar/navigationBarLayout';
import { Overlay } from '#kit/layout/overlay';
import { SectionHeader } from '#kit/layout/sectionHeader';
import { ArtMessage } from '#kit/messages/artMessage';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { currentPartyFacet, PartyPrivacy, partyCommandsFacet } from '#runtime/catalogue/players';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { PartyInviteListGroup } from './partyInviteListGroup';
import './createPartyRoute.css';

/** Sets up a new party while the game makes it. */
export function CreatePartyRoute() {
  const { t } = useTranslation('CreatePartyRoute');
  const { t: narrate } = useTranslation('CreatePartyRoute.narration');
  const { goBack } = useRouterApi();
  const commands = useSharedFacet(partyCommandsFacet);
  // The error is cleared before going back, because hasFailed below reads the same
  // createPartyState: an error still set at the next visit would show the message instead of the
  // form.
  const leave = useFacetCallback(
    ({ createPartyState }) =>
      () => {
        createPartyState.clearError();
        goBack();
      },
    [goBack],
    [commands],
  );
  // Feeds two Mounts with opposite conditions, so the message and the form are never there
  // together.
  const hasFailed = useFacetMap(({ createPartyState }) => createPartyState.hasError, [], [commands]);
  return (
    <Overlay>
      <NavigationBarLayout
        gamepadAlias="create-party"
        delegateFocusFromMemory
        narrationText={joinNarration([narrate('.createParty'), narrate('.screen')])}
        onBackButton={leave}
        center={<Text type="header5A">{t('.createPartyHeader')}</Text>}
      >
        <Grid>
          <Spacing size={4} />
          <Mount when={hasFailed}>
            <MiddleColumn>
              <ArtMessage
                title={t('.errorStateTitle')}
                text={t('.errorStateMessage')}
                imgSrc={invitesEmptyError}
              />
            </MiddleColumn>
          </Mount>
          <Mount when={hasFailed} condition={false}>
            <PartySetup />
          </Mount>
        </Grid>
      </NavigationBarLayout>
    </Overlay>
  );
}

/**
 * A component of its own, so that its hooks run only while the creation hasn't failed.
 */
function PartySetup() {
  const { t } = useTranslation('CreatePartyRoute');
  const { t: narrate } = useTranslation('CreatePartyRoute.narration');
  const { border } = useColorTokens('neutral80');
  const commands = useSharedFacet(partyCommandsFacet);
  // Both columns wait for this one state. The invite list adds the loading of its own data to it.
  const isLoading = useFacetMap(({ createPartyState }) => createPartyState.loading, [], [commands]);
  // The values go to setPrivacy as they are. The choice isn't kept in local state: the toggle
  // reads its value back from the privacy of currentPartyFacet, so the game's data decides what is
  // shown as chosen.
  const options = [
    { value: PartyPrivacy.Open, label: t('.open'), description: t('.openDescription') },
    { value: PartyPrivacy.InviteOnly, label: t('.inviteOnly'), description: t('.inviteOnlyDescription') },
  ];
  // Some props below call hooks in place. They must stay outside conditions and loops, since React
  // needs the same hooks in the same order on each render.
  return (
    <Grid.Row fullHeight>
      <Grid.Column wideSize={4} narrowSize={3}>
        <NarrationGroup
          text={joinNarration([t('.partySettings'), narrate('.verticalMenu'), t('.maxPartyExplanation')])}
        >
          <ScrollView loading={isLoading} flexShrinkWrapper delegateFocusFromMemory>
            <fast-div className={`party-settings ${border.base}`}>
              <SectionHeader title={t('.partySettings')} description={t('.maxPartyExplanation')} />
              <Toggles
                title={t('.partyPrivacy')}
                options={options}
                value={useFacetMap(({ privacy }) => privacy, [], [useSharedFacet(currentPartyFacet)])}
                wrapToggleText
                onChange={useFacetCallback(
                  (party) => (privacy: PartyPrivacy) => party.setPrivacy(privacy),
                  [],
                  [commands],
                )}
              />
            </fast-div>
            <InputLegend.Space extraSpace={<Spacing size={2} />} />
          </ScrollView>
        </NarrationGroup>
      </Grid.Column>
      <Grid.Column wideSize={8} narrowSize={5}>
        <PartyInviteListGroup loading={isLoading} />
      </Grid.Column>
    </Grid.Row>
  );
}
