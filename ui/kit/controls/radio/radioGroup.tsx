/*
 * Lays out a list of options as radio boxes inside one focus landmark. The chosen value belongs to
 * the owner: the group wraps it as a facet, each GroupedBox compares it with its own option, and a
 * press goes back through onChange. Until the owner changes the value, the old box stays checked.
 */
import { useRef } from 'react';
import { Landmark } from '#focus/engine/landmark';
import { LightingEffect } from '#primitives/layoutPrimitives';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import {
  type FacetOr,
  useFacetCallback,
  useFacetEffect,
  useFacetMap,
  useFacetWrap,
} from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useColorTokens, useSoundTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { RadioBox, type RadioBoxProps } from './radioBox';
import './radioGroup.css';

export interface RadioOption extends Pick<RadioBoxProps, 'omitDescription' | 'readDescription'> {
  /**
   * Has to be unique within the group, since it is both the React key and what the group's value
   * is compared with. Two options with the same value would be checked together.
   */
  value: string;
  label: string;
  description?: string;
}

interface RadioGroupProps
  extends Pick<RadioBoxProps, 'onFocusChanged' | 'checkedRole' | 'uncheckedRole' | 'soundEffectPressed'> {
  options: readonly RadioOption[];
  title?: string;
  onChange?: (value: string) => void;
  value: FacetOr<string>;
  /**
   * Disables the landmark and all boxes and dims the title, whereas disabledValues affects single
   * boxes only.
   */
  disabled?: boolean;
  /** The values of options that can't be chosen. */
  disabledValues?: readonly string[];
  wrapperRole?: RoleName;
}

/** Several choices below each other, of which one holds. */
export function RadioGroup({
  options,
  title = '',
  onChange,
  value,
  disabled = false,
  disabledValues = [],
  wrapperRole = 'neutral',
  soundEffectPressed,
  ...box
}: RadioGroupProps) {
  const ref = useRef<HTMLElement>(null);
  const { background } = useColorTokens(wrapperRole);
  // Taken when the caller gives no press sound, so that the boxes sound like the role of the group
  // around them.
  const toggleSound = useSoundTokens(wrapperRole).toggle;
  const selected = useFacetWrap(value);
  const isKnown = useFacetMap(
    (current) => options.some((option) => option.value === current),
    [options],
    [selected],
  );
  // A value that fits no option, such as "c" among "a" and "b", gives this warning and leaves all
  // boxes unchecked. The group is still drawn and a press still reports a value.
  useFacetEffect(
    (hasOption) => {
      if (!hasOption)
        console.warn(
          'The provided default value does not match any of the provided options. This means that no option is selected, which is a broken state for RadioGroup.',
        );
    },
    [],
    [isKnown],
  );
  return (
    <Landmark containerRef={ref} delegateFocusFromMemory disabled={disabled}>
      <fast-div ref={ref} className={joinClassNames('radio-group', background.base)}>
        <LightingEffect role={wrapperRole} thin left={false} right={false} bottom={false} />
        {title !== '' && (
          <fast-div className="radio-group-title">
            <Spacing size={4} />
            <Text type="body" role={wrapperRole} variant={disabled ? 'dimmer' : undefined}>
              {title}
            </Text>
          </fast-div>
        )}
        <Spacing size={4} />
        {options.map((option, index) => (
          <GroupedBox
            key={option.value}
            {...box}
            option={option}
            selected={selected}
            onChange={onChange}
            disabled={disabled || disabledValues.includes(option.value)}
            extraSpeechProps={{ index, groupSize: options.length }}
            textRole={wrapperRole}
            soundEffectPressed={soundEffectPressed ?? toggleSound}
          />
        ))}
        <Spacing size={4} />
      </fast-div>
    </Landmark>
  );
}

interface GroupedBoxProps extends Omit<RadioBoxProps, 'checked' | 'onClick'> {
  option: RadioOption;
  selected: Facet<string>;
  onChange?: (value: string) => void;
}

/**
 * A component for each option, because each needs hooks of its own and the number of options may
 * change. The value is split off here, so that what remains of the option can be spread on the
 * RadioBox as props.
 */
function GroupedBox({ option: { value, ...texts }, selected, onChange, ...box }: GroupedBoxProps) {
  const isSelected = useFacetMap((current) => current === value, [value], [selected]);
  // The selection is read from the facet when the press comes, not when the box was rendered.
  // Pressing the box that is already checked doesn't call onChange.
  const choose = useFacetCallback(
    (isChosen) => () => {
      if (!isChosen) onChange?.(value);
    },
    [value, onChange],
    [isSelected],
  );
  return <RadioBox {...box} {...texts} checked={isSelected} onClick={choose} />;
}
