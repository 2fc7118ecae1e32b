/*
 * Draws a box that can be chosen, and the label to put in it. ChoiceBox turns the selection into a
 * plain boolean, picks onRole or offRole by it, and hands that role to its children through
 * RoleProvider. ChoiceLabel doesn't learn the selection from the box, so both have to be given the
 * same one.
 */
import { InteractivePrimitive, type InteractivePrimitiveProps } from '#primitives/interactivePrimitive';
import { FocusOutline, focusOutlineClassName, LightingEffect } from '#primitives/layoutPrimitives';
import { Text } from '#primitives/text';
import { type FacetOr, useFacetUnwrap } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import { joinClassNames } from '#runtime/renderer/classNames';
import { RoleProvider, useColorTokens, useTokenModifiers } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import './choiceBox.css';

/**
 * The three omitted props are set by the box itself; the others go on to the InteractivePrimitive
 * unchanged.
 */
export interface ChoiceBoxProps
  extends Omit<InteractivePrimitiveProps, 'className' | 'classNameFocused' | 'style'> {
  isSelected: FacetOr<boolean>;
  onRole: RoleName;
  offRole: RoleName;
  /** Of the raised box, in rem; a label with many lines makes it higher. */
  height: number;
}

/** One of several boxes side by side, of which the chosen one stays pressed in. */
export function ChoiceBox({ isSelected, onRole, offRole, height, children, ...control }: ChoiceBoxProps) {
  // The colors of all roles are needed, not just those of the current one: the frame keeps the
  // border of offRole even while the box is chosen, and only the face and the mark change to
  // onRole.
  const colors = useColorTokens();
  const modifiers = useTokenModifiers();
  // Unwrapping renders the box again when the selection changes. The comparison with true makes a
  // facet without a value count as not chosen.
  const isChosen = useFacetUnwrap(isSelected) === true;
  const role = isChosen ? onRole : offRole;
  const { background, icon } = colors[role];
  return (
    <InteractivePrimitive
      {...control}
      className="choice-box"
      classNameFocused={joinClassNames(focusOutlineClassName, 'choice-box-focused')}
      style={{ minHeight: `${height}rem` }}
    >
      <fast-div
        className={joinClassNames(
          'choice-box-frame',
          colors[offRole].border.interactive,
          isChosen
            ? joinClassNames('choice-box-selected', modifiers.selected)
            : colors[offRole].shadow.interactive,
        )}
      >
        <FocusOutline role={role} />
        <fast-div
          className={joinClassNames(
            'choice-box-face',
            isChosen
              ? joinClassNames(background.base, background.select, background.disable)
              : background.interactive,
          )}
        >
          <LightingEffect role={role} disabled={control.disabled} />
          <RoleProvider role={role}>{children}</RoleProvider>
          {isChosen && <fast-div className={joinClassNames('choice-box-mark', icon.base, icon.disable)} />}
        </fast-div>
      </fast-div>
    </InteractivePrimitive>
  );
}

interface ChoiceLabelProps {
  children: FacetOr<string>;
  isSelected: FacetOr<boolean>;
  /** Lets a long label take several lines; else it is cut. */
  wrap?: boolean;
}

/**
 * `interactive` and `disableable` are opposites here: an unchosen label has the first, a chosen
 * one the second. Without `wrap` the text ends in an ellipsis when it is too long.
 */
export const ChoiceLabel = ({ children, isSelected, wrap = false }: ChoiceLabelProps) => (
  <Text
    type="body"
    align="center"
    interactive={useMapped((isChosen) => !isChosen, [], [isSelected])}
    disableable={isSelected}
    overflowEllipsis={!wrap}
    className="choice-box-label"
  >
    {children}
  </Text>
);
