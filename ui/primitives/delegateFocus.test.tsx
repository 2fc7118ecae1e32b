/*
 * Checks that a screen can send the focus into a landmark from outside by way of useDelegateFocus.
 * The page hands the hook's facet to a provider around a list of three items, and a fourth item
 * below the list is where the focus waits between requests.
 */
import { useRef } from 'react';
import { expect, test } from 'vitest';
import { DelegationEventProvider } from '#focus/engine/delegationEvents';
import { Landmark } from '#focus/engine/landmark';
import { pressGamepad, showScreen } from '../../host/testing/showScreen';
import { useDelegateFocus } from './delegateFocus';
import { InteractivePrimitive } from './interactivePrimitive';

test('a screen sends the focus into a list, also twice to the same place', () => {
  let focused = '';
  const Item = ({ name }: { name: string }) => (
    <InteractivePrimitive
      gamepadAlias={name}
      onFocusChanged={(hasFocus) => {
        if (hasFocus) focused = name;
      }}
    >
      {name}
    </InteractivePrimitive>
  );
  // Carries the hook's result out of the component, so that the test can call delegateFocus
  // outside rendering.
  const page: Partial<ReturnType<typeof useDelegateFocus>> = {};
  function Page() {
    const listRef = useRef<HTMLElement>(null);
    Object.assign(page, useDelegateFocus());
    return (
      <>
        {page.delegationEventFacet && (
          <DelegationEventProvider delegationEvent={page.delegationEventFacet}>
            <Landmark containerRef={listRef} delegateFocusFromMemory>
              <fast-div ref={listRef}>
                <Item name="first" />
                <Item name="second" />
                <Item name="last" />
              </fast-div>
            </Landmark>
          </DelegationEventProvider>
        )}
        <Item name="foot" />
      </>
    );
  }
  showScreen(<Page />);
  const { delegateFocus } = page;
  // The plain call and memory both expect "last", because walking down to the foot leaves the list
  // through its last item. The repeated alias shows that an equal request still moves the focus.
  const requests: [request: (() => void) | undefined, target: string][] = [
    [delegateFocus, 'last'],
    [delegateFocus?.first, 'first'],
    [delegateFocus?.memory, 'last'],
    [() => delegateFocus?.alias('second'), 'second'],
    [() => delegateFocus?.alias('second'), 'second'],
  ];
  for (const [request, target] of requests) {
    // Three steps are enough from "first", the farthest start: second, last, foot.
    pressGamepad('DOWN', 'DOWN', 'DOWN');
    expect(focused).toBe('foot');
    request?.();
    expect(focused).toBe(target);
  }
});
