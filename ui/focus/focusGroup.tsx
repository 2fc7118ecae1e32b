import type { PropsWithChildren } from 'react';
import { checkFacetsHaveValues } from '#runtime/facets/currentValue';
import { type FacetOr, useFacetLayoutEffect, useFacetWrap } from '#runtime/facets/hooks';
import { NO_VALUE } from '#runtime/facets/values';
import { FocusParentStackContext } from './contexts';
import { useContainerPlace } from './engine/nodePlace';
import { FocusNodeType } from './enums';

interface FocusGroupProps {
  disabled?: FacetOr<boolean>;
  hidden?: FacetOr<boolean>;
  /** True: focus whose control goes stays inside while anything here can have it. */
  keepsFocus?: boolean;
}

/** Takes everything inside it out of focus navigation while it is disabled or hidden. */
export function FocusGroup({
  disabled = false,
  hidden = false,
  keepsFocus = false,
  children,
}: PropsWithChildren<FocusGroupProps>) {
  const disabledFacet = useFacetWrap(disabled);
  const hiddenFacet = useFacetWrap(hidden);
  const { id, putNode, stack } = useContainerPlace((ownId) => {
    const isWaiting = checkFacetsHaveValues([disabledFacet, hiddenFacet]) === NO_VALUE;
    return {
      id: ownId,
      type: FocusNodeType.FOCUS_GROUP,
      disabled: isWaiting || disabledFacet.get() === true,
      hidden: isWaiting || hiddenFacet.get() === true,
      keepsFocus,
    };
  });
  useFacetLayoutEffect(
    (isDisabled, isHidden) =>
      putNode({ id, type: FocusNodeType.FOCUS_GROUP, disabled: isDisabled, hidden: isHidden, keepsFocus }),
    [id, putNode, keepsFocus],
    [disabledFacet, hiddenFacet],
  );
  return <FocusParentStackContext value={stack}>{children}</FocusParentStackContext>;
}
