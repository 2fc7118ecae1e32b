/*
 * Shows the player's own QR code and names beside the search, with buttons to share the profile or
 * copy the callsign. AddFriendSideMenu subscribes to the profile of the current account, and the
 * content and the buttons read it through useCurrentPlayerProfile. Names and code wait for the
 * profile to load, but the buttons do not, so their handlers have to cope with a profile that is
 * absent or still loading.
 */
import { useContext } from 'react';
import { Button } from '#controls/button/button';
import { isConsolePlatform } from '#kit/permissions/platforms';
import { NarratedBlock } from '#kit/shared/narratedBlock';
import { placeInList } from '#kit/shared/placeInList';
import { useSnackbar } from '#kit/shared/snackbar';
import { SideMenu } from '#kit/sideMenu/sideMenu';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { clipboardFacet, shareFacet } from '#runtime/catalogue/deviceActions';
import { ProfileLoadState } from '#runtime/catalogue/enums';
import { type PlayerProfile, userAccountFacet } from '#runtime/catalogue/players';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { nameOf, useCurrentPlayerProfile, useProfileSubscription } from '../friends/profileRecords';
import { QrCodeImage } from './qrCodeImage';

const screen = 'AddFriends';

/**
 * Without a profile this gives an empty text, so narration and sharing can call it before anything
 * has loaded.
 */
const ownName = (profile: PlayerProfile | undefined): string => (profile ? nameOf(profile.data) : '');

/** How others find the player. */
export function AddFriendSideMenu() {
  const { t } = useTranslation('AddFriendSideMenu.narration');
  // The list has one entry and follows the account facet, so a different currentZuid changes the
  // subscription. AddFriendSideMenuContent makes none of its own and relies on one made around it.
  useProfileSubscription(
    useFacetMap(
      ({ currentZuid }) => [{ zuid: currentZuid, platformId: '' }],
      [],
      [useSharedFacet(userAccountFacet)],
    ),
  );
  return (
    <SideMenu
      narrationPrefix={useFacetMap(
        (profile) => joinNarration([ownName(profile), profile?.data?.realName, t('.group')]),
        [t],
        [useCurrentPlayerProfile()],
      )}
    >
      <AddFriendSideMenuContent />
    </SideMenu>
  );
}

export function AddFriendSideMenuContent() {
  const { t } = useTranslation('AddFriendSideMenu');
  const profile = useCurrentPlayerProfile();
  const name = useFacetMap(ownName, [], [profile]);
  // Only zntState counts here; platformState is not consulted. With no profile the comparison is
  // false and the block stays unmounted.
  const isLoaded = useFacetMap((own) => own?.state.zntState === ProfileLoadState.Loaded, [], [profile]);
  return (
    <>
      <Mount when={isLoaded}>
        <SideMenu.Item>
          <NarratedBlock narrationText={useFacetMap((own) => t('.QRHint', [own]), [t], [name])}>
            <QrCodeImage qrCodeSrc={useFacetMap((own) => own?.data?.qrCode ?? '', [], [profile])} />
          </NarratedBlock>
        </SideMenu.Item>
        <Spacing size={2} />
        <SideMenu.Item>
          <Text type="header5A" align="center">
            {name}
          </Text>
          <Text type="captionShort" variant="dimmer" align="center">
            {useFacetMap((own) => own?.data?.realName ?? '', [], [profile])}
          </Text>
        </SideMenu.Item>
      </Mount>
      <Spacing size={1} />
      <ShareButtons />
    </>
  );
}

function ShareButtons() {
  const { t } = useTranslation('AddFriendSideMenu');
  const recordButton = useButtonPressedTelemetry();
  const showNotice = useSnackbar();
  const profile = useCurrentPlayerProfile();
  const sharing = useSharedFacet(shareFacet);
  // Service and profile are taken from their facets when the button is pressed, so the handler
  // shares the profile as it is then. A missing url is passed as an empty text.
  const share = useFacetCallback(
    (service, own) => () => {
      service.share(ownName(own), t('.shareText'), own?.data?.url ?? '');
      recordButton({ button: 'ShareProfile', screen });
    },
    [t, recordButton],
    [sharing, profile],
  );
  const copy = useFacetCallback(
    (clipboard, own) => () => {
      // One of the two states being other than Loading is enough to copy: Loading with Loaded
      // copies, Loading twice does not. Without a profile the list is empty, some() is false, and
      // neither copy nor notice happens.
      const states = own ? [own.state.zntState, own.state.platformState] : [];
      if (states.some((state) => state !== ProfileLoadState.Loading)) {
        clipboard.copyToClipboard(ownName(own));
        showNotice(t('.callsignCopied'));
      }
      // Outside the condition, so a press is recorded even when nothing was copied.
      recordButton({ button: 'CopyCallsign', screen });
    },
    [showNotice, t, recordButton],
    [useSharedFacet(clipboardFacet), profile],
  );
  const suffix = (index: number, hint: string) =>
    joinNarration([t('.narration.buttonSiblings', placeInList(index, 2)), hint]);
  // Copying depends on the platform alone and sharing on isShareSupported, so either button can
  // appear without the other.
  const canCopy = useFacetMap((platform) => !isConsolePlatform(platform), [], [useContext(PlatformContext)]);
  return (
    <>
      <Mount when={useFacetMap(({ isShareSupported }) => isShareSupported, [], [sharing])}>
        <Spacing size={1} />
        <SideMenu.Item>
          <Button
            variant="hero"
            linebreak
            inputLegend={t('.shareButton')}
            narrationSuffix={suffix(0, t('.shareButtonHint'))}
            onClick={share}
          >
            {t('.shareButton')}
          </Button>
        </SideMenu.Item>
      </Mount>
      <Mount when={canCopy}>
        <Spacing size={1} />
        <SideMenu.Item>
          <Button
            linebreak
            inputLegend={t('.copyCallsignButton')}
            narrationSuffix={suffix(1, t('.copyCallsignButton'))}
            onClick={copy}
          >
            {t('.copyCallsignButton')}
          </Button>
        </SideMenu.Item>
      </Mount>
    </>
  );
}
