/*
 * Checks narration from the outside. The screen reader is a facet with two mocks, small controls
 * register nodes and leave their ids in a shared record, and `focus` reads a node by its name. The
 * assertions compare what the mock was given, in order. Changed texts are read only after a delay,
 * so the timers are faked and a test has to advance the clock before it can hear them.
 */
import { type ReactNode, useContext } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { testEngine } from '../../../../host/testing/engine';
import { showWithEngine } from '../../../../host/testing/showWithEngine';
import type { RouterHistory } from '../../catalogue/runtimeServices';
import { createFacet, createStaticFacet, type WritableFacet } from '../../facets/values';
import { FocusOrigin, FocusOriginContext } from '../devices/focusOrigin';
import { RouterHistoryContext } from '../routing';
import {
  NarrateOnTextChangeContext,
  NarrationContext,
  NarrationGroup,
  type NarrationText,
  useNarrateCurrentContext,
  useNarrationNode,
} from './narration';
import { ScreenReaderNarrationProvider } from './screenReader';

const read = vi.fn();
const clear = vi.fn();
const setReader = (isUITextToSpeechEnabled: boolean, isIdle = true) =>
  testEngine.setFacet('core.screenReader', { isUITextToSpeechEnabled, isIdle, read, clear });
/**
 * Keeps empty strings, so a reading that had nothing new to say still shows up in the list.
 */
const spokenTexts = () => read.mock.calls.map(([text]) => text);

/**
 * Makes new objects at each call, so two histories with the same paths are equal in content but
 * not identical.
 */
const historyOf = (...pathnames: string[]): RouterHistory => ({
  length: pathnames.length,
  action: 'PUSH',
  list: pathnames.map((pathname) => ({ pathname, search: '', hash: '', state: '' })),
});
let history: WritableFacet<RouterHistory>;

let narration: Parameters<typeof NarrationContext>[0]['value'];
const ids: Record<string, string> = {};
/**
 * Works only after `show`, as the controls fill in the narration and the ids while rendering. A
 * name without a control becomes the id ''.
 */
const focus = (name: string) => narration.readById(ids[name] ?? '');

interface ControlProps {
  name: string;
  text?: NarrationText;
  suffix?: string;
}
function Control({ name, text = name, suffix = '' }: ControlProps) {
  narration = useContext(NarrationContext);
  ids[name] = useNarrationNode(text, () => suffix);
  return null;
}

const show = (
  children: ReactNode,
  options: { shouldUseQueueSystem?: boolean; origin?: FocusOrigin } = {},
) => {
  showWithEngine(
    <RouterHistoryContext value={history}>
      <FocusOriginContext value={createStaticFacet(options.origin ?? FocusOrigin.FocusInput)}>
        <ScreenReaderNarrationProvider shouldUseQueueSystem={options.shouldUseQueueSystem}>
          {children}
        </ScreenReaderNarrationProvider>
      </FocusOriginContext>
    </RouterHistoryContext>,
  );
};

beforeEach(() => {
  vi.useFakeTimers();
  vi.clearAllMocks();
  history = createFacet({ initialValue: historyOf('/a') });
  setReader(true);
});
afterEach(() => void vi.useRealTimers());

test('only what changed since the last reading is read, with the suffix', () => {
  show([
    <NarrationGroup key="menu" text=" Menu ">
      <Control name="Save" />
      <Control name="Load" suffix="2 of 2" />
    </NarrationGroup>,
    <Control key="twin" name="twin" text="Load" />,
    <Control key="Quit" name="Quit" />,
  ]);
  // Seven requests give six readings. Menu is said on entering the group and not again for Load;
  // Load asked for twice is said twice; twin is heard, since Quit was read in between; and 'gone'
  // has no node.
  for (const name of ['Save', 'Load', 'Load', 'Quit', 'twin', 'Quit', 'gone']) focus(name);
  expect(spokenTexts()).toEqual(['Menu . Save', 'Load . 2 of 2', 'Load . 2 of 2', 'Quit', 'Load', 'Quit']);
});

test('a control with the text of the one before is silent until the player has navigated', () => {
  show([<Control key="a" name="a" text="Play" />, <Control key="b" name="b" text="Play" />]);
  focus('a');
  focus('b');
  // Equal entries are no navigation, so the next reading is still ''. The list that gains '/b' is
  // one, and b says Play again.
  history.set(historyOf('/a'));
  focus('a');
  history.set(historyOf('/a', '/b'));
  focus('b');
  expect(spokenTexts()).toEqual(['Play', '', '', 'Play']);
});

test('a text that changes while it is the last one heard is read again', () => {
  const progress = createFacet({ initialValue: '10 %' });
  const quiet = createFacet({ initialValue: 'one' });
  show([
    <Control key="progress" name="progress" text={progress} />,
    <NarrateOnTextChangeContext key="quiet" value={false}>
      <Control name="quiet" text={quiet} />
    </NarrateOnTextChangeContext>,
  ]);
  // Nothing has been focused yet, so this change must stay silent; the '20 %' heard comes from the
  // focus that follows.
  progress.set('20 %');
  vi.advanceTimersByTime(200);
  focus('progress');
  progress.set('30 %');
  // One millisecond short of the delay, when the change to '30 %' must not have been spoken yet.
  vi.advanceTimersByTime(199);
  expect(spokenTexts()).toEqual(['20 %']);
  vi.advanceTimersByTime(1);
  focus('quiet');
  // The context around this control is false, so 'two' is not expected in the list.
  quiet.set('two');
  vi.advanceTimersByTime(200);
  expect(spokenTexts()).toEqual(['20 %', '30 %', 'one']);
});

