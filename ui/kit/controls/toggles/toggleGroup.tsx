/*
 * Shows a setting as a row of options, with a title, a description and the text of the selected
 * option below. The caller owns the value: a press goes from `ToggleGroupOption` to `choose`,
 * which reports the option's value through `onChange`, and the selection moves only when `value`
 * changes. The selected index, label and description are all derived from the options and that
 * value. While the group is disabled but still reachable, the surrounding panel takes the focus
 * and reads the whole setting.
 */
import { useState } from 'react';
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { useReachableWhileDisabled } from '#primitives/reachableWhileDisabled';
import { Spacing } from '#primitives/spacing';
import { Map, Mount } from '#runtime/facets/components';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import { useMappedSettings } from '#runtime/facets/mappedSettings';
import { NO_VALUE } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import type { DropdownOption, OptionValue } from '../dropdowns/dropdownOption';
import {
  type OptionalText,
  SelectionDescription,
  SettingDescription,
  SettingTitle,
} from '../parts/settingTexts';
import type { ToggleProps } from './toggle';
import { ToggleGroupOption } from './toggleGroupOption';
import './toggleGroup.css';

/**
 * Shared by all groups of the page and only ever raised, so no number is given out twice.
 */
let toggleGroupIdCounter = 0;

/** Unique among the groups of the page. */
function useAliasPrefix(): string {
  // The counter goes up at each render, not only at the first, but the state keeps its first
  // value. A group that got `KVT-0` and renders again still has `KVT-0`, and the next group gets
  // `KVT-2`. The gaps do no harm, as the ids need only differ.
  const id = toggleGroupIdCounter;
  toggleGroupIdCounter += 1;
  return useState(`KVT-${id}`)[0];
}

/**
 * What the panel reads for a disabled group, with the facets already turned into plain values.
 */
interface DisabledGroup {
  t: ScopedTranslate;
  isReachable: boolean;
  title: string | undefined;
  /**
   * Empty when no option has the current value.
   */
  selectedLabel: string;
  selectedDescription: string;
  suffix: string | undefined;
}

/**
 * Gives an empty text unless the disabled group can be reached, since otherwise the options speak
 * for themselves. The suffix comes last, after the selected option.
 */
const describeDisabled = ({ t, isReachable, title, suffix, ...selected }: DisabledGroup) =>
  isReachable
    ? joinWithPauses([
        title,
        t('.narrationComponentType'),
        t('.narrationDisabled'),
        selected.selectedLabel,
        t('.narrationOptionType'),
        t('.narrationSelected'),
        selected.selectedDescription,
        suffix,
      ])
    : '';

export interface ToggleGroupProps<V extends OptionValue = OptionValue>
  extends Pick<ToggleProps, 'soundEffectPressed'> {
  /**
   * Should have distinct values, as the selection is found by value and the first match wins.
   */
  options: FacetOr<readonly DropdownOption<V>[]>;
  title?: OptionalText;
  description?: OptionalText;
  /** Called with the value of the option that the player presses. */
  onChange?(value: V): void;
  disabled?: FacetOr<boolean>;
  /**
   * The group never changes this itself; a value that no option has leaves all of them unselected.
   */
  value: FacetOr<V>;
  wrapToggleText?: boolean;
  /** Read last while the group is disabled, such as why it is. */
  disabledNarrationSuffix?: OptionalText;
  /** True while it is not known yet whether the options fit side by side. */
  skeleton?: FacetOr<boolean>;
}

/** A setting with all its options side by side. */
export function ToggleGroup<V extends OptionValue>({
  options,
  title,
  description,
  onChange,
  disabled = false,
  value,
  wrapToggleText,
  soundEffectPressed,
  disabledNarrationSuffix,
  skeleton = false,
}: ToggleGroupProps<V>) {
  // Shares the scope of the single toggle, whose words for an option and for being selected are
  // used here too.
  const { t } = useTranslation('Toggle');
  const aliasPrefix = useAliasPrefix();
  // Wrapped so that a plain array and a facet are handled alike from here on.
  const list = useFacetWrap<readonly DropdownOption<V>[]>(options);
  const valueFacet = useFacetWrap<V>(value);
  // Is -1 when no option has the value.
  const selectedIndex = useFacetMap(
    (all, current) => all.findIndex((option) => option.value === current),
    [],
    [list, valueFacet],
  );
  // With an index of -1 the lookup finds nothing, and the label becomes an empty string.
  const selectedLabel = useFacetMap((all, index) => all[index]?.label ?? '', [], [list, selectedIndex]);
  // Looks for an option that has both the value and a description, so the result is an empty
  // string when the selected one has none.
  const selectedDescription = useFacetMap(
    (all, current) => all.find((option) => option.value === current && option.description)?.description ?? '',
    [],
    [list, valueFacet],
  );
  // Decides both whether the panel itself can be focused and whether it has anything to read.
  const isReachable = useReachableWhileDisabled(disabled);
  const optionsLength = useFacetMap((all) => all.length, [], [list]);

  // Reads the list at the time of the press, so the index is matched against the current options.
  // Nothing is reported if the list has no value yet or no longer has that index. Pressing the
  // option that is already selected is reported as well, since no comparison is made here.
  const choose = (index: number) => {
    const all = list.get();
    const option = all === NO_VALUE ? undefined : all[index];
    if (option) onChange?.(option.value);
  };
  // The skeleton and the options exclude each other through the same facet, so the row holds one
  // or the other. Aliases join the group's prefix and the option's index: the third option of
  // group `KVT-0` has `KVT-0.2`.
  return (
    <SurfacePanel
      focusable={isReachable}
      narrationText={useMappedSettings(
        {
          t,
          isReachable,
          title,
          selectedLabel,
          selectedDescription,
          suffix: disabledNarrationSuffix,
        },
        describeDisabled,
      )}
    >
      <SettingTitle disabled={disabled}>{title}</SettingTitle>
      <SettingDescription>{description}</SettingDescription>
      <Spacing size={1} />
      <fast-div className="toggle-group-row">
        <Mount when={skeleton}>
          <Skeleton />
        </Mount>
        <Mount when={skeleton} condition={false}>
          <NarrationGroup
            text={useMapped((name) => joinWithPauses([name, t('.narrationComponentType')]), [t], [title])}
          >
            <Map array={list}>
              {(option, index) => (
                <ToggleGroupOption
                  option={option}
                  selectedIndex={selectedIndex}
                  disabled={disabled}
                  gamepadAlias={`${aliasPrefix}.${index}`}
                  wrapToggleText={wrapToggleText}
                  soundEffectPressed={soundEffectPressed}
                  handleClickOnToggle={choose}
                  index={index}
                  optionsLength={optionsLength}
                />
              )}
            </Map>
          </NarrationGroup>
        </Mount>
      </fast-div>
      <SelectionDescription>{selectedDescription}</SelectionDescription>
    </SurfacePanel>
  );
}

/**
 * Holds the row's place with a bordered box and has nothing to focus or press.
 */
const Skeleton = () => (
  <fast-div className={joinClassNames('toggle-group-skeleton', useColorTokens('secondary').border.base)} />
);
