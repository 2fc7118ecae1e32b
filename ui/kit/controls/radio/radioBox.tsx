/*
 * Draws one radio box: a mark that gets a dot while checked, and beside it an optional label with
 * a description. The box holds no state of its own. The checked state and the disabled state come
 * in from the owner, drive both look and narration, and a press only calls the onClick that is
 * passed on.
 */
import { useControlSound } from '#primitives/controlSound';
import { InteractivePrimitive, type InteractivePrimitiveProps } from '#primitives/interactivePrimitive';
import { FocusOutline, focusOutlineClassName, LightingEffect } from '#primitives/layoutPrimitives';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { Mount } from '#runtime/facets/components';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import { joinClassNames } from '#runtime/renderer/classNames';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { placeInList } from '../../shared/placeInList';
import './radioBox.css';

export interface RadioBoxProps
  extends Pick<InteractivePrimitiveProps, 'onClick' | 'disabled' | 'onFocusChanged' | 'soundEffectPressed'> {
  checked: FacetOr<boolean>;
  /**
   * Without a label the whole column of texts is left out, the description with it, though the
   * narration can still say the description.
   */
  label?: string;
  description?: string;
  /** Its place in the group, from 0. */
  extraSpeechProps: { index: number; groupSize: number };
  /** Leaves the description undisplayed. */
  omitDescription?: boolean;
  /** Says the description while the box is checked. */
  readDescription?: boolean;
  checkedRole?: RoleName;
  uncheckedRole?: RoleName;
  textRole?: RoleName;
}

/** One of several choices of which one holds. */
export function RadioBox({
  checked,
  label = '',
  description = '',
  extraSpeechProps,
  omitDescription = false,
  readDescription = false,
  checkedRole = 'primary',
  uncheckedRole = 'neutral50',
  textRole = 'neutral',
  disabled = false,
  soundEffectPressed,
  ...control
}: RadioBoxProps) {
  const { t } = useTranslation('RadioBox');
  // The hooks below take facets, so a plain boolean is wrapped first.
  const isChecked = useFacetWrap(checked);
  const colors = useColorTokens();
  // This governs only what is displayed. The narration looks at readDescription and the
  // description itself, so a description hidden by omitDescription can still be heard while the
  // box is checked.
  const hasDescription = description !== '' && !omitDescription;
  const { index, groupSize } = extraSpeechProps;
  const labelVariant = useMapped((isOff) => (isOff ? 'dimmer' : undefined), [], [disabled]);
  // The parts of the narration have a fixed order: label, selected, description, disabled, place
  // in the group. A checked, enabled box "Easy" with readDescription and the description "Few
  // mobs" gives "Easy", the word for selected, "Few mobs. ", an empty string and the count. Parts
  // that don't apply are empty strings, except for a missing label, which is left out of the list.
  return (
    <InteractivePrimitive
      {...control}
      disabled={disabled}
      inputLegend={false}
      className="radio-box"
      classNameFocused={focusOutlineClassName}
      classNameDisabled="radio-box-disabled"
      soundEffectPressed={useControlSound(soundEffectPressed, 'inherit', 'toggle')}
      narrationText={useFacetMap(
        (isOn, isOff) =>
          joinWithPauses([
            ...(label ? [label] : []),
            isOn ? t('.selected') : '',
            isOn && readDescription && description ? `${description}. ` : '',
            isOff ? t('.disabled') : '',
            t('.count', placeInList(index, groupSize)),
          ]),
        [t, label, description, readDescription, index, groupSize],
        [isChecked, useFacetWrap(disabled)],
      )}
    >
      <fast-div
        className={useFacetMap(
          (isOn) => {
            // Only the mark changes its role with the state; the texts keep textRole. The class
            // name is mapped from the facet, so checking a box given as a facet needs no new
            // render of this component.
            const { background, border } = colors[isOn ? checkedRole : uncheckedRole];
            return joinClassNames('radio-box-mark', background.interactive, border.interactive);
          },
          [colors, checkedRole, uncheckedRole],
          [isChecked],
        )}
      >
        <FocusOutline />
        <LightingEffect />
        <Mount when={isChecked}>
          <fast-div className="radio-box-dot" />
        </Mount>
      </fast-div>
      {label !== '' && (
        <fast-div className="radio-box-texts">
          {hasDescription && <Spacing size={4} />}
          <Text type="body" role={textRole} variant={labelVariant}>
            {label}
          </Text>
          {hasDescription && (
            <>
              <Text type="captionShort" role={textRole} variant="dimmer">
                {description}
              </Text>
              <Spacing size={4} />
            </>
          )}
        </fast-div>
      )}
    </InteractivePrimitive>
  );
}
