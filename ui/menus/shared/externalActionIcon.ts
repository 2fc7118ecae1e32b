import type { ButtonProps } from '#controls/button/button';
import { Icons } from '#kit/icons/icons';
import { MessageButtonAction } from '#runtime/catalogue/enums';
import type { MessageButton } from '#runtime/catalogue/messages';

/** The icon that marks the button of a message when it leaves the game. */
export const externalActionIcon = (button: MessageButton | null | undefined): ButtonProps['Icon'] =>
  button?.action === MessageButtonAction.EXTERNAL ? Icons.ExternalLink : undefined;
