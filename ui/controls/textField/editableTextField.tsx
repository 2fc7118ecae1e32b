/*
 * Joins the page's focus, which the face holds, to the document's focus, which the input needs for
 * typing. A press on the face focuses the input, and the input's focus event starts the editing.
 * The `editing` facet then binds the focus to the field, enables B and keeps the clear button out
 * of reach. Each way out goes through `endEditing`, which sets `editing` to false before it blurs
 * the input, so the blur event that follows finds nothing left to end.
 */
import { useRef } from 'react';
import { Landmark } from '#focus/engine/landmark';
import { InteractivePrimitive, type InteractivePrimitiveProps } from '#primitives/interactivePrimitive';
import { FocusOutline, focusOutlineClassName } from '#primitives/layoutPrimitives';
import { Shortcut, type ShortcutOptions } from '#primitives/shortcut';
import { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { joinClassNames } from '#runtime/renderer/classNames';
import { NarrateOnTextChangeContext } from '#runtime/services/narration/narration';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { ClearButton } from './clearButton';
import { FieldGround, type FieldLook } from './fieldGround';
import { FieldInput, type FieldInputProps } from './fieldInput';
import { type TextEditingProps, useTextEditing } from './textEditing';
import './baseTextField.css';

export interface EditableTextFieldProps
  extends FieldLook,
    FieldInputProps,
    TextEditingProps,
    Pick<InteractivePrimitiveProps, 'narrationText' | 'gamepadAlias' | 'data-testid'> {
  onHover?: (isHovered: boolean) => void;
  /**
   * Also makes the input leave room for the button, even while the value is empty and no button is
   * there.
   */
  showClearOptionWhenValueExists?: boolean;
  /** What the clear button does; it must change the value. */
  onClear?: () => void;
}

/** A focusable face, and in it the input that takes the text once the face is pressed. */
export function EditableTextField(props: EditableTextFieldProps) {
  // `role` is handed on after the spread of the props, so that the parts get the default too.
  // `value` is the owner's text and decides on the clear button, while the ground goes by
  // `shownText`.
  const { value, role = 'neutral80', showClearOptionWhenValueExists = false } = props;
  const { t } = useTranslation('BaseTextField');
  const { background } = useColorTokens(role);
  const containerRef = useRef<HTMLElement>(null);
  // `inputRef` is shared: `FieldInput` attaches it, and the editing reads the text from it, writes
  // corrections to it and blurs it.
  const { inputRef, shownText, editing, startEditing, endEditing, changeFocus } = useTextEditing(props, t);
  const deselect = useFacetMap(
    (isEditing): ShortcutOptions => ({
      button: GamepadButton.B,
      inputLegend: t('.deselect'),
      disabled: !isEditing,
    }),
    [t],
    [editing],
  );
  // B ends the typing with `true`, as the face keeps the page's focus; a blur of the input passes
  // `false`, and the field reports that it is no longer selected.
  return (
    <Landmark containerRef={containerRef} shouldBindFocus={editing}>
      <Shortcut options={deselect} onClick={() => endEditing(true)} />
      <fast-div
        ref={containerRef}
        className="text-field"
        // a press beside the input would take the document's focus from it
        onMouseDown={(event) => {
          // The input itself is left out, since preventing the default there would also keep the
          // mouse from placing the caret.
          if (event.target !== inputRef.current) event.preventDefault();
        }}
      >
        {/* whoever types hears each change, and not the whole field again */}
        <NarrateOnTextChangeContext value={useFacetUnwrap(editing) !== true}>
          <InteractivePrimitive
            className={joinClassNames('text-field-face', background.base, background.disable)}
            classNameFocused={useFacetMap(
              (isEditing) => (isEditing ? undefined : focusOutlineClassName),
              [],
              [editing],
            )}
            narrationText={props.narrationText}
            inputLegend={t('.select')}
            gamepadAlias={props.gamepadAlias}
            data-testid={props['data-testid']}
            onHoverChanged={props.onHover}
            onFocusChanged={changeFocus}
            onClick={() => inputRef.current?.focus()}
          >
            <FieldGround {...props} value={shownText} role={role} editing={editing} disabled={false} />
            <FieldInput
              {...props}
              inputRef={inputRef}
              editing={editing}
              role={role}
              hasButton={showClearOptionWhenValueExists}
              onFocus={startEditing}
              onBlur={() => endEditing(false)}
            />
            <FocusOutline withoutBorders role={role} />
          </InteractivePrimitive>
        </NarrateOnTextChangeContext>
        {showClearOptionWhenValueExists && (
          <ClearButton value={value} editing={editing} role={role} onClick={props.onClear} />
        )}
      </fast-div>
    </Landmark>
  );
}
