/*
 * Lays out a control on a panel, with its name above and its description below. The disabled state
 * goes to both texts and to the panel, but not to the control: the caller has to disable the
 * children as well.
 */
import type { ReactNode } from 'react';
import { useReachableWhileDisabled } from '#primitives/reachableWhileDisabled';
import { Spacing } from '#primitives/spacing';
import type { FacetOr } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import { SurfacePanel, type SurfacePanelProps } from '../surfacePanel/surfacePanel';
import { FieldDescription, FieldLabel } from './fieldTexts';

export interface FormFieldProps extends Pick<SurfacePanelProps, 'focusGridIndex'> {
  label?: FacetOr<string>;
  description?: FacetOr<string>;
  /** The control. */
  children: ReactNode;
  disabled?: FacetOr<boolean>;
  transparent?: FacetOr<boolean>;
  /** Read in the place of the control, which can't be focused then. */
  disabledNarrationText?: FacetOr<string>;
}

/** A control between its name and its description. */
export function FormField({
  label,
  description,
  children,
  disabled = false,
  focusGridIndex,
  transparent,
  disabledNarrationText = '',
}: FormFieldProps) {
  // Follows both facets, so a new text or a new state changes the narration: with 'Locked' it is
  // 'Locked' while disabled and empty while enabled. Without a text it is empty in both states.
  const narrationText = useMapped(
    (isDisabled, text) => (isDisabled ? text : ''),
    [],
    [disabled, disabledNarrationText],
  );
  return (
    <SurfacePanel
      focusGridIndex={focusGridIndex}
      isTransparent={transparent}
      focusable={useReachableWhileDisabled(disabled)}
      narrationText={narrationText}
    >
      <FieldLabel disabled={disabled}>{label}</FieldLabel>
      <Spacing size={1} />
      {children}
      <Spacing size={1} />
      <FieldDescription disabled={disabled}>{description}</FieldDescription>
    </SurfacePanel>
  );
}
