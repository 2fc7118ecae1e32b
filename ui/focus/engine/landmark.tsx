import {
  createContext,
  type PropsWithChildren,
  type RefObject,
  useCallback,
  useContext,
  useEffect,
} from 'react';
import {
  type FacetOr,
  useFacetEffect,
  useFacetLayoutEffect,
  useFacetMap,
  useFacetWrap,
} from '#runtime/facets/hooks';
import { useMappedSettings } from '#runtime/facets/mappedSettings';
import { createStaticFacet, NO_VALUE } from '#runtime/facets/values';
import {
  FocusNavigationMode,
  FocusNavigationModeContext,
} from '#runtime/services/devices/focusNavigationMode';
import { FocusParentStackContext, SetFocusContext } from '../contexts';
import { DelegationOrigin, FocusNodeType } from '../enums';
import { type DelegationEvent, DelegationEventContext, RedelegateFocusContext } from './delegationEvents';
import { useGridPlace } from './gridPlace';
import { createLandmarkNode, handleDelegationEvent, type LandmarkSettings, WAITING } from './landmarkNode';
import { useContainerPlace } from './nodePlace';

export type LandmarkProps = PropsWithChildren<
  {
    /** The element that bounds the landmark; the caller renders it. */
    containerRef: RefObject<Element | null>;
  } & { [K in keyof LandmarkSettings]?: FacetOr<LandmarkSettings[K]> }
>;

const SETTINGS = [
  'disabled',
  'hidden',
  'focusControlDisabled',
  'scrollAxis',
  'alias',
  'scrollOptions',
  'shouldBindFocus',
  'delegateFocusByAlias',
  'delegateFocusFromMemory',
  'landmarkKey',
  'isGrid',
  'gridCellWidth',
  'gridCellHeight',
  'gridColumns',
  'gridRows',
  'gridOffsetVertical',
  'gridOffsetHorizontal',
  'gridCellSizeAuto',
] as const satisfies (keyof LandmarkSettings)[];

const keep = (settings: LandmarkSettings) => settings;

/** Only what is a landmark's own: components pass on all that they were given. */
const pickSettings = (props: LandmarkProps) =>
  Object.fromEntries(SETTINGS.map((name) => [name, props[name]])) as Omit<
    LandmarkProps,
    'containerRef' | 'children'
  >;

/** While true, landmarks below don't bind focus. */
export const DisableFocusBindingContext = createContext(false);

const noEvent = createStaticFacet(undefined);

/**
 * A focus container: a list, a panel, a dialog. Focus sent to it goes on to the node inside that should have it.
 * It draws nothing itself.
 */
export function Landmark(props: LandmarkProps) {
  const { containerRef, children, isGrid } = props;
  const setFocus = useContext(SetFocusContext);
  const event = useContext(DelegationEventContext);
  const isBindingDisabled = useContext(DisableFocusBindingContext);
  const settings = useFacetWrap(useMappedSettings(pickSettings(props), keep));

  const { api, id, putNode, stack } = useContainerPlace((ownId) => {
    const current = settings.get();
    // without an element it can't take the focus yet
    return createLandmarkNode(ownId, null, current === NO_VALUE ? WAITING : current, isBindingDisabled);
  });
  const handleEvent = useCallback(
    (current: DelegationEvent | undefined) => current && handleDelegationEvent(api, id, setFocus, current),
    [api, id, setFocus],
  );
  useFacetLayoutEffect(
    (current) =>
      putNode({
        ...createLandmarkNode(id, containerRef.current, current, isBindingDisabled, api.getElement(id)),
        // Focus that an event sent here before the content came moves on into it.
        onDynastyUpdated() {
          const last = event.get();
          if (last !== NO_VALUE) handleEvent(last);
        },
      }),
    [api, id, putNode, containerRef, event, handleEvent, isBindingDisabled],
    [settings],
  );
  // An element around the landmark is known only now.
  useEffect(() => {
    const node = api.getElement(id);
    const container = containerRef.current;
    if (node?.type === FocusNodeType.LANDMARK && !node.ref && container) putNode({ ...node, ref: container });
  }, [api, id, putNode, containerRef]);

  useFacetEffect(handleEvent, [handleEvent], [event]);
  useFacetEffect(
    (signal) => {
      const answer =
        signal === undefined
          ? undefined
          : api.getDelegatedFocus(id, { delegationOrigin: DelegationOrigin.Mutation });
      if (answer) setFocus(answer.id);
    },
    [api, id, setFocus],
    [useContext(RedelegateFocusContext)],
  );

  const mode = useFacetMap(
    (isOn) => (isOn ? FocusNavigationMode.GRID : FocusNavigationMode.VISUAL),
    [],
    [useFacetWrap(isGrid)],
  );
  useGridPlace(api, id, containerRef, mode);

  return (
    <FocusParentStackContext value={stack}>
      <FocusNavigationModeContext value={mode}>
        <DelegationEventContext value={noEvent}>{children}</DelegationEventContext>
      </FocusNavigationModeContext>
    </FocusParentStackContext>
  );
}
