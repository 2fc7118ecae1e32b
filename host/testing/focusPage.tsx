import { type PropsWithChildren, type ReactNode, useContext, useRef, useState } from 'react';
import { FocusRootContext, useSetFocus } from '#focus/contexts';
import { Landmark, type LandmarkProps } from '#focus/engine/landmark';
import type { FocusRootApi, SetFocus } from '#focus/engine/tree';
import { EngineFocusRoot } from '#focus/engineFocusRoot';
import { type FocusNodeProperties, useFocusNode } from '#focus/focusNode';
import { standardKeyboardGamepadMap } from '#focus/keyboardMaps';
import { KeyboardGamepadMapType } from '#runtime/catalogue/deviceEnums';
import type { FacetValues } from '#runtime/catalogue/facetValues';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { createStaticFacet } from '#runtime/facets/values';
import { InputMethodContext } from '#runtime/services/devices/deviceContexts';
import { world } from './showScreen';
import { showWithEngine } from './showWithEngine';

/** Left, top, width and height in pixels, inside the box around it. */
export type Place = readonly [number, number, number, number];

const styleOf = ([left, top, width, height]: Place) => ({
  position: 'absolute',
  left: `${left}px`,
  top: `${top}px`,
  width: `${width}px`,
  height: `${height}px`,
});

const doNothing = () => {};

interface BoxProps extends Omit<FocusNodeProperties, 'disabled' | 'alias'> {
  name: string;
  at: Place;
  /** The name, unless given. */
  alias?: FacetOr<string>;
  disabled?: FacetOr<boolean>;
  onSelect?: () => void;
}

/** A focusable box that shows whether it has the focus. */
export function Box({
  name,
  at,
  alias = name,
  disabled = false,
  onSelect = doNothing,
  children,
  ...others
}: PropsWithChildren<BoxProps>) {
  const ref = useRef<HTMLDivElement>(null);
  const [rest] = useState(others);
  const properties = useFacetMap(
    (currentAlias, isDisabled): FocusNodeProperties => ({
      ...rest,
      alias: currentAlias,
      disabled: isDisabled,
    }),
    [rest],
    [useFacetWrap(alias), useFacetWrap(disabled)],
  );
  const { isFocused } = useFocusNode(properties, onSelect, ref);
  const className = useFacetMap((hasFocus) => (hasFocus ? 'focused' : ''), [], [isFocused]);
  return (
    <fast-div ref={ref} id={name} className={className} style={styleOf(at)}>
      {children}
    </fast-div>
  );
}

interface AreaProps extends Omit<LandmarkProps, 'containerRef'> {
  name?: string;
  at: Place;
}

/** A landmark with an element of its own, which scrolls when it has a scroll axis. */
export function Area({ name = '', at, children, ...settings }: AreaProps) {
  const ref = useRef<HTMLDivElement>(null);
  const overflow = settings.scrollAxis === undefined ? 'visible' : 'auto';
  return (
    <Landmark containerRef={ref} {...settings}>
      <fast-div ref={ref} id={name} style={{ ...styleOf(at), overflow }}>
        {children}
      </fast-div>
    </Landmark>
  );
}

interface FocusPage {
  api: FocusRootApi;
  setFocus: SetFocus;
}

const yes = createStaticFacet(true);

/** As if the player had last used keys or a gamepad. */
function WithFocusInput({ children }: PropsWithChildren) {
  const methods = useContext(InputMethodContext);
  return <InputMethodContext value={{ ...methods, isLastInputFocus: yes }}>{children}</InputMethodContext>;
}

function Probe({ page }: { page: Partial<FocusPage> }) {
  page.api = useContext(FocusRootContext).current;
  page.setFocus = useSetFocus();
  return null;
}

/** Without animations, so that a scroll takes one frame. */
const SETTINGS = {
  'core.animation': { screenAnimationEnabled: false },
  'core.splitScreen': { numActivePlayers: 1 },
  'core.input': { keyboardType: KeyboardGamepadMapType.Standard, enableControllerHints: true },
};

/** Shows elements inside a focus root that keys and engine events move. */
export function showFocusPage(children: ReactNode): FocusPage {
  world.start(structuredClone(SETTINGS) as FacetValues);
  const page: Partial<FocusPage> = {};
  showWithEngine(
    <WithFocusInput>
      <EngineFocusRoot keyboardGamepadMap={standardKeyboardGamepadMap}>
        <Probe page={page} />
        {children}
      </EngineFocusRoot>
    </WithFocusInput>,
  );
  return page as FocusPage;
}

/** The name of the box that shows the focus. */
export const focusedBox = (): string | undefined => document.querySelector('.focused')?.id;
