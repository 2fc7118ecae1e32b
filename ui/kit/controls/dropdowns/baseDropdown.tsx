/*
 * Draws a button with the chosen option and a menu that opens under it. The opening hook owns the
 * open state; the button, the rows and the back button act on it through press and close. Options
 * and value may be plain or facets, and are wrapped so that the label, the rows and the closed
 * state are derived from them. Choosing a row reports the value first, then closes the list, then
 * queues what is said after the button. Focus on the button and on the rows is tracked apart,
 * because the back button needs both.
 */
import { type ReactNode, type RefObject, useRef } from 'react';
import { buttonElevation } from '#controls/button/buttonElevation';
import { Pressable } from '#controls/pressable/pressable';
import { useControlSound } from '#primitives/controlSound';
import type { InteractivePrimitiveProps } from '#primitives/interactivePrimitive';
import { Shortcut } from '#primitives/shortcut';
import { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { KeptMount, Map } from '#runtime/facets/components';
import { DeferredMount } from '#runtime/facets/deferredMount';
import { type FacetOr, useFacetMap, useFacetMemo, useFacetState, useFacetWrap } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import type { Style } from '#runtime/renderer/jsx-runtime';
import { useIsPointerInputMouse } from '#runtime/services/devices/deviceContexts';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { useUniqueIdentifier } from '#runtime/services/uniqueIdentifier';
import type { RoleName } from '#theme/tokens/vocabulary';
import { useLateNarration } from '../../shared/lateNarration';
import { placeInList } from '../../shared/placeInList';
import { DropdownOptionItem, ITEM_HEIGHT_REM } from './dropdownItem';
import { DropdownMenuPanel, MENU_MAX_HEIGHT_REM } from './dropdownMenuPanel';
import { type DropdownOpeningProps, useDropdownOpening } from './dropdownOpening';
import type { DropdownOption, OptionValue } from './dropdownOption';
import { useSelectedOption } from './selectedOption';
import { ToggleInnerWrapper } from './toggleInnerWrapper';
import './baseDropdown.css';

/**
 * The opening props are gathered by the rest parameter and go to the opening hook as they are, so
 * a prop added there needs no change here.
 */
export interface BaseDropdownProps<V extends OptionValue = OptionValue>
  extends DropdownOpeningProps,
    Pick<InteractivePrimitiveProps, 'onFocusChanged' | 'onHoverChanged' | 'soundEffectPressed'> {
  options: FacetOr<readonly DropdownOption<V>[]>;
  /**
   * The component does not store the choice: after onChange the label changes only when the caller
   * supplies a new value.
   */
  value: FacetOr<V | undefined>;
  /** Called with the value of the option that the player chooses. */
  onChange(value: V): void;
  dropdownRef?: RefObject<HTMLElement | null>;
  disabled?: FacetOr<boolean>;
  /** Shown while no option is selected. */
  placeholder?: string;
  /** Stands under the list. */
  footer?: ReactNode;
  gamepadAlias?: string;
  soundEffectItemHovered?: InteractivePrimitiveProps['soundEffectHovered'];
  /** Read before the button. */
  narrationText?: FacetOr<string>;
  /** False: the back button belongs to the dropdown while it has the focus, also with a closed list. */
  shouldOnlyHandleBackButtonPressWhenDropdownIsOpen?: boolean;
  /** Called with the open state that the back button found. */
  onBackButtonPressProps?: (wasOpen: boolean) => void;
  isElevated?: boolean;
  hideDownArrow?: boolean;
  menuRole?: RoleName;
  itemRole?: RoleName;
  dropdownMenuStyle?: Style;
  /** As high as a button beside it. */
  matchButtonHeight?: boolean;
}

/**
 * Stands outside the component, so the same function is passed on every render.
 */
const textOf = ({ text }: { text: string }) => text;
/**
 * A list that fills the menu exactly does not count as too long; only one that is higher does.
 */
const isTooLong = (rows: number) => rows * ITEM_HEIGHT_REM > MENU_MAX_HEIGHT_REM;

/** A button with the chosen option, and under it the list to choose from. */
export function BaseDropdown<V extends OptionValue>({
  options,
  value,
  onChange,
  dropdownRef,
  disabled = false,
  onFocusChanged,
  onHoverChanged,
  placeholder,
  footer,
  gamepadAlias,
  soundEffectPressed,
  soundEffectItemHovered,
  narrationText = '',
  shouldOnlyHandleBackButtonPressWhenDropdownIsOpen = true,
  onBackButtonPressProps,
  isElevated = true,
  hideDownArrow = false,
  menuRole = 'secondary',
  itemRole,
  dropdownMenuStyle,
  matchButtonHeight = false,
  ...opening
}: BaseDropdownProps<V>) {
  const { t } = useTranslation('BaseDropdown');
  const id = useUniqueIdentifier();
  // The alias names the button for focus, and the aliases of the rows are built on it. The unique
  // identifier keeps two dropdowns without a given alias apart.
  const alias = gamepadAlias ?? `dd-bevel-${id}`;
  const ownRef = useRef<HTMLElement>(null);
  // The caller's ref replaces the own one, so the opening hook and the rendered element share
  // whichever is in use.
  const elementRef = dropdownRef ?? ownRef;
  const { isOpen, press, close, narrateAfterButton } = useDropdownOpening(opening, alias, elementRef);
  // Two states, because the focus moves from the button to a row while it stays within the
  // dropdown. Either one is enough for the back button.
  const [isButtonFocused, setIsButtonFocused] = useFacetState(false);
  const [isItemFocused, setIsItemFocused] = useFacetState(false);
  const pressSound = useControlSound(soundEffectPressed, 'neutral', 'press');
  const hoverSound = useControlSound(soundEffectItemHovered, 'neutral', 'hover');

  const list = useFacetWrap<readonly DropdownOption<V>[]>(options);
  // With the placeholder "Biome" and no selected option the label is "Biome...", and without a
  // placeholder it is empty. A selected option with an empty label stays empty and does not fall
  // back to the placeholder.
  const label = useFacetMap(
    (selected) => selected?.label ?? (placeholder ? `${placeholder}...` : ''),
    [placeholder],
    [useSelectedOption(list, value)],
  );
  // Adds to each option its spoken place and an alias: under the alias "role" the third row is
  // "role-2". Both depend on the position, so all rows are built anew when the list changes.
  const rows = useFacetMemo(
    (all) =>
      all.map((option, index) => ({
        ...option,
        enumeration: t('.enumeration', placeInList(index, all.length)),
        gamepadAlias: `${alias}-${index}`,
      })),
    [t, alias],
    [list],
  );
  // A disabled dropdown counts as closed even while the open state is true, which hides the menu
  // and disables its rows.
  const isClosed = useFacetMap(
    (open, isDisabled) => !open || isDisabled,
    [],
    [isOpen, useFacetWrap(disabled)],
  );
  // an empty list would take the focus, and hold it
  const isInert = useFacetMap((closed, all) => closed || all.length === 0, [], [isClosed, list]);
  // The focus must be on the button or on a row in either case. By default the list must also be
  // open; with the option set to false, a closed list whose button has the focus enables the
  // shortcut too.
  const backButton = useFacetMap(
    (open, isButton, isItem) => ({
      button: GamepadButton.B,
      inputLegend: t('.close'),
      disabled: !((open || !shouldOnlyHandleBackButtonPressWhenDropdownIsOpen) && (isButton || isItem)),
    }),
    [t, shouldOnlyHandleBackButtonPressWhenDropdownIsOpen],
    [isOpen, isButtonFocused, isItemFocused],
  );

  // The order matters: the caller hears of the value first, then press closes the open list just
  // as the button would, and the confirmation waits until the button has been read.
  const choose = (chosen: V, row: Facet<DropdownOption<V>>) => {
    // Read before onChange, so that a change of the options made by the caller cannot alter the
    // suffix that is said. A row without a value adds no suffix, and only the word for selected is
    // spoken.
    const option = row.get();
    onChange(chosen);
    press();
    narrateAfterButton(joinWithPauses([t('.selected'), option !== NO_VALUE && option.narrationSuffix]));
  };
  // The outer group puts the narration text before everything inside. The inner one adds the
  // expanded state to the rows, and only while the list is open; the comparison with true is
  // needed because a facet may hold no value yet. KeptMount follows the open state alone, while
  // the class and the rows also follow disabled. Each row is mounted through DeferredMount, so
  // rows can appear later than the menu around them.
  return (
    <NarrationGroup getText={useLateNarration({ text: narrationText }, textOf)}>
      <fast-div ref={elementRef} className="base-dropdown">
        <fast-div
          className={useFacetMap(
            (open, isMouse, all) =>
              open && isMouse && isTooLong(all.length) ? 'base-dropdown-button-beside-scrollbar' : '',
            [],
            [isOpen, useIsPointerInputMouse(), list],
          )}
        >
          <Pressable
            variant={menuRole}
            reflection="specular"
            height={matchButtonHeight ? 4 : 4.2}
            {...(matchButtonHeight && buttonElevation)}
            isElevated={isElevated}
            shouldNotDepressWhenPressed
            disabled={disabled}
            gamepadAlias={alias}
            inputLegend={t('.open')}
            narrationText={false}
            soundEffectPressed={pressSound}
            onClick={press}
            onHoverChanged={onHoverChanged}
            onFocusChanged={(isFocused) => {
              // The own state is set before the caller is told, as the back button depends on it
              // whether or not a callback was passed.
              setIsButtonFocused(isFocused);
              onFocusChanged?.(isFocused);
            }}
          >
            <ToggleInnerWrapper hideDownArrow={hideDownArrow}>{label}</ToggleInnerWrapper>
          </Pressable>
        </fast-div>
        <NarrationGroup getText={() => (isOpen.get() === true ? t('.stateExpanded') : '')}>
          <fast-div
            className={useFacetMap(
              (closed) => joinClassNames('base-dropdown-menu', closed && 'base-dropdown-menu-closed'),
              [],
              [isClosed],
            )}
          >
            <KeptMount from={isOpen}>
              <DropdownMenuPanel
                disabled={isInert}
                footer={footer}
                menuRole={menuRole}
                itemRole={itemRole}
                style={dropdownMenuStyle}
              >
                <Shortcut
                  options={backButton}
                  onClick={() => {
                    // Read before close, which changes the state; the callback must get what the
                    // back button found. With a closed list nothing is closed, but the callback
                    // still runs.
                    const wasOpen = isOpen.get() === true;
                    if (wasOpen) close();
                    onBackButtonPressProps?.(wasOpen);
                  }}
                />
                <Map array={rows}>
                  {(item) => (
                    <DeferredMount>
                      <DropdownOptionItem
                        item={item}
                        currentValue={value}
                        onChange={(chosen) => choose(chosen, item)}
                        disabled={isClosed}
                        soundEffectPressed={pressSound}
                        soundEffectHovered={hoverSound}
                        onFocusChanged={setIsItemFocused}
                      />
                    </DeferredMount>
                  )}
                </Map>
              </DropdownMenuPanel>
            </KeptMount>
          </fast-div>
        </NarrationGroup>
      </fast-div>
    </NarrationGroup>
  );
}

// Lets other dropdowns draw the same label and arrow without importing the wrapper separately.
BaseDropdown.ToggleInnerWrapper = ToggleInnerWrapper;
