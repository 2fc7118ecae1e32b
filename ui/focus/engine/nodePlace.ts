import { useCallback, useContext, useEffect, useLayoutEffect, useMemo, useRef, useState } from 'react';
import { FocusParentStackContext, FocusRootContext } from '../contexts';
import type { FocusNode } from './tree';

/** The place of a component in the focus tree, which it leaves when it unmounts. */
export function useNodePlace() {
  const api = useContext(FocusRootContext).current;
  const parentId = useContext(FocusParentStackContext).at(-1);
  const [id] = useState(api.generateId);
  const putNode = useCallback((node: FocusNode) => api.putNode(node, parentId), [api, parentId]);
  useEffect(() => () => api.removeNode(id), [api, id]);
  return { api, id, putNode };
}

/** The place of a container, and the stack for what is inside: that registers first, and must find its container. */
export function useContainerPlace(createNode: (id: number) => FocusNode) {
  const place = useNodePlace();
  const { api, id, putNode } = place;
  const parentStack = useContext(FocusParentStackContext);
  const isMounted = useRef(false);
  useLayoutEffect(() => {
    isMounted.current = true;
  }, []);
  if (!api.getElement(id)) {
    putNode(createNode(id));
    // a screen that throws while it renders never mounts, and so never unmounts
    queueMicrotask(() => {
      if (!isMounted.current) api.removeNode(id);
    });
  }
  return { ...place, stack: useMemo(() => [...parentStack, id], [parentStack, id]) };
}
