/*
 * Explains a ban from the query alone: flags choose the keys of the texts, and the remaining time
 * becomes a last paragraph if there is one. The route unwraps the query and passes it on with
 * goBack as the way to close. The button doesn't close the dialog but opens one of two help pages,
 * depending on the kind of ban.
 */
import { createMessageDialog, type DialogText } from '#kit/messages/createMessageDialog';
import { playerBannedFacet } from '#runtime/catalogue/players';
import { Mount, UnwrapFacet } from '#runtime/facets/components';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useIsRouteActive, useRouterApi, useSearchParams } from '#runtime/services/routing';
import { PaintMarker } from '#runtime/services/telemetry/paintTelemetry';

/**
 * Only '1' counts as yes; '0' and a missing parameter are both no.
 */
const isSet = (query: URLSearchParams, name: string) => query.get(name) === '1';

function describeTime(query: URLSearchParams): DialogText | undefined {
  // `||` turns an empty value into '0' as well, which `??` would let through.
  const time = query.get('timeRemaining') || '0';
  // Comes before the time is looked at, so a permanent ban with timeRemaining=3 still reads as
  // forever.
  if (isSet(query, 'isPermanent')) return '.body.forever';
  if (time === '0') return undefined;
  if (time === '1') return isSet(query, 'isHours') ? '.body.hour' : '.body.day';
  // One hour or day has a text of its own; other numbers go in as a parameter, so 5 with isHours=1
  // gives '.body.hours' with '5'.
  return [isSet(query, 'isHours') ? '.body.hours' : '.body.days', time];
}

const PlayerBannedModal = createMessageDialog<{ query: URLSearchParams; onClose(): void }>(
  'PlayerBannedModalRoute',
  ({ query, onClose }, t) => {
    const isZellLiveBan = isSet(query, 'banType');
    // Translated here already, because it is inserted into other texts as a parameter.
    const duration = t(isSet(query, 'isPermanent') ? '.permanent' : '.temporary');
    const close = t('.close');
    const openHelp = useFacetCallback(
      (help) => () => (isZellLiveBan ? help.openZellLiveBannedInfoPage() : help.openBannedInfoPage()),
      [isZellLiveBan],
      [useSharedFacet(playerBannedFacet)],
    );
    return {
      title: ['.title', isZellLiveBan ? t('.permanent') : duration],
      texts: [
        ...(isZellLiveBan
          ? (['.zellLiveBody', ['.zellLiveBody2', close]] as const)
          : ([
              ['.body', duration, t(`.${query.get('banReason') || 'unknownReportArea'}`)],
              ['.body2', close, duration],
            ] as const)),
        describeTime(query),
      ],
      children: (
        <>
          <PaintMarker type="contentful" renderingCompleted />
          <PaintMarker type="meaningful" renderingCompleted />
        </>
      ),
      buttons: [
        { label: '.close', variant: 'primary', delayedClick: true, keepsOpen: true, onClick: openHelp },
      ],
      onClose,
    };
  },
);

/** Tells a banned player why and for how long; whoever opens it says so in the query. */
export function PlayerBannedModalRoute() {
  const { goBack } = useRouterApi();
  return (
    <Mount when={useIsRouteActive()}>
      <UnwrapFacet data={useSearchParams()}>
        {(query) => <PlayerBannedModal.Component query={query} onClose={goBack} />}
      </UnwrapFacet>
    </Mount>
  );
}
