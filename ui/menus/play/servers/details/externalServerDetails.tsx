/*
 * Shows name, address and port of a server that the player has added, with a button to edit them.
 * The rows share one layout, and `useServerDetails` is read once at the top and handed down as a
 * facet. The address row alone keeps state: which server's address is uncovered. Uncovering goes
 * through `ShowServerAddressModal`, whose confirmation sets that state; covering happens at once.
 */
import type { ReactNode } from 'react';
import { Button } from '#controls/button/button';
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { Icons } from '#kit/icons/icons';
import { networkWorldTypeSegment } from '#menus/shared/networkWorlds/networkWorldTypeSegment';
import { Text } from '#primitives/text';
import { path } from '#router/routePatterns';
import { type NetworkWorldDetails, NetworkWorldType } from '#runtime/catalogue/networkWorlds';
import { useFacetCallback, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useIsNarrationEnabled } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useOncePerVisit } from '#runtime/services/visit';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { useServersDisabled } from '../../online/onlineTabState';
import { useServerDetails } from '../serverDetails';
import { ShowServerAddressModal } from './showServerAddressModal';
import './externalServerDetails.css';

/**
 * The rows, the address button and the footer take their texts from this one scope, so keys such
 * as `.name` are relative to it.
 */
const SCOPE = 'PlayScreen.serverTab.externalServerDetails';

interface DetailRowProps {
  /** Key of the row's name. */
  name: '.name' | '.address' | '.port';
  /**
   * Both shown and narrated, so a caller that hides something must already pass the placeholder
   * here.
   */
  value: Facet<string>;
  button?: ReactNode;
}

/**
 * The panel takes the focus just while narration is on, because there is nothing to press on the
 * row itself and the focus serves to have it read out. A button inside remains reachable in its
 * own right.
 */
function ExternalServerDetailRow({ name, value, button }: DetailRowProps) {
  const { t } = useTranslation(SCOPE);
  return (
    <SurfacePanel
      role="neutral80"
      focusable={useIsNarrationEnabled()}
      narrationText={useFacetMap((text) => joinNarration([t(name), text]), [t, name], [value])}
    >
      <fast-div className="external-server-row">
        <fast-div className="external-server-texts">
          <Text type="body" overflowEllipsis>
            {value}
          </Text>
          <Text type="captionLong" variant="dimmer">
            {t(name)}
          </Text>
        </fast-div>
        {button}
      </fast-div>
    </SurfacePanel>
  );
}

/** The address stays out of the page until the player asks for it, for others may look on. */
function AddressRow({ details }: { details: Facet<NetworkWorldDetails> }) {
  const { t } = useTranslation(SCOPE);
  // Holds the id of a server instead of a flag, so that uncovering one address says nothing about
  // the next server chosen.
  const [shownId, setShownId] = useFacetState('');
  const askToShow = ShowServerAddressModal.useShowModal();
  useOncePerVisit(
    () => {
      // An address uncovered on an earlier visit is covered again, as the state may outlast the
      // visit.
      setShownId('');
      return true;
    },
    [setShownId],
    [],
  );
  // another server may be chosen while the player is asked about this one
  const isShown = useFacetMap((shown, { id }) => shown === id, [], [shownId, details]);
  // Serves as the button's text and as its input legend, which therefore change together.
  const label = useFacetMap((shown) => t(shown ? '.hideButton' : '.showButton'), [t], [isShown]);
  // The id is taken at the press, not at the confirmation. If the player presses on server A and
  // the details change to B while the dialog is open, confirming stores A, and B's address stays
  // covered.
  const toggle = useFacetCallback(
    (shown, { id }) =>
      () => {
        if (shown) setShownId('');
        else askToShow({ showServerAddress: () => setShownId(id) });
      },
    [setShownId, askToShow],
    [isShown, details],
  );
  // The row narrates the same value that it shows, so the placeholder also keeps the address from
  // being read aloud.
  return (
    <ExternalServerDetailRow
      name=".address"
      value={useFacetMap(
        (shown, { address }) => (shown ? address : t('.placeholder')),
        [t],
        [isShown, details],
      )}
      button={
        <fast-div className="external-server-button">
          <Button
            linebreak
            horizontal
            inputLegend={label}
            narrationSuffix={useFacetMap(
              (shown) => t(shown ? '.hideButtonHint' : '.showButtonHint'),
              [t],
              [isShown],
            )}
            data-testid="show-address-button"
            onClick={toggle}
          >
            {label}
          </Button>
        </fast-div>
      }
    />
  );
}

/**
 * The path is built at the press from the id of the server then shown. The segment for
 * `NetworkWorldType.External` is fixed, since this footer belongs to the details of added servers
 * alone.
 */
function EditServerFooter({ details }: { details: Facet<NetworkWorldDetails> }) {
  const { t } = useTranslation(SCOPE);
  const { push } = useRouterApi();
  return (
    <SurfacePanel role="neutral80">
      <Button
        linebreak
        Icon={Icons.Edit}
        inputLegend={t('.editButton')}
        narrationSuffix={t('.editBtnHint')}
        data-testid="edit-server-button"
        disabled={useServersDisabled()}
        onClick={useFacetCallback(
          ({ id }) =>
            () =>
              push(path`/play/servers/${id}/${networkWorldTypeSegment(NetworkWorldType.External)}/edit`),
          [push],
          [details],
        )}
      >
        {t('.editButton')}
      </Button>
    </SurfacePanel>
  );
}

/** What the player has entered for a server of their own. */
export function ExternalServerDetails() {
  // One facet feeds the rows and the footer, so they change together when another server is
  // chosen.
  const details = useServerDetails();
  return (
    <fast-div className={joinClassNames('external-server', useColorTokens('neutral').border.base)}>
      <ExternalServerDetailRow name=".name" value={useFacetMap(({ name }) => name, [], [details])} />
      <AddressRow details={details} />
      <ExternalServerDetailRow name=".port" value={useFacetMap(({ port }) => `${port}`, [], [details])} />
      <EditServerFooter details={details} />
    </fast-div>
  );
}
