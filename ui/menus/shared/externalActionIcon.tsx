import { Icons } from '../../kit/icons/icons';
import { Spacing } from '../../primitives/spacing';
import { MessageButtonAction } from '../../runtime/catalogue/enums';
import type { MessageButton } from '../../runtime/catalogue/messages';

/** Marks the button of a message that leaves the game; stands before its label. */
export const ExternalActionIcon = ({ button }: { button?: MessageButton | null }) =>
  button?.action === MessageButtonAction.EXTERNAL ? (
    <>
      <Icons.ExternalLink role="inherit" />
      <Spacing size={2} />
    </>
  ) : null;
