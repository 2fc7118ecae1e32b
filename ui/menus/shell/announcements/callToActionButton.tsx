/*
 * Renders the main button of an announcement, with an icon chosen from the button's data and
 * colours chosen from the message's style. The provider wraps the button from outside, so the
 * tokens that the button reads already come from the chosen collection.
 */
import type { ReactNode } from 'react';
import { Button, type ButtonProps } from '#controls/button/button';
import { externalActionIcon } from '#menus/shared/externalActionIcon';
import { type Message, type MessageButton, MessageStyle } from '#runtime/catalogue/messages';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';

/** Gives what stands inside the colours of the Velkors where a message is about them. */
export const MessageStyleProvider = ({ style, children }: { style: MessageStyle; children: ReactNode }) => (
  <SemanticTokenCollectionProvider
    collection={style === MessageStyle.Velkors ? velkorTokenCollection : undefined}
  >
    {children}
  </SemanticTokenCollectionProvider>
);

interface AnnouncementCallToActionButtonProps
  extends Pick<ButtonProps, 'inputLegend' | 'gamepadAlias' | 'horizontal' | 'narrationSuffix'> {
  /**
   * Read here just for its style; label and action come from the other props.
   */
  announcement: Message;
  button: MessageButton;
  /**
   * Reaches `Button` through the rest props, as does the input legend.
   */
  children: string;
  /**
   * Gets the pressed button back, so that `callToAction` can be passed as it is.
   */
  onPress: (button: MessageButton) => void;
}

/** What an announcement is there for. */
export const AnnouncementCallToActionButton = ({
  announcement,
  button,
  onPress,
  ...frame
}: AnnouncementCallToActionButtonProps) => (
  <MessageStyleProvider style={announcement.style}>
    <Button {...frame} variant="primary" Icon={externalActionIcon(button)} onClick={() => onPress(button)} />
  </MessageStyleProvider>
);
