/*
 * Draws a labelled form field whose list opens in place, and makes room for that list. The chosen
 * option is looked up from the options and the value, and its text serves twice: as the narration
 * of the dropdown, and as the end of the field's own narration while the field is disabled. When
 * the list opens or closes, `fit` measures the page and sets the height of either the field or the
 * list; both heights are facets bound to styles. `DropdownField` wraps its value in a facet and
 * hands the rest on.
 */
import { type RefObject, useRef } from 'react';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { legendHeight } from '#controls/inputLegend/legendWrapper';
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { useReachableWhileDisabled } from '#primitives/reachableWhileDisabled';
import { Spacing } from '#primitives/spacing';
import { type FacetOr, useFacetMap, useFacetRef, useFacetState, useFacetWrap } from '#runtime/facets/hooks';
import { useMappedSettings } from '#runtime/facets/mappedSettings';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import { useRemToPxFacet } from '#runtime/services/scale/guiScale';
import { useSafeZone } from '#runtime/services/scale/safeZone';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import {
  type OptionalText,
  SelectionDescription,
  SettingDescription,
  SettingTitle,
} from '../parts/settingTexts';
import { BaseDropdown, type BaseDropdownProps } from './baseDropdown';
import { fieldHeightForList } from './dropdownHeights';
import { ITEM_HEIGHT_REM } from './dropdownItem';
import { MENU_MAX_HEIGHT_REM } from './dropdownMenuPanel';
import type { DropdownOption, OptionValue } from './dropdownOption';
import { useSelectedOption } from './selectedOption';

interface DropdownProps<V extends OptionValue = OptionValue>
  extends Pick<
    BaseDropdownProps<V>,
    | 'options'
    | 'onChange'
    | 'placeholder'
    | 'onFocusChanged'
    | 'soundEffectPressed'
    | 'gamepadAlias'
    | 'menuRole'
    | 'itemRole'
  > {
  /**
   * Must be a facet here, since the selected option is derived from it; `DropdownField` takes
   * plain values as well.
   */
  value: Facet<V | undefined>;
  label: OptionalText;
  description?: OptionalText;
  /** Holds the field on the screen; the field grows with it while the list is open. */
  wrapperRef?: RefObject<HTMLElement | null>;
  disabled?: FacetOr<boolean>;
  /** Read last while the field is disabled, such as why it is. */
  disabledNarrationSuffix?: OptionalText;
}

interface Selection {
  t: ScopedTranslate;
  selected: DropdownOption | undefined;
  suffix: string | undefined;
}

/**
 * With nothing selected, the label and description are undefined and the fixed words and the
 * suffix remain. The suffix comes last, after the option's description.
 */
const describeSelection = ({ t, selected, suffix }: Selection) =>
  joinWithPauses([selected?.label, t('.toggleElementType'), t('.selected'), selected?.description, suffix]);

interface Field {
  t: ScopedTranslate;
  label: string | undefined;
  isDisabled: boolean;
  selection: string;
}

/**
 * The selection is added just for a disabled field. An enabled one leaves it to the dropdown
 * inside, which gets the same text as its `narrationText`, so joining it here too would read it
 * twice.
 */
const describeField = ({ t, label, isDisabled, selection }: Field) =>
  joinWithPauses([
    label,
    t('.narrationComponentType'),
    isDisabled && t('.narrationDisabled'),
    t('.stateCollapsed'),
    isDisabled && selection,
  ]);

/** A form field with a dropdown that opens in place. */
export function Dropdown<V extends OptionValue>({
  options,
  label,
  description,
  value,
  wrapperRef,
  disabled = false,
  disabledNarrationSuffix,
  ...dropdown
}: DropdownProps<V>) {
  const { t } = useTranslation('Dropdown');
  const list = useFacetWrap<readonly DropdownOption<V>[]>(options);
  const selected = useSelectedOption(list, value);
  // A facet that follows the selected option and the suffix. The field's narration below takes it
  // as an input, so a new choice reaches both texts.
  const selection = useMappedSettings({ t, selected, suffix: disabledNarrationSuffix }, describeSelection);
  const { dropdownRef, fieldHeight, listHeight, fit } = useFitting(list, wrapperRef);
  // In the dropdown below, the remaining props are spread first, so that the list, the value, the
  // disabled state and `fit` set here win over them.
  return (
    <NarrationGroup text={useMappedSettings({ t, label, isDisabled: disabled, selection }, describeField)}>
      <SurfacePanel focusable={useReachableWhileDisabled(disabled)} style={{ height: fieldHeight }}>
        <SettingTitle disabled={disabled}>{label}</SettingTitle>
        <SettingDescription>{description}</SettingDescription>
        <Spacing size={1} />
        <BaseDropdown
          {...dropdown}
          options={list}
          value={value}
          disabled={disabled}
          dropdownRef={dropdownRef}
          dropdownMenuStyle={{ height: listHeight }}
          narrationText={selection}
          onOpenClose={fit}
          footer={<InputLegend.Space />}
        />
        <SelectionDescription disabled={disabled}>
          {useFacetMap((option) => option?.description, [], [selected])}
        </SelectionDescription>
      </SurfacePanel>
    </NarrationGroup>
  );
}

