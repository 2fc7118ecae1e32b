import type { RefObject } from 'react';
import { typographyClasses } from '#primitives/typography';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useColorTokens, useTokenModifiers } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { useDigitsOnly } from './digitsOnly';
import './fieldInput.css';

/** Either kind; only what both have is used. */
export type FieldInputElement = HTMLInputElement & HTMLTextAreaElement;

export interface FieldInputProps {
  /** More than one make a text area. */
  rows?: number;
  maxLength?: number;
  /** Takes only digits; the game may choose its keyboard by it. */
  isNumber?: FacetOr<boolean>;
  /** For the input itself. */
  className?: FacetOr<string | undefined>;
  /** Hears the keys typed into the field, and may swallow them. */
  onKeyDown?: (event: KeyboardEvent) => void;
}

interface OwnProps extends FieldInputProps {
  inputRef: RefObject<FieldInputElement | null>;
  editing: Facet<boolean>;
  role: RoleName;
  /** Keeps the text clear of the button at the end. */
  hasButton: boolean;
  onFocus: () => void;
  onBlur: () => void;
}

/** The element that is typed into. Its text is written by the owner. */
export function FieldInput({
  inputRef,
  editing,
  role,
  hasButton,
  rows = 1,
  maxLength,
  isNumber = false,
  className,
  onKeyDown,
  onFocus,
  onBlur,
}: OwnProps) {
  const { border, text, caret } = useColorTokens(role);
  const modifiers = useTokenModifiers();
  const takesPointer = useFeatureFlag('core.textfield.pointerAuto');
  const isArea = rows > 1;
  const joinedClassName = useFacetMap(
    (extra, isEditing) =>
      joinClassNames(
        'field-input',
        typographyClasses.body,
        border.interactive,
        text.interactive,
        caret.base,
        isArea && 'field-input-area',
        takesPointer && 'field-input-pointer',
        hasButton && 'field-input-with-button',
        isEditing && modifiers.selected,
        extra,
      ),
    [border, text, caret, modifiers, isArea, takesPointer, hasButton],
    [useFacetWrap(className), editing],
  );
  const type = useMapped((isOn) => (isOn ? 'number' : 'text'), [], [isNumber]);
  const common = { ref: inputRef, className: joinedClassName, maxLength, onKeyDown, onFocus, onBlur };
  useDigitsOnly(inputRef);
  return isArea ? <fast-textarea {...common} rows={rows} /> : <fast-input {...common} type={type} />;
}
