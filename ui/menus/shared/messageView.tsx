import type { PropsWithChildren } from 'react';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { ScrollView } from '#primitives/scrollView';

/** A message in the place of a list: in a low window it scrolls, so that its button is not under the input legend. */
export const MessageView = ({ children }: PropsWithChildren) => (
  <ScrollView flexShrinkWrapper>
    {children}
    <InputLegend.Space />
  </ScrollView>
);
