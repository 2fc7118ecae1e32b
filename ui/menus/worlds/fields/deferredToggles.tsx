import type { OptionValue } from '#kit/controls/dropdowns/dropdownOption';
import { Toggles, type TogglesProps } from '#kit/controls/toggles/toggles';
import { DeferredMountWithCallback, useNotifyMountComplete } from '#runtime/facets/deferredMount';

/** A choice in a tab: the next field waits until this one knows its width, and so its height. */
export const DeferredToggles = <V extends OptionValue>(props: TogglesProps<V>) => (
  <DeferredMountWithCallback>
    <NotifyingToggles {...props} />
  </DeferredMountWithCallback>
);

const NotifyingToggles = <V extends OptionValue>(props: TogglesProps<V>) => (
  <Toggles {...props} onMountComplete={useNotifyMountComplete()} />
);
