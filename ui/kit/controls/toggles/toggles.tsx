import { useLayoutEffect, useRef } from 'react';
import { useControlSound } from '#primitives/controlSound';
import {
  useFacetEffect,
  useFacetMap,
  useFacetState,
  useFacetUnwrap,
  useFacetWrap,
} from '#runtime/facets/hooks';
import { useLatestCallback } from '#runtime/facets/latestCallback';
import { NO_VALUE } from '#runtime/facets/values';
import { useObserveElementRect } from '#runtime/services/scale/elementSize';
import { useRemToPxFacet } from '#runtime/services/scale/guiScale';
import type { DropdownOption, OptionValue } from '../dropdowns/dropdownOption';
import { ModalMenuDropdownField } from '../dropdowns/modalMenuDropdownField';
import { Toggle } from './toggle';
import { ToggleGroup, type ToggleGroupProps } from './toggleGroup';

/** What one option needs. */
const MIN_WIDTH_REM = 15;

export interface TogglesProps<V extends OptionValue = OptionValue>
  extends Omit<ToggleGroupProps<V>, 'skeleton'> {
  /** Called once the width is known, and with it what is shown. */
  onMountComplete?: () => void;
  /** Shows the options side by side however little room there is. */
  lockToToggles?: boolean;
}

/** A setting with a few options: side by side where there is room, else in a menu. */
export function Toggles<V extends OptionValue>({
  onMountComplete,
  lockToToggles = false,
  wrapToggleText,
  soundEffectPressed,
  ...group
}: TogglesProps<V>) {
  const ref = useRef<HTMLElement>(null);
  const [width, setWidth] = useFacetState<number>(NO_VALUE);
  useLayoutEffect(() => {
    // at once, for the fields below wait for this one; a hidden one has no width yet
    const rect = ref.current?.getBoundingClientRect();
    if (rect?.width) setWidth(rect.width);
  }, [setWidth]);
  useObserveElementRect(ref, (rect) => setWidth(rect.width));
  const isNarrow = useFacetUnwrap(
    useFacetMap(
      (available, needed, options) => available < needed * options.length,
      [],
      [width, useRemToPxFacet(MIN_WIDTH_REM), useFacetWrap<readonly DropdownOption<V>[]>(group.options)],
    ),
  );
  const sound = useControlSound(soundEffectPressed, 'neutral', 'toggle');

  const isComplete = useRef(false);
  const complete = useLatestCallback(() => {
    if (!isComplete.current) onMountComplete?.();
    isComplete.current = true;
  });
  useFacetEffect(complete, [complete], [width]);
  return (
    <fast-div ref={ref}>
      {isNarrow === true && !lockToToggles ? (
        <ModalMenuDropdownField
          {...group}
          focusOnSelectedItem
          onItemSelect={(value: V) => group.onChange?.(value)}
        />
      ) : (
        <ToggleGroup
          {...group}
          wrapToggleText={wrapToggleText}
          soundEffectPressed={sound}
          skeleton={isNarrow === NO_VALUE}
        />
      )}
    </fast-div>
  );
}

Toggles.displayName = 'Toggles';
Toggles.Toggle = Toggle;
