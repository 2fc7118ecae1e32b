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
  createFacetContext,
  type FacetOr,
  useFacetEffect,
  useFacetLayoutEffect,
  useFacetMap,
  useFacetWrap,
} from '../../runtime/facets/hooks';
import { mapFacetsLightweight } from '../../runtime/facets/mapping';
import { createStaticFacet, type Facet, isFacet, NO_VALUE } from '../../runtime/facets/values';
import { FocusNavigationMode, FocusNavigationModeContext } from '../../runtime/services/focusNavigationMode';
import { DelegationEventType, DelegationOrigin, FocusNodeType, FocusOrigin, type ScrollAxis } from '../enums';
import { FocusParentStackContext, FocusRootContext, SetFocusContext } from '../inputContexts';
import { delegateFromLandmark, rememberFocus, resolveFocusTarget } from './delegation';
import { useGridPlace } from './gridPlace';
import {
  type DelegationResult,
  type FocusRootApi,
  type GridOptions,
  isDelegatingLandmark,
  isOff,
  type LandmarkNode,
  type LandmarkScrollOptions,
  type SetFocus,
} from './tree';

interface LandmarkSettings extends GridOptions {
  disabled?: boolean | undefined;
  hidden?: boolean | undefined;
  /** True: it only groups, and neither takes focus nor hands it on. */
  focusControlDisabled?: boolean | undefined;
  alias?: string | undefined;
  scrollAxis?: ScrollAxis | undefined;
  scrollOptions?: LandmarkScrollOptions | undefined;
  /** True: focus may not leave it. */
  shouldBindFocus?: boolean | undefined;
  /** True: focus comes back to the node that had it last. */
  delegateFocusFromMemory?: boolean | undefined;
  /** The node to prefer. */
  delegateFocusByAlias?: string | undefined;
  /** Names what the landmark shows now: each key has a memory of its own. */
  landmarkKey?: string | undefined;
  isGrid?: boolean | undefined;
}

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

/** Until a setting has its value, the landmark only holds the place of what is in it. */
const WAITING: LandmarkSettings = { disabled: true, hidden: true, focusControlDisabled: true };

/** All settings as one record, which has a value once each of them has. */
function useSettings(props: LandmarkProps): Facet<LandmarkSettings> {
  const given = SETTINGS.map((name) => props[name]);
  return useMemo(
    () =>
      mapFacetsLightweight(
        given.map((value): Facet<unknown> => (isFacet(value) ? value : createStaticFacet(value))),
        (...values): LandmarkSettings =>
          Object.fromEntries(SETTINGS.map((name, index) => [name, values[index]])),
      ),
    // biome-ignore lint/correctness/useExhaustiveDependencies: the settings count one by one, not their array
    given,
  );
}

/** Asks the landmarks right below its provider to hand focus out again. */
export interface DelegationEvent {
  /** Milliseconds since the epoch; 0 while nothing has been asked. */
  readonly date: number;
  /** Absent: by the landmark's own rule. */
  readonly event?: DelegationEventType | undefined;
  readonly alias?: string | undefined;
}

export const DelegationEventContext = createFacetContext<DelegationEvent | undefined>(undefined);

export const DelegationEventProvider = ({
  delegationEvent,
  children,
}: PropsWithChildren<{ delegationEvent: Facet<DelegationEvent | undefined> }>) => (
  <DelegationEventContext value={delegationEvent}>{children}</DelegationEventContext>
);

/** While true, landmarks below don't bind focus. */
export const DisableFocusBindingContext = createContext(false);

/** Every value but undefined makes the landmarks below hand focus out again. */
export const RedelegateFocusContext = createFacetContext<unknown>(undefined);

const noEvent = createStaticFacet(undefined);

type Callbacks = Required<
  Pick<LandmarkNode, 'getDelegatedFocus' | 'onFocusableOfDynastyFocused' | 'onDynastyUpdated'>
>;

/** How a landmark answers the focus tree, and the events that ask it to hand focus out. */
function createDelegation(
  api: FocusRootApi,
  id: number,
  setFocus: SetFocus,
  currentEvent: Facet<DelegationEvent | undefined>,
) {
  const delegate = ({ event, alias }: DelegationEvent): DelegationResult | undefined =>
    delegateFromLandmark(api, id, {
      delegationOrigin: DelegationOrigin.UserInput,
      fromMemory: event === undefined || event === DelegationEventType.MEMORY,
      alias: event === undefined || event === DelegationEventType.ALIAS ? (alias ?? true) : undefined,
    });

  const handleEvent = (event: DelegationEvent | undefined) => {
    if (!event?.date || !isDelegatingLandmark(api.getElement(id))) return;
    const answer = delegate(event);
    if (answer) setFocus(resolveFocusTarget(api, answer.id), false, FocusOrigin.LandmarkController);
  };

  const callbacks: Callbacks = {
    getDelegatedFocus: (options) =>
      delegateFromLandmark(api, id, { ...options, fromMemory: true, alias: true }),
    onFocusableOfDynastyFocused: (idOrAlias, origin, reason) =>
      rememberFocus(api, id, idOrAlias, origin, reason),
    // Focus that was sent here before the content came moves on into it.
    onDynastyUpdated: ({ origin }) => {
      const event = currentEvent.get();
      if (origin === FocusOrigin.LandmarkController && event !== NO_VALUE) handleEvent(event);
    },
  };
  return { callbacks, handleEvent };
}

function createRecord(
  api: FocusRootApi,
  id: number,
  ref: Element | null,
  settings: LandmarkSettings,
  callbacks: Callbacks,
  isBindingDisabled: boolean,
): LandmarkNode {
  const { disabled, hidden, focusControlDisabled, isGrid, scrollOptions, ...rest } = settings;
  const { shouldBindFocus, delegateFocusFromMemory, ...others } = rest;
  const last = api.getElement(id);
  const memory = isDelegatingLandmark(last) ? last.delegationMemoryStack : undefined;
  return {
    ...others,
    ...scrollOptions,
    ...callbacks,
    type: FocusNodeType.LANDMARK,
    id,
    ref,
    disabled: disabled === true,
    hidden: hidden === true,
    focusControlDisabled: focusControlDisabled === true,
    isGrid: isGrid === true,
    shouldBindFocus: shouldBindFocus && !isBindingDisabled ? true : undefined,
    delegationMemoryStack: delegateFocusFromMemory ? (memory ?? new Map()) : undefined,
  };
}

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
  const settings = useSettings(props);

  const [id] = useState(api.generateId);
  const { callbacks, handleEvent } = useMemo(
    () => createDelegation(api, id, setFocus, event),
    [api, id, setFocus, event],
  );

  // What is inside registers first, and must find its container. Without an element it can't take focus yet.
  if (!api.getElement(id)) {
    const known = settings.get();
    const record = known === NO_VALUE ? WAITING : known;
    api.putNode(createRecord(api, id, null, record, callbacks, isBindingDisabled), parentId);
  }
  useFacetLayoutEffect(
    (current) =>
      api.putNode(
        createRecord(api, id, containerRef.current, current, callbacks, isBindingDisabled),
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
