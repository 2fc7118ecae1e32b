/*
 * Gives the shared row and its two action areas the class names of the flat style, and leaves
 * their behaviour to the shared components. The parts hang on FlatListItem as properties, so a row
 * is composed as FlatListItem.Action and so on.
 */
import { useJoinedClassNames } from '#runtime/renderer/classNames';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import {
  ActionArea,
  AdditionalActionArea,
  type ListItemActionProps,
  type ListItemAdditionalActionProps,
} from './listItemActions';
import { ListItemBox, type ListItemBoxProps } from './listItemBox';
import { listItemParts } from './listItemParts';
import './flatListItem.css';

/** A row of a list, drawn with the theme's textures. */
export const FlatListItem = (props: ListItemBoxProps) => (
  <ListItemBox {...props} className="flat-list-item" classNameFocused="flat-list-item-focused" />
);

/**
 * The role gets its default here because it is needed twice, for the text colour and for the area.
 * A className from the caller is added to the others and does not replace them.
 */
const Action = ({ role = 'neutral', className, ...action }: ListItemActionProps) => (
  <ActionArea
    {...action}
    role={role}
    className={useJoinedClassNames('flat-list-item-action', useColorTokens(role).text.interactive, className)}
    classNameFocused="flat-list-item-action-focused"
  />
);

/**
 * The class names come after the spread and so win over any in the props.
 */
const AdditionalAction = (props: ListItemAdditionalActionProps) => (
  <AdditionalActionArea
    {...props}
    className="flat-list-item-additional-action"
    classNameFocused="flat-list-item-additional-action-focused"
  />
);

FlatListItem.displayName = 'FlatListItem';
FlatListItem.Action = Action;
FlatListItem.AdditionalAction = AdditionalAction;
// Main, Cell and Icon are taken from the shared parts as they are, without a flat style of their
// own.
FlatListItem.Main = listItemParts.Main;
FlatListItem.Cell = listItemParts.Cell;
FlatListItem.Icon = listItemParts.Icon;
