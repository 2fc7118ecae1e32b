/*
 * Puts the colours of a role on a list row and on the two kinds of buttons in it, and hangs the
 * buttons and the plain parts on `ListItem`. The row hands its classes to `ListItemBox` and
 * provides its role to whatever it contains. The buttons do likewise with the areas from
 * `listItemActions`, which hold the behaviour, while the classes, focus outline and lighting are
 * added here. A button does not take over the role of its row: without one of its own it is
 * 'neutral'.
 */
import type { InteractivePrimitiveProps } from '#primitives/interactivePrimitive';
import { FocusOutline, focusOutlineClassName, LightingEffect } from '#primitives/layoutPrimitives';
import { type FacetOr, useFacetUnwrap } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import { NO_VALUE } from '#runtime/facets/values';
import { joinClassNames, useJoinedClassNames } from '#runtime/renderer/classNames';
import { RoleProvider, useColorTokens, useTokenModifiers } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import {
  ActionArea,
  AdditionalActionArea,
  type ListItemActionProps,
  type ListItemAdditionalActionProps,
} from './listItemActions';
import { ListItemBox, type ListItemBoxProps } from './listItemBox';
import { listItemParts } from './listItemParts';

interface ListItemProps extends ListItemBoxProps {
  role?: RoleName;
}

/** A row of a list, in the colours of a role. */
export function ListItem({ role = 'neutral80', ...box }: ListItemProps) {
  const { border, text, background } = useColorTokens(role);
  return (
    <RoleProvider role={role}>
      <ListItemBox
        {...box}
        className={joinClassNames(border.base, text.base, background.base)}
        classNameFocused={focusOutlineClassName}
        outline={<FocusOutline />}
      />
    </RoleProvider>
  );
}

function Action({ role = 'neutral', disabled, className, children, ...action }: ListItemActionProps) {
  const { background, text } = useColorTokens(role);
  // While disabled the ground class is an empty string, so the button keeps only its text colour
  // and the row's background shows.
  const ground = useMapped((isOff) => (isOff ? '' : background.interactive), [background], [disabled]);
  return (
    <ActionArea
      {...action}
      role={role}
      disabled={disabled}
      className={useJoinedClassNames(ground, text.interactive, className)}
      classNameFocused={focusOutlineClassName}
    >
      <FocusOutline withoutBorders />
      <LightingEffect
        effect="bevel"
        role={role}
        hide={useMapped((isOff) => isOff === true, [], [disabled])}
      />
      {children}
    </ActionArea>
  );
}

/**
 * `role` is left out of the area's props and declared again because it may be a facet here. The
 * four direction handlers travel on to the control in `...action`.
 */
interface AdditionalActionProps
  extends Omit<ListItemAdditionalActionProps, 'role'>,
    Pick<InteractivePrimitiveProps, 'onUp' | 'onDown' | 'onLeft' | 'onRight'> {
  role?: FacetOr<RoleName>;
  isSelected?: FacetOr<boolean>;
}

function AdditionalAction({
  role: givenRole = 'neutral',
  isSelected = false,
  children,
  ...action
}: AdditionalActionProps) {
  const { selected } = useTokenModifiers();
  // The colour tokens and the area take a plain role name, so a facet has to be unwrapped, and a
  // change of role renders the button again. A facet without a value yet gives `NO_VALUE`, for
  // which 'neutral' stands in.
  const currentRole = useFacetUnwrap(givenRole);
  const role = currentRole === NO_VALUE ? 'neutral' : currentRole;
  return (
    <AdditionalActionArea
      {...action}
      role={role}
      className={useJoinedClassNames(
        useColorTokens(role).background.interactive,
        useMapped((isOn) => (isOn ? selected : ''), [selected], [isSelected]),
      )}
      classNameFocused={focusOutlineClassName}
    >
      <FocusOutline withoutBorders />
      <LightingEffect effect="bevel" role={role} />
      {children}
    </AdditionalActionArea>
  );
}

ListItem.displayName = 'ListItem';
ListItem.Action = Action;
ListItem.AdditionalAction = AdditionalAction;
ListItem.Main = listItemParts.Main;
ListItem.Cell = listItemParts.Cell;
ListItem.Icon = listItemParts.Icon;
