/*
 * Holds the behaviour of the buttons in a list row, leaving their colours to the caller, who
 * passes them in as class names. `ActionArea` is the main area and can be disabled without being
 * unmounted. `AdditionalActionArea` is a side button that can be hidden and can also be triggered
 * by a shortcut. Both end in an `InteractivePrimitive`, which gets the props not named here
 * through `...control`. The side button takes its width from the row around it, by way of
 * `IsTallContext`.
 */
import { type ReactNode, useContext } from 'react';
import { useControlSound } from '#primitives/controlSound';
import { InteractivePrimitive, type InteractivePrimitiveProps } from '#primitives/interactivePrimitive';
import { Shortcut } from '#primitives/shortcut';
import type { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { Mount } from '#runtime/facets/components';
import { currentValue, useKeptCurrent } from '#runtime/facets/currentValue';
import type { FacetOr } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import { joinClassNames, useJoinedClassNames } from '#runtime/renderer/classNames';
import type { RoleName } from '#theme/tokens/vocabulary';
import { useUnless } from '../shared/unless';
import { IsTallContext } from './listItemBox';
import './listItemActions.css';

/**
 * The part a styled wrapper has to supply. `className` may be a facet, since the ground of an
 * action changes with `disabled`.
 */
interface ActionLook {
  className: FacetOr<string>;
  classNameFocused: string;
}

export interface ListItemActionProps
  extends Pick<
    InteractivePrimitiveProps,
    | 'onClick'
    | 'narrationText'
    | 'getNarrationText'
    | 'gamepadAlias'
    | 'soundEffectPressed'
    | 'onFocusChanged'
    | 'onHoverChanged'
  > {
  children?: ReactNode;
  inputLegend?: FacetOr<string | undefined>;
  role?: RoleName;
  /** It still takes the focus, so that its narration can be heard. */
  disabled?: FacetOr<boolean | undefined>;
  /**
   * A plain string for callers; `ActionArea` omits it and takes the one of `ActionLook` instead.
   */
  className?: string;
  testId?: FacetOr<string | undefined>;
}

/** The main area of a list row, without its look. */
export function ActionArea({
  onClick,
  inputLegend,
  soundEffectPressed,
  role = 'neutral',
  disabled,
  className,
  classNameFocused,
  testId,
  ...control
}: Omit<ListItemActionProps, 'className'> & ActionLook) {
  // Goes with `currentValue(disabled)` in the click handler, which reads the facet outside of
  // rendering.
  useKeptCurrent(disabled);
  return (
    <InteractivePrimitive
      {...control}
      onClick={(event) => {
        // Tested at the moment of the click, so a facet that has changed since the last render
        // counts. Only `true` blocks: with `undefined` the click goes through.
        if (currentValue(disabled) !== true) onClick?.(event);
      }}
      inputLegend={useUnless(disabled, inputLegend)}
      soundEffectPressed={useUnless(disabled, useControlSound(soundEffectPressed, role, 'press'))}
      className={useJoinedClassNames(
        'list-item-action',
        useMapped((isOff) => (isOff ? 'list-item-action-disabled' : ''), [], [disabled]),
        className,
      )}
      classNameFocused={classNameFocused}
      data-testid={testId}
    />
  );
}

export interface ListItemAdditionalActionProps
  extends Pick<
    InteractivePrimitiveProps,
    | 'onClick'
    | 'onMouseDown'
    | 'narrationText'
    | 'getNarrationText'
    | 'gamepadAlias'
    | 'innerRef'
    | 'touchDetectionDelay'
    | 'soundEffectPressed'
  > {
  children?: ReactNode;
  /** In the place of `onClick` for keys and gamepad. */
  onGamepadClick?: () => void;
  /** A button that does the same from anywhere in the row's list. */
  shortcut?: GamepadButton;
  /**
   * Used twice where there is a shortcut: for the shortcut and for the button itself.
   */
  inputLegend?: FacetOr<string | undefined>;
  hidden?: FacetOr<boolean>;
  /**
   * Has no effect in a tall row or together with `extraWide`.
   */
  fitContent?: boolean;
  extraWide?: boolean;
  role?: RoleName;
  testId?: FacetOr<string | undefined>;
}

/**
 * The first match wins: tall row, then `extraWide`, then `fitContent`. In a tall row a button with
 * `extraWide` still gets the tall class. With none of them the result is `false`, which adds no
 * class.
 */
function useWidthClassName(fitContent = false, extraWide = false) {
  const isTall = useContext(IsTallContext);
  if (isTall) return 'list-item-additional-action-tall';
  if (extraWide) return 'list-item-additional-action-extra-wide';
  return fitContent && 'list-item-additional-action-fitted';
}

/**
 * A component of its own so that its hook runs only where a shortcut is given. It calls `onClick`
 * without an event, so a handler of a button with a shortcut must not rely on one.
 */
const ActionShortcut = ({
  button,
  inputLegend,
  onClick,
}: {
  button: GamepadButton;
  inputLegend: FacetOr<string | undefined>;
  onClick: () => void;
}) => (
  <Shortcut
    options={useMapped((legend) => ({ button, inputLegend: legend }), [button], [inputLegend])}
    onClick={onClick}
  />
);

type DirectionProps = Pick<InteractivePrimitiveProps, 'onUp' | 'onDown' | 'onLeft' | 'onRight'>;

/** A button at the side of a list row, without its look. */
export function AdditionalActionArea({
  onClick,
  onGamepadClick,
  onMouseDown,
  shortcut,
  inputLegend,
  hidden = false,
  fitContent,
  extraWide,
  soundEffectPressed,
  role = 'neutral',
  className,
  testId,
  ...control
}: ListItemAdditionalActionProps & DirectionProps & ActionLook) {
  const sound = useControlSound(soundEffectPressed, role, 'press');
  // These classes are fixed for a render; `className` may be a facet and is therefore joined by
  // the hook further down.
  const ownClassName = joinClassNames(
    'list-item-additional-action',
    useWidthClassName(fitContent, extraWide),
    onMouseDown && 'list-item-additional-action-held',
  );
  // The shortcut lies inside the `Mount` together with the button, so a hidden button can't be
  // triggered by its shortcut either.
  return (
    <Mount when={hidden} condition={false}>
      {shortcut !== undefined && (
        <ActionShortcut button={shortcut} inputLegend={inputLegend} onClick={() => onClick?.()} />
      )}
      <InteractivePrimitive
        {...control}
        onClick={(event) => onClick?.(event)}
        onGamepadOrKeyboardSelect={onGamepadClick}
        onMouseDown={onMouseDown}
        inputLegend={inputLegend}
        soundEffectPressed={sound}
        className={useJoinedClassNames(ownClassName, className)}
        data-testid={testId}
      />
    </Mount>
  );
}
