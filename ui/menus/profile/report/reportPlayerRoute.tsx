/*
 * Shows the screen on which a player is reported, from the first warnings to the step back after
 * sending. The query of the path says who is reported; the shared report record brings options and
 * messages, and receives the report. The form keeps reason and messages by name and works out
 * their numbers from the current lists, so that a change of the lists doesn't turn them into
 * others. Sending writes the fields to the record, finishes the report, and leaves the screen once
 * the confirmation is closed.
 */
import { Button } from '#controls/button/button';
import { Checkbox } from '#controls/checkbox/checkbox';
import { TextField } from '#controls/textField/textField';
import { ButtonPanel } from '#kit/controls/buttonPanel/buttonPanel';
import { Grid } from '#kit/layout/grid';
import { ShowWhile } from '#kit/messages/showWhile';
import { placeInList } from '#kit/shared/placeInList';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { SideStoryPostContainer } from '#menus/shared/sideStoryPostContainer';
import { Spacing } from '#primitives/spacing';
import { newForEachVisit } from '#router/newForEachVisit';
import { playerReportFacet } from '#runtime/catalogue/players';
import { playerShowcasedGalleryFacet } from '#runtime/catalogue/progress';
import { Mount, UnwrapFacet } from '#runtime/facets/components';
import { useFacetCallback, useFacetEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouterApi, useSearchParams } from '#runtime/services/routing';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import { useOncePerVisit, useVisitEffect } from '#runtime/services/visit';
import { type ReportedPlayer, reportedPlayerOf } from './playerReportPath';
import {
  ReportConfirmationDialog,
  ReportFriendWarningDialog,
  ReportLimitWarningDialog,
} from './reportDialogs';
import { NothingToReport, ReportLayout } from './reportLayout';
import { ReportAreaPanel, ReportChatSelectionPanel, ReportReasonPanel } from './reportPanels';
import { canReport, NO_REASON, nameMessages, needsReason, ReportArea, toggleMessage } from './reportRules';

/** Tells those who look after the players that one behaves badly. */
export const ReportPlayerRoute = newForEachVisit(() => {
  const { t } = useTranslation('ReportPlayerRoute');
  // Beginning stands outside the choice between form and error, so the game is told also of a
  // player without a zuid. The empty string that reportedPlayerOf gives for a missing one leads to
  // the error.
  return (
    <ZodiredScreenLayout title={t('.title')} screenAnalyticsId="ReportPlayer" gamepadAlias="player-report">
      <Grid>
        <Spacing size={2} />
        <UnwrapFacet data={useFacetMap(reportedPlayerOf, [], [useSearchParams()])}>
          {(player) => (
            <>
              <Beginning player={player} />
              {player.zuid ? <Report player={player} /> : <NothingToReport t={t} />}
            </>
          )}
        </UnwrapFacet>
      </Grid>
    </ZodiredScreenLayout>
  );
});

interface ReportProps {
  player: Required<ReportedPlayer>;
}

function Report({ player }: ReportProps) {
  const { t } = useTranslation('ReportPlayerRoute');
  return (
    <ReportLayout hideTitle={t('.hideContent')} reported={<ReportedContent player={player} />}>
      <ReportForm player={player} />
    </ReportLayout>
  );
}

