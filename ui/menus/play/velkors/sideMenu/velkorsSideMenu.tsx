/*
 * Lays out the side menu of the tab: pending invitations, the player's own Velkors, the joined
 * ones, and a button to add or join another. VelkorsSideMenu reads the shared list, has it split
 * and sorted by splitVelkorsByOwnership, and gives each half to a Section, which draws the rows.
 * The invitation count decides whether InvitationsButton is there, and with it how AddOrJoinButton
 * is narrated. Callers get the menu through DeferredVelkorsSideMenu, whose provider the rows and
 * useIsDeferring depend on.
 */
import { Button } from '#controls/button/button';
import { BadgeButton } from '#kit/controls/tags/badgeButton';
import { Icons } from '#kit/icons/icons';
import { SideMenu } from '#kit/sideMenu/sideMenu';
import { Spacing } from '#primitives/spacing';
import { isAnyBetaSelector } from '#runtime/catalogue/selectors';
import { velkorsListFacet } from '#runtime/catalogue/velkors';
import { Mount } from '#runtime/facets/components';
import { DeferredMountProvider, useIsDeferring } from '#runtime/facets/deferredMount';
import { useFacetMap, useFacetMemo } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { createStaticFacet, type Facet } from '#runtime/facets/values';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouterApi } from '#runtime/services/routing';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { RoleProvider } from '#theme/tokens/tokenAccess';
import { useVelkorPlayBlocked } from '../../online/velkorPlayBlocked';
import { useInvitationCount } from '../invitationCount';
import { JoinVelkorOptionsModal } from '../joinVelkorOptionsModal';
import { splitVelkorsByOwnership, type VelkorMenuEntry } from '../velkorOrder';
import { VelkorSideMenuItem } from './velkorSideMenuItem';

/**
 * The same key can stand in both scopes: '.invitations' is read from t for the label and from
 * narration for the spoken prefix. This calls hooks, so it may run only while a component renders.
 */
const useTexts = () => ({
  t: useTranslation('PlayScreen.velkorsTab.sideMenu').t,
  narration: useTranslation('PlayScreen.velkorsTab.sideMenu.narration').t,
});

/**
 * Mounted only while the count is above 0, which is why the badge needs no condition and the
 * button can call itself the first of two.
 */
function InvitationsButton({ count }: { count: Facet<number> }) {
  const { t, narration } = useTexts();
  const { push } = useRouterApi();
  const recordButton = useButtonPressedTelemetry();
  return (
    <SideMenu.Item>
      <BadgeButton
        linebreak
        showBadge
        badgeRole="neutral"
        badgeCount={count}
        inputLegend={t('.invitations')}
        narrationPrefix={narration('.invitations')}
        narrationSuffix={useFacetMap(
          (amount) =>
            joinNarration([
              narration('.buttonSiblings', ['1', '2']),
              narration('.invitationsAmount', [`${amount}`]),
            ]),
          [narration],
          [count],
        )}
        data-testid="velkor-invitations-button"
        onClick={() => {
          // The press is recorded before push leads away from the tab.
          recordButton({ button: 'InvitationsPending', screen: 'VelkorsTabList' });
          push('/inbox/invites');
        }}
      >
        {t('.invitations')}
      </BadgeButton>
    </SideMenu.Item>
  );
}

interface SectionProps {
  /**
   * Must come sorted already, as the section draws the entries in the order given.
   */
  velkors: Facet<readonly VelkorMenuEntry[]>;
  /** The key of its title. */
  title: '.ownedVelkors' | '.joinedVelkors';
}

function Section({ velkors, title }: SectionProps) {
  const { t } = useTexts();
  // The title carries the number of entries, so three owned Velkors give '.ownedVelkors' with '3'.
  // The same text labels the divider and the narration group.
  const label = useFacetMap(({ length }) => t(title, [`${length}`]), [t, title], [velkors]);
  // An empty list leaves out the divider and its title too, not just the rows.
  return (
    <Mount when={useFacetMap(({ length }) => length > 0, [], [velkors])}>
      <SideMenu.Divider label={label} />
      <NarrationGroup text={label}>
        <SideMenu.ItemList items={velkors} renderItem={({ item }) => <VelkorSideMenuItem item={item} />} />
      </NarrationGroup>
    </Mount>
  );
}

