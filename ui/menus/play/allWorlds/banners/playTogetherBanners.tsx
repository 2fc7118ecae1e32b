/*
 * Shows at most one banner on why the player can't play with others: a ban, or multiplayer that is
 * denied. PlayTogetherBanners watches both states and mounts the matching banner, which then works
 * out its own wording and help link. A ban has precedence over a denial.
 */
import { useIsBanned } from '#kit/messages/banned/bannedTexts';
import { isTimedSuspension } from '#kit/messages/banned/suspensionTime';
import { SuspensionTimer } from '#kit/messages/banned/suspensionTimer';
import { Banner } from '#kit/messages/banner/banner';
import { Notice } from '#kit/messages/banner/notice';
import {
  useIsMultiplayerDenied,
  useIsMultiplayerDeniedByParent,
} from '#kit/permissions/multiplayerPermission';
import { useOpenHelp, useOpenMultiplayerHelp } from '#kit/shared/openHelp';
import { Spacing } from '#primitives/spacing';
import { HelpLink } from '#runtime/catalogue/enums';
import { userAccountFacet } from '#runtime/catalogue/players';
import { Mount } from '#runtime/facets/components';
import { useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useTranslation } from '#runtime/services/translation';

function BannedOrSuspendedBanner() {
  const { t } = useTranslation('PlayScreen.AllWorldsTab.BannedOrSuspendedBanner');
  const expiration = useFacetMap(
    ({ banExpiration }) => banExpiration,
    [],
    [useSharedFacet(userAccountFacet)],
  );
  const isTimed = useFacetMap(isTimedSuspension, [], [expiration]);
  // A true value of isTimed means that the ban runs out: the text speaks of a suspension and the
  // timer is mounted below it. Otherwise the text is the one for a ban, and no timer appears.
  return (
    <Banner role="noticeTint">
      <Banner.Text>
        {useFacetMap((isOver) => t(isOver ? '.suspended.text' : '.banned.text'), [t], [isTimed])}
      </Banner.Text>
      <Mount when={isTimed}>
        <Spacing size={2} />
        <SuspensionTimer banExpiration={expiration} />
      </Mount>
      <Banner.Link onClick={useOpenHelp(HelpLink.BannedHelpPage)}>{t('.linkText')}</Banner.Link>
    </Banner>
  );
}

function MultiplayerDisabledBanner() {
  const { t } = useTranslation('PlayScreen.AllWorldsTab.MultiplayerDisabledBanner');
  // The comparison with true treats a value that isn't there yet like false, so the general text
  // and help page are used until a denial by the parent is known.
  const isByParent = useFacetUnwrap(useIsMultiplayerDeniedByParent()) === true;
  return (
    <Notice
      text={t(isByParent ? '.parentalText' : '.text')}
      link={t('.linkText')}
      onClick={useOpenMultiplayerHelp(
        isByParent ? HelpLink.ParentPermissionHelpPage : HelpLink.TroubleshootingMultiplayerDisabled,
      )}
    />
  );
}

/** Says why the player can't play with others. */
export function PlayTogetherBanners() {
  const isBanned = useIsBanned();
  const isDenied = useIsMultiplayerDenied();
  // Someone who is both banned and denied sees the ban alone, since the second condition asks for
  // a denial without a ban.
  return (
    <>
      <Mount when={isBanned}>
        <Spacing size={2} />
        <BannedOrSuspendedBanner />
      </Mount>
      <Mount when={useFacetMap((banned, denied) => denied && !banned, [], [isBanned, isDenied])}>
        <Spacing size={2} />
        <MultiplayerDisabledBanner />
      </Mount>
    </>
  );
}
