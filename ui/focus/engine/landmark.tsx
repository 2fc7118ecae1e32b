import {
  createContext,
  type PropsWithChildren,
  type RefObject,
  useContext,
  useEffect,
  useMemo,
  useState,
} from 'react';
import {
  type FacetOr,
  useFacetEffect,
  useFacetLayoutEffect,
  useFacetMap,
  useFacetWrap,
} from '../../runtime/facets/hooks';
import { useMappedSettings } from '../../runtime/facets/mappedSettings';
import { createStaticFacet, NO_VALUE } from '../../runtime/facets/values';
import {
  FocusNavigationMode,
  FocusNavigationModeContext,
} from '../../runtime/services/devices/focusNavigationMode';
import { FocusParentStackContext, FocusRootContext, SetFocusContext } from '../contexts';
import { DelegationOrigin, FocusNodeType } from '../enums';
import { DelegationEventContext, RedelegateFocusContext } from './delegationEvents';
import { useGridPlace } from './gridPlace';
import { createDelegation, createLandmarkNode, type LandmarkSettings, WAITING } from './landmarkNode';
import { isOff } from './tree';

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
  const api = useContext(FocusRootContext).current;
  const parentStack = useContext(FocusParentStackContext);
  const parentId = parentStack.at(-1);
  const setFocus = useContext(SetFocusContext);
  const event = useContext(DelegationEventContext);
  const isBindingDisabled = useContext(DisableFocusBindingContext);
  const settings = useFacetWrap(useMappedSettings(pickSettings(props), keep));

  const [id] = useState(api.generateId);
  const { callbacks, handleEvent } = useMemo(
    () => createDelegation(api, id, setFocus, event),
    [api, id, setFocus, event],
  );

  // What is inside registers first, and must find its container. Without an element it can't take focus yet.
  if (!api.getElement(id)) {
    const known = settings.get();
    const record = known === NO_VALUE ? WAITING : known;
    api.putNode(createLandmarkNode(api, id, null, record, callbacks, isBindingDisabled), parentId);
  }
  useFacetLayoutEffect(
    (current) =>
      api.putNode(
        createLandmarkNode(api, id, containerRef.current, current, callbacks, isBindingDisabled),
        parentId,
      ),
    [api, id, containerRef, callbacks, isBindingDisabled, parentId],
    [settings],
  );
  // An element around the landmark is known only now.
  useEffect(() => {
    const node = api.getElement(id);
    const container = containerRef.current;
    if (node?.type === FocusNodeType.LANDMARK && !node.ref && container)
      api.putNode({ ...node, ref: container }, parentId);
  }, [api, id, containerRef, parentId]);
  useEffect(() => () => api.removeNode(id), [api, id]);

  useFacetEffect(handleEvent, [handleEvent], [event]);
  useFacetEffect(
    (signal) => {
      const node = api.getElement(id);
      if (signal === undefined || !node || isOff(node)) return;
      const answer = callbacks.getDelegatedFocus?.({ delegationOrigin: DelegationOrigin.Mutation });
      if (answer) setFocus(answer.id);
    },
    [api, id, callbacks, setFocus],
    [useContext(RedelegateFocusContext)],
  );

  const mode = useFacetMap(
    (isOn) => (isOn ? FocusNavigationMode.GRID : FocusNavigationMode.VISUAL),
    [],
    [useFacetWrap(isGrid)],
  );
  useGridPlace(api, id, containerRef, mode);

  const stack = useMemo(() => [...parentStack, id], [parentStack, id]);
  return (
    <FocusParentStackContext value={stack}>
      <FocusNavigationModeContext value={mode}>
        <DelegationEventContext value={noEvent}>{children}</DelegationEventContext>
      </FocusNavigationModeContext>
    </FocusParentStackContext>
  );
}
