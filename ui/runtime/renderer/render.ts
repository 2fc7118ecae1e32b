import type { ReactNode, ReactPortal } from 'react';
import createReconciler from 'react-reconciler';
import { ConcurrentRoot } from 'react-reconciler/constants';
import { afterOutermostBatch } from '../facets/batch';
import { createContainer, type ElementContainer } from './elementRecords';
import type { HostElement } from './elementTags';
import { setupHostConfig } from './hostConfig';

// One for the page: contexts must not be shared by two primary renderers.
const renderer = createReconciler(setupHostConfig());

// When `set` returns, components have followed the new value. Inside a render or an effect this does nothing,
// and React itself goes on with the work afterwards.
afterOutermostBatch(() => void renderer.flushSyncWork());

const doNothing = () => {};

/** Renders a tree into a node of the document; returns the function that unmounts it. */
export function render(element: ReactNode, node: HostElement | null): () => void {
  if (!node) return doNothing;
  const root = renderer.createContainer(
    createContainer(node),
    ConcurrentRoot,
    null,
    false,
    null,
    '',
    // React empties the tree instead of throwing: this line is all that tells of it.
    (error: unknown) => console.error(error),
    renderer.defaultOnCaughtError,
    renderer.defaultOnRecoverableError,
    doNothing,
    null,
  );
  const show = (content: ReactNode) => {
    renderer.updateContainerSync(content, root, null, null);
    renderer.flushSyncWork();
  };
  show(element);
  return () => show(null);
}

// A portal whose container record changes is unmounted and mounted again.
const portalRoots = new WeakMap<HostElement, ElementContainer>();

export function createPortal(children: ReactNode, node: HostElement, key?: string): ReactPortal {
  let root = portalRoots.get(node);
  if (!root) {
    root = createContainer(node);
    portalRoots.set(node, root);
  }
  return renderer.createPortal(children, root, null, key ?? null) as ReactPortal;
}

// Lets the development server swap changed components in place, keeping their state.
if (import.meta.env.DEV) renderer.injectIntoDevTools();
