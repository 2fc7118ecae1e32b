import {
  type PropsWithChildren,
  useCallback,
  useContext,
  useEffect,
  useLayoutEffect,
  useMemo,
  useState,
} from 'react';
import { checkFacetsHaveValues } from '../runtime/facets/checkFacetsHaveValues';
import { type FacetOr, useFacetWrap } from '../runtime/facets/hooks';
import { multiObserve } from '../runtime/facets/mapping';
import { NO_VALUE } from '../runtime/facets/values';
import { FocusNodeType } from './enums';
import { FocusParentStackContext, FocusRootContext } from './inputContexts';

interface FocusGroupProps {
  disabled?: FacetOr<boolean>;
  hidden?: FacetOr<boolean>;
}

/** Takes everything inside it out of focus navigation while it is disabled or hidden. */
export function FocusGroup({
  disabled = false,
  hidden = false,
  children,
}: PropsWithChildren<FocusGroupProps>) {
  const focusRoot = useContext(FocusRootContext);
  const parentStack = useContext(FocusParentStackContext);
  const parentId = parentStack.at(-1);
  const [id] = useState(() => focusRoot.current.generateId());
  const disabledFacet = useFacetWrap(disabled);
  const hiddenFacet = useFacetWrap(hidden);

  const putGroup = useCallback(
    (isDisabled: boolean, isHidden: boolean) => {
      const node = { id, type: FocusNodeType.FOCUS_GROUP, disabled: isDisabled, hidden: isHidden } as const;
      focusRoot.current.putNode(node, parentId);
    },
    [id, focusRoot, parentId],
  );
  // while rendering, for what is inside registers first and must find its group
  if (!focusRoot.current.getElement(id)) {
    const isWaiting = checkFacetsHaveValues([disabledFacet, hiddenFacet]) === NO_VALUE;
    putGroup(isWaiting || disabledFacet.get() === true, isWaiting || hiddenFacet.get() === true);
  }
  useLayoutEffect(
    () => multiObserve(putGroup, [disabledFacet, hiddenFacet]),
    [putGroup, disabledFacet, hiddenFacet],
  );
  useEffect(() => () => focusRoot.current.removeNode(id), [id, focusRoot]);

  const stack = useMemo(() => [...parentStack, id], [parentStack, id]);
  return <FocusParentStackContext value={stack}>{children}</FocusParentStackContext>;
}
