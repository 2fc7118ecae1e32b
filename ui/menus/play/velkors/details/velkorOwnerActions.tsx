/*
 * Draws one panel with two buttons that open screens for the Velkor held in VelkorDetailsContext.
 * VelkorOwnerActions supplies the label, place and path builder of each, and OwnerButton reads the
 * Velkor's id from the context when it builds the click handler, then pushes the finished path to
 * the router. It needs the context around it, as VelkorTabContent provides.
 */
import { useContext } from 'react';
import { Button, type ButtonProps } from '#controls/button/button';
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { Icons } from '#kit/icons/icons';
import { path } from '#router/routePatterns';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { VelkorDetailsContext } from './velkorDetails';
import './velkorOwnerActions.css';

interface OwnerButtonProps extends Pick<ButtonProps, 'Icon' | 'data-testid'> {
  label: '.addMembers' | '.settings';
  /** Among all buttons of the Velkor. */
  place: string;
  /**
   * Gets the id only on a click, so the path follows whichever Velkor the context holds then.
   */
  toPath(velkorId: string): string;
}

/**
 * The total of 4 can be fixed because VelkorTabContent mounts these buttons for an owner alone;
 * VelkorPrimaryButton counts 4 for an owner too, and the two must agree.
 */
function OwnerButton({ label, place, toPath, ...button }: OwnerButtonProps) {
  const { t } = useTranslation('PlayScreen.velkorsTab');
  const { t: narration } = useTranslation('PlayScreen.velkorsTab.narration');
  const { push } = useRouterApi();
  return (
    <Button
      linebreak
      {...button}
      horizontal
      delayedClick
      inputLegend={t(label)}
      narrationSuffix={narration('.buttonSiblings', [place, '4'])}
      onClick={useFacetCallback(
        ({ velkorId }) =>
          () =>
            push(toPath(velkorId)),
        [push, toPath],
        [useContext(VelkorDetailsContext)],
      )}
    >
      {t(label)}
    </Button>
  );
}

/** Leads to the game's own screens for the owner of a Velkor. */
export const VelkorOwnerActions = () => (
  <SurfacePanel role="neutral80" border>
    <fast-div className="velkor-owner-actions">
      <OwnerButton
        label=".addMembers"
        place="3"
        Icon={Icons.AddPlayer}
        data-testid="velkor-add-members-button"
        toPath={(velkorId) => path`/settings/members/${velkorId}`}
      />
      <OwnerButton
        label=".settings"
        place="4"
        Icon={Icons.Settings}
        data-testid="velkor-settings-button"
        toPath={(velkorId) => path`/velkor-settings/${velkorId}`}
      />
    </fast-div>
  </SurfacePanel>
);
