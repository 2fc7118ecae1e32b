import { isSet } from '#kit/shared/isSet';
import { useSnackbar } from '#kit/shared/snackbar';
import {
  externalServerWorldListFacet,
  NetworkWorldType,
  networkWorldDetailsFacet,
} from '#runtime/catalogue/networkWorlds';
import { useFacetCallback, useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NO_VALUE } from '#runtime/facets/values';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useOncePerVisit } from '#runtime/services/visit';
import { useServerDetails } from '../serverDetails';
import { useTellError } from './serverErrors';
import type { ServerFieldsState } from './serverFields';

/** Puts what the game knows of a server into the form, which may have been opened without the tab of the servers. */
export function useKnownServer(serverId: string, { reset }: ServerFieldsState): void {
  const details = useServerDetails();
  const loadedId = useFacetMap(({ id }) => String(id), [], [details]);
  const load = useFacetCallback(
    (data) => () => data.loadNetworkWorldDetails(serverId, NetworkWorldType.External),
    [serverId],
    [useSharedFacet(networkWorldDetailsFacet)],
  );
  useOncePerVisit(
    (_visit, id) => {
      if (id !== serverId) load();
      return true;
    },
    [serverId, load],
    [loadedId],
  );
  // the game may look the server up again while the player changes it
  const known = useFacetMap(
    (server) => (String(server.id) === serverId ? server : NO_VALUE),
    [serverId],
    [details],
  );
  useFacetEffect(
    (name, address, port) => reset({ name, address, port: `${port}` }),
    [reset],
    [
      // not the record, which comes again with each ping
      useFacetMap(({ name }) => name, [], [known]),
      useFacetMap(({ address }) => address, [], [known]),
      useFacetMap(({ port }) => port, [], [known]),
    ],
  );
}

/** Changes a server that the player has added, or takes it away, and then goes back. */
export function useEditServer(serverId: string, { fields }: ServerFieldsState) {
  const { t } = useTranslation('PlayScreen.serverTab.serverForm');
  const { goBack } = useRouterApi();
  const tell = useSnackbar();
  const tellError = useTellError();
  const servers = useSharedFacet(externalServerWorldListFacet);
  return {
    save: useFacetCallback(
      ({ name, address, port }, data) =>
        () => {
          const error = data.editExternalServerWorld(Number(serverId), name, address, Number(port));
          if (isSet(error)) return tellError(error);
          tell(t('.serverEditedNotification'));
          goBack();
        },
      [serverId, tellError, tell, t, goBack],
      [fields, servers],
    ),
    /** `onRemoved` runs before the screen closes. */
    remove: useFacetCallback(
      (data) => (onRemoved: () => void) => {
        const error = data.removeExternalServerWorld(Number(serverId));
        if (isSet(error)) return tellError(error);
        onRemoved();
        tell(t('.serverDeletedNotification'));
        goBack();
      },
      [serverId, tellError, tell, t, goBack],
      [servers],
    ),
  };
}
