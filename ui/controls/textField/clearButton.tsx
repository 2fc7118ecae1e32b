import cross from '#assets/crossWhite-0f6ce1fda32c98dfb02d.png';
import { Image } from '#primitives/image';
import { InteractivePrimitive } from '#primitives/interactivePrimitive';
import { FocusOutline, focusOutlineClassName } from '#primitives/layoutPrimitives';
import { Mount } from '#runtime/facets/components';
import type { FacetOr } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import type { Facet } from '#runtime/facets/values';
import type { RoleName } from '#theme/tokens/vocabulary';
import './clearButton.css';

interface ClearButtonProps {
  value: FacetOr<string>;
  editing: Facet<boolean>;
  role: RoleName;
  onClick: (() => void) | undefined;
}

/** The cross at the end of a field, while there is anything to clear. */
export const ClearButton = ({ value, editing, role, onClick }: ClearButtonProps) => (
  <Mount when={useMapped((text) => text !== '', [], [value])}>
    <InteractivePrimitive
      className="clear-button"
      classNameFocused={focusOutlineClassName}
      narrationText={false}
      inputLegend={false}
      // a mouse that passes over it must not end the typing
      nonFocusable={editing}
      onClick={() => onClick?.()}
    >
      <Image src={cross} width="2rem" imageRendering="pixelated" />
      <FocusOutline withoutBorders role={role} />
    </InteractivePrimitive>
  </Mount>
);
