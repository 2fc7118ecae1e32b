/*
 * Lays out a list of tabs between two bumper icons and reports the tab that the player chooses.
 * Presses and bumpers meet in one function, which drops a choice of the current tab, plays the
 * sound and calls `onChange`. The bar does not keep the selection, so the caller has to hand the
 * new value back. A landmark around the row sends an arriving focus to the selected tab by its
 * alias.
 */
import { useRef } from 'react';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Modal } from '#controls/modal/modal';
import { Landmark } from '#focus/engine/landmark';
import type { InteractivePrimitiveProps } from '#primitives/interactivePrimitive';
import { Shortcut } from '#primitives/shortcut';
import { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { Map, Mount } from '#runtime/facets/components';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { useIsFocusInputAvailable } from '#runtime/services/devices/deviceContexts';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { usePlaySound } from '#runtime/services/sound';
import { useTranslation } from '#runtime/services/translation';
import { useSoundTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { useIsDragging } from '../../dragAndDrop/isDragging';
import { getFocusAlias, Tab, type TabBarTab, type TabLook } from './tab';
import './tabBar.css';

interface TabBarProps extends TabLook {
  tabs: FacetOr<readonly TabBarTab[]>;
  /** Of the selected tab. */
  value: FacetOr<string>;
  /** Called with the value of another tab that the player chooses. */
  onChange: (value: string, isByShortcut: boolean) => void;
  /** Stands in the focus aliases of the tabs. */
  gamepadAliasNamespace: string;
  /**
   * Put into the translated group text, so that "Worlds" is read as "Worlds tabs" before the tab.
   */
  narrationTitle: FacetOr<string>;
  /** Lets the gamepad's bumpers turn to the neighbouring tabs. */
  enableGamepadShortcuts?: FacetOr<boolean>;
  onTabHoveredSoundEffect?: InteractivePrimitiveProps['soundEffectHovered'];
  /**
   * Takes the place of the toggle sound that `role` would give, for presses and bumpers alike.
   */
  onTabPressedSoundEffect?: string;
  /** Sounds when the selection changes. */
  role?: RoleName;
  /**
   * Names the landmark around the tabs and the bumper icons, not a single tab.
   */
  landmarkAlias?: string;
}

/** The tabs at the top of a screen. The screen keeps the selection. */
export function TabBar({
  tabs,
  value,
  onChange,
  gamepadAliasNamespace,
  narrationTitle,
  enableGamepadShortcuts = false,
  onTabHoveredSoundEffect,
  onTabPressedSoundEffect,
  role = 'neutral',
  landmarkAlias = 'play-screen-tab-bar-wrapper',
  ...look
}: TabBarProps) {
  const { t } = useTranslation('TabBar');
  const ref = useRef<HTMLElement>(null);
  const playSound = usePlaySound();
  const { toggle } = useSoundTokens(role);
  // A plain array or string is wrapped as well, so the code below can use `get()` whichever form
  // the caller passes.
  const list = useFacetWrap<readonly TabBarTab[]>(tabs);
  const current = useFacetWrap(value);

  // The one way to `onChange`. Choosing the tab that is already current ends before the sound, so
  // a caller hears only of real changes.
  const select = (chosen: string, isByShortcut: boolean) => {
    if (chosen === current.get()) return;
    playSound(onTabPressedSoundEffect ?? toggle);
    onChange(chosen, isByShortcut);
  };
  // Does not wrap round: with three tabs, a step right from the last looks at index 3, finds
  // undefined and does nothing. If no tab matches the current value, the index is -1, so a step
  // right leads to the first tab and a step left, to -2, leads nowhere.
  const selectNeighbour = (difference: -1 | 1) => {
    const all = list.get();
    if (all === NO_VALUE) return;
    const selected = current.get();
    const neighbour = all[all.findIndex((tab) => tab.value === selected) + difference];
    if (neighbour) select(neighbour.value, true);
  };
  // Governs the shortcuts and the icons together, so the icons are not shown on a device without
  // focus input or where the caller has not enabled the bumpers.
  const hasBumpers = useFacetMap(
    (isFocusInput, isEnabled) => isFocusInput && isEnabled,
    [],
    [useIsFocusInputAvailable(), useFacetWrap(enableGamepadShortcuts)],
  );
  return (
    <NarrationGroup text={useMapped((title) => t('.narrationGroup', [title]), [t], [narrationTitle])}>
      <Mount when={hasBumpers}>
        <BumperShortcuts onPress={selectNeighbour} />
      </Mount>
      <Landmark
        containerRef={ref}
        alias={landmarkAlias}
        delegateFocusFromMemory
        delegateFocusByAlias={useFacetMap(
          (selected) => getFocusAlias(gamepadAliasNamespace, selected),
          [gamepadAliasNamespace],
          [current],
        )}
      >
        {/* with the bumpers, so that what stands below them leads to the tabs too */}
        <fast-div ref={ref} className="tab-bar">
          <Bumper when={hasBumpers} button={GamepadButton.LEFT_BUMPER} />
          <fast-div className="tab-bar-tabs">
            <Map array={list}>
              {(tab, index, length) => (
                <Tab
                  {...look}
                  tab={tab}
                  index={index}
                  length={length}
                  value={current}
                  namespace={gamepadAliasNamespace}
                  hoverSound={onTabHoveredSoundEffect}
                  onPress={(chosen) => select(chosen, false)}
                />
              )}
            </Map>
          </fast-div>
          <Bumper when={hasBumpers} button={GamepadButton.RIGHT_BUMPER} />
        </fast-div>
      </Landmark>
    </NarrationGroup>
  );
}

// Lets code that has only the component build the alias of a tab, by the same rule that the tabs
// use.
TabBar.getFocusAlias = getFocusAlias;

/** Outside the tabs' own landmark, for they act wherever the focus is on the screen. */
function BumperShortcuts({ onPress }: { onPress(difference: -1 | 1): void }) {
  // Without a surrounding drag context `useIsDragging` may give nothing, which counts as not
  // dragging. An open modal or a drag is enough to take the shortcuts away.
  const isFree = useFacetMap(
    (hasModal, isDragging) => !hasModal && !isDragging,
    [],
    [Modal.useIsAnyModalVisible(), useFacetWrap(useIsDragging() ?? false)],
  );
  // Left passes -1 and right 1, the step that `selectNeighbour` adds to the index. The icons do
  // not depend on `isFree` and stay in place while the shortcuts are gone.
  return (
    <Mount when={isFree}>
      <Shortcut options={{ button: GamepadButton.LEFT_BUMPER }} onClick={() => onPress(-1)} />
      <Shortcut options={{ button: GamepadButton.RIGHT_BUMPER }} onClick={() => onPress(1)} />
    </Mount>
  );
}

/**
 * Only a picture of the button; the press is handled by `BumperShortcuts`.
 */
const Bumper = ({ when, button }: { when: Facet<boolean>; button: GamepadButton }) => (
  <Mount when={when}>
    <fast-div className="tab-bar-bumper">
      <InputLegend.Icon button={button} />
    </fast-div>
  </Mount>
);
