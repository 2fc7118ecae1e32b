/*
 * Renders a button labelled with the chosen option and, while its modal is visible, a menu of all
 * the options. The options and the value may be plain or facets; together they give one facet with
 * the selected option, which feeds the label, the narration and the marks in the menu. Pressing
 * the button calls `show`, and choosing an option hides the modal and then hands the value to the
 * caller. No selection is kept here, so the caller has to update `value` for the label to follow a
 * choice.
 */
import type { ReactNode } from 'react';
import { buttonElevation } from '#controls/button/buttonElevation';
import { createModal } from '#controls/modal/modalManager';
import { Pressable } from '#controls/pressable/pressable';
import type { InteractivePrimitiveProps } from '#primitives/interactivePrimitive';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { useMappedSettings } from '#runtime/facets/mappedSettings';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import { RoleProvider } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { ShowWhile } from '../../messages/showWhile';
import type { OptionalText } from '../parts/settingTexts';
import { BaseDropdown } from './baseDropdown';
import type { DropdownOption, OptionValue } from './dropdownOption';
import { ModalMenu, type ModalMenuProps } from './modalMenu';
import { useSelectedOption } from './selectedOption';
import type { ToggleInnerWrapperProps } from './toggleInnerWrapper';

/**
 * Made once for the module, so that the modal's component stays the same between renders. The type
 * argument is fixed to `OptionValue` here, which is why a chosen value is cast back to `V` below.
 */
const OptionsModal = createModal(ModalMenu<OptionValue>);

interface Control {
  t: ScopedTranslate;
  hint: string | undefined;
  isDisabled: boolean;
  enumeration: string | undefined;
}

/**
 * Makes the text of the narration group around the button, while `describeSelection` makes that of
 * the button itself. The order of the array is the order of reading. An absent hint puts
 * `undefined` in it and an enabled control puts `false`.
 */
const describeControl = ({ t, hint, isDisabled, enumeration }: Control) =>
  joinNarration([
    hint,
    t('.dropdown.role'),
    isDisabled && t('.narrationDisabled'),
    enumeration,
    t('.dropdown.collapsed'),
  ]);

interface Selection {
  t: ScopedTranslate;
  selected: DropdownOption | undefined;
  placeholder: string;
  suffix: string | undefined;
  isDisabled: boolean;
  disabledSuffix: string | undefined;
}

/**
 * Prefers an option's `narrationText` to its label. Because of `??`, an empty `narrationText`
 * still counts as given, and only a missing one falls back to the label. The placeholder is read
 * when no option has the current value.
 */
const describeSelection = ({ t, selected, placeholder, suffix, isDisabled, disabledSuffix }: Selection) =>
  joinNarration([
    selected ? (selected.narrationText ?? selected.label) : placeholder,
    t('.dropdown.label.role'),
    t('.dropdown.label.selected'),
    suffix,
    isDisabled && disabledSuffix,
  ]);

/** Each option with its mark, unless the caller marks them. */
function markSelected<V extends OptionValue>(
  options: readonly DropdownOption<V>[],
  selected: DropdownOption<V> | undefined,
): readonly DropdownOption<V>[] {
  // The selected option alone decides whether the caller marks the options: with both flags set on
  // it, the same array is returned untouched. With no selection the test fails and the options are
  // copied with marks. For values 1 and 2 with 2 selected, `isSelected` becomes false and true,
  // and a missing `isSelectable` becomes true.
  if (selected?.isSelected !== undefined && selected.isSelectable !== undefined) return options;
  return options.map((option) => ({
    ...option,
    isSelectable: option.isSelectable !== false,
    isSelected: option.value === selected?.value,
  }));
}

