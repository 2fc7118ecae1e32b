/*
 * Wraps a BaseSlider in a panel with a title, the current value as text and a description. Value,
 * unit and disabled are read from the same props that go on to BaseSlider, so the text, the panel
 * and the slider are fed from one source. The narration group around it gets a single spoken line,
 * built from the title, the disabled state, the description and the kind of control.
 */
import { FieldLabel } from '#controls/formField/fieldTexts';
import { SurfacePanel, type SurfacePanelProps } from '#controls/surfacePanel/surfacePanel';
import { Spacing } from '#primitives/spacing';
import { useMappedSettings } from '#runtime/facets/mappedSettings';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import type { RoleName } from '#theme/tokens/vocabulary';
import { type OptionalText, SettingDescription, SettingTitle } from '../parts/settingTexts';
import { BaseSlider, type BaseSliderProps } from './baseSlider';
import './slider.css';

interface Row {
  t: ScopedTranslate;
  title: string | undefined;
  isDisabled: boolean;
  description: string | undefined;
}

/**
 * While the slider is enabled, the second entry is false instead of a text.
 */
const describe = ({ t, title, isDisabled, description }: Row) =>
  joinNarration([title, isDisabled && t('.disabled'), description, t('.narrationComponentType')]);

interface Value {
  valueText: string | undefined;
  value: number;
  unit: string | undefined;
}

/**
 * An empty valueText falls back to the number as well: value 5 with unit "%" gives "5%", and
 * without a unit "5".
 */
const textOf = ({ valueText, value, unit = '' }: Value) => valueText || `${value}${unit}`;

export interface SliderProps
  extends Omit<BaseSliderProps, 'gamepad' | 'label' | 'onHoverAudioEvent' | 'onHoverExitAudioEvent'>,
    Pick<SurfacePanelProps, 'indented'> {
  /**
   * Also passed to BaseSlider as its label, which is why callers can't set label themselves.
   */
  title?: OptionalText;
  description?: OptionalText;
  /** Shown in the place of the number. */
  valueText?: OptionalText;
  wrapperRole?: RoleName;
}

/** A setting with a value from a range. */
export function Slider({
  title,
  description,
  valueText,
  wrapperRole = 'neutral',
  indented,
  ...slider
}: SliderProps) {
  const { t } = useTranslation('Slider');
  // Read without being taken out, so BaseSlider still gets them through the spread. The default
  // false serves the texts and the panel here.
  const { value, unit, disabled = false } = slider;
  return (
    <NarrationGroup text={useMappedSettings({ t, title, isDisabled: disabled, description }, describe)}>
      <SurfacePanel role={wrapperRole} indented={indented} disabled={disabled}>
        <fast-div className="slider-texts">
          <SettingTitle disabled={disabled}>{title}</SettingTitle>
          <FieldLabel disabled={disabled} className="slider-value">
            {useMappedSettings({ valueText, value, unit }, textOf)}
          </FieldLabel>
        </fast-div>
        <SettingDescription>{description}</SettingDescription>
        <Spacing size={2} />
        <BaseSlider {...slider} label={title} />
      </SurfacePanel>
    </NarrationGroup>
  );
}
