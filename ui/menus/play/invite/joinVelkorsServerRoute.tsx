/*
 * Shows a form for an invitation, has the game check what was entered and, if no error comes back,
 * opens the invitation's own screen. The text is held by the route and the code is derived from
 * it, while progress and error come from the game's shared record. Other screens write to that
 * record as well, so it is cleared when the form is visited and when the player goes back. A
 * spinner covers the form while the lookup runs.
 */
import { Button } from '#controls/button/button';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { ButtonPanel } from '#kit/controls/buttonPanel/buttonPanel';
import { FormTextField } from '#kit/controls/textField/formTextField';
import { Icons } from '#kit/icons/icons';
import { Grid } from '#kit/layout/grid';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { ProgressSpinnerModal } from '#kit/messages/progressSpinnerModal';
import { ShowWhile } from '#kit/messages/showWhile';
import { useOpenHelp } from '#kit/shared/openHelp';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { newForEachVisit } from '#router/newForEachVisit';
import { path } from '#router/routePatterns';
import { HelpLink, TaskState } from '#runtime/catalogue/enums';
import { useFacetMap, useFacetState } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouterApi } from '#runtime/services/routing';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { useVisitEffect } from '#runtime/services/visit';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { useFetchVelkorInvite } from './fetchVelkorInvite';
import { JoinVelkorsInvitationsButton } from './joinVelkorsInvitationsButton';
import { VelkorInviteErrorBanner, VelkorInviteErrorNarration } from './velkorInviteErrors';
import './joinVelkorsServerRoute.css';

/**
 * Names the screen itself and the button presses made on it, so that both match in telemetry.
 */
const screen = 'JoinVelkorsServer';

/**
 * The form keeps no text of its own: it shows what it is given and reports changes, and the route
 * holds the value.
 */
interface InviteFormProps {
  text: Facet<string>;
  onChange(text: string): void;
  /**
   * Join is disabled while the text is empty, so a press always comes with something entered.
   */
  onJoin(): void;
}

/**
 * Puts the text field above the buttons for help and for joining. Their narration counts them as 1
 * of 2 and 2 of 2 with fixed numbers, which have to change along with the number of buttons.
 */
function InviteForm({ text, onChange, onJoin }: InviteFormProps) {
  const { t } = useTranslation('JoinVelkorsServer');
  const { border } = useColorTokens('neutral');
  const recordButton = useButtonPressedTelemetry();
  const openHelp = useOpenHelp(HelpLink.JoinVelkorHelpPage);
  return (
    <NarrationGroup text={joinNarration([t('.linkBoxNarrationName'), t('.linkBoxNarrationRole')])}>
      <fast-div className={joinClassNames('join-velkors-server-box', border.base)}>
        <FormTextField
          label={t('.inputLabel')}
          description={t('.inputDescription')}
          placeholder={t('.inputPlaceholder')}
          value={text}
          onChange={onChange}
        />
        <SurfacePanel>
          <fast-div className="join-velkors-server-buttons">
            <Button
              horizontal
              Icon={Icons.ExternalLink}
              inputLegend={t('.helpButtonLabel')}
              narrationSuffix={t('.buttonEnumeration', ['1', '2'])}
              onClick={() => {
                recordButton({ button: 'Help', screen });
                openHelp();
              }}
            >
              {t('.helpButtonLabel')}
            </Button>
            <ButtonPanel.ButtonSpacing />
            <Button
              horizontal
              variant="primary"
              disabled={useFacetMap((written) => written === '', [], [text])}
              inputLegend={t('.joinButtonLabel')}
              narrationSuffix={t('.buttonEnumeration', ['2', '2'])}
              onClick={onJoin}
            >
              {t('.joinButtonLabel')}
            </Button>
          </fast-div>
        </SurfacePanel>
      </fast-div>
    </NarrationGroup>
  );
}

/** Where a player enters the invitation to somebody's Velkor. */
export const JoinVelkorsServerRoute = newForEachVisit(() => {
  const { t } = useTranslation('JoinVelkorsServer');
  const { push, goBack } = useRouterApi();
  // Holds the entry as it was typed, so the field goes on showing a whole link while only its end
  // is looked up. Without a slash, lastIndexOf gives -1 and the cut starts at 0, so a bare AB-12
  // stays whole.
  const [text, setText] = useFacetState('');
  // of a whole link the last part
  const code = useFacetMap((written) => written.slice(written.lastIndexOf('/') + 1), [], [text]);
  const { fetch, progress, error, clear } = useFetchVelkorInvite(code, {
    analyticsId: screen,
    // Runs only if the lookup has left no error. The invitation's screen looks the code up again
    // for itself, so this first lookup merely decides whether to go there.
    onSuccess(inviteCode) {
      // Only a good invitation empties the field; after an error the text stays, to be corrected.
      setText('');
      // The path template encodes the code, so that signs such as % and ? stay within one part of
      // the path: "50% off?" becomes 50%25%20off%3F. The invitation's screen decodes it.
      push(path`/join-velkors-server/${inviteCode}`);
    },
  });
  // an error that another screen has left tells nothing about what is entered here
  useVisitEffect(() => void clear(), [clear], [useFacetMap(() => true, [], [progress])]);
  return (
    <SemanticTokenCollectionProvider collection={velkorTokenCollection}>
      <ZodiredScreenLayout
        title={t('.title')}
        gamepadAlias="join-velkors-server"
        screenAnalyticsId={screen}
        onBack={() => {
          // The error belongs to the game's record and not to this screen, so it would still be
          // there after leaving.
          clear();
          goBack();
        }}
      >
        <VelkorInviteErrorNarration error={error}>
          <Grid>
            <VelkorInviteErrorBanner error={error} />
            <MiddleColumn fullHeight>
              <ScrollView>
                <Spacing size={2} />
                <InviteForm text={text} onChange={setText} onJoin={fetch} />
                <Spacing size={2} />
                <JoinVelkorsInvitationsButton />
                <InputLegend.Space />
              </ScrollView>
            </MiddleColumn>
          </Grid>
        </VelkorInviteErrorNarration>
      </ZodiredScreenLayout>
      <ShowWhile is={useFacetMap((state) => state === TaskState.RUNNING, [], [progress])}>
        <ProgressSpinnerModal.Component title={t('.verifyingLinkModalTitle')} />
      </ShowWhile>
    </SemanticTokenCollectionProvider>
  );
});
