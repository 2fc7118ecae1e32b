import { InteractivePrimitive, type InteractivePrimitiveProps } from '#primitives/interactivePrimitive';
import { FocusOutline, focusOutlineClassName } from '#primitives/layoutPrimitives';
import { Mount } from '#runtime/facets/components';
import type { FacetOr } from '#runtime/facets/hooks';
import './focusLayer.css';

export interface FocusLayerProps
  extends Pick<
    InteractivePrimitiveProps,
    'gamepadAlias' | 'narrationText' | 'getNarrationText' | 'soundEffectPressed'
  > {
  when: FacetOr<boolean>;
}

/**
 * Lies over a panel while that has nothing to press, so that it can be reached and read aloud. The panel itself
 * can't take the focus only at times without building its content anew.
 */
export const FocusLayer = ({ when, ...control }: FocusLayerProps) => (
  <Mount when={when}>
    <InteractivePrimitive
      {...control}
      className="focus-layer"
      classNameFocused={focusOutlineClassName}
      inputLegend={false}
    >
      <FocusOutline inset />
    </InteractivePrimitive>
  </Mount>
);
