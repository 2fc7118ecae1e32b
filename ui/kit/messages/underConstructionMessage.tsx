/*
 * Fills the empty-state message with a fixed picture, translated texts and one button. A press
 * records the choice, selects another tech stack for the play screen in the shared record and then
 * moves to the friends route.
 */
import underConstructionArt from '#assets/under-construction-art-cropped.png';
import { TechStack, TechStackScreen } from '#runtime/catalogue/enums';
import { screenTechStackFacet } from '#runtime/catalogue/gameOptions';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { EmptyStateMessage } from './emptyStateMessage';
import './artMessage.css';

/** Sends the player from a screen that is not finished to the older one that it will replace. */
export function UnderConstructionMessage() {
  const { t } = useTranslation('PeopleTab');
  const { replace } = useRouterApi();
  const recordButton = useButtonPressedTelemetry();
  const leave = useFacetCallback(
    (techStacks) => () => {
      recordButton({ button: 'OptOut', screen: 'Play' });
      // Comes before the navigation, so the route is entered only after the other stack has been
      // asked for.
      techStacks.selectTechStackForScreen(TechStackScreen.PlayScreen, TechStack.DaduZA);
      // Takes the place of the current history entry, so that going back does not return to this
      // message.
      replace('/play/friends');
    },
    [recordButton, replace],
    [useSharedFacet(screenTechStackFacet)],
  );
  return (
    <EmptyStateMessage
      borderless
      title={t('.emptyStateTitle')}
      text={t('.emptyStateBody')}
      imgSrc={underConstructionArt}
      imgClass="message-art-under-construction"
      buttons={[
        {
          text: t('.emptyStateButtonLabel'),
          inputLegend: t('.emptyStateButtonInputLegend'),
          onClick: leave,
        },
      ]}
    />
  );
}