/** Says what the player should know first; whoever would rather not report leaves the screen. */
function Beginning({ player: { callsign, isFriend, zuid, platformId, galleryScreenshotId } }: ReportProps) {
  const { goBack } = useRouterApi();
  const [isFriendWarningDue, setIsFriendWarningDue] = useFacetState(isFriend);
  const [isLimitWarningDue, setIsLimitWarningDue] = useFacetState(false);
  useOncePerVisit(
    (_visit, report) => {
      // Kept as state, so that confirming the warning can clear it without touching the record.
      setIsLimitWarningDue(report.hasReachedReportLimit);
      // Any of the three may be empty, as for a player who is known by a platformId alone.
      report.startReport(zuid, platformId, galleryScreenshotId);
      report.decideReportReasonOptions();
      return true;
    },
    [setIsLimitWarningDue, zuid, platformId, galleryScreenshotId],
    [useSharedFacet(playerReportFacet)],
  );
  // For a friend at the limit this is false first, as true && !true; confirming the friend warning
  // makes it true, so the two never show together.
  const isLimitWarningNext = useFacetMap(
    (isLimitDue, isFriendDue) => isLimitDue && !isFriendDue,
    [],
    [isLimitWarningDue, isFriendWarningDue],
  );
  const warning = { callsign, onClose: goBack };
  return (
    <>
      <ShowWhile is={isFriendWarningDue}>
        <ReportFriendWarningDialog.Component {...warning} onConfirm={() => setIsFriendWarningDue(false)} />
      </ShowWhile>
      <ShowWhile is={isLimitWarningNext}>
        <ReportLimitWarningDialog.Component {...warning} onConfirm={() => setIsLimitWarningDue(false)} />
      </ShowWhile>
    </>
  );
}

function ReportedContent({ player: { callsign, galleryScreenshotId } }: ReportProps) {
  const { t } = useTranslation('ReportPlayerRoute');
  // Taken from the gallery if it has a screenshot of this id, otherwise from the record of the
  // report.
  const image = useFacetMap(
    ({ screenshots }, { screenshot }) =>
      screenshots.find(({ id }) => id === galleryScreenshotId)?.thumbnail ?? screenshot,
    [galleryScreenshotId],
    [useSharedFacet(playerShowcasedGalleryFacet), useSharedFacet(playerReportFacet)],
  );
  return <SideStoryPostContainer sender={t('.sidePanel.text', [callsign])} image={image} />;
}

const placeOfButton = (t: ScopedTranslate, index: number) =>
  t('.reportPanel.narration.enumeration', placeInList(index, 2));

