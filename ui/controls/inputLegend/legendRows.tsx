/*
 * Builds the two rows of the legend from fixed lists of buttons. Every listed button gets a hint
 * that stays in place and is hidden while it has no legend, so a change of focus only updates
 * labels and classes and the order never shifts. B stands alone on the left, the others on the
 * right.
 */
import type { ReactNode } from 'react';
import { useTriggerShortcut } from '#focus/contexts';
import { mouseGamepadMap } from '#focus/keyboardMaps';
import { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { KeptMount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { InputHint } from './inputHint';
import { useButtonKey, useButtonLegend, useSwappedButton } from './legendButtons';
import { LegendWrapper } from './legendWrapper';
import './legendRows.css';

interface HintProps {
  button: GamepadButton;
  isClickable?: boolean;
}

/**
 * The click triggers the button as the page knows it, while the glyph is worked out separately
 * from the swapped one. Without isClickable there is no onClick, and the hint is a plain element.
 */
function useHint({ button, isClickable }: HintProps) {
  const trigger = useTriggerShortcut();
  return { ...useButtonLegend(button), onClick: isClickable ? () => trigger?.(button) : undefined };
}

const KeyHint = (props: HintProps) => <InputHint {...useHint(props)} keyCode={useButtonKey(props.button)} />;

const GamepadHint = (props: HintProps) => (
  <InputHint {...useHint(props)} button={useSwappedButton(props.button)} />
);

/**
 * Takes the first mouse button mapped to the gamepad button; swapping doesn't apply here.
 */
const MouseHint = (props: HintProps) => (
  <InputHint {...useHint(props)} mouseButton={mouseGamepadMap[props.button]?.[0]} />
);

/**
 * All but visible is handed on to the wrapper.
 */
interface RowProps {
  visible: Facet<boolean>;
  presentation?: string;
  left: ReactNode;
  right: ReactNode;
}

/** Stays mounted once it was visible, so that a change of device only shows and hides it. */
const LegendRow = ({ visible, ...wrapper }: RowProps) => (
  <fast-div
    className={useFacetMap(
      (isVisible) => (isVisible ? 'input-legend-bar' : 'input-legend-hidden'),
      [],
      [visible],
    )}
  >
    <KeptMount from={visible}>
      <LegendWrapper {...wrapper} />
    </KeptMount>
  </fast-div>
);

interface LegendRowProps {
  presentation?: string;
  isClickable?: boolean;
  visible: Facet<boolean>;
}

const { A, B, X, Y, START, LEFT, RIGHT, UP, DOWN, LEFT_TRIGGER, RIGHT_TRIGGER } = GamepadButton;
/**
 * A is missing because its hint comes last and may show the mouse instead. B is missing from both
 * lists, as it has the left side to itself.
 */
const keyboardButtons = [LEFT, RIGHT, UP, DOWN, X, Y, START];
const gamepadButtons = [LEFT, LEFT_TRIGGER, RIGHT_TRIGGER, RIGHT, UP, DOWN, X, Y, A, START];

export function KeyboardInputLegend({
  enableMouse = false,
  isClickable,
  ...row
}: LegendRowProps & { enableMouse?: boolean | undefined }) {
  // The mouse hint gets no isClickable, so it can't be pressed even where the other hints can.
  return (
    <LegendRow
      {...row}
      left={<KeyHint button={B} isClickable={isClickable} />}
      right={
        <>
          {keyboardButtons.map((button) => (
            <KeyHint key={button} button={button} isClickable={isClickable} />
          ))}
          {enableMouse ? <MouseHint button={A} /> : <KeyHint button={A} isClickable={isClickable} />}
        </>
      }
    />
  );
}

/**
 * Here A sits in the list itself, before START, so no separate hint follows.
 */
export function GamepadInputLegend({ isClickable, ...row }: LegendRowProps) {
  return (
    <LegendRow
      {...row}
      left={<GamepadHint button={B} isClickable={isClickable} />}
      right={gamepadButtons.map((button) => (
        <GamepadHint key={button} button={button} isClickable={isClickable} />
      ))}
    />
  );
}
