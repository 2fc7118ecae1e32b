/*
 * Shows a banner while the permissions data says that the template locks the world's options, with
 * a link only for the player who hosts. Following the link raises a local flag that puts up a
 * progress spinner while the settings open, and the flag falls once this route is no longer
 * active.
 */
import { ProgressSpinnerModal } from '#kit/messages/progressSpinnerModal';
import { ShowWhile } from '#kit/messages/showWhile';
import { playerPermissionsFacet, worldPlayersListFacet } from '#runtime/catalogue/players';
import { Mount, UnwrapFacet } from '#runtime/facets/components';
import { useFacetEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useIsRouteActive, useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { WorldBanner } from '../page/banners/worldBanner';

/** Tells that the template of the world locks its settings; its host can go there. */
export function SettingsLockedBanner() {
  const { t } = useTranslation('PlayerPermissionsRoute.Details');
  const { push } = useRouterApi();
  const [isOpeningSettings, setIsOpeningSettings] = useFacetState(false);
  // The flag falls on leaving and not right after the push, so the spinner can last through the
  // change of route and is gone if the player comes back to a banner that stayed mounted.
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
      // Raised before the push, so the spinner is already asked for when the navigation starts.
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