function ReportForm({ player }: ReportProps) {
  const { t } = useTranslation('ReportPlayerRoute');
  const { goBack } = useRouterApi();
  const showConfirmation = ReportConfirmationDialog.useShowModal();
  const report = useSharedFacet(playerReportFacet);
  const { zuid, platformId, galleryScreenshotId } = player;
  const isAboutScreenshot = galleryScreenshotId !== '';

  // Screenshot reports start in area 6 and show no area panel, so the area stays as it is; it
  // needs no reason, and attesting is enough to send. Other reports start at -1 and can't be sent
  // until an area is chosen.
  const [area, setArea] = useFacetState<number>(isAboutScreenshot ? ReportArea.Screenshot : ReportArea.None);
  // by its name: in the list of another area, its number stands for something else
  const [reasonName, setReasonName] = useFacetState('');
  // In the order of choosing, each as JSON of author, text and the number of equal messages before
  // it.
  const [messageNames, setMessageNames] = useFacetState<readonly string[]>([]);
  const [comment, setComment] = useFacetState('');
  const [isAttested, setIsAttested] = useFacetState(false);
  const [isSent, setIsSent] = useFacetState(false);

  // A name that the current options lack gives NO_REASON, so a choice drops out by itself when the
  // list changes.
  const reason = useFacetMap(
    ({ reportReasonOptions }, name) =>
      reportReasonOptions.find(({ label }) => label === name)?.value ?? NO_REASON,
    [],
    [report, reasonName],
  );
  const chooseReason = useFacetCallback(
    ({ reportReasonOptions }) =>
      (chosen: number) =>
        setReasonName(reportReasonOptions.find(({ value }) => value === chosen)?.label ?? ''),
    [setReasonName],
    [report],
  );
  // Turns the names into places in the list as it is now. If a new text is put in front, places
  // [0, 2] become [1, 3] for the same names; a name that is gone gives -1 and is filtered out.
  const messages = useFacetMap(
    ({ reportableChatMessages }, chosen) => {
      const names = nameMessages(reportableChatMessages);
      return chosen.map((name) => names.indexOf(name)).filter((place) => place >= 0);
    },
    [],
    [report, messageNames],
  );
  // toggleMessage works on places, so its result is turned back into names before it is kept. A
  // place without a message gives an empty array, which flatMap drops.
  const toggle = useFacetCallback(
    ({ reportableChatMessages }, places) =>
      (index: number) => {
        const names = nameMessages(reportableChatMessages);
        setMessageNames(toggleMessage(places, index).flatMap((place) => names[place] ?? []));
      },
    [setMessageNames],
    [report, messages],
  );
  const askForReasons = useFacetCallback(
    (data) => (chosen: number) => {
      // Set before the call, which takes no argument and so isn't told the area otherwise.
      data.reportArea = chosen;
      data.decideReportReasonOptions();
    },
    [],
    [report],
  );
  // The mapped facet is true whatever the record holds: the effect needs the record to be there,
  // but a change of its contents is no cause to ask again.
  useVisitEffect(
    (_visit, chosen) => void askForReasons(chosen),
    [askForReasons],
    [area, useFacetMap(() => true, [], [report])],
  );
  useFacetEffect(
    () => {
      // A reason of the same name may exist in the new area too, so the lookup by name alone
      // wouldn't clear it. Comment and attestation stay.
      setReasonName('');
      setMessageNames([]);
    },
    [setReasonName, setMessageNames],
    [area],
  );
  const hasChat = useFacetMap(
    (chosen, data) => chosen === ReportArea.Chat && data.isChatAvailable(),
    [],
    [area, report],
  );
  // Area 1 with reason -1 is incomplete even when attested; area 4 with -1 is complete once
  // attested.
  const isIncomplete = useFacetMap(
    (chosen, cause, attested) => !canReport({ area: chosen, reason: cause, isAttested: attested }),
    [],
    [area, reason, isAttested],
  );
  const send = useFacetCallback(
    (data, reportArea, reportReason, reportMessage, selectedChatMessages) => () => {
      // The fields have to be on the record before finishReport, which gets no arguments. The
      // messages go as places in the current list, not as names.
      Object.assign(data, {
        reportArea,
        reportReason,
        reportMessage,
        selectedChatMessages,
        zuid,
        platformId,
      });
      data.finishReport();
      // Set when the confirmation closes and not at once, so the screen doesn't go back beneath
      // it.
      showConfirmation({ onClose: () => setIsSent(true) });
    },
    [zuid, platformId, showConfirmation, setIsSent],
    [report, area, reason, comment, messages],
  );
  useVisitEffect(
    // on the way back, if the game has led elsewhere meanwhile: nobody is to send the same once more
    (_visit, isDone) => {
      if (isDone) goBack();
    },
    [goBack],
    [isSent],
  );
  // The hint joins the button's place only while the button is disabled.
  const reportSuffix = useFacetMap(
    (isOff) => joinNarration([placeOfButton(t, 0), isOff && t('.reportPanel.narration.disabledHint')]),
    [t],
    [isIncomplete],
  );
  return (
    <>
      {!isAboutScreenshot && <ReportAreaPanel value={area} onChange={setArea} />}
      <Mount when={hasChat}>
        <ReportChatSelectionPanel selected={messages} onToggle={toggle} />
      </Mount>
      <ReportReasonPanel
        callsign={player.callsign}
        value={reason}
        disabled={useFacetMap((chosen) => !needsReason(chosen), [], [area])}
        onChange={chooseReason}
      />
      <TextField
        label={t('.commentPanel.title')}
        description={t('.commentPanel.description')}
        placeholder={t('.commentPanel.placeholder')}
        value={comment}
        maxLength={350}
        rows={6}
        onChange={setComment}
      />
      <Checkbox title={t('.attestation')} value={isAttested} onChange={setIsAttested} />
      <ButtonPanel
        stackedButtons
        buttons={
          <>
            <Button
              variant="destructive"
              inputLegend={t('.buttonLegend')}
              disabled={isIncomplete}
              narrationSuffix={reportSuffix}
              onClick={send}
            >
              {t('.report')}
            </Button>
            <ButtonPanel.ButtonSpacing />
            <Button inputLegend={t('.buttonLegend')} narrationSuffix={placeOfButton(t, 1)} onClick={goBack}>
              {t('.cancel')}
            </Button>
          </>
        }
      />
    </>
  );
}
