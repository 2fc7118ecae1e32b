/*
 * Mounts the options menu while isVisible holds, and wires its three entries to what follows them.
 * The explanation and the question about opting out open as further modals, while the list of
 * members is a route of its own. What leads to another route hides the menu first and then pushes.
 * The question hides it once the opt-out is confirmed.
 */
import { useRouteVelkorId } from '#menus/shared/routeVelkorId';
import { path } from '#router/routePatterns';
import { inGameFacet } from '#runtime/catalogue/inGame';
import { StoriesOptIn } from '#runtime/catalogue/velkorStories';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useRouterApi } from '#runtime/services/routing';
import { useOptInChoice } from '../optInChoice';
import { useVelkorsStoriesOptInTelemetry } from '../optInTelemetry';
import { OptOutInGameModal, OptOutModal } from '../settings/optOutModals';
import { TimelineInformationModal, TimelineOptionsModal } from './timelineModals';

interface TimelineOptionsProps {
  correlationId: string;
  isVisible: Facet<boolean>;
  hide(): void;
}

/** The menu of the timeline; what it asks and explains stands over it. */
export function TimelineOptions({ correlationId, isVisible, hide }: TimelineOptionsProps) {
  const { push } = useRouterApi();
  const velkorId = useRouteVelkorId();
  const record = useVelkorsStoriesOptInTelemetry(correlationId);
  const choose = useOptInChoice(correlationId);
  const showInformation = TimelineInformationModal.useShowModal();
  const askToOptOut = OptOutModal.useShowModal();
  const refuseToOptOut = OptOutInGameModal.useShowModal();
  // Handed to the information modal, which is opened while this menu still stands; the menu goes
  // when the player asks for more.
  const learnMore = () => {
    hide();
    push('/velkors-stories-timeline-information');
  };
  // The outer function takes the facet's value, the inner one is the click handler. During a game
  // the player gets a modal that refuses, and no choice is made. Otherwise the choice waits for
  // the answer: a confirmed one is passed on and hides the menu, a cancelled one is recorded and
  // leaves the menu open.
  const startOptOut = useFacetCallback(
    ({ isInGame }) =>
      () => {
        if (isInGame) refuseToOptOut({});
        else
          askToOptOut({
            onOptOutCompleted() {
              choose(StoriesOptIn.OptedOut, 'OptOut_Settings');
              hide();
            },
            onOptOutCancelled: () => record('CancelOptOut_Settings'),
          });
      },
    [refuseToOptOut, askToOptOut, choose, hide, record],
    [useSharedFacet(inGameFacet)],
  );
  const openMembers = useFacetCallback(
    (id) => () => {
      hide();
      push(path`/velkors-stories-opted-out-members/${id}`);
    },
    [hide, push],
    [velkorId],
  );
  return (
    <Mount when={isVisible}>
      <TimelineOptionsModal.Component
        onClose={hide}
        onClickAbout={() => showInformation({ learnMore })}
        onClickMembers={openMembers}
        onClickOptOut={startOptOut}
      />
    </Mount>
  );
}
