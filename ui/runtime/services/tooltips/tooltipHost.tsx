/*
 * Picks one of the page's tooltip requests and shows a bubble for it. Definitions and targets
 * below the provider write into a registry; each change of a request selects again, which sets the
 * component at once, and the text and the visibility after a pause. While a request is shown, the
 * bubble is placed anew every frame. This state lives in a closure made once per host, and reaches
 * the bubble component through two facets.
 */
import { type PropsWithChildren, useEffect, useState } from 'react';
import { strictEqualityCheck } from '../../facets/equality';
import { everyFrame } from '../../facets/frames';
import { useFacetUnwrap } from '../../facets/hooks';
import { debounce } from '../../facets/pacing';
import { createFacet, NO_VALUE } from '../../facets/values';
import { writeStyle } from '../../renderer/browserBridge';
import { windowSize } from '../scale/windowSize';
import { placeTooltip } from './tooltipPlacement';
import {
  type TooltipLook,
  type TooltipRegistry,
  TooltipRegistryContext,
  type TooltipRequest,
} from './tooltips';

/**
 * Debounced, so a target left before this time has passed shows nothing.
 */
const SHOW_DELAY_MS = 400;
/** Shorter, so that the bubble has its size when it shows. */
const TEXT_DELAY_MS = 200;

function createTooltipHost() {
  const requests = new Map<number, TooltipRequest>();
  const looks = new Map<number, TooltipLook>();
  const component = createFacet<TooltipLook['TooltipComponent'] | null>({
    initialValue: null,
    equalityCheck: strictEqualityCheck,
  });
  const text = createFacet({ initialValue: '' });
  let bubble: HTMLElement | null = null;
  let shown: TooltipRequest | undefined;
  let stopPlacing = () => {};

  // Skips the frame while the bubble, the request, its look or the window size is lacking. Opacity
  // comes last, so the bubble does not appear at its former place.
  const place = () => {
    const look = shown && looks.get(shown.componentId);
    const size = windowSize.get();
    if (!bubble || !shown || !look || size === NO_VALUE) return;
    const placement = placeTooltip(
      bubble.getBoundingClientRect(),
      shown.targetElement.getBoundingClientRect(),
      look,
      size,
    );
    for (const [key, value] of Object.entries(placement)) writeStyle(bubble.style, key, value);
    bubble.style.opacity = '1';
  };

  const show = (request: TooltipRequest | undefined) => {
    // Selecting the shown request again must not hide the bubble or restart its placing.
    if (request === shown) return;
    shown = request;
    stopPlacing();
    if (bubble) bubble.style.opacity = '0';
    if (request) stopPlacing = everyFrame(place);
  };
  const showLater = debounce(show, SHOW_DELAY_MS);
  const setTextLater = debounce((value: string) => text.set(value), TEXT_DELAY_MS);

  // The waiting calls have to be cancelled, or a tooltip would still appear after its target had
  // withdrawn.
  const hide = () => {
    showLater.cancel();
    setTextLater.cancel();
    show(undefined);
  };

  const select = () => {
    const waiting = [...requests.values()];
    // A Map iterates in insertion order, so the oldest urgent request wins, or else the oldest of
    // all. With plain A and then urgent B, B is chosen; once B is removed, A returns.
    const chosen = waiting.find(({ priority }) => priority) ?? waiting[0];
    if (!chosen) return hide();
    const look = looks.get(chosen.componentId);
    // A target outside any definition has no look; its request starts no timer.
    if (!look) return;
    component.set(look.TooltipComponent);
    showLater(chosen);
    setTextLater(chosen.text);
  };

  const registry: TooltipRegistry = {
    updateComponentDefinition(id, look) {
      looks.set(id, look);
      // With a single look the component is set ahead of any request, so the bubble can mount
      // before it is needed.
      if (looks.size === 1) component.set(look.TooltipComponent);
    },
    removeComponentDefinition: (id) => void looks.delete(id),
    update(id, request) {
      requests.set(id, request);
      select();
    },
    remove(id) {
      requests.delete(id);
      // The removed request may be the one on display; this moves on to another or hides the
      // bubble.
      select();
    },
  };

  const attachBubble = (element: HTMLElement | null) => {
    bubble = element;
    if (!element) return;
    // a bubble must not catch the pointer, least of all while nobody sees it
    Object.assign(element.style, {
      zIndex: 'var(--levelTooltip)',
      opacity: '0',
      position: 'absolute',
      pointerEvents: 'none',
    });
    // Requests may be waiting already when the element arrives.
    select();
  };

  return { registry, component, text, attachBubble, hide };
}

type Host = ReturnType<typeof createTooltipHost>;

/** Shows one tooltip at a time for the whole page. */
export function TooltipHost({ children }: PropsWithChildren) {
  const [host] = useState(createTooltipHost);
  // `hide` is the cleanup here: on unmount it cancels the timers and stops the placing.
  useEffect(() => host.hide, [host]);
  return (
    <TooltipRegistryContext value={host.registry}>
      {children}
      <Bubble host={host} />
    </TooltipRegistryContext>
  );
}

function Bubble({ host }: { host: Host }) {
  const TooltipComponent = useFacetUnwrap(host.component);
  if (TooltipComponent === NO_VALUE || !TooltipComponent) return null;
  return <TooltipComponent innerRef={host.attachBubble} text={host.text} />;
}
