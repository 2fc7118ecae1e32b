/*
 * Offers the level that newly joined players get, and has each choice narrate what it means for
 * achievements. The suffix for operators is fixed, while that of the two lower levels depends on
 * the level chosen now.
 */
import { Icons } from '#kit/icons/icons';
import { PlayerPermissionLevel } from '#runtime/catalogue/worldCreation';
import { useFacetMap } from '#runtime/facets/hooks';
import { useTranslation } from '#runtime/services/translation';
import { useAchievementSuffixes } from '../../fields/achievementSuffixes';
import { DeferredToggles } from '../../fields/deferredToggles';
import { settingOption } from '../../fields/settingOption';
import { useWorldSetting } from '../../page/worldSettingsData';
import { useMultiplayerLock } from './multiplayerLock';
import { useWithoutOperatorSuffix } from './withoutOperatorSuffix';

/** What players may do who join for the first time. */
export function PlayerPermissionsField() {
  const { t } = useTranslation('CreateNewWorld.multiplayer');
  const [permissions, change] = useWorldSetting('multiplayer', 'playerPermissions');
  const { disables } = useAchievementSuffixes(1);
  // Visitor and member share one suffix, which is set only while the current level is OPERATOR,
  // because only then does picking them change anything. With MEMBER chosen, both narrate no
  // suffix and just the operator option still carries `disables`. That one comes in through the
  // dependencies, the other through the facet.
  const options = useFacetMap(
    (narrationSuffix) => [
      {
        ...settingOption(t, PlayerPermissionLevel.VISITOR, '.playerPermissionsVisitor'),
        Icon: Icons.Visitor,
        narrationSuffix,
      },
      {
        ...settingOption(t, PlayerPermissionLevel.MEMBER, '.playerPermissionsMember'),
        Icon: Icons.Member,
        narrationSuffix,
      },
      {
        ...settingOption(t, PlayerPermissionLevel.OPERATOR, '.playerPermissionsOperator'),
        Icon: Icons.Operator,
        narrationSuffix: disables,
      },
    ],
    [t, disables],
    [useWithoutOperatorSuffix()],
  );
  return (
    <DeferredToggles
      title={t('.playerPermissionsTitle')}
      options={options}
      value={permissions}
      disabled={useMultiplayerLock('areSettingsDisabled')}
      disabledNarrationSuffix={t('.multiplayerSettingsDisabledNarrationHint')}
      onChange={change}
    />
  );
}
