/*
 * Lays out a text field and a button in one form field and joins their narration. The label,
 * description and common switch go to FormField, while useLabelledField gets a longer spoken
 * description and a hint about the button. Both parts combine their own disabled switch with the
 * common one, so either can be off alone and the common one turns off both.
 */
import { Spacing } from '#primitives/spacing';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import { useTranslation } from '#runtime/services/translation';
import { Button, type ButtonProps } from '../button/button';
import { FormField } from '../formField/formField';
import { BaseTextField } from './baseTextField';
import { type LabelledFieldProps, useLabelledField } from './labelledField';
import './textFieldWithButton.css';

interface TextFieldWithButtonProps extends LabelledFieldProps {
  /** Disables only the input. */
  textDisabled?: FacetOr<boolean>;
  buttonText?: ButtonProps['children'];
  buttonOnClick?: ButtonProps['onClick'];
  /** Disables only the button. */
  buttonDisabled?: FacetOr<boolean>;
  buttonInputLegend?: ButtonProps['inputLegend'];
  buttonVariant?: ButtonProps['variant'];
  buttonNarrationHint?: ButtonProps['narrationSuffix'];
  /** What the field says more while the button is disabled. */
  buttonDisabledNarrationHint?: FacetOr<string>;
  soundEffectButtonPressed?: ButtonProps['soundEffectPressed'];
}

/**
 * With the common switch on, a part's own false can't enable it: false || true is true.
 */
const isEither = (one: boolean, other: boolean) => one || other;

/** A field with a button for its text, such as one that resets it. */
export function TextFieldWithButton({
  textDisabled = false,
  buttonText,
  buttonOnClick,
  buttonDisabled = false,
  buttonInputLegend = '',
  buttonVariant,
  buttonNarrationHint,
  buttonDisabledNarrationHint = '',
  soundEffectButtonPressed,
  ...props
}: TextFieldWithButtonProps) {
  // These stay in props, which also go to BaseTextField; the disabled written after the spreads
  // there replaces the one from props.
  const { label, description = '', disabled = false, focusGridIndex } = props;
  const { t } = useTranslation('TextFieldWithButton');
  const disabledFacet = useFacetWrap(disabled);
  const buttonDisabledFacet = useFacetWrap(buttonDisabled);
  // Only the narration gets this longer text; FormField is given the plain description. The
  // translator is a dependency, so a new one builds the text again.
  const spokenDescription = useMapped((text) => `${text} . ${t('.navigationHint')}`, [t], [description]);
  // Follows the button's own switch only: with buttonDisabled true the hint is the given text,
  // with false it is empty, even while the whole field is disabled.
  const hint = useFacetMap(
    (isDisabled, text) => (isDisabled ? text : ''),
    [],
    [buttonDisabledFacet, useFacetWrap(buttonDisabledNarrationHint)],
  );
  const { disabledNarrationText, field } = useLabelledField(props, spokenDescription, hint);
  return (
    <FormField
      label={label}
      description={description}
      disabled={disabled}
      focusGridIndex={focusGridIndex}
      disabledNarrationText={disabledNarrationText}
    >
      <fast-div className="text-field-with-button">
        <BaseTextField
          {...props}
          {...field}
          disabled={useFacetMap(isEither, [], [useFacetWrap(textDisabled), disabledFacet])}
        />
        <Spacing size={2} />
        <fast-div className="text-field-with-button-end">
          <Button
            linebreak
            variant={buttonVariant}
            inputLegend={buttonInputLegend}
            onClick={buttonOnClick}
            soundEffectPressed={soundEffectButtonPressed}
            narrationSuffix={buttonNarrationHint}
            disabled={useFacetMap(isEither, [], [buttonDisabledFacet, disabledFacet])}
          >
            {buttonText}
          </Button>
        </fast-div>
      </fast-div>
    </FormField>
  );
}