/** Offers the ways to one more Velkor. */
function AddOrJoinButton({ hasInvitations }: { hasInvitations: Facet<boolean> }) {
  const { t, narration } = useTexts();
  const { push } = useRouterApi();
  const recordButton = useButtonPressedTelemetry();
  const options = JoinVelkorOptionsModal.useModal();
  // In a beta the label speaks of joining alone, but the press opens the same options.
  const label = useFacetMap(
    (isBeta) => t(isBeta ? '.joinVelkor' : '.addOrJoinVelkor'),
    [t],
    [useSharedFacet(isAnyBetaSelector)],
  );
  // Called while rendering and gives back the handler, so nothing is recorded or pushed before a
  // press. The screen name differs from that of the button which opens the options, which keeps
  // the two presses apart in telemetry.
  const choose = (button: string, path: string) => () => {
    recordButton({ button, screen: 'VelkorsTabListOptions' });
    push(path);
  };
  // The narration says '2' of '2' only while there are invitations; without them the button stands
  // alone and its suffix is empty.
  return (
    <SideMenu.Item>
      <Button
        linebreak
        Icon={Icons.Plus}
        inputLegend={label}
        narrationSuffix={useFacetMap(
          (has) => (has ? narration('.buttonSiblings', ['2', '2']) : ''),
          [narration],
          [hasInvitations],
        )}
        disabled={useVelkorPlayBlocked()}
        data-testid="velkor-add-join-button"
        onClick={() => {
          // This press only opens the options; the path changes once one of them is chosen.
          recordButton({ button: 'AddJoinVelkorServer', screen: 'VelkorsTabList' });
          options.show();
        }}
      >
        {label}
      </Button>
      <Mount when={options.isVisible}>
        <JoinVelkorOptionsModal.Component
          onClose={options.hide}
          onJoinExistingVelkor={choose('JoinExistingVelkor', '/join-velkors-server')}
          onAddVelkorSubscription={choose('AddVelkorSubscription', '/velkors-plan-picker')}
        />
      </Mount>
    </SideMenu.Item>
  );
}

interface VelkorsSideMenuProps {
  loading?: Facet<boolean>;
}

/**
 * Made once for the module, so a menu without the loading prop gets the same facet at each render
 * instead of a new one to subscribe to. The cast widens the type from false to boolean, as the
 * prop expects.
 */
const never = createStaticFacet(false as boolean);

/** All Velkors that the player has a part in, the own ones first. */
function VelkorsSideMenu({ loading = never }: VelkorsSideMenuProps) {
  const { narration } = useTexts();
  const invitations = useInvitationCount();
  // Shared by the invitations button and the narration of the last button, so the second never
  // claims a sibling that is not shown.
  const hasInvitations = useFacetMap((count) => count > 0, [], [invitations]);
  // Both sections read from this result, so the splitting and sorting are memoised rather than
  // done for each of them.
  const lists = useFacetMemo(splitVelkorsByOwnership, [], [useSharedFacet(velkorsListFacet)]);
  // Kept apart because the joined list also decides on the gap above its section; without joined
  // Velkors that gap goes too.
  const joined = useFacetMap(({ joinedVelkors }) => joinedVelkors.velkors, [], [lists]);
  // The menu counts as loading while the caller says so or while rows are still waiting to mount:
  // false from the caller and true from useIsDeferring gives true.
  return (
    <RoleProvider role="neutralAlpha60">
      <NarrationGroup text={narration('.context')}>
        <SideMenu
          role="neutralAlpha60"
          spacingAroundSideMenu={<Spacing size={useBreakpoint() === 'narrow' ? 1 : 2} />}
          loading={useFacetMap((...reasons) => reasons.includes(true), [], [loading, useIsDeferring()])}
        >
          <Mount when={hasInvitations}>
            <InvitationsButton count={invitations} />
          </Mount>
          <Section
            title=".ownedVelkors"
            velkors={useFacetMap(({ ownedVelkors }) => ownedVelkors.velkors, [], [lists])}
          />
          <Mount when={useFacetMap(({ length }) => length > 0, [], [joined])}>
            <Spacing size={2} />
          </Mount>
          <Section title=".joinedVelkors" velkors={joined} />
          <Spacing size={2} />
          <AddOrJoinButton hasInvitations={hasInvitations} />
        </SideMenu>
      </NarrationGroup>
    </RoleProvider>
  );
}

/** The same, a part at a time. */
export const DeferredVelkorsSideMenu = (props: VelkorsSideMenuProps) => (
  <DeferredMountProvider>
    <VelkorsSideMenu {...props} />
  </DeferredMountProvider>
);
