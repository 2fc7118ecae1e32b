/*
 * Draws the optional texts around a setting's control, and nothing at all where a text is missing
 * or empty. The three exported parts differ only in what they put around the text; FilledText
 * decides for them whether there is one, and leaves texts that can change to ChangingText.
 */
import type { ReactNode } from 'react';
import { FieldDescription, FieldLabel } from '#controls/formField/fieldTexts';
import { Spacing } from '#primitives/spacing';
import { With } from '#runtime/facets/components';
import { type FacetOr, useFacetMap } from '#runtime/facets/hooks';
import { type Facet, isFacet } from '#runtime/facets/values';

export type OptionalText = FacetOr<string | undefined>;

interface FilledTextProps<T> {
  text: T;
  children: (text: FacetOr<string>) => ReactNode;
}

/**
 * `||` turns an empty string into undefined, so that With treats both as no text. This is a
 * component of its own because its hook must not be called conditionally, behind the isFacet check
 * in FilledText.
 */
const ChangingText = ({ text, children }: FilledTextProps<Facet<string | undefined>>) => (
  <With data={useFacetMap((current) => current || undefined, [], [text])}>{children}</With>
);

/** Draws its children while there is a text. */
function FilledText({ text, children }: FilledTextProps<OptionalText>) {
  if (isFacet(text)) return <ChangingText text={text}>{children}</ChangingText>;
  return text ? children(text) : null;
}

/**
 * The children are the text itself, plain or as a facet, and not elements.
 */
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
