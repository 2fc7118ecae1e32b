import genericError from '../../../assets/generic-error.png';
import permissionsMissing from '../../../assets/permissions-missing.png';
import { Button } from '../../../controls/button/button';
import { useIsAnyModalVisible } from '../../../controls/modal/modalVisibility';
import { SurfacePanel } from '../../../controls/surfacePanel/surfacePanel';
import { ModalMenuDropdownField } from '../../../kit/controls/dropdowns/modalMenuDropdownField';
import { Switch } from '../../../kit/controls/switches/switch';
import { Toggles } from '../../../kit/controls/toggles/toggles';
import { EmptyStateMessage } from '../../../kit/messages/emptyStateMessage';
import { ProgressSpinnerModal } from '../../../kit/messages/progressSpinnerModal';
import { ShowWhile } from '../../../kit/messages/showWhile';
import { FirstMatch } from '../../../kit/shared/firstMatch';
import { placeInList } from '../../../kit/shared/placeInList';
import { useSnackbar } from '../../../kit/shared/snackbar';
import { ScrollView } from '../../../primitives/scrollView';
import { Spacing } from '../../../primitives/spacing';
import { path } from '../../../router/routePatterns';
import { PermissionLevel } from '../../../runtime/catalogue/enums';
import {
  KickCommandState,
  PermissionsErrorFlag,
  type PlayerAbilityEntry,
  playerPermissionsFacet,
  worldPlayersListFacet,
} from '../../../runtime/catalogue/players';
import { Map, Mount, UnwrapFacet, WhenValue } from '../../../runtime/facets/components';
import { useFacetCallback, useFacetEffect, useFacetMap, useFacetState } from '../../../runtime/facets/hooks';
import { useSharedFacet } from '../../../runtime/facets/sharedFacets';
import type { Facet } from '../../../runtime/facets/values';
import { useIsRouteActive, useRouterApi } from '../../../runtime/services/routing';
import { useBreakpoint } from '../../../runtime/services/scale/breakpoints';
import { PaintMarker } from '../../../runtime/services/telemetry/paintTelemetry';
import { useTranslation } from '../../../runtime/services/translation';
import { useColorTokens } from '../../../theme/tokens/tokenAccess';
import { WorldBanner } from '../page/banners/worldBanner';
import {
  abilityKeySuffix,
  abilityOf,
  levelOf,
  permissionLevels,
  questionBeforeAbility,
  questionBeforeLevel,
} from './permissionLevels';
import {
  KickPlayerModal,
  OperatorRevokedErrorModal,
  PlayerLeftErrorModal,
  useAskBefore,
} from './permissionQuestions';
import { useSelectedPlayerId } from './selectedPlayer';
import './playerPermissions.css';

const scope = 'PlayerPermissionsRoute.Details';

/** Has the game load the permissions of whoever is selected. */
function useLoadPermissions(): void {
  const load = useFacetCallback(
    (permissions) => (playerId: string) => {
      permissions.clearErrorFlag(PermissionsErrorFlag.MissingPlayerPermissions);
      permissions.loadPlayerPermissions(playerId);
    },
    [],
    [useSharedFacet(playerPermissionsFacet)],
  );
  const isReady = useFacetMap(() => true, [], [useSharedFacet(playerPermissionsFacet)]);
  useFacetEffect((playerId) => void load(playerId), [load], [useSelectedPlayerId(), isReady]);
}

