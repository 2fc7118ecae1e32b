/*
 * Registers a container in the focus tree that holds no focus itself but switches off what is
 * below it. `useContainerPlace` supplies the id, the function that stores the record and the
 * parent stack, which the context hands to the children. The layout effect stores a new record
 * when a flag changes.
 */
import type { PropsWithChildren } from 'react';
import { checkFacetsHaveValues } from '#runtime/facets/currentValue';
import { type FacetOr, useFacetLayoutEffect, useFacetWrap } from '#runtime/facets/hooks';
import { NO_VALUE } from '#runtime/facets/values';
import { FocusParentStackContext } from './contexts';
import { useContainerPlace } from './engine/nodePlace';
import type { GroupNode } from './engine/tree';
import { FocusNodeType } from './enums';

interface FocusGroupProps {
  disabled?: FacetOr<boolean>;
  hidden?: FacetOr<boolean>;
  /** True: focus whose control goes stays inside while anything here can have it. */
  keepsFocus?: boolean;
}

/**
 * Builds the complete record, since `putNode` replaces the old one whole and a field left out
 * would be lost.
 */
const createGroup = (id: number, disabled: boolean, hidden: boolean, keepsFocus: boolean): GroupNode => ({
  id,
  type: FocusNodeType.FOCUS_GROUP,
  disabled,
  hidden,
  keepsFocus,
});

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
    // While either facet has no value, the group counts as both disabled and hidden, so nothing
    // inside can take focus too early. With `disabled` false and `hidden` still waiting, both
    // fields start as true.
    const isWaiting = checkFacetsHaveValues([disabledFacet, hiddenFacet]) === NO_VALUE;
    return createGroup(
      ownId,
      isWaiting || disabledFacet.get() === true,
      isWaiting || hiddenFacet.get() === true,
      keepsFocus,
    );
  });
  useFacetLayoutEffect(
    (isDisabled, isHidden) => putNode(createGroup(id, isDisabled, isHidden, keepsFocus)),
    [id, putNode, keepsFocus],
    [disabledFacet, hiddenFacet],
  );
  return <FocusParentStackContext value={stack}>{children}</FocusParentStackContext>;
}