export interface ModalMenuDropdownProps<V extends OptionValue = OptionValue>
  extends Pick<ToggleInnerWrapperProps, 'hideDownArrow' | 'selectedIcon'>,
    Pick<ModalMenuProps, 'itemTypeNarration' | 'closeButtonNarrationSuffix' | 'focusOnSelectedItem'>,
    Pick<InteractivePrimitiveProps, 'gamepadAlias'> {
  /** Of the menu. */
  title: FacetOr<string>;
  /**
   * Values should differ from each other: the first match becomes the selected option, but each
   * option with that value would be marked in the menu.
   */
  options: FacetOr<readonly DropdownOption<V>[]>;
  /**
   * Compared with `===`, so the number 1 doesn't select an option with the value '1'. A value that
   * no option has shows the placeholder.
   */
  value: FacetOr<V | undefined>;
  /** Called with the value of the option that the player chooses. */
  onItemSelect(value: V): void;
  /** Shown while no option is selected. */
  placeholderText?: FacetOr<string>;
  /**
   * Becomes the variant of the button, whereas `role` is provided to everything inside the
   * `RoleProvider`.
   */
  buttonRole?: RoleName;
  role?: RoleName;
  /** Read first. */
  dropdownOptionRoleHint?: OptionalText;
  /** Reads the control's place on its screen, "1 of 2". */
  dropdownEnumeration?: OptionalText;
  /** Read after the selected option. */
  dropdownNarrationSuffix?: OptionalText;
  buttonTestId?: InteractivePrimitiveProps['data-testid'];
  /** As high as a button beside it. */
  matchButtonHeight?: boolean;
  disabled?: FacetOr<boolean>;
  /** Read last while the control is disabled, such as why it is. */
  disabledNarrationSuffix?: OptionalText;
  /**
   * Stands between the icon and the label on the button.
   */
  selectedImage?: ReactNode;
}

/** A button with the chosen option, which opens a dialog with all of them. */
export function ModalMenuDropdown<V extends OptionValue>({
  title,
  options,
  value,
  onItemSelect,
  placeholderText,
  buttonRole = 'secondary',
  role = 'secondary',
  dropdownOptionRoleHint,
  dropdownEnumeration,
  dropdownNarrationSuffix,
  itemTypeNarration,
  hideDownArrow = false,
  buttonTestId,
  closeButtonNarrationSuffix,
  matchButtonHeight = false,
  gamepadAlias,
  focusOnSelectedItem = false,
  disabled = false,
  disabledNarrationSuffix,
  selectedIcon,
  selectedImage,
}: ModalMenuDropdownProps<V>) {
  const { t } = useTranslation('ModalMenuDropdown');
  const { isVisible, show, hide } = OptionsModal.useModal();
  // Only a missing placeholder gets the translated default; an empty string is kept.
  const placeholder = placeholderText ?? t('.dropdown.placeholder');
  // Wrapped once, so that the search for the selected option and the marking of the menu read the
  // same facet.
  const list = useFacetWrap<readonly DropdownOption<V>[]>(options);
  const selected = useSelectedOption(list, value);
  return (
    <NarrationGroup
      text={useMappedSettings(
        { t, hint: dropdownOptionRoleHint, isDisabled: disabled, enumeration: dropdownEnumeration },
        describeControl,
      )}
    >
      <RoleProvider role={role}>
        <Pressable
          variant={buttonRole}
          reflection="specular"
          isElevated
          height={matchButtonHeight ? 4 : 4.2}
          {...(matchButtonHeight && buttonElevation)}
          inputLegend={t('.dropdown.inputLegend')}
          disabled={disabled}
          gamepadAlias={gamepadAlias}
          narrationText={useMappedSettings(
            {
              t,
              selected,
              placeholder,
              suffix: dropdownNarrationSuffix,
              isDisabled: disabled,
              disabledSuffix: disabledNarrationSuffix,
            },
            describeSelection,
          )}
          data-testid={buttonTestId}
          onClick={show}
        >
          <BaseDropdown.ToggleInnerWrapper
            disabled={disabled}
            hideDownArrow={hideDownArrow}
            selectedIcon={selectedIcon}
            selectedImage={selectedImage}
          >
            {useFacetMap(
              (option, whileNone) => option?.label ?? whileNone,
              [],
              [selected, useFacetWrap(placeholder)],
            )}
          </BaseDropdown.ToggleInnerWrapper>
        </Pressable>
      </RoleProvider>
      <ShowWhile is={isVisible}>
        <OptionsModal.Component
          title={title}
          isOpen={isVisible}
          items={useFacetMap(markSelected, [], [list, selected])}
          onClose={hide}
          itemTypeNarration={itemTypeNarration}
          closeButtonNarrationSuffix={closeButtonNarrationSuffix}
          focusOnSelectedItem={focusOnSelectedItem}
          onItemSelect={(chosen) => {
            // Hiding comes first, so the menu is told to close even if the caller's callback
            // throws. The cast holds because the items are copies of `options`, whose values are
            // of type `V`.
            hide();
            onItemSelect(chosen as V);
          }}
        />
      </ShowWhile>
    </NarrationGroup>
  );
}