/** What the selected player may do, and how that is changed. */
export function PlayerPermissionsDetails() {
  const { t } = useTranslation(scope);
  useLoadPermissions();
  const permissions = useSharedFacet(playerPermissionsFacet);
  const areMissing = useFacetMap(
    ({ playerPermissionsMissingFlag }) => playerPermissionsMissingFlag,
    [],
    [permissions],
  );
  const isInvalid = useFacetMap(
    ({ playerIdInvalidFlag, selectedPlayerLeftFlag }) => playerIdInvalidFlag && !selectedPlayerLeftFlag,
    [],
    [permissions],
  );
  return (
    <FirstMatch
      cases={[
        [
          areMissing,
          <EmptyStateMessage
            key="missing"
            title={t('.noPermissions.title')}
            text={t('.noPermissions.description')}
            imgSrc={permissionsMissing}
            imgClass="permission-message-art"
          />,
        ],
        [
          isInvalid,
          <EmptyStateMessage
            key="invalid"
            text={t('.playerIdInvalidFlag')}
            imgSrc={genericError}
            imgClass="permission-message-art"
          />,
        ],
      ]}
    >
      <Permissions />
    </FirstMatch>
  );
}

function Permissions() {
  const { border } = useColorTokens('neutral80');
  const permissions = useSharedFacet(playerPermissionsFacet);
  return (
    <ScrollView>
      <fast-div className={`permission-details ${border.base}`}>
        <LockedBanner />
        <RoleField />
        <Map array={useFacetMap(({ playerPermissionList }) => playerPermissionList, [], [permissions])}>
          {(entry) => <PlayerAbilitySwitch item={entry} />}
        </Map>
        <KickButton />
        <LevelIcons />
      </fast-div>
      <Spacing size={2} />
      <ErrorModals />
      <PaintMarker type="meaningful" renderingCompleted />
    </ScrollView>
  );
}

/** Unseen: has the pictures of all levels loaded before a menu shows them. */
const LevelIcons = () => (
  <fast-div className="permission-level-icons">
    {Object.values(permissionLevels).map(({ name, Icon }) => (
      <Icon key={name} />
    ))}
  </fast-div>
);

function LockedBanner() {
  const { t } = useTranslation(scope);
  const { push } = useRouterApi();
  const [isOpeningSettings, setIsOpeningSettings] = useFacetState(false);
  useFacetEffect(
    (isShown) => {
      if (!isShown) setIsOpeningSettings(false);
    },
    [setIsOpeningSettings],
    [useIsRouteActive()],
  );
  const link = {
    text: t('.SettingsLockedBanner.link'),
    testId: 'settings-locked-link',
    onClick() {
      setIsOpeningSettings(true);
      push('/game-settings');
    },
  };
  const isLocked = useFacetMap(
    ({ isWorldTemplateOptionsLocked }) => isWorldTemplateOptionsLocked,
    [],
    [useSharedFacet(playerPermissionsFacet)],
  );
  const isHosting = useFacetMap(
    ({ isLocalPlayerHosting }) => isLocalPlayerHosting,
    [],
    [useSharedFacet(worldPlayersListFacet)],
  );
  return (
    <>
      <Mount when={isLocked}>
        <UnwrapFacet data={isHosting}>
          {(isHost) => (
            <WorldBanner
              role="informative"
              text={t('.SettingsLockedBanner.text')}
              link={isHost ? link : undefined}
            />
          )}
        </UnwrapFacet>
      </Mount>
      <ShowWhile behind is={isOpeningSettings}>
        <ProgressSpinnerModal.Component title={t('.loading')} />
      </ShowWhile>
    </>
  );
}

const useIsReadOnly = () =>
  useFacetMap(({ canEditPermissions }) => !canEditPermissions, [], [useSharedFacet(playerPermissionsFacet)]);

