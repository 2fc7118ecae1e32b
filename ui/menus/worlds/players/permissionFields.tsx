/*
 * Draws the controls for what the selected player may do: one field for the level and one switch
 * for each ability. Their values come from the game's permissions facet, and no control keeps a
 * value of its own here. A change first goes through `questionBeforeLevel` or
 * `questionBeforeAbility`, then through `useAskBefore`, and reaches the game at once or after an
 * answer. Both kinds of control are disabled together when the permissions can't be edited.
 */
import { ModalMenuDropdownField } from '#kit/controls/dropdowns/modalMenuDropdownField';
import { SettingDescription } from '#kit/controls/parts/settingTexts';
import { Switch } from '#kit/controls/switches/switch';
import { Toggles } from '#kit/controls/toggles/toggles';
import { isSet } from '#kit/shared/isSet';
import { placeInList } from '#kit/shared/placeInList';
import { PermissionLevel } from '#runtime/catalogue/enums';
import { type PlayerAbilityEntry, playerPermissionsFacet } from '#runtime/catalogue/players';
import { WhenValue } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import {
  abilityKeySuffix,
  abilityOf,
  levelOf,
  permissionLevels,
  questionBeforeAbility,
  questionBeforeLevel,
} from './permissionLevels';
import { useAskBefore } from './permissionQuestions';
import { useSelectedPlayerId } from './selectedPlayer';

const scope = 'PlayerPermissionsRoute.Details';

const useIsReadOnly = () =>
  useFacetMap(({ canEditPermissions }) => !canEditPermissions, [], [useSharedFacet(playerPermissionsFacet)]);

/** Sets all abilities at once. */
export function RoleField() {
  const { t } = useTranslation(scope);
  const { t: tRole } = useTranslation('PlayerPermissionsRoute.role');
  const permissions = useSharedFacet(playerPermissionsFacet);
  const askBefore = useAskBefore();
  const choose = useFacetCallback(
    (current, playerId) => (level: PermissionLevel) => {
      const { playerPermissionLevel, areCheatsEnabled } = current;
      // Without this, choosing operator again for an operator would ask whether to remove that
      // level, since `questionBeforeLevel` looks at the held level first. A player without a level
      // still passes: null differs from the visitor shown, so choosing visitor sets it.
      if (level === playerPermissionLevel) return;
      askBefore(questionBeforeLevel(level, { level: playerPermissionLevel, areCheatsEnabled }), () =>
        current.setPlayerPermissionLevel(playerId, level),
      );
    },
    [askBefore],
    [permissions, useSelectedPlayerId()],
  );
  // `??` replaces just null and undefined, so a level with the number 0 would be kept.
  const level = useFacetMap(
    ({ playerPermissionLevel }) => playerPermissionLevel ?? PermissionLevel.Visitor,
    [],
    [permissions],
  );
  const selectedIcon = useFacetMap((current) => levelOf(current).Icon, [], [level]);
  // a player without a level counts as a visitor, but nobody has said so
  const description = useFacetMap(
    ({ playerPermissionLevel: own }) =>
      isSet(own) && own in permissionLevels ? t(`.roleDropdown.description.${levelOf(own).name}`) : undefined,
    [t],
    [permissions],
  );
  // JavaScript lists whole-number keys in ascending order, however they are written, so the
  // numbers of the enum decide the order of the options. Keys come out as strings, hence
  // `Number(value)` below.
  const levels = Object.entries(permissionLevels);
  // Shared by both controls below, so the toggles and the dropdown offer the same options, value
  // and disabled state.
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
          customSelectionDescription={<SettingDescription>{description}</SettingDescription>}
          focusOnSelectedItem
          buttonTestId="player-permission-role-dropdown-button"
          onItemSelect={choose}
        />
      )}
    </WhenValue>
  );
}

/** One thing that the selected player may do or not. */
export function PlayerAbilitySwitch({ item }: { item: Facet<PlayerAbilityEntry> }) {
  const { t } = useTranslation(scope);
  const askBefore = useAskBefore();
  const toggle = useFacetCallback(
    (entry, current, playerId) => () => {
      const { playerPermissionLevel, areCheatsEnabled } = current;
      // The new value is the opposite of what the entry holds. The switch gets its value from that
      // entry, so a declined question leaves it unchanged.
      askBefore(questionBeforeAbility(entry, { level: playerPermissionLevel, areCheatsEnabled }), () =>
        current.setPlayerPermission(playerId, abilityOf(entry), !entry.isEnabled),
      );
    },
    [askBefore],
    [item, useSharedFacet(playerPermissionsFacet), useSelectedPlayerId()],
  );
  // For building the suffix is `.build`, which gives the keys `.ability.build` and
  // `.ability.description.build`.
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
