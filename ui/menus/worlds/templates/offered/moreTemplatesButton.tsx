/*
 * Shows the button that leads from a list of templates to the store, and records each press. The
 * tab that uses it supplies the texts, the screen to report and the target.
 */
import { useFacetCallback } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useRouterApi } from '#runtime/services/routing';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { GetMoreButton } from '../../store/getMoreButton';
import type { TemplateTelemetryScreen } from '../templateTelemetryScreen';

interface MoreTemplatesButtonProps {
  /** Of the texts. */
  scope: string;
  screen: TemplateTelemetryScreen;
  /** Where in the store there is more. */
  path: Facet<string>;
}

export function MoreTemplatesButton({ scope, screen, path }: MoreTemplatesButtonProps) {
  const { t } = useTranslation(scope);
  const { push } = useRouterApi();
  const recordButton = useButtonPressedTelemetry();
  // The press is recorded before the route changes, while the player is still on the screen that
  // is reported. The path is read from its facet, so a press follows the latest target.
  const showMore = useFacetCallback(
    (current) => () => {
      recordButton({ button: 'WantMore', screen });
      push(current);
    },
    [recordButton, screen, push],
    [path],
  );
  return <GetMoreButton titleText={t('.title')} bodyText={t('.body')} onClick={showMore} />;
}