test('what changes together with its surroundings is read with them', () => {
  const title = createFacet({ initialValue: '2 pictures' });
  const picture = createFacet({ initialValue: 'Sunset' });
  show([
    <NarrationGroup key="gallery" text={title}>
      <Control name="first" text={picture} />
    </NarrationGroup>,
  ]);
  focus('first');
  // Both changes fall within the same delay and are expected as one sentence, not as a reading for
  // each node.
  title.set('1 picture');
  picture.set('Harbour');
  vi.advanceTimersByTime(200);
  expect(spokenTexts()).toEqual(['2 pictures . Sunset', '1 picture . Harbour']);
});

test('a control that changes after its surroundings is read, too', () => {
  const title = createFacet({ initialValue: '2 friends' });
  const friend = createFacet({ initialValue: 'Kai' });
  show([
    <NarrationGroup key="friends" text={title}>
      <Control name="first" text={friend} />
    </NarrationGroup>,
  ]);
  focus('first');
  // Here the clock moves on after each change, so each is expected as a reading of its own that
  // holds just the text that changed.
  for (const change of [
    () => title.set('3 friends'),
    () => friend.set('Kai plays'),
    () => title.set('2 friends'),
  ]) {
    change();
    vi.advanceTimersByTime(200);
  }
  expect(spokenTexts()).toEqual(['2 friends . Kai', '3 friends', 'Kai plays', '2 friends']);
});

test('a changed text is not read again where focus has read it by now, or has left it', () => {
  const message = createFacet({ initialValue: 'One is awake' });
  const label = createFacet({ initialValue: 'Saving' });
  show([
    <NarrationGroup key="bed" text={message}>
      <Control name="Leave" />
      <Control name="Chat" />
    </NarrationGroup>,
    <Control key="save" name="save" text={label} />,
  ]);
  focus('Leave');
  message.set('All sleep');
  focus('Chat');
  focus('save');
  label.set('Save');
  focus('Leave');
  // Neither change may add a reading now: the new message was already heard with Chat, and focus
  // has left save.
  vi.advanceTimersByTime(200);
  expect(spokenTexts()).toEqual(['One is awake . Leave', 'All sleep . Chat', 'Saving', 'All sleep . Leave']);
});

test('a control without a text has the enclosing node read, unless focus leaves first', () => {
  let current: ReturnType<typeof useNarrateCurrentContext> | undefined;
  function Plain() {
    current = useNarrateCurrentContext();
    return null;
  }
  let time = 'noon';
  show(
    <NarrationGroup getText={() => time}>
      <Plain />
    </NarrationGroup>,
  );
  current?.narrateCurrentContext();
  // Changed after the request but before the delay is over. The text is asked for when it is read,
  // so 'night' is heard and 'noon' is not.
  time = 'night';
  vi.advanceTimersByTime(200);
  current?.narrateCurrentContext();
  current?.preventNarrateCurrentContext();
  vi.advanceTimersByTime(200);
  expect(spokenTexts()).toEqual(['night']);
});

test('the reader gets the scope as flags; switched off it is stopped once and hears nothing', () => {
  show(<Control name="Chat" />);
  focus('Chat');
  narration.readText('hi', { inGameChat: true }, false, true, true);
  const options = { __Type: 'core.screenReaderOptions', shouldPlayWhenPlatformTTSEnabled: true };
  // The scope arrives as one number: 3 where none was given, 4 for inGameChat alone.
  expect(read.mock.calls).toEqual([
    ['Chat', 3, { ...options, canBeInterrupted: true, isRequired: false, shouldPlayInBackground: false }],
    ['hi', 4, { ...options, canBeInterrupted: false, isRequired: true, shouldPlayInBackground: true }],
  ]);
  setReader(false);
  // Only the idle state differs from the call before, so the reader must not be cleared again. Nor
  // may the explicit clear below count, which leaves one call in all.
  setReader(false, false);
  narration.readText('hi');
  narration.clear();
  expect([read.mock.calls.length, clear.mock.calls.length]).toEqual([2, 1]);
});

test.each([
  [FocusOrigin.FocusInput, ['first', 'second', 'third']],
  [FocusOrigin.FocusTreeMutation, []],
])('with the queue, readings after focus origin %s', (origin, spokenAtOnce) => {
  // The reader starts out busy, so whatever is spoken before it turns idle has not waited. After
  // FocusInput that holds for all three texts; after FocusTreeMutation none gets through yet.
  setReader(true, false);
  show(<Control name="any" />, { shouldUseQueueSystem: true, origin });
  for (const text of ['first', 'second', 'third']) narration.readText(text);
  expect(spokenTexts()).toEqual(spokenAtOnce);
  setReader(true);
  // The same list for both origins: the waiting texts come out in order, and those already spoken
  // are not repeated.
  expect(spokenTexts()).toEqual(['first', 'second', 'third']);
});
