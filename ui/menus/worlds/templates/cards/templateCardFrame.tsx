import type { PropsWithChildren } from 'react';
import {
  ActionArea,
  AdditionalActionArea,
  type ListItemActionProps,
  type ListItemAdditionalActionProps,
} from '#kit/lists/listItemActions';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import './templateCardFrame.css';

/** Holds the actions of a card one below the other, each with a frame that shows its state. */
export const TemplateCardFrame = ({ children }: PropsWithChildren) => (
  <fast-div className="template-card-frame">{children}</fast-div>
);

/** Fills the card but for what is below it. */
const Action = (action: Omit<ListItemActionProps, 'className'>) => (
  <ActionArea {...action} className="template-card-action" classNameFocused="template-card-action-focused" />
);

/** The ground of the texts. */
function Information({ children }: PropsWithChildren) {
  const { text, border } = useColorTokens('inherit');
  return (
    <fast-div className={joinClassNames('template-card-information', text.base, border.base)}>
      {children}
    </fast-div>
  );
}

const AdditionalAction = (action: ListItemAdditionalActionProps) => (
  <AdditionalActionArea
    {...action}
    className="template-card-additional-action"
    classNameFocused="template-card-action-focused"
  />
);

TemplateCardFrame.displayName = 'TemplateCardFrame';
TemplateCardFrame.Action = Action;
TemplateCardFrame.Information = Information;
TemplateCardFrame.AdditionalAction = AdditionalAction;
