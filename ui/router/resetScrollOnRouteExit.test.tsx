import { expect, test } from 'vitest';
import { createFacet } from '../runtime/facets/values';
import { render } from '../runtime/renderer/render';
import { RouteActiveContext } from '../runtime/services/routing';
import { useResetScrollOnRouteExit } from './resetScrollOnRouteExit';

function LongList() {
  return (
    <fast-div ref={useResetScrollOnRouteExit<HTMLDivElement>()} style={{ height: '50px', overflow: 'auto' }}>
      <fast-div style={{ height: '500px' }} />
    </fast-div>
  );
}

test('a list stands at the top again when its route has been left', () => {
  const isActive = createFacet({ initialValue: true });
  const box = document.body.appendChild(document.createElement('div'));
  const unmount = render(
    <RouteActiveContext value={isActive}>
      <LongList />
    </RouteActiveContext>,
    box,
  );
  const list = box.firstElementChild as HTMLElement;
  list.scrollTop = 200;
  isActive.set(true);
  expect(list.scrollTop).toBe(200);
  isActive.set(false);
  expect(list.scrollTop).toBe(0);
  unmount();
  box.remove();
});
