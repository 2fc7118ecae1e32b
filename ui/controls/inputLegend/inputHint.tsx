/*
 * Shows one glyph beside its label, either as a plain element or as something to press. The
 * presence of onClick decides which; the content and the class name are shared by both forms, and
 * hiding works through a class, so a hidden hint stays mounted.
 */
import { InteractivePrimitive } from '#primitives/interactivePrimitive';
import type { FacetOr } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import { joinClassNames } from '#runtime/renderer/classNames';
import { ButtonIcon, type ButtonIconProps } from '../buttonGlyphs/buttonIcon';
import './inputHint.css';

interface InputHintProps extends ButtonIconProps {
  label: FacetOr<string>;
  hidden?: FacetOr<boolean>;
  onClick?: () => void;
  onHoverChanged?: (isHovered: boolean) => void;
}

/** A button or key and what it does; for the pointer a button, too, when it has an action. */
export function InputHint({ label, hidden = false, onClick, onHoverChanged, ...glyph }: InputHintProps) {
  // A plain boolean of the current render, so it belongs to the dependencies of the class name,
  // not to its facets.
  const isPressable = onClick !== undefined;
  const className = useMapped(
    (isHidden) =>
      joinClassNames('input-hint', isPressable && 'input-hint-pressable', isHidden && 'input-hint-hidden'),
    [isPressable],
    [hidden],
  );
  const content = (
    <>
      <fast-div className="input-hint-glyph">
        <ButtonIcon {...glyph} />
      </fast-div>
      <fast-text text={label} />
    </>
  );
  // Without an action onHoverChanged isn't used either, and the hooks above have run in both
  // cases.
  if (!isPressable) return <fast-div className={className}>{content}</fast-div>;
  return (
    <InteractivePrimitive
      nonFocusable
      className={className}
      classNameHovered="input-hint-hovered"
      classNamePressed="input-hint-pressed"
      narrationText={label}
      inputLegend={label}
      onClick={onClick}
      onHoverChanged={onHoverChanged}
    >
      {content}
    </InteractivePrimitive>
  );
}
