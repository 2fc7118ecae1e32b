/*
 * Builds the callback behind both ways of adding a server. It hands the form's fields to the
 * shared external server list, with the port turned from text into a number, then either reports a
 * refusal and stops, or moves the router on and blanks the form. A refusal returns before any
 * navigation, so the entry stays on screen, marked as changed.
 */
import { isSet } from '#kit/shared/isSet';
import { useSnackbar } from '#kit/shared/snackbar';
import { networkWorldTypeSegment } from '#menus/shared/networkWorlds/networkWorldTypeSegment';
import { path } from '#router/routePatterns';
import { notificationOptionsFacet } from '#runtime/catalogue/messages';
import { externalServerWorldListFacet, NetworkWorldType } from '#runtime/catalogue/networkWorlds';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useNavigate } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useJoinAddedServer } from '../../join/joinNetworkWorld';
import { useTellError } from './serverErrors';
import type { ServerFieldsState } from './serverFields';

const EXTERNAL = networkWorldTypeSegment(NetworkWorldType.External);

/** Gives the game the new server; then the servers are shown again, with that one chosen. */
export function useAddServer({ fields, edit, reset }: ServerFieldsState): (isPlayed: boolean) => void {
  const { t } = useTranslation('PlayScreen.serverTab.serverForm');
  const navigate = useNavigate();
  const tell = useSnackbar();
  const tellError = useTellError();
  const join = useJoinAddedServer();
  return useFacetCallback(
    ({ name, address, port }, servers, { doNotShowMultiplayerIpSafetyWarning }) =>
      (isPlayed) => {
        // also an entry that the game refuses is one to lose
        edit({});
        const error = servers.addExternalServerWorld(name, address, Number(port));
        if (isSet(error)) return tellError(error);
        tell(t('.serverAddedNotification'));
        const id = servers.addedServerId;
        // Without an id from the list there is nothing to join and no path for the warning.
        const isPlayedNow = isPlayed && isSet(id);
        if (isPlayedNow && doNotShowMultiplayerIpSafetyWarning) join(`${id}`);
        navigate((router) => {
          // The step back takes the form off the history before `replace` swaps the entry beneath
          // it: '/before' and the form become the single entry '/play/servers/2/external' for id
          // 2.
          router.goBack();
          if (isSet(id)) router.replace(path`/play/servers/${id}/${EXTERNAL}`);
          // the warning leads on into the game
          if (isPlayedNow && !doNotShowMultiplayerIpSafetyWarning)
            router.push(path`/online-play-warning/${EXTERNAL}/${id}`);
        });
        reset();
      },
    [edit, reset, tellError, join, tell, t, navigate],
    [fields, useSharedFacet(externalServerWorldListFacet), useSharedFacet(notificationOptionsFacet)],
  );
}
