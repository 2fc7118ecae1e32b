/*
 * Draws one option as a `ChoiceBox` with an optional icon and a label, and builds the text that is
 * read for it. The option keeps no state: `selected` comes from the caller, and a press goes out
 * through the `ChoiceBox` props. Values that may be facets are gathered by `useLateNarration` and
 * given to `describe` as plain ones.
 */
import type { FacetOr } from '#runtime/facets/hooks';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import type { RoleName } from '#theme/tokens/vocabulary';
import { IconHolder, type IconHolderProps } from '../../icons/iconHolder';
import { useLateNarration } from '../../shared/lateNarration';
import { placeInList } from '../../shared/placeInList';
import { ChoiceBox, type ChoiceBoxProps, ChoiceLabel } from '../parts/choiceBox';
import type { OptionalText } from '../parts/settingTexts';
import './toggle.css';

/**
 * The plain values behind the narration, after the facets among them have been read.
 */
interface State {
  t: ScopedTranslate;
  label: string;
  index: number;
  groupSize: number;
  isSelected: boolean;
  description: string | undefined;
}

/**
 * The order is the order of reading: label, kind of control, place in the group, whether it is
 * selected, then the description. It stands outside the component, so it is the same function at
 * every render.
 */
const describe = ({ t, label, index, groupSize, isSelected, description }: State) =>
  joinWithPauses([
    label,
    t('.narrationOptionType'),
    t('.count', placeInList(index, groupSize)),
    t(isSelected ? '.narrationSelected' : '.narrationUnselected'),
    description,
  ]);

export interface ToggleProps
  extends Pick<
    ChoiceBoxProps,
    'gamepadAlias' | 'disabled' | 'onClick' | 'onFocusChanged' | 'soundEffectPressed'
  > {
  /** The label. */
  children: FacetOr<string>;
  Icon?: IconHolderProps['Icon'];
  /**
   * The caller has to change this after a press; without it the option stays unselected.
   */
  selected?: FacetOr<boolean>;
  /** What is read beside the label. */
  extraSpeechProps: { index: number; groupSize: FacetOr<number>; description?: OptionalText };
  /** Lets a long label take several lines; else it is cut. */
  wrapText?: boolean;
  /**
   * The colour role while the option is selected; `offRole` is the one for the rest of the time.
   */
  onRole?: RoleName;
  offRole?: RoleName;
}

/** One option of a group whose options stand side by side. */
export function Toggle({
  children,
  Icon,
  selected = false,
  extraSpeechProps: { index, groupSize, description },
  wrapText = false,
  onRole = 'primary',
  offRole = 'secondary',
  ...control
}: ToggleProps) {
  // The keys that start with a dot, here and in `describe`, belong to this scope.
  const { t } = useTranslation('Toggle');
  return (
    <ChoiceBox
      {...control}
      isSelected={selected}
      onRole={onRole}
      offRole={offRole}
      height={5.2}
      inputLegend={t('.select')}
      getNarrationText={useLateNarration(
        { t, label: children, index, groupSize, isSelected: selected, description },
        describe,
      )}
    >
      <IconHolder Icon={Icon} disabled={control.disabled} className="toggle-icon" />
      <ChoiceLabel isSelected={selected} wrap={wrapText}>
        {children}
      </ChoiceLabel>
    </ChoiceBox>
  );
}
