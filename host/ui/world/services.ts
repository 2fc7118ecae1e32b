/*
 * Builds the records for the general services of the game: routing, language, speech, sound,
 * device and telemetry. Where the real game would act outside the page, the calls go to `report`,
 * so the host can show them. State that changes, such as the history and whether the reader is
 * idle, is kept in the world's records and changed through `world.change`. The timer of the speech
 * and the set of missing texts are private to one call of `services`.
 */
import { InputMethod, KeyboardGamepadMapType, Platform } from '#runtime/catalogue/deviceEnums';
import type { FacetValues } from '#runtime/catalogue/facetValues';
import { MultiplayerService, SplitScreenDirection, StorageType } from '#runtime/catalogue/runtimeServices';
import { historyCommands, toHistoryEntry } from '../navigationHistory';
import { playTone } from '../sounds';
import { formatDate } from './dates';
import { textOf, texts } from './texts';
import type { World } from './world';

/**
 * Takes in every facet whose name begins with "core.", so a new one in the catalogue must get a
 * value here before the code compiles.
 */
type Services = Pick<FacetValues, Extract<keyof FacetValues, `core.${string}`> | 'zodired.telemetry'>;

/** What the host shows beside the page. */
export interface Report {
  spoken(text: string): void;
  played(sound: string): void;
  telemetry(event: string): void;
  /** Something that the game does outside the page. */
  did(what: string): void;
}

const WORDS_A_SECOND = 4;
const DAY_S = 24 * 60 * 60;

/** Everything that both pages need before they show anything. */
export function services(world: World, report: Report): Services {
  const locale = () => world.read('core.locale').locale;
  const missingTexts = new Set<string>();
  const translate = (key: string, parameters?: readonly string[]): string => {
    // Reports a missing key once, however often the page asks for it.
    if (texts[key] === undefined && !missingTexts.has(key)) {
      missingTexts.add(key);
      report.did(`has no text for ${key}`);
    }
    return textOf(key, parameters);
  };
  let endOfSpeech: ReturnType<typeof setTimeout>;
  const speak = (isIdle: boolean) => {
    // Leaves the record alone when the value is already right, so no change is made for nothing.
    if (world.read('core.screenReader').isIdle !== isIdle)
      world.change('core.screenReader', (reader) => {
        reader.isIdle = isIdle;
      });
  };

  return {
    'core.router': {
      history: {
        action: 'PUSH',
        length: 1,
        list: [toHistoryEntry('/')],
        ...historyCommands((action, edit) =>
          world.change('core.router', ({ history }) => {
            // Remembers the page on top before the edit. If its entry is gone afterwards, the page
            // was left: going from [/, /a] to [/] calls `onLeave('/a', '/')`. A push keeps the
            // entry, so nothing is left. The entries are compared as objects, so an edit must pass
            // on the ones it keeps and not copies of them.
            const shown = history.list.at(-1);
            const list = edit(history.list);
            Object.assign(history, { action, list, length: list.length });
            if (shown && !list.includes(shown)) world.onLeave(shown.pathname, list.at(-1)?.pathname ?? '');
          }),
        ),
      },
    },
    'core.locale': {
      locale: 'en-US',
      // Hands on the key alone, so a further argument from the caller isn't taken for parameters.
      translate: (key) => translate(key),
      translateWithParameters: translate,
      formatDate: (date) => formatDate(date, locale()),
      // The date is in seconds. A date 30 hours ago gives -1.25, which rounds to -1 and reads
      // "yesterday" in English; 0 reads "today".
      getHowLongAgoAsString: (date) =>
        new Intl.RelativeTimeFormat(locale(), { numeric: 'auto' }).format(
          Math.round((date - Date.now() / 1000) / DAY_S),
          'day',
        ),
    },
    'core.screenReader': {
      isUITextToSpeechEnabled: false,
      isIdle: true,
      // Empty text returns early and leaves earlier speech going. Otherwise the reader is busy for
      // as long as the words would take: 8 words at 4 a second make 2000 ms.
      read(text) {
        if (!text) return;
        report.spoken(text);
        speak(false);
        // Without this, the timer of the earlier text would mark the reader idle in the middle of
        // the new one.
        clearTimeout(endOfSpeech);
        endOfSpeech = setTimeout(() => speak(true), (text.split(' ').length / WORDS_A_SECOND) * 1000);
      },
      clear() {
        clearTimeout(endOfSpeech);
        speak(true);
      },
    },
    'core.sound': {
      play(name, volume, pitch) {
        report.played(name);
        return playTone(name, volume, pitch);
      },
      isPlaying: () => false,
      fadeOut() {},
    },
    'core.input': {
      currentInputType: InputMethod.MOUSE,
      swapABButtons: false,
      swapXYButtons: false,
      enableControllerHints: true,
      keyboardType: KeyboardGamepadMapType.Standard,
    },
    'core.deviceInformation': {
      platform: Platform.DOV32,
      inputMethods: [InputMethod.MOUSE, InputMethod.KEYBOARD, InputMethod.GAMEPAD],
      isOnline: true,
      isLANAllowed: true,
      isStorageLow: false,
      isStorageFull: false,
      storageType: StorageType.APPDATA,
      supportsSizeQuery: true,
      storageSize: 64_000_000_000,
      storageUsed: 20_000_000_000,
      storageAvailableSize: '44 GB',
      supportsManualAddedServers: true,
      onlyCellularAvailable: false,
      showCellularDataFee: false,
      activeMultiplayerServiceIds: [MultiplayerService.ZellLive],
      guiScaleModifier: 0,
      pixelsPerMillimeter: 4,
    },
    'core.splitScreen': {
      numActivePlayers: 1,
      splitScreenDirection: SplitScreenDirection.HORIZONTAL,
      splitScreenPosition: 0,
      isPrimaryUser: true,
    },
    'core.safeZone': { safeAreaX: 1, safeAreaY: 1, screenPositionX: 0, screenPositionY: 0 },
    'core.animation': { screenAnimationEnabled: true },
    'core.customScaling': { fixedGuiScaleModifier: 0 },
    // without it the game sells Velkors on screens of its own
    'core.featureFlags': { flags: ['zodired.velkorsZirvoUIPurchaseEnabled'] },
    'core.social': {},
    'core.user': {},
    'zodired.telemetry': {
      fireEvent: report.telemetry,
      fireEventButtonPressed: (name) => report.telemetry(`${name} pressed`),
      fireEventModalShown: (name) => report.telemetry(`${name} shown`),
      trackOptionChanged: (name) => report.telemetry(`${name} changed`),
      fireEventOptionsChanged: (screen) => report.telemetry(`options of ${screen} changed`),
      discardTrackedOptions() {},
      fireEventVelkorsStoriesOptIn: (_id, action) => report.telemetry(`stories ${action}`),
    },
  };
}
