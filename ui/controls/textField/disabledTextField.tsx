/*
 * Draws a field as a disabled primitive with plain text in place of an input. The ground and the
 * text read the same value, so the placeholder gives way as soon as there is a text to show.
 */
import { InteractivePrimitive, type InteractivePrimitiveProps } from '#primitives/interactivePrimitive';
import { Text } from '#primitives/text';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { FieldGround, type FieldLook } from './fieldGround';
import './baseTextField.css';

/**
 * `BaseTextField` hands over its other props as well; they end in `look`, from which `FieldGround`
 * takes only those it knows.
 */
type DisabledTextFieldProps = FieldLook & Pick<InteractivePrimitiveProps, 'narrationText' | 'data-testid'>;

/** Shows the text of a field that nobody can type in. */
export function DisabledTextField({
  role = 'neutral80',
  narrationText,
  'data-testid': testId,
  ...look
}: DisabledTextFieldProps) {
  const { background, border } = useColorTokens(role);
  return (
    <InteractivePrimitive
      disabled
      className={joinClassNames('text-field text-field-face', background.interactive)}
      narrationText={narrationText}
      inputLegend={false}
      data-testid={testId}
    >
      <FieldGround {...look} role={role} disabled />
      <fast-div className={joinClassNames('field-input field-input-value', border.interactive)}>
        <Text type="body" role={role} interactive overflowEllipsis>
          {look.value}
        </Text>
      </fast-div>
    </InteractivePrimitive>
  );
}
