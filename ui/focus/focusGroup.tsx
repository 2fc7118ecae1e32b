import { type PropsWithChildren, useCallback, useContext, useEffect, useMemo, useState } from 'react';
import { checkFacetsHaveValues } from '../runtime/facets/currentValue';
import { type FacetOr, useFacetLayoutEffect, useFacetWrap } from '../runtime/facets/hooks';
import { NO_VALUE } from '../runtime/facets/values';
import { FocusParentStackContext, FocusRootContext } from './contexts';
import { FocusNodeType } from './enums';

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
  const api = useContext(FocusRootContext).current;
  const parentStack = useContext(FocusParentStackContext);
  const parentId = parentStack.at(-1);
  const [id] = useState(api.generateId);
  const disabledFacet = useFacetWrap(disabled);
  const hiddenFacet = useFacetWrap(hidden);

  const putGroup = useCallback(
    (isDisabled: boolean, isHidden: boolean) =>
      api.putNode({ id, type: FocusNodeType.FOCUS_GROUP, disabled: isDisabled, hidden: isHidden }, parentId),
    [api, id, parentId],
  );
  // while rendering, for what is inside registers first and must find its group
  if (!api.getElement(id)) {
    const isWaiting = checkFacetsHaveValues([disabledFacet, hiddenFacet]) === NO_VALUE;
    putGroup(isWaiting || disabledFacet.get() === true, isWaiting || hiddenFacet.get() === true);
  }
  useFacetLayoutEffect(putGroup, [putGroup], [disabledFacet, hiddenFacet]);
  useEffect(() => () => api.removeNode(id), [api, id]);

  const stack = useMemo(() => [...parentStack, id], [parentStack, id]);
  return <FocusParentStackContext value={stack}>{children}</FocusParentStackContext>;
}
