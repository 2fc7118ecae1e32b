/*
 * Holds the form for reporting a player, from the choice of an area to the final sending. Starting
 * a report stores whom it is about and clears the earlier answers; the reasons on offer are then
 * worked out from the chosen area, and finishing passes the collected values to `report`. Areas
 * and reasons are known by their position in the lists.
 */
import type { FacetValues } from '#runtime/catalogue/facetValues';
import { pictureOf } from '../pictures';
import type { Report } from '../services';
import { stateOf } from '../stateOf';
import type { World } from '../world';

/**
 * The position of `chat` among the keys of `reasons`. It has to change if another key is put
 * before that one.
 */
const CHAT = 0;

/** The reasons that fit each thing to report. */
const reasons: Readonly<Record<string, string>> = {
  chat: 'bullying, spam, threat, hateSpeech, scam',
  callsign: 'offensiveName, impersonation',
  behaviour: 'griefing, cheating, bullying',
  skin: 'nudity, hateSpeech',
  profile: '',
  realName: '',
  screenshot: 'nudity, violence, hateSpeech',
};
/**
 * The boolean tells whether the reported player wrote the line; the others are given to the
 * signed-in player.
 */
const chat = [
  ['Give me your lanterns', true],
  ['No, they are mine', false],
  ['Then I burn your house down', true],
  ['Please don’t', false],
  ['Ha ha ha', true],
  ['I will tell the owner', false],
] as const;

/** The report of a player who behaves badly. */
export function playerReport(world: World, report: Report) {
  const state = stateOf(world, 'zodired.playerReport');
  // Keys keep the order in which they are written, so the position of a key is the value of its
  // option.
  const areas = Object.keys(reasons);

  return {
    'zodired.playerReport': {
      reportAreaOptions: areas.map((label, value) => ({ label, value })),
      reportReasonOptions: [],
      reportableChatMessages: [],
      hasReachedReportLimit: false,
      screenshot: '',
      reportArea: -1,
      reportReason: -1,
      reportMessage: '',
      selectedChatMessages: [],
      zuid: '',
      platformId: '',
      startReport: (zuid, platformId, screenshotId) =>
        state.set({
          zuid,
          platformId,
          screenshot: screenshotId && pictureOf(2),
          reportReason: -1,
          reportMessage: '',
          selectedChatMessages: [],
          reportableChatMessages: chat.map(([message, isAuthorBeingReported]) => ({
            message,
            author: isAuthorBeingReported ? 'Grumbleweed' : 'MossyAnvil',
            isAuthorBeingReported,
          })),
        }),
      // Must run after the area has changed. Area 1 is `callsign` and gives offensiveName as 0 and
      // impersonation as 1. The starting area of -1 finds no key and gives no reasons; an area
      // with an empty text does the same, where splitting it would give one blank option.
      decideReportReasonOptions() {
        const labels = reasons[areas[world.read('zodired.playerReport').reportArea] ?? ''];
        state.set({
          reportReasonOptions: labels ? labels.split(', ').map((label, value) => ({ label, value })) : [],
        });
      },
      isChatAvailable: () => world.read('zodired.playerReport').reportArea === CHAT,
      finishReport() {
        const { zuid, reportArea, reportReason } = world.read('zodired.playerReport');
        report.did(`sends a report of ${zuid}: area ${reportArea}, reason ${reportReason}`);
      },
    },
  } satisfies Partial<FacetValues>;
}