/** What a player needs to see of a list to choose from it. */
const MIN_ROWS = 3;
/**
 * Added to the rows when the least height of a list is worked out: three rows need 3 * 4.8 + 1 =
 * 15.4rem.
 */
const LIST_FRAME_REM = 1;

/** Keeps the open list in view: the field grows with its screen, or the list ends with the window. */
function useFitting(
  options: Facet<readonly DropdownOption[]>,
  wrapperRef: RefObject<HTMLElement | null> | undefined,
) {
  // Must be attached to the dropdown itself: its offset and its lower edge are what `fit` measures
  // from.
  const dropdownRef = useRef<HTMLElement>(null);
  const { bottom: bottomInset } = useSafeZone();
  const [fieldHeight, setFieldHeight] = useFacetState('');
  const [listHeight, setListHeight] = useFacetState('');
  // Kept in a ref, like the two pixel sizes below, so that `fit` reads the latest number when it
  // runs. This one has no fallback, so `fit` has to check for `NO_VALUE`.
  const count = useFacetRef(useFacetMap((all) => all.length, [], [options]));
  const rowHeight = useFacetRef(useRemToPxFacet(ITEM_HEIGHT_REM), 0);
  const listMaxHeight = useFacetRef(useRemToPxFacet(MENU_MAX_HEIGHT_REM), 0);

  // Runs as the dropdown's `onOpenClose`. Both heights go back to their initial value before
  // anything is measured, and a call for a closed list ends there, so a height set for one opening
  // is not carried into the next.
  const fit = (isOpen: boolean) => {
    setFieldHeight('');
    setListHeight('');
    const dropdown = dropdownRef.current;
    // a closed one needs no room, and to measure it would lay out a page that is still being built
    if (!isOpen || !dropdown || count.current === NO_VALUE) return;
    const wrapper = wrapperRef?.current;
    // With a wrapper inside a parent the field itself can grow. Without one the field keeps its
    // height and the list is limited instead, so a call sets at most one of the two.
    if (wrapper?.parentElement) {
      // With a holder of 200, a dropdown at 80, rows of 48 and a list maximum of 300, five rows
      // give 80 + 240 + 12 = 332. Ten rows would give 572, but are held at 300 + 80 + 12 = 392,
      // where the list scrolls.
      const height = fieldHeightForList({
        holderHeight: wrapper.offsetHeight,
        dropdownTop: dropdown.offsetTop,
        rowHeight: rowHeight.current,
        rowCount: count.current,
        listMaxHeight: listMaxHeight.current,
      });
      // Grow just when the list would pass the end of the parent's content: at an offset of 400, a
      // height of 332 ends at 732, which a scroll height of 600 cuts. The sum assumes that the
      // wrapper's `offsetTop` is counted from this parent.
      const isCut = wrapper.parentElement.scrollHeight < wrapper.offsetTop + height;
      if (isCut) setFieldHeight(`${height}px`);
    } else {
      const { bottom, height } = dropdown.getBoundingClientRect();
      // The space from the dropdown's lower edge to the end of the window; negative if that edge
      // lies below the window.
      const room = window.innerHeight - bottom;
      // a list that begins at the window's edge leaves it, and the scroll view follows the focus there
      const least = `${Math.min(count.current, MIN_ROWS) * ITEM_HEIGHT_REM + LIST_FRAME_REM}rem`;
      // A dropdown without layout has a height of 0 and is skipped. Otherwise the larger length
      // wins: with 200px of room, 16px to the rem and five options, 15.4rem is already 246.4px, so
      // the list gets that plus the legend. Two options count as two rows, 10.6rem.
      if (height > 0 && room < listMaxHeight.current)
        setListHeight(`max(${room}px, ${least} + ${legendHeight(bottomInset)})`);
    }
  };
  return { dropdownRef, fieldHeight, listHeight, fit };
}

/**
 * The two roles can't be set through this form, so the dropdown's own defaults apply.
 */
interface DropdownFieldProps<V extends OptionValue = OptionValue>
  extends Omit<DropdownProps<V>, 'menuRole' | 'itemRole' | 'value'> {
  value: FacetOr<V | undefined>;
}

/** A `Dropdown` for plain values, too. */
export const DropdownField = <V extends OptionValue>({ value, ...field }: DropdownFieldProps<V>) => (
  <Dropdown {...field} value={useFacetWrap<V | undefined>(value)} />
);
