import type { RoleName } from '#theme/tokens/vocabulary';

export interface ListSection<T> {
  title: string;
  role: RoleName;
  data: readonly T[];
  /** Stands in the section while it has no items, where the list shows such sections. */
  emptyStateMessage?: string;
  /** Spoken in the place of the title. */
  narrationTitle?: string;
  /** Spoken after the section's position. */
  narrationSuffix?: string;
}

export const areEmpty = (sections: readonly Pick<ListSection<unknown>, 'data'>[]): boolean =>
  sections.every(({ data }) => data.length === 0);