function RoleField() {
  const { t } = useTranslation(scope);
  const { t: tRole } = useTranslation('PlayerPermissionsRoute.role');
  const permissions = useSharedFacet(playerPermissionsFacet);
  const askBefore = useAskBefore();
  const choose = useFacetCallback(
    (current, playerId) => (level: PermissionLevel) => {
      const { playerPermissionLevel, areCheatsEnabled } = current;
      if (level === playerPermissionLevel) return;
      askBefore(questionBeforeLevel(level, { level: playerPermissionLevel, areCheatsEnabled }), () =>
        current.setPlayerPermissionLevel(playerId, level),
      );
    },
    [askBefore],
    [permissions, useSelectedPlayerId()],
  );
  const level = useFacetMap(
    ({ playerPermissionLevel }) => playerPermissionLevel ?? PermissionLevel.Visitor,
    [],
    [permissions],
  );
  const selectedIcon = useFacetMap((current) => levelOf(current).Icon, [], [level]);
  const levels = Object.entries(permissionLevels);
  const field = {
    title: t('.roleDropdown.title'),
    options: levels.map(([value, { name, Icon }], index) => ({
      value: Number(value) as PermissionLevel,
      label: tRole(`.${name}`),
      description: t(`.roleDropdown.description.${name}`),
      enumeration: t('.optionEnumeration', placeInList(index, levels.length)),
      Icon,
    })),
    value: level,
    disabled: useIsReadOnly(),
  };
  return (
    <WhenValue data={permissions}>
      {useBreakpoint() === 'desktop' ? (
        <Toggles {...field} onChange={choose} />
      ) : (
        <ModalMenuDropdownField
          {...field}
          selectedIcon={selectedIcon}
          focusOnSelectedItem
          buttonTestId="player-permission-role-dropdown-button"
          onItemSelect={choose}
        />
      )}
    </WhenValue>
  );
}

function PlayerAbilitySwitch({ item }: { item: Facet<PlayerAbilityEntry> }) {
  const { t } = useTranslation(scope);
  const askBefore = useAskBefore();
  const toggle = useFacetCallback(
    (entry, current, playerId) => () => {
      const { playerPermissionLevel, areCheatsEnabled } = current;
      askBefore(questionBeforeAbility(entry, { level: playerPermissionLevel, areCheatsEnabled }), () =>
        current.setPlayerPermission(playerId, abilityOf(entry), !entry.isEnabled),
      );
    },
    [askBefore],
    [item, useSharedFacet(playerPermissionsFacet), useSelectedPlayerId()],
  );
  const suffix = useFacetMap((entry) => abilityKeySuffix(abilityOf(entry)), [], [item]);
  return (
    <Switch
      title={useFacetMap((key) => t(`.ability${key}`), [t], [suffix])}
      description={useFacetMap((key) => t(`.ability.description${key}`), [t], [suffix])}
      value={useFacetMap(({ isEnabled }) => isEnabled, [], [item])}
      disabled={useIsReadOnly()}
      onChange={toggle}
    />
  );
}

/** The name goes with the id: whoever has left still has one, and nobody gets the name of another. */
function useSelectedPlayer() {
  const playerId = useSelectedPlayerId();
  const players = useSharedFacet(worldPlayersListFacet);
  const [known, setKnown] = useFacetState({ id: '', name: '', isHosting: false });
  useFacetEffect(
    (selected, list) => {
      const player = list.players.find(({ id }) => id === selected);
      if (player) setKnown({ id: player.id, name: player.name, isHosting: player.isHosting });
    },
    [setKnown],
    [playerId, players],
  );
  return useFacetMap(
    (selected, player) => (player.id === selected ? player : { id: selected, name: '', isHosting: false }),
    [],
    [playerId, known],
  );
}

/** Leads to the player's own permissions, where there is always something to show. */
function useGoToOwnPage(): () => void {
  const { replace } = useRouterApi();
  return useFacetCallback(
    ({ localPlayerID }) =>
      () =>
        replace(path`/player-permissions/${localPlayerID}`),
    [replace],
    [useSharedFacet(worldPlayersListFacet)],
  );
}

function KickButton() {
  const { t } = useTranslation(scope);
  const permissions = useSharedFacet(playerPermissionsFacet);
  const player = useSelectedPlayer();
  const askToKick = KickPlayerModal.useShowModal();
  const goToOwnPage = useGoToOwnPage();
  const ask = useFacetCallback(
    ({ id, name }, current) =>
      () =>
        askToKick({
          playerName: name,
          onKickPlayer() {
            current.kickPlayer(id);
            if (!current.selectedPlayerLeftFlag) goToOwnPage();
          },
        }),
    [askToKick, goToOwnPage],
    [player, permissions],
  );
  const canKick = useFacetMap(
    ({ isHosting }, { canKickPlayer }) => canKickPlayer && !isHosting,
    [],
    [player, permissions],
  );
  return (
    <Mount when={canKick}>
      <SurfacePanel>
        <Button horizontal variant="destructive" inputLegend={t('.kickButton.inputLegend')} onClick={ask}>
          {useFacetMap(({ name }) => t('.kickButton', [name]), [t], [player])}
        </Button>
      </SurfacePanel>
    </Mount>
  );
}

