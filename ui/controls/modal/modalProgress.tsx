/*
 * Shows inside a dialog how far something has come, as a bar with a line of text, or that it is
 * still going on, as a bare spinner. Both bars share one block for the layout and differ in where
 * the words come from. Each registers its spoken text with the narration of the dialog around it;
 * the spinner registers none.
 */
import { LoadingSpinner } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import type { FacetOr } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import { useTranslation } from '#runtime/services/translation';
import { toPercent } from '../progressBar/fillColors';
import { ProgressBar } from '../progressBar/progressBar';
import { useModalNarrationPart } from './modalNarration';
import './modalProgress.css';

/**
 * The text can change with each small step of the fraction, and without a pause between readings
 * the speech could not keep up.
 */
const NARRATION_INTERVAL_MS = 2000;

interface ProgressBlockProps {
  percentage: FacetOr<number>;
  align: 'center' | 'right';
  children: FacetOr<string>;
}

const ProgressBlock = ({ percentage, align, children }: ProgressBlockProps) => (
  <fast-div className="modal-progress">
    <ProgressBar percentage={percentage} />
    <Spacing size={2} />
    <Text type="captionLong" align={align}>
      {children}
    </Text>
  </fast-div>
);

interface ModalProgressProps {
  /** From 0 to 1. */
  percentage: FacetOr<number>;
}

export function ModalProgress({ percentage }: ModalProgressProps) {
  const { t } = useTranslation('Modal');
  // One mapped text is both shown and spoken, so the two can't differ. A fraction of 0.256 becomes
  // 26, and the NaN of 0 / 0 becomes 0.
  const text = useMapped(
    (fraction) => t('.progressPercentage', [String(toPercent(fraction))]),
    [t],
    [percentage],
  );
  useModalNarrationPart(text, NARRATION_INTERVAL_MS);
  return (
    <ProgressBlock percentage={percentage} align="center">
      {text}
    </ProgressBlock>
  );
}

interface ModalInformativeProgressProps extends ModalProgressProps {
  label?: FacetOr<string>;
  /**
   * Only this is registered with the dialog's narration; the label is not.
   */
  narrationText?: FacetOr<string>;
}

/** Says in its caller's words how far something has come. */
export function ModalInformativeProgress({
  percentage,
  label = '',
  narrationText = '',
}: ModalInformativeProgressProps) {
  useModalNarrationPart(narrationText, NARRATION_INTERVAL_MS);
  return (
    <ProgressBlock percentage={percentage} align="right">
      {label}
    </ProgressBlock>
  );
}

export const ModalSpinner = () => (
  <fast-div className="modal-spinner">
    <LoadingSpinner />
  </fast-div>
);
