/*
 * Offers the way back to the older form of the editor. `useOptOut` builds two steps: `optOut` does
 * the switching, and the callback around it decides whether the player is asked first. Whether
 * there are changes, and the means to ask, both come from `OpenWorldContext`, so the panel has to
 * stand inside its provider.
 */
import { useContext } from 'react';
import { Button } from '#controls/button/button';
import { ButtonPanel } from '#kit/controls/buttonPanel/buttonPanel';
import { OptBackModal } from '#menus/worlds/dialogs/optBackModal';
import { useRouteWorldId } from '#menus/worlds/page/worldId';
import { Spacing } from '#primitives/spacing';
import { path } from '#router/routePatterns';
import { TechStack, TechStackScreen } from '#runtime/catalogue/enums';
import { screenTechStackFacet } from '#runtime/catalogue/gameOptions';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { OpenWorldContext } from './openWorldProvider';

/** Exchanges the screen for its older form, after a question when that loses changed settings. */
function useOptOut(): () => void {
  const { replace } = useRouterApi();
  const recordButton = useButtonPressedTelemetry();
  const { hasChanges, ask } = useContext(OpenWorldContext);
  // The choice of the older form is handed over before the navigation, so the route is entered
  // with that choice made. `replace` puts the new path in the place of the current one, and Back
  // doesn't lead to the screen that was given up.
  const optOut = useFacetCallback(
    (techStacks, worldId) => () => {
      recordButton({ button: 'OptOut', screen: 'EditVelkorWorld' });
      techStacks.selectTechStackForScreen(TechStackScreen.EditVelkorWorldScreen, TechStack.DaduZA);
      replace(path`/edit-velkor-world/${worldId}`);
    },
    [recordButton, replace],
    [useSharedFacet(screenTechStackFacet), useRouteWorldId()],
  );
  return useFacetCallback(
    (isChanged) => () => {
      // With changes, `optOut` is only handed to the dialog, and nothing is recorded or switched
      // until the dialog calls it.
      if (isChanged) ask(OptBackModal, { optOutCallback: optOut });
      else optOut();
    },
    [ask, optOut],
    [hasChanges],
  );
}

/** Tells testers that the screen is new, and leads to the old one. */
export function DesignPreviewPanel() {
  const { t } = useTranslation('PlayScreen');
  // The button's label comes from the editor's own texts, the rest from those of the play screen.
  const editor = useTranslation('EditVelkorWorld');
  const isDesktop = useBreakpoint() === 'desktop';
  return (
    <>
      {isDesktop && <Spacing size={2} />}
      <ButtonPanel
        title={t('.designPreviewTitle')}
        border={isDesktop}
        buttons={
          <Button horizontal linebreak inputLegend={t('.designPreviewInputLegend')} onClick={useOptOut()}>
            {editor.t('.optOutButton')}
          </Button>
        }
      />
    </>
  );
}
