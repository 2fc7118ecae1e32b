/*
 * Builds the route for reporting a player and offers a button that goes there. The path builder is
 * shared with the options menu, so both ways of reporting open the same route with the same
 * parameters. The button also records the press in telemetry.
 */
import { Button, type ButtonProps } from '#controls/button/button';
import { Icons } from '#kit/icons/icons';
import { PlayerRelation } from '#runtime/catalogue/enums';
import { useFacetCallback } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useRouterApi } from '#runtime/services/routing';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { playerReportPath } from '../../report/playerReportPath';
import type { PlayerData } from './playerOptions';

/**
 * The || falls back to platformName when zntName is empty as well as when it is missing. Following
 * the player is enough for isFriend; a player who merely follows back does not count.
 */
export const reportPathOf = ({ zuid, platformId, zntName, platformName, relation }: PlayerData): string =>
  playerReportPath({
    zuid,
    platformId,
    callsign: zntName || platformName,
    isFriend: relation === PlayerRelation.TwoWayFriend || relation === PlayerRelation.Following,
  });

interface ReportPlayerButtonProps extends Pick<ButtonProps, 'narrationSuffix'> {
  player: Facet<PlayerData>;
  /**
   * Tells telemetry where the button was pressed; without it the press is recorded under
   * 'ProfileRoute'.
   */
  telemetryScreenName?: string;
}

export function ReportPlayerButton({
  player,
  telemetryScreenName = 'ProfileRoute',
  narrationSuffix,
}: ReportPlayerButtonProps) {
  const { t } = useTranslation('PlayerCard');
  const { push } = useRouterApi();
  const recordButton = useButtonPressedTelemetry();
  const report = useFacetCallback(
    (current) => () => {
      // Recorded before the push, while the screen that holds the button is still the current one.
      recordButton({ button: 'ReportButton', screen: telemetryScreenName });
      push(reportPathOf(current));
    },
    [recordButton, telemetryScreenName, push],
    [player],
  );
  return (
    <Button
      Icon={Icons.Warning}
      inputLegend={t('.report')}
      narrationSuffix={narrationSuffix}
      data-testid="report-player"
      onClick={report}
    >
      {t('.report')}
    </Button>
  );
}
