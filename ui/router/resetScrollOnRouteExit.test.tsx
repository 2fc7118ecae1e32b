/*
 * Scrolls a list, leaves its route, comes back and looks at where the list stands. `returnToList`
 * plays this through with two facets, one for the route and one for whether the list is mounted.
 * An optional third facet takes the route's place as the one the list follows.
 */
import { expect, onTestFinished, test } from 'vitest';
import { Mount } from '#runtime/facets/components';
import { createFacet, type Facet } from '#runtime/facets/values';
import { useDisplayIf } from '#runtime/renderer/display';
import { render } from '#runtime/renderer/render';
import { RouteActiveContext, useIsRouteActive } from '#runtime/services/routing';
import { useResetScrollOnRouteExit } from './resetScrollOnRouteExit';

function LongList({ follows }: { follows?: Facet<boolean> }) {
  return (
    <fast-div
      id="list"
      ref={useResetScrollOnRouteExit<HTMLDivElement>(follows)}
      style={{ height: '50px', overflow: 'auto' }}
    >
      <fast-div style={{ height: '500px' }} />
    </fast-div>
  );
}

function Screen({ hasList, follows }: { hasList: Facet<boolean>; follows?: Facet<boolean> }) {
  // The list is undrawn while its route is inactive, as on a real screen.
  return (
    <fast-div style={{ display: useDisplayIf(useIsRouteActive()) }}>
      <Mount when={hasList}>
        <LongList follows={follows} />
      </Mount>
    </fast-div>
  );
}

/** Where the list stands when its route has been left and is shown again. */
function returnToList(hasListAtOnce: boolean, follows?: Facet<boolean>): number | undefined {
  const isActive = createFacet({ initialValue: true });
  const hasList = createFacet({ initialValue: hasListAtOnce });
  const box = document.body.appendChild(document.createElement('div'));
  const unmount = render(
    <RouteActiveContext value={isActive}>
      <Screen hasList={hasList} follows={follows} />
    </RouteActiveContext>,
    box,
  );
  onTestFinished(() => {
    unmount();
    box.remove();
  });
  // Changes nothing if the list is there from the start; otherwise it mounts the list after its
  // screen.
  hasList.set(true);
  const list = box.querySelector('#list');
  if (list) list.scrollTop = 200;
  isActive.set(false);
  isActive.set(true);
  // A list that was never found gives undefined, which fails both expectations.
  return list?.scrollTop;
}

test.each([
  ['mounted with its screen', true],
  ['mounted later', false],
])('a list %s stands at the top again when its route has been left', (_when, hasListAtOnce) => {
  expect(returnToList(hasListAtOnce)).toBe(0);
});

// The facet it follows stays true throughout, so leaving the route resets nothing.
test('a list that follows something else than its route keeps its place', () => {
  expect(returnToList(true, createFacet({ initialValue: true }))).toBe(200);
});
