/*
 * Provides the bare layout of a card and the parts to fill it with, which are attached to
 * WorldCardFrame as properties. The frame sets a colour role for what is inside; the wrapper for
 * actions and, by default, the information block ask for the inherited role, while actions use the
 * neutral one. It knows nothing of worlds beyond an optional item id.
 */
import type { ReactNode, RefObject } from 'react';
import { ActionArea, type ListItemActionProps } from '#kit/lists/listItemActions';
import { FocusOutline, focusOutlineClassName, LightingEffect } from '#primitives/layoutPrimitives';
import { ListedItem } from '#primitives/listedItem';
import { Spacing, type SpacingSize } from '#primitives/spacing';
import type { ItemId } from '#primitives/stayWithItem';
import { joinClassNames } from '#runtime/renderer/classNames';
import { RoleProvider, useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import './worldCardFrame.css';

interface WorldCardFrameProps {
  children?: ReactNode;
  /** Names the world that the card shows. */
  itemId?: ItemId;
  role?: RoleName;
  className?: string | undefined;
  containerRef?: RefObject<HTMLElement | null>;
}

/** A card with a picture above what can be done with it. */
export function WorldCardFrame({
  children,
  itemId,
  role = 'neutral',
  className,
  containerRef,
}: WorldCardFrameProps) {
  const { text, border } = useColorTokens(role);
  // The provider encloses the whole card, so parts that ask for 'inherit' take the role given
  // here.
  return (
    <RoleProvider role={role}>
      <fast-div
        ref={containerRef}
        className={joinClassNames('world-card-frame', text.base, border.base, className)}
      >
        <ListedItem id={itemId}>{children}</ListedItem>
      </fast-div>
    </RoleProvider>
  );
}

const ActionWrapper = ({ children }: { children?: ReactNode }) => (
  <fast-div className={joinClassNames('world-card-actions', useColorTokens('inherit').border.base)}>
    {children}
  </fast-div>
);

/**
 * Takes role and className from the frame's props, but has its own ref and no item id.
 */
interface InformationProps extends Omit<WorldCardFrameProps, 'containerRef' | 'itemId'> {
  innerRef?: RefObject<HTMLElement | null>;
  spacingSize?: SpacingSize;
}

const Information = ({
  children,
  innerRef,
  role = 'inherit',
  spacingSize = 3,
  className,
}: InformationProps) => (
  <fast-div
    ref={innerRef}
    className={joinClassNames('world-card-information', useColorTokens(role).text.base, className)}
  >
    <Spacing size={spacingSize} />
    {children}
  </fast-div>
);

/**
 * The className is taken out of the rest and joined to the interactive colours; left in the
 * spread, it would be overwritten by the prop that follows.
 */
function Action({ children, className, ...action }: Omit<ListItemActionProps, 'role'>) {
  const { background, border, text } = useColorTokens('neutral');
  return (
    <ActionArea
      {...action}
      className={joinClassNames(background.interactive, border.interactive, text.interactive, className)}
      classNameFocused={focusOutlineClassName}
    >
      <FocusOutline withoutBorders />
      <LightingEffect effect="bevel" role="neutral" />
      {children}
    </ActionArea>
  );
}

/**
 * Callers can't pass a className, since this one sets its own after the spread.
 */
const AdditionalAction = (action: Omit<ListItemActionProps, 'role' | 'className'>) => (
  <Action {...action} className="world-card-additional-action" />
);

WorldCardFrame.displayName = 'WorldCardFrame';
// These assignments run when the module loads, so they have to stay below the parts: Information,
// ActionWrapper and AdditionalAction are constants and can't be read before their declarations.
WorldCardFrame.Information = Information;
WorldCardFrame.ActionWrapper = ActionWrapper;
WorldCardFrame.Action = Action;
WorldCardFrame.AdditionalAction = AdditionalAction;
