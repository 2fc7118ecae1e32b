import type { ReactNode } from 'react';
import { onTestFinished } from 'vitest';
import { sharedFacetDriver } from '#runtime/bridge/sharedFacetDriver';
import { SharedFacetDriverProvider } from '#runtime/facets/sharedFacets';
import { render } from '#runtime/renderer/render';

/** Shows elements fed by the test engine until the test ends; returns the box they are in. */
export function showWithEngine(children: ReactNode): HTMLElement {
  const box = document.body.appendChild(document.createElement('div'));
  const unmount = render(
    <SharedFacetDriverProvider value={sharedFacetDriver}>{children}</SharedFacetDriverProvider>,
    box,
  );
  onTestFinished(() => {
    unmount();
    box.remove();
  });
  return box;
}
