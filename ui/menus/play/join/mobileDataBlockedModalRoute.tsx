/*
 * Asks the player what to do when going on would need mobile data, and carries out the answer. The
 * dialog only reports which way out was taken; the route component records it in telemetry, sets
 * the option if need be and navigates. The dialog is mounted while the route is active, so
 * navigating away is what removes it.
 */
import { Modal } from '#controls/modal/modal';
import { Link } from '#kit/controls/link/link';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { Text } from '#primitives/text';
import { FontWeight } from '#primitives/typography';
import { optionsFacet } from '#runtime/catalogue/gameOptions';
import { telemetryFacet } from '#runtime/catalogue/runtimeServices';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet, useSharedFacetPropSetter } from '#runtime/facets/sharedFacets';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useIsRouteActive, useRouterApi } from '#runtime/services/routing';
import './mobileDataBlockedModalRoute.css';

/** The game's names for the ways out of the dialog. */
type WayOut = 'Close_Button_Or_Unfocus' | 'Settings_Page_Link' | 'Go_Back_Button' | 'Use_Data_Once_Button';

/**
 * The dialog knows nothing of routes or options; whoever renders it decides what a way out does.
 */
interface MobileDataInputs {
  onLeave(way: WayOut): void;
}

const MobileDataModal = createMessageDialog<MobileDataInputs>(
  'MobileDataBlockedModalRoute',
  ({ onLeave }, t) => {
    // Returns a handler rather than calling onLeave, so that leave('Go_Back_Button') can be handed
    // to a button during rendering.
    const leave = (way: WayOut) => () => onLeave(way);
    return {
      children: (
        <>
          <Modal.Paragraphs narrationText={joinNarration([t('.onlyWifi'), t('.costWarning')])} center>
            <Text type="captionLong">{t('.onlyWifi')}</Text>
            <Text type="captionLong" fontWeight={FontWeight.Bold}>
              {t('.costWarning')}
            </Text>
          </Modal.Paragraphs>
          <fast-div className="mobile-data-link">
            <Text type="captionLong">
              <Link onClick={leave('Settings_Page_Link')}>{t('.changeSettings')}</Link>
            </Text>
          </fast-div>
        </>
      ),
      buttons: [
        {
          label: '.goBack',
          variant: 'primary',
          alias: 'backButton',
          delayedClick: true,
          keepsOpen: true,
          onClick: leave('Go_Back_Button'),
        },
        {
          label: '.playOnceWithData',
          delayedClick: true,
          keepsOpen: true,
          onClick: leave('Use_Data_Once_Button'),
        },
      ],
      onClose: leave('Close_Button_Or_Unfocus'),
    };
  },
);

/** Opened by the game when it could go on only over mobile data. */
export function MobileDataBlockedModalRoute() {
  const { goBack, replace } = useRouterApi();
  const setUseMobileDataOnce = useSharedFacetPropSetter(optionsFacet, 'useMobileDataOnce');
  // The link, both buttons and closing the dialog end here, so a new way out needs a name in
  // WayOut and, unless it simply goes back, a branch below.
  const leave = useFacetCallback(
    (telemetry) => (way: WayOut) => {
      // The name of the way becomes part of the event: Go_Back_Button is sent as
      // MobileDataBlockedModal_Go_Back_Button.
      telemetry.fireEventButtonPressed(`MobileDataBlockedModal_${way}`, {});
      // Set before goBack runs below, so the permission is given by the time the player leaves the
      // dialog. Replacing the path for the settings, instead of pushing one, keeps this dialog out
      // of the history behind them.
      if (way === 'Use_Data_Once_Button') setUseMobileDataOnce(true);
      // the game shows its settings there
      if (way === 'Settings_Page_Link') replace('/mobile-data-blocked-modal/links/settings-page');
      else goBack();
    },
    [goBack, replace, setUseMobileDataOnce],
    [useSharedFacet(telemetryFacet)],
  );
  return (
    <Mount when={useIsRouteActive()}>
      <MobileDataModal.Component onLeave={leave} />
    </Mount>
  );
}
