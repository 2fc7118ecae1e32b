import type { PropsWithChildren } from 'react';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';

/** The place of what a tab shows instead of its templates. */
export const TemplateTabMessage = ({ children }: PropsWithChildren) => (
  <ScrollView>
    <Spacing size={2} />
    {children}
  </ScrollView>
);
