/*
 * Lays out the column that holds a list of choices, and the message that takes its place when
 * there are none. Both fill the full height; the list is 10 wide on a tablet and 8 otherwise,
 * while the message stays at 8.
 */
import type { ReactNode } from 'react';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { EmptyStateMessage } from '#kit/messages/emptyStateMessage';
import { genericEmptyStateImage, useEmptyStateImageClass } from '#menus/shared/emptyStateImage';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';

/** Holds a list of choices. */
export const ChoiceColumn = ({ children }: { children: ReactNode }) => (
  <MiddleColumn fullHeight wideSize={useBreakpoint() === 'tablet' ? 10 : 8}>
    {children}
  </MiddleColumn>
);

interface NothingToChooseProps {
  title: string;
  text: string;
  button: string;
  inputLegend: string;
  /**
   * Handed straight to the button, so a caller that must not start twice has to see to that
   * itself.
   */
  onTryAgain(): void;
}

/** Stands where the choices would, and looks for them again. */
export const NothingToChoose = ({ title, text, button, inputLegend, onTryAgain }: NothingToChooseProps) => (
  <MiddleColumn fullHeight wideSize={8}>
    <ScrollView gamepadAlias="wrapper">
      <Spacing size={3} />
      <EmptyStateMessage
        title={title}
        text={text}
        imgSrc={genericEmptyStateImage}
        imgClass={useEmptyStateImageClass()}
        buttons={[{ text: button, inputLegend, onClick: onTryAgain }]}
      />
    </ScrollView>
  </MiddleColumn>
);
