/*
 * Tests the telemetry hooks, the paint tracker and the blocker component. The first test renders
 * the hooks and swaps in a fake telemetry record through the test engine, the second drives a
 * tracker directly, and the third mounts a blocker under a provider and releases it in different
 * ways. The last two collect the sent events in an array and compare it step by step.
 */
import { expect, test, vi } from 'vitest';
import { testEngine } from '../../../../host/testing/engine';
import { sharedFacetDriver } from '../../bridge/sharedFacetDriver';
import { AggregationType, PrivacyTag } from '../../catalogue/runtimeServices';
import { SharedFacetDriverProvider } from '../../facets/sharedFacets';
import { createFacet } from '../../facets/values';
import { render } from '../../renderer/render';
import { RouteActiveContext } from '../routing';
import { PaintBlocker, PaintTrackerProvider, usePaintTracker } from './paintTelemetry';
import { createPaintTracker, type PaintTracker } from './paintTracker';
import { useButtonPressedTelemetry, useFireTelemetryEvent, useModalShownTelemetry } from './telemetry';

/**
 * Shared by the tests that render; each unmounts what it rendered, which leaves the box for the
 * next.
 */
const box = document.createElement('div');
const CONTENTFUL = 'core:telemetry:firstContentfulPaint';
const MEANINGFUL = 'core:telemetry:firstMeaningfulPaint';

test('events go to the game with their types, once it has told where', () => {
  // Replaced when the screen renders. The throw tells a screen that never rendered from one that
  // sent nothing.
  let report = (): void => {
    throw new Error('never rendered');
  };
  function Screen() {
    const fire = useFireTelemetryEvent();
    const pressed = useButtonPressedTelemetry();
    const shown = useModalShownTelemetry();
    report = () => {
      fire('Plain');
      fire(
        'Full',
        { name: { value: 'x', privacyTag: PrivacyTag.EUPI } },
        { Count: { value: 1, aggregationType: AggregationType.Increment } },
        true,
      );
      pressed({ screen: 'EditWorld', button: 'Play' });
      shown({ screen: 'EditWorld', modal: 'Leave', details: { why: 'unsaved' } });
    };
    return null;
  }
  const unmount = render(
    <SharedFacetDriverProvider value={sharedFacetDriver}>
      <Screen />
    </SharedFacetDriverProvider>,
    box,
  );
  // No telemetry record is set yet. This round must neither throw nor be kept for later: the calls
  // expected below come from the second round alone.
  report();

  const telemetry = { fireEvent: vi.fn(), fireEventButtonPressed: vi.fn(), fireEventModalShown: vi.fn() };
  testEngine.setFacet('zodired.telemetry', telemetry);
  report();
  // Omitted properties arrive as an empty record, omitted measurements as undefined.
  expect(telemetry.fireEvent.mock.calls).toEqual([
    ['Plain', {}, undefined, undefined],
    [
      'Full',
      { name: { __Type: 'EventProperty', value: 'x', privacyTag: 9 } },
      { Count: { __Type: 'EventMeasurement', value: 1, aggregationType: 0 } },
      true,
    ],
  ]);
  expect(telemetry.fireEventButtonPressed.mock.calls).toEqual([['EditWorldScreen_PlayButton_ZirvoUI', {}]]);
  expect(telemetry.fireEventModalShown.mock.calls).toEqual([
    ['EditWorldScreen_LeaveModal_ZirvoUI', { why: 'unsaved' }],
  ]);
  unmount();
});

test('a paint is reported when nothing of its kind is unfinished', () => {
  const sent: string[] = [];
  const tracker = createPaintTracker((event) => sent.push(event));
  // Returns a copy, because the next step empties the same array.
  const sentBy = (step: () => void) => {
    sent.length = 0;
    step();
    return [...sent];
  };
  expect(sentBy(tracker.contentfulPaint)).toEqual([CONTENTFUL]);
  // With nothing blocked a second report sends again; the tracker does not limit an event to one
  // time.
  expect(sentBy(tracker.contentfulPaint)).toEqual([CONTENTFUL]);

  tracker.block(1, 'meaningful');
  expect(sentBy(tracker.meaningfulPaint)).toEqual([]);
  expect(sentBy(tracker.contentfulPaint)).toEqual([CONTENTFUL]);

  // From here the waiting meaningful report has two blockers, one of each kind, and needs both
  // gone.
  tracker.block(2, 'contentful');
  // Two reports behind one block come out as a single contentful event below.
  tracker.contentfulPaint();
  tracker.contentfulPaint();
  expect(sentBy(() => tracker.unblock(1, 'meaningful'))).toEqual([]);
  expect(sentBy(() => tracker.unblock(2, 'contentful'))).toEqual([CONTENTFUL, MEANINGFUL]);
});

test('a screen blocks while it is shown unfinished, and no longer than it lives', () => {
  const sent: string[] = [];
  let tracker: PaintTracker | undefined;
  // Made once, because a new callback on a later render would make the provider build a new
  // tracker.
  const report = (event: string) => void sent.push(event);
  const isShown = createFacet({ initialValue: true });
  const isFinished = createFacet({ initialValue: false });
  function Screen({ unfinished }: { unfinished: boolean }) {
    tracker = usePaintTracker();
    return unfinished && <PaintBlocker type="meaningful" renderingCompleted={isFinished} />;
  }
  const show = (unfinished: boolean) =>
    render(
      <RouteActiveContext value={isShown}>
        <PaintTrackerProvider triggerEvent={report}>
          <Screen unfinished={unfinished} />
        </PaintTrackerProvider>
      </RouteActiveContext>,
      box,
    );
  // Hiding the route and finishing the rendering each lift the block. The unmount that ends each
  // round is a third way.
  const releases: (() => void)[] = [() => isShown.set(false), () => isFinished.set(true)];
  for (const release of releases) {
    const unmount = show(true);
    sent.length = 0;
    tracker?.meaningfulPaint();
    expect(sent).toEqual([]);
    release();
    expect(sent).toEqual([MEANINGFUL]);
    // Shown and unfinished again, so the blocker holds and the next report has to wait for the
    // unmount.
    isShown.set(true);
    isFinished.set(false);
    tracker?.meaningfulPaint();
    expect(sent).toHaveLength(1);
    unmount();
    expect(sent).toHaveLength(2);
  }
});