/** Lets the player answer an open question before something else is said. */
function useOnceAnswered(isDue: Facet<boolean>): Facet<boolean> {
  const [isSaid, setIsSaid] = useFacetState(false);
  useFacetEffect(
    (due, isOpen) => {
      if (!due) setIsSaid(false);
      else if (!isOpen) setIsSaid(true);
    },
    [setIsSaid],
    [isDue, useIsAnyModalVisible()],
  );
  return isSaid;
}

/** Tells what happens in the world while the player looks at it, one thing after the other. */
function ErrorModals() {
  const { t } = useTranslation(scope);
  const permissions = useSharedFacet(playerPermissionsFacet);
  const showNotice = useSnackbar();
  const goToOwnPage = useGoToOwnPage();
  const player = useSelectedPlayer();
  const clearFlag = useFacetCallback(
    (current) => (flag: PermissionsErrorFlag) => current.clearErrorFlag(flag),
    [],
    [permissions],
  );
  const isQuestionOpen = useIsAnyModalVisible();
  const hasChanged = useFacetMap(
    ({ selectedPlayerPermissionsChangedFlag }, isOpen) => selectedPlayerPermissionsChangedFlag && !isOpen,
    [],
    [permissions, isQuestionOpen],
  );
  const kickState = useFacetMap(
    ({ kickCommandState }, isOpen) => (isOpen ? KickCommandState.Idle : kickCommandState),
    [],
    [permissions, isQuestionOpen],
  );
  useFacetEffect(
    (is) => {
      if (!is) return;
      showNotice(t('.notification.selectedPlayerPermissionsChangedFlag'));
      clearFlag(PermissionsErrorFlag.SelectedPlayerPermissionsChanged);
    },
    [showNotice, t, clearFlag],
    [hasChanged],
  );
  useFacetEffect(
    (state) => {
      if (state === KickCommandState.Idle) return;
      const isKicked = state === KickCommandState.Success;
      showNotice(t(isKicked ? '.notification.kickCommandSuccess' : '.notification.kickCommandFailedFlag'));
      clearFlag(PermissionsErrorFlag.KickCommandFailed);
    },
    [showNotice, t, clearFlag],
    [kickState],
  );
  const hasLeft = useOnceAnswered(
    useFacetMap(
      // on the own page, that is over, though a slow game still says so
      ({ selectedPlayerLeftFlag }, playerId, { localPlayerID }) =>
        selectedPlayerLeftFlag && playerId !== localPlayerID,
      [],
      [permissions, useSelectedPlayerId(), useSharedFacet(worldPlayersListFacet)],
    ),
  );
  const isRevoked = useOnceAnswered(
    useFacetMap(({ operatorCommandsRevokedFlag }) => operatorCommandsRevokedFlag, [], [permissions]),
  );
  return (
    <>
      <ShowWhile is={hasLeft}>
        <UnwrapFacet data={player}>
          {({ name }) => (
            <PlayerLeftErrorModal.Component
              playerName={name}
              onCloseModal={() => {
                clearFlag(PermissionsErrorFlag.SelectedPlayerLeftWorld);
                goToOwnPage();
              }}
            />
          )}
        </UnwrapFacet>
      </ShowWhile>
      <ShowWhile is={isRevoked}>
        <OperatorRevokedErrorModal.Component
          onCloseModal={() => clearFlag(PermissionsErrorFlag.OperatorCommandsPermissionRevoked)}
        />
      </ShowWhile>
    </>
  );
}
