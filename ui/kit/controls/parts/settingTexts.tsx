import type { ReactNode } from 'react';
import { FieldDescription, FieldLabel } from '../../../controls/formField/fieldTexts';
import { Spacing } from '../../../primitives/spacing';
import { With } from '../../../runtime/facets/components';
import { type FacetOr, useFacetMap, useFacetWrap } from '../../../runtime/facets/hooks';
import type { Facet } from '../../../runtime/facets/values';

export type OptionalText = FacetOr<string | undefined>;

interface FilledTextProps {
  text: OptionalText;
  children: (text: Facet<string>) => ReactNode;
}

/** Draws its children while there is a text. */
const FilledText = ({ text, children }: FilledTextProps) => (
  <With data={useFacetMap((current) => current || undefined, [], [useFacetWrap(text)])}>{children}</With>
);

interface SettingTextProps {
  children: OptionalText;
  disabled?: FacetOr<boolean | undefined>;
}

/** The name of a setting, if it has one. */
export const SettingTitle = ({ children, disabled }: SettingTextProps) => (
  <FilledText text={children}>{(text) => <FieldLabel disabled={disabled}>{text}</FieldLabel>}</FilledText>
);

export const SettingDescription = ({ children, disabled }: SettingTextProps) => (
  <FilledText text={children}>
    {(text) => <FieldDescription disabled={disabled}>{text}</FieldDescription>}
  </FilledText>
);

/** What the chosen option means, below the control. */
export const SelectionDescription = ({ children, disabled }: SettingTextProps) => (
  <FilledText text={children}>
    {(text) => (
      <>
        <Spacing size={1} />
        <FieldDescription disabled={disabled}>{text}</FieldDescription>
      </>
    )}
  </FilledText>
);
