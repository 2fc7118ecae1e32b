/*
 * Turns a multiplayer warning and the current platform into a banner, or into nothing when there
 * is no text for the pair. Both facets are unwrapped, so a change of either renders the component
 * anew.
 */
import { useContext } from 'react';
import { MultiplayerWarning } from '#runtime/catalogue/worldCreation';
import { useFacetUnwrap } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { multiplayerWarningText } from './multiplayerWarningText';
import { WorldBanner } from './worldBanner';

/** Why the player can't play with others, or only in part. */
export function MultiplayerWarningBanner({ state }: { state: Facet<MultiplayerWarning> }) {
  const { t } = useTranslation('Notifications');
  const { push } = useRouterApi();
  const warning = useFacetUnwrap(state);
  const platform = useFacetUnwrap(useContext(PlatformContext));
  // A facet may not have a value yet, and the text can't be chosen until both have one. The return
  // has to stay below the hooks, since React needs them called in the same order on each render.
  if (warning === NO_VALUE || platform === NO_VALUE) return null;
  const text = multiplayerWarningText(warning, platform);
  // Built for every warning, but given to the banner only when the equipped skin is the cause, as
  // that is the case a visit to '/persona' can help with.
  const changeSkin = {
    text: t('.changeSkinLink'),
    testId: 'multiplayer-warning-change-skin',
    onClick: () => push('/persona'),
  };
  return text ? (
    <WorldBanner
      role="informative"
      text={t(text)}
      link={warning === MultiplayerWarning.NON_MULTIPLAYER_SKIN_EQUIPPED ? changeSkin : undefined}
    />
  ) : null;
}
