/*
 * Connects the narration provider to the game's screen reader facet. The facet's data gives the
 * provider its disabled and idle states, and the origin of the focus decides whether a reading
 * interrupts. Readings come back through the driver's `read`, which turns the profanity flags into
 * one bit mask and calls the reader by way of `askGame`.
 */
import { type PropsWithChildren, useMemo } from 'react';
import { NarrationScope, type ScreenReaderData, screenReaderFacet } from '../../catalogue/runtimeServices';
import { askGame } from '../../facets/gameFacet';
import { useFacetCallback, useFacetMap } from '../../facets/hooks';
import { useSharedFacet } from '../../facets/sharedFacets';
import { FocusOrigin, useFocusOrigin } from '../devices/focusOrigin';
import type { ProfanityFilterContext } from './narration';
import { NarrationProvider, NarrationResetOnNavigation } from './narrationProvider';
import type { NarrationTree } from './narrationReading';

/**
 * The record type demands an entry for each key of `ProfanityFilterContext`, so a new filter
 * doesn't compile until it has its flag here.
 */
const scopeFlags: Readonly<Record<keyof ProfanityFilterContext, NarrationScope>> = {
  outOfGame: NarrationScope.UI_FRONT_END,
  inGame: NarrationScope.UI_IN_GAME,
  inGameChat: NarrationScope.IN_GAME_CHAT,
  inGameItem: NarrationScope.IN_GAME_ITEMS,
  inGameName: NarrationScope.IN_GAME_NAME,
};

/**
 * For example, `inGame` and `inGameChat` give UI_IN_GAME | IN_GAME_CHAT. Flags that are false or
 * absent add nothing, so an empty scope gives NONE.
 */
const toNarrationScope = (scope: ProfanityFilterContext): NarrationScope =>
  Object.entries(scopeFlags).reduce(
    (bits, [name, flag]) => (scope[name as keyof ProfanityFilterContext] ? bits | flag : bits),
    NarrationScope.NONE,
  );

export const screenReaderRead =
  (reader: ScreenReaderData) =>
  (
    text: string,
    scope: NarrationScope,
    canBeInterrupted: boolean,
    isRequired: boolean,
    shouldPlayInBackground: boolean,
    shouldPlayWhenPlatformTTSEnabled: boolean,
  ): void =>
    reader.read(text, scope, {
      __Type: 'core.screenReaderOptions',
      canBeInterrupted,
      isRequired,
      shouldPlayInBackground,
      shouldPlayWhenPlatformTTSEnabled,
    });

/**
 * A focus that came from one of these makes a reading replace the waiting ones, and lets it reach
 * the driver even without news. After any other origin, readings line up if the queue is used.
 */
const interruptingOrigins = new Set([FocusOrigin.FocusInput, FocusOrigin.PointerInput, FocusOrigin.URL]);

type ScreenReaderNarrationProviderProps = PropsWithChildren<{
  /**
   * Left out, it counts as false, and readings are handed on at once.
   */
  shouldUseQueueSystem?: boolean;
  narrationTree?: NarrationTree;
}>;

/** Lets the game's screen reader speak what the narration engine reads. */
export function ScreenReaderNarrationProvider({
  children,
  shouldUseQueueSystem,
  narrationTree,
}: ScreenReaderNarrationProviderProps) {
  const reader = useSharedFacet(screenReaderFacet);
  const read = useFacetCallback(
    (data) =>
      (
        text: string,
        scope: ProfanityFilterContext,
        canBeInterrupted: boolean,
        isRequired: boolean,
        shouldPlayInBackground: boolean,
      ) => {
        if (!data.isUITextToSpeechEnabled) return;
        const speak = screenReaderRead(data);
        askGame('core.screenReader', () =>
          speak(text, toNarrationScope(scope), canBeInterrupted, isRequired, shouldPlayInBackground, true),
        );
      },
    [],
    [reader],
  );
  // Unlike `read`, this doesn't ask whether text to speech is enabled: the provider clears the
  // driver just when it has been switched off, and a check here would swallow that call.
  const clear = useFacetCallback(
    (data) => () => askGame('core.screenReader', () => data.clear()),
    [],
    [reader],
  );
  // The provider has the driver among the dependencies of its clearing effect and of its context
  // value. A new object at each render would run that effect again and render all consumers of the
  // context.
  const driver = useMemo(() => ({ read, clear }), [read, clear]);

  return (
    <NarrationProvider
      driver={driver}
      disabled={useFacetMap((data) => !data.isUITextToSpeechEnabled, [], [reader])}
      isIdle={useFacetMap((data) => data.isIdle, [], [reader])}
      shouldUseQueueSystem={shouldUseQueueSystem === true}
      shouldInterrupt={useFacetMap((origin) => interruptingOrigins.has(origin), [], [useFocusOrigin()])}
      narrationTree={narrationTree}
    >
      <NarrationResetOnNavigation />
      {children}
    </NarrationProvider>
  );
}
