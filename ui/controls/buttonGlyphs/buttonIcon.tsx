/*
 * Draws one input as an element whose classes carry the picture. `ButtonIcon` picks the component
 * by the prop that is given; each component wraps its value in a facet and maps it to class names
 * through the glyph tables. A change of the platform, the button or the key thus changes the class
 * of the same element.
 */
import { useContext } from 'react';
import type { GamepadButton, KeyboardKey } from '#runtime/catalogue/deviceEnums';
import { Mount } from '#runtime/facets/components';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { useTranslation } from '#runtime/services/translation';
import { gamepadGlyph } from './gamepadGlyphs';
import { keyCapText, keyGlyph, mouseGlyph } from './keyGlyphs';
import './gamepadGlyphs.css';
import './gamepadImages.css';
import './keyGlyphs.css';

/** A gamepad button as it looks on the player's console. */
export function GamepadButtonIcon({ button }: { button: FacetOr<GamepadButton> }) {
  // The order of the facets must match the parameters of `gamepadGlyph`: first the platform, then
  // the button.
  const className = useFacetMap(gamepadGlyph, [], [useContext(PlatformContext), useFacetWrap(button)]);
  return <fast-div className={className} />;
}

/**
 * May hold undefined, also within a facet, for an action that has no mouse button at the moment.
 */
type MouseCode = FacetOr<KeyboardKey | undefined>;

export function MouseButtonIcon({ mouseButton }: { mouseButton: MouseCode }) {
  const code = useFacetWrap(mouseButton);
  const className = useFacetMap((current) => (current ? mouseGlyph(current) : ''), [], [code]);
  // Removes the element while there is no code, instead of leaving an empty one behind.
  return (
    <Mount when={useFacetMap(Boolean, [], [code])}>
      <fast-div className={className} />
    </Mount>
  );
}

export function KeyboardKeyIcon({ keyCode }: { keyCode: FacetOr<KeyboardKey> }) {
  const { t } = useTranslation('ButtonIcon.Keyboard');
  const key = useFacetWrap(keyCode);
  // A pictured key gets an empty text. `t` is a dependency, so key names change with the language.
  return (
    <fast-div className={useFacetMap(keyGlyph, [], [key])}>
      <fast-text text={useFacetMap((code) => keyCapText(code, t), [t], [key])} />
    </fast-div>
  );
}

/** An input by exactly one of its names. */
export interface ButtonIconProps {
  button?: FacetOr<GamepadButton>;
  mouseButton?: MouseCode;
  keyCode?: FacetOr<KeyboardKey>;
}

/** The picture of an input: a gamepad button, a mouse button or a key. */
export function ButtonIcon(props: ButtonIconProps) {
  // Compared with undefined, not tested for truth, so that a code of 0 would still count as given.
  // If several props are given, the first in this order wins; with none, nothing is drawn.
  if (props.button !== undefined) return <GamepadButtonIcon button={props.button} />;
  if (props.mouseButton !== undefined) return <MouseButtonIcon mouseButton={props.mouseButton} />;
  return props.keyCode !== undefined && <KeyboardKeyIcon keyCode={props.keyCode} />;
}
