import { useRef } from 'react';
import { InputLegend } from '../../../controls/inputLegend/inputLegend';
import { Modal } from '../../../controls/modal/modal';
import { Landmark } from '../../../focus/engine/landmark';
import type { InteractivePrimitiveProps } from '../../../primitives/interactivePrimitive';
import { Shortcut } from '../../../primitives/shortcut';
import { GamepadButton } from '../../../runtime/catalogue/deviceEnums';
import { Map, Mount } from '../../../runtime/facets/components';
import { type FacetOr, useFacetMap, useFacetWrap } from '../../../runtime/facets/hooks';
import { useMapped } from '../../../runtime/facets/mapped';
import { NO_VALUE } from '../../../runtime/facets/values';
import { useIsFocusInputAvailable } from '../../../runtime/services/devices/deviceContexts';
import { NarrationGroup } from '../../../runtime/services/narration/narration';
import { usePlaySound } from '../../../runtime/services/sound';
import { useTranslation } from '../../../runtime/services/translation';
import { useSoundTokens } from '../../../theme/tokens/tokenAccess';
import type { RoleName } from '../../../theme/tokens/vocabulary';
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
  narrationTitle: FacetOr<string>;
  /** Lets the gamepad's bumpers turn to the neighbouring tabs. */
  enableGamepadShortcuts?: FacetOr<boolean>;
  onTabHoveredSoundEffect?: InteractivePrimitiveProps['soundEffectHovered'];
  onTabPressedSoundEffect?: string;
  /** Sounds when the selection changes. */
  role?: RoleName;
  /** False: the focus that comes here goes to the first tab it meets, not to the one that had it last or is selected. */
  hasLandmark?: boolean;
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
  hasLandmark = true,
  landmarkAlias = 'play-screen-tab-bar-wrapper',
  ...look
}: TabBarProps) {
  const { t } = useTranslation('TabBar');
  const ref = useRef<HTMLElement>(null);
  const playSound = usePlaySound();
  const { toggle } = useSoundTokens(role);
  const list = useFacetWrap<readonly TabBarTab[]>(tabs);
  const current = useFacetWrap(value);

  const select = (chosen: string, isByShortcut: boolean) => {
    if (chosen === current.get()) return;
    playSound(onTabPressedSoundEffect ?? toggle);
    onChange(chosen, isByShortcut);
  };
  const selectNeighbour = (difference: -1 | 1) => {
    const all = list.get();
    if (all === NO_VALUE) return;
    const selected = current.get();
    const neighbour = all[all.findIndex((tab) => tab.value === selected) + difference];
    if (neighbour) select(neighbour.value, true);
  };
  const bumpers = { when: enableGamepadShortcuts, onPress: selectNeighbour };
  return (
    <NarrationGroup text={useMapped((title) => t('.narrationGroup', [title]), [t], [narrationTitle])}>
      <fast-div className="tab-bar">
        <Bumper {...bumpers} button={GamepadButton.LEFT_BUMPER} difference={-1} />
        <Landmark
          containerRef={ref}
          alias={landmarkAlias}
          delegateFocusFromMemory
          delegateFocusByAlias={useFacetMap(
            (selected) => getFocusAlias(gamepadAliasNamespace, selected),
            [gamepadAliasNamespace],
            [current],
          )}
          focusControlDisabled={!hasLandmark}
        >
          <fast-div ref={ref} className="tab-bar-tabs">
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
        </Landmark>
        <Bumper {...bumpers} button={GamepadButton.RIGHT_BUMPER} difference={1} />
      </fast-div>
    </NarrationGroup>
  );
}

TabBar.getFocusAlias = getFocusAlias;

interface BumperProps {
  when: FacetOr<boolean>;
  button: GamepadButton;
  difference: -1 | 1;
  onPress: (difference: -1 | 1) => void;
}

/** Outside the tabs' own landmark, for it acts wherever the focus is on the screen. */
const Bumper = ({ when, ...bumper }: BumperProps) => (
  <Mount when={useIsFocusInputAvailable()}>
    <Mount when={when}>
      <ShownBumper {...bumper} />
    </Mount>
  </Mount>
);

function ShownBumper({ button, difference, onPress }: Omit<BumperProps, 'when'>) {
  return (
    <>
      <Shortcut
        options={useFacetMap(
          (hasModal, isDragging) => ({ button, disabled: hasModal || isDragging }),
          [button],
          [Modal.useIsAnyModalVisible(), useFacetWrap(useIsDragging() ?? false)],
        )}
        onClick={() => onPress(difference)}
      />
      <fast-div className="tab-bar-bumper">
        <InputLegend.Icon button={button} />
      </fast-div>
    </>
  );
}
