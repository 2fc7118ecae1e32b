/*
 * Shows a banner for each known reason that denies multiplayer, one for the service and one for
 * the parent, both with the same help link.
 */
import {
  useIsMultiplayerDeniedByParent,
  useIsMultiplayerDeniedByService,
} from '#kit/permissions/multiplayerPermission';
import { useOpenMultiplayerHelp } from '#kit/shared/openHelp';
import { HelpLink } from '#runtime/catalogue/enums';
import { Mount } from '#runtime/facets/components';
import { useTranslation } from '#runtime/services/translation';
import { WorldBanner } from '../../page/banners/worldBanner';

/** Why the player can't play with others. */
export function MultiplayerPermissionBanners() {
  const { t } = useTranslation('CreateNewWorld.general.multiplayerPermissionBanner');
  const link = { text: t('.link'), onClick: useOpenMultiplayerHelp(HelpLink.ParentPermissionHelpPage) };
  // The two conditions are separate facets, not alternatives, so both banners appear together when
  // both are true.
  return (
    <>
      <Mount when={useIsMultiplayerDeniedByService()}>
        <WorldBanner role="noticeTint" text={t('.text')} link={link} />
      </Mount>
      <Mount when={useIsMultiplayerDeniedByParent()}>
        <WorldBanner role="noticeTint" text={t('.textParental')} link={link} />
      </Mount>
    </>
  );
}
