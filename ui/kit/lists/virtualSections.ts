/*
 * Turns nested list sections into one flat array of rows, so that headers and items can be
 * addressed by a single index. Each row repeats its section's fields, and isHeader tells the two
 * kinds of row apart.
 */
import type { RoleName } from '#theme/tokens/vocabulary';
import type { ListSection } from './listSection';

interface SectionFields {
  /** Among all sections, with those that have no items. */
  sectionIndex: number;
  sectionLength: number;
  numberOfSections: number;
  sectionTitle: string;
  narrationTitle: string | undefined;
  narrationSuffix: string | undefined;
}

interface SectionHeaderRow extends SectionFields {
  isHeader: true;
  role: RoleName;
}

interface SectionItemRow<T> extends SectionFields {
  isHeader: false;
  data: T;
  /** In its section. */
  localIndex: number;
}

export type SectionRow<T> = SectionHeaderRow | SectionItemRow<T>;

/** One header row and then the items of each section that has any. */
export const flattenSections = <T>(sections: readonly ListSection<T>[]): SectionRow<T>[] =>
  sections.flatMap(
    ({ title, role, data, narrationTitle, narrationSuffix }, sectionIndex): SectionRow<T>[] => {
      // An empty section gives no rows, not even a header, but still uses up its index. Sections
      // of 2, 0 and 1 items give rows with the section indices 0, 0, 0, 2, 2, and numberOfSections
      // stays 3.
      if (data.length === 0) return [];
      const section = {
        sectionIndex,
        sectionLength: data.length,
        numberOfSections: sections.length,
        sectionTitle: title,
        narrationTitle,
        narrationSuffix,
      };
      return [
        { isHeader: true, role, ...section },
        ...data.map((item, localIndex) => ({ isHeader: false, data: item, localIndex, ...section }) as const),
      ];
    },
  );
