/*
 * Loads the permissions of the selected player and shows either a message or the controls.
 * `useLoadPermissions` clears old flags and asks the game to load; the flags that come back then
 * choose between missing permissions, an invalid id and the normal content. The normal content
 * puts the role, the abilities and the kick button in one scroll view, together with the notices
 * about what happens meanwhile.
 */
import genericError from '#assets/generic-error.png';
import permissionsMissing from '#assets/permissions-missing.png';
import { EmptyStateMessage } from '#kit/messages/emptyStateMessage';
import { FirstMatch } from '#kit/shared/firstMatch';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { decodePathValue } from '#router/routePatterns';
import { PermissionsErrorFlag, playerPermissionsFacet } from '#runtime/catalogue/players';
import { Map } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { PaintMarker } from '#runtime/services/telemetry/paintTelemetry';
import { useTranslation } from '#runtime/services/translation';
import { useOncePerVisit } from '#runtime/services/visit';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { KickButton } from './kickButton';
import { PlayerAbilitySwitch, RoleField } from './permissionFields';
import { permissionLevels } from './permissionLevels';
import { PermissionNotices, type PermissionNoticesProps } from './permissionNotices';
import { useLeftPlayer } from './selectedPlayer';
import { SettingsLockedBanner } from './settingsLockedBanner';
import './playerPermissions.css';

/** Has the game load the permissions of whoever is selected. */
function useLoadPermissions(): void {
  useOncePerVisit(
    ({ params: { playerId = '' } }, permissions) => {
      // said of somebody else
      if (permissions.selectedPlayerLeftFlag)
        permissions.clearErrorFlag(PermissionsErrorFlag.SelectedPlayerLeftWorld);
      // Cleared before the load, not after it: a game that answers at once could set the flag
      // during the next call, and clearing it later would wipe out that answer.
      permissions.clearErrorFlag(PermissionsErrorFlag.MissingPlayerPermissions);
      // The id comes from the path in encoded form, while the game expects the plain one.
      permissions.loadPlayerPermissions(decodePathValue(playerId));
      return true;
    },
    [],
    [useSharedFacet(playerPermissionsFacet)],
  );
}

/** What the selected player may do, and how that is changed. */
export function PlayerPermissionsDetails() {
  const { t } = useTranslation('PlayerPermissionsRoute.Details');
  useLoadPermissions();
  // Held here, above the choice of content, so that the player who left is still remembered when a
  // message takes the place of `Permissions` and later gives way again.
  const leftPlayer = useLeftPlayer();
  const permissions = useSharedFacet(playerPermissionsFacet);
  const areMissing = useFacetMap(
    ({ playerPermissionsMissingFlag }) => playerPermissionsMissingFlag,
    [],
    [permissions],
  );
  // Someone who leaves may also make the id invalid. With both flags true this is false, so the
  // controls stay and `PermissionNotices` can say who has left instead of a general error.
  const isInvalid = useFacetMap(
    ({ playerIdInvalidFlag, selectedPlayerLeftFlag }) => playerIdInvalidFlag && !selectedPlayerLeftFlag,
    [],
    [permissions],
  );
  // Missing permissions stand first, so that message is the one shown when both cases hold.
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
      <Permissions leftPlayer={leftPlayer} />
    </FirstMatch>
  );
}

/**
 * The notices are mounted in here, so none of them appears while one of the two messages is shown.
 * The switches follow the game's own list, one for each entry and in its order.
 */
function Permissions({ leftPlayer }: PermissionNoticesProps) {
  const { border } = useColorTokens('neutral80');
  const permissions = useSharedFacet(playerPermissionsFacet);
  return (
    <ScrollView>
      <fast-div className={`permission-details ${border.base}`}>
        <SettingsLockedBanner />
        <RoleField />
        <Map array={useFacetMap(({ playerPermissionList }) => playerPermissionList, [], [permissions])}>
          {(entry) => <PlayerAbilitySwitch item={entry} />}
        </Map>
        <KickButton />
        <LevelIcons />
      </fast-div>
      <Spacing size={2} />
      <PermissionNotices leftPlayer={leftPlayer} />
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
